// What the player reads of a fish, in his language: its name, and what it promises.
import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { wordsOf } from '#ui';

export const fishName = (type: number | string) => wordsOf(`fish_${type}`);

/** What a fish pays in this room, in times the shot; of a range, the most. */
const multipleOf = (type: number) => TableConfig.zIndexes[room.gameTypeId]?.[type]?.[0].split('-').at(-1) ?? 0;

/** What whoever catches it wins. `{0}` in its words is the most that it pays in this room. */
export const fishWins = (type: number) => wordsOf(`fishWins_${type}`, [multipleOf(type)], '');
