// The game and its server with real sockets on this machine. Connections are slow, lose packets and break, and in the end both
// have the same numbers.
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FBMessage, GAMECODE } from '#core/proto/FBMessage';
import { open } from '#server';
import type { Handlers } from '#server/core/feature';
import { NO_FAULTS } from '#server/core/options';
import { traffic } from '../../tools/bench/traffic';
import { dice, spoil } from '../helpers/broken';

const { SEVEN_SIGN_RECV, GAMESERVER_ECONOMY_EXCHANGE, TREASURE_UPDATE_NOTIFY, HEART } = ClientCmd;

/** How much faster the time of the games runs than that of the server, so that the test needn't wait for their time limits. */
const HASTE = 20;
/** How many milliseconds the screens need for a message. */
const WORK = 0.02;

/** Requests that change balances, one over the web and one over the socket. */
const trades: Handlers = {
  [SEVEN_SIGN_RECV]: ({ player }) => ({ tr: player.trade({ [ITEM.gold]: 7, [ITEM.diamond]: 1 }) }),
  [GAMESERVER_ECONOMY_EXCHANGE]: ({ player }) => ({ tr: player.trade({ [ITEM.gold]: -5, [ITEM.diamond]: 2 }) }),
};

let server: Awaited<ReturnType<typeof open>>;
const timers: NodeJS.Timeout[] = [];
const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));

beforeAll(async () => {
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  server = await open({ balances: { [ITEM.gold]: 100_000, [ITEM.diamond]: 1000 } });
  Object.assign(server.world.commands, trades);
});

afterAll(async () => {
  timers.forEach(clearInterval);
  await server.close();
  await wait(50); // until the games have noticed the end
});

/** Starts a game with its own copy of every module, and logs in as the guest of that device. */
async function play(device: string, haste = HASTE) {
  vi.resetModules();
  const { GlobalConfig } = await import('#core/base/GlobalConfig');
  const { platform } = await import('#engine/platform');
  const { httpLogin } = await import('#core/line/road');
  const { startServices } = await import('../../src/services');
  const { frame } = await import('#engine/frame');
  const { probed } = await import('#engine/probe');
  const { PopLayerManager } = await import('#core/popups/PopLayerManager');
  const { HandleMsgPack } = await import('#core/net/HandleMsgPack');
  const { tell } = await import('#core/net/requests');
  const { WebSocketUtil } = await import('#core/line/WebSocketUtil');
  const { PlayerData } = await import('#core/player/PlayerData');
  const { LoginManager } = await import('#core/player/LoginManager');
  const { ConnectionManager } = await import('#core/session/ConnectionManager');

  const game = {
    tell,
    PlayerData,
    line: undefined as WebSocket | undefined,
    /** How many messages the screens have got, and the most without a pause. */
    shown: 0,
    mostAtOnce: 0,
    listen: (cmd: number, hear: () => void) => HandleMsgPack.getHandleMsgPack().regCmd({}, cmd, hear),
  };
  let since = Number.POSITIVE_INFINITY;
  platform.ticks = () => performance.now() + Math.max(0, performance.now() - since) * (haste - 1);
  platform.setInterval = (fn, ms) => {
    const measured = () => {
      const before = game.shown;
      fn();
      game.mostAtOnce = Math.max(game.mostAtOnce, game.shown - before);
    };
    timers.push(setInterval(measured, ms / haste));
    return timers.at(-1);
  };
  platform.clearInterval = (timer) => clearInterval(timer as NodeJS.Timeout);
  platform.socket = (url) => (game.line = new WebSocket(url)) as never;
  timers.push(setInterval(() => frame.step(0.01 * haste), 10));
  vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);

  GlobalConfig.web_url = `http://127.0.0.1:${server.port}/api`;
  WebSocketUtil.WEBSOCKETURL = `ws://127.0.0.1:${server.port}/socket`;
  startServices();
  LoginManager.isAgree = true;
  httpLogin(device);
  await expect.poll(() => PlayerData.userId).toBeGreaterThan(0);
  since = performance.now();
  ConnectionManager.instance.currentSceneName = 'Hall';
  tell(ClientCmd.USER_PROFILE_DISPLAY); // the hall asks for this, too

  const player = server.world.accounts.get(PlayerData.userId)!;
  /** Waits until the game has the same balances as the server, and no open requests. */
  const agrees = () =>
    expect
      .poll(() => [PlayerData.getGold() - player.gold, PlayerData.getDiamond() - player.diamond, probed.pending!()])
      .toEqual([0, 0, 0]);
  return Object.assign(game, { player, agrees, session: () => server.world.sessionOf(player) });
}

