// How every kind of item looks, in the bag, in shops and among prizes.

import drop from '@lobehub/fluent-emoji-3d/assets/1f4a7.webp';
import puff from '@lobehub/fluent-emoji-3d/assets/1f4a8.webp';
import laptop from '@lobehub/fluent-emoji-3d/assets/1f4bb.webp';
import camera from '@lobehub/fluent-emoji-3d/assets/1f4f7.webp';
import rice from '@lobehub/fluent-emoji-3d/assets/1f35a.webp';
import milk from '@lobehub/fluent-emoji-3d/assets/1f95b.webp';
import watch from '@lobehub/fluent-emoji-3d/assets/231a.webp';
import { addPictures } from '../engine/picture';
import { collage, type Source, type Stamping, stamp, write } from './collage';
import {
  type Draw,
  drawLine,
  fillBox,
  fillCircle,
  fillEllipse,
  fillPath,
  once,
  tubeGradient,
  verticalGradient,
  withShadow,
} from './paint';
import { chest } from './prizes/chests';

const SIZE = 100;
const MIDDLE = SIZE / 2;
const SHADE = 'rgba(0,10,40,.5)';

/** One picture, in its own colours or in others. */
const one =
  (source: Source | (() => Source), how?: Stamping, size = 92): Draw =>
  (ctx) =>
    stamp(ctx, typeof source === 'function' ? source() : source, MIDDLE, MIDDLE, size, how);

const both =
  (...painters: Draw[]): Draw =>
  (ctx) => {
    for (const paint of painters) paint(ctx);
  };

/** A card that is worth something; the amount stands on it. */
const topUp = (yuan: number) =>
  both(one('phone', { turn: -8 }, 84), (ctx) => {
    withShadow(ctx, SHADE, 4, 2, () => fillBox(ctx, [26, 58, 72, 32], 12, '#fff'));
    fillBox(ctx, [29, 61, 66, 26], 9, verticalGradient(ctx, 61, 87, '#ffe36b', '#ff9d1c'));
    write(ctx, `¥${yuan}`, 62, 75, 22, '#fff', '#a34c00');
  });

/** Light, middle and dark of the metal, and the colour of the band around it. */
const warhead =
  (light: string, middle: string, dark: string, band: string): Draw =>
  (ctx) => {
    ctx.translate(MIDDLE, MIDDLE);
    ctx.rotate(0.6);
    const body = 'M0 -44 C18 -32 23 -14 23 8 L23 30 L-23 30 L-23 8 C-23 -14 -18 -32 0 -44 Z';
    for (const side of [-1, 1]) fillPath(ctx, `M${side * 20} 12 L${side * 38} 36 L${side * 20} 32 Z`, dark);
    withShadow(ctx, SHADE, 5, 3, () => drawLine(ctx, body, ['#23304a', 7]));
    fillPath(ctx, body, tubeGradient(ctx, -23, 23, [light, middle, dark]));
    fillBox(ctx, [-23, 6, 46, 10], 0, band);
    fillBox(ctx, [-19, 30, 38, 9], [0, 0, 6, 6], '#3a4a68');
    fillEllipse(ctx, -8, -14, 4, 14, 'rgba(255,255,255,.7)', 0.12);
    fillCircle(ctx, 0, 11, 4, '#fff');
  };

/** The card that brings something every day. */
const nobleCard: Draw = (ctx) => {
  withShadow(ctx, SHADE, 5, 3, () => fillBox(ctx, [6, 20, 88, 62], 12, '#fff0b0'));
  fillBox(ctx, [10, 24, 80, 54], 9, verticalGradient(ctx, 24, 78, '#a860f0', '#5a22b4'));
  stamp(ctx, 'crown', MIDDLE, 48, 60);
};

const hairDryer: Draw = (ctx) => {
  stamp(ctx, puff, 78, 36, 42);
  withShadow(ctx, SHADE, 4, 2, () => fillBox(ctx, [17, 42, 19, 48], 9, '#c2304e'));
  withShadow(ctx, SHADE, 4, 2, () =>
    fillBox(ctx, [6, 16, 48, 40], 19, tubeGradient(ctx, 0, 60, ['#ffb0ba', '#f0506c', '#b82a4a'])),
  );
  fillBox(ctx, [48, 20, 13, 32], 4, '#4a3a6a');
  fillCircle(ctx, 24, 36, 10, '#ffd9de');
};

