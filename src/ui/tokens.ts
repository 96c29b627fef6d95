// Signs and small things of the game: shields, ice, mines, rings, medals, stars and playing cards.
import { DEGREE } from '../engine/geometry';
import { forever, rotateBy } from '../engine/motion';
import type { Node } from '../engine/node';
import { face, group } from './basics';
import { collage, stamp } from './collage';
import { text } from './letters';
import {
  type Ctx,
  clippedToBox,
  drawLine,
  type Fill,
  fillBox,
  fillCircle,
  fillEllipse,
  fillPath,
  inner,
  once,
  painted,
  radialGradient,
  strokeBox,
  verticalGradient,
  wash,
  withShadow,
} from './paint';
import { icon, type PictureName } from './pictures';
import { glowFace, SHADOW } from './surfaces';

const GOLD = ['#fff6c0', '#ffc23d', '#c9760f'] as const;
const BRONZE = '#5a2a00';

// ── protection ──

/** A bubble of light around a fish that cannot be hurt. */
export const shieldFace = once((colour = '120,220,255') => {
  const radius = 100;
  return painted(radius * 2, radius * 2, 6, (ctx) => {
    const skin = [0.02, 0.06, 0.2, 0.75].map((part) => `rgba(${colour},${part})`);
    fillCircle(ctx, radius, radius, radius, radialGradient(ctx, radius, radius, radius * 0.3, radius, ...skin));
    ctx.save();
    ctx.beginPath();
    ctx.arc(radius, radius, radius - 2, 0, Math.PI * 2);
    ctx.clip();
    ctx.strokeStyle = `rgba(${colour},.32)`;
    ctx.lineWidth = 1.6;
    for (let row = -1; row < 9; row++) {
      for (let column = -1; column < 8; column++) hexagon(ctx, column * 30 + (row % 2) * 15, row * 26, 17);
    }
    ctx.restore();
    strokeBox(ctx, [1.5, 1.5, 197, 197], 98, 'rgba(255,255,255,.85)', 2.4);
    fillEllipse(ctx, 62, 42, 34, 13, 'rgba(255,255,255,.55)', -0.62);
    fillCircle(ctx, 150, 158, 6, 'rgba(255,255,255,.5)');
  });
});

function hexagon(ctx: Ctx, x: number, y: number, radius: number) {
  ctx.beginPath();
  for (let i = 0; i < 6; i++) {
    ctx.lineTo(x + Math.sin(i * 60 * DEGREE) * radius, y + Math.cos(i * 60 * DEGREE) * radius);
  }
  ctx.closePath();
  ctx.stroke();
}

export const shield = (radius: number, colour?: string) => face(shieldFace(colour), [radius * 2, radius * 2]);

/** A block of clear ice, to lay over what is frozen. */
const iceFace = once(() =>
  painted(140, 120, 8, (ctx) => {
    const block = 'M16 18 L58 4 L120 12 L137 52 L126 104 L76 117 L20 108 L3 62 Z';
    fillPath(
      ctx,
      block,
      verticalGradient(ctx, 0, 120, 'rgba(244,254,255,.72)', 'rgba(140,214,255,.42)', 'rgba(84,168,240,.66)'),
    );
    fillPath(ctx, 'M16 18 L58 4 L120 12 L100 34 L40 38 Z', 'rgba(255,255,255,.55)');
    fillPath(ctx, 'M100 34 L120 12 L137 52 L126 104 L104 92 Z', 'rgba(60,140,220,.28)');
    fillPath(ctx, 'M40 38 L28 94 L20 108 L3 62 L16 18 Z', 'rgba(255,255,255,.26)');
    drawLine(ctx, 'M40 38 L100 34 L104 92 L28 94 Z M104 92 L126 104 M100 34 L120 12', ['rgba(255,255,255,.5)', 1.6]);
    drawLine(ctx, 'M50 52 L44 78 M60 50 L57 62', ['rgba(255,255,255,.9)', 5]);
    drawLine(ctx, 'M78 60 L90 72 L84 84 M90 72 L98 70', ['rgba(255,255,255,.65)', 1.8]);
    drawLine(ctx, block, ['rgba(235,252,255,.95)', 3]);
  }),
);

