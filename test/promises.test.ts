// What the banner of a boss promises is what the server can pay.
import { expect, test } from 'vitest';
import { zIndexes } from '#core/fish/fishOfRooms';
import { SCRIPTED } from '#core/fish/species';
import en from '#resources/lang/en';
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
  (type, { pays, hands, shield }) => {
    const promise = (en as Record<string, string>)[`fishWins_${type}`];
    expect(promise).toBeTruthy();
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
      const won = most(room, type) + (shield ? shield.layers * shield.pays[1] : 0);
      expect([room, pays, won >= 0.9 * top]).toEqual([room, pays, true]);
    }
  },
);
