// The guide's voice: a lively girl who babbles a little tune for everything that she explains.
import { hall, near, type Part, sounds } from '#engine/audio/clip';
import { bell, brass, captain, conga, girl, glass, kalimba, marimba, pluck, steel, whoosh } from '#engine/audio/voices';

/**
 * Turns short written tunes into the guide's sounds and exports them keyed by path. One helper
 * fixes the voice, step and pitch shift, a second wraps whole lists of tunes with it, and the
 * table calls it directly where a line needs company from other instruments. Those companions
 * mostly repeat the step of 0.115 by hand, so changing it here alone would pull them out of time
 * with her. For the first recharge, the kalimba's notes fall on slots 1, 5, 9 and 11, under her 5,
 * 5, 3^ and 1^.
 */
const says = (tune: string): Part => girl(tune, { step: 0.115, up: -5 });
/**
 * Expects bare names, since the folder is put in front here: XS_05 becomes sound/guide/XS_05,
 * holding a list with a single part. An empty record gives an empty object, which spreads to
 * nothing. The result is keyed by plain strings, so the type checker will not notice a misspelt
 * name.
 */
const spoken = (tunes: Record<string, string>) =>
  Object.fromEntries(Object.entries(tunes).map(([name, tune]) => [`sound/guide/${name}`, [says(tune)]]));

/**
 * Later spreads and keys win over earlier equal ones, so names must stay distinct across the lists
 * and the entries written out in full. Those entries carry the whole path because they do not pass
 * through the helper that adds the folder. Some timings lean on one another. The battery whoosh
 * starts at 0.6, just ahead of her 1^ on the seventh slot, at 6 x 0.115 = 0.69. In the level
 * fanfare, eight dots hold her back to 0.92, while the last brass chord, struck at 5 x 0.11 =
 * 0.55, is still held.
 */
export default {
  ...sounds(-22, near, {
    // The first steps of a new player
    ...spoken({
      XS_01: '5 5 . 3 5 1^ - . 6 5 3 5 -',
      XS_02: '1 3 5 . 5 6 5 3 . 1 3 -',
      XS_03: '3 3 . 5 - . 3 1 2 3 -',
      XS_04: '1 2 3 . 1 2 3 5 . 6 5 -',
      XS_05: '5 . 5 6 1^ . 6 5 6 -',
      XS_06: '3 5 3 . 6 5 3 . 2 1 -',
      XS_07: '1 1 5 5 . 6 6 5 - . 3 5 1^ -',
      XS_08: '6 5 6 . 1^ 6 5 3 -',
      XS_09: '3 . 3 . 5 1^ . 5 3 5 -',
      XS_10: '5 3 1 . 3 5 . 6 . 1^ -',
      XS_11: '2 3 5 . 2 3 5 . 1^ 6 -',
      XS_12: '1^ . 6 5 3 . 5 6 5 3 1 -',
      XS_13: '3 2 1 2 3 . 5 . 6 1^ -',
      XS_14: '5 6 . 5 6 . 5 3 1 3 5 -',
      XS_15: '1 5 . 3 1^ . 6 5 . 3 2 1 -',
      XS_22: '5 1^ . 5 1^ 2^ . 3^ 1^ 5 1^ - -',
    }),
    // One for each window that she shows
    ...spoken({
      MD_01: '3 5 6 . 5 3 . 5 -',
      MD_02: '5 3 . 2 3 1 -',
      MD_03: '1 3 . 5 3 6 . 5 - . 3 -',
      MD_04: '6 . 5 . 3 5 6 1^ -',
      MD_05: '1 2 3 5 . 5 3 . 5 6 -',
      MD_06: '5 5 6 . 5 5 1^ -',
      MD_07: '3 1 . 3 5 . 3 6 . 5 3 -',
      MD_08: '1^ 5 . 1^ 5 3 . 5 6 1^ -',
      MD_09: '2 . 3 5 . 3 2 3 1 -',
      MD_10: '5 3 5 3 . 6 - . 5 3 2 -',
      MD_11: '3 5 . 1^ - . 6 5 -',
      MD_12: '1 3 2 . 3 5 3 . 5 6 5 -',
      MD_13: '6 5 3 . 6 5 3 . 1 5 -',
      MD_14: '5 . 1 . 5 6 5 . 3 1 3 -',
      MD_15: '3 6 . 5 1^ . 5 3 -',
      MD_16: '1 5 3 . 1 5 6 . 5 - 3 -',
      MD_17: '2 3 . 5 6 . 1^ 6 5 . 6 -',
    }),
    // Offers and privileges, once for each player
    'sound/guide/guide_firstRecharge': [
      says('5 6 1^ . 5 6 1^ . 3^ 2^ 1^ -'),
      kalimba('1 . . . 4 . . . 5 . 1^', { step: 0.115, gain: 0.3 }),
    ],
    'sound/guide/guide_monthlyCard': [
      says('3 . 5 . 6 5 3 . 5 1^ 6 5 -'),
      bell('1 . . . 3 . . . 5', { step: 0.115, gain: 0.2, up: -12 }),
    ],
    'sound/guide/guide_growthGift': [
      says('1 2 . 2 3 . 3 5 . 5 6 1^ -'),
      marimba('1 . . 2 . . 3 . . 5 . 1^', { step: 0.115, gain: 0.3 }),
    ],
    'sound/guide/guide_invest': [
      says('1 3 5 . 1 3 6 . 5 1^ -'),
      steel('1 . . . 4 . . . 5 1^', { step: 0.115, gain: 0.25 }),
    ],
    'sound/guide/guide_vipPrivilege': [
      says('5 - 3 5 . 1^ - 6 5 . 6 1^ -'),
      pluck('1 5 1^ . . 4 6 1^ . . 5', { step: 0.115, gain: 0.3 }),
    ],
    'sound/guide/guide_changeBattery': [says('3 5 . 3 5 . 1^ 6 5 -'), whoosh('1', { at: 0.6, gain: 0.3 })],
    // Two rooms that speak for themselves
    'sound/guide/guide_game14': [
      says('5 3^ - 2^ 1^ . 5 6 1^ - -'),
      glass('1 . 5 . 3^ . 1^ . 5^', { step: 0.115, gain: 0.4, up: -12 }),
    ],
    'sound/guide/guide_game15': [
      captain('1 1 . 3 4 . 5 4 3 1 -', { step: 0.125 }),
      conga('1 . 1 1 . 1 . 1 1 . 1', { step: 0.125, gain: 0.5 }),
    ],
  }),
  ...sounds(-20, hall, {
    'sound/guide/vip_level': [
      brass('1+3 . 1+3 4+6 - 5+1^ - - -', { step: 0.11, gain: 0.7 }),
      bell('1 3 5 1^ 3^ 5^ 1^^', { at: 0.5, step: 0.07, up: -12 }),
      says('. . . . . . . . 5 1^ -'),
    ],
    'sound/guide/open_newroom': [
      whoosh('1', { ring: 1.3 }),
      steel('1 2 3 5 6 1^ - -', { at: 0.15, step: 0.09 }),
      brass('1+5 - -', { at: 0.75, step: 0.13, gain: 0.6 }),
    ],
  }),
};
