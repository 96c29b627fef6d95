// Layers that bend: a grid of points, and a wave that runs through it from the joint to the far end.
import type { MeshGeometry } from 'pixi.js';
import { DEGREE } from '#engine/geometry';
import { gridOver } from '../bending';
import type { Layer } from './sheets';

/** Points along each side of a layer that bends. */
const POINTS = 5;
/** Radians by which a layer is later than what it hangs on. */
export const LATER = 0.8;
/** Radians by which the end of a soft layer is later than its joint. */
const TRAILS = 1.7;

export interface Soft {
  readonly grid: MeshGeometry;
  /** Its points at rest, from its joint. */
  readonly rest: Float32Array;
  /** How far out each of them is, from 0 at the joint to 1. */
  readonly far: Float32Array;
  /** Radians by which the far end bends. */
  readonly bend: number;
  /** From its joint to its far end. */
  readonly reach: readonly [x: number, y: number];
}

export function softOf({ frame: [, , width, height], at, joint, soft = 0 }: Layer): Soft {
  const grid = gridOver(POINTS, POINTS);
  const rest = new Float32Array(POINTS * POINTS * 2);
  const far = new Float32Array(POINTS * POINTS);
  for (let i = 0; i < far.length; i++) {
    rest[i * 2] = at[0] - joint[0] + ((i % POINTS) / (POINTS - 1)) * width;
    rest[i * 2 + 1] = at[1] - joint[1] + (Math.floor(i / POINTS) / (POINTS - 1)) * height;
    far[i] = Math.hypot(rest[i * 2]!, rest[i * 2 + 1]!);
  }
  const most = Math.max(...far);
  grid.positions.set(rest);
  const reach = [(at[0] - joint[0]) * 2 + width, (at[1] - joint[1]) * 2 + height] as const;
  return { grid, rest, far: far.map((it) => it / most), bend: soft * DEGREE, reach };
}

/** `arch`: radians by which it is bent as a whole, besides its wave, like a rod that becomes a part of a hoop. */
export function bend({ grid, rest, far, bend, reach }: Soft, phase: number, arch: number) {
  const long = Math.hypot(...reach);
  const [right, down] = [reach[0] / long, reach[1] / long];
  /** Of that hoop. */
  const radius = Math.abs(arch) > 0.001 ? long / arch : 0;
  const points = grid.positions;
  for (let i = 0; i < far.length; i++) {
    const angle = bend * far[i]! * Math.sin(phase - LATER - far[i]! * TRAILS);
    let [x, y] = [rest[i * 2]!, rest[i * 2 + 1]!];
    if (radius) {
      const turn = (x * right + y * down) / radius;
      const inside = radius - (y * right - x * down);
      const [along, aside] = [inside * Math.sin(turn), radius - inside * Math.cos(turn)];
      x = along * right - aside * down;
      y = along * down + aside * right;
    }
    points[i * 2] = x - y * angle;
    points[i * 2 + 1] = y + x * angle;
  }
}
