// What the banner of a boss promises is what the server can pay.
import { expect, test } from 'vitest';
import { zIndexes } from '#core/fish/fishOfRooms';
import { SCRIPTED } from '#core/fish/species';
import en from '#resources/lang/en';
import { kindOf } from '#server/sea/prizeKinds';

/** Draws enough for the rarest prize. */
const DRAWS = 5000;

const most = (room: number, type: number) => {
  const { draw } = kindOf(room, type);
  return Math.max(...Array.from({ length: DRAWS }, () => draw(Math.random).fishDeadMultiple ?? 0));
};

const promises = en as Record<string, string>;
const heralded = SCRIPTED.filter(({ type }) => promises[`fishWins_${type}`]?.includes('{0}'));

test.each(heralded.map((one) => [one.type, one] as const))('fish %i keeps its promise', (type, { pays, shield }) => {
  for (const room of Object.keys(zIndexes).map(Number)) {
    const range = zIndexes[room]![type]?.[0];
    if (!range) continue;
    const top = Number(range.split('-').at(-1));
    const won = most(room, type) + (shield ? shield.layers * shield.pays[1] : 0);
    expect([room, pays, won >= 0.9 * top]).toEqual([room, pays, true]);
  }
});
