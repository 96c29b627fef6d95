// The piranhas of the abyss take gold from players. It comes back to them, and is never paid twice.
import { beforeEach, expect, test, vi } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { oddsOf } from '#server/sea/catching';
import { companyOf, owedTo } from '#server/sea/piranhas';
import { seaOf } from '#server/sea/sea';
import { winShots } from '#server/sea/specialShots';
import { paybackOf } from '#server/tables/rooms';
import { Guest, openWorld } from '../helpers/gameServer';

const { FISH_ATTACK_PLAYER, GOLDPIRANHA_RETURN_SCORE, GAMESERVER_CATCH_FISH, GAMESERVER_FISHFIRE } = ClientCmd;
// types of piranhas
const BIG = 3;
const SMALL = 6;
const GOLDEN = 101;
const ABYSS = 4;
const SECOND = 1000;

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval'] }));

function openAbyss() {
  const { world, clock } = openWorld({ luck: 1 });
  const guests = ['anna', 'ben'].map((name) => new Guest(world, name, ABYSS));
  const [anna, ben] = guests as [Guest, Guest];
  for (const { player } of guests) player.saved.unlockedCannon = 10_000;
  for (const { player } of guests) player.give([[100001, 1_000_000 - player.gold]]);
  const sea = seaOf(anna.table, world);
  sea.callPiranha();
  const wait = (seconds: number) => {
    for (let i = 0; i < seconds * 4; i++) {
      clock.now += SECOND / 4;
      vi.advanceTimersByTime(SECOND / 4);
    }
  };
  const company = (type: number) => sea.swimmers.filter(({ fishType }) => fishType === type);
  /** Lets the piranhas at a seat bite until one has taken gold. */
  const beBitten = (guest: Guest) => {
    for (let i = 0; i < 60; i++) {
      wait(1);
      for (const { mainId } of company(SMALL)) {
        const { miss, eatScore } = guest.ask(FISH_ATTACK_PLAYER, { fishId: mainId, userId: 1 });
        if (!miss) return eatScore;
      }
    }
    throw new Error('nothing has bitten');
  };
  const shoot = (guest: Guest, type: number) => {
    const [{ mainId, subId, fishType }] = company(type) as [ReturnType<typeof company>[number]];
    guest.ask(GAMESERVER_FISHFIRE, { bulletId: mainId, bulletType: 0 });
    const catchFishItems = [{ mainId, subId, fishType }];
    return guest.ask(GAMESERVER_CATCH_FISH, { bulletId: mainId, chairId: guest.seat.chairId, catchFishItems });
  };
  const drill = (guest: Guest, types: readonly number[]) => {
    winShots(guest.seat, guest.table, 206, 10, clock.now);
    guest.ask(GAMESERVER_FISHFIRE, { bulletId: 1, bulletType: 3 });
    wait(5);
    const catchFishItems = types.flatMap(company).map(({ mainId, subId }) => ({ mainId, subId }));
    return guest.ask(GAMESERVER_CATCH_FISH, { bulletId: 1, chairId: guest.seat.chairId, catchFishItems });
  };
  return { world, anna, ben, wait, company, beBitten, shoot, drill };
}

test('a bite takes a little, once in a while, and only from the own seat', () => {
  const { anna, ben, wait, company, beBitten } = openAbyss();
  wait(30);
  const [one] = company(SMALL);
  const owner = [anna, ben].map((guest) => guest.ask(FISH_ATTACK_PLAYER, { fishId: one!.mainId, userId: 1 }).miss);
  expect(owner).toContain(true);
  const before = anna.player.gold;
  const eaten = beBitten(anna);
  expect([eaten > 0, eaten <= before / 100, anna.player.gold]).toEqual([true, true, before - eaten]);
  // what the whole table is told doesn't contain the balance of a player
  const told = { chairId: anna.seat.chairId, treasure: { isSelf: 2 } };
  expect(ben.heardOf(FISH_ATTACK_PLAYER).at(-1)).toMatchObject(told);
  const [golden] = company(GOLDEN);
  expect(anna.ask(FISH_ATTACK_PLAYER, { fishId: golden!.mainId, userId: 1 }).miss).toBe(true);
});

