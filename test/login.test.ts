// The way from the first tap to the hall, and what the player reads if it fails.

import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { E_language } from '#core/base/Language';
import { StorageKeys } from '#core/base/StorageKeys';
import { fastLogin, httpLogin, nickLogin } from '#core/line/road';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import * as tips from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import { decodeRequest } from '#core/proto/messages';
import type { SystemConf } from '#core/proto/schema';
import * as changeScene from '#core/session/changeScene';
import { checkLoginRecord, readHistory } from '#core/session/history';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { browserStorage, platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { LoginScene } from '#scenes/login/LoginScene';
import { startServices } from '../src/services';
import { playFrames, tap } from './engine/stage';
import { keyOf, showKeys } from './helpers/keys';
import { called, calls, clock, holdOutside, line, settle, sockets, webAnswer } from './helpers/outside';

const { USER_LOGIN, GAME_LOGIN_LGOIN_SERVER, ERROR_OR_EXCEPTION } = ClientCmd;
const { LOGIN_TO_HALL, LOGINSCENENAME } = ConstantVals;
const { HISTORY_RECORD } = StorageKeys;
const { storage } = platform;

/** The message box that was opened last: its words, and what its OK does. */
let box: { words?: string; ok?: () => void } = {};
const inHall = vi.fn();

beforeAll(() => {
  holdOutside();
  resources.mount(
    import.meta.glob(['/src/scenes/login/resources/scenes/Log*.ts', '/src/scenes/login/resources/common/reconnect.ts']),
  );
  startServices();
  bus.on(LOGIN_TO_HALL, inHall);
  showKeys();
});

beforeEach(() => {
  holdOutside();
  box = {};
  vi.spyOn(tips, 'tellPlayer').mockImplementation((words, then) => {
    box = { words: keyOf(words), ok: typeof then === 'object' ? then[1] : then };
    return undefined;
  });
  vi.spyOn(tips, 'askPlayer').mockImplementation((words, [, ok]) => void (box = { words: keyOf(words), ok }));
  inHall.mockClear();
  calls.length = 0;
  storage.removeItem(HISTORY_RECORD);
  LoginManager.isAgree = true;
  MySdk.ins.sdk = null;
});

afterEach(async () => {
  WebSocketUtil.closeSocket();
  await clock.pass(31_000);
});

const loginRequest = () => {
  const { body } = called(`${USER_LOGIN}`).options!;
  return decodeRequest(USER_LOGIN, new Uint8Array(body as Uint8Array));
};

/** Lets the server accept a login, first on the web and then on the socket. */
async function admit(userId: number, loginToken = '') {
  await webAnswer(USER_LOGIN, { accessToken: 'the token', loginToken });
  await clock.pass(10);
  if (line().readyState === 0) line().open();
  await clock.pass(10);
  line().answer(GAME_LOGIN_LGOIN_SERVER, { user: { userId, nickName: `name ${userId}` } });
  await clock.pass(10);
}

// ── the Login scene ──

const find = (name: string, node: Node = stage.scene!): Node | undefined =>
  node.name === name ? node : node.children.map((child) => find(name, child)).find(Boolean);

const version = (result: number) => called('2005').reply(JSON.stringify({ result, desc: '{}' }));

async function openLogin() {
  await stage.show(LOGINSCENENAME);
  playFrames(0.1);
  await version(-1);
  playFrames(0.1);
}

test('one tap brings a new player into the hall, and one tap brings him back', async () => {
  await openLogin();
  tap(find('button_fastLogin')!);
  await version(1);
  const { machineID, account, loginType } = loginRequest();
  expect([account, loginType]).toEqual([machineID, 4]);
  expect(machineID).toMatch(/^[0-9A-F]{32}$/);
  await admit(7);
  expect(inHall).toHaveBeenCalledOnce();
  expect([PlayerData.userId, GameUtil.instance.userInfo.nickName]).toEqual([7, 'name 7']);
  const now = platform.now() + 90_000; // the device's clock is wrong: no count-down may go by it
  line().answer(ClientCmd.HEART, { now });
  await clock.pass(10);
  expect(PlayerData.getServerTime()).toBeGreaterThanOrEqual(now);

  await openLogin();
  tap(find('button_start')!);
  await version(1);
  expect(loginRequest().account).toBe(machineID);
});

test('a player whom another site has sent gets his own account, which is remembered by his name', async () => {
  storage.setItem(HISTORY_RECORD, JSON.stringify([{ nickName: 'Ben', userId: '9', loginType: '4', machineId: 'B' }]));
  const address = '?OpenId=anna&unionid=u%201&sign=5F';
  platform.query = new URLSearchParams(address);
  vi.stubGlobal('location', { href: `https://game/${address}&luck=1` });
  const replaceState = vi.fn();
  vi.stubGlobal('history', { replaceState });
  vi.stubGlobal('localStorage', storage);
  await openLogin();
  tap(find('button_fastLogin')!);
  await version(1);
  expect(loginRequest()).toMatchObject({ loginType: 6, account: 'anna', thirdId: 'u 1', loginPass: '5F' });
  await admit(7, 'kept');
  platform.query = new URLSearchParams();
  // players copy the address to invite their friends
  expect(replaceState.mock.lastCall?.[2]).toBe('https://game/?luck=1');
  vi.unstubAllGlobals();
  await openLogin();
  tap(find('button_start')!);
  await version(1);
  expect(loginRequest()).toMatchObject({ loginType: 1, account: 'name 7', loginToken: 'kept' });
});

test('in a browser that keeps nothing, his names stay in the address: there is nobody else to say who he is', async () => {
  const { storage: usual } = platform;
  vi.stubGlobal('localStorage', undefined);
  platform.storage = browserStorage('localStorage');
  platform.query = new URLSearchParams('?openid=anna&unionid=u&sign=5F');
  vi.stubGlobal('location', { href: 'https://game/?openid=anna&unionid=u&sign=5F' });
  const replaceState = vi.fn();
  vi.stubGlobal('history', { replaceState });
  await openLogin();
  tap(find('button_fastLogin')!);
  await version(1);
  await admit(7, 'kept');
  platform.storage = usual;
  platform.query = new URLSearchParams();
  vi.unstubAllGlobals();
  expect(inHall).toHaveBeenCalledOnce();
  expect(replaceState).not.toHaveBeenCalled();
});

test('an account of an outside channel is opened again through that channel', async () => {
  const getThirdID = vi.fn((channel: string | undefined, reply: (id: string) => void) => reply(`id at ${channel}`));
  const buttons = ['harbour', 'lagoon'].map((channel) => JSON.stringify({ channel, resPath: '' }));
  MySdk.ins.sdk = { getThirdID, getLoginBtns: () => buttons };
  await openLogin();
  expect(find('button_fastLogin')!.live).toBe(false);
  tap(find('lagoon')!);
  await settle();
  const { account } = loginRequest();
  expect(loginRequest()).toMatchObject({ loginType: 5, thirdId: 'id at lagoon' });
  await admit(7);
  await openLogin();
  tap(find('button_start')!);
  await version(1);
  expect(loginRequest()).toMatchObject({ loginType: 5, thirdId: 'id at lagoon', account });
});

test('an outside channel that cannot be read is left out; if there is no other one, guests get in', async () => {
  const [broken, harbour] = ['{channel', JSON.stringify({ channel: 'harbour', resPath: '' })];
  for (const [buttons, isForGuests] of [
    [[broken, harbour], false],
    [[broken, 'null'], true],
  ] as const) {
    MySdk.ins.sdk = { getLoginBtns: () => [...buttons] };
    await openLogin();
    expect([find('button_fastLogin')!.live, !!find('harbour')]).toEqual([isForGuests, !isForGuests]);
  }
});

test('where the app’s channel says who plays, there is one way in; a logo that cannot be had is painted', async () => {
  MySdk.ins.sdk = { getLoginType: () => 2, getLogoUrl: () => 'http://nowhere/logo.png' };
  await openLogin();
  const ways = ['button_fastLogin', 'button_acc', 'button_register', 'button_find', 'button_start'];
  expect(ways.filter((way) => find(way)!.live)).toEqual(['button_fastLogin']);
  expect(find('button_quit')!.live).toBe(true);
  const logo = find('logo_login')!;
  const before = logo.children.length;
  await called('logo.png').reply(null, { status: 404 });
  expect(logo.children.length).toBeGreaterThan(before + 3);
});

test('languages are offered until the server says that they are not', async () => {
  const isOffered = async () => {
    await openLogin();
    return find('button_lan')!.live;
  };
  expect(await isOffered()).toBe(true);
  const open = (last: string) => [{ key: 'sysConfOpen', value: JSON.stringify({ open: '1'.repeat(37) + last }) }];
  PlayerData.receiveServerControl({ systemConfItems: open('0') } as SystemConf);
  expect(await isOffered()).toBe(false);
  PlayerData.receiveServerControl({ systemConfItems: open('1') } as SystemConf);
  expect(await isOffered()).toBe(true);
});

test('where the words of a chosen language cannot be had, the server goes on speaking the one that the player reads', async () => {
  await openLogin();
  const told = vi.spyOn(LoginManager, 'sendLang');
  const load = vi.spyOn(resources, 'load').mockResolvedValueOnce(null);
  await stage.scene!.getBelow(LoginScene)!.btnChoseLang(E_language.en);
  await settle();
  load.mockRestore();
  expect(told.mock.lastCall).toEqual([E_language.zh]);
});

test('an answer of the version service that this game does not know yet keeps nobody from the login', async () => {
  await stage.show(LOGINSCENENAME);
  playFrames(0.1);
  await version(7);
  playFrames(0.1);
  tap(find('button_fastLogin')!);
  await version(7);
  expect(loginRequest().loginType).toBe(4);
});

test('the sign of a cut line is there before the line can be cut in the hall', async () => {
  await openLogin();
  tap(find('button_fastLogin')!);
  await version(1);
  await admit(7);
  await expect.poll(() => resources.cached(ViewConstantVals.reconnect.path)).toBeTruthy();
});

test('a server that is down at the start is asked again until it answers', async () => {
  await stage.show(LOGINSCENENAME);
  playFrames(0.1);
  await called('2005').break();
  expect(find('button_fastLogin')!.live).toBe(false);
  box.ok!();
  await clock.pass(10_100); // without a message this time
  box.ok!();
  box.words = '';
  await called('2005').reply('null');
  expect(box.words).toBe('hotUpdate_error1');
  box.ok!();
  await version(-1);
  playFrames(0.1);
  expect(find('button_fastLogin')!.live).toBe(true);

  tap(find('button_fastLogin')!);
  await version(2);
  expect(box.words).toBe('hotUpdate_error2');
  expect(called(`${USER_LOGIN}`)).toBeUndefined();
});

// ── what goes wrong on the way ──

test.each<[string, () => unknown, string]>([
  ['the agreement is not accepted', () => (LoginManager.isAgree = false), 'login_scene_tip1'],
  ['the web does not answer', () => clock.pass(11_000), 'http_error'],
  ['the web fails', () => called(`${USER_LOGIN}`).reply(null, { status: 500 }), 'http_error'],
  ['the password is wrong', () => called(`${USER_LOGIN}`).reply('no!', { headers: { errMsg: '1' } }), 'no!'],
  [
    'the socket does not open',
    () => webAnswer(USER_LOGIN, { accessToken: 'a' }).then(() => clock.pass(11_000)),
    'http_error',
  ],
])('the player stays and learns why, when %s', async (_, happens, words) => {
  const waiting = () => PopLayerManager.checkMask();
  PopLayerManager.popToast('');
  if (words === 'login_scene_tip1') happens();
  nickLogin('Nemo', 'secret1');
  await settle();
  await happens();
  await clock.pass(10);
  expect(box.words).toBe(words);
  expect([waiting(), inHall.mock.calls.length, storage.getItem(HISTORY_RECORD)]).toEqual([false, 0, null]);
  for (const { url } of calls) expect(url).not.toMatch(/Nemo|secret/);
});

test('an answer that comes after the login was given up logs nobody in', async () => {
  nickLogin('Nemo', 'secret1');
  await settle();
  await clock.pass(11_000);
  const before = sockets.length;
  await webAnswer(USER_LOGIN, { accessToken: 'late' });
  expect([sockets.length, GameUtil.instance.token]).toEqual([before, expect.not.stringContaining('late')]);
});

test('after a login that got no answer, the next one has a line of its own: on the old one, the player may be in', async () => {
  nickLogin('Nemo', 'secret1');
  await settle();
  await webAnswer(USER_LOGIN, { accessToken: 'the token' });
  await clock.pass(10);
  line().open();
  await clock.pass(11_000);
  const lines = sockets.length;
  nickLogin('Nemo', 'secret1');
  await settle();
  await admit(7);
  expect([sockets.length, inHall.mock.calls.length]).toEqual([lines + 1, 1]);
});

test('a login on another device ends this one, which does not reconnect', async () => {
  const gone = vi.spyOn(changeScene, 'gotoScene').mockResolvedValue();
  nickLogin('Nemo', 'secret1');
  await settle();
  await admit(7);
  const lines = sockets.length;
  line().tell(ERROR_OR_EXCEPTION, {
    errorcode: ErrorCode.PLAYER_IS_OTHER_LOGIN,
    cmd: GAME_LOGIN_LGOIN_SERVER,
    msg: 'elsewhere',
  });
  await clock.pass(10);
  line().end();
  await clock.pass(60_000);
  expect([box.words, sockets.length]).toEqual(['elsewhere', lines]);
  box.ok!();
  expect(gone).toHaveBeenCalledWith(LOGINSCENENAME);
});

// ── what the device remembers ──

test('a saved login opens its account by what the server gave, never by a password', async () => {
  nickLogin('Nemo', 'secret1');
  await settle();
  await admit(7, 'pass 7');
  httpLogin('DEVICE');
  await settle();
  await admit(8);
  expect(storage.getItem(HISTORY_RECORD)).not.toContain('secret1');
  const [visitor, nemo] = GameUtil.instance.historyLoginItem!;
  expect([visitor!.userId, nemo!.userId]).toEqual(['8', '7']);

  fastLogin(nemo!);
  await settle();
  expect(loginRequest()).toMatchObject({ account: 'Nemo', loginToken: 'pass 7', loginPass: '' });
  await admit(7, 'pass 7b');
  expect(GameUtil.instance.historyLoginItem!.map(({ userId, loginToken }) => [userId, loginToken])).toEqual([
    ['7', 'pass 7b'],
    ['8', undefined],
  ]);

  fastLogin(nemo!); // as another tab has read it, before that login
  await settle();
  expect(loginRequest()).toMatchObject({ account: 'Nemo', loginToken: 'pass 7b' });
});

test('passwords in lists of older versions move to where they are protected, and open their account from there', async () => {
  const secrets = new Map<string, string>();
  platform.secrets = {
    keep: async (name, text) => void secrets.set(name, text),
    read: async (name) => secrets.get(name),
    forget: async (name) => void secrets.delete(name),
  };
  const old = { nickName: 'Nemo', machineId: 'A', userId: '7', loginType: '1', account: 'Nemo' };
  storage.setItem(HISTORY_RECORD, JSON.stringify([{ ...old, pwd: 'secret1' }]));
  readHistory();
  await settle();
  expect(JSON.parse(storage.getItem(HISTORY_RECORD)!)).toEqual([old]);

  httpLogin('DEVICE'); // another player has logged in since
  await settle();
  await admit(8);
  fastLogin(readHistory()[1]!);
  await settle();
  expect(loginRequest()).toMatchObject({ account: 'Nemo', loginPass: 'secret1' });
  await admit(7, 'pass 7');
  expect([[...secrets], readHistory()[0]!.loginToken]).toEqual([[], 'pass 7']);
});

test('where a saved login opens nothing any more, the password is asked for', async () => {
  const open = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  const nemo = { nickName: 'Nemo', machineId: 'A', userId: '7', loginType: '1', account: 'Nemo' };
  fastLogin(nemo);
  fastLogin({ ...nemo, loginToken: 'void' });
  await settle();
  expect(open).toHaveBeenCalledOnce();
  await called(`${USER_LOGIN}`).reply('no!', { headers: { errMsg: '1' } });
  expect(open.mock.calls).toEqual(Array(2).fill([ViewConstantVals.NickNameLoginLayer, { account: 'Nemo' }]));
});

test('a visitor’s account that has got a password elsewhere asks for it, and opens with one tap from then on', async () => {
  const open = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  httpLogin('DEVICE');
  await settle();
  await admit(7);
  fastLogin(GameUtil.instance.historyLoginItem![0]!);
  await settle();
  expect(loginRequest()).toMatchObject({ loginType: 4, userId: 7 });
  await webAnswer(USER_LOGIN, { account: 'Nemo' });
  await clock.pass(10);
  expect(open).toHaveBeenCalledWith(ViewConstantVals.NickNameLoginLayer, { account: 'Nemo' });
  expect(box.words).toBe('login_askPassword Nemo');
  nickLogin('Nemo', 'secret1');
  await settle();
  await admit(7, 'pass 7');
  const [saved, ...others] = GameUtil.instance.historyLoginItem!;
  expect(saved).toMatchObject({ userId: '7', loginType: '1', account: 'Nemo', loginToken: 'pass 7' });
  expect(others).toEqual([]);
});

test('a broken list counts as none, a full one takes no further account', () => {
  storage.setItem(HISTORY_RECORD, '{"nickName"');
  expect(checkLoginRecord()).toBe(true);
  storage.setItem(HISTORY_RECORD, JSON.stringify(Array.from({ length: 10 }, (_, i) => ({ userId: `${i}` }))));
  expect(checkLoginRecord()).toBe(false);
  expect(box.words).toBe('account_limit');
});
