// What bodies, necks and whiskers are laid along: a row of joints.

export interface Joint {
  x: number;
  y: number;
  /** Where it swims to, in radians, as the canvas counts. */
  turn: number;
  /** Across the body, away from the back of one that swims left. */
  ax: number;
  ay: number;
  radius: number;
  /** 1: its back is up when it swims left; -1: when it swims right. */
  roll: number;
  /** How much the row turns there on each unit of its way. */
  bend: number;
}

export const jointsOf = (count: number) =>
  Array.from({ length: count }, (): Joint => ({ x: 0, y: 0, turn: 0, ax: 0, ay: 1, radius: 0, roll: 1, bend: 0 }));

export function place(joint: Joint, x: number, y: number, turn: number) {
  joint.x = x;
  joint.y = y;
  joint.turn = turn;
  joint.ax = Math.sin(turn);
  joint.ay = -Math.cos(turn);
}

/** The way from one direction to another, the short way round. */
export const turnBetween = (from: number, to: number) =>
  to - from - Math.PI * 2 * Math.round((to - from) / (Math.PI * 2));
