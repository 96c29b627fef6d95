// What the player reads of a fish, in his language: its name, and what it promises.
import { isBoss } from '#core/fish/species';
import { room } from '#core/player/room';
import { wordsOf } from '#ui';
import { bossOf } from '../bosses/bosses';
import { multipleOf, rangeOf } from '../rank';

export const fishName = (type: number | string) => wordsOf(`fish_${type}`);

/**
 * What whoever catches it wins. `{0}` in its words is the most that it pays in this room, in times the shot, and `{1}` what it may add to
 * that. In a contest, a boss promises what all catches there are told in: points.
 */
export const fishWins = (type: number) =>
  room.checkArena() && isBoss(type)
    ? wordsOf('contest_boss', [[...new Set(rangeOf(type))].join('-')])
    : wordsOf(`fishWins_${type}`, [multipleOf(type), bossOf(type)?.mayAdd?.() ?? ''], '');

/** The same in short, as long as one shoots at it: how many times the shot it pays, or in a contest, how many points. */
export function fishPays(type: number) {
  const [least, most] = rangeOf(type);
  const pays = room.checkArena() ? most : wordsOf('common_multiple', [most]);
  return least < most ? wordsOf('badge_upTo', [pays]) : String(pays);
}
