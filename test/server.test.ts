import {
  copyFileSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  readlinkSync,
  rmSync,
  statfsSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { GAMECODE } from '#core/proto/FBMessage';
import { MessageUtil } from '#core/proto/MessageUtil';
import { type Answer, decodeAnswer, encodeRequest } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { open } from '#server';
import { FROM, sendMail } from '#server/core/mailBox';
import type { Options } from '#server/core/options';
import { wordsIn } from '#server/core/refusal';
import { shotsIn, winShots } from '#server/sea/specialShots';
import { worldBossOf } from '#server/sea/worldBoss';
import { paybackOf } from '#server/tables/rooms';
import { BareClient } from './helpers/bareClient';
import { holdTimers } from './helpers/gameServer';

vi.mock('node:fs', async (load) => {
  const files = await load<typeof import('node:fs')>();
  return { ...files, statfsSync: vi.fn(files.statfsSync) };
});

type Server = Awaited<ReturnType<typeof open>>;
let server: Server;
const start = async (options: Partial<Options> = {}) => {
  server = await open({ seed: 1, ...options });
  return server;
};
afterEach(async () => {
  vi.restoreAllMocks();
  await server.close();
});

class Client extends BareClient {
  constructor() {
    super(() => server.port);
  }
}

test('a visitor comes back to the same account, a nickname needs its password', async () => {
  await start();
  const client = new Client();
  expect((await client.visit('A'.repeat(32)))?.isFirstLogin).toBe(true);
  const first = (await client.connect()) as Answer<typeof ClientCmd.GAME_LOGIN_LGOIN_SERVER>;
  const again = new Client();
  expect((await again.visit('A'.repeat(32)))?.isFirstLogin).toBe(false);
  const second = (await again.connect()) as typeof first;
  expect(second.user?.userId).toBe(first.user?.userId);

  const name = { Account: '小鱼儿', MachineID: 'B'.repeat(32) };
  expect((await client.post(ClientCmd.USER_REGISTE, { ...name, LoginPass: 'secret1' })).answer).toBeTruthy();
  expect((await client.post(ClientCmd.USER_REGISTE, { ...name, LoginPass: 'secret2' })).refused).toContain('昵称');
  const login = (loginPass: string) => ({ loginType: 1, account: '小鱼儿', loginPass, machineID: 'B'.repeat(32) });
  expect((await client.post(ClientCmd.USER_LOGIN, login('secret2'))).refused).toBeTruthy();
  const token = (await client.post(ClientCmd.USER_LOGIN, login('secret1'))).answer?.loginToken;
  const byToken = { loginType: 1, account: '小鱼儿', loginToken: token, machineID: 'B'.repeat(32) };
  expect((await client.post(ClientCmd.USER_LOGIN, byToken)).answer?.accessToken).toBeTruthy();
  expect((await client.post(ClientCmd.USER_LOGIN, { ...byToken, machineID: 'C'.repeat(32) })).refused).toBeTruthy();
});

test('a request that the browser repeats is carried out once, also after a restart', async () => {
  const save = join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json');
  await start({ save });
  const client = new Client();
  await client.visit('A'.repeat(32));
  const takeGift = async (id: string, recall = '') => {
    const headers = { token: client.token, 'request-id': id, recall };
    const url = `http://localhost:${server.port}/api/${ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET}`;
    return (await fetch(url, { method: 'POST', headers })).text();
  };
  const owns = () => ({ ...server.world.accounts.all[0]!.saved.items });
  const before = owns();
  expect([await takeGift('00112233445566aa', '1'), owns()]).toEqual(['', before]); // who only asks what it has brought
  const first = await takeGift('00112233445566aa');
  const once = owns();
  expect(once).not.toEqual(before);
  // the server has written it to the disk before answering
  expect(JSON.parse(readFileSync(save, 'utf8')).players[0].items).toEqual(once);
  expect([await takeGift('00112233445566aa'), owns()]).toEqual([first, once]);
  const { close } = server;
  await expect(open({ save })).rejects.toThrow('in use'); // a save file belongs to one server
  await close();
  // the lock of a server that was killed. In a container, the next one may get the same process id
  writeFileSync(`${save}.lock`, String(process.pid));
  await start({ save });
  expect([await takeGift('00112233445566aa', '1'), owns()]).toEqual([first, once]);
  expect(await takeGift('00112233445566ab')).toBe(wordsIn('zh', 'dailyGift_early'));
});

test('who has lost an answer on the socket is told it by web, but nothing is done for him there', async () => {
  await start();
  const client = new Client();
  await client.visit('A'.repeat(32));
  await client.connect();
  const { SKILL_STATUS_LIST: cmd } = ClientCmd;
  await client.ask(cmd);
  const { id, bytes } = await client.packet(({ code }) => code === cmd);
  const recall = async (number: number) => {
    const headers = {
      token: client.token,
      'request-id': `00112233${number.toString(16).padStart(8, '0')}`,
      recall: '1',
    };
    const response = await fetch(`http://localhost:${server.port}/api/${cmd}`, { method: 'POST', headers });
    return [response.status, new Uint8Array(await response.arrayBuffer())];
  };
  expect([await recall(id), await recall(id + 1)]).toEqual([
    [200, new Uint8Array(bytes)],
    [404, new Uint8Array()],
  ]);
  await client.visit('A'.repeat(32)); // a new page counts from one again
  expect(await recall(id)).toEqual([404, new Uint8Array()]);
});

test('a number belongs to its command, and not to the next one', async () => {
  await start();
  const client = new Client();
  await client.visit('A'.repeat(32));
  const id = '00112233';
  await client.post(ClientCmd.USER_EMAIL_INFO, undefined, id);
  expect((await client.post(ClientCmd.HALL_MALL, undefined, id)).answer?.item.length).toBeGreaterThan(5);
});

test('a request that is stuck half-way holds up no news, and counts for nothing once the login has ended', async () => {
  await start();
  const client = new Client();
  await client.visit('A'.repeat(32));
  await client.connect();
  const player = server.world.accounts.all[0]!;
  const { gold } = player;
  const claim = `POST /api/${ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET} HTTP/1.1\r\nHost: here\r\ntoken: ${client.token}\r\n`;
  const [stuck, broken] = [connect(server.port), connect(server.port)];
  for (const line of [stuck, broken]) line.write(`${claim}Content-Length: 2\r\n\r\n\0`);
  await new Promise((later) => setTimeout(later, 100));
  broken.destroy();
  await new Promise((later) => setTimeout(later, 100));
  player.give([[ITEM.gold, 1]]);
  expect((await client.pushed(ClientCmd.TREASURE_UPDATE_NOTIFY)).score).toBe(gold + 1);
  server.world.accounts.endLogins(player);
  stuck.write('\0');
  await new Promise((answered) => stuck.once('data', answered));
  expect(player.gold).toBe(gold + 1);
  stuck.destroy();
});

test('who changes nothing costs nothing, however many play here; what opens an account is on the disk first', async () => {
  holdTimers(); // all else is saved by the second
  const save = join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json');
  const { world } = await start({ save });
  for (let i = 0; i < 1000; i++) world.accounts.create(`player${i}`, {});
  world.accounts.save();
  const written = vi.spyOn(world.accounts, 'save');
  const stranger = new Client();
  await stranger.connect();
  for (let i = 0; i < 20; i++) await stranger.ask(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  await fetch(`http://localhost:${server.port}/api/${ClientCmd.CLIENT_HOT_UPDATE}`);
  const timed = written.mock.calls.length;
  await stranger.visit('A'.repeat(32));
  expect([timed, written.mock.calls.length]).toEqual([0, 1]);
});

test('what arrives late on a line that was given up does not answer for the next one', async () => {
  await start();
  const [lost, back] = [new Client(), new Client()];
  await lost.visit('A'.repeat(32));
  await lost.connect();
  back.token = lost.token;
  await back.connect();
  const request = MessageUtil.buildPbMessage(GAMECODE, ClientCmd.SKILL_STATUS_LIST, -1);
  for (const line of [lost, back]) {
    line.send(request.getSendBuffer());
    const { code } = await line.packet(({ id }) => id === request.id);
    expect(code).toBe(line === lost ? ClientCmd.ERROR_OR_EXCEPTION : ClientCmd.SKILL_STATUS_LIST);
  }
});

test('an answer that opens the account is not written down, even if the balance changes meanwhile', async () => {
  const save = join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json');
  const { commands } = (await start({ save })).world;
  const name = commands[ClientCmd.SITE_NICKNAME_PWD]!;
  const win: typeof name = (ask) => ask.player.trade({ [ITEM.gold]: 1 }) && name(ask);
  Object.assign(commands, { [ClientCmd.SITE_NICKNAME_PWD]: win });
  const client = new Client();
  await client.visit('A'.repeat(32));
  const fields = { nickName: '小鱼儿', passWord: 'secret1' };
  const { answer } = await client.post(ClientCmd.SITE_NICKNAME_PWD, fields, '00112233445566aa');
  expect(answer?.loginToken).toBeTruthy();
  expect(JSON.parse(readFileSync(save, 'utf8')).players[0].features.answered.answers).toEqual([]);
});

test('a foreign page that is open on this machine cannot fill the server with accounts', async () => {
  await start();
  const visitFrom =
    (page: string, agent = 'a browser') =>
    (_: unknown, i: number) =>
      fetch(`http://localhost:${server.port}/api/${ClientCmd.USER_LOGIN}`, {
        method: 'POST',
        headers: { Origin: page, 'User-Agent': agent },
        body: encodeRequest(ClientCmd.USER_LOGIN, { loginType: 4, machineID: `${page} ${i}` }),
      });
  await Promise.all(Array.from({ length: 30 }, visitFrom(`http://localhost:${server.port}`)));
  expect(server.world.accounts.all).toHaveLength(30);
  await Promise.all(Array.from({ length: 30 }, visitFrom('https://foreign')));
  expect(server.world.accounts.all).toHaveLength(50);
  // the page of an app lies on the phone, which has an origin of its own
  await Promise.all(Array.from({ length: 30 }, visitFrom('file://phone', 'Mozilla/5.0 (Linux; Android 14; wv)')));
  expect(server.world.accounts.all).toHaveLength(80);
});

test('of many guesses at the same time, only a few are checked; the owner gets in on his own device', async () => {
  await start();
  const client = new Client();
  const login = { loginType: 1, account: '小鱼儿', machineID: 'A'.repeat(32) };
  await client.post(ClientCmd.USER_REGISTE, { Account: '小鱼儿', MachineID: login.machineID, LoginPass: 'secret1' });
  const guess = (loginPass: string, machineID = 'B'.repeat(32)) =>
    client.post(ClientCmd.USER_LOGIN, { ...login, machineID, loginPass });
  const replies = await Promise.all(Array.from({ length: 20 }, (_, i) => guess(`secret-${i}`)));
  const heard = replies.filter(({ refused }) => refused === wordsIn('zh', 'login_wrongPassword'));
  expect(heard).toHaveLength(5);
  expect((await guess('secret1')).refused).toBe(wordsIn('zh', 'login_tooOften'));
  expect((await guess('secret1', login.machineID)).answer?.accessToken).toBeTruthy();
});

test('the newer login wins, and the older line is told', async () => {
  await start();
  const older = new Client();
  await older.visit('A'.repeat(32));
  await older.connect();
  const newer = new Client();
  await newer.visit('A'.repeat(32));
  await newer.connect();
  expect((await older.pushed(ClientCmd.ERROR_OR_EXCEPTION)).errorcode).toBe(100);
});

test('players sit together at a table and see one another come and go', async () => {
  await start();
  const [one, two] = [new Client(), new Client()];
  for (const [client, name] of [
    [one, 'A'],
    [two, 'B'],
  ] as const) {
    await client.visit(name.repeat(32));
    await client.connect();
    await client.ask(ClientCmd.GAME_LOGIN_GAME_SERVER, { serverId: 101, token: client.token });
  }
  expect(await one.ask(ClientCmd.GAME_SIT_DOWN, {})).toMatchObject({ chairId: 0, roomTypeId: 1 });
  expect(await two.ask(ClientCmd.GAME_SIT_DOWN, {})).toMatchObject({ chairId: 1 });
  expect((await one.pushed(ClientCmd.GAME_SIT_DOWN_OTHER)).chairId).toBe(1);
  expect((await two.pushed(ClientCmd.GAME_SIT_DOWN_OTHER)).chairId).toBe(0);
  await two.ask(ClientCmd.GAME_LEAVE_ROOM);
  expect((await one.pushed(ClientCmd.GAME_LEAVE_ROOM_OTHER)).chairid).toBe(1);
  expect(await two.ask(ClientCmd.GAME_LOGIN_GAME_SERVER, { serverId: 401, token: two.token })).toHaveProperty('msg');
});

test('a line that changes its player gets up for the former one; a server that does not exist has no tables', async () => {
  await start({ robots: false });
  const client = new Client();
  await client.visit('A'.repeat(32));
  await client.connect();
  await client.ask(ClientCmd.GAME_LOGIN_GAME_SERVER, { serverId: 101, token: client.token });
  await client.ask(ClientCmd.GAME_SIT_DOWN, {});
  expect(server.world.rooms.tables).toHaveLength(1);
  await client.visit('B'.repeat(32));
  await client.ask(ClientCmd.GAME_LOGIN_GAME_SERVER, { serverId: 157, token: client.token });
  expect([server.world.rooms.tables.length, server.world.sessions.size]).toEqual([0, 1]);
  const { id } = client.packets.find(({ code }) => code === ClientCmd.GAME_SIT_DOWN)!;
  client.packets.length = 0;
  client.send(MessageUtil.buildPbMessage(GAMECODE, ClientCmd.GAME_SIT_DOWN, -1, null, id).getSendBuffer());
  // by the same number, he does not get the answer to the former one
  expect((await client.packet((packet) => packet.id === id)).code).toBe(ClientCmd.ERROR_OR_EXCEPTION);
});

test('the store sells what is on its list, up to the limit of the day', async () => {
  await start();
  const client = new Client();
  await client.visit('A'.repeat(32));
  await client.connect();
  const buy = (product: string) =>
    fetch(`http://localhost:${server.port}/api/standInStore?product=${product}`, { headers: { token: client.token } });
  const { saved } = server.world.accounts.all[0]!;
  expect([(await buy('constructor')).status, saved.payAmountSum]).toEqual([404, 0]);
  for (let i = 0; i < 15; i++) expect(await (await buy('ZS_06')).json()).toEqual({ message: '' });
  expect(await (await buy('ZS_06')).json()).toEqual({ message: wordsIn('zh', 'charge_dayLimit') });
  await expect.poll(() => saved.payAmountSum).toBe(15 * 648);
});

test.each([
  ['is closed', (client: Client) => client.hangUp()],
  ['is lost, and the server has not noticed', (client: Client) => client.goDeaf()],
])('a purchase while the connection %s is shown to its buyer', { timeout: 20_000 }, async (_, cut) => {
  await start();
  const [client, back] = [new Client(), new Client()];
  await client.visit('A'.repeat(32));
  await client.connect();
  const player = server.world.accounts.all[0]!;
  const before = player.diamond;
  const aMoment = () => new Promise((later) => setTimeout(later, 100));
  cut(client);
  await aMoment();
  const url = `http://localhost:${server.port}/api/standInStore?product=ZS_01&order=00112233445566aa`;
  await fetch(url, { headers: { token: client.token } });
  await aMoment();
  expect(player.diamond).toBe(before);
  back.token = client.token;
  await back.connect();
  const credits = () => back.packets.filter(({ code }) => code === ClientCmd.HALL_MALL_PAY_SUCCESS).length;
  await expect.poll(credits, { timeout: 8000 }).toBe(1);
  expect(player.diamond).toBeGreaterThan(before);
});

test('an app, whose page lies on the phone, may have whatever the server has', async () => {
  const page = mkdtempSync(join(tmpdir(), 'gunners-'));
  writeFileSync(join(page, 'project.manifest'), 'newest');
  server = await open({}, page);
  const ask = (path: string, method = 'GET') => fetch(`http://localhost:${server.port}/${path}`, { method });
  const replies = [ask('project.manifest'), ask(`faces/${'0'.repeat(32)}.jpg`), ask('api/2005'), ask('', 'OPTIONS')];
  const headers = (await Promise.all(replies)).map((one) => one.headers);
  expect(headers.map((one) => one.get('Access-Control-Allow-Origin'))).toEqual(['*', '*', '*', '*']);
  expect(Number(headers.at(-1)!.get('Access-Control-Max-Age'))).toBeGreaterThan(0); // or else each command asks first
});

test('accounts, balances and tokens survive a restart', async () => {
  const save = `/tmp/game-server-test-${process.pid}.json`;
  await start({ save });
  const client = new Client();
  await client.visit('A'.repeat(32));
  server.world.accounts.all[0]?.trade({ 100001: 777 });
  const { gold } = server.world.accounts.all[0]!;
  await server.close();
  await start({ save });
  const login = (await client.connect()) as Answer<typeof ClientCmd.GAME_LOGIN_LGOIN_SERVER>;
  expect(login.user?.userScore).toBe(gold);
});

test('a save file may be a link, also to one that is not there yet, by way of another folder', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'game-server-test-'));
  const [link, save] = [join(folder, 'link'), join(folder, 'disk/save')];
  mkdirSync(join(folder, 'disk/inner'), { recursive: true });
  symlinkSync('disk/inner', join(folder, 'linked'));
  symlinkSync('linked/../save', link);
  await start({ save: link });
  await new Client().visit('A'.repeat(32));
  await server.close();
  await start({ save: link });
  await expect(open({ save })).rejects.toThrow('in use');
  expect([server.world.accounts.all.length, readlinkSync(link)]).toEqual([1, 'linked/../save']);
});

