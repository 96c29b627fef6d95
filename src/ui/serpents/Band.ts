// A flat picture that bends along joints: combs, tails, whiskers, shadows.
import { Texture } from 'pixi.js';
import { gridOver, Skin } from '../bending';
import { type Line, PIECES, pointsOn } from './joints';

/** How far an edge lies from each point of a line, across it. */
export type Edge = Float32Array;

/** Units by which an edge moves on at least. */
const LEAST = 0.4;
/** The part of the way to the point that a bend turns around, to which an edge can reach. */
const ROOM = 0.9;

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

  /** Along a line, `from` that joint on; as far on both sides, if nothing else is said. */
  lay(line: Line, from: number, far: Edge, near?: Edge) {
    this.layEdge(0, line, from * PIECES, near ?? far, near ? 1 : -1);
    this.layEdge(this.count, line, from * PIECES, far, 1);
    this.mesh.moved();
  }

  /**
   * An edge doesn't reach beyond the point that a bend turns around, or it would turn inside out. And it never runs backwards: where it
   * would, it stays where it is, or the picture would be folded.
   */
  private layEdge(first: number, { x, y, ax, ay, bend }: Line, start: number, edge: Edge, side: 1 | -1) {
    const { points, count } = this;
    let lastX = 0;
    let lastY = 0;
    for (let i = 0; i < count; i++) {
      const at = start + i;
      const acrossX = ax[at]!;
      const acrossY = ay[at]!;
      const wanted = side * edge[at]!;
      const most = -ROOM / bend[at]!;
      const away = most < 0 ? Math.max(most, wanted) : Math.min(most, wanted);
      const toX = x[at]! + acrossX * away;
      const toY = y[at]! + acrossY * away;
      if (!i || (toX - lastX) * acrossY - (toY - lastY) * acrossX > LEAST) {
        lastX = toX;
        lastY = toY;
      }
      points[(first + i) * 2] = lastX;
      points[(first + i) * 2 + 1] = lastY;
    }
  }
}