export const iceBlock = (width: number, height = width * 0.86) => face(iceFace(), [width, height]);

// ── danger ──

const mineFace = once(() =>
  painted(100, 100, 10, (ctx) => {
    ctx.translate(50, 50);
    for (let horn = 0; horn < 8; horn++) {
      ctx.save();
      ctx.rotate(horn * 45 * DEGREE);
      fillBox(ctx, [-6, -50, 12, 24], 4, '#10182c');
      fillBox(ctx, [-4, -48, 8, 20], 3, verticalGradient(ctx, -48, -28, '#ffd0a0', '#e0503c', '#7a1a1a'));
      ctx.restore();
    }
    withShadow(ctx, SHADOW, 6, 4, () => fillCircle(ctx, 0, 0, 38, '#0c1426'));
    fillCircle(ctx, 0, 0, 35.5, radialGradient(ctx, -12, -15, 2, 52, '#b6c8e0', '#5a6c90', '#222e4c', '#0e1630'));
    ctx.strokeStyle = 'rgba(10,16,36,.7)';
    ctx.lineWidth = 3;
    ctx.beginPath();
    ctx.ellipse(0, 6, 35, 11, 0, 0, Math.PI);
    ctx.stroke();
    fillCircle(ctx, 0, -2, 12, '#0c1426');
    fillCircle(ctx, 0, -2, 9.5, radialGradient(ctx, -3, -5, 0, 11, '#fff0d0', '#ff6a3c', '#b01018'));
    fillEllipse(ctx, -14, -20, 10, 5.5, 'rgba(255,255,255,.7)', -0.6);
  }),
);

export const mine = (size: number) => {
  const light = face(glowFace('255,90,50'), [size * 0.8, size * 0.8]);
  light.glowing = true;
  return group([size, size], face(mineFace(), [size, size]), light);
};

// ── rings ──

const targetFace = once((colour: string) =>
  painted(120, 120, 8, (ctx) => {
    ctx.translate(60, 60);
    const ring = (radius: number, width: number, from = 0, to = 360) => {
      ctx.lineWidth = width;
      ctx.beginPath();
      ctx.arc(0, 0, radius, from * DEGREE, to * DEGREE);
      ctx.stroke();
    };
    for (const [line, extra] of [
      ['rgba(20,4,20,.55)', 3],
      [colour, 0],
    ] as const) {
      ctx.strokeStyle = line;
      for (let quarter = 0; quarter < 4; quarter++) {
        ring(50, 6 + extra, quarter * 90 + 14, quarter * 90 + 76);
        ctx.save();
        ctx.rotate(quarter * 90 * DEGREE);
        drawLine(ctx, 'M-9 -58 L0 -44 L9 -58 Z', [line, 4 + extra]);
        if (!extra) fillPath(ctx, 'M-9 -58 L0 -44 L9 -58 Z', '#fff');
        ctx.restore();
      }
      ring(36, 2 + extra);
    }
    fillCircle(ctx, 0, 0, 4, '#fff');
  }),
);

/** Marks the fish that is aimed at, and turns. */
export function targetRing(size: number, colour = '#ff5340') {
  const ring = face(targetFace(colour), [size, size]);
  ring.run(forever(rotateBy(4, -360)));
  return ring;
}

const landingFace = once((colour: string) =>
  painted(136, 136, 10, (ctx) => {
    withShadow(ctx, `rgb(${colour})`, 7, 0, () => strokeBox(ctx, [6, 6, 124, 124], 62, `rgba(${colour},.8)`, 5));
    strokeBox(ctx, [6, 6, 124, 124], 62, 'rgba(255,250,210,.95)', 2);
  }),
);

/** Answers what lands in a seat: let it grow and fade. */
export const landingRing = (size: number, colour = '255,206,80') => face(landingFace(colour), [size, size]);

// ── honours ──

/** Light, middle and dark of the field, and of the metal, for three levels each. */
const MEDALS = [
  ['#ffb08a', '#c8643c', '#6e2a14', '#ffe6d0', '#d89060', '#8a4a24'],
  ['#8fd0ff', '#2f7fe0', '#123f8c', '#ffffff', '#c4d6ea', '#7288a8'],
  ['#ff8a7a', '#d8243c', '#8a0f2a', ...GOLD],
] as const;