test('a player who leaves the table, or sees the great piranha get away, gets his gold back', () => {
  const { anna, ben, wait, company, beBitten } = openAbyss();
  const gold = [anna, ben].map(({ player }) => player.gold);
  for (const guest of [anna, ben]) beBitten(guest);
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  expect(anna.player.gold).toBe(gold[0]);
  while (company(SMALL).length + company(GOLDEN).length) wait(0.25);
  expect(company(BIG)).toHaveLength(1); // they leave with the great one, and not after it
  expect(ben.player.gold).toBe(gold[1]);
  expect(ben.heardOf(GOLDPIRANHA_RETURN_SCORE)).toMatchObject([{ retType: 1, ownerid: ben.seat.chairId }]);
  expect([anna, ben].map(({ player }) => owedTo(player).gold)).toEqual([0, 0]); // or the next login would pay it again
});

test('the catcher of the big one has all that was taken, and its company falls with it', () => {
  const { world, anna, ben, company, beBitten, shoot, wait } = openAbyss();
  const eaten = beBitten(anna);
  companyOf(anna.table, world).tick(); // in the very frame in which the thief turns golden
  const before = ben.player.gold;
  const cost = ben.seat.multiple;
  const { gameServerFishFishState: states } = shoot(ben, BIG);
  expect(ben.player.gold - before).toBe(states[0]!.fishScore - cost + eaten);
  expect(anna.ask(GOLDPIRANHA_RETURN_SCORE, null)).toMatchObject({
    retType: 2,
    ownerid: ben.seat.chairId,
    retScore: eaten,
  });
  wait(3);
  expect([company(SMALL), company(GOLDEN)]).toEqual([[], []]);
  const followed = ben.heardOf(ClientCmd.GAMESERVER_CATCH_FISH_OTHER).at(-1)!;
  expect(followed.gameServerFishFishState.every(({ scoreType }) => scoreType === 1)).toBe(true);
  expect(followed.fishscore).toBe(ben.player.gold);
});

test('gold that piranhas have taken counts in the odds of whoever sits on it, and of the great one, who gives it all', () => {
  const { anna, ben, wait, company, beBitten } = openAbyss();
  /** What the catch of such a fish has to bring, if shots of ten are to give back what the room pays. */
  const worth = (type: number) => (paybackOf(ABYSS) * 10) / oddsOf(ABYSS, company(type).slice(0, 1), 10);
  wait(20);
  const before = worth(BIG);
  const eaten = beBitten(anna);
  wait(1);
  expect(worth(GOLDEN)).toBeCloseTo(45 * 10 + eaten, 3);
  expect(worth(BIG)).toBeCloseTo(before + eaten, 3);
  const more = beBitten(ben);
  wait(1);
  expect(worth(BIG)).toBeCloseTo(before + eaten + more, 3);
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  wait(1);
  expect(worth(BIG)).toBeCloseTo(before + more, 3);
});

test('the catcher is paid for its company, also when he leaves before that has died', () => {
  const { anna, ben, wait, shoot } = openAbyss();
  wait(30);
  shoot(ben, BIG);
  const before = ben.player.gold;
  ben.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  const paid = ben.player.gold;
  expect(paid).toBeGreaterThan(before);
  const { length } = anna.heard;
  wait(3);
  expect([ben.player.gold, anna.heard.slice(length).map(({ cmd }) => cmd)]).toEqual([
    paid,
    expect.not.arrayContaining([ClientCmd.GAMESERVER_CATCH_FISH_OTHER]),
  ]);
});

test('a drill goes on through the company that has died with the big one', () => {
  const { ben, wait, company, drill } = openAbyss();
  wait(30);
  expect(company(SMALL).length).toBeGreaterThan(1);
  const { gameServerFishFishState: states } = drill(ben, [BIG, SMALL]);
  expect(states.map(({ catchFishItem }) => catchFishItem!.fishType)).toEqual([BIG]);
});

test('a server that stops pays the company of the big one before', () => {
  const { world, ben, wait, shoot } = openAbyss();
  wait(30);
  shoot(ben, BIG);
  const before = ben.player.gold;
  world.close();
  expect(ben.player.gold).toBeGreaterThan(before);
});
