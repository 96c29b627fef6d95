// The rules of the server for skills: who may use which, what they cost, and what the table is told.

import { copyFileSync, mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { isKnown } from '#core/fish/looks';
import { isBoss } from '#core/fish/species';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Skill } from '#core/proto/enums';
import { pay } from '#server/features/account/profile';
import { favourOf } from '#server/sea/favour';
import { seaOf } from '#server/sea/sea';
import { skillRow } from '#server/tables/skills';
import { Guest, openWorld } from '../helpers/gameServer';

const { SKILL_USE, GAMESERVER_FISHFIRE, GAMESERVER_USE_SKILL_OTHER } = ClientCmd;
// the server's answers
const STARTED = 6;
const TOO_EARLY = 4;
/** The room in which piranhas live. */
const ABYSS = 4;

interface Wealth {
  readonly items?: Readonly<Record<number, number>>;
  readonly room?: number;
  readonly paid?: number;
  readonly cannon?: number;
}

function sitDown({ items = {}, room = 1, paid = 1e6, cannon = 3000 }: Wealth = {}) {
  const { world, clock } = openWorld({ luck: 0, balances: { [ITEM.gold]: 1e6 } });
  const [anna, ben] = [new Guest(world, 'anna', room), new Guest(world, 'ben', room)];
  Object.assign(anna.player.saved, { payPointSum: paid, unlockedCannon: cannon });
  const none = Object.fromEntries(Object.keys(anna.player.saved.items).map((item) => [item, 0]));
  Object.assign(anna.player.saved.items, none, { [ITEM.gold]: 1e6 }, items);
  const use = (id: string) => anna.ask(SKILL_USE, { id }).status;
  const pass = (seconds: number) => {
    clock.now += seconds * 1000;
    seaOf(anna.table, world);
  };
  return { world, anna, ben, use, pass, sea: seaOf(anna.table, world) };
}

test('a use takes its item, then diamonds; the others are told, and the skill rests', () => {
  const { anna, ben, use, pass } = sitDown({ items: { [ITEM.lock]: 1, [ITEM.diamond]: 3 } });
  const left = () => [anna.player.count(ITEM.lock), anna.player.diamond];
  expect([use(Skill.lock), left()]).toEqual([STARTED, [0, 3]]);
  expect(ben.heardOf(GAMESERVER_USE_SKILL_OTHER)).toMatchObject([{ id: Skill.lock, chairId: 0 }]);
  pass(skillRow(Skill.lock)!.cd - 1);
  expect([use(Skill.lock), left()]).toEqual([TOO_EARLY, [0, 3]]);
  pass(1);
  expect([use(Skill.lock), left()]).toEqual([STARTED, [0, 1]]);
  pass(60);
  expect([anna.refused(SKILL_USE, { id: Skill.lock }), left()]).toEqual(['common_notEnough', [0, 1]]);
});

test.each<[string, string, Wealth, words: string]>([
  ['in a room without it', Skill.horn, { items: { [ITEM.horn]: 1 } }, 'lamp_Error'],
  ['below its rank', Skill.crazy, { items: { [ITEM.rage]: 1 }, paid: 0 }, 'BulletItem_wrong3'],
  ['for diamonds with a small cannon', Skill.crazy, { items: { [ITEM.diamond]: 99 }, cannon: 50 }, 'BulletItem_wrong'],
  ['that nobody knows', 'toString', {}, 'lamp_Error'],
  ['without a warhead', '106', {}, 'common_notEnough'],
])('the server refuses a skill %s', (_, id, wealth, words) => {
  const { anna, ben } = sitDown(wealth);
  const before = { ...anna.player.saved.items };
  expect(anna.refused(SKILL_USE, { id })).toBe(words);
  expect([anna.player.saved.items, ben.heardOf(GAMESERVER_USE_SKILL_OTHER)]).toEqual([before, []]);
});

test('warheads are paid when they fall; one keeps all others busy for a while', () => {
  const { anna, use, pass } = sitDown({ items: { [ITEM.bronzeWarhead]: 1, [ITEM.silverWarhead]: 1 } });
  expect([use('106'), anna.player.count(ITEM.bronzeWarhead), use('107')]).toEqual([STARTED, 1, TOO_EARLY]);
  pass(5);
  expect(use('107')).toBe(STARTED);
});

