// Living fish: a wave runs through them from head to tail, and a soft shadow follows below.
import { Container, type MeshGeometry, Sprite as PixiSprite } from 'pixi.js';
import { Component } from '../../engine/component';
import { Node } from '../../engine/node';
import type { Picture } from '../../engine/picture';
import { platform } from '../../engine/platform';
import { face } from '../basics';
import { gridOver, Skin } from '../bending';
import { recoloured } from '../collage';
import { type Dye, isDyed } from '../dyes';
import { icon, type PictureName, pictureOf } from '../pictures';
import { glowFace } from '../surfaces';
import { shieldFace } from '../tableSigns';
import { SHADE_RIM, shadeOf } from './shades';

const [COLUMNS, ROWS] = [9, 3];
/** Radians between the strokes of two neighbouring columns. */
const STEP = 5 / (COLUMNS - 1);
const [STEP_COS, STEP_SIN] = [Math.cos(STEP), Math.sin(STEP)];
/** How far each column is carried away: the head holds still, the tail beats. */
const REACH = Array.from({ length: COLUMNS }, (_, i) => 0.15 + (i / (COLUMNS - 1)) ** 2);

export interface FishLook extends Dye {
  /** Strength of its shadow; 0 for none. */
  readonly shadow?: number;
  /** Speed of its strokes; 1 is a calm swimmer. */
  readonly pace?: number;
  /** Light around it, written "red,green,blue". */
  readonly glow?: string;
  readonly crown?: boolean;
  readonly shield?: boolean;
  /** Small ones that swim along, above and below. */
  readonly company?: number;
}

/** Strength of the light around a fish: where several meet, those between them must still be seen. */
const GLOW = 0.6;

/** Where a crown sits: to the right and up, size and angle, as parts of the fish. */
const CROWNS: { [name in PictureName]?: readonly [number, number, number, number] } = {
  octopus: [0.01, 0.47, 0.44, -4],
  shark: [-0.16, 0.36, 0.3, 10],
  spoutingWhale: [-0.2, 0.24, 0.3, 12],
  whale: [-0.2, 0.3, 0.34, 12],
  dolphin: [-0.02, 0.5, 0.28, 6],
  turtle: [0.02, 0.2, 0.3, 0],
  crab: [0, 0.18, 0.3, 0],
  lobster: [0, 0.24, 0.26, 0],
  squid: [0, 0.5, 0.3, 0],
  jellyfish: [0, 0.52, 0.34, 0],
  dragon: [-0.3, 0.46, 0.26, 12],
  snake: [0.22, 0.5, 0.26, -8],
  mermaid: [-0.05, 0.47, 0.28, 4],
  seal: [-0.26, 0.44, 0.28, 12],
  crocodile: [0.1, 0.52, 0.26, 0],
};

export class Fish extends Node {
  /** 0 holds it still, as ice does. */
  pace: number;
  private readonly grid: MeshGeometry;
  private readonly body: Skin;
  private readonly shade?: Skin;
  private readonly skin: Picture;
  private phase = platform.random() * 6;

  constructor(skin: PictureName | Picture, size: number, look: FishLook = {}) {
    const art = new Container();
    super(art);
    const { hue, saturation, brightness, gold, shadow = 0.28, pace = 1, glow, crown, shield, company = 0 } = look;
    if (typeof skin !== 'string') this.skin = skin;
    else this.skin = isDyed(look) ? recoloured(skin, hue, saturation, brightness, gold) : pictureOf(skin);
    this.pace = pace;

    const { texture, width, height } = this.skin;
    this.grid = gridOver(COLUMNS, ROWS);
    if (glow) {
      const light = art.addChild(
        new PixiSprite({ texture: glowFace(glow, GLOW).texture, anchor: 0.5, blendMode: 'screen' }),
      );
      light.setSize(width * 2.5, height * 2.5);
    }
    if (shadow) {
      this.shade = art.addChild(new Skin({ geometry: this.grid, texture: shadeOf(skin) }));
      this.shade.alpha = shadow;
      this.shade.scale.set(SHADE_RIM);
    }
    this.body = art.addChild(new Skin({ geometry: this.grid, texture }));
    this.setSize(size, (size * height) / width);
    if (shield) this.add(face(shieldFace(), [size * 1.25, size * 1.25]).place({ name: 'shield' }));
    if (crown) this.wearCrown(skin, size);
    for (let i = 0; i < company; i++) this.add(this.companion(skin, look, i));
    this.addComponent(new Strokes());
    this.swim(0);
  }

