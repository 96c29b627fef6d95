// The tour, played with the real server by a player who does what the screen says. It always leads to its end, whatever
// happens.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType } from '#core/proto/enums';
import type { AnswerFields } from '#core/proto/messages';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { probedViews } from '#engine/probe';
import { stage } from '#engine/stage';
import { GuideLogic } from '#features/guide/GuideLogic';
import { GuideTrigger } from '#features/guide/GuideTrigger';
import { hintAt } from '#features/guide/GuideTriggerLogic';
import { guideEventTrigger, triggerEventClose } from '#features/guide/guideEvents';
import { LotteryDrawer } from '#scenes/table/panel/LotteryDrawer';
import { LotteryAwardAnimation } from '#scenes/table/prizePool/LotteryAwardAnimation';
import { seaOf } from '#server/sea/sea';
import { isBonusFish } from '#server/tables/lottery';
import { tap } from './engine/stage';
import { openGame, openServices, playTable } from './helpers/gameScene';
import { Guest, openWorld } from './helpers/gameServer';
import { line } from './helpers/outside';
import { connect } from './helpers/realServer';

const { GAMESERVER_FISHFIRE, GAMESERVER_CATCH_FISH } = ClientCmd;
const SEA = { x: 420, y: 360 };
const OVER = 22;
/** The step that stands in the window of the prize pool: who comes back opens that again. */
const AT_THE_POOL = 15;
const LESSONS = ['XS_10001', 'XS_10002', 'XS_10003', 'XS_10004'];

beforeAll(async () => {
  await openServices();
});

let game: ReturnType<typeof openWorld>;
let anna: Guest;
let serve: () => Promise<void>;
let shots = 0;

beforeEach(() => {
  game = openWorld({ luck: 1 });
  anna = new Guest(game.world, 'anna');
  serve = connect(game.world, anna);
  PlayerData.setGuideData({ id: 3 });
  PlayerData.setModuleData('');
  PlayerData.setTriggerData('');
});

const step = () => PlayerData.getGuideId();
const shown = () => stage.scene?.getBelow(GuideLogic);

async function live(seconds: number) {
  for (let left = seconds; left > 0; left -= 0.5) {
    await serve();
    await playTable(0.5);
  }
}

async function comeIn() {
  await openGame(1, [], { seat: { chairId: anna.seat.chairId, nowCannoon: anna.seat.multiple } });
  PlayerData.decode({ ...anna.player.treasure(Object.keys(anna.player.saved.items).map(Number)) } as never);
  PlayerData.decode({ unlockedCannon: anna.player.saved.unlockedCannon });
  await live(1);
}

/** Lets the player catch a bonus fish, which also counts for the prize draw. */
function catchFish() {
  const sea = seaOf(anna.table, game.world);
  const isPrey = ({ fishType }: { fishType: number }) => isBonusFish(1, fishType);
  while (!sea.swimmers.some(isPrey)) sea.step(20);
  const { mainId, subId } = sea.swimmers.find(isPrey)!;
  game.clock.now += 1000;
  const bulletId = ++shots;
  anna.ask(GAMESERVER_FISHFIRE, { bulletId });
  const shot = { bulletId, chairId: anna.seat.chairId, catchFishItems: [{ mainId, subId }] };
  line().tell(
    GAMESERVER_CATCH_FISH,
    anna.ask(GAMESERVER_CATCH_FISH, shot) as AnswerFields<typeof GAMESERVER_CATCH_FISH>,
  );
}

/** What he chooses when he may see the shop. */
let choice = 'giftShopBtn';

function tapStep({ goNode, groupNode5, guideNode2 }: GuideLogic) {
  if (goNode.live) tap(goNode);
  else if (groupNode5.live) tap(groupNode5.findBelow(choice)!);
  else tap(guideNode2.live ? guideNode2.toWorld(0, 0) : SEA);
}

/** Looks at the screen once, and does what the step there asks for. */
async function follow() {
  const view = shown();
  const draw = stage.scene?.getBelow(LotteryAwardAnimation);
  if (view) {
    tapStep(view);
  } else if (draw) {
    draw.openItem(draw.cardList[0]!);
  } else if (!PopLayerManager.isAnyOpen()) {
    if (step() === AT_THE_POOL) stage.scene!.getBelow(LotteryDrawer)!.touchStart();
    tap(SEA);
    catchFish();
  }
  await live(1);
}

test('a player who leaves during every step goes on where he was, and gets each award once', async () => {
  const steps = new Set<number>();
  bus.on(ConstantVals.GUIDE_EVENT_ID, (id) => steps.add(Number(id)), steps);
  await comeIn();
  const left = new Set([step()]);
  for (let turn = 0; turn < 120 && step() !== OVER; turn++) {
    await follow();
    if (left.has(step())) continue;
    left.add(step());
    await comeIn();
  }
  bus.offTarget(steps);
  expect([...steps].sort((a, b) => a - b)).toEqual(Array.from({ length: 19 }, (_, i) => i + 4));
  expect(anna.player.keep('tableTask', () => ({ lessons: [] })).lessons).toEqual(LESSONS);
});

test('a reward that was claimed before the step could be saved does not hold up the tour', async () => {
  await comeIn();
  for (let turn = 0; turn < 60 && step() < 8; turn++) await follow();
  PlayerData.setGuideData({ id: 6 });
  await comeIn();
  expect(step()).toBe(8);
});

