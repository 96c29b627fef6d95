// The badges over the seats. Which one is shown goes by the room, and by what has been caught.
import type { Item } from '../../../../engine/node';
import { icon } from '../../../../ui';
import { character } from '../../../../ui/table';
import { badgePrefab, type DiscColour, runBadgePrefab } from '../../../effects/badgePieces';
import { fishArt } from '../table/fishArt';

/**
 * Turns a kind into a badge prefab through two tables, whose rows are the argument lists of the
 * two factories. The table of runs is asked first, then this one. Pictures are given as functions,
 * so loading the tables builds none of them.
 */
const BADGES: Readonly<Record<string, readonly [colour: DiscColour, size?: number, picture?: () => Item]>> = {
  1: ['blue'],
  _r3: ['violet'],
  _small: ['blue', 0.78],
  _phoneBill: ['red'],
  _seal: ['violet', 1, () => fishArt(65, 1, 118)!],
  _snow_man: ['ice', 1, () => character('snowMan', 104)],
  '_ice-tribe': ['ice'],
  '_jungle-tribe': ['green'],
  _jungle_orangutan: ['gold', 1, () => character('jungleKing', 104)],
  _jungle_chief: ['red', 1, () => character('chief', 104)],
  _jungle_goblin: ['green', 1, () => character('goblin', 104)],
  _egypt: ['violet'],
  _egypt_boos1_small: ['red', 0.85],
  _egypt_boss2: ['gold', 1, () => character('queen', 104)],
  _egypt_thief: ['violet', 1, () => character('thief', 104)],
  _egypt_snake: ['green', 1, () => character('snakeKing', 104)],
};

/** For cannons that have had a run of their own. */
const RUNS: Readonly<Record<string, readonly [colour: DiscColour, picture: () => Item]>> = {
  _special_206: ['gold', () => icon('rocket', 96)],
  _special_210: ['green', () => character('gunTurtle', 96)],
  _special_211: ['violet', () => character('eel', 96)],
};

export default function turntable(kind: string) {
  const run = RUNS[kind];
  if (run) return runBadgePrefab(...run);
  const badge = BADGES[kind];
  // A short row leaves the later arguments undefined: `_small` becomes badgePrefab('blue', 0.78),
  // without a picture. A kind that stands in neither table gives undefined instead of a prefab.
  return badge && badgePrefab(...badge);
}
