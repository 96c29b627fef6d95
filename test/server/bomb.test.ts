// The rules of the server for bombs: each is paid when it falls, and wins what it is worth.
import { expect, test } from 'vitest';
import { lockFishes } from '#core/fish/prizeFish';
import { BOSSES } from '#core/fish/species';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType, Skill } from '#core/proto/enums';
import { equippedOf } from '#server/sea/equipped';
import { seaOf } from '#server/sea/sea';
import { isBonusFish } from '#server/tables/lottery';
import { NUKE_WORTH, WARHEADS } from '#server/tables/warheads';
import { Guest, openWorld } from '../helpers/gameServer';

const { SKILL_USE, GAMESERVER_BOMB_FISH, GAMESERVER_BOMB_FISH_OTHER, CANCEL_BOMB_EQUIPED_STATE } = ClientCmd;
const { GAMESERVER_CATCH_SPE_FISH, GAMESERVER_CATCH_SPE_FISH_OTHER } = ClientCmd;

const [BRONZE, SILVER] = WARHEADS;

/** A table in the second room, where Anna has two bronze warheads and a nuclear bomb. */
function sitDown() {
  const { world, clock } = openWorld({ balances: { [ITEM.gold]: 1e6 }, toured: true });
  const [anna, ben] = [new Guest(world, 'anna', 2), new Guest(world, 'ben', 2)];
  Object.assign(anna.player.saved, { payPointSum: 1e6 });
  Object.assign(anna.player.saved.items, { [ITEM.bronzeWarhead]: 2, [ITEM.nuke]: 1, [ITEM.diamond]: 0 });
  const sea = seaOf(anna.table, world);
  const prey = sea.swimmers.filter(({ mainId, subId }) => sea.find(mainId, subId));
  const isTarget = ({ fishType }: { fishType: number }) => lockFishes[2]!.includes(fishType);
  const drop = (bomb: object) => ({ bulletId: -110, bombx: 500, bomby: 300, ...bomb });
  return {
    world,
    clock,
    anna,
    ben,
    sea,
    prey,
    targets: prey.filter(isTarget),
    others: prey.filter((f) => !isTarget(f)),
    drop,
  };
}

const within = (worth: number, [low, high] = [0.5, 1.5]) => [worth * low!, worth * high!] as const;

test('a warhead takes one fish and pays for itself, half as much or half as much again', () => {
  const { anna, ben, sea, targets } = sitDown();
  const fish = targets.find(({ fishType }) => isBonusFish(2, fishType));
  anna.ask(SKILL_USE, { id: BRONZE.skill });
  expect(anna.player.count(BRONZE.item)).toBe(2);
  const { gold } = anna.player;
  const hit = anna.ask(GAMESERVER_BOMB_FISH, { skillId: SILVER.skill, catchFishItems: fish! });
  const { fishScore: won = 0, addToDrawPool = 0 } = hit.gameServerFishFishState!;
  const [low, high] = within(BRONZE.worth);
  expect(won + addToDrawPool).toBeGreaterThanOrEqual(low);
  expect(won + addToDrawPool).toBeLessThanOrEqual(high);
  expect(anna.ask(ClientCmd.DRAW_INFO, null)).toMatchObject({ value: addToDrawPool, killBonusFish: 1 });
  expect(hit).toMatchObject({ chairId: 0, skillId: BRONZE.skill, fishscore: gold + won });
  expect([anna.player.gold, anna.player.count(BRONZE.item), sea.find(fish!.mainId, fish!.subId)]).toEqual([
    gold + won,
    1,
    undefined,
  ]);
  expect(ben.heardOf(GAMESERVER_BOMB_FISH_OTHER)).toEqual([hit]);
  expect(anna.heardOf(ClientCmd.TREASURE_UPDATE_NOTIFY).at(-1)!.toolsChange).toMatchObject([
    { id: BRONZE.item, count: 1 },
  ]);

  // the bomb has fallen already, and the table is told that the cannon is empty
  expect(anna.refused(GAMESERVER_BOMB_FISH, { catchFishItems: targets[1] })).toBe('bomb_notReady');
  expect([anna, ben].map((guest) => guest.heardOf(CANCEL_BOMB_EQUIPED_STATE).length)).toEqual([1, 1]);
  expect(anna.player.gold).toBe(gold + won);
});

test('a warhead is spent on nothing but a fish that it can hit; one that was caught a moment ago still counts', () => {
  const { anna, sea, targets, others } = sitDown();
  anna.ask(SKILL_USE, { id: BRONZE.skill });
  for (const catchFishItems of [others[0]!, { mainId: 999_999, subId: 0 }, undefined]) {
    expect(anna.refused(GAMESERVER_BOMB_FISH, { catchFishItems })).toBe('bomb_missed');
  }
  expect([anna.player.count(BRONZE.item), equippedOf(anna.seat)?.skill.id]).toEqual([2, BRONZE.skill]);
  sea.strike(targets[0]!, true);
  anna.ask(GAMESERVER_BOMB_FISH, { catchFishItems: targets[0] });
  expect(anna.player.count(BRONZE.item)).toBe(1);
});

