// The machine's clock can be set back, and the machine can sleep. Players at a table must not feel either.
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { worldBosses } from '#server/sea/worldBoss';
import { SKILL } from '#server/tables/skills';
import { Guest, openWorld } from '../helpers/gameServer';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

test('a clock that is set back stops neither cannons nor skills, and gives no day twice', () => {
  const { world, clock } = openWorld({ luck: 0, balances: { [ITEM.gold]: 1e6, [ITEM.lock]: 9 } });
  clock.now = Date.UTC(2026, 11, 23, 16); // midnight where the players are
  const anna = new Guest(world, 'anna');
  const shoot = () => anna.refused(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: 1 });
  const lock = () => anna.ask(ClientCmd.SKILL_USE, { id: SKILL.lock }).status;
  const gift = () => anna.refused(ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET, null);
  const before = [shoot(), lock(), gift()];
  clock.now -= 10 * MINUTE;
  expect([shoot(), gift()]).toEqual([undefined, 'dailyGift_early']);
  clock.now += MINUTE;
  expect([shoot(), lock()]).toEqual(before.slice(0, 2));
});

test('a machine that has slept for a night finds one world boss, not all that it has missed', () => {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna', 2);
  const boss = worldBosses(world).find(({ room }) => room === anna.table.roomType)!;
  const warnings = () => anna.heardOf(ClientCmd.BOSSFISH_OUT_PREWARN).filter(({ warnType }) => warnType === 1).length;
  const run = (time: number) => {
    for (let passed = 0; passed < time; passed += SECOND / 2) {
      clock.now += SECOND / 2;
      boss.tick();
    }
  };
  clock.now += 8 * 60 * MINUTE;
  run(MINUTE);
  expect(warnings()).toBeLessThanOrEqual(1);
  run(20 * MINUTE);
  expect(warnings()).toBe(1);
});