describe.each(['stops', 'is killed'])('when the server %s', (end) => {
  test.each([
    ['a drill gets its worth once', 206, true],
    ['a free gun has lost it', 210, false],
  ])('a player who has won %s when he comes back', async (_, type, isPaid) => {
    const folder = mkdtempSync(join(tmpdir(), 'game-server-test-'));
    const [save, atDeath] = [join(folder, 'save'), join(folder, 'atDeath')];
    await start({ save, cannon: 1000, balances: { 100001: 500_000 } });
    const client = new Client();
    await client.visit('A'.repeat(32));
    await client.connect();
    await client.ask(ClientCmd.GAME_LOGIN_GAME_SERVER, { serverId: 201, token: client.token });
    await client.ask(ClientCmd.GAME_SIT_DOWN, {});
    const { world } = server;
    const { seat, table } = world.sessionOf(world.accounts.all[0]!)!.place!;
    worldBossOf(world, 2)!.wound(seat, 10_000);
    winShots(seat, table, type, 1000, world.now());
    world.accounts.save();
    copyFileSync(save, atDeath);
    await server.close();
    const { now } = Date;
    vi.spyOn(Date, 'now').mockImplementation(() => now() + 60_000); // after the time in which the shots could be fired
    const worth = isPaid ? shotsIn(2, type)!.mean * 1000 : 0;
    const share = end === 'stops' ? Math.floor(10_000 * paybackOf(2) * 0.8) : 0;
    for (const life of [1, 2]) {
      await start({ save: end === 'stops' ? save : atDeath });
      await client.connect();
      expect([life, server.world.accounts.all[0]!.gold]).toEqual([life, 500_000 + worth + share]);
      if (life === 1) await server.close();
    }
  });
});

