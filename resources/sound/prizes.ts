// Wheels, lotteries, contests and the little things that players throw at each other.
import { dry, near, often, room, sounds } from '#engine/audio/clip';
import {
  bell,
  boom,
  brass,
  bubble,
  captain,
  clap,
  coin,
  cymbal,
  drop,
  fall,
  flute,
  girl,
  glass,
  hat,
  imp,
  kalimba,
  kick,
  marimba,
  moan,
  pluck,
  pop,
  reed,
  sand,
  shaker,
  snare,
  splash,
  squeak,
  steel,
  stone,
  strings,
  synth,
  taiko,
  thump,
  tom,
  triangle,
  whistle,
  whoosh,
  wood,
} from '#engine/audio/voices';

/** The ticks of a wheel that slows down, each a little later than the last. */
const slowing = (ticks: number, first: number, last: number) => {
  // Running time of the next tick, starting at zero. It belongs to a single call, so two wheels
  // would not disturb each other, but the callback below both reads and changes it, which makes
  // the result depend on the ticks being worked out strictly from first to last.
  let at = 0;
  // Array.from calls the function for index 0, 1, 2 and so on, which is the order that the running
  // sum needs. The result has exactly as many entries as ticks: zero ticks give an empty list
  // without ever dividing by zero, and a single tick gives just the time 0. The values are start
  // times counted from the beginning of the sound, not the gaps between ticks.
  return Array.from({ length: ticks }, (_, i) => {
    // The time is kept before the gap is added, so the first tick falls at 0 and each gap comes
    // after its own tick. Returning the sum after the addition would start the wheel one gap late,
    // at 0.05 instead of 0 for the dragon king.
    const now = at;
    // The gap grows by the same factor each time, from first towards last. With 44 ticks from 0.05
    // to 0.42 the ratio is 8.4 and the factor about 1.05, so the times begin 0, 0.05, 0.102,
    // 0.158; the gap after tick 22 is about 0.145, and the final tick comes at about 7.07 seconds.
    // As i stops at ticks - 1, the gap stays just short of last. First must be above zero, or the
    // division gives infinity and later times become NaN; a last below first would make the wheel
    // speed up.
    at += first * (last / first) ** (i / ticks);
    return now;
  });
};

/** Seconds at which the wheel of the dragon king ticks; every fourth tick rings. */
const TICKS = slowing(44, 0.05, 0.42);

/**
 * Groups are spread into one object, so a path used twice would silently keep only the later
 * sound. Layers meet by counting steps: in eventStart the brass rests for eight steps of 0.06 and
 * enters at 0.48, just after the eight snare strokes, so a new step must go to both. In
 * dragonKing_roll both layers read TICKS: all 44 get a wood tick, and indexes 0, 4, 8 up to 40 get
 * a raised one with a marimba on top, eleven in all; the two tests on i must stay alike. In cheer,
 * i spreads the girls to -2, 1, 4 and 7.
 */