test('who would rather play on than see the shop learns the rest, too', async () => {
  choice = 'playOnBtn';
  await comeIn();
  for (let turn = 0; turn < 120 && step() !== OVER; turn++) await follow();
  choice = 'giftShopBtn';
  expect(anna.player.keep('tableTask', () => ({ lessons: [] })).lessons).toEqual(LESSONS);
});

test('a player who skips the tour sees no further steps', async () => {
  await comeIn();
  await live(0.5);
  tap(shown()!.jumpNode);
  await live(12);
  expect([step(), shown(), anna.player.keep('tour', () => ({ step: '' })).step]).toEqual([-1, undefined, '-1']);
});

test('a game for a prize is played to its end before the tour goes on', async () => {
  await comeIn();
  shown()!.node.destroy();
  PlayerData.setGuideData({ id: 3 });
  let end = () => {};
  void turns.take(() => new Promise<void>((over) => (end = over)), true);
  guideEventTrigger({ id: 3, goFunc: () => {} });
  await playTable(1);
  expect(shown()).toBeUndefined();
  end();
  await playTable(0.5);
  expect(shown()?.goNode.live).toBe(true);
});

test('a new level is shown when the step that covers the table has gone', async () => {
  await comeIn();
  const awards = [{ id: 100002, count: 3 }];
  const news = { userid: PlayerData.userId, newLevel: 2, sourceType: LevelUpSourceType.Normal_FishDie, awards };
  line().tell(ClientCmd.GAME_SERVER_LEVEL_UP, news);
  await playTable(1);
  expect([!!shown(), probedViews.names()]).toEqual([true, []]);
  tap(shown()!.goNode);
  await playTable(0.5);
  expect([!!shown(), probedViews.names()]).toEqual([false, ['LevelExpLayer']]);
  tap(SEA);
  await playTable(2);
  tap(SEA);
  await playTable(1);
  expect([!!shown(), probedViews.names()]).toEqual([true, []]);
});

/** Shows a step at a control that does nothing when it is tapped. */
async function pointAt(id: number, goFunc = vi.fn()) {
  await comeIn();
  shown()?.node.destroy();
  const highlightNode = stage.scene!.find('Canvas')!.put(new Node());
  highlightNode.setSize(60, 60);
  const beside = stage.scene!.find('Canvas')!.put(new Node()).at(200, 0);
  beside.setSize(60, 60);
  guideEventTrigger({ id, highlightNode, highNodeList: [beside], goFunc });
  expect(shown()!.maskNode.live).toBe(true);
  await playTable(0.5);
  return { highlightNode, beside, goFunc };
}

test('a step waits until a pop-up has closed, also the one that leads to the shop', async () => {
  await comeIn();
  shown()!.node.destroy();
  PlayerData.setGuideData({ id: 16 });
  PopLayerManager.popView(ViewConstantVals.TipsLayer_1, ['?']);
  await playTable(0.5);
  guideEventTrigger({ id: 22, goFunc: () => {} });
  expect(shown()).toBeUndefined();
  PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);
  await playTable(1);
  expect(shown()?.groupNode5.live).toBe(true);
});

test('only taps on what shines lead on, and the step goes with the control that it points at', async () => {
  PlayerData.setGuideData({ id: -1 });
  const { highlightNode, beside, goFunc } = await pointAt(12);
  for (const [place, times] of [
    [{ x: 100, y: 100 }, 0],
    [highlightNode, 1],
    [beside, 2],
  ] as const) {
    tap(place);
    expect(goFunc).toHaveBeenCalledTimes(times);
  }
  highlightNode.active = false;
  await playTable(0.1);
  expect(shown()).toBeUndefined();
});

test('each room is offered once, and one that opens during an offer has its turn afterwards', async () => {
  const { GuideNewRoom } = ViewConstantVals;
  PlayerData.setGuideData({ id: -1 });
  room.roomInfoResp = {} as never;
  await comeIn();
  PlayerData.decode({ unlockedCannon: 500 });
  const offerAt = async (gold: number) => {
    PlayerData.decode({ score: gold, toolsChange: [] });
    bus.emit(ConstantVals.UPDATE_VIEW_SCORE, gold);
    await playTable(0.5);
    return [PopLayerManager.isPopLayerExists(GuideNewRoom), PlayerData.getTriggerData()];
  };
  expect(await offerAt(300_000)).toEqual([true, '20003|20004']);
  expect(await offerAt(500_000)).toEqual([true, '20003|20004']);
  PopLayerManager.closeView(GuideNewRoom);
  await playTable(1);
  expect(await offerAt(500_000)).toEqual([true, '20003|20004|20005']);
  PopLayerManager.closeView(GuideNewRoom);
  await playTable(1);
  expect(await offerAt(600_000)).toEqual([false, '20003|20004|20005']);
});

test('a hint is shown until its control is used, and none that was there then comes again', async () => {
  const CLAIM = 20001;
  const CHEST = 20002;
  PlayerData.setGuideData({ id: -1 });
  await comeIn();
  const [claim, chest] = [0, 0].map(() => stage.scene!.find('Canvas')!.put(new Node()));
  const hints = async () => {
    hintAt(claim!, CLAIM, true);
    if (chest!.isValid) hintAt(chest!, CHEST, true);
    await playTable(0.1);
    return [claim, chest].map((node) => !!node?.isValid && !!node.getBelow(GuideTrigger));
  };
  expect(await hints()).toEqual([true, true]);
  triggerEventClose(CLAIM);
  expect([await hints(), PlayerData.getTriggerData()]).toEqual([[false, true], '20001|20002']);
  chest!.destroy();
  expect([await hints(), PlayerData.getTriggerData()]).toEqual([[false, false], '20001|20002']);
});
