// Lightning that leaps over the body of an eel.
import { Sprite as PixiSprite } from 'pixi.js';
import { drawLine, once, painted } from '../paint';
import type { Joint } from './joints';

/** Places that flash, each a little later than the one before. */
const COUNT = 5;
/** Flashes a second at each place. */
const BEAT = 2.6;
/** How fast a flash fades: at 1, it would be gone just when the next one comes. */
const FADES = 1.7;

/** A flash that branches. */
const bolt = once(() =>
  painted(80, 80, 8, (ctx) => {
    const ways = 'M2 44 L20 34 L28 46 L44 30 L52 44 L78 36 M28 46 L36 66 L50 74 M44 30 L40 12 L52 2';
    drawLine(ctx, ways, ['rgba(90,170,255,.35)', 11], ['rgba(120,220,255,.8)', 5], ['#ffffff', 2.2]);
  }),
);

export class Sparks {
  readonly flashes = Array.from(
    { length: COUNT },
    () => new PixiSprite({ texture: bolt().texture, anchor: 0.5, blendMode: 'add' }),
  );

  /** On the first joints, so many of them. */
  flash(joints: readonly Joint[], count: number, time: number) {
    this.flashes.forEach((spark, i) => {
      const beat = time * BEAT + i * 0.37;
      const { x, y, turn, radius } = joints[(Math.floor(beat) * 17 + i * 9) % count]!;
      spark.alpha = Math.max(0, 1 - (beat % 1) * FADES);
      spark.position.set(x, y);
      spark.rotation = turn + Math.floor(beat * 3) * 2.1;
      spark.setSize(radius * 3, radius * 3);
    });
  }
}
