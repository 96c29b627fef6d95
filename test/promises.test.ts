// What the banner of a boss promises is what the server can pay.
import { expect, test } from 'vitest';
import { zIndexes } from '#core/fish/fishOfRooms';
import { SCRIPTED } from '#core/fish/species';
import en from '#resources/lang/en';
import zh from '#resources/lang/zh';
import zhTw from '#resources/lang/zh_tw';
import { kindOf } from '#server/sea/prizeKinds';
import { HANDS } from '#server/tables/hands';

/** Draws enough for the rarest prize. */
const DRAWS = 5000;

const most = (room: number, type: number, card?: number) => {
  const { draw } = kindOf(room, type, card);
  return Math.max(...Array.from({ length: DRAWS }, () => draw(Math.random).fishDeadMultiple ?? 0));
};

const heralded = SCRIPTED.filter(({ isAtSeat }) => !isAtSeat);

test.each(heralded.map((one) => [one.type, one] as const))(
  'fish %i keeps its promise',
  (type, { pays, hands, shield, wheels }) => {
    const promise = (en as Record<string, string>)[`fishWins_${type}`];
    expect(promise).toBeTruthy();
    // all languages promise the same
    const numbers = [en, zh, zhTw].map((words) =>
      (words as Record<string, string>)[`fishWins_${type}`]?.match(/(\{0\}|\d+)(?=x|倍)/g),
    );
    expect(numbers).toEqual(Array(3).fill(numbers[0]));
    const named = Number(/\d+(?=x)/.exec(promise!)?.[0]);
    if (hands) {
      const cards = HANDS.filter(({ cardType }) => cardType >= hands[0] && cardType <= hands[1]);
      expect(Math.max(...cards.map(({ id }) => kindOf(15, type, id).mean))).toBe(named);
    }
    if (!promise!.includes('{0}')) return;
    for (const room of Object.keys(zIndexes).map(Number)) {
      const range = zIndexes[room]![type]?.[0];
      if (!range) continue;
      const top = Number(range.split('-').at(-1));
      const prize = most(room, type);
      const won = prize + (shield ? shield.layers * shield.pays[1] : 0);
      // every pair of two wheels is drawn often enough to know the best one
      const least = wheels && !shield ? top : 0.9 * top;
      expect([room, pays, won >= least, prize <= top]).toEqual([room, pays, true, true]);
    }
  },
);
