// A lost connection is restored by itself. If that is impossible, the player is told once, and ends in a scene that works.

import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { HOUR } from '#core/base/days';
import { sceneEntered } from '#core/line/lineCut';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { tell } from '#core/net/requests';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import * as tips from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { GAMECODE, LOGINCODE } from '#core/proto/FBMessage';
import { READYSUCC } from '#core/proto/MessageUtil';
import { ConnectionManager } from '#core/session/ConnectionManager';
import * as changeScene from '#core/session/changeScene';
import { frame } from '#engine/frame';
import { startServices } from '../src/services';
import { keyOf, showKeys } from './helpers/keys';
import { calls, clock, holdOutside, line, sockets } from './helpers/outside';

const { GAME_LOGIN_LGOIN_SERVER, GAME_SIT_INFO_REQ, ERROR_OR_EXCEPTION, LANGUAGE_CODE } = ClientCmd;
const { HALLSCENENAME, GAMESCENENAME, LOGINSCENENAME } = ConstantVals;
const watch = ConnectionManager.instance;

let boxes: { words: string; ok?: () => void }[] = [];
let views: unknown[] = [];
const went = vi.fn();

beforeAll(() => {
  holdOutside();
  startServices();
  showKeys();
});

/** Before each test, the player is logged in and connected. */
beforeEach(async () => {
  holdOutside();
  boxes = [];
  views = [];
  vi.spyOn(tips, 'tellPlayer').mockImplementation((words, then) => {
    boxes.push({ words: keyOf(words), ok: typeof then === 'object' ? then[1] : then });
    return undefined;
  });
  vi.spyOn(PopLayerManager, 'popView').mockImplementation((view) => void views.push(view));
  vi.spyOn(changeScene, 'gotoScene').mockImplementation(went);
  vi.spyOn(changeScene, 'loginOut').mockImplementation(() => went(HALLSCENENAME));
  went.mockClear();
  LoginManager.initParams();
  LoginManager.isConnectTimeOut = false;
  GameUtil.instance.token = 'the token';
  tell(LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  await clock.pass(10);
});

afterEach(async () => {
  watch.isTrying = false;
  WebSocketUtil.closeSocket();
  line().end();
  await seconds(12);
  vi.restoreAllMocks();
});

/** Lets so many seconds pass, for timers and for frames. */
async function seconds(time: number) {
  for (let i = 0; i < time * 5; i++) {
    await clock.pass(200);
    frame.step(0.2);
  }
}

const isIn = () => LoginManager.isReconnectHall || watch.isTrying;

test('the player does not notice a short loss of connection in the hall', async () => {
  watch.currentSceneName = HALLSCENENAME;
  line().end();
  await clock.pass(10);
  line().open();
  await clock.pass(10);
  expect(line().commands).toEqual([LANGUAGE_CODE, GAME_LOGIN_LGOIN_SERVER]);
  line().answer(GAME_LOGIN_LGOIN_SERVER, { user: { userId: 7 } });
  await seconds(3);
  expect([boxes, views, isIn()]).toEqual([[], [], false]);
});

test('a phone that has slept for hours has the right time as soon as its player is logged in again', async () => {
  watch.currentSceneName = HALLSCENENAME;
  line().end();
  await clock.pass(10);
  line().open();
  await clock.pass(10);
  line().answer(GAME_LOGIN_LGOIN_SERVER, { user: { userId: 7 } });
  await clock.pass(10);
  const now = PlayerData.getServerTime() + 3 * HOUR; // the clock that never jumps has stood still meanwhile
  line().answer(ClientCmd.HEART, { now });
  await clock.pass(10);
  expect(PlayerData.getServerTime()).toBeGreaterThanOrEqual(now);
});

test('after a cut at a table, the server hears again which language the player reads', async () => {
  watch.currentSceneName = GAMESCENENAME;
  line().end();
  await clock.pass(10);
  line().open();
  await clock.pass(10);
  expect(line().sent.map(({ code, channel }) => [code, channel])).toEqual([
    [LANGUAGE_CODE, GAMECODE],
    [GAME_LOGIN_LGOIN_SERVER, LOGINCODE],
  ]);
});

test('requests of the hall before the server is ready are sent after the login', async () => {
  watch.currentSceneName = HALLSCENENAME;
  line().end();
  await clock.pass(10);
  line().open(false);
  tell(GAME_SIT_INFO_REQ);
  expect(line().commands).toEqual([]);
  line().notice(READYSUCC);
  await clock.pass(10);
  expect(line().commands).toEqual([LANGUAGE_CODE, GAME_LOGIN_LGOIN_SERVER, GAME_SIT_INFO_REQ]);
});

test('what is sent before the game has noticed a cut does not go out before the login, even if the line is back at once', async () => {
  watch.currentSceneName = HALLSCENENAME;
  for (const _ of ['the first cut', 'and one during the login after it']) {
    line().end();
    tell(GAME_SIT_INFO_REQ);
    line().open();
    await clock.pass(10);
    expect(line().commands).toEqual([LANGUAGE_CODE, GAME_LOGIN_LGOIN_SERVER]);
  }
});

test('what was sent before a login timed out does not go out before the next one, while the phone still says who it is', async () => {
  let tellId = (_: string) => {};
  vi.spyOn(MySdk.ins, 'getUUID').mockImplementation(() => new Promise((reply) => (tellId = reply)));
  watch.currentSceneName = HALLSCENENAME;
  line().end();
  await clock.pass(10);
  tellId('the phone');
  await seconds(5);
  tell(GAME_SIT_INFO_REQ);
  await seconds(7);
  line().open();
  await clock.pass(10);
  tellId('the phone');
  await clock.pass(10);
  expect(line().commands).toEqual([LANGUAGE_CODE, GAME_LOGIN_LGOIN_SERVER]);
});

test('a re-login that is cut itself begins anew at once', async () => {
  watch.currentSceneName = HALLSCENENAME;
  line().end();
  await clock.pass(10);
  line().open();
  await clock.pass(10);
  line().end();
  await clock.pass(10);
  line().open();
  await clock.pass(10);
  expect(line().commands).toEqual([LANGUAGE_CODE, GAME_LOGIN_LGOIN_SERVER]);
});

test('a line that is cut while the hall is still loading comes back once it is there', async () => {
  watch.currentSceneName = LOGINSCENENAME;
  line().end();
  await seconds(2);
  sceneEntered(HALLSCENENAME);
  await clock.pass(10);
  line().open();
  await clock.pass(10);
  line().answer(GAME_LOGIN_LGOIN_SERVER, { user: { userId: 7 } });
  await seconds(1);
  expect([boxes, views, isIn()]).toEqual([[], [], false]);
});

test('a refusal that comes between two scenes is told in the next one', async () => {
  watch.currentSceneName = HALLSCENENAME;
  line().tell(ERROR_OR_EXCEPTION, { errorcode: 1, cmd: 0, msg: 'log in again' });
  await clock.pass(10);
  boxes = []; // the box has closed with its scene
  sceneEntered(GAMESCENENAME);
  expect(boxes.map(({ words }) => words)).toEqual(['connect_net_error2']);
});

test('while the server is away, the hall knocks again and again, and is in as soon as it opens', async () => {
  watch.currentSceneName = HALLSCENENAME;
  line().end();
  await clock.pass(10);
  line().end(); // the server refuses the connection at once
  const [lines, knocks] = [sockets.length, calls.length];
  for (let i = 0; i < 40; i++) {
    await seconds(1);
    await calls.at(-1)!.break();
  }
  // no new socket was opened: after failures, browsers delay the next ones
  expect([sockets.length, views]).toEqual([lines, [ViewConstantVals.reconnect]]);
  expect(calls.length - knocks).toBeGreaterThan(30);
  await seconds(1);
  await calls.at(-1)!.reply(null);
  line().open();
  await clock.pass(10);
  line().answer(GAME_LOGIN_LGOIN_SERVER, { user: { userId: 7 } });
  await seconds(1);
  expect([boxes, isIn(), GameUtil.instance.netClose]).toEqual([[], false, false]);
});

test('a server that stays away leads back to the Login scene', async () => {
  watch.currentSceneName = HALLSCENENAME;
  line().end();
  await seconds(112);
  expect([boxes.map(({ words }) => words), isIn()]).toEqual([['connect_net_error2'], false]);
});

test('a token that is void by now is refused once, and then left alone', async () => {
  watch.currentSceneName = HALLSCENENAME;
  line().end();
  await clock.pass(10);
  line().open();
  await clock.pass(10);
  const { id } = line().sent.findLast(({ code }) => code === GAME_LOGIN_LGOIN_SERVER)!;
  line().tell(ERROR_OR_EXCEPTION, { errorcode: 1, cmd: GAME_LOGIN_LGOIN_SERVER, msg: 'log in again' }, id);
  await clock.pass(10);
  const lines = sockets.length;
  line().end();
  await seconds(15);
  expect([boxes.map(({ words }) => words), sockets.length, isIn()]).toEqual([['log in again'], lines, false]);
  boxes[0]!.ok!();
  expect(went).toHaveBeenCalledWith(LOGINSCENENAME);
});

test('a cut at a table is told once and leads to the hall, where the line is back already', async () => {
  watch.currentSceneName = GAMESCENENAME;
  line().end();
  await clock.pass(10);
  line().end(); // the server refuses the connection at once
  await seconds(1.2);
  await calls.at(-1)!.reply(null); // the server answers again
  line().open();
  await clock.pass(10);
  line().answer(GAME_LOGIN_LGOIN_SERVER, { user: { userId: 7 } });
  await seconds(1);
  expect([boxes.map(({ words }) => words), views, watch.isTrying]).toEqual([['connect_net_error2'], [], false]);
  boxes[0]!.ok!();
  expect(went).toHaveBeenCalledWith(HALLSCENENAME);
  expect(LoginManager.isReconnecting).toBe(false);
});

test.each([
  ['in the Login scene', LOGINSCENENAME, () => {}],
  ['after closing the connection itself', HALLSCENENAME, () => WebSocketUtil.closeSocket()],
])('the game does not reconnect %s', async (_, scene, before) => {
  watch.currentSceneName = scene;
  const lines = sockets.length;
  before();
  line().end();
  await seconds(12);
  expect([sockets.length, boxes]).toEqual([lines, []]);
});
