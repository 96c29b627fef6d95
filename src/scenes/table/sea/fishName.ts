// What the player reads of a fish, in his language: its name, and what it promises.
import { wordsOf } from '#ui';
import { multipleOf } from '../rank';

export const fishName = (type: number | string) => wordsOf(`fish_${type}`);

/** What whoever catches it wins. `{0}` in its words is the most that it pays in this room, in times the shot. */
export const fishWins = (type: number) => wordsOf(`fishWins_${type}`, [multipleOf(type)], '');