/** A packet, as it is sent. */
const packet = (code: number, bytes: Uint8Array = new Uint8Array()) =>
  Object.assign(new FBMessage(), { channel: GAMECODE, code, bytes }).getSendBuffer();

test('two players: each sees the own gold follow the server, whatever happens to the line', async () => {
  const games = [await play('the first device'), await play('the second device')];
  const [one, other] = games as [(typeof games)[0], (typeof games)[0]];
  for (const { agrees } of games) await agrees();
  one.session()!.push(TREASURE_UPDATE_NOTIFY, one.player.trade({ [ITEM.gold]: 500 }));
  for (const { agrees } of games) await agrees();
  expect(one.PlayerData.getGold()).toBe(other.PlayerData.getGold() + 500);

  for (const faults of [
    { delay: [0, 300], drop: 0, cut: 0 },
    { delay: [0, 0], drop: 0.3, cut: 0 },
    { delay: [0, 100], drop: 0.1, cut: 0.05 },
  ] as const) {
    server.world.options.faults = faults;
    for (let i = 0; i < 80; i++) {
      for (const { tell, player, session } of games) {
        tell(i % 2 ? SEVEN_SIGN_RECV : GAMESERVER_ECONOMY_EXCHANGE);
        session()?.push(TREASURE_UPDATE_NOTIFY, player.trade({ [ITEM.gold]: i }));
      }
      await wait(10);
    }
    // in the end, something happens that the games are not told
    server.world.options.faults = { ...NO_FAULTS, drop: 1 };
    for (const { tell, player } of games) {
      tell(GAMESERVER_ECONOMY_EXCHANGE);
      player.trade({ [ITEM.diamond]: 1 });
    }
    await wait(50);
    server.world.options.faults = NO_FAULTS;
    for (const { agrees } of games) await agrees();
  }
});

test.each([
  [SEVEN_SIGN_RECV, 1],
  [GAMESERVER_ECONOMY_EXCHANGE, 2],
] as const)('what is asked by one number again and again counts once, also on another line: %s', async (cmd, gems) => {
  const game = await play('a device in a lift');
  const { tell, player, session } = game;
  const before = player.diamond;
  /** On a busy machine, the time may be over before the answer comes. */
  const asked = () =>
    new Promise((done) => {
      const ask = (): void => tell(cmd, undefined, done, ask, 4711);
      ask();
    });
  tell(cmd, undefined, null, null, 4711);
  await asked();
  const former = session();
  game.line!.terminate();
  await expect.poll(() => session() && session() !== former).toBe(true);
  await asked();
  expect(player.diamond - before).toBe(gems);
});

test('a flood of broken packets leaves both sides working', async () => {
  const { tell, line, player, session, agrees } = await play('the flooded device');
  const broken = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { socket } = session() as unknown as { socket: WebSocket };
  const roll = dice();
  const [toServer, toClient] = [packet(GAMESERVER_ECONOMY_EXCHANGE), packet(TREASURE_UPDATE_NOTIFY)];
  const from = player.gold;
  for (let i = 0; i < 300; i++) {
    line!.send(spoil(toServer, roll));
    socket.send(spoil(toClient, roll));
    if (i % 100 === 0) tell(GAMESERVER_ECONOMY_EXCHANGE);
    if (i % 100 === 0) session()!.push(TREASURE_UPDATE_NOTIFY, player.trade({ [ITEM.gold]: 100 }));
  }
  const url = `http://127.0.0.1:${server.port}/api/`;
  const body = Uint8Array.from({ length: 40 }, () => roll(256));
  for (const command of [SEVEN_SIGN_RECV, HEART, 99999]) await fetch(url + command, { method: 'POST', body });
  await agrees();
  expect(player.gold).toBe(from + 3 * 100 - 3 * 5);
  broken.mockRestore();
});

test('after ten minutes of sleep at a busy table, the game catches up without standing still', async () => {
  const game = await play('the sleeping device', 1);
  await game.agrees();
  const { socket } = game.session() as unknown as { socket: WebSocket };
  const missed = traffic(600);
  for (const cmd of new Set(missed.map((one) => one.cmd))) {
    game.listen(cmd, () => {
      game.shown++;
      for (const end = performance.now() + WORK; performance.now() < end; );
    });
  }
  for (const { cmd, bytes } of missed) socket.send(packet(cmd, bytes));
  game.session()!.push(TREASURE_UPDATE_NOTIFY, game.player.trade({ [ITEM.gold]: 1, [ITEM.diamond]: 1 }));
  await game.agrees();
  expect(game.shown).toBe(missed.length + 1);
  expect(game.mostAtOnce * WORK).toBeLessThan(10);
});