test('a bomb that is put away is not used up, and a bomb that the player no longer has cannot be fired', () => {
  const { world, anna, ben, targets } = sitDown();
  anna.ask(SKILL_USE, { id: Skill.nuke });
  const seats = new Guest(world, 'late', 2).heardOf(ClientCmd.GAME_SIT_DOWN_OTHER);
  expect(seats.map(({ bombSkill }) => bombSkill)).toEqual([Skill.nuke, '']);
  expect(anna.ask(CANCEL_BOMB_EQUIPED_STATE, null)).toMatchObject({ chairId: 0 });
  expect(ben.heardOf(CANCEL_BOMB_EQUIPED_STATE)).toMatchObject([{ chairId: 0 }]);
  expect([anna.player.count(ITEM.nuke), equippedOf(anna.seat)]).toEqual([1, undefined]);

  anna.ask(SKILL_USE, { id: BRONZE.skill });
  anna.player.trade({ [BRONZE.item]: -2 }); // the item is gone
  const { gold } = anna.player;
  expect(anna.refused(GAMESERVER_BOMB_FISH, { catchFishItems: targets[0] })).toBe('bomb_notReady');
  expect([anna.player.gold, equippedOf(anna.seat)]).toEqual([gold, undefined]);
});

test('a bomb takes what was agreed and nothing else, and a second one takes its place for all at the table', () => {
  const { anna, ben, prey, drop } = sitDown();
  anna.ask(SKILL_USE, { id: BRONZE.skill });
  anna.ask(SKILL_USE, { id: Skill.nuke });
  expect([anna, ben].map((guest) => guest.heardOf(CANCEL_BOMB_EQUIPED_STATE).length)).toEqual([1, 1]);
  // the player was not asked whether he would pay with diamonds
  anna.player.trade({ [ITEM.nuke]: -1, [ITEM.diamond]: 5000 });
  expect(anna.refused(GAMESERVER_CATCH_SPE_FISH, drop({ catchFishItems: prey }))).toBe('bomb_notReady');
  expect([anna.player.diamond, anna.player.count(BRONZE.item)]).toEqual([5000, 2]);
});

test('a nuclear bomb takes all ordinary fish around it, and pays as a whole', () => {
  const { clock, anna, ben, sea, prey, drop } = sitDown();
  expect(anna.refused(GAMESERVER_CATCH_SPE_FISH, drop({ catchFishItems: prey }))).toBe('bomb_notReady');
  anna.ask(SKILL_USE, { id: Skill.nuke });
  expect(anna.refused(GAMESERVER_CATCH_SPE_FISH, drop({}))).toBe('bomb_noFish');
  expect(equippedOf(anna.seat)?.skill.id).toBe(Skill.nuke);

  const boss = { mainId: sea.bring({ iFishType: BOSSES[0]!, position: 0 }), subId: 0 };
  clock.now += 100;
  const { gold } = anna.player;
  const odd = { bombx: -1e30, bomby: 1e30, catchFishItems: [...prey, ...prey, boss] };
  const reply = anna.ask(GAMESERVER_CATCH_SPE_FISH, drop(odd));
  // impossible places are limited, since the others see the bomb fly there
  expect(Math.hypot(reply.bombx, reply.bomby)).toBeLessThan(5000);
  const { nuclearScore = 0, catchFishItems = [] } = reply;
  const [low, high] = within(NUKE_WORTH, [0.49, 1.51]);
  const { value: pooled } = anna.ask(ClientCmd.DRAW_INFO, null);
  expect(nuclearScore + pooled).toBeGreaterThan(low);
  expect(nuclearScore + pooled).toBeLessThan(high);
  expect(pooled).toBeGreaterThan(0);
  expect(catchFishItems.reduce((sum, { fishScore = 0 }) => sum + fishScore, 0)).toBe(nuclearScore);
  expect([anna.player.gold, anna.player.count(ITEM.nuke)]).toEqual([gold + nuclearScore, 0]);
  expect(catchFishItems.length).toBeGreaterThan(10);
  expect(catchFishItems.every(({ catchFishItem: fish }) => !sea.find(fish!.mainId!, fish!.subId!))).toBe(true);
  expect(sea.find(boss.mainId, boss.subId)).toBeTruthy();
  expect(ben.heardOf(GAMESERVER_CATCH_SPE_FISH_OTHER)).toEqual([reply]);
  expect(anna.heardOf(ClientCmd.GAME_SERVER_LEVEL_UP)).toMatchObject([
    { sourceType: LevelUpSourceType.Nuclear_FishDie },
  ]);
});