/** Somebody plays, and all of him is saved in a folder. Without that, there is no room for more. */
async function playFromDisk() {
  const folder = mkdtempSync(join(tmpdir(), 'gunners-'));
  const save = join(folder, 'accounts.json');
  await start({ save });
  const client = new Client();
  await client.visit('A'.repeat(32));
  await client.connect();
  return { folder, save, client, player: server.world.accounts.all[0]! };
}

test('without room on the disk, a change is not confirmed; it is saved as soon as there is room', async () => {
  const reported = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { folder, save, client, player } = await playFromDisk();
  rmSync(folder, { recursive: true });
  player.saved.exp++;
  const request = MessageUtil.buildPbMessage(GAMECODE, ClientCmd.GAME_SIT_INFO_REQ, -1, new Uint8Array());
  client.send(request.getSendBuffer());
  await expect.poll(() => reported.mock.calls.length).toBeGreaterThan(0);
  expect(client.packets.some(({ code }) => code === ClientCmd.GAME_SIT_INFO_REQ)).toBe(false);
  mkdirSync(folder);
  await expect.poll(() => existsSync(save)).toBe(true);
  player.give([[ITEM.gold, 1]]);
  expect((await client.pushed(ClientCmd.TREASURE_UPDATE_NOTIFY)).score).toBe(player.gold);
});

