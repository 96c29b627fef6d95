// The letter and the window for returning players, with the real rules of the server.

import { create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Status } from '#core/base/status';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { UserProfileRespSchema } from '#core/proto/schema';
import type { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { ActCellBase } from '#features/activities/ActCellBase';
import type { Stage } from '#features/activities/ActivityPage';
import { Act201 } from '#features/comeback/Act201';
import { Act202 } from '#features/comeback/Act202';
import { offersOf } from '#features/comeback/Act203';
import { ComebackGift, timeLeft } from '#features/comeback/ComebackGift';
import { ComebackLetterLayer } from '#features/comeback/ComebackLetterLayer';
import { noteComeback } from '#features/comeback/noteComeback';
import { setTasks } from '#features/tasks/NewTaskConf';
import { HALL_MALL_TABLE } from '#server/tables/shop';
import { TASK_TABLE } from '#server/tables/tasks';
import { Guest, openWorld } from './helpers/gameServer';
import { clock, holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const { OLD_PLAYER_EMAILER, OLD_PLAYER_RETURN, ACTIVITY_ONLY_REWARD: CLAIM } = ClientCmd;
const asked: ClientCmd[] = [];
const DAY = 86400_000;
let anna: Guest;
/** The clock of the server. */
let day: { now: number };
let content: Node;

beforeAll(async () => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  setTasks(TASK_TABLE as never);
  const pages = [201, 202, 203].map((type) => `hall/activity/act${type}/ActNode${type}`);
  const { ComebackLetterLayer: letter, ComebackGiftLayer: gifts, CongratulationsLayer: rewards } = views;
  await resources.loadAll([letter.path, gifts.path, rewards.path, ...pages]);
  senders.web = (cmd, fields, answered, failed) => {
    asked.push(cmd);
    void Promise.resolve().then(() => {
      try {
        answered?.(anna.ask(cmd, fields as never) as never);
      } catch {
        failed?.();
      }
    });
  };
});
beforeEach(async () => {
  content = await openScene();
  const { world, clock } = openWorld();
  day = clock;
  anna = new Guest(world, 'anna');
  clock.now += 20 * DAY;
  anna.comeIn();
  PlayerData.decode({ returnGiftTime: 100_000 });
  asked.length = 0;
});

function the<C extends Component>(type: abstract new (...args: never[]) => C): C {
  let found: C | undefined;
  content.walk((node) => void (found ??= node.get(type)));
  return found!;
}

async function openLetter() {
  PopLayerManager.popView(views.ComebackLetterLayer);
  await playScene(0.3);
  const letter = the(ComebackLetterLayer);
  letter.bgBtn.onLoad();
  expect(letter.bgBtn.interactable).toBe(false); // the letter is still falling
  await playScene(2);
  letter.bgBtn.click();
  await playScene(6);
}

test('the profile says for how long the gifts of a returning player remain', () => {
  const left = (ext: string) => {
    const redpoints = [{ type: 'RD_IsOldPlayerSystem', red: true, ext }];
    noteComeback(create(UserProfileRespSchema, { redPointResp: { redpoints } }));
    return PlayerData.getReturnGiftTime();
  };
  expect([left('{"countdownTime":"60","status":0}'), left('no JSON')]).toEqual([60, 0]);
});

test('a touch opens the letter, which leads to the gifts and is read for good', async () => {
  await openLetter();
  const commands = asked.filter((cmd) => cmd === OLD_PLAYER_EMAILER || cmd === OLD_PLAYER_RETURN);
  expect([commands, !!the(ComebackLetterLayer)]).toEqual([[OLD_PLAYER_EMAILER, OLD_PLAYER_RETURN], false]);
  const { leftBtns } = the(ComebackGift);
  expect(Object.entries(leftBtns).map(([type, { isChecked }]) => [type, isChecked])).toEqual([
    ['201', true],
    ['202', false],
    ['203', false],
  ]);
});

test('a letter whose gifts cannot be had leaves the hall free', async () => {
  day.now += 8 * DAY;
  await openLetter();
  PopLayerManager.closeView(views.TipsLayer_1, null, true);
  await playScene(1);
  expect(content.children.map(({ name }) => name)).toEqual([]);
});

test('the day’s gift is taken with a touch; another tab has another page', async () => {
  await openLetter();
  const looks = () => the(Act201).giftCells.map(({ light, dimMask }) => Number(light.active) - Number(dimMask.active));
  expect(looks()).toEqual([1, 0, 0, 0, 0, 0]);
  the(Act201).giftCells[0]!.node.emit('touchend');
  await playScene(0.5);
  expect([asked.includes(CLAIM), looks()]).toEqual([true, [-1, 0, 0, 0, 0, 0]]);

  for (let i = 0; i < 20; i++) anna.player.did('usedSkill', { skill: '101' });
  const { leftBtns, actNode } = the(ComebackGift);
  for (const type of [202, 203, 202]) leftBtns[type]!.click(); // quicker than a page can load
  await playScene(0.5);
  expect(actNode.children).toHaveLength(1);
  const { activityNode, layoutNode } = the(Act202);
  const chests = activityNode.slice(0, 2).map(({ progress }) => progress.text);
  expect([the(Act201), chests]).toEqual([undefined, ['0/2', '0/4']]);
  const [first] = layoutNode.items.map(({ node }) => node.get(ActCellBase)!);
  expect([first!.proLabel.text, first!.btns[Status.ready].active]).toEqual(['20/20', true]);
  first!.getListener();
  await playScene(0.5);
  expect(activityNode[0]!.progress.text).toBe('1/2');
});

test('the time that is left has its days, hours and minutes; at its end the window closes', async () => {
  expect([timeLeft(86400 + 3600 + 60), timeLeft(59)]).toEqual(['1天01小时01分', '0天00小时00分']);
  PlayerData.decode({ returnGiftTime: 8 });
  await openLetter();
  clock.now += 9000;
  await playScene(9);
  expect([!!the(ComebackGift), PlayerData.getReturnGiftTime()]).toEqual([false, 0]);
});

test('offers that are for sale come first, and those that cannot be read or sold are left out', () => {
  const stage = (status: number, text: unknown) => ({ status, text: JSON.stringify(text) }) as Stage;
  const offer = (jFDid: string) => ({ original: 198, iconId: 2, jFDid });
  const stages = [
    stage(-1, offer('HG_01')),
    stage(0, offer('HG_02')),
    stage(1, offer('HG_03')),
    stage(1, offer('XX_99')),
    { status: 1, text: 'no JSON' } as Stage,
    stage(1, null),
  ];
  const offers = offersOf(stages, HALL_MALL_TABLE as never);
  expect(offers.map(({ row, isSold }) => [row.id, isSold])).toEqual([
    ['HG_03', false],
    ['HG_01', true],
  ]);
});