const medalFace = once((level: number) =>
  collage(54, 58, 16, (ctx) => {
    const rank = Math.min(2, Math.floor((level - 1) / 3));
    const [light, middle, dark, ...metal] = MEDALS[rank]!;
    const step = (level - 1) % 3;
    if (step > 0) {
      for (const facing of [1, -1] as const) {
        ctx.save();
        ctx.translate(27, 30);
        ctx.scale(facing, 1);
        for (let feather = 0; feather <= step; feather++) {
          const wing = `M20 ${4 + feather * 6} Q34 ${-10 + feather * 8} 40 ${-16 + feather * 11} Q42 ${2 + feather * 9} 20 ${14 + feather * 5} Z`;
          drawLine(ctx, wing, [BRONZE, 3]);
          fillPath(ctx, wing, verticalGradient(ctx, -16, 26, ...metal));
        }
        ctx.restore();
      }
    }
    const layer = (scale: number, fill: Fill) => {
      ctx.save();
      ctx.translate(27, 29);
      ctx.scale(scale, scale);
      ctx.translate(-27, -29);
      fillPath(ctx, 'M27 1 L52 10 Q54 42 27 57 Q0 42 2 10 Z', fill);
      ctx.restore();
    };
    withShadow(ctx, SHADOW, 6, 3, () => layer(1, BRONZE));
    layer(0.93, verticalGradient(ctx, 0, 58, ...metal));
    layer(0.76, verticalGradient(ctx, 0, 58, light, middle, dark));
    if (step === 2) stamp(ctx, 'crown', 27, -3, 26);
  }),
);

/** The shield of a VIP level from 1 to 9; every third level brings another metal. */
export function medal(level: number, size = 54) {
  const shown = Math.max(1, Math.min(9, Math.round(level)));
  const words = text('VIP', size * 0.24, { style: 'white' });
  const number = text(level, size * 0.52, { style: 'gold' });
  const node = group([size, size * 1.07], face(medalFace(shown), [size, size * 1.07]));
  return node.add(words.at(0, size * 0.22), number.at(0, -size * 0.16));
}

const starFace = once((lit: boolean) =>
  collage(64, 64, 2, (ctx) =>
    stamp(ctx, 'star', 32, 32, 64, lit ? {} : { saturation: 0.1, brightness: 0.6, alpha: 0.7 }),
  ),
);

/** Stars in a row, of which some are lit. */
export function stars(lit: number, of = 3, size = 40): Node {
  const all = Array.from({ length: of }, (_, i) =>
    face(starFace(i < lit), [size, size]).at((i - (of - 1) / 2) * size * 0.98, 0, { name: `star${i}` }),
  );
  return group([size * of, size], ...all);
}

// ── playing cards ──

const CARD = [120, 164] as const;

function paintCard(ctx: Ctx, colours: readonly [string, string, string]) {
  const [width, height] = CARD;
  withShadow(ctx, SHADOW, 9, 5, () => fillBox(ctx, [0, 0, width, height], 16, BRONZE));
  fillBox(ctx, inner(width, height, 1.5), 14.5, verticalGradient(ctx, 0, height, ...GOLD));
  fillBox(ctx, inner(width, height, 6), 11, verticalGradient(ctx, 0, height, ...colours));
}

const cardBackFace = once(() =>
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
    stamp(ctx, 'shell', width / 2, height / 2, 42);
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
export const cardBack = (height = 164) => face(cardBackFace(), [(height * CARD[0]) / CARD[1], height]);

/** The face of a card with a prize on it and how much of it there is. */
export function cardFront(picture: PictureName | (string & {}), words: string | number = '', height = 164) {
  const width = (height * CARD[0]) / CARD[1];
  const ground = face(cardFrontFace(), [width, height]);
  const node = group([width, height], ground, icon(picture, width * 0.66).at(0, words === '' ? 0 : height * 0.1));
  if (words !== '')
    node.add(text(words, height * 0.14, { style: 'gold', maxWidth: width * 0.84 }).at(0, -height * 0.32));
  return node;
}
