// Lightning that leaps over the body of an eel.
import { Sprite as PixiSprite, Texture } from 'pixi.js';
import { drawLine, once, painted } from '../paint';
import type { Joint } from './joints';

/** Places that flash, each a little later than the one before. */
const COUNT = 5;
/** Flashes a second at each place. */
const BEAT = 2.6;
/** The first joint that can flash: nearer to the head, its face would be hidden. */
const FIRST = 10;

/** A flash that branches, in a square `wide`. */
const bolt = (wide: number, ways: string) =>
  painted(wide, wide, 8, (ctx) =>
    drawLine(ctx, ways, ['rgba(90,170,255,.35)', 11], ['rgba(120,220,255,.8)', 5], ['#ffffff', 2.2]),
  ).texture;

/** `reach`: radii of the body that a flash is wide. `fades`: how fast it does; at 1, it would be gone just when the next one comes. */
const kinds = once(() => ({
  usual: {
    texture: bolt(80, 'M2 44 L20 34 L28 46 L44 30 L52 44 L78 36 M28 46 L36 66 L50 74 M44 30 L40 12 L52 2'),
    reach: 3,
    fades: 1.7,
  },
  striking: {
    texture: bolt(
      200,
      'M2 112 L34 92 L48 110 L76 84 L96 104 L122 82 L140 100 L168 78 L198 90 M76 84 L70 54 L88 38 L78 4 M96 104 L88 132 L108 152 L98 176 L110 198 M140 100 L150 126 L172 136 L184 164 M48 110 L44 138 L22 158',
    ),
    reach: 8,
    fades: 1.2,
  },
}));

export class Sparks {
  private readonly kinds = kinds();
  readonly flashes = Array.from(
    { length: COUNT },
    () => new PixiSprite({ texture: Texture.EMPTY, anchor: 0.5, blendMode: 'add' }),
  );

  /** On the joints of a body with so many. */
  flash(joints: readonly Joint[], count: number, time: number, isStriking: boolean) {
    const { texture, reach, fades } = isStriking ? this.kinds.striking : this.kinds.usual;
    this.flashes.forEach((spark, i) => {
      const beat = time * BEAT + i * 0.37;
      const { x, y, turn, radius } = joints[FIRST + ((Math.floor(beat) * 17 + i * 9) % (count - FIRST))]!;
      spark.alpha = Math.max(0, 1 - (beat % 1) * fades);
      spark.position.set(x, y);
      spark.rotation = turn + Math.floor(beat * 3) * 2.1;
      spark.texture = texture;
      spark.setSize(radius * reach, radius * reach);
    });
  }
}