test('crazy fire lets off two or four shots as one, and pays for them, while it runs; later ones count as plain', () => {
  const { anna, ben, use, pass } = sitDown({ items: { [ITEM.rage]: 1 } });
  /** What the shots cost, in plain ones. */
  const costs = (...multiples: number[]) =>
    multiples.map((multiple) => {
      const { gold } = anna.player;
      anna.ask(GAMESERVER_FISHFIRE, { bulletId: 1, multiple });
      return (gold - anna.player.gold) / anna.seat.multiple;
    });
  expect(costs(2, -1)).toEqual([1, 1]);
  use(Skill.crazy);
  expect(costs(2, 4, 3)).toEqual([2, 4, 1]);
  anna.ask(GAMESERVER_FISHFIRE, { bulletId: 2 });
  expect(ben.heardOf(ClientCmd.GAMESERVER_FISHFIREOTHER).map((shot) => shot.isKuangBaoBullet)).toEqual([
    false,
    false,
    true,
    true,
    false,
    false,
  ]);
  pass(skillRow(Skill.crazy)!.cd + 3);
  expect(costs(4)).toEqual([1]); // he heard late that it had begun, so it lasts longer on his screen
});

test('lock, crazy fire and the highest VIP levels raise the chance a little; from VIP 5 on, a lock slows its fish', () => {
  const { anna, ben, world, use, pass, sea } = sitDown({ items: { [ITEM.lock]: 9, [ITEM.rage]: 1 } }); // VIP 9
  const { now } = world;
  const odds = () => Math.round(favourOf(anna.seat, now()) * 100);
  expect([favourOf(ben.seat, now()), odds()]).toEqual([1, 103]);
  use(Skill.lock);
  expect(odds()).toBe(105);

  const target = sea.swimmers.find(({ fishType, start }) => !isBoss(fishType) && start < sea.frame)!;
  const { mainId, subId, end } = target;
  const shoot = (bulletId: number) => anna.ask(GAMESERVER_FISHFIRE, { bulletId, mainId, subId }).slows;
  expect([shoot(1), shoot(2), target.end - end]).toEqual([true, true, 10]); // half a second more, and only once
  expect(ben.heardOf(ClientCmd.GAMESERVER_FISHFIREOTHER).at(-1)!.slows).toBe(true);

  use(Skill.crazy);
  expect(odds()).toBe(108);
  pass(30);
  expect([odds(), shoot(3)]).toEqual([103, false]);
});

test('a freeze holds the sea for everybody, and lets it go again', () => {
  const { anna, world, use, pass, sea } = sitDown({ items: { [ITEM.freeze]: 1 } });
  const [longest] = [...sea.swimmers].sort((a, b) => b.end - a.end);
  const end = longest!.end;
  use(Skill.freeze);
  expect(longest!.end - end).toBe(skillRow(Skill.freeze)!.cd * 20 + 1);
  pass(1);
  const { syncFisItemProtos } = new Guest(world, 'late').ask(ClientCmd.GAMESERVER_SYNCFISH, null);
  const told = syncFisItemProtos!.find(({ fishItemProto }) => fishItemProto?.iMainID === longest!.mainId)!;
  expect(told.pushEndFrame! - told.pushFrame!).toBe(201);
  expect(anna.table.seats.length).toBe(3);
});

test('the lamp brings a golden fish', () => {
  const { ben, use } = sitDown({ room: ABYSS, items: { [ITEM.lamp]: 1 } });
  use(Skill.lamp);
  expect(ben.heardOf(ClientCmd.GAMESERVER_CALL_SD_FISH)).toMatchObject([{ charId: 0, fishItemProtos: [{}] }]);
});

