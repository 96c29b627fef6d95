// Rollers with digits, as on a slot machine: each is a drum that turns behind its window.
import type { MeshGeometry } from 'pixi.js';
import { easeOut } from '#engine/ease';
import { lerp } from '#engine/geometry';
import { call, delay, during, sequence, tintTo } from '#engine/motion';
import { Node } from '#engine/node';
import { face, group } from '../basics';
import { gridOver, Skin } from '../bending';
import { collage, write } from '../collage';
import { BRONZE, fillBox, GOLD, once, painted, strokeBox, verticalGradient, wash } from '../paint';

// size of a window, and of each digit on the strip behind it
const WIDTH = 56;
const HEIGHT = 76;
/** Rows of points that bend the strip round its drum. */
const ROWS = 9;
/** Digits that a window shows: the neighbours peep in above and below. */
const SHOWN = 1.5;
/** How far the drum bends away at both edges of its window; 1 would be a quarter of a turn. */
const BEND = 0.9;
/** Whole turns a second, before a drum slows down. */
const SPEED = 2.4;
/** Tint of zeros before a number: the drum itself lies in shadow, behind a window as solid as the others. */
const SHADED = 0x8c7c80;
/** Seconds by which each drum stops after its neighbour on the left. */
const LATER = 0.35;

/** The digits from 0 to 9, one below the other; the strip goes round without a seam. */
const stripFace = once(() => {
  const strip = collage(WIDTH, HEIGHT * 10, 0, (ctx) => {
    wash(ctx, [0, 0, WIDTH, HEIGHT * 10], '#fffaf0');
    for (let digit = 0; digit < 10; digit++) {
      const middle = (digit + 0.5) * HEIGHT;
      wash(ctx, [0, digit * HEIGHT - 0.5, WIDTH, 1], 'rgba(120,60,10,.25)');
      const fill = verticalGradient(ctx, middle - 26, middle + 24, '#ff9a3c', '#e0301c', '#a0101c');
      write(ctx, String(digit), WIDTH / 2, middle, 62, fill, '#fff3c0');
    }
  });
  strip.texture.source.addressMode = 'repeat';
  return strip;
});

const shadeFace = once(() =>
  painted(WIDTH, HEIGHT, 6, (ctx) => {
    const round = [0.75, 0.12, 0, 0.12, 0.75].map((shade) => `rgba(40,10,0,${shade})`);
    wash(ctx, [0, 0, WIDTH, HEIGHT], verticalGradient(ctx, 0, HEIGHT, ...round));
    const frame = [-2, -2, WIDTH + 4, HEIGHT + 4] as const;
    strokeBox(ctx, frame, 6, BRONZE, 7);
    strokeBox(ctx, frame, 6, verticalGradient(ctx, 0, HEIGHT, ...GOLD), 4);
    fillBox(ctx, [6, 8, WIDTH - 12, 12], 6, 'rgba(255,255,255,.3)');
  }),
);

class Drum extends Node {
  /** The digit in front; 2.5 is half-way from 2 to 3. */
  private front = 0;
  private readonly grid: MeshGeometry;

  constructor() {
    const grid = gridOver(2, ROWS);
    super(new Skin({ geometry: grid, texture: stripFace().texture }));
    this.grid = grid;
    this.active = false; // its window is empty until it rolls: a digit at rest would be read as a result
    for (let row = 0; row < ROWS; row++) {
      const y = (row / (ROWS - 1) - 0.5) * HEIGHT;
      grid.positions.set([-WIDTH / 2, y, WIDTH / 2, y], row * 4);
    }
    this.show(0);
  }

  show(turn: number) {
    this.front = turn;
    for (let row = 0; row < ROWS; row++) {
      const height = (row / (ROWS - 1)) * 2 - 1;
      // digits draw together towards the edges, where the drum turns away
      const bent = Math.asin(height * BEND) / Math.asin(BEND);
      const digit = turn + 0.5 + (bent * SHOWN) / 2;
      // a row has a left and a right point, each with the place across and down the strip
      this.grid.uvs[row * 4 + 1] = this.grid.uvs[row * 4 + 3] = digit / 10;
    }
    (this.art as Skin).moved();
  }

  rollTo(digit: number, seconds: number) {
    this.active = true;
    const from = this.front % 10;
    const to = digit + 10 * Math.ceil(seconds * SPEED);
    this.stop();
    this.run(
      sequence(
        during(seconds, () => (part) => this.show(lerp(from, to, part)), easeOut(2.6)),
        call(() => this.show(digit)),
      ),
    );
  }
}

/** A row of digits that roll to a number. */
export class Rollers extends Node {
  private readonly drums: Drum[];

  constructor(count: number, height: number) {
    super();
    const scale = height / HEIGHT;
    const step = (WIDTH + 9) * scale;
    this.drums = Array.from({ length: count }, () => new Drum());
    this.setSize(step * count, height + 8 * scale);
    this.drums.forEach((drum, i) => {
      this.add(group([WIDTH, HEIGHT], drum, face(shadeFace())).at((i - (count - 1) / 2) * step, 0, { scale }));
    });
  }

  /** The first one stops after `seconds`, each other a little later. */
  rollTo(value: number | string, seconds = 1.6, then?: () => void) {
    const { length } = this.drums;
    const digits = [...String(value).padStart(length, '0').slice(-length)].map(Number);
    const first = digits.findIndex((digit) => digit > 0);
    digits.forEach((digit, i) => {
      const drum = this.drums[i]!;
      drum.rollTo(digit, seconds + i * LATER);
      drum.tint = 0xffffff;
      if (i < first) drum.run(sequence(delay(seconds + i * LATER), tintTo(0.3, SHADED)));
    });
    const untilLast = seconds + (length - 1) * LATER;
    this.stop();
    this.run(
      sequence(
        delay(untilLast),
        call(() => then?.()),
      ),
    );
  }
}

/** `rollers(6, 60).rollTo(128800)` */
export const rollers = (count: number, height = HEIGHT) => new Rollers(count, height);