const humidifier: Draw = (ctx) => {
  stamp(ctx, puff, MIDDLE, 24, 50, { turn: -90 });
  const ground = verticalGradient(ctx, 44, 94, '#ffffff', '#a8c8f0');
  withShadow(ctx, SHADE, 4, 2, () => fillBox(ctx, [20, 46, 60, 48], 20, ground));
  fillBox(ctx, [38, 42, 24, 8], 4, '#4a6aa8');
  stamp(ctx, drop, MIDDLE, 72, 34);
};

const book = (hue: number) => one('notepad', { hue });

const present = one('gift');

/** By the number of the icon. */
export const ITEM_PICTURES: Readonly<Record<string, Draw>> = {
  '00': present, // unknown things
  '01': one('coin'),
  '02': one('gem'),
  '03': one('ticket', { turn: -12 }),
  '05': warhead('#ffd0a0', '#c87838', '#7a3c12', '#5c2808'),
  '06': warhead('#ffffff', '#b8c8dc', '#6a7c98', '#3f7fd0'),
  '07': warhead('#fff6b0', '#ffc02e', '#b86a08', '#d02c1c'),
  '08': warhead('#f4ffff', '#9ce4ea', '#3c8c9c', '#ffd764'),
  '09': one('bomb'),
  '10': one('snowflake'),
  '11': one('target'),
  '12': one('fire'),
  '13': one('lamp'),
  '14': one('shell', { hue: 18 }),
  '15': one('star'),
  '16': one('gem', { hue: 160, saturation: 1.3 }),
  '17': one('gem', { hue: 210, saturation: 1.2, brightness: 1.12 }),
  '18': one('gem', { hue: 28, saturation: 1.3, brightness: 0.9 }),
  '19': one('gem', { hue: -75, saturation: 1.2 }),
  '20': one('crystalBall'),
  '23': both(one('gem', { hue: 85, saturation: 1.3 }, 84), (ctx) => stamp(ctx, 'shiningStar', 78, 24, 34)),
  '24': one('fire', { hue: 175, saturation: 0.9 }),
  '25': topUp(30),
  '26': topUp(50),
  '27': topUp(100),
  '31': nobleCard,
  '33': present,
  '34': one('coin', { hue: 150, saturation: 0.9 }),
  '35': one(() => chest(SIZE, 'wood').picture),
  '36': one(() => chest(SIZE, 'wood').picture, { hue: -14, brightness: 0.88 }),
  '37': one(() => chest(SIZE, 'blue').picture, { saturation: 0.25, brightness: 1.1 }),
  '38': one(() => chest(SIZE, 'wood', 'full').picture, { hue: 12, brightness: 1.1 }),
  '41': book(0),
  '42': book(120),
  '43': book(220),
  '44': topUp(30),
  '53': both(one('gift', { hue: 40 }, 84), (ctx) => stamp(ctx, 'shiningStar', 74, 28, 46)),
  '93': warhead('#ffffff', '#8cd8ff', '#2a6ec8', '#f4f8ff'),
  '94': warhead('#ffe0ff', '#c060f0', '#5a1a9c', '#ffd23c'),
  // real goods
  '100': one(watch),
  '101': one(watch, { hue: 150 }),
  '102': one(watch, { hue: -50, brightness: 0.9 }),
  '103': one('phone'),
  '104': both(
    (ctx) => stamp(ctx, 'phone', 32, MIDDLE, 84, { turn: -7 }),
    (ctx) => stamp(ctx, 'phone', 68, MIDDLE, 84, { turn: 7 }),
  ),
  '105': one(laptop),
  '106': one(milk),
  '107': one(rice),
  '108': one(camera),
  '109': hairDryer,
  '110': humidifier,
  '113': one('redEnvelope', { turn: 6 }),
};

const itemFace = once((number: string) => collage(SIZE, SIZE, 4, ITEM_PICTURES[number] ?? present));

/** Makes the pictures known that every screen may ask for by path. A feature adds its own at the top of its prefab. */
export const namePictures = () => addPictures({ 'common/propicon/icon_*': itemFace });