test('what is claimed while the disk is full is not counted, and can be claimed when there is room', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { folder, client, player } = await playFromDisk();
  const before = { ...player.saved.items };
  const url = `http://localhost:${server.port}/api/${ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET}`;
  const claim = async () => (await fetch(url, { method: 'POST', headers: { token: client.token } })).status;
  rmSync(folder, { recursive: true });
  expect([await claim(), player.saved.items]).toEqual([503, before]);
  mkdirSync(folder);
  expect(await claim()).toBe(200);
  expect(player.gold).toBeGreaterThan(before[ITEM.gold]!);
});

test('what is bought while the disk is full comes once, when there is room', async () => {
  const reported = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { folder, save, client, player } = await playFromDisk();
  const before = player.diamond;
  const url = `http://localhost:${server.port}/api/standInStore?product=ZS_01&order=00112233445566aa`;
  const buy = () => fetch(url, { headers: { token: client.token } });
  rmSync(folder, { recursive: true });
  expect((await buy()).status).toBe(500);
  await expect.poll(() => reported.mock.calls.length).toBeGreaterThan(1);
  expect(player.diamond).toBe(before);
  mkdirSync(folder);
  expect((await buy()).status).toBe(200);
  const { treasure } = await client.pushed(ClientCmd.HALL_MALL_PAY_SUCCESS);
  expect(JSON.parse(readFileSync(save, 'utf8')).players[0].items[ITEM.diamond]).toBe(player.diamond);
  expect([treasure?.toolsChange[0]?.count, player.diamond]).toEqual([before + 60, before + 60]);
});

