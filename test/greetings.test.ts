// The windows that greet a player in the hall, one after the other. If one of them fails, the hall can still be used.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { notices } from '#core/base/notices';
import { HttpUtil } from '#core/line/HttpUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum as State } from '#core/proto/enums';
import { Component } from '#engine/component';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import * as realName from '#features/account/realName';
import { takeDailyAward } from '#features/shop/nobleAward';
import { PopViewLogic } from '#scenes/hall/greetings/PopViewLogic';
import { errors } from './engine/stage';
import { holdOutside } from './helpers/outside';
import { openScene, playScene, switchOff } from './helpers/scene';

const { ONLINE_SYNC_USERSTATES, SEVEN_SIGN_SHOW, CHARGE_DAYGIFT_INFO_REQ, ACTIVITY_LIST } = ClientCmd;

class Window extends Component {}
const made = [
  views.InstallCodeLayer,
  views.StartGiftLayer,
  views.SevenGiftLayer,
  views.DailyGiftLayer,
  views.ComebackLetterLayer,
];

/** What the server answers, by command. Null is a refusal; if an answer is missing, it never comes. */
let answers: Record<number, object | null>;
let content: Node;

beforeAll(() => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  const create = prefab(Window, () => ({ node: new Node() }));
  for (const { path } of [...made, views.TipsLayer_1])
    resources.mount({ [`/resources/${path.replace(/^\//, '')}.ts`]: async () => ({ default: create }) });
  senders.json = (_path, _query, _got, failed) => failed?.();
  senders.web = (cmd, _fields, answered, failed) => {
    const answer = answers[cmd];
    if (answer) void Promise.resolve().then(() => answered?.(answer as never));
    else if (answer === null) void Promise.resolve().then(() => failed?.());
  };
});

beforeEach(async () => {
  content = await openScene();
  switchOff();
  room.startGiftToGame = false;
  answers = { [SEVEN_SIGN_SHOW]: {}, [CHARGE_DAYGIFT_INFO_REQ]: {}, [ACTIVITY_LIST]: null };
  vi.spyOn(realName, 'sendRealName').mockResolvedValue();
});

/** Enters the hall, closes each window that greets the player, and returns their names when no more have come for a while. */
async function enterHall(due: readonly State[] | undefined) {
  if (due) {
    PlayerData.setLoginToHall(true);
    answers[ONLINE_SYNC_USERSTATES] = { state: due.map((stateId) => ({ stateId, showFlag: true })) };
  }
  content.parent!.addComponent(new PopViewLogic());
  const seen: string[] = [];
  for (let quiet = 0; quiet < 16; quiet++) {
    await playScene(1);
    for (const view of made) {
      if (!PopLayerManager.getPopView(view)) continue;
      seen.push(view.name);
      PopLayerManager.closeView(view);
      quiet = 0;
    }
  }
  expect([content.children.length, PopLayerManager._toastMap.size]).toEqual([0, 0]);
  return seen;
}

const { State_NewPlayer, State_SevenDay_SignUp, State_DailyGift, State_OldPlayer_Return, State_Announcement } = State;
const ALL = [State_DailyGift, State_SevenDay_SignUp, State_Announcement, State_OldPlayer_Return];

test.each([
  [
    'in their order, whatever the order of the answer',
    ALL,
    ['ComebackLetterLayer', 'SevenGiftLayer', 'DailyGiftLayer'],
  ],
  ['the new player’s gift alone', [...ALL, State_NewPlayer], ['StartGiftLayer']],
])('%s', async (_, due, seen) => {
  expect(await enterHall(due)).toEqual(seen);
});

test.each([
  ['is refused', null],
  ['never comes', undefined],
])('a greeting whose answer %s makes room for the next', async (_, answer) => {
  answers[SEVEN_SIGN_SHOW] = answer!;
  expect(await enterHall(ALL)).toEqual(['ComebackLetterLayer', 'DailyGiftLayer']);
});

test('of the award of the day, which the game asks for by itself, a silence says nothing', async () => {
  answers[ClientCmd.SPECIAL_ITEM_HANDLE] = null;
  senders.recall = async () => {};
  const said = vi.spyOn(notices, 'sayBriefly');
  expect([await takeDailyAward(), said.mock.calls]).toEqual([undefined, []]);
});

