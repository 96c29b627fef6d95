// A flat picture that bends along joints: combs, tails, whiskers, shadows.
import { Texture } from 'pixi.js';
import { gridOver, Skin } from '../bending';
import { type Joint, PIECES, placeOn, pointsOn } from './joints';

/** How far an edge lies from the line of joints, across it; `i` also counts places between joints. */
export type Reach = (joint: Joint, i: number) => number;

/** Units by which an edge moves on at least. */
const LEAST = 0.4;

export class Band {
  readonly mesh: Skin;
  private readonly points: Float32Array;

  private readonly count: number;

  constructor(
    joints: number,
    /** How often its picture is seen along it. */
    repeats = 1,
  ) {
    this.count = pointsOn(joints);
    const geometry = gridOver(this.count, 2);
    geometry.batchMode = 'batch';
    if (repeats > 1) {
      for (let i = 0; i < geometry.uvs.length; i += 2) geometry.uvs[i]! *= repeats;
    }
    this.points = geometry.positions;
    this.mesh = new Skin({ geometry, texture: Texture.EMPTY });
  }

  /** As far on both sides, if nothing else is said. */
  lay(joints: readonly Joint[], from: number, far: Reach, near?: Reach) {
    for (let i = 0; i < this.count; i++) {
      const at = i / PIECES;
      const joint = placeOn(joints, from + at);
      const reach = far(joint, at);
      this.put(i, joint, inside(joint, near ? near(joint, at) : -reach));
      this.put(this.count + i, joint, inside(joint, reach), i);
    }
    this.mesh.moved();
  }

  /** An edge never runs backwards: where it would, in a bend, it stays where it is, or the picture would be folded. */
  private put(point: number, { x, y, ax, ay }: Joint, away: number, i = point) {
    const { points } = this;
    const at = point * 2;
    const toX = x + ax * away;
    const toY = y + ay * away;
    const runsOn = !i || (toX - points[at - 2]!) * ay - (toY - points[at - 1]!) * ax > LEAST;
    points[at] = runsOn ? toX : points[at - 2]!;
    points[at + 1] = runsOn ? toY : points[at - 1]!;
  }
}

/** Nothing reaches beyond the point that a bend turns around: it would turn inside out. */
const inside = ({ bend }: Joint, away: number) =>
  away * bend < 0 ? Math.sign(away) * Math.min(Math.abs(away), 0.9 / Math.abs(bend)) : away;
