// A flat picture that bends along joints: combs, tails, whiskers, shadows.
import { Texture } from 'pixi.js';
import { gridOver, Skin } from '../bending';
import { type Joint, PIECES, pointsOn } from './joints';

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

  /** Along a smooth line, `from` that joint on; as far on both sides, if nothing else is said. */
  lay(line: readonly Joint[], from: number, far: Reach, near?: Reach) {
    for (let i = 0; i < this.count; i++) {
      const at = i / PIECES;
      const joint = line[from * PIECES + i]!;
      const reach = far(joint, at);
      this.put(i, joint, near ? near(joint, at) : -reach, !i);
      this.put(this.count + i, joint, reach, !i);
    }
    this.mesh.moved();
  }

  /**
   * An edge doesn't reach beyond the point that a bend turns around, or it would turn inside out. And it never runs backwards: where it
   * would, it stays where it is, or the picture would be folded.
   */
  private put(point: number, { x, y, ax, ay, bend }: Joint, wanted: number, isFirst: boolean) {
    const { points } = this;
    const at = point * 2;
    const most = 0.9 / bend;
    const isBeyond = bend > 0 ? wanted < -most : wanted > -most;
    const away = bend && isBeyond ? -most : wanted;
    const toX = x + ax * away;
    const toY = y + ay * away;
    const runsOn = isFirst || (toX - points[at - 2]!) * ay - (toY - points[at - 1]!) * ax > LEAST;
    points[at] = runsOn ? toX : points[at - 2]!;
    points[at + 1] = runsOn ? toY : points[at - 1]!;
  }
}