test('a greeting that cannot be built makes room for the next', async () => {
  const broken = () => {
    throw new Error('broken prefab');
  };
  vi.spyOn(resources, 'load').mockImplementation(async (path) =>
    path === views.SevenGiftLayer.path ? broken : resources.cached(path),
  );
  expect(await enterHall(ALL)).toEqual(['ComebackLetterLayer', 'DailyGiftLayer']);
  expect(errors.splice(0)).toEqual([new Error('broken prefab')]);
});

test('back from the first table, the letter waits for another visit; what has been shown does not come again', async () => {
  room.startGiftToGame = true;
  expect(await enterHall(ALL)).toEqual(['SevenGiftLayer', 'DailyGiftLayer']);
  content = await openScene();
  expect(await enterHall(undefined)).toEqual(['ComebackLetterLayer']);
});

test('a window that is open already, such as that of a new level, is read first', async () => {
  answers[ONLINE_SYNC_USERSTATES] = { state: [{ stateId: State_DailyGift, showFlag: true }] };
  PlayerData.setLoginToHall(true);
  PopLayerManager.popView(views.InstallCodeLayer, {} as never);
  content.parent!.addComponent(new PopViewLogic());
  const open = () => made.filter((view) => PopLayerManager.getPopView(view));
  await playScene(12);
  expect(open()).toEqual([views.InstallCodeLayer]);
  PopLayerManager.closeView(views.InstallCodeLayer);
  await playScene(2);
  expect(open()).toEqual([views.DailyGiftLayer]);
});

test('where there is a code to install the game with, it comes last, once a login', async () => {
  LoginManager.isInstallQRCodeOpen = true;
  vi.spyOn(HttpUtil, 'http').mockImplementation(async (_path, _query, got) => got?.({ url: 'http://sea/' } as never));
  expect(await enterHall([State_DailyGift])).toEqual(['DailyGiftLayer', 'InstallCodeLayer']);
  content = await openScene();
  expect(await enterHall(undefined)).toEqual([]);
  // whoever goes to a table before the greetings have come sees all of them when he is back
  PlayerData.setLoginToHall(true);
  content.parent!.addComponent(new PopViewLogic());
  await playScene(2);
  content = await openScene();
  expect(await enterHall(undefined)).toEqual(['DailyGiftLayer', 'InstallCodeLayer']);
  LoginManager.isInstallQRCodeOpen = false;
});

test('a line that is silent at first greets a newcomer late, once nothing else is open', async () => {
  PlayerData.setLoginToHall(true);
  const web = senders.web;
  const failures: (() => void)[] = [];
  senders.web = (cmd, fields, answered, failed) =>
    cmd === ONLINE_SYNC_USERSTATES ? void failures.push(() => failed?.()) : web(cmd, fields, answered, failed);
  content.parent!.addComponent(new PopViewLogic());
  await playScene(10);
  expect(PopLayerManager._toastMap.size).toBe(0); // the player can use the hall meanwhile
  PopLayerManager.popView(views.DailyGiftLayer, {} as never);
  senders.web = web;
  answers[ONLINE_SYNC_USERSTATES] = { state: [{ stateId: State_NewPlayer, showFlag: true }] };
  failures[0]!();
  await playScene(4);
  expect(PopLayerManager.isPopLayerExists(views.StartGiftLayer)).toBe(false);
  PopLayerManager.closeView(views.DailyGiftLayer);
  await playScene(8);
  expect(PopLayerManager.isPopLayerExists(views.StartGiftLayer)).toBe(true);
});

test('a message above the windows stays until it has been read, however long that takes', async () => {
  const above = content.parent!.put(new Node());
  PopLayerManager.popView(views.TipsLayer_1, ['logged in elsewhere'], above);
  PlayerData.setLoginToHall(true);
  answers[ONLINE_SYNC_USERSTATES] = { state: [{ stateId: State_DailyGift, showFlag: true }] };
  content.parent!.addComponent(new PopViewLogic());
  await playScene(8);
  expect(PopLayerManager.isPopLayerExists(views.DailyGiftLayer)).toBe(true);
  PopLayerManager.closeView(views.DailyGiftLayer);
  await playScene(8);
  expect(above.children).toHaveLength(1);
});

test('a server that says nothing costs a moment, and is asked again at the next visit', async () => {
  PlayerData.setLoginToHall(true);
  expect([await enterHall(undefined), PlayerData.checkLoginToHall()]).toEqual([[], true]);
});
