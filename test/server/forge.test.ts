// The rules of the server for forging: what it costs, what it can bring, and what the table is told.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { CRYSTALS } from '#server/tables/amounts';
import { Guest, openWorld } from '../helpers/gameServer';

const { GAMESERVER_FORGING_CANNON_LIST: FORGE, GAMESERVER_SECONDARY_CANNON: FORGE_SECOND } = ClientCmd;
const { USER_UNLOCK_CANNON_INFO, GUIDE_UNLOCK_CANNON_REWARD } = ClientCmd;
const ENERGY_ROOM = 13;

/** What the first forging takes, together with the item that makes it always succeed. */
const ENOUGH = { ...Object.fromEntries(CRYSTALS.map((id) => [id, 10])), [ITEM.diamond]: 20, [ITEM.essence]: 3 };

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Sits down with a player. All random numbers are `chance`; 0 is the best of luck. */
function sitDown(chance = 0, items: Readonly<Record<number, number>> = ENOUGH, room = 1) {
  const { world } = openWorld();
  const [anna, ben] = [new Guest(world, 'anna', room), new Guest(world, 'ben', room)];
  const { saved } = anna.player;
  Object.assign(saved, { unlockedCannon: 3000, items: { ...items } });
  world.random = () => chance;
  const left = () => Object.values(saved.items).reduce((sum, count) => sum + count, 0);
  return { anna, ben, saved, left };
}

test.each([
  ['luck', 0.5, false, 3500, 3],
  ['no luck', 0.7, false, 3000, 3],
  ['no luck, but essence', 0.7, true, 3500, 0],
])('a forging with %s is paid, and the table hears of a new cannon once the hammer has rested', (...given) => {
  const [, chance, streng, cannon, left] = given;
  const game = sitDown(chance);
  const answer = game.anna.ask(FORGE, { cannon: 3500, streng });
  expect([answer.cannon, game.saved.unlockedCannon, game.left()]).toEqual([cannon, cannon, left]);
  expect(answer.tr!.toolsChange).toContainEqual(expect.objectContaining({ id: ITEM.diamond, count: 0 }));
  expect(game.ben.heardOf(USER_UNLOCK_CANNON_INFO)).toEqual([]);
  vi.runOnlyPendingTimers();
  const news = cannon === 3500 ? [expect.objectContaining({ userid: game.anna.player.id, cannon })] : [];
  expect(game.ben.heardOf(USER_UNLOCK_CANNON_INFO)).toEqual(news);
});

test.each<[string, object, unlocked: number, cannon: number, streng: boolean, words: string]>([
  ['a crystal too few', { [CRYSTALS[3]]: 9 }, 3000, 3500, false, 'common_notEnough'],
  ['a diamond too few', { [ITEM.diamond]: 19 }, 3000, 3500, false, 'common_diamondNotEnough'],
  ['too little essence', { [ITEM.essence]: 2 }, 3000, 3500, true, 'common_notEnough'],
  ['a cannon out of turn', {}, 3000, 4000, false, 'forge_notNext'],
  ['a cannon that diamonds unlock', {}, 100, 150, false, 'forge_notNext'],
  ['nothing left to forge', {}, 10_000, 10_001, false, 'Build_Max_Cannon'],
])('%s: refused, and nothing is taken', (_, lacking, unlockedCannon, cannon, streng, words) => {
  const { anna, saved } = sitDown(0, { ...ENOUGH, ...lacking });
  saved.unlockedCannon = unlockedCannon;
  const before = { ...saved.items };
  expect(anna.refused(FORGE, { cannon, streng })).toBe(words);
  expect([saved.unlockedCannon, saved.items]).toEqual([unlockedCannon, before]);
});

test('if the answer to a successful forging was lost, asking again costs nothing', () => {
  const { anna, saved, left } = sitDown();
  anna.ask(FORGE, { cannon: 3500 });
  saved.items = { ...ENOUGH };
  const before = left();
  expect([anna.ask(FORGE, { cannon: 3500 }).cannon, left()]).toEqual([3500, before]);
});

test('each spirit adds to the chance of the second cannon', () => {
  const items = { [ITEM.spirit]: 9, [ITEM.diamond]: 100 };
  const { anna, ben, saved } = sitDown(0.7, items, ENERGY_ROOM); // each spirit adds 40 percent
  const forge = (needItem: string) => anna.ask(FORGE_SECOND, { secondaryCannon: 200, needItem }).cannon;
  expect([forge(`${ITEM.spirit},1`), ben.heardOf(FORGE_SECOND)]).toEqual([100, []]);
  expect([forge(`${ITEM.spirit},2`), ben.heardOf(FORGE_SECOND)]).toMatchObject([200, [{ cannon: 200 }]]);
  expect([saved.unlockedSecondaryCannon, saved.items]).toEqual([200, { [ITEM.spirit]: 6, [ITEM.diamond]: 60 }]);
});

test.each(['', `${ITEM.spirit},0`, `${ITEM.spirit},4`, `${ITEM.spirit},-3`, `${ITEM.spirit},1.5`, `${ITEM.gold},3`])(
  'the server refuses to forge with "%s"',
  (needItem) => {
    const items = { [ITEM.spirit]: 9, [ITEM.diamond]: 100, [ITEM.gold]: 9 };
    const { anna, saved } = sitDown(0, items, ENERGY_ROOM);
    expect(anna.refused(FORGE_SECOND, { secondaryCannon: 200, needItem })).toBe('common_serverError');
    expect(saved.items).toEqual(items);
  },
);

test('the first forging is a present, once, and only for those who have come so far', () => {
  const { anna, saved } = sitDown(0, {});
  const ask = () => anna.ask(GUIDE_UNLOCK_CANNON_REWARD, { guideTaskId: 'MK', guideInfo: '10014' }).result;
  saved.unlockedCannon = 2500;
  expect([ask(), saved.items]).toEqual(['0', {}]);
  saved.unlockedCannon = 3000;
  expect([ask(), ask()]).toEqual(['1', '0']);
  expect(anna.ask(FORGE, { cannon: 3500 }).cannon).toBe(3500);
});
