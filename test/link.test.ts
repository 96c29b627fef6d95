// The connection between the game and the server: every request ends, everything arrives once and in order, and the connection
// may be lost at any moment.
import { afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { notices } from '#core/base/notices';
import { StorageKeys } from '#core/base/StorageKeys';
import { getJsonByFileName } from '#core/base/tables';
import { HttpUtil } from '#core/line/HttpUtil';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { ask, tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import * as tips from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FBMessage } from '#core/proto/FBMessage';
import { CLOSECODE } from '#core/proto/MessageUtil';
import { encodeAnswer } from '#core/proto/messages';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { probed } from '#engine/probe';
import { stage } from '#engine/stage';
import { CoupMessage } from '#spare/CoupMessage';
import { dice, spoil } from './helpers/broken';
import { called, calls, clock, holdOutside, line, settle, sockets, webAnswer } from './helpers/outside';

const { SKILL_USE, GAMESERVER_FISHFIRE, DRAW_INFO, GAMESERVER_SYNC, USER_PROFILE_DISPLAY, SEVEN_SIGN_SHOW } = ClientCmd;
const dispatcher = HandleMsgPack.getHandleMsgPack();
/** The object that the test listens with. */
const listener = {};
const told = vi.spyOn(tips, 'tellPlayer').mockReturnValue(undefined);

beforeAll(() => {
  holdOutside();
  WebSocketUtil.init();
  HttpUtil.init();
  PlayerData.init();
});

/** Before each test, the game is connected and ready. */
beforeEach(async () => {
  GameUtil.instance.netClose = false;
  tell(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  await clock.pass(10);
});

afterEach(async () => {
  dispatcher.popRegCmdForTarget(listener);
  WebSocketUtil.closeSocket();
  line().end();
  await clock.pass(31_000);
  expect(probed.pending!()).toBe(0);
  told.mockClear();
});

test('requests before the server is ready wait, and are sent in order', async () => {
  line().notice(80004); // still unread when the connection is lost
  line().end();
  tell(DRAW_INFO);
  tell(SKILL_USE, { id: '101' });
  line().open(false);
  await clock.pass(1000);
  expect(line().commands).toEqual([]);
  line().notice(80004);
  await clock.pass(10);
  expect(line().commands).toEqual([DRAW_INFO, SKILL_USE]);
});

test('an answer is in the player state first, then with whoever asked, then with all who listen', async () => {
  const seen: string[] = [];
  const note = (who: string) => seen.push(`${who} ${PlayerData.getUnLockedCannon()}`);
  dispatcher.regCmd(listener, ClientCmd.GAME_LOGIN_LGOIN_SERVER, () => note('listener'));
  WebSocketUtil.sendLoginMsg(ClientCmd.GAME_LOGIN_LGOIN_SERVER, {}, () => note('asker'));
  line().answer(ClientCmd.GAME_LOGIN_LGOIN_SERVER, { cannonInfo: { unlockedCannon: 300 } });
  await clock.pass(10);
  expect(seen).toEqual(['asker 300', 'listener 300']);
});

test.each<[string, () => unknown, 'answer' | 'refused' | 'failed']>([
  ['an answer', () => line().answer(SKILL_USE, { id: '101' }), 'answer'],
  ['a refusal', () => refuse(), 'refused'],
  ['an answer that cannot be read', () => broken(), 'refused'],
  ['silence', () => {}, 'failed'],
  ['a cut', () => line().end(), 'failed'],
  ['an answer after its time', () => clock.pass(12_000).then(() => line().answer(SKILL_USE, { id: '101' })), 'failed'],
])('a request ends exactly once, with %s', async (_, happens, end) => {
  const ends: string[] = [];
  WebSocketUtil.sendGameMsg(
    SKILL_USE,
    { id: '101' },
    (answer) => ends.push(answer ? 'answer' : 'refused'),
    () => ends.push('failed'),
  );
  await happens();
  await clock.pass(40_000);
  expect(ends).toEqual([end]);
});

const lastId = () => line().sent[line().sent.length - 1]!.id;
const refuse = () => line().tell(ClientCmd.ERROR_OR_EXCEPTION, { errorcode: 99, cmd: SKILL_USE }, lastId());
const broken = () =>
  line().raw(
    Object.assign(new FBMessage(), { code: SKILL_USE, id: lastId(), bytes: new Uint8Array([8]) }).getSendBuffer(),
  );

test('a request that has failed for the player is not carried out later', async () => {
  line().end();
  const purchase = ask(ClientCmd.GAMESERVER_ECONOMY_EXCHANGE, { economy: 5 });
  await clock.pass(12_000);
  expect(await purchase).toBeUndefined();
  tell(DRAW_INFO);
  line().open();
  await clock.pass(10);
  expect(line().commands).toEqual([DRAW_INFO]);
});

test('while the scene changes, the table gets only what is forced', async () => {
  GameUtil.instance.netClose = true;
  const before = line().commands.length;
  WebSocketUtil.sendGameMsg(SKILL_USE, { id: '101' });
  WebSocketUtil.sendGameMsg(ClientCmd.GAME_SIT_DOWN, {}, null, null, true);
  tell(ClientCmd.REQ_GET_RELIEFFUND);
  expect(line().commands.slice(before)).toEqual([ClientCmd.GAME_SIT_DOWN, ClientCmd.REQ_GET_RELIEFFUND]);
});

test('a cut is told, an own close is not, and a former line touches nothing', async () => {
  const cut = vi.fn();
  dispatcher.regCmd(listener, CLOSECODE, cut);
  WebSocketUtil.closeSocket();
  const former = line();
  tell(ClientCmd.REQ_GET_RELIEFFUND); // the former socket has not closed yet
  expect(line()).not.toBe(former);
  line().open();
  former.tell(ClientCmd.HEART, { now: 1 });
  former.end();
  await clock.pass(10_100);
  expect(cut).not.toHaveBeenCalled();
  expect(line().commands).toContain(ClientCmd.HEART);

  line().end();
  await clock.pass(10);
  expect(cut).toHaveBeenCalledOnce();
  expect(called('saveExceptionLog').url).not.toContain('account');
});

test('nothing opens another line while the last one is still being cut: the login comes first', async () => {
  const cut = vi.fn();
  dispatcher.regCmd(listener, CLOSECODE, cut);
  const former = line();
  former.readyState = 2;
  tell(GAMESERVER_FISHFIRE);
  expect(line()).toBe(former);
  former.end();
  await clock.pass(10);
  expect(cut).toHaveBeenCalledOnce();
});

test('a server that has fallen silent is taken for a cut line', async () => {
  const cut = vi.fn();
  dispatcher.regCmd(listener, CLOSECODE, cut);
  for (let i = 0; i < 6; i++) {
    await clock.pass(10_000);
    line().answer(ClientCmd.HEART, { now: 0 });
  }
  expect(cut).not.toHaveBeenCalled();
  await clock.pass(41_000);
  expect(cut).toHaveBeenCalledOnce();
});

test('the chat of the tables is forgotten after two hours away', () => {
  const { PLAYERCHATRECORD, PLAYERLOGINOUTTIME } = StorageKeys;
  const kept = [119, 120].map((minutes) => {
    platform.storage.setItem(PLAYERCHATRECORD, '[]');
    platform.storage.setItem(PLAYERLOGINOUTTIME, String(platform.now() - minutes * 60_000));
    line().end();
    tell(DRAW_INFO);
    line().open();
    return platform.storage.getItem(PLAYERCHATRECORD);
  });
  expect(kept).toEqual(['[]', null]);
});

test('a flood of broken packets does not hide or disorder a single good one', async () => {
  const heard: number[] = [];
  dispatcher.regCmd(listener, GAMESERVER_SYNC, ({ serverFrame }) => heard.push(serverFrame));
  const roll = dice();
  const good = Object.assign(new FBMessage(), {
    code: GAMESERVER_SYNC,
    bytes: encodeAnswer(GAMESERVER_SYNC, { serverFrame: 77 }),
  }).getSendBuffer();
  for (let frame = 1; frame <= 300; frame++) {
    line().raw(spoil(good, roll));
    line().tell(GAMESERVER_SYNC, { serverFrame: frame });
  }
  await clock.pass(10);
  expect(heard).toEqual(Array.from({ length: 300 }, (_, i) => i + 1));
});

test('a backlog comes in order and in short pieces; a hidden page, whose timers sleep, does not build one up', async () => {
  const heard: number[] = [];
  dispatcher.regCmd(listener, GAMESERVER_SYNC, ({ serverFrame }) => {
    heard.push(serverFrame);
    clock.now++; // handling a message takes a millisecond
  });
  const frames = Array.from({ length: 100 }, (_, i) => i);
  const arrive = () => frames.forEach((serverFrame) => line().tell(GAMESERVER_SYNC, { serverFrame }));

  arrive();
  await clock.pass(4);
  expect(heard.length).toBeLessThan(20);
  await clock.pass(300);
  expect(heard).toEqual(frames);

  heard.length = 0;
  bus.emit('app-hide');
  arrive();
  expect(heard).toEqual(frames);
  bus.emit('app-show');
});

test('code that awaits an answer goes on before the next packet is handled', async () => {
  const heard = vi.fn();
  const entered = (async () => {
    await ask(ClientCmd.GAME_SIT_DOWN, {});
    dispatcher.regCmd(listener, ClientCmd.GAMESERVER_OUT_FISH, heard);
  })();
  line().answer(ClientCmd.GAME_SIT_DOWN, { chairId: 1 });
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, {});
  await clock.pass(20);
  await entered;
  expect(heard).toHaveBeenCalledOnce();
});

test('a handler that fails is reported, and keeps the packet from nobody else', async () => {
  const after = vi.fn();
  const second = {};
  dispatcher.regCmd(listener, GAMESERVER_FISHFIRE, ({ bulletId }) => {
    if (bulletId === 1) throw new Error('broken screen');
  });
  dispatcher.regCmd(second, GAMESERVER_FISHFIRE, ({ bulletId }) => after(bulletId));
  line().tell(GAMESERVER_FISHFIRE, { bulletId: 1 });
  line().tell(GAMESERVER_FISHFIRE, { bulletId: 2 });
  await clock.pass(10);
  expect(after.mock.calls).toEqual([[1], [2]]);
  dispatcher.popRegCmdForTarget(second);
});

test('a message can be kept for a screen that has not loaded yet', async () => {
  const { GAME_SERVER_LEVEL_UP } = ClientCmd;
  CoupMessage.instance.register(GAME_SERVER_LEVEL_UP);
  for (const newLevel of [7, 8]) line().tell(GAME_SERVER_LEVEL_UP, { newLevel });
  await clock.pass(10);
  expect(CoupMessage.instance.get(GAME_SERVER_LEVEL_UP)?.newLevel).toBe(7);
  expect(CoupMessage.instance.get(GAME_SERVER_LEVEL_UP)).toBeUndefined();
});

// ── screens ──

class Shop extends MyComponent {
  readonly got: unknown[] = [];
  async buy(id: string) {
    this.got.push((await this.ask(SKILL_USE, { id }))?.id);
  }
  override onLoad() {
    super.onLoad();
    this.regCmd(GAMESERVER_SYNC, ({ serverFrame }) => this.got.push(`frame ${serverFrame}`));
  }
}
const openShop = () => stage.world.put(new Node()).addComponent(new Shop());

test('two taps ask once; after the answer, a refusal or silence one may ask again', async () => {
  const shop = openShop();
  const asked = () => line().commands.filter((cmd) => cmd === SKILL_USE).length;
  for (const end of [() => line().answer(SKILL_USE, { id: '5' }), refuse, () => clock.pass(12_000)]) {
    shop.buy('5');
    shop.buy('5');
    await end();
    await clock.pass(10);
  }
  expect(asked()).toBe(3);
  expect(shop.got).toEqual(['5', undefined, undefined]);
  shop.node.destroy();
});

test('a screen that has closed hears and does nothing any more', async () => {
  const shop = openShop();
  shop.buy('5');
  line().tell(GAMESERVER_SYNC, { serverFrame: 1 });
  await clock.pass(10);
  shop.node.destroy();
  line().answer(SKILL_USE, { id: '5' });
  line().tell(GAMESERVER_SYNC, { serverFrame: 2 });
  await clock.pass(10);
  expect(shop.got).toEqual(['frame 1']);
});

// ── the web ──

test('an answer over the web takes the same road as all others', async () => {
  const seen: unknown[] = [];
  dispatcher.regCmd(listener, SEVEN_SIGN_SHOW, () => seen.push('listener'));
  const answer = ask(SEVEN_SIGN_SHOW).then((it) => seen.push(it?.$typeName));
  await webAnswer(SEVEN_SIGN_SHOW, {});
  await clock.pass(10);
  await answer;
  expect(seen).toEqual(['listener', 'game.SevenSignResp']);
});

test.each<[string, () => unknown, string[]]>([
  ['refuses', () => called('1631').reply('余额不足', { headers: { errMsg: '1' } }), ['余额不足']],
  ['fails', () => called('1631').reply('', { status: 500 }), ['http_errorTimeOut']],
  ['cannot be reached', () => called('1631').break(), ['http_errorTimeOut']],
  ['is silent', () => clock.pass(12_000), ['http_errorTimeOut']],
])('a web server %s, and the player reads why', async (_, happens, words) => {
  const briefly = vi.spyOn(notices, 'sayBriefly').mockReset();
  const answer = ask(SEVEN_SIGN_SHOW);
  await happens();
  await clock.pass(10);
  const isRefusal = told.mock.calls.length > 0;
  expect(await answer).toBe(isRefusal ? null : undefined);
  expect([...told.mock.calls, ...briefly.mock.calls].map(([text]) => text)).toEqual(words);
});

test('who asks again after a silence for what can be done only once does so by the same number, until it is answered', async () => {
  GameUtil.instance.token = 'A';
  const { CHARGE_DAYGIFT_FREEAWARD_GET: web, GAMESERVER_ECONOMY_EXCHANGE: socket } = ClientCmd;
  const numbers = async (economy: number) => {
    for (const cmd of [web, socket] as const) void ask(cmd, { economy } as never, { done: () => {} });
    await clock.pass(10);
    return [new Headers(called(String(web)).options?.headers).get('request-id'), lastId()];
  };
  const first = await numbers(5);
  await clock.pass(12_000);
  expect(await numbers(5)).toEqual(first);
  await webAnswer(web, {});
  line().answer(socket, {});
  await clock.pass(10);
  const [other, another] = await numbers(5);
  expect([other === first[0], another === first[1]]).toEqual([false, false]);
  await clock.pass(12_000);
  expect((await numbers(6))[1]).not.toBe(another);
  await clock.pass(12_000);
  GameUtil.instance.token = 'B'; // who has logged out misses no answer
  await clock.pass(6_000);
});

test('what a claim has brought is told once, however late; a late answer to what the game has asked by itself says nothing', async () => {
  const won = vi.fn();
  const claim = () => ask(ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET, null, { done: won });
  const first = claim();
  void ask(SEVEN_SIGN_SHOW, null, { quiet: true });
  tell(USER_PROFILE_DISPLAY);
  await clock.pass(25_000);
  expect([await first, won.mock.calls.length]).toEqual([undefined, 0]);
  for (const cmd of [SEVEN_SIGN_SHOW, USER_PROFILE_DISPLAY, ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET] as const)
    await webAnswer(cmd, {});
  await clock.pass(10);
  expect([won.mock.calls.length, told.mock.calls]).toEqual([1, []]);
  const id = () =>
    new Headers(called(String(ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET)).options?.headers).get('request-id');
  const former = id();
  void claim(); // what he has been told is not what he asks for now
  expect(id()).not.toBe(former);
  await clock.pass(12_000);
});

test('who has asked twice is told once what he has got, though the line brings both answers in the same moment', async () => {
  const { CHARGE_DAYGIFT_FREEAWARD_GET: claim } = ClientCmd;
  const [won, heard] = [vi.fn(), vi.fn()];
  dispatcher.regCmd(listener, claim, heard);
  void ask(claim, null, { done: won });
  const first = called(String(claim));
  await clock.pass(12_000);
  void ask(claim, null, { done: won });
  await Promise.all([first, called(String(claim))].map((call) => call.reply(new Uint8Array())));
  await clock.pass(100);
  expect([won.mock.calls.length, heard.mock.calls.length]).toEqual([1, 1]);

  const exchanged = vi.fn();
  for (let time = 0; time < 2; time++) {
    if (time) await clock.pass(12_000);
    void ask(ClientCmd.GAMESERVER_ECONOMY_EXCHANGE, { economy: 3 }, { done: exchanged });
  }
  for (let time = 0; time < 2; time++) line().answer(ClientCmd.GAMESERVER_ECONOMY_EXCHANGE, {});
  await clock.pass(100);
  expect(exchanged).toHaveBeenCalledOnce();
});

test('what gets lost is asked for until it comes, by the same number, but not after the player has seen it fail', async () => {
  GameUtil.instance.token = 'A';
  const url = String(SEVEN_SIGN_SHOW);
  /** How often it is sent while everything gets lost for so many seconds. */
  const lose = async (seconds: number) => {
    const before = calls.length;
    for (let i = 0; i < seconds * 2; i++) {
      await called(url).break();
      await clock.pass(500);
    }
    return calls.slice(before).filter((call) => call.url.endsWith(url)).length;
  };
  const answer = ask(SEVEN_SIGN_SHOW);
  const { headers } = called(url).options!;
  await lose(3);
  await clock.pass(1000); // then it is sent again
  expect(called(url).options?.headers).toEqual(headers);
  await webAnswer(SEVEN_SIGN_SHOW, {});
  await clock.pass(10);
  expect((await answer)?.$typeName).toBe('game.SevenSignResp');

  const inVain = ask(SEVEN_SIGN_SHOW);
  expect(await lose(13)).toBeGreaterThan(5);
  expect([await inVain, await lose(3)]).toEqual([undefined, 0]);
});

test('who has seen a claim fail still reads what it has brought, but nothing more is done for him', async () => {
  const { CHARGE_DAYGIFT_FREEAWARD_GET: claim } = ClientCmd;
  const won = vi.fn();
  GameUtil.instance.token = 'A';
  const answer = ask(claim, null, { done: won });
  const headers = () => called(String(claim)).options?.headers as Record<string, string>;
  const first = headers();
  for (let i = 0; i < 25; i++) {
    await called(String(claim)).break();
    await clock.pass(500);
  }
  await clock.pass(5_000);
  expect([await answer, headers()]).toEqual([undefined, { ...first, recall: '1' }]);
  await called(String(claim)).reply(null, { status: 404 }); // not yet
  await clock.pass(5_000);
  await webAnswer(claim, {});
  await clock.pass(10);
  const last = called(String(claim));
  await clock.pass(60_000);
  expect([won.mock.calls.length, called(String(claim))]).toEqual([1, last]);
});

test('who buys again after a silence, and once more after an error, pays once', async () => {
  const { GIFTMALL_BUY_GOODS: buy } = ClientCmd;
  GameUtil.instance.token = 'A';
  const tap = () => {
    void ask(buy, { goodsIndex: 1 }, { done: () => {} });
    return new Headers(called(String(buy)).options?.headers).get('request-id');
  };
  const first = tap();
  await clock.pass(12_000);
  const second = tap();
  await called(String(buy)).reply(null, { status: 502 });
  await clock.pass(6_000); // nobody asks any more what has become of the first one
  expect([second, tap()]).toEqual([first, first]);
  await webAnswer(buy, {});
  await clock.pass(10);
  expect(tap()).not.toBe(first);
  await webAnswer(buy, {});
});

test('a request that breaks off only after the player has seen it fail is not sent again', async () => {
  GameUtil.instance.token = 'A';
  const answer = ask(SEVEN_SIGN_SHOW);
  const only = called(String(SEVEN_SIGN_SHOW));
  await clock.pass(12_000);
  await only.break();
  await clock.pass(2_000);
  expect([await answer, called(String(SEVEN_SIGN_SHOW)) === only]).toEqual([undefined, true]);
});

test('who taps a claim that fails ten times makes the game ask no oftener; who logs in meanwhile reads nothing of it', async () => {
  const { CHARGE_DAYGIFT_FREEAWARD_GET: claim } = ClientCmd;
  const won = vi.fn();
  GameUtil.instance.token = 'A';
  for (let tap = 0; tap < 10; tap++) {
    void ask(claim, null, { done: won });
    await called(String(claim)).reply(null, { status: 503 });
    await clock.pass(100);
  }
  const before = calls.length;
  await clock.pass(5_000);
  expect(calls.slice(before).filter(({ url }) => url.endsWith(`/${claim}`))).toHaveLength(1);
  GameUtil.instance.token = 'B';
  await webAnswer(claim, {});
  await clock.pass(100);
  expect(won).not.toHaveBeenCalled();
});

test.each([
  ['the next player', 'B', {}],
  ['who has asked again', 'A', { status: 500 }],
])('what becomes of the first claim at last does not end that of %s', async (_, token, init) => {
  const { CHARGE_DAYGIFT_FREEAWARD_GET: claim } = ClientCmd;
  GameUtil.instance.token = 'A';
  void ask(claim);
  const first = called(String(claim));
  await clock.pass(12_000);
  GameUtil.instance.token = token;
  const answer = ask(claim);
  await first.reply(new Uint8Array(), init);
  await webAnswer(claim, {});
  await clock.pass(10);
  expect((await answer)?.$typeName).toBe('game.GetFreeGiftResp');
});

test('after a cut, a silence or an answer that came too late, the balances are asked for anew', async () => {
  GameUtil.instance.token = 'A';
  /** How often the balances are asked for while something happens, and in the second after it. */
  const asked = async (happens: () => unknown) => {
    const before = calls.length;
    await happens();
    await clock.pass(1000);
    const profiles = calls.slice(before).filter(({ url }) => url.endsWith(`/${USER_PROFILE_DISPLAY}`));
    for (const profile of profiles) await profile.reply(encodeAnswer(USER_PROFILE_DISPLAY, {}) as BodyInit);
    return profiles.length;
  };
  line().answer(ClientCmd.LANGUAGE_CODE);
  await asked(() => {}); // lets requests from earlier tests end
  expect(await asked(() => {})).toBe(0);

  const cut = async () => {
    line().end();
    tell(DRAW_INFO);
    line().open();
    await clock.pass(10);
    line().answer(DRAW_INFO, {});
  };
  expect(await asked(cut)).toBe(1);
  ask(SEVEN_SIGN_SHOW);
  expect(await asked(() => clock.pass(11_000))).toBe(1);
  expect(await asked(() => webAnswer(SEVEN_SIGN_SHOW, {}))).toBe(1);
  expect(told).toHaveBeenCalledOnce();
});

test('answers for one account do not reach the next one', async () => {
  GameUtil.instance.token = 'A';
  PlayerData.decode({ vipLevel: 1 });
  const profile = ask(USER_PROFILE_DISPLAY);
  GameUtil.instance.token = 'B';
  await webAnswer(USER_PROFILE_DISPLAY, { vipLevel: 9 });
  await clock.pass(10);
  expect([await profile, PlayerData.getVipLevel()]).toEqual([null, 1]);
});

test('the token goes to the own server only, and values cannot change an address', () => {
  GameUtil.instance.token = 'secret';
  HttpUtil.http('2006', { name: 'a&b=c' });
  HttpUtil.httpReq('https://pay.example/ask', { name: 'a' });
  const [own, foreign] = calls.slice(-2);
  expect(own!.url).toMatch(/2006\?name=a%26b%3Dc$/);
  expect([own, foreign].map((call) => new Headers(call!.options?.headers).get('token'))).toEqual(['secret', null]);
});

test.each<[string, () => unknown, unknown]>([
  ['a table', () => called('loadConf').reply('{"tableName":"bomb.csv","tableText":"{\\"1\\":2}"}'), { 1: 2 }],
  ['an empty table', () => called('loadConf').reply('{"tableName":"bomb.csv","tableText":"{}"}'), {}],
  ['another table', () => called('loadConf').reply('{"tableName":"draw.csv","tableText":"{}"}'), null],
  ['a broken table', () => called('loadConf').reply('{"tableName":"bomb.csv","tableText":"{"}'), null],
  ['a page', () => called('loadConf').reply('<html>'), null],
  ['nothing', () => clock.pass(10_100), null],
])('asked for a table, a server may give %s', async (_, happens, table) => {
  const asked = () => calls.filter(({ url }) => url.includes('loadConf')).length;
  const before = asked();
  const both = Promise.all([getJsonByFileName('bomb', true), getJsonByFileName('bomb')]);
  await happens();
  expect(await both).toEqual([table, table]);
  expect(asked()).toBe(before + 1);
  await settle();
  if (table) expect(await getJsonByFileName('bomb')).toEqual(table);
});

test('a table that is on its way when the language changes is that of the former one, and the next who asks gets his own', async () => {
  const answer = (rows: string) =>
    called('loadConf').reply(JSON.stringify({ tableName: 'bomb.csv', tableText: JSON.stringify([rows]) }));
  const former = getJsonByFileName('bomb', true);
  onTestFinished(() => void (Language.name = 'zh'));
  Language.name = 'en';
  await answer('弹头');
  const own = getJsonByFileName('bomb');
  await answer('Warhead');
  expect([await former, await own]).toEqual([['弹头'], ['Warhead']]);
});

test('when the game has closed its connection, nothing opens another one', () => {
  const before = sockets.length;
  WebSocketUtil.closeSocket();
  line().end();
  bus.emit('app-hide');
  bus.emit('app-show');
  expect(sockets.length).toBe(before);
});
