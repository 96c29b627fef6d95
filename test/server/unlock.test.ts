// The rules of the server for unlocking cannons: one after the other, at the full price, and the table is told.
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Guest, openWorld } from '../helpers/gameServer';

const { GAMESERVER_UNLOCK_CANNON: UNLOCK, GAMESERVER_UNLOCK_CANNON_LIST: LIST } = ClientCmd;
const { GAMESERVER_FISHCHANGE_CANNON } = ClientCmd;

function sitDown(unlockedCannon: number, diamonds: number) {
  const { world } = openWorld();
  const [anna, ben] = [new Guest(world, 'anna', 2), new Guest(world, 'ben', 2)];
  const { saved } = anna.player;
  Object.assign(saved, { unlockedCannon, items: { [ITEM.diamond]: diamonds, [ITEM.gold]: 500 } });
  const owns = () => [saved.unlockedCannon, saved.items[ITEM.diamond], saved.items[ITEM.gold]];
  return { anna, ben, owns };
}

test('the list tells what the next cannon costs, and that is what it costs', () => {
  const { anna, ben, owns } = sitDown(100, 60);
  const next = anna.ask(LIST, null).items.find(({ status }) => status === 1)!;
  expect(next).toMatchObject({ num: 150, costDiamond: 60, winGold: 25_000, type: 0 });
  const answer = anna.ask(UNLOCK, {});
  expect(answer).toMatchObject({ userid: anna.player.id, cannon: 150, tr: { score: 25_500 } });
  expect(owns()).toEqual([150, 0, 25_500]);
  expect(ben.heardOf(UNLOCK)).toMatchObject([{ userid: anna.player.id, cannon: 150 }]);
  expect(anna.heardOf(UNLOCK)).toEqual([]);
});

test.each([
  ['a diamond too few', 100, 59, 'common_diamondNotEnough'],
  ['a cannon that has to be forged', 3000, 9999, 'cannon_forgeNext'],
])('%s: refused, and nothing is taken', (_, cannon, diamonds, words) => {
  const { anna, ben, owns } = sitDown(cannon, diamonds);
  expect(anna.refused(UNLOCK, {})).toBe(words);
  expect([owns(), ben.heardOf(UNLOCK)]).toEqual([[cannon, diamonds, 500], []]);
});

test('if a pack has just brought the cannon that a player wants to unlock, he does not pay for the next one', () => {
  const { anna, owns } = sitDown(100, 500);
  const { num: cannon, costDiamond } = anna.ask(LIST, null).items.find(({ status }) => status === 1)!;
  anna.player.saved.unlockedCannon = cannon;
  expect(anna.refused(UNLOCK, { cannon, costDiamond })).toBe('cannon_otherPrice');
  expect(owns()).toEqual([cannon, 500, 500]);
});

test('unlocking a cannon does not change the multiple that the player fires with', () => {
  const { anna } = sitDown(100, 60);
  anna.seat.multiple = 100;
  anna.ask(UNLOCK, {});
  expect([anna.seat.multiple, anna.heardOf(GAMESERVER_FISHCHANGE_CANNON)]).toEqual([100, []]);
});
