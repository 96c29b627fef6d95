// Playing cards that hide a prize, and show it.
import { face } from '../basics';
import { collage, stamp } from '../collage';
import {
  BRONZE,
  type Ctx,
  clippedToBox,
  fillBox,
  fillCircle,
  GOLD,
  inner,
  once,
  painted,
  radialGradient,
  strokeBox,
  verticalGradient,
  wash,
  withShadow,
} from '../paint';
import type { PictureName } from '../pictures';
import { SHADOW } from '../surfaces';

const CARD = [120, 164] as const;

function paintCard(ctx: Ctx, colours: readonly [string, string, string]) {
  const [width, height] = CARD;
  withShadow(ctx, SHADOW, 9, 5, () => fillBox(ctx, [0, 0, width, height], 16, BRONZE));
  fillBox(ctx, inner(width, height, 1.5), 14.5, verticalGradient(ctx, 0, height, ...GOLD));
  fillBox(ctx, inner(width, height, 6), 11, verticalGradient(ctx, 0, height, ...colours));
}

const cardBackFace = once((sign: PictureName) =>
  collage(...CARD, 16, (ctx) => {
    const [width, height] = CARD;
    paintCard(ctx, ['#5a8cff', '#2f4fd0', '#1a2678']);
    clippedToBox(ctx, inner(width, height, 6), 11, () => {
      ctx.strokeStyle = 'rgba(190,225,255,.3)';
      ctx.lineWidth = 2;
      for (let row = 0; row < 9; row++) {
        for (let column = 0; column < 7; column++) {
          const [x, y] = [column * 22 + (row % 2) * 11 - 6, row * 20 + 2];
          for (const radius of [12, 7]) {
            ctx.beginPath();
            ctx.arc(x, y, radius, Math.PI, 0);
            ctx.stroke();
          }
        }
      }
    });
    fillCircle(ctx, width / 2, height / 2, 33, BRONZE);
    fillCircle(ctx, width / 2, height / 2, 31, verticalGradient(ctx, 50, 114, ...GOLD));
    fillCircle(ctx, width / 2, height / 2, 26, verticalGradient(ctx, 50, 114, '#3a5ee0', '#1a2678'));
    stamp(ctx, sign, width / 2, height / 2, 42);
  }),
);

const cardFrontFace = once(() =>
  painted(...CARD, 16, (ctx) => {
    const [width, height] = CARD;
    paintCard(ctx, ['#fffef4', '#fff0c0', '#ffdc8a']);
    const warmth = radialGradient(ctx, width / 2, 72, 0, 66, 'rgba(255,255,255,.95)', 'rgba(255,255,255,0)');
    wash(ctx, [8, 8, width - 16, height - 16], warmth);
    strokeBox(ctx, inner(width, height, 10), 8, 'rgba(200,130,30,.4)', 1.5);
  }),
);

/** The back of a card that hides a prize. */
export const cardBack = (height = 164, sign: PictureName = 'shell') =>
  face(cardBackFace(sign), [(height * CARD[0]) / CARD[1], height]);

/** The bare face of a card. */
export const cardGround = (height = 164) => face(cardFrontFace(), [(height * CARD[0]) / CARD[1], height]);
