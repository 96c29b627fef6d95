// What the first screens need: buttons, windows, coins and the music of the hall. The other tables load later.
import { dry, near, room, sounds } from '../../src/engine/audio/clip';
import { music } from '../../src/engine/audio/music';
import {
  bass,
  bell,
  brass,
  bubble,
  coin,
  conga,
  drop,
  fall,
  flute,
  girl,
  imp,
  kalimba,
  kick,
  king,
  marimba,
  mermaid,
  pluck,
  pop,
  shaker,
  steel,
  taiko,
  thump,
  triangle,
  whoosh,
  wood,
} from '../../src/engine/audio/voices';

export default {
  // Pressed all day long: short, soft, gone before one notices
  ...sounds(-27, dry, {
    'sound/B01': [kalimba('5', { up: 12, ring: 0.3 }), pop('5', { gain: 0.35 })],
    'sound/B02': [pop('1', { up: 4, ring: 1.3 }), marimba('5', { up: 12, gain: 0.4, ring: 0.4, at: 0.015 })],
    'sound/B06': [drop('5_', { ring: 0.8 }), pop('1_', { gain: 0.6 })],
    'sound/popView': [
      bubble('1 5', { step: 0.05, gain: 0.7 }),
      whoosh('1', { gain: 0.35, ring: 0.5 }),
      bell('5', { at: 0.1, gain: 0.14, ring: 0.5 }),
    ],
  }),
  // Coins sparkle; their notes fit each other however many fall at once
  ...sounds(-25, dry, {
    'sound/drop_gold': [coin('5 1^', { step: 0.045, up: -12, ring: 0.8 })],
    'sound/colletctGold': [coin('1 3 5', { step: 0.05, up: -5, ring: 0.9, swell: 0.9 })],
    'sound/diamondChange': [bell('1^ 5^', { step: 0.06, ring: 0.5, up: -12 }), drop('5', { gain: 0.25 })],
    'sound/prop_fly': [whoosh('1', { ring: 0.6, gain: 0.6 }), kalimba('1 2 5 6', { step: 0.05, up: 12, ring: 0.4 })],
  }),
  ...sounds(-20, room, {
    'sound/levelup': [
      marimba('1 3 5 1^', { step: 0.09, up: 12 }),
      brass('. . . . 1+3+5 - - -', { step: 0.09, gain: 0.5 }),
      bell('. . . . 3^ 5^ 1^^', { step: 0.09, up: -12, gain: 0.4 }),
    ],
    'sound/levelup_awards': [
      kalimba('5 1^ 3^ . 5^', { step: 0.08 }),
      coin('. . . 1 3 5 1^', { step: 0.08, up: -12, gain: 0.6 }),
    ],
    'sound/congratulations': [
      brass('5_+1 . 5_+1 1+3 - 3+5 - -', { step: 0.12, gain: 0.7 }),
      steel('. . . . . 1^ 3^ 5^', { step: 0.12, gain: 0.6 }),
    ],
    'sound/welcome': [
      steel('5 3 1 5 1^ - -', { step: 0.11 }),
      girl('. . . . 3 5 -', { step: 0.11, up: 12, gain: 0.5 }),
    ],
    'sound/boxDrop': [
      fall('1', { gain: 0.4 }),
      thump('1', { at: 0.32 }),
      wood('1 1', { at: 0.34, step: 0.11, gain: 0.5 }),
      bell('5 1^', { at: 0.5, step: 0.08, up: -12, gain: 0.3 }),
    ],
  }),
  // Who presents a room is heard at once: a girl, a mermaid, a dragon, a rascal
  ...sounds(-22, near, {
    'sound/croom1': [girl('1 3 5 3 5 -', { step: 0.13, up: 12 }), kalimba('1 . 5 . 1^', { step: 0.13, gain: 0.3 })],
    'sound/croom2': [mermaid('5 - 3 5 1^ - -', { step: 0.15, up: 7 }), pluck('1 3 5 1^', { step: 0.15, gain: 0.35 })],
    'sound/croom3': [king('1 . 5_ 1 3 - -', { step: 0.16 }), taiko('1 . . 1', { step: 0.16, gain: 0.4 })],
    'sound/croom4': [imp('1 2 1 5 . 5 1^', { step: 0.1, up: 7 }), conga('1 . 1 . . 1 1', { step: 0.1, gain: 0.4 })],
  }),
  ...music({
    // The hall: a sunny morning on the reef
    'sound/bgm_lobby': {
      tempo: 112,
      swing: 0.12,
      form: 'ABACBA',
      phrases: {
        A: ['1 | 6 | 4 | 5', '3 5 . 5 6 5 3 . | 1 3 . 3 5 - - . | 4 6 . 6 1^ 6 4 . | 5 . 4 3 2 - - .'],
        B: ['4 | 3 | 2 | 5', '1^ - . 6 4 6 1^ . | 7 - . 5 3 5 7 . | 6 - . 4 2 4 6 . | 5 4 3 2 5 - . .'],
        C: ['1 | 5 | 6 | 4 5', '1^ . 5 . 3 5 1^ . | 2^ . 7 . 5 7 2^ . | 3^ 2^ 1^ . 6 1^ 3^ . | 1^ . 6 . 7 - . .'],
      },
      lead: [marimba(), steel('', { gain: 0.8 }), flute('', { gain: 0.7 })],
      band: [
        bass('1..1..3.1..3..1.', { gain: 0.8 }),
        pluck('..+..+....+..+..', { gain: 0.36, pan: -0.35 }),
        marimba('4.5.6.5.4.5.6.5.', { gain: 0.14, pan: 0.4 }),
        kick('x.....x.x.......', { gain: 0.5 }),
        conga('....x.......x.x.', { gain: 0.35, pan: 0.3 }),
        shaker('x.x.x.xxx.x.x.xx', { gain: 0.4, pan: -0.3 }),
        triangle('x...............|................', { gain: 0.4, pan: 0.5 }),
      ],
    },
  }),
};
