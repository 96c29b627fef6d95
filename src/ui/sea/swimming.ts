// Living fish: a wave runs through them from head to tail, and a soft shadow follows below.
import { Container, type MeshGeometry, Sprite as PixiSprite } from 'pixi.js';
import { Component } from '#engine/component';
import { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { platform } from '#engine/platform';
import { face } from '../basics';
import { gridOver, Skin } from '../bending';
import { type PictureName, pictureOf } from '../pictures';
import { glowFace } from '../surfaces';
import { shieldFace } from '../tableSigns';
import { type Lid, lidOf } from './lids';
import { isBlinking } from './living';
import { SHADE_RIM, shadeOf } from './shades';

/** Columns of points that a fish bends at. */
const COLUMNS = 9;
/** In each column: at its back, in the middle, and at its belly. */
const ROWS = 3;
/** Radians between the strokes of two neighbouring columns. */
const STEP = 5 / (COLUMNS - 1);
/** With these, the stroke of each column follows from the one before: no sine is worked out for it. */
const STEP_COS = Math.cos(STEP);
const STEP_SIN = Math.sin(STEP);
/** How far each column is carried away: the head holds still, the tail beats. */
const REACH = Array.from({ length: COLUMNS }, (_, i) => 0.15 + (i / (COLUMNS - 1)) ** 2);

export interface FishLook {
  /** Strength of its shadow; 0 for none. */
  readonly shadow?: number;
  /** Speed of its strokes; 1 is a calm swimmer. */
  readonly pace?: number;
  /** Light around it, written "red,green,blue". */
  readonly glow?: string;
  readonly shield?: boolean;
  /** Its face shows when it is hit. */
  readonly stares?: boolean;
  /** Whoever stares may also close its eyes now and then. */
  readonly blinks?: boolean;
}

/** Seconds for which it stares and cries after a hit. */
const WINCES = 0.5;
/** Seconds for which it looks again then, however often it is hit. */
const HARDENED = 0.45;

/** Strength of the light around a fish: where several meet, those between them must still be seen. */
export const GLOW = 0.6;

export class Fish extends Node {
  /** 0 holds it still, as ice does. */
  pace: number;
  private readonly grid: MeshGeometry;
  private readonly body: Skin;
  private readonly shade?: Skin;
  private readonly blinks: boolean;
  private readonly skin: Picture;
  private readonly lid?: Lid;
  private age = platform.random() * 4;
  private isCaught = false;
  /** Until this age, its face shows that it has been hit. */
  private hurtsUntil = -HARDENED;
  private phase = platform.random() * 6;

  constructor(skin: PictureName | Picture, size: number, look: FishLook = {}) {
    const art = new Container();
    super(art);
    const { shadow = 0.28, pace = 1, glow, shield, stares, blinks = false } = look;
    this.skin = typeof skin === 'string' ? pictureOf(skin) : skin;
    this.pace = pace;
    this.blinks = blinks;

    const { texture, width, height } = this.skin;
    this.grid = gridOver(COLUMNS, ROWS);
    if (shadow) {
      this.shade = art.addChild(new Skin({ geometry: this.grid, texture: shadeOf(skin) }));
      this.shade.alpha = shadow;
      this.shade.scale.set(SHADE_RIM);
    }
    if (glow) {
      const light = art.addChild(
        new PixiSprite({ texture: glowFace(glow, GLOW).texture, anchor: 0.5, blendMode: 'screen' }),
      );
      light.setSize(width * 2.5, height * 2.5);
    }
    this.body = art.addChild(new Skin({ geometry: this.grid, texture }));
    if (stares && typeof skin === 'string') this.lid = lidOf(skin, width);
    if (this.lid) art.addChild(this.lid);
    this.setSize(size, (size * height) / width);
    if (shield) this.add(face(shieldFace(), [size * 1.25, size * 1.25]).place({ name: 'shield' }));
    this.addComponent(new Strokes());
    this.swim(0);
  }

  protected override fitArt() {
    if (this.skin) this.stretchArt(this.width / this.skin.width, this.height / this.skin.height);
  }

  /** It has been hit. */
  flinch() {
    if (this.age > this.hurtsUntil + HARDENED) this.hurtsUntil = this.age + WINCES;
  }

  /** It has been caught: from now on, it looks as if it were hit all the time. */
  writhe() {
    this.isCaught = true;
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
    this.age += dt;
    if (this.lid) this.showFace(this.lid, high);
  }

  /** Its other faces ride on the same wave. */
  private showFace(lid: Lid, high: number) {
    const isHurt = this.isCaught || this.age < this.hurtsUntil;
    const isSeen = isHurt || (this.blinks && isBlinking(this.age));
    lid.alpha = isSeen ? 1 : 0; // if it were hidden, PixiJS would sort anew all that it draws
    if (!isSeen) return;
    const [across, down] = lid.wear(isHurt ? 'startled' : 'shut');
    const reach = 0.15 + (across + 0.5) ** 2;
    const wave = 0.07 * high * reach * Math.sin((across + 0.5) * 5 - this.phase);
    lid.position.set(across * this.skin.width, down * this.skin.height + wave);
  }

  private castShade(shade: Skin) {
    const [x, y] = shadeFalls(this.art!, this.skin.width);
    shade.position.set(x, y);
  }
}

/** Where the shadow of something so wide falls, in its own space: always down the screen, however it is turned. */
export function shadeFalls(art: Container, width: number): readonly [x: number, y: number] {
  const { a, b, c, d } = art.relativeGroupTransform;
  const area = a * d - b * c;
  if (!area) return NOWHERE;
  const back = (Math.sqrt(Math.abs(area)) / area) * width;
  const right = 0.1;
  const down = 0.2;
  return [(d * right - c * down) * back, (a * down - b * right) * back];
}
const NOWHERE = [0, 0] as const;

class Strokes extends Component {
  override update(dt: number) {
    (this.node as Fish).swim(dt);
  }
}

/** A swimming fish that looks left, as wide as `size`. Mirror it with a negative scale. */
export const fish = (skin: PictureName | Picture, size: number, look?: FishLook) => new Fish(skin, size, look);
