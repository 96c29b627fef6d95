// A flat picture that bends along joints: combs, tails, whiskers, shadows.
import { Texture } from 'pixi.js';
import { gridOver, Skin } from '../bending';
import type { Joint } from './joints';

/** How far an edge lies from the line of joints, across it. */
export type Reach = (joint: Joint, i: number) => number;

export class Band {
  readonly mesh: Skin;
  private readonly points: Float32Array;

  constructor(
    private readonly count: number,
    /** How often its picture is seen along it. */
    repeats = 1,
  ) {
    const geometry = gridOver(count, 2);
    geometry.batchMode = 'batch';
    if (repeats > 1) {
      for (let i = 0; i < geometry.uvs.length; i += 2) {
        geometry.uvs[i]! *= repeats;
        geometry.uvs[i + 1] = 0.02 + geometry.uvs[i + 1]! * 0.96; // it repeats the other way, too
      }
    }
    this.points = geometry.positions;
    this.mesh = new Skin({ geometry, texture: Texture.EMPTY });
  }

  /** As far on both sides, if nothing else is said. */
  lay(joints: readonly Joint[], from: number, far: Reach, near?: Reach) {
    const { points, count } = this;
    for (let i = 0; i < count; i++) {
      const joint = joints[from + i]!;
      const { x, y, ax, ay } = joint;
      const reach = far(joint, i);
      const top = inside(joint, near ? near(joint, i) : -reach);
      const bottom = inside(joint, reach);
      points[i * 2] = x + ax * top;
      points[i * 2 + 1] = y + ay * top;
      points[(count + i) * 2] = x + ax * bottom;
      points[(count + i) * 2 + 1] = y + ay * bottom;
    }
    this.mesh.moved();
  }
}

/** Nothing reaches beyond the point that a bend turns around: it would turn inside out. */
const inside = ({ bend }: Joint, away: number) =>
  away * bend < 0 ? Math.sign(away) * Math.min(Math.abs(away), 0.6 / Math.abs(bend)) : away;
