// Unlocking cannons at the table: the player pays the price that he has seen, and pays it once, however often he taps and
// whatever happens to the answer.

import { beforeAll, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { getJsonByFileName } from '#core/base/tables';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { probedViews } from '#engine/probe';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { BatteryUpLayer } from '#features/cannons/unlock/BatteryUpLayer';
import { NextCannon } from '#features/cannons/unlock/NextCannon';
import type { GuideStep } from '#features/guide/guideEvents';
import { SeatLayer } from '#scenes/table/seats/SeatLayer';
import { tap } from './engine/stage';
import { openGame, openServices, playTable } from './helpers/gameScene';
import { called, line, webAnswer } from './helpers/outside';
import { switchOff } from './helpers/scene';
import { OWN_ID, sent } from './helpers/table';

const { GAMESERVER_UNLOCK_CANNON: UNLOCK, GAMESERVER_UNLOCK_CANNON_LIST: LIST } = ClientCmd;
const { CHARGE_CANNON_DIRECTUP, ERROR_OR_EXCEPTION, GAMESERVER_FISHCHANGE_CANNON } = ClientCmd;
const DIAMOND = 100002;

const STEPS = [
  [70, 40, 15_000],
  [100, 50, 20_000],
  [150, 60, 25_000],
  [200, 80, 30_000],
  [300, 100, 40_000],
] as const;

/** The ladder of a player who has all cannons below `next`. */
const ladder = (next: number) => ({
  items: STEPS.map(([num, costDiamond, winGold]) => ({ num, costDiamond, winGold, status: num === next ? 1 : 0 })),
});

beforeAll(async () => {
  await openServices();
  for (const name of ['hall_mall', 'recharge_cannongift']) {
    const asked = getJsonByFileName(name); // the table of the pack that is offered before the ladder
    await called('loadConfForVersion').reply(JSON.stringify({ tableName: `${name}.csv`, tableText: '{}' }));
    await asked;
  }
});

/** The place of the switch for unlocking by itself, which is off unless a test is about that. */
const AUTOMATIC = 33;

async function sitDown({ diamonds = 200, next = 150, room = 2, guide = -1, off = [AUTOMATIC] } = {}) {
  switchOff(...off);
  PlayerData.setGuideData({ id: guide });
  await openGame(room);
  PlayerData.decode({ IsFirstRecharge: true });
  own(diamonds);
  if (sent(LIST).length) line().answer(LIST, ladder(next));
  await playTable(2.5);
  line().sent.length = 0;
}

const own = (diamonds: number) => PlayerData.decode({ score: 1000, toolsChange: [{ id: DIAMOND, count: diamonds }] });

const widget = () => stage.scene!.getBelow(NextCannon)!;
const find = (name: string) => stage.scene!.findBelow(name)!;
const words = (name: string) => (widget().node.findBelow(name) as Label).text;
const views = () => probedViews.names();
/** Taps the drawer, which is open while the player can pay. */
const tapDrawer = () => tap(find('button_batteryUpBoard').findBelow('content')!);
const unlocked = () => PlayerData.getUnLockedCannon();

async function answerUnlock(cannon: number, next: number) {
  line().answer(UNLOCK, { userid: OWN_ID, cannon });
  await playTable(0.1);
  line().answer(LIST, ladder(next));
  await playTable(0.1);
}

async function openLadder(next = 150) {
  PopLayerManager.popView(ViewConstantVals.changeBattery, ladder(next));
  await playTable(0.5);
  return stage.scene!.getBelow(BatteryUpLayer)!;
}

test.each([
  ['can just pay', 60, true, '60/60'],
  ['lacks a diamond', 59, false, '59/60'],
])('the drawer shows the next cannon to a player who %s', async (_, diamonds, isReady, percent) => {
  await sitDown({ diamonds });
  const { lockNode, unlockNode, node } = widget();
  expect([words('timeLabel'), words('percentLabel'), node.opacity]).toEqual(['150', percent, 255]);
  expect([lockNode.active, unlockNode.active]).toEqual([isReady, !isReady]);
  if (isReady) expect(words('sendGold')).toBe('25000');
});

test('without a cannon to unlock, neither the drawer nor its button is in the way', async () => {
  await sitDown({ next: 0 });
  expect(['button_batteryUpBoard', 'button_batteryUp'].map((name) => find(name).active)).toEqual([false, false]);
});

test('however often the player taps, he pays for one cannon, and gets its gold once', async () => {
  const gold: number[] = [];
  bus.on(ConstantVals.COLLECT_GOLD_ACT, (amount: number) => gold.push(amount), gold);
  await sitDown();
  tapDrawer();
  tapDrawer();
  await playTable(0.1);
  tapDrawer();
  await answerUnlock(150, 200);
  tapDrawer(); // this tap was meant for the cannon that has just been unlocked
  await playTable(0.1);
  expect([sent(UNLOCK).length, unlocked(), words('timeLabel'), gold]).toEqual([1, 150, '200', [25_000]]);
  await playTable(4); // the drawer comes back with the next change of the purse
  own(200);
  await playTable(1);
  tapDrawer();
  expect(sent(UNLOCK).length).toBe(2);
  bus.offTarget(gold);
});

test('after a refusal he may try again, at the same price', async () => {
  await sitDown();
  tapDrawer();
  await playTable(0.1);
  const { id } = line().sent.findLast(({ code }) => code === UNLOCK)!;
  line().tell(ERROR_OR_EXCEPTION, { errorcode: 99, cmd: UNLOCK, msg: 'no' }, id);
  await playTable(0.2);
  line().answer(LIST, ladder(150));
  await playTable(0.1);
  expect([unlocked(), words('timeLabel'), views()]).toEqual([100, '150', ['TipsLayer_1']]);
  PopLayerManager.closeView(ViewConstantVals.TipsLayer_1);
  await playTable(0.5);
  tapDrawer();
  expect(sent(UNLOCK).length).toBe(2);
});

test('when the answer is lost, nothing more is bought until the ladder has told how it ended, and the gold is told later', async () => {
  const gold: number[] = [];
  bus.on(ConstantVals.COLLECT_GOLD_ACT, (amount: number) => gold.push(amount), gold);
  await sitDown();
  tapDrawer();
  await playTable(12);
  tapDrawer();
  await playTable(0.1);
  expect([sent(UNLOCK).length, unlocked()]).toEqual([1, 100]);
  line().answer(LIST, ladder(200));
  await playTable(0.1);
  expect([unlocked(), words('timeLabel'), gold]).toEqual([150, '200', []]);
  tapDrawer();
  expect(sent(UNLOCK).length).toBe(2);
  await answerUnlock(200, 300);
  await playTable(5);
  await webAnswer(UNLOCK, { userid: OWN_ID, cannon: 150 });
  await playTable(0.1);
  expect([unlocked(), gold]).toEqual([200, [30_000, 25_000]]);
  bus.offTarget(gold);
});

test.each([
  ['a cannon that was bought outright', CHARGE_CANNON_DIRECTUP, { userid: OWN_ID, directUp: true }, 300, []],
  ["another player's cannon", UNLOCK, { userid: OWN_ID + 1 }, 100, ['changeBattery']],
] as const)('%s brings no gold', async (_, cmd, whose, cannon, open) => {
  const gold: number[] = [];
  bus.on(ConstantVals.COLLECT_GOLD_ACT, (amount: number) => gold.push(amount), gold);
  await sitDown();
  await openLadder();
  line().tell(cmd, { ...whose, cannon: 300 });
  await playTable(0.5);
  expect([unlocked(), gold, views()]).toEqual([cannon, [], open]);
  expect(sent(LIST).length).toBe(cannon === 300 ? 1 : 0);
  bus.offTarget(gold);
});

test.each<[string, diamonds: number, guide: number, cannon: number, off: number[], times: number]>([
  ['once he can pay', 60, -1, 100, [], 1],
  ['not for who lacks a diamond', 59, -1, 100, [], 0],
  ['not before the tour has come so far', 60, 21, 100, [], 0],
  ['not when it is a large one', 60, -1, 1000, [], 0],
  ['not where that is switched off', 60, -1, 100, [AUTOMATIC], 0],
])('a cannon unlocks itself after ten seconds: %s', async (_, diamonds, guide, cannon, off, times) => {
  await sitDown({ diamonds: 0, off });
  PlayerData.setGuideData({ id: guide });
  PlayerData.decode({ unlockedCannon: cannon });
  own(diamonds);
  await playTable(9.5);
  expect(sent(UNLOCK)).toEqual([]);
  await playTable(1);
  expect(sent(UNLOCK).length).toBe(times);
  await playTable(25); // if it was refused or lost, it is not tried again by itself
  expect(sent(UNLOCK).length).toBe(times);
});

test('the tour leads him to his first cannon, and on from there', async () => {
  const steps: GuideStep[] = [];
  const closed: number[] = [];
  bus.on(ConstantVals.GUIDE_EVENT, (step: GuideStep) => steps.push(step), steps);
  bus.on(ConstantVals.GUIDE_EVENT_CLOSE, (id: number) => closed.push(id), steps);
  await sitDown({ room: 1, guide: 5 });
  expect([steps, find('button_batteryUpBoard').active]).toEqual([[], false]);
  PlayerData.setGuideData({ id: 8 });
  await playTable(0.1);
  line().answer(LIST, ladder(150));
  await playTable(0.1);
  expect([steps.at(-1)?.id, steps.at(-1)?.highlightNode === find('button_batteryUpBoard')]).toEqual([8, true]);
  steps.at(-1)!.goFunc();
  await playTable(0.1);
  await answerUnlock(150, 200);
  expect([sent(UNLOCK).length, unlocked(), closed]).toEqual([1, 150, [8]]);
  PlayerData.setGuideData({ id: 9 });
  await answerUnlock(150, 200);
  steps.at(-1)!.goFunc();
  expect([steps.at(-1)!.id, closed]).toEqual([9, [8, 9]]);
  bus.offTarget(steps);
});

test('an offer waits for the next table when a room has just opened', async () => {
  await sitDown();
  class RoomGuide extends Component {
    checkPopNewScene = () => 3;
  }
  stage.scene!.find('Canvas')!.addComponent(new RoomGuide());
  tapDrawer();
  await playTable(0.1);
  await answerUnlock(150, 200);
  expect(GameUtil.instance.cannon).toBe(150);
  GameUtil.instance.cannon = -1;
});

// ── the ladder ──

test('the ladder shows what he has, what comes next, and keeps the rest secret', async () => {
  await sitDown();
  const view = await openLadder();
  expect(fireStops.any).toBe(true);
  const shown = (list: readonly { active: boolean }[]) => list.map(({ active }) => active);
  expect(view.multipleList.map(({ text }) => text)).toEqual(['70', '100', '150', '200', '300']);
  expect(shown(view.checkList)).toEqual([true, true, false, false, false]);
  expect(view.lockList.map(({ active, text }) => active && text)).toEqual([false, false, '60', '???', '???']);
  expect(view.btnList.map(({ interactable }) => interactable)).toEqual([false, false, true, false, false]);
  for (const { node } of view.btnList) tap(node);
  tap(view.btnList[2]!.node);
  await playTable(0.1);
  expect(sent(UNLOCK).length).toBe(1);
  await answerUnlock(150, 200);
  await playTable(0.5);
  expect([views(), fireStops.any]).toEqual([[], false]);
});

test.each([
  ['leads to the pack that is offered before the ladder', 900, ['BatteryGiftLayer']],
  ['leads nowhere, if it is large', 1000, []],
])('the lock of a cannon %s', async (_, cannon, open) => {
  await sitDown();
  line().tell(GAMESERVER_FISHCHANGE_CANNON, { issucc: true, chartid: 1, cannon });
  await playTable(0.1);
  tap(stage.scene!.getBelow(SeatLayer)!.cannonOf(1)!.lockedIcon);
  await playTable(0.5);
  expect(views()).toEqual(open);
});

test('a player who cannot pay is led to the ladder, and from there to the mall', async () => {
  await resources.load(ViewConstantVals.ShopLayer.path);
  await sitDown({ diamonds: 59 });
  bus.emit(ConstantVals.POP_CHANGE_BATTERY);
  await playTable(0.5);
  tap(find('BatteryGiftLayer').findBelow('close')!); // the pack is offered first
  await playTable(0.5);
  expect(views()).toEqual(['changeBattery']);
  tap(stage.scene!.getBelow(BatteryUpLayer)!.btnList[2]!.node);
  await playTable(0.5);
  expect([sent(UNLOCK), views()]).toEqual([[], ['ShopLayer']]);
  await called(String(ClientCmd.HALL_MALL)).break(); // the offer loads its table
});

test('with a cannon that no pack exceeds, nothing is offered on the way to the ladder', async () => {
  await sitDown({ diamonds: 59 });
  PlayerData.decode({ unlockedCannon: 5000 });
  bus.emit(ConstantVals.POP_CHANGE_BATTERY);
  await playTable(0.5);
  expect(views()).toEqual(['changeBattery']);
});

test("when the ladder closes, the player's multiple goes back to one that he has unlocked", async () => {
  await sitDown();
  line().tell(GAMESERVER_FISHCHANGE_CANNON, { issucc: true, chartid: 1, cannon: 150 });
  await playTable(0.1);
  await openLadder();
  tap(find('changeBattery').findBelow('close')!);
  await playTable(0.5);
  expect([views(), sent(GAMESERVER_FISHCHANGE_CANNON)]).toMatchObject([[], [{ addCannon: false }]]);
});