export default {
  // Wheels: the faster the ring, the higher it ticks; the last two end a turn
  ...often(-24, dry, {
    'sound/dragonKing_01': [wood('1', { gain: 0.8 }), marimba('1', { up: 12, gain: 0.4, ring: 0.5 })],
    'sound/dragonKing_02': [wood('1', { gain: 0.6 }), marimba('3', { up: 12, gain: 0.6, ring: 0.5 })],
    'sound/dragonKing_03': [hat('1', { gain: 0.6 }), marimba('5', { up: 12, ring: 0.5 })],
    'sound/dragonKing_04': [drop('1'), marimba('6', { up: 12, gain: 0.7, ring: 0.5 })],
    'sound/dragonKing_05': [pop('5'), marimba('1^', { up: 12, gain: 0.7, ring: 0.6 })],
  }),
  ...sounds(-21, room, {
    'sound/dragonKing_06': [
      steel('1 5 . 1^ - -', { step: 0.1 }),
      cymbal('1', { at: 0.3, gain: 0.6 }),
      kick('1 1 . 1', { step: 0.1 }),
    ],
    'sound/dragonKing_07': [
      bell('1 3 5 1^ 3^', { step: 0.07, up: -12 }),
      strings('1+3+5 - - - -', { at: 0.28, step: 0.12, gain: 0.5 }),
    ],
    'sound/dragonKing_roll': [
      whoosh('1', { gain: 0.5, ring: 1.5 }),
      ...TICKS.map((at, i) => wood('1', { at, gain: 0.7, up: i % 4 ? 0 : 3 })),
      ...TICKS.filter((_, i) => i % 4 === 0).map((at) => marimba('5', { at, gain: 0.3, up: 12, ring: 0.4 })),
    ],
  }),
  // Lotteries and cards
  ...sounds(-23, room, {
    'sound/lottery/award_show': [
      flute('1 3 5 1^ - -', { step: 0.09, up: 12, gain: 0.6 }),
      triangle('. . . 1 . 1', { step: 0.09 }),
      pluck('1 3 5 1^', { step: 0.09 }),
    ],
    'sound/lottery/lottery_sendcard': [
      sand('1', { step: 0.04, gain: 0.8, ring: 0.4 }),
      pop('5', { at: 0.07, gain: 0.4 }),
    ],
    'sound/lottery/lottery_wash': [
      shaker('1 1 1 1 1 1 1 1 1 1 1 1 1 1', { step: 0.05 }),
      wood('. . . . . . . . . . . . . . 1', { step: 0.05, gain: 0.5 }),
    ],
    'sound/draw_blinks': [glass('1 5 1 5 1 5', { step: 0.09, up: -12, ring: 0.4 })],
    'sound/draw_gold': [
      coin('1 3 5 3 5 1^ 5 1^ 3^', { step: 0.05, up: -12 }),
      brass('1+3+5 - -', { at: 0.4, step: 0.12, gain: 0.5 }),
    ],
    'sound/draw_diamond': [glass('1 3 5 1^ 3^', { step: 0.08, up: -12 }), bell('5^', { at: 0.4, up: -12, gain: 0.5 })],
    'sound/draw_phoneCard': [
      steel('5 3 5 3 . 1^', { step: 0.08, up: 12 }),
      synth('5 3 5 3', { step: 0.08, up: 12, gain: 0.25 }),
    ],
    'sound/draw_box': [wood('1 . 1', { step: 0.09 }), pluck('1 5 3^', { at: 0.2, step: 0.08 }), pop('1', { at: 0.18 })],
    'sound/goldenflower_showcard': [
      sand('1', { step: 0.05, ring: 0.6 }),
      brass('5+1^', { at: 0.1, step: 0.2, gain: 0.7 }),
      tom('1', { at: 0.1, gain: 0.7 }),
    ],
    'sound/egypt/conversion': [
      fall('1', { gain: 0.5 }),
      reed('1 3 4 5 1^ -', { step: 0.09, up: 12, gain: 0.6 }),
      coin('. . . . 1 5', { step: 0.09, up: -12 }),
    ],
  }),
  // Contests
  ...sounds(-20, room, {
    'sound/qmatch/eventStart': [
      snare('1 1 1 1 1 1 1 1', { step: 0.06, swell: 1.12, gain: 0.5 }),
      brass('. . . . . . . . 5 - 1^ - -', { step: 0.06 }),
    ],
    'sound/qmatch/eventSeal': [thump('1', { ring: 1.5 }), stone('1', { gain: 0.9 }), cymbal('1', { gain: 0.5 })],
    'sound/qmatch/competeover': [
      brass('5 3 1 . 1+3+5 - - -', { step: 0.14, gain: 0.8 }),
      taiko('1 . 1 . 1', { step: 0.14 }),
      clap('. . . . 1 1 . 1', { step: 0.14, gain: 0.7 }),
    ],
    'sound/qmatch/competeWarn': [
      steel('5^ . 5^ . 5^', { step: 0.16 }),
      synth('5 . 5 . 5', { step: 0.16, up: 12, gain: 0.35 }),
    ],
    'sound/qmatch/qm': [kalimba('1 3 5 1^', { step: 0.06, up: 12 }), whoosh('1', { gain: 0.4, ring: 0.7 })],
    'sound/qmatch/qm_ru': [kalimba('1^ 5 3 1', { step: 0.07, up: 5 }), fall('1', { gain: 0.35, ring: 0.7 })],
    'sound/achieveGoal': [
      brass('1 3 5 . 3 5 -', { step: 0.09, gain: 0.6 }),
      bell('. . . . . 5 1^ 3^', { step: 0.09, up: -12 }),
      snare('1 . . 1 . 1', { step: 0.09, gain: 0.4 }),
    ],
    'sound/cheer': [
      ...[0, 0.13, 0.21, 0.34].map((at, i) => girl('1 5 - - 3 -', { at, step: 0.17, up: i * 3 - 2, gain: 0.6 })),
      ...[0.06, 0.17, 0.28].map((at, i) => captain('1 5 - - 3 -', { at, step: 0.17, up: i * 3, gain: 0.5 })),
      clap('1 . 1 1 . 1 1 . 1 1 1 . 1 . 1 1', { at: 0.2, step: 0.1, gain: 0.4 }),
    ],
  }),
  ...sounds(-26, dry, {
    'sound/qmatch/niu_clock': [
      wood('1 . . . 1 . . .', { step: 0.125 }),
      marimba('5 . . . 3', { step: 0.125, up: 12, gain: 0.3, ring: 0.4 }),
    ],
  }),
  // Tasks that pirates set
  ...sounds(-21, room, {
    'sound/pirate_go': [reed('1 1 1 5 - 4 3 -', { step: 0.1 }), tom('1 . . 1 . . 1 1', { step: 0.1 })],
    // three, two, one, as the digits fall; and off
    'sound/pirate_count': [
      wood('1 1 1', { step: 0.66, gain: 0.8 }),
      tom('1 1 1', { step: 0.66 }),
      reed('5 5 5', { step: 0.66, gain: 0.5 }),
    ],
    'sound/pirate_off': [captain('5 1^ - -', { step: 0.12 }), cymbal('1'), tom('1 1 1 . 1', { step: 0.08 })],
    'sound/pirate_start': [captain('1 3 5 -', { step: 0.12 }), wood('1 . 1 . 1', { step: 0.1, gain: 0.6 })],
    'sound/pirate_suc': [
      reed('5 1^ . 5 1^ 3^ -', { step: 0.1, gain: 0.7 }),
      coin('1 3 5 1^ 5 3^', { at: 0.3, step: 0.06, up: -12 }),
      tom('1 1 . 1 1', { step: 0.1 }),
    ],
  }),
  // Thrown across the table: a kiss, a toast, a tomato, a firecracker, a fish, a hammer, a bucket, a rose
  ...often(-23, near, {
    'sound/magic_emoji_sound01': [
      squeak('1', { ring: 0.6 }),
      pop('5', { at: 0.12 }),
      bell('5 1^', { at: 0.2, step: 0.08, up: -12, gain: 0.4 }),
    ],
    'sound/magic_emoji_sound02': [glass('3+6', { ring: 0.8 }), bubble('1 3 1 5', { at: 0.15, step: 0.07, gain: 0.6 })],
    'sound/magic_emoji_sound03': [
      whistle('5 3', { step: 0.12, up: -12, gain: 0.5 }),
      splash('1', { at: 0.26, ring: 0.4 }),
      thump('5', { at: 0.25, gain: 0.5 }),
    ],
    'sound/magic_emoji_sound04': [snare('1 1 . 1 1 1 . 1', { step: 0.055 }), boom('5', { at: 0.45, ring: 0.5 })],
    'sound/magic_emoji_sound05': [
      clap('1', { ring: 0.8 }),
      moan('3', { at: 0.08, up: 7, gain: 0.5 }),
      bubble('1 5', { at: 0.2, step: 0.07 }),
    ],
    'sound/magic_emoji_sound06': [
      whoosh('1', { ring: 0.6, gain: 0.6 }),
      steel('1^', { at: 0.24, up: 5 }),
      thump('1', { at: 0.24 }),
    ],
    'sound/magic_emoji_sound07': [splash('1', { ring: 1.2 }), imp('5 3', { at: 0.3, step: 0.1, up: 5, gain: 0.6 })],
    'sound/magic_emoji_sound08': [
      pluck('1 3 5 1^ 3^', { step: 0.06 }),
      girl('5 3^ -', { at: 0.25, step: 0.12, up: -5, gain: 0.8 }),
    ],
  }),
};
