// Pieces that the bosses of the tribal war share: the background of their prize games, a drum, and banners.

import { backOut, bounceOut, sineIn } from '#engine/ease';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { stage, WIDTH } from '#engine/stage';
import { ANNOUNCED } from '#scenes/table/effects/passing';
import { moving, pill, rays, spin, text, wordsOf } from '#ui';
import {
  BRONZE,
  fillBox,
  fillCircle,
  fillEllipse,
  GOLD,
  inner,
  once,
  painted,
  radialGradient,
  stretchable,
  verticalGradient,
  withShadow,
} from '#ui/paint';
import { shower } from '#ui/table';
import { FACE, FIELD, WORDS } from '../effects/bannerPlaces';
import { fishPortrait } from '../resources/game/table/fishArt';
import { fishName, fishWins } from '../sea/fishName';
import { curtain, type DUSK } from './curtain';

/** The dark background of a prize game, with turning light and confetti. It stops touches. */
export function gameGround(dusk: keyof typeof DUSK, colours: string, y = 0) {
  const paper = shower({ what: 'confetti', rate: 9, width: stage.visibleWidth });
  return new Node().add(curtain(dusk), moving(rays(700, 18, colours, 0.75), spin(40)).at(0, y), paper);
}

/** Radius of the drum. */
const RADIUS = 246;

/** A wooden drum with a golden rim and lamps, and a green field in the middle. */
export const drumFace = once(() =>
  painted(RADIUS * 2, RADIUS * 2, 24, (ctx) => {
    ctx.translate(RADIUS, RADIUS);
    withShadow(ctx, 'rgba(0,10,20,.6)', 18, 8, () => fillCircle(ctx, 0, 0, RADIUS, BRONZE));
    fillCircle(ctx, 0, 0, RADIUS - 3, verticalGradient(ctx, -RADIUS, RADIUS, ...GOLD));
    fillCircle(ctx, 0, 0, RADIUS - 18, BRONZE);
    fillCircle(ctx, 0, 0, RADIUS - 21, verticalGradient(ctx, -RADIUS, RADIUS, '#c07a3a', '#8a4a1c', '#5a2a0c'));
    for (let ring = 0; ring < 4; ring++) {
      ctx.strokeStyle = 'rgba(50,20,0,.28)';
      ctx.lineWidth = 2.5;
      ctx.beginPath();
      ctx.arc(0, 0, RADIUS - 36 - ring * 20, 0, Math.PI * 2);
      ctx.stroke();
    }
    fillCircle(ctx, 0, 0, 141, verticalGradient(ctx, -141, 141, ...GOLD));
    fillCircle(ctx, 0, 0, 135, BRONZE);
    fillCircle(ctx, 0, 0, 132, radialGradient(ctx, 0, -30, 8, 140, '#7ade6a', '#2a9a48', '#0c4a2c'));
    fillEllipse(ctx, 0, -92, 78, 22, 'rgba(255,255,255,.14)');
    for (let i = 0; i < 24; i++) {
      const direction = (i / 24) * Math.PI * 2;
      const [x, y] = [Math.cos(direction) * (RADIUS - 10.5), Math.sin(direction) * (RADIUS - 10.5)];
      fillCircle(ctx, x, y, 5.4, BRONZE);
      fillCircle(ctx, x, y, 4.4, i % 2 ? '#fffbe0' : '#ff6a4a');
    }
  }),
);

/** How the parts of an announcement move. */
const ANNOUNCING = {
  band: {
    scaleY: [
      [0, 0],
      [0.2, 1, backOut],
      [ANNOUNCED - 0.2, 1],
      [ANNOUNCED, 0, sineIn],
    ],
  },
  figures: {
    scale: [
      [0.1, 2.6],
      [0.4, 1, bounceOut],
      [ANNOUNCED - 0.25, 1.04],
      [ANNOUNCED, 0.2, sineIn],
    ],
    opacity: [
      [0.1, 0],
      [0.25, 1],
      [ANNOUNCED - 0.15, 1],
      [ANNOUNCED, 0],
    ],
  },
} as const;

/** Announces that a boss comes or has left: a band across the sea with the boss's face and a text. */
export const tribalScreen = (says: string, type: number, light: string, ground: string) =>
  plainPrefab(() => {
    const band = pill([Math.max(WIDTH, stage.visibleWidth) + 60, 188], { fill: ground, line: '#ffd764', radius: 20 });
    const words = new Node().at(WORDS.x, 0);
    const title = text('', 62, { style: 'banner', maxWidth: WORDS.width });
    title.text = wordsOf(says, [fishName(type)]);
    words.put(title);
    if (says === 'boss_coming') {
      title.y = 28;
      words.put(text(fishWins(type), 28, { style: 'gold', maxWidth: WORDS.width }).at(0, -46));
    }
    const turning = moving(rays(330, 18, light, 0.9), spin(12)).at(FACE, 10);
    const figures = new Node().add(turning, fishPortrait(type, FIELD)!.at(FACE, 18), words).place({ name: 'figures' });
    const node = new Node().add(band.place({ name: 'band' }), figures);
    return moving(node, ANNOUNCING, { loop: false });
  });

/** The frame of the chief's gallery: gold with lamps, around a dark field. */
export const galleryFace = once(() => {
  const [width, height, corner] = [180, 172, 30];
  return stretchable([64, 60, 64, 60], width, height, 20, (ctx) => {
    withShadow(ctx, 'rgba(0,0,10,.6)', 16, 8, () => fillBox(ctx, [0, 0, width, height], corner, BRONZE));
    fillBox(ctx, inner(width, height, 3), corner - 3, verticalGradient(ctx, 0, height, ...GOLD));
    fillBox(ctx, inner(width, height, 14), corner - 12, BRONZE);
    fillBox(
      ctx,
      inner(width, height, 17),
      corner - 14,
      verticalGradient(ctx, 0, height, '#5a0c0c', '#a82a18', '#4a0808'),
    );
    for (const x of [30, width - 30]) {
      for (const y of [8.5, height - 8.5]) fillCircle(ctx, x, y, 4.5, '#fffbe0');
    }
  });
});
