// The bosses: how each arrives, speaks, is hit, falls or swims away.
import { cave, hall, near, often, room, rounds, sounds } from '#engine/audio/clip';
import {
  bell,
  boom,
  brass,
  bubble,
  captain,
  choir,
  coin,
  conga,
  crack,
  cymbal,
  drop,
  fall,
  flute,
  glass,
  growl,
  hiss,
  hum,
  imp,
  king,
  marimba,
  mermaid,
  moan,
  pizz,
  pluck,
  pop,
  reed,
  roar,
  sand,
  shaker,
  sleigh,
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
  whistle,
  whoosh,
  wind,
  wood,
  zap,
} from '#engine/audio/voices';

export default {
  // Under fire: heard with every hit
  ...often(-22, near, {
    'sound/mermaid_hit_0': [mermaid('1^', { step: 0.14, up: 12 }), glass('5', { gain: 0.4, up: -12 })],
    'sound/mermaid_hit_1': [
      mermaid('6 3 -', { step: 0.13, up: 12 }),
      splash('1', { at: 0.15, gain: 0.4 }),
      glass('3 1', { at: 0.1, step: 0.1, gain: 0.4, up: -12 }),
    ],
    'sound/furnace_hit_0': [steel('1', { gain: 0.5, ring: 0.6 }), stone('3')],
    'sound/furnace_hit_1': [
      steel('4', { gain: 0.5, ring: 0.6 }),
      crack('1', { gain: 0.6 }),
      coin('5', { at: 0.06, up: -12, gain: 0.4 }),
    ],
    'sound/piranha_bite_gold': [
      crack('1 . 1', { step: 0.08 }),
      wood('1 . 1', { step: 0.08 }),
      coin('5 1', { at: 0.16, step: 0.06, up: -12, gain: 0.5 }),
    ],
    'sound/egypt/smallSnake_die': [hiss('1', { step: 0.15 }), pop('5 1', { at: 0.15, step: 0.08 })],
    'sound/Electricity_shoot': [zap('1', { gain: 0.8 }), spark('1 5 3', { at: 0.06, step: 0.05, up: -12, gain: 0.6 })],
    'sound/ice/drill_shot': [
      thump('1', { ring: 1.2 }),
      whoosh('1', { gain: 0.7 }),
      hum('5 1', { step: 0.12, gain: 0.5, up: 12 }),
    ],
    'sound/ice/drill_attack': [
      stone('5', { gain: 0.9 }),
      spark('5 3', { step: 0.04, up: -12, gain: 0.5 }),
      thump('5', { gain: 0.7 }),
    ],
  }),
  // What they pay
  ...sounds(-20, hall, {
    'sound/mermaid_award_shown': [
      pluck('1 5 3^ 1^^', { step: 0.09 }),
      choir('. . 1+3+5 - - -', { step: 0.13, gain: 0.7 }),
    ],
    'sound/mermaid_award_comes': [
      bell('5 1^ 3^ 5^', { step: 0.08, up: -12 }),
      mermaid('. . 5 1^ -', { step: 0.12, up: 7, gain: 0.6 }),
    ],
    'sound/worldBoss_won': [
      brass('1+3 3+5 5+1^ . 3+5 5+1^ - -', { step: 0.13 }),
      choir('. . . . . 1+3+5 - - -', { step: 0.13, gain: 0.6 }),
      cymbal('1', { at: 0.65 }),
    ],
    'sound/bulletMatch/award_show': [
      steel('1 3 5 . 3 5 1^', { step: 0.1 }),
      cymbal('1', { at: 0.6, gain: 0.6 }),
      brass('. . . . . . 3+5+1^ - -', { step: 0.1, gain: 0.5 }),
    ],
    'sound/rb_effect_results': [
      captain('1 1 5 -', { step: 0.12, up: 5, gain: 0.6 }),
      bell('1 3 5 1^ 5^', { at: 0.2, step: 0.08, up: -12 }),
      moan('5', { at: 0.1, gain: 0.2 }),
      flute('. . . 1 5 -', { step: 0.12, up: 12, gain: 0.5 }),
    ],
  }),
  // Mermaid: sings rather than speaks
  ...sounds(-21, cave, {
    'sound/mermaid_appears': [
      choir('1+5 - 3+1^ - - -', { step: 0.2 }),
      pluck('1 3 5 1^ 3^ 5^', { step: 0.1, gain: 0.5 }),
      splash('1', { gain: 0.3 }),
    ],
    'sound/mermaid_leaves': [
      choir('5+1^ - 3+5 - 1+3 - -', { step: 0.2, gain: 0.7 }),
      splash('1', { at: 1, gain: 0.5 }),
    ],
    'sound/mermaid_chat_0': [mermaid('3 5 6 5 - 3', { step: 0.15, up: 7 })],
    'sound/mermaid_chat_1': [mermaid('1^ 6 5 . 3 5 -', { step: 0.14, up: 7 })],
    'sound/mermaid_chat_2': [mermaid('5 . 5 6 1^ 2^ 1^ -', { step: 0.13, up: 5 })],
    'sound/mermaid_chat_leaves': [mermaid('5 3 2 - 1 - -', { step: 0.18, up: 7 })],
    'sound/mermaid_rolls': [pluck('1 3 5 6 1^ 3^ 5^ 6^ 1^^', { step: 0.055 }), wind('1', { gain: 0.3 })],
  }),
  // Dragon king: slow, deep, amused
  ...sounds(-20, hall, {
    'sound/room12_appear_17': [king('1 3 . 5_ 1 - -', { step: 0.19 }), growl('1', { step: 0.5, gain: 0.4 })],
    'sound/room12_normal_17_1': [king('5_ 5_ 1 - b3 1 -', { step: 0.17 })],
    'sound/room12_normal_17_2': [
      king('3 1 3 1 . 5 -', { step: 0.15 }),
      taiko('. . . . . 1', { step: 0.15, gain: 0.5 }),
    ],
    'sound/room12_normal_17_3': [king('1 2 3 . 1 6_ 5_ -', { step: 0.16, up: 3 })],
    'sound/room12_appear_42': [
      roar('1 -', { step: 0.5 }),
      taiko('1 . 1 1 . 1 1 1', { step: 0.14, gain: 0.7 }),
      bell('1', { up: -24, ring: 2.4, gain: 0.5 }),
    ],
    'sound/room12_quit_17': [king('5 3 1 - 5_ - -', { step: 0.2 }), wind('1 -', { at: 0.5, step: 0.5, gain: 0.5 })],
    'sound/room12_dead_17': [
      roar('5 1 -', { step: 0.3 }),
      taiko('1 . 1 1', { at: 0.7, step: 0.16 }),
      bell('1', { at: 1.2, up: -24, ring: 2, gain: 0.6 }),
      coin('1 3 5 1^ 3^', { at: 0.9, step: 0.07, up: -12, gain: 0.4 }),
    ],
  }),
  // Treasure furnace: iron, fire and gold
  ...sounds(-21, hall, {
    'sound/furnace_appear': [
      stone('1 . 1', { step: 0.22 }),
      boom('1', { at: 0.5, gain: 0.6 }),
      steel('1 5 1^', { at: 0.6, step: 0.1, gain: 0.6 }),
    ],
    'sound/furnace_fish_appear': [
      bubble('1 3 5 1^ 5 3^', { step: 0.07 }),
      marimba('1 3 5 1^', { at: 0.2, step: 0.09, up: 12 }),
    ],
    'sound/furnace_dead': [
      boom('1', { ring: 1.2 }),
      steel('5 3 1', { step: 0.12 }),
      coin('1 5 3 1^ 5 3^ 1^ 5^', { at: 0.3, step: 0.06, up: -12, gain: 0.6 }),
    ],
    'sound/furnace_leaves': [steel('5 3 1 5_ -', { step: 0.16 }), fall('1', { at: 0.5, ring: 1.5 })],
    'sound/furnace_fish_drop_prop': [
      pop('1', { up: 5 }),
      bell('3 6', { at: 0.06, step: 0.08, up: -12, gain: 0.5 }),
      wood('1', { at: 0.26, gain: 0.4 }),
    ],
  }),
  // Unicorn: hooves and a whinny
  ...sounds(-21, room, {
    'sound/unicorn_taunts': [
      squeak('5 3 1^ 5 3 1', { step: 0.07, up: -12 }),
      wood('. . . . . . 1 . 1', { step: 0.08, gain: 0.4 }),
    ],
    'sound/unicorn_dies': [
      squeak('1^ 5 3', { step: 0.12, up: -12 }),
      bell('1 3 5 1^ 3^ 5^', { at: 0.3, step: 0.07, up: -12 }),
    ],
    'sound/unicorn_rolls': [
      wood('1 1 . 1 1 . 1 1 . 1 1', { step: 0.075 }),
      bell('1 . . 2 . . 3 . . 5', { step: 0.075, up: -12, gain: 0.5 }),
    ],
  }),
  // Piranhas: small, hoarse, hungry
  ...sounds(-21, near, {
    'sound/piranha_boss_speak': [imp('1 b3 1 . 4 1 b3', { step: 0.11, up: 3 })],
    'sound/piranha_call': [
      imp('1 . 1 . 1 5 - -', { step: 0.12, up: 5 }),
      tom('1 . 1 . 1 1 1 1', { step: 0.12, gain: 0.6 }),
      growl('5', { at: 0.6, step: 0.4, gain: 0.5 }),
    ],
  }),
  // World bosses: sea god and pirate ship
  ...sounds(-19, cave, {
    'sound/worldBoss_calls': [brass('1_+1 - 5_+5 - - -', { step: 0.2 }), wind('1 -', { step: 0.6, gain: 0.4 })],
    'sound/worldBoss_1': [
      taiko('1 . 1 . 1 1 1 1', { step: 0.13 }),
      strings('1+b3 - - - - - 1+4 -', { step: 0.13, up: 12 }),
    ],
    'sound/worldBoss_2': [brass('1+b3 . 1+b3 1+5 - - -', { step: 0.14 }), boom('1', { at: 0.42, gain: 0.7 })],
    'sound/worldBoss_speaks': [king('1 5_ . 1 4 - -', { step: 0.17, up: 2 }), splash('1', { at: 0.3, gain: 0.5 })],
    'sound/worldBoss_appears': [
      choir('1+5 - - 4+1^ - -', { step: 0.22, up: -5 }),
      boom('1', { gain: 0.6 }),
      splash('1', { at: 0.4, gain: 0.6 }),
    ],
    'sound/worldBoss_dies': [
      choir('5+1^ 4+6 1+3 - - -', { step: 0.24, up: -5 }),
      boom('1 . 1', { step: 0.25 }),
      splash('1', { at: 0.7 }),
    ],
  }),
  // Bosses of the warhead contest
  ...sounds(-20, hall, {
    'sound/bulletMatch/warning_boss_come': [
      synth('1+b5 1+b5 . 1+b5 1+b5 .', { step: 0.15, up: 12, gain: 0.5 }),
      tom('1 . . 1', { step: 0.15 }),
    ],
    'sound/bulletMatch/warning_boss_801_come': [
      synth('b3+6 . b3+6 . 1^ -', { step: 0.18, up: 12, gain: 0.5 }),
      growl('1 -', { at: 0.3, step: 0.4 }),
    ],
    'sound/bulletMatch/notice_success': [
      brass('5 5 . 1^ - -', { step: 0.11, gain: 0.8 }),
      snare('1 1 . 1', { step: 0.11, gain: 0.6 }),
      bell('3^', { at: 0.4, up: -12 }),
    ],
    'sound/bulletMatch/boss_leave': [hum('5 3 1 -', { step: 0.22, up: 12 }), fall('1', { at: 0.5 })],
    'sound/bulletMatch/boss_801_leave': [
      bubble('5 3 1 5 3 1 5_', { step: 0.11 }),
      growl('5 3 -', { step: 0.2, up: 5, gain: 0.7 }),
    ],
    'sound/bulletMatch/boss_die': [
      boom('1 3 1', { step: 0.2 }),
      hum('5 1', { step: 0.25, gain: 0.7, up: 12 }),
      crack('1 1 1 1', { at: 0.3, step: 0.1, gain: 0.6 }),
    ],
    'sound/bulletMatch/boss_801_die': [
      growl('5 3 1', { step: 0.22 }),
      boom('5', { at: 0.55 }),
      bubble('1 3 5 1^', { at: 0.8, step: 0.08, gain: 0.5 }),
    ],
  }),
  // Queen of the sands, the snakes and the thief
  ...sounds(-21, hall, {
    'sound/egypt/sandstorm_blows': [wind('1 5 3 - -', { step: 0.4 }), sand('1 - - -', { step: 0.5, gain: 0.6 })],
    'sound/egypt/rock': [
      stone('1 3 5_ 1', { step: 0.13 }),
      boom('1', { at: 0.5, ring: 0.8, gain: 0.6 }),
      sand('1', { at: 0.7, step: 0.4, gain: 0.4 }),
    ],
    'sound/egypt/queen_dead': [
      mermaid('b6 5 4 3 b2 1 -', { step: 0.14 }),
      sand('1 - - -', { at: 0.3, step: 0.25, gain: 0.6 }),
    ],
    'sound/egypt/turntable_rotate': [
      wood('1 1 1 1 1 1 1 1 1 . 1 . 1 . 1 . . 1 . . 1', { step: 0.07 }),
      reed('1 b2 3 4 5 b6 5 4 3 - b2 - 3 - 4 - - 5 - - 1^ - -', { step: 0.07, gain: 0.4, up: 12 }),
    ],
    'sound/egypt/snakeKing_die': [
      hiss('1 -', { step: 0.35 }),
      reed('5 4 3 b2 1 -', { at: 0.1, step: 0.12 }),
      boom('1', { at: 0.75, gain: 0.7 }),
    ],
    'sound/egypt/snakeKing_leave': [hiss('1 1 -', { step: 0.3, gain: 0.8 }), sand('1 - -', { at: 0.4, step: 0.3 })],
    'sound/egypt/snakeKing_showup': [
      shaker('1 1 1 1 1 1 1 1 1 1 1 1', { step: 0.06 }),
      reed('1 - b2 3 b2 -', { at: 0.2, step: 0.14 }),
      hiss('1 -', { at: 0.8, step: 0.3 }),
    ],
    'sound/egypt/thief_dead': [
      imp('5 4 b2 1', { step: 0.1, up: 5 }),
      coin('1 3 5 1^ 3', { at: 0.25, step: 0.07, up: -12 }),
    ],
    'sound/egypt/thief_turnovercoin': [coin('1 5', { step: 0.08, up: -7 }), wood('1', { at: 0.03, gain: 0.3 })],
    'sound/egypt/thief_addscore': [
      marimba('1 3 5', { step: 0.055, up: 12 }),
      coin('. . . 1^', { step: 0.055, up: -12 }),
    ],
    'sound/egypt/thief_time': [
      pizz('1 5 1 5 1 5 1^', { step: 0.12, up: 12 }),
      wood('1 1 1 1 1 1 1', { step: 0.12, gain: 0.4 }),
    ],
  }),
  ...rounds(-32, 3.2, {
    'sound/egypt/snake_loop': [
      shaker('1 1 . 1 1 . . . 1 1 . 1 . 1 . .', { step: 0.2, ring: 2 }),
      hiss('1 . . . 1 - . .', { step: 0.4, gain: 0.5 }),
    ],
  }),
  // Thunder bear and snowman
  ...sounds(-19, cave, {
    'sound/ice/LightingBear806_Appear': [
      crack('1 1 . 1 . 1 1 1', { step: 0.08 }),
      glass('1 5 1^', { at: 0.2, step: 0.1, up: -12, gain: 0.6 }),
      roar('1 - -', { at: 0.65, step: 0.3 }),
    ],
    'sound/ice/LightingBear806_roar': [roar('5 3 -', { step: 0.22, up: 5 }), zap('1 3 1', { at: 0.1, step: 0.13 })],
    'sound/ice/LightingBear806_leave': [
      growl('1 5_ -', { step: 0.35, up: -5 }),
      wind('1 -', { at: 0.4, step: 0.5 }),
      glass('5 3 1', { at: 0.7, step: 0.15, up: -12, gain: 0.4 }),
    ],
    'sound/ice/LightingBear806_die': [
      roar('5 1', { step: 0.3 }),
      crack('1 1 1 1 1', { at: 0.4, step: 0.08 }),
      glass('1^ 6 5 3 2 1', { at: 0.6, step: 0.08, up: -12 }),
      boom('5_', { at: 0.9 }),
    ],
    'sound/Snowman807_die': [
      splash('1', { gain: 0.8, ring: 0.7 }),
      sleigh('1 1 1 1 1 1 1 1', { step: 0.09 }),
      whistle('5 3 1 - -', { at: 0.2, step: 0.13, up: -12, gain: 0.7 }),
    ],
  }),
  // Electric eel
  ...sounds(-21, near, {
    'sound/Electricity_charge': [
      hum('1 3 5 1^ -', { step: 0.22, up: 12 }),
      spark('1 . 3 . 5 . 1^ 3^ 5^', { step: 0.12, up: -12, gain: 0.5 }),
    ],
    'sound/Electricity_boom': [
      zap('5 1 5_', { step: 0.07 }),
      boom('3'),
      spark('5 1 3 5', { at: 0.3, step: 0.09, up: -12, gain: 0.4 }),
    ],
  }),
  ...rounds(-28, 1.6, {
    'sound/Electricity_KeepPower': [
      hum('1 - - - 1 - - -', { step: 0.2, up: 12 }),
      spark('1 . 5 3 . 1 . 6 2 . 5 . 1 3 . .', { step: 0.1, up: -12, gain: 0.35 }),
    ],
  }),
  // The drill
  ...sounds(-22, near, {
    'sound/ice/drill_equip': [
      stone('1 5', { step: 0.1 }),
      hum('1 5 -', { at: 0.2, step: 0.13, up: 5 }),
      steel('1^', { at: 0.45 }),
    ],
    'sound/ice/drill_wait': [
      hum('1 . 1 . 1 . 1', { step: 0.16, up: 12, gain: 0.7 }),
      spark('1 . 1 . 1 . 1', { step: 0.16, up: -12, gain: 0.4 }),
    ],
    'sound/ice/drill_Cycleboom': [
      boom('3', { ring: 0.8 }),
      hum('1 3 5 3 1', { step: 0.1, gain: 0.6, up: 12 }),
      drop('1 5', { at: 0.5, step: 0.08, gain: 0.4 }),
    ],
  }),
  // Golden pig: a slot machine in the shape of a boss
  ...sounds(-21, room, {
    'sound/rb_effect_bg': [
      marimba('1 3 5 3 4 6 1^ 6 5 7 2^ 7 1^ 5 3 1 1 3 5 3 4 6 1^ 6 5 7 2^ 5 1^ . . .', { step: 0.13 }),
      conga('1 . . 1 . . 1 . 1 . . 1 . . 1 . 1 . . 1 . . 1 . 1 . . 1 1', { step: 0.13, gain: 0.6 }),
    ],
    'sound/rb_effect_rolling': [
      wood('1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1', { step: 0.06 }),
      marimba('1 3 5 1^ 1 3 5 1^ 1 3 5 1^ 1 3 5 1^', { step: 0.06, gain: 0.5, up: 12 }),
    ],
  }),
};