  private wearCrown(skin: PictureName | Picture, size: number) {
    const [x, y, width, angle] = (typeof skin === 'string' && CROWNS[skin]) || [-0.12, 0.42, 0.32, 8];
    this.add(icon('crown', size * width).at(size * x, size * y, { name: 'crown', angle }));
  }

  /** They keep to its flanks, in pairs, the later ones further back. */
  private companion(skin: PictureName | Picture, look: FishLook, i: number) {
    const small = new Fish(skin, this.width * 0.3, {
      ...look,
      company: 0,
      crown: false,
      shield: false,
      glow: undefined,
    });
    const pair = Math.floor(i / 2);
    return small.at(this.width * (pair * 0.34 - 0.2), this.height * (i % 2 ? -0.62 : 0.62) * (1 - pair * 0.12));
  }

  protected override fitArt() {
    if (this.skin) this.stretchArt(this.width / this.skin.width, this.height / this.skin.height);
  }

  /** One frame of its life. */
  swim(dt: number) {
    if (this.shade) this.castShade(this.shade);
    if (!this.pace && dt) return;
    this.phase += dt * 6 * this.pace;
    const { margin, width, height } = this.skin;
    const [wide, high] = [width + margin * 2, height + margin * 2];
    const points = this.grid.positions;
    const bottom = COLUMNS * 4;
    let sin = Math.sin(-this.phase);
    let cos = Math.cos(this.phase);
    for (let i = 0; i < COLUMNS; i++) {
      const reach = REACH[i]!;
      const x = (i / (COLUMNS - 1) - 0.5) * wide;
      const y = 0.07 * high * reach * sin;
      const lean = 0.0175 * wide * reach * cos; // the rim leans into the wave
      const at = i * 2;
      points[at] = x - lean;
      points[at + 1] = y - high / 2;
      points[at + COLUMNS * 2] = x;
      points[at + COLUMNS * 2 + 1] = y;
      points[at + bottom] = x + lean;
      points[at + bottom + 1] = y + high / 2;
      const next = sin * STEP_COS + cos * STEP_SIN;
      cos = cos * STEP_COS - sin * STEP_SIN;
      sin = next;
    }
    this.body.moved();
    this.shade?.moved();
  }

  /** Shadows fall down the screen, however the fish is turned: its last way to the screen is gone backwards. */
  private castShade(shade: Skin) {
    const { a, b, c, d } = this.art!.relativeGroupTransform;
    const area = a * d - b * c;
    if (!area) return;
    const back = (Math.sqrt(Math.abs(area)) / area) * this.skin.width;
    const [right, down] = [0.1, 0.2];
    shade.position.set((d * right - c * down) * back, (a * down - b * right) * back);
  }
}

class Strokes extends Component {
  override update(dt: number) {
    (this.node as Fish).swim(dt);
  }
}

/** A swimming fish that looks left, as wide as `size`. Mirror it with a negative scale. */
export const fish = (skin: PictureName | Picture, size: number, look?: FishLook) => new Fish(skin, size, look);

/**
 * Many of one kind in rows, each column a little further along its wave. Pale ones without shadows are far away:
 * `school('fish', 24, 13, { shadow: 0 }).place({ opacity: 150 })`.
 */
export function school(skin: PictureName | Picture, size: number, count: number, look?: FishLook) {
  const node = new Node();
  const rows = 3;
  const columns = Math.ceil(count / rows);
  for (let i = 0; i < count; i++) {
    const [column, row] = [Math.floor(i / rows), i % rows];
    const along = (column - columns / 2) * 1.08 + row * 0.45;
    const up = (rows / 2 - row) * 0.86 - Math.sin(column * 0.7) * 0.4 + platform.random() * 0.1;
    node.add(new Fish(skin, size * (0.92 + platform.random() * 0.16), look).at(along * size, up * size));
  }
  return node;
}