test.each([
  ['comes back when a tide takes its fish after ten seconds', 10, 1],
  ['has done its work when the fish has had its time', 50, 0],
])('a lamp %s', (_, before, left) => {
  const { anna, use, pass, sea } = sitDown({ items: { [ITEM.lamp]: 1 } });
  while (sea.nextTide - sea.frame > before * 20) pass(1);
  use(Skill.lamp);
  expect(anna.player.count(ITEM.lamp)).toBe(0);
  pass(before + 1);
  const tides = anna.heard.filter(({ cmd }) => cmd === ClientCmd.GAMESERVER_FISHARRAY_COMING);
  expect([tides.length, anna.player.count(ITEM.lamp)]).toEqual([1, left]);
  const told = anna.heardOf(ClientCmd.TREASURE_UPDATE_NOTIFY).flatMap(({ toolsChange }) => toolsChange);
  expect(told.filter(({ id }) => id === ITEM.lamp)).toMatchObject(left ? [{ count: left }] : []);
  // if the server dies now, it must not pay the skill back again
  if (left) expect(anna.player.saved.features.calls).toEqual({ open: [] });
});

test('diamonds that have paid for a lamp were not spent if a tide takes its fish', () => {
  const { anna, use, pass, sea } = sitDown({ items: { [ITEM.diamond]: 10 } });
  while (sea.nextTide - sea.frame > 200) pass(1);
  use(Skill.lamp);
  expect([anna.player.diamond, anna.spent]).toEqual([0, 10]);
  pass(11);
  expect([anna.player.diamond, anna.spent]).toEqual([10, 0]);
});

test.runIf(isKnown(3))('diamonds blow the horn only from the VIP level on that may buy one', () => {
  const { anna, use } = sitDown({ room: ABYSS, items: { [ITEM.diamond]: 99 }, paid: 600 });
  expect(anna.refused(SKILL_USE, { id: Skill.horn })).toBe('common_notEnough');
  pay(anna.player, 400, 'SC_01');
  const offer = anna.heardOf(ClientCmd.SKILL_STATUS_LIST)[0]?.items.find(({ id }) => id === Skill.horn);
  expect([offer?.itemSecondCost, use(Skill.horn), anna.player.diamond]).toEqual([`${ITEM.diamond},50`, STARTED, 49]);
});

test.runIf(isKnown(3))('the horn brings one piranha at a time', () => {
  const { anna, use, pass, sea } = sitDown({ room: ABYSS, items: { [ITEM.horn]: 2 } });
  use(Skill.horn);
  pass(4);
  const piranhas = () => sea.swimmers.filter(({ fishType }) => fishType === 3).length;
  expect([piranhas(), sea.hasPiranha]).toEqual([0, true]);
  pass(2);
  expect(piranhas()).toBe(1);
  pass(60);
  expect([anna.refused(SKILL_USE, { id: Skill.horn }), anna.player.count(ITEM.horn)]).toEqual(['piranha_popUp8', 1]);
  for (const seconds of [100, 100]) pass(seconds);
  expect(sea.hasPiranha).toBe(false);
});

test.each([
  ['while the piranha swims', 0, 1],
  ['after it has been caught', 1, 0],
])('if the server dies %s, a blown horn is given back unless its piranha was caught', (_, luck, back) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const folder = mkdtempSync(join(tmpdir(), 'gunners-'));
  const [save, atDeath] = [join(folder, 'save'), join(folder, 'atDeath')];
  const options = { vip: 4, cannon: 3000, balances: { [ITEM.gold]: 1e6, [ITEM.horn]: 2 } };
  const { world, clock } = openWorld({ ...options, save });
  const anna = new Guest(world, 'anna', ABYSS);
  anna.ask(SKILL_USE, { id: Skill.horn });
  clock.now += 30_000;
  const sea = seaOf(anna.table, world);
  if (luck) for (const fish of sea.swimmers) sea.strike(fish, true);
  vi.advanceTimersByTime(1000);
  world.accounts.save();
  copyFileSync(save, atDeath);
  world.close();

  const next = openWorld({ ...options, save: atDeath }).world;
  const player = next.accounts.named('anna')!;
  for (let visit = 0; visit < 2; visit++) {
    const { session } = new Guest(next, `line${visit}`);
    session.player = player; // the account was passed on to her
    for (const one of next.features) one.welcome?.(session, next);
  }
  expect(player.count(ITEM.horn)).toBe(1 + back);
  next.close();
});
