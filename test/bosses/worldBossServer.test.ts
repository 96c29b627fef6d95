// The rules of the server for world bosses.
import { expect, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { seaOf } from '#server/sea/sea';
import { winShots } from '#server/sea/specialShots';
import { worldBossOf } from '#server/sea/worldBoss';
import { paybackOf } from '#server/tables/rooms';
import { Guest, openWorld } from '../helpers/gameServer';

const SECOND = 1000;

test('a world boss is announced to every table of its room, and pays for each shot at it', () => {
  const { world, clock } = openWorld({ balances: { 100001: 10_000_000 } });
  const [anna, , , , emma] = ['anna', 'ben', 'carl', 'dora', 'emma'].map((name) => new Guest(world, name, 2));
  expect(anna!.table).not.toBe(emma!.table);
  const boss = worldBossOf(world, 2)!;
  const ship = () =>
    emma!
      .heardOf(ClientCmd.GAMESERVER_OUT_FISH)
      .flatMap(({ fishItemProtos }) => fishItemProtos)
      .find(({ iFishType }) => iFishType === 29);
  for (; !ship(); clock.now += SECOND / 2) boss.tick();
  expect(emma!.heardOf(ClientCmd.BOSSFISH_OUT_PREWARN).map(({ warnType }) => warnType)).toEqual([1, 2]);
  const mainId = ship()!.iMainID;
  clock.now += 2 * SECOND;

  for (const { player, seat } of [anna!, emma!]) seat.multiple = player.saved.unlockedCannon = 1000;
  let shots = 0;
  for (; !emma!.heardOf(ClientCmd.WORLDBOSS_DIE).length; shots++, clock.now += 100) {
    const guest = shots % 3 ? anna! : emma!;
    guest.ask(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: shots });
    guest.ask(ClientCmd.GAMESERVER_CATCH_FISH, {
      bulletId: shots,
      chairId: guest.seat.chairId,
      catchFishItems: [{ mainId, subId: 0 }],
    });
    if (shots % 5 === 0) boss.tick();
  }
  expect(shots).toBe(500);
  const spent = 10_000_000 * 2 - anna!.player.gold - emma!.player.gold;
  expect(Math.abs(spent - 500_000 * (1 - paybackOf(2)))).toBeLessThan(3);
  const earned = anna!.heardOf(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD);
  expect(earned.length).toBeGreaterThan(20); // players get gold for their shots, and not only for the last one
  const [account] = anna!.heardOf(ClientCmd.WORLDBOSS_DEATH_ACCOUNT);
  expect(account?.bossWiners.map(({ userName }) => userName)).toEqual(['anna', 'emma']);
  expect(seaOf(emma!.table, world).find(mainId, 0)).toBeUndefined();
});

test('a drill wounds it like any shot, and what is left of the drill does not follow it', () => {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna', 2);
  const boss = worldBossOf(world, 2)!;
  const beast = () => seaOf(anna.table, world).swimmers.find(({ fishType }) => fishType === 29);
  for (; !beast(); clock.now += SECOND) boss.tick();
  clock.now += 2 * SECOND;
  const { chairId, multiple } = anna.seat;
  const { mainId } = beast()!;
  const { kept } = boss as unknown as { kept: { health: number; shots: object } };
  const full = kept.health;
  kept.health = 30 * multiple;
  winShots(anna.seat, anna.table, 206, multiple, clock.now);
  anna.ask(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: 7, bulletType: 3 });
  const ends = { bulletId: 7, chairId, catchFishItems: [{ mainId, subId: 0 }] };
  clock.now += 5 * SECOND;
  anna.ask(ClientCmd.GAMESERVER_CATCH_FISH, ends);
  expect(kept.health).toBe(29 * multiple);
  anna.ask(ClientCmd.DRILL_BULLET_REMOVE, ends);
  expect([anna.heardOf(ClientCmd.WORLDBOSS_DIE).length, kept]).toEqual([1, { health: full, shots: {} }]);
});
