// The forge: the hammer on hot metal, and what it is all for.
import { often, room, sounds } from '#engine/audio/clip';
import { bell, brass, glass, spark, steel, stone, taiko, thump } from '#engine/audio/voices';

/**
 * Builds the table of sound paths for hammer blows and for the finished work, merging two helper
 * results into one exported object. The spread copies keys in order, so a path repeated in the
 * second group would replace the first. Within the hit, the sparks carry a start of 0.03, just
 * behind the three voices that give no start.
 */
export default {
  ...often(-21, room, {
    'sound/build_hit': [
      thump('1', { gain: 0.8 }),
      stone('1', { gain: 0.6 }),
      steel('5', { up: 24, ring: 0.7 }),
      spark('1 1 1', { at: 0.03, step: 0.05, up: -10, swell: 0.7 }),
    ],
  }),
  ...sounds(-20, room, {
    'sound/build_success': [
      brass('1 3 5 1^ - -', { step: 0.1, gain: 0.7 }),
      bell('1 3 5 1^ 3^ 5^', { step: 0.07, gain: 0.6 }),
      glass('. . . . 1^ 5^', { step: 0.09, gain: 0.4 }),
      taiko('1 . . 1', { step: 0.1, gain: 0.8 }),
    ],
  }),
};