/** Until the test ends, the disk says that it has so many blocks, and that so many are free. */
function diskOf(blocks: number, bavail: number) {
  vi.mocked(statfsSync).mockReturnValue({ blocks, bavail, bsize: 4096 } as never);
  onTestFinished(() => void vi.mocked(statfsSync).mockReset());
}

test('a disk that names no sizes is not full', async () => {
  diskOf(0, 0);
  const { player } = await playFromDisk();
  expect(player.id).toBeGreaterThan(0);
});

test('on a disk that is almost full, games go on being saved as long as they fit', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  holdTimers();
  const save = join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json');
  await start({ save });
  diskOf(9, 0);
  server.world.accounts.create('anna', {});
  vi.advanceTimersByTime(1000);
  expect(existsSync(save)).toBe(true);
});

test('the log tells once that the disk is full, also when nobody plays, and once that it has room again', async () => {
  const reported = vi.spyOn(console, 'error').mockImplementation(() => {});
  holdTimers();
  await start({ save: join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json') });
  const lines = [9, 0, 0, 9, 9].map((free) => {
    diskOf(9, free);
    vi.advanceTimersByTime(120_000);
    return reported.mock.calls.length;
  });
  expect(lines).toEqual([0, 1, 1, 2, 2]);
});

test('a save file that cannot be read is not called damaged', async () => {
  await start();
  const save = mkdtempSync(join(tmpdir(), 'gunners-')); // nobody can read a folder, the owner of all files included
  await expect(open({ save })).rejects.toThrow(/^(?!.*damaged)/);
});

test('a phone that has lost its network leaves the table, but not for a short call', async () => {
  holdTimers();
  await start();
  const [lost, there] = [new Client(), new Client()];
  for (const client of [lost, there]) {
    await client.visit(`${'A'.repeat(31)}${client === lost ? 1 : 2}`);
    await client.connect();
  }
  lost.goDeaf();
  const after = async (seconds: number) => {
    for (let passed = 0; passed < seconds; passed += 10) {
      vi.advanceTimersByTime(10_000);
      await new Promise((answered) => setTimeout(answered, 10));
    }
    return server.world.sessions.size;
  };
  expect([await after(100), await after(200)]).toEqual([2, 1]);
  expect(await there.ask(ClientCmd.HEART)).toHaveProperty('now');
});

test('broken packets and strangers do no harm', async () => {
  const reported = vi.spyOn(console, 'error').mockImplementation(() => {});
  await start();
  const client = new Client();
  await client.visit('A'.repeat(32));
  await client.connect();
  const good = MessageUtil.buildPbMessage(GAMECODE, ClientCmd.GAME_SIT_DOWN, -1, new Uint8Array([1, 2, 3]));
  for (const bytes of [
    new Uint8Array(),
    new Uint8Array(17),
    good.getSendBuffer().subarray(0, 19),
    good.getSendBuffer(),
    MessageUtil.buildPbMessage(GAMECODE, 123456, -1).getSendBuffer(),
  ]) {
    client.send(bytes);
  }
  expect(await client.ask(ClientCmd.HEART)).toHaveProperty('now');
  expect(await client.ask(ClientCmd.GAME_SIT_INFO_REQ, { type: 2 ** 31 - 1 })).toHaveProperty('msg');
  expect(await client.ask(ClientCmd.OWN_REQUEST, { name: 'freeGun.take', fields: '{' })).toHaveProperty('msg');
  expect((await fetch(`http://localhost:${server.port}/%`)).status).toBe(400);
  expect(reported).not.toHaveBeenCalled(); // broken requests are not faults of the server, and must not fill its log
  const stranger = new Client();
  expect((await stranger.post(ClientCmd.USER_PROFILE_DISPLAY)).refused).toBeTruthy();

  // requests that are too long are refused, above all before a login
  const tooLong = { loginType: 4, machineID: 'B'.repeat(5000), account: '' };
  expect((await stranger.post(ClientCmd.USER_LOGIN, tooLong).catch(() => null))?.answer?.accessToken).toBeFalsy();
  const socket = new WebSocket(`ws://localhost:${server.port}/socket`);
  socket.once('open', () => socket.send(new Uint8Array(5000)));
  await new Promise((closed) => socket.once('close', closed));

  // a socket for another address is closed; if it stayed open, an error on it would crash the server
  const lost = connect(server.port, 'localhost');
  lost.write('GET /elsewhere HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n');
  await new Promise((closed) => lost.once('close', closed));
});

test('strangers can write only so much into the log', async () => {
  const written = vi.spyOn(console, 'warn').mockImplementation(() => {});
  await start();
  const client = new Client();
  await client.visit('A'.repeat(32));
  await client.connect();
  const at = (path: string, method = 'GET') => fetch(`http://localhost:${server.port}/api/${path}`, { method });
  for (let i = 0; i < 150; i++) {
    await Promise.all([at(`saveExceptionLog?log=${'x'.repeat(300)}`), at('123456', 'POST')]);
    client.send(new Uint8Array(17));
  }
  await client.ask(ClientCmd.HEART);
  expect(written.mock.calls.length).toBeGreaterThan(5);
  expect(written.mock.calls.length).toBeLessThan(150);
});

test('while a player chooses a table, he sees others sit down and get up', async () => {
  await start();
  const [looker, player] = [new Client(), new Client()];
  await looker.visit('looker-device');
  await looker.connect();
  await player.visit('player-device');
  await player.connect();
  const counts = () =>
    looker.packets
      .filter(({ code }) => code === ClientCmd.GAME_SIT_INFO_SYN_COUNT)
      .map(({ bytes }) => decodeAnswer(ClientCmd.GAME_SIT_INFO_SYN_COUNT, bytes).tableCountItems[0]?.count);
  await player.ask(ClientCmd.GAME_LOGIN_GAME_SERVER, { serverId: 101, token: player.token });
  await player.ask(ClientCmd.GAME_SIT_DOWN, { tableId: 3 });
  await expect.poll(counts).toEqual([1]);
  await player.ask(ClientCmd.GAME_LEAVE_ROOM);
  await expect.poll(counts).toEqual([1, 0]);
});

test('a red mark goes out with the answer, so that what is new a moment later lights it again', async () => {
  holdTimers();
  const { world } = await start();
  const client = new Client();
  await client.visit('A'.repeat(32));
  const write = () => sendMail(world.accounts.all[0]!, world, { words: 'mail_log', params: [3, 50], from: FROM.event });
  write();
  await client.connect();
  const told = () =>
    client.packets
      .filter(({ code }) => code === ClientCmd.REDPOINT_REFRESH)
      .map(({ bytes }) => decodeAnswer(ClientCmd.REDPOINT_REFRESH, bytes))
      .flatMap(({ id, redpoint }) => (id === RedPointID.RP_Email ? redpoint?.show : []));
  const mails = (await client.post(ClientCmd.USER_EMAIL_INFO)).answer!.item;
  for (const { userEmailId } of mails) await client.post(ClientCmd.READ_USER_EMAIL, { userEmailId });
  write();
  vi.advanceTimersByTime(1000);
  await expect.poll(told).toEqual([true, false, true]); // after the first of two, one is still new
});

test('a letter that comes while he reads another one lights the red mark that his window has put out', async () => {
  holdTimers();
  const { world } = await start();
  const client = new Client();
  await client.visit('A'.repeat(32));
  await client.connect();
  const [welcome] = (await client.post(ClientCmd.USER_EMAIL_INFO)).answer!.item;
  client.packets.length = 0;
  sendMail(world.accounts.all[0]!, world, { words: 'mail_log', params: [3, 50], from: FROM.event });
  vi.advanceTimersByTime(1000);
  await client.post(ClientCmd.READ_USER_EMAIL, { userEmailId: welcome!.userEmailId });
  const mark = ({ code, bytes }: (typeof client.packets)[number]) =>
    code === ClientCmd.REDPOINT_REFRESH && decodeAnswer(code, bytes).redpoint;
  const told = () => client.packets.map(mark).filter((one) => one && one.id === RedPointID.RP_Email);
  await expect.poll(told).toMatchObject([{ show: true }, { show: true }]);
});
