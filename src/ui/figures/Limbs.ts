// The layers of a figure as they are drawn: each hangs on another one, and takes part in several poses at once.
import { type Container, Sprite as PixiSprite, Texture } from 'pixi.js';
import { DEGREE } from '#engine/geometry';
import { Skin } from '../bending';
import { OWN_LIVES } from './ownLives';
import type { Pieces, Pose, Sheet } from './sheets';
import { bend, LATER, type Soft, softOf } from './soft';

/** So many numbers a layer: right, down, radians, what is added to its size, and radians by which it arches. */
const NUMBERS = 5;
const numbersOf = (pose: Pose) =>
  Float32Array.from(
    pose.flatMap((it) =>
      it ? [it[0], it[1], it[2] * DEGREE, it[3] - 1, (it[4] ?? 0) * DEGREE] : Array<number>(NUMBERS).fill(0),
    ),
  );

/** What all figures of a kind share. */
interface Rig {
  /** How many layers each one hangs on. */
  readonly depths: readonly number[];
  /** In which they are moved: whoever carries others comes first. */
  readonly order: readonly number[];
  readonly poses: readonly (readonly [name: string, numbers: Float32Array])[];
}

const rigs = new WeakMap<Sheet, Rig>();

function rigOf(sheet: Sheet) {
  const known = rigs.get(sheet);
  if (known) return known;
  const { layers } = sheet;
  const depthOf = (i: number): number => (layers[i]!.on === undefined ? 0 : depthOf(layers[i]!.on!) + 1);
  const depths = layers.map((_, i) => depthOf(i));
  const order = layers.map((_, i) => i).sort((a, b) => depths[a]! - depths[b]!);
  const poses = Object.entries(sheet.poses).map(([name, pose]) => [name, numbersOf(pose)] as const);
  const rig = { depths, order, poses };
  rigs.set(sheet, rig);
  return rig;
}

/**
 * How far a figure is in each pose, from 0 to 1, and what else its layers go by. Each figure keeps one object and changes its
 * numbers.
 */
export type Stance = Readonly<Record<string, number>>;

export class Limbs {
  /** In the order of drawing. */
  readonly parts: readonly (PixiSprite | Skin)[];
  private readonly softs: readonly (Soft | undefined)[];
  /** Place, angle and size of each layer. */
  private readonly stands: Float32Array;
  private readonly rig: Rig;
  /** The numbers of the pose that it swings to and from. */
  private readonly swing: Float32Array;

  constructor(
    private readonly sheet: Sheet,
    /** The pose that it swings to and from. */
    swing: string,
  ) {
    const { layers } = sheet;
    this.rig = rigOf(sheet);
    this.swing = this.rig.poses.find(([name]) => name === swing)![1];
    this.stands = new Float32Array(layers.length * 4);
    this.softs = layers.map((layer) => (layer.soft ? softOf(layer) : undefined));
    this.parts = layers.map(({ frame, at, joint }, i) => {
      const soft = this.softs[i];
      const anchor = { x: (joint[0] - at[0]) / frame[2], y: (joint[1] - at[1]) / frame[3] };
      return soft ? new Skin({ geometry: soft.grid, texture: Texture.EMPTY }) : new PixiSprite({ anchor });
    });
  }

  /** Puts all layers, or those of some names, into a picture. */
  addTo(art: Container, isMeant: (name: string) => boolean = () => true) {
    this.parts.forEach((part, i) => {
      if (isMeant(this.sheet.layers[i]!.name)) art.addChild(part);
    });
  }

  dress(pieces: Pieces) {
    this.parts.forEach((part, i) => {
      part.texture = pieces[i]!;
    });
  }

  /**
   * Puts each layer where it belongs, a little later than what it hangs on. `phase`: radians of its swinging between the first pose and
   * its mirror image; `sway`: how wide it swings.
   */
  take(phase: number, sway: number, time: number, stance: Stance) {
    const { sheet, stands, parts, softs, swing } = this;
    const { order, depths, poses } = this.rig;
    for (const i of order) {
      const layer = sheet.layers[i]!;
      const from = i * NUMBERS;
      const late = phase - depths[i]! * LATER;
      const swung = Math.sin(late) * sway;
      let x = layer.joint[0] + swing[from]! * swung;
      let y = layer.joint[1] + swing[from + 1]! * swung;
      let turn = swing[from + 2]! * swung;
      let size = 1 + swing[from + 3]! * swung;
      let arch = swing[from + 4]! * swung;
      for (const [name, pose] of poses) {
        const part = stance[name];
        if (!part) continue;
        x += pose[from]! * part;
        y += pose[from + 1]! * part;
        turn += pose[from + 2]! * part;
        size += pose[from + 3]! * part;
        arch += pose[from + 4]! * part;
      }
      if (layer.on !== undefined) {
        // what it hangs on has its place already, and carries it along
        const base = layer.on * 4;
        const [angle, scale] = [stands[base + 2]!, stands[base + 3]!];
        const { joint } = sheet.layers[layer.on]!;
        const [right, down] = [x - joint[0], y - joint[1]];
        const [cos, sin] = [Math.cos(angle) * scale, Math.sin(angle) * scale];
        x = stands[base]! + right * cos - down * sin;
        y = stands[base + 1]! + right * sin + down * cos;
        turn += angle;
        size *= scale;
      }
      const at = i * 4;
      stands[at] = x;
      stands[at + 1] = y;
      stands[at + 2] = turn;
      stands[at + 3] = size;
      const part = parts[i]!;
      part.position.set(x, y);
      part.rotation = turn;
      part.scale.set(size);
      if (layer.does) OWN_LIVES[layer.does](part, time, stance);
      const soft = softs[i];
      if (!soft) continue;
      bend(soft, late, arch);
      (part as Skin).moved();
    }
  }
}
