// What is won from the bosses of the ice: cards that lightning turns, coins of ice, and the gems in them.
import { cave, room, sounds } from '#engine/audio/clip';
import { bell, boom, brass, coin, crack, cymbal, glass, sleigh, steel, whistle, zap } from '#engine/audio/voices';

/**
 * Gathers the ice sounds into one table by spreading three groups, split by the level and space
 * they are given. Each path holds a list of parts that sound together, kept apart by their own
 * starts and steps: in the card turn the zap gives no start, the crack follows at 0.05 and the
 * glass at 0.12. Leading dots do the same work inside a tune. In the gem win, four dots bring the
 * brass chord in on the fifth slot, and as brass and bell share a step of 0.1, it lands with the
 * bell's 3^.
 */
export default {
  ...sounds(-20, cave, {
    'sound/ice/great_catch': [
      boom('1', { gain: 0.7 }),
      brass('1+3 3+5 5+1^ . 5+1^ 1^+3^ - -', { at: 0.1, step: 0.13 }),
      cymbal('1', { at: 0.6, gain: 0.6 }),
      glass('1^ 3^ 5^ 1^^', { at: 0.75, step: 0.08, up: -12, gain: 0.5 }),
    ],
    'sound/ice/gem_win': [
      sleigh('1 1 1 1 1 1 1 1', { step: 0.1, gain: 0.7 }),
      bell('1 3 5 1^ 3^ 5^ - -', { step: 0.1, up: -12 }),
      brass('. . . . 1+3+5 - - -', { step: 0.1, gain: 0.5 }),
    ],
  }),
  ...sounds(-20, cave, {
    'sound/ice/card_turn': [
      zap('1 3', { step: 0.07 }),
      crack('1', { at: 0.05 }),
      glass('5', { at: 0.12, up: -12, gain: 0.5 }),
    ],
  }),
  ...sounds(-22, room, {
    'sound/ice/card_sum': [coin('1 5', { step: 0.05, up: -12 }), bell('1^', { at: 0.05, up: -12, gain: 0.6 })],
    'sound/ice/coin_turn': [glass('1 5', { step: 0.06, up: -12 }), whistle('5', { step: 0.08, up: -12, gain: 0.3 })],
    'sound/ice/gem_slot': [steel('1^', { gain: 0.6 }), glass('3 5 1^', { at: 0.03, step: 0.05, up: -12 })],
  }),
};
