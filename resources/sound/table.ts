// What is heard at the table all the time: shots, skills, cannons, catches and the coins that follow them.
import { calls, chimes, dry, hall, near, often, room, rounds, sounds } from '#engine/audio/clip';
import {
  bell,
  boom,
  brass,
  bubble,
  captain,
  clap,
  coin,
  conga,
  crack,
  cymbal,
  drop,
  fall,
  flute,
  girl,
  glass,
  hiss,
  hum,
  kalimba,
  kick,
  marimba,
  moan,
  pizz,
  pluck,
  pop,
  reed,
  roar,
  sand,
  shot,
  snare,
  spark,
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
  zap,
} from '#engine/audio/voices';

/**
 * As the groups are merged by spreading, a path must stay unique, or the later entry replaces the
 * earlier. Times given by at are worked out from the steps of other layers and must move with
 * them. In num_scroll, 21 steps of 0.1 make 2.1, where the closing brass, bell, taiko and cymbal
 * enter; in C34 and boss_superwin the last chord is the ninth step, so 8 times 0.12 puts the
 * cymbal at 0.96. The coin rain has 24 steps of 0.1, matching the 2.4 handed to rounds, and its
 * second layer, 0.04 late, ends on a rest.
 */
export default {
  // Five a second, for hours: short and dry, below everything else
  ...often(-32, dry, {
    'sound/gunShot': [shot(), pop('5', { gain: 0.12 })],
    'sound/gunShot_vip': [shot('5_'), zap('1', { gain: 0.14, ring: 0.35 })],
    'sound/FreeBullet_Shot': [shot('4', { ring: 0.7 }), wood('1', { gain: 0.15 })],
  }),
  // Cannons and warheads
  ...sounds(-23, near, {
    'sound/FreeBullet_shot_over': [
      pop('5_ 5_ 3_ 1_', { step: 0.07, ring: 0.8 }),
      fall('1', { at: 0.2, gain: 0.35, ring: 0.8 }),
    ],
    'sound/FreeBullet_equip': [
      wood('1 1 1 1', { step: 0.06 }),
      steel('1 3 5 1^', { step: 0.06, gain: 0.5 }),
      thump('1', { at: 0.26 }),
    ],
    'sound/C14': [
      stone('5', { gain: 0.5 }),
      wood('1', { at: 0.09 }),
      marimba('1 5', { at: 0.09, step: 0.07, gain: 0.5 }),
    ],
    'sound/unlock_battery': [
      crack('1', { gain: 0.4 }),
      bell('1 5 1^ 3^', { at: 0.08, step: 0.07, up: -12 }),
      cymbal('1', { at: 0.08, gain: 0.3 }),
    ],
    'sound/battery_upgrade': [
      synth('1 3 5 1^ -', { step: 0.07, gain: 0.4 }),
      whoosh('1', { gain: 0.5 }),
      thump('1', { at: 0.32, gain: 0.8 }),
    ],
    'sound/powerup': [
      synth('1 2 3 5 6 1^ -', { step: 0.05, gain: 0.5 }),
      coin('. . . . 5 1^', { step: 0.05, up: -12 }),
    ],
    'sound/normal_track': [
      spark('5 . 5 . 5 . 1^', { step: 0.07, up: -12 }),
      synth('5 . 5 . 5 . 1^', { step: 0.07, gain: 0.3 }),
    ],
    'sound/e25_s1': [hiss('1 -', { step: 0.35, gain: 0.5 }), whistle('5 - - 1', { step: 0.14, gain: 0.4, up: -12 })],
  }),
  ...often(-19, hall, {
    'sound/normal_boom': [
      thump('5', { ring: 0.8 }),
      splash('1', { gain: 1 }),
      bubble('1 5 3 1^', { at: 0.2, step: 0.08, gain: 0.6 }),
    ],
    'sound/e25_s2': [
      crack('1 1 1', { step: 0.06, gain: 0.6 }),
      boom('5_', { at: 0.16, ring: 1.3 }),
      spark('5 . 3 . 1 5 . . 3', { at: 0.4, step: 0.09, up: -12, gain: 0.3 }),
    ],
    'sound/explosion': [
      crack('1', { gain: 0.9 }),
      boom('3', { ring: 0.8 }),
      thump('5', { gain: 0.5 }),
      splash('1', { at: 0.08, gain: 0.5 }),
      coin('1 5 1^ 5^', { at: 0.14, step: 0.05, up: -12, gain: 0.4 }),
    ],
  }),
  // Skills
  ...sounds(-22, room, {
    'sound/skill_lock': [
      spark('1 1', { step: 0.09, up: -12 }),
      reed('5 . 1^', { step: 0.08, up: 12, gain: 0.4 }),
      wood('1', { at: 0.16 }),
    ],
    'sound/rageAct': [
      whoosh('1', { ring: 1.2 }),
      brass('1 1 5 -', { step: 0.09, up: 12, gain: 0.7 }),
      taiko('1 . 1', { step: 0.09 }),
    ],
    'sound/ice': [
      glass('1 5 2^ 6 3^ 7', { step: 0.06, up: -12 }),
      hiss('1', { gain: 0.25, ring: 1.8 }),
      crack('1 . 1', { at: 0.25, step: 0.1, gain: 0.25 }),
    ],
    'sound/godlamp_begin': [
      sand('1 - -', { step: 0.2, gain: 0.5 }),
      flute('1 b2 3 5 b6 -', { step: 0.11, up: 12 }),
      bell('. . . . . 1^', { step: 0.11, up: -12, gain: 0.4 }),
    ],
    'sound/godlamp_end': [flute('b6 5 3 b2 1 -', { step: 0.09, up: 12 }), fall('1', { at: 0.3, gain: 0.5 })],
    'sound/build_fail': [pizz('5 b5 4 3', { step: 0.14 }), stone('1', { at: 0.56, gain: 0.6 })],
  }),
  // Small fish: each kind has its own last word, all of them cheerful
  ...often(-23, dry, {
    'sound/deadfish_1': [bubble('1 3', { step: 0.06, up: 5 }), squeak('1', { at: 0.04, gain: 0.5, ring: 0.7 })],
    'sound/deadfish_2': [squeak('5 3', { step: 0.08, up: -5 }), splash('1', { at: 0.05, gain: 0.35, ring: 0.4 })],
    'sound/deadfish_3': [drop('1 5', { step: 0.07 }), pop('1', { at: 0.14 })],
    'sound/deadfish_5': [bubble('5 3 1', { step: 0.05, up: 5 }), splash('1', { at: 0.06, gain: 0.3, ring: 0.4 })],
    'sound/deadfish_6': [moan('5', { ring: 0.8 }), bubble('1 2 3', { at: 0.15, step: 0.07, gain: 0.5 })],
    'sound/6': [whistle('3 1', { step: 0.12, up: -12 }), bubble('1', { at: 0.22 })],
    'sound/deadfish_8': [boom('5', { gain: 0.5, ring: 0.5 }), squeak('1^ 5', { step: 0.1, gain: 0.5, up: -12 })],
    'sound/deadfish_12': [pluck('5 1', { step: 0.07, ring: 0.5 }), bubble('5', { at: 0.1, gain: 0.6 })],
    'sound/deadfish_13': [moan('1 -', { step: 0.12, up: 5 }), splash('1', { at: 0.12, gain: 0.5, ring: 0.6 })],
    'sound/deadfish_18': [
      pop('5 1^', { step: 0.055 }),
      drop('3', { at: 0.08, gain: 0.4 }),
      splash('1', { at: 0.03, gain: 0.3, ring: 0.35 }),
    ],
    'sound/deadfish_19': [conga('1 1', { step: 0.07, gain: 0.5 }), bubble('3 6', { at: 0.05, step: 0.07, up: 5 })],
    'sound/deadfish_100': [moan('1^ 5', { step: 0.16, up: 5 }), drop('1 3', { at: 0.2, step: 0.08, gain: 0.4 })],
    'sound/deadfish_300': [hum('1', { step: 0.2, gain: 0.6 }), pop('1 3 5', { at: 0.12, step: 0.06 })],
    'sound/FishDying12': [reed('5 4 3', { step: 0.09, up: 7 }), bubble('1', { at: 0.26 })],
    'sound/deadfish_gold_10': [squeak('1 3 1', { step: 0.09, up: -12 }), wood('1', { at: 0.25, gain: 0.4 })],
    'sound/thunder_fish_dead': [
      zap('1 5_', { step: 0.16 }),
      boom('1', { at: 0.2, gain: 0.7 }),
      splash('1', { at: 0.3, gain: 0.5 }),
    ],
  }),
  // Fish worth a call to the table
  ...calls(-22, room, {
    'sound/deadfish_gold_1': [steel('1 3 5', { step: 0.08 }), girl('3 5', { at: 0.16, step: 0.1, gain: 0.7 })],
    'sound/deadfish_gold_2': [marimba('5 6 1^', { step: 0.08, up: 12 }), splash('1', { gain: 0.4 })],
    'sound/deadfish_gold_3': [
      brass('1 . 5', { step: 0.09, up: 12, gain: 0.7 }),
      snare('1 1 1', { step: 0.06, gain: 0.3 }),
    ],
    'sound/deadfish_gold_4': [pluck('1 5 3^', { step: 0.07 }), glass('1^', { at: 0.2, up: -12, gain: 0.5 })],
    'sound/deadfish_gold_5': [kalimba('3 1 5 3', { step: 0.07, up: 12 }), conga('1 . 1', { step: 0.09, gain: 0.5 })],
    'sound/deadfish_gold_7': [flute('5 - 1^', { step: 0.09, up: 12 }), bubble('1 3 5', { step: 0.09, gain: 0.5 })],
    'sound/deadfish_gold_8': [reed('1 3 5', { step: 0.08, up: 12 }), clap('1', { at: 0.24, gain: 0.6 })],
    'sound/ma_bd': [captain('5 3 1', { step: 0.12 }), coin('1 3 5 1^', { at: 0.2, step: 0.06, up: -12, gain: 0.6 })],
    'sound/C28': [
      bubble('1 2 3 5 6 1^', { step: 0.09, up: -5 }),
      strings('1+3+5 - - - - -', { step: 0.16, up: 12, gain: 0.5 }),
      splash('1', { at: 0.2, ring: 1.6, gain: 0.5 }),
      triangle('. . 1 . 1', { step: 0.16, gain: 0.6 }),
    ],
  }),
  // A boss is coming: a horn from the deep that nobody overhears
  ...sounds(-20, hall, {
    'sound/C34': [
      brass('6_+3 . 6_+3 . 6_+3 - 7_+4 - 1+5 - - -', { step: 0.12, up: 12, gain: 0.8 }),
      reed('6_+3 . 6_+3 . 6_+3 - 7_+4 - 1+5 - - -', { step: 0.12, up: 12, gain: 0.4 }),
      taiko('1 . 1 . 1 . . . 1 1 1 1', { step: 0.12, gain: 0.8 }),
      roar('5', { at: 0.95, step: 0.5, gain: 0.6 }),
      cymbal('1', { at: 0.96, gain: 0.5 }),
    ],
  }),
  // Coins on their way: the own ones ring, those of others only glint
  ...sounds(-26, room, {
    'sound/CoinLightMove': [
      coin('1 3 5 6 1^ 3^ 5^', { step: 0.06, up: -19 }),
      steel('1 3 5 6 1^ 3^ 5^', { step: 0.06, gain: 0.35, ring: 0.5 }),
      whoosh('1', { ring: 1.2, gain: 0.35 }),
    ],
  }),
  ...chimes(-31, dry, {
    'sound/CoinLightMove_o': [
      coin('1 5 1^', { step: 0.07, up: -12, ring: 0.7 }),
      whoosh('1', { ring: 0.7, gain: 0.3 }),
    ],
  }),
  // Great catches
  ...sounds(-20, hall, {
    // A sum that climbs for two seconds, and the chord on which it stands
    'sound/num_scroll': [
      coin('1 5 3 5 1 5 3 5 4 1^ 6 1^ 4 1^ 5 2^ 7 2^ 5 2^ 7', { step: 0.1, up: -12, gain: 0.5, ring: 0.5 }),
      marimba('1 3 5 1^ 1 3 5 1^ 4 6 1^ 4^ 4 6 5 7 2^ 5^ 5 7 2^', { step: 0.1, gain: 0.6, ring: 0.6 }),
      strings('1+3+5 - - - - - - - 4+6+1^ - - - - - 5+7+2^ - - - - - -', { step: 0.1, gain: 0.35 }),
      snare('1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1', { step: 0.1, gain: 0.06, swell: 1.09 }),
      brass('1+5+1^+3^ - - - - -', { at: 2.1, step: 0.1, gain: 0.6 }),
      bell('1^ 3^ 5^ 1^^', { at: 2.1, step: 0.07, up: -12, gain: 0.4 }),
      taiko('1', { at: 2.1 }),
      cymbal('1', { at: 2.1, gain: 0.6 }),
    ],
    'sound/deadfish_gold_9': [
      brass('1+3 . 1+3 3+5 - 5+1^ - -', { step: 0.1, gain: 0.8 }),
      kick('1 . 1 1 . 1', { step: 0.1 }),
      coin('1 3 5 1^ 3 5 1^ 3^', { at: 0.5, step: 0.07, up: -12, gain: 0.5 }),
    ],
    'sound/bigwin_new': [
      brass('5_ 1 3 5+1^ - - -', { step: 0.13, gain: 0.8 }),
      cymbal('. . . 1', { step: 0.13 }),
      bell('. . . 1^ 3^ 5^ 1^^', { step: 0.13, up: -12, gain: 0.5 }),
    ],
    'sound/boss_superwin': [
      brass('1+3+5 . 1+3+5 1+3+5 4+6+1^ - 5+7+2^ - 1^+3^+5^ - - -', { step: 0.12, gain: 0.7 }),
      taiko('1 . 1 1 1 . 1 . 1', { step: 0.12, gain: 0.8 }),
      cymbal('1', { at: 0.96, gain: 0.9 }),
    ],
    'sound/bigwin_01': [
      whoosh('1', { ring: 1.4, gain: 0.7 }),
      cymbal('1', { at: 0.4 }),
      brass('1+5 3+1^ 5+3^ - - -', { at: 0.4, step: 0.11, gain: 0.7 }),
      steel('1 3 5 1^ 3^ 5^', { at: 0.7, step: 0.07, gain: 0.6 }),
    ],
    'sound/Captain_awards': [
      captain('1 5 3 5 1^ -', { step: 0.13 }),
      brass('. . . . 1+3+5 - -', { step: 0.13, gain: 0.6 }),
      tom('1 . 1 . 1', { step: 0.13 }),
    ],
  }),
  ...sounds(-20, hall, {
    'sound/task_fail': [reed('3 b3 2 b2 - -', { step: 0.17, up: 7 }), tom('. . . 1', { step: 0.17, gain: 0.6 })],
  }),
  // A rain of coins for as long as a win is being counted
  ...rounds(-28, 2.4, {
    'sound/bigwin_effect_loop': [
      coin('1 5 3 6 1^ 5 2 6 3 1^ 5 3 6 2 5 1^ 3 6 1 5 2^ 6 3 5', { step: 0.1, up: -12, ring: 1.2 }),
      coin('5 . 1 3 . 6 . 5 1^ . 2 . 3 5 . 1 . 6 3 . 5 . 1^ .', { at: 0.04, step: 0.1, gain: 0.6 }),
    ],
  }),
};
