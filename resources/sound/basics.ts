// What the first screens need: buttons, windows, coins and the music of the hall. The other tables load later.
import { chimes, dry, near, often, room, sounds } from '#engine/audio/clip';
import { music } from '#engine/audio/music';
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
  strings,
  taiko,
  thump,
  triangle,
  whoosh,
  wood,
} from '#engine/audio/voices';

export default {
  // Pressed all day long: short, soft, gone before one notices
  ...often(-27, dry, {
    'sound/B01': [kalimba('5', { up: 12, ring: 0.3 }), pop('5', { gain: 0.35 })],
    'sound/B02': [pop('1', { up: 4, ring: 1.3 }), marimba('5', { up: 12, gain: 0.4, ring: 0.4, at: 0.015 })],
    'sound/B06': [drop('5_', { ring: 0.8 }), pop('1_', { gain: 0.6 })],
    'sound/popView': [
      bubble('1 5', { step: 0.05, gain: 0.7 }),
      whoosh('1', { gain: 0.35, ring: 0.5 }),
      bell('5', { at: 0.1, gain: 0.14, ring: 0.5 }),
    ],
  }),
  // Coins sparkle. Fourths and fifths fit each other however many fall at once
  ...chimes(-24, dry, {
    'sound/drop_gold': [
      coin('5 1^', { step: 0.045, up: -12, ring: 0.8 }),
      steel('5 1^', { step: 0.045, gain: 0.3, ring: 0.25 }),
    ],
    'sound/collectGold': [
      coin('1 5 1^', { step: 0.05, up: -12, ring: 0.9, swell: 0.9 }),
      marimba('1 5 1^', { step: 0.05, up: 12, gain: 0.35, ring: 0.4 }),
    ],
    'sound/diamondChange': [bell('1^ 5^', { step: 0.06, ring: 0.5, up: -12 }), drop('5', { gain: 0.25 })],
    'sound/prop_fly': [whoosh('1', { ring: 0.6, gain: 0.6 }), kalimba('1 5 1^ 5^', { step: 0.05, ring: 0.4 })],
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
  }),
  ...sounds(-20, room, {
    'sound/welcome': [steel('5 3 1 5 1^ - -', { step: 0.11 }), girl('. . . . 3 5 -', { step: 0.11, gain: 0.7 })],
    'sound/boxDrop': [
      fall('1', { gain: 0.4 }),
      thump('1', { at: 0.32 }),
      wood('1 1', { at: 0.34, step: 0.11, gain: 0.5 }),
      bell('5 1^', { at: 0.5, step: 0.08, up: -12, gain: 0.3 }),
    ],
  }),
  // Who presents a room is heard at once: a girl, a mermaid, a dragon, a rascal
  ...sounds(-22, near, {
    'sound/croom1': [girl('1 3 5 3 5 -', { step: 0.13 }), kalimba('1 . 5 . 1^', { step: 0.13, gain: 0.3 })],
    'sound/croom2': [mermaid('5 - 3 5 1^ - -', { step: 0.15, up: 7 }), pluck('1 3 5 1^', { step: 0.15, gain: 0.35 })],
    'sound/croom3': [king('1 . 5_ 1 3 - -', { step: 0.16 }), taiko('1 . . 1', { step: 0.16, gain: 0.4 })],
    'sound/croom4': [imp('1 2 1 5 . 5 1^', { step: 0.1, up: 7 }), conga('1 . 1 . . 1 1', { step: 0.1, gain: 0.4 })],
  }),
  ...music({
    // The hall: a sunny morning on the reef. Its call, so-mi-so la-so, comes again a step lower, and the answer brings it home
    'sound/bgm_lobby': {
      tempo: 112,
      key: 'C major',
      swing: 0.12,
      form: 'ABCBADcB',
      phrases: {
        A: ['1 | 6 | 2 | 5', '5 . 3 5 . 6 5 . | 1^ - . 5 6 - . . | 4 . 2 4 . 5 4 . | 7 - . 5 2^ - . .'],
        B: ['1 | 6 | 4 | 5 1', '5 . 3 5 . 6 5 . | 1^ - . 2^ 3^ - . . | 4^ . 3^ 2^ . 1^ 6 . | 7 1^ 2^ 7 1^ - . .'],
        C: ['4 | 3 | 2 | 5', '6 - - 5 6 - 1^ - | 7 - - 6 7 - 5 - | 4 - - 3 4 - 6 - | 5 - - - - 3 4 .'],
        D: ['1 | 4 | 1 | 5', '1^ 1^ . 5 . 3 5 . | 6 6 . 4 . 1 4 . | 1^ 1^ . 5 . 3^ . 1^ | 2^ . 7 . 5 - . .'],
      },
      lead: [marimba(), steel('', { gain: 0.7, second: true }), flute('', { gain: 0.6 })],
      band: [
        pluck('..+..+....+..+.. / ..+...+...+.+... / 1.3.4.3.1.3.4.3. / ..+..+....+..+..', { gain: 0.36, pan: -0.35 }),
        marimba('. / 4.5.6.5.4.5.6.5. / . / 4...6.5...4.6...', { gain: 0.16, pan: 0.4 }),
        strings('. / . / +--------------- / .', { gain: 0.2, pan: 0.2 }),
        bell('. > ..........4.5.6.', { gain: 0.12, pan: 0.5 }),
      ],
      beat: [
        bass('1..1..3.1..3..1. / 1.....1.3...1.2. > 1..1..3.1.2.3.5.', { gain: 0.8 }),
        kick('x.....x.x....... > x.....x.x...x.x.', { gain: 0.5 }),
        conga('....x.......x.x. / ..x.x..x..x.x.xx > ..x.x..xx.xxXxXX', { gain: 0.35, pan: 0.3 }),
        shaker('x.x.x.xxx.x.x.xx / xxx.xxx.xxx.xxx. > x.x.x.xxx.......', { gain: 0.4, pan: -0.3 }),
        triangle('x............... | ................', { gain: 0.4, pan: 0.5 }),
      ],
    },
  }),
};
