// The case that the rollers of a prize game stand in: lacquer between gold, with lamps that run round its rim.
import type { Item } from '#engine/node';
import { face, group, type Size } from '../basics';
import {
  BRONZE,
  fillBox,
  fillCircle,
  GOLD,
  once,
  painted,
  radialGradient,
  strokeBox,
  verticalGradient,
  wash,
  withShadow,
} from '../paint';
import { blinking } from './lamps';

/** Light, middle and dark of the lacquer. */
const LACQUERS = {
  red: ['#ff7a5c', '#c81e2c', '#6a0a1c'],
  sea: ['#7fe8ff', '#1e86d8', '#0a3278'],
  violet: ['#f0a8ff', '#8a3ae0', '#34106e'],
} as const;
export type Lacquer = keyof typeof LACQUERS;

/** Width of the frame in which the lamps sit. */
const RIM = 26;
/** Seconds until the other half of the lamps lights up. */
const BLINK = 0.24;
/** About so far from one lamp to the next. */
const LAMP_EVERY = 30;

const caseFace = once((width: number, height: number, lacquer: Lacquer) =>
  painted(width, height, 30, (ctx) => {
    const radius = Math.min(46, height / 3);
    withShadow(ctx, 'rgba(0,0,30,.75)', 18, 8, () => fillBox(ctx, [0, 0, width, height], radius, BRONZE));
    fillBox(ctx, [2, 2, width - 4, height - 4], radius - 2, verticalGradient(ctx, 0, height, ...GOLD));
    const inner = [7, 7, width - 14, height - 14] as const;
    fillBox(ctx, inner, radius - 6, verticalGradient(ctx, 0, height, ...LACQUERS[lacquer]));
    fillBox(ctx, [18, 10, width - 36, height * 0.18], radius / 3, 'rgba(255,255,255,.22)');
    const well = [RIM, RIM, width - RIM * 2, height - RIM * 2] as const;
    fillBox(ctx, well, radius * 0.5, verticalGradient(ctx, RIM, height - RIM, '#12021c', '#3a1030'));
    strokeBox(ctx, well, radius * 0.5, verticalGradient(ctx, RIM, height - RIM, '#b8650a', '#fff3b0'), 4);
  }),
);

const lampsAlong = (side: number) => Math.max(1, Math.round(side / LAMP_EVERY));

/** Places round the rim, evenly spaced. */
function* lampPlaces(width: number, height: number) {
  const [across, up] = [width - RIM, height - RIM];
  const columns = lampsAlong(across);
  const rows = lampsAlong(up);
  const inset = RIM / 2;
  for (let i = 0; i < columns; i++) yield [inset + (i * across) / columns, inset] as const;
  for (let i = 0; i < rows; i++) yield [width - inset, inset + (i * up) / rows] as const;
  for (let i = 0; i < columns; i++) yield [width - inset - (i * across) / columns, height - inset] as const;
  for (let i = 0; i < rows; i++) yield [inset, height - inset - (i * up) / rows] as const;
}

const lampsFace = once((width: number, height: number, odd: boolean) =>
  painted(width, height, 20, (ctx) => {
    [...lampPlaces(width, height)].forEach(([x, y], i) => {
      const isLit = (i % 2 === 1) === odd;
      if (isLit) {
        const light = radialGradient(ctx, x, y, 0, 16, 'rgba(255,250,190,.95)', 'rgba(255,200,80,0)');
        wash(ctx, [x - 16, y - 16, 32, 32], light);
      }
      fillCircle(ctx, x, y, 5.6, '#6b2a00');
      fillCircle(ctx, x, y, 4.4, isLit ? '#fffbe0' : '#e0902c');
    });
  }),
);

/** `cabinet([330, 140], 'red', rollers(3, 90))` */
export function cabinet([width, height]: Size, lacquer: Lacquer, ...items: Item[]) {
  const lamps = [true, false].map((odd) => lampsFace(width, height, odd));
  return group([width, height], face(caseFace(width, height, lacquer)), blinking(lamps, BLINK), ...items);
}
