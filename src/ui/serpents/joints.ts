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
  /** How long the way to the next one is. */
  step: number;
  /** 1: its back is up when it swims left; -1: when it swims right. */
  roll: number;
  /** How much the row turns there on each unit of its way. */
  bend: number;
}

export const jointsOf = (count: number) =>
  Array.from(
    { length: count },
    (): Joint => ({ x: 0, y: 0, turn: 0, ax: 0, ay: 1, radius: 0, step: 0, roll: 1, bend: 0 }),
  );

export function place(joint: Joint, x: number, y: number, turn: number) {
  joint.x = x;
  joint.y = y;
  joint.turn = turn;
  joint.ax = Math.sin(turn);
  joint.ay = -Math.cos(turn);
}

/** Joints to either side that tell how much a row bends: over fewer, its edges would jump. */
const AROUND = 2;

/** Finds out how much a row bends at each of the first joints. */
export function markBends(joints: readonly Joint[], count = joints.length) {
  for (let i = 0; i < count; i++) {
    const [from, to] = [Math.max(0, i - AROUND), Math.min(joints.length - 1, i + AROUND)];
    let way = 0;
    for (let at = from; at < to; at++) way += joints[at]!.step;
    joints[i]!.bend = (joints[from]!.turn - joints[to]!.turn) / way;
  }
}

/** Pieces in which the way from one joint to the next is drawn: straight from joint to joint, a bend would have corners. */
export const PIECES = 2;

/** Points that so many joints are drawn with. */
export const pointsOn = (joints: number) => (joints - 1) * PIECES + 1;

const mixed = (a: number, b: number, share: number) => a + (b - a) * share;

/** On the smooth curve through four numbers, between the second and the third. */
const curved = (a: number, b: number, c: number, d: number, share: number) =>
  b + (share * (c - a + share * (2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a)))) / 2;

/**
 * The smooth curve through a row of joints, as the points that all is drawn along. They hold what joints do, as rows of numbers: a
 * great serpent has hundreds, and all of them move in each frame.
 */
export class Line {
  readonly x: Float32Array;
  readonly y: Float32Array;
  readonly ax: Float32Array;
  readonly ay: Float32Array;
  readonly radius: Float32Array;
  readonly roll: Float32Array;
  readonly bend: Float32Array;

  constructor(joints: number) {
    const numbers = () => new Float32Array(pointsOn(joints));
    this.x = numbers();
    this.y = numbers();
    this.ax = numbers();
    this.ay = numbers();
    this.radius = numbers();
    this.roll = numbers();
    this.bend = numbers();
  }

  /** Lies along the joints as they are now. */
  follow(joints: readonly Joint[]) {
    const last = joints.length - 1;
    for (let i = 0; i < last; i++) {
      const before = joints[Math.max(0, i - 1)]!;
      const after = joints[Math.min(last, i + 2)]!;
      for (let piece = 0; piece < PIECES; piece++)
        this.put(i * PIECES + piece, piece / PIECES, before, joints[i]!, joints[i + 1]!, after);
    }
    this.put(last * PIECES, 1, joints[last - 2]!, joints[last - 1]!, joints[last]!, joints[last]!);
  }

  /** Lays a point on the way from one joint to the next. */
  private put(point: number, share: number, before: Joint, from: Joint, to: Joint, after: Joint) {
    // its direction changes evenly from joint to joint, as it would not along that curve: the inner side of a bend would be creased
    const backX = mixed(to.x - before.x, after.x - from.x, share);
    const backY = mixed(to.y - before.y, after.y - from.y, share);
    const pace = Math.sqrt(backX * backX + backY * backY) || 1;
    this.x[point] = curved(before.x, from.x, to.x, after.x, share);
    this.y[point] = curved(before.y, from.y, to.y, after.y, share);
    this.ax[point] = -backY / pace;
    this.ay[point] = backX / pace;
    this.radius[point] = mixed(from.radius, to.radius, share);
    this.roll[point] = mixed(from.roll, to.roll, share);
    this.bend[point] = mixed(from.bend, to.bend, share);
  }
}

/** The way from one direction to another, the short way round. */
export const turnBetween = (from: number, to: number) =>
  to - from - Math.PI * 2 * Math.round((to - from) / (Math.PI * 2));
