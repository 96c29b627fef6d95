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
  return { grid, rest, far: far.map((it) => it / most), bend: soft * DEGREE };
}

export function bend({ grid, rest, far, bend }: Soft, phase: number) {
  const points = grid.positions;
  for (let i = 0; i < far.length; i++) {
    const angle = bend * far[i]! * Math.sin(phase - LATER - far[i]! * TRAILS);
    const [x, y] = [rest[i * 2]!, rest[i * 2 + 1]!];
    points[i * 2] = x - y * angle;
    points[i * 2 + 1] = y + x * angle;
  }
}
