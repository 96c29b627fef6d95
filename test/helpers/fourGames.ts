// Four players with a whole game each, and the real server. The test holds the clock and all chance, so nobody waits, and each run
// is the same; sockets deliver between two frames.

import { readFileSync, writeFileSync } from 'node:fs';
import { afterAll, beforeAll, vi } from 'vitest';
import { WebSocket } from 'ws';
import { open } from '../../server';
import type { Options } from '../../server/core/options';
import { gunOf } from '../../server/sea/shooting';
import { ConstantVals } from '../../src/core/base/ConstantVals';
import { GameTypeId } from '../../src/core/player/room';
import type { Label } from '../../src/engine/text/label';
import { seededRandom } from '../../src/ui/paint';
import { SEED } from './broken';

const DEVICES = ['the first device', 'the second device', 'the third device', 'the fourth device'];
/** Milliseconds of a frame: a slow machine will do, and bullets never move further at once than they may. */
const FRAME = 250;
/** Timers that want to run at once run so often: twice a frame is enough. */
const AT_ONCE = 50;

/** Nobody listens there. */
const NOWHERE = 'ws://127.0.0.1:9';

/** No day ends while a test runs. */
const NOON = new Date(2026, 5, 1, 12);

export let server: Awaited<ReturnType<typeof open>>;
/** What the games and the server have reported. */
export const errors: unknown[] = [];
const turn = () => new Promise((done) => setImmediate(done));

/** The lines of all games, and those of them on which something may still be on its way. */
const lines = new Set<WebSocket>();
const awaited = new Set<WebSocket>();

function connect(url: string) {
  const line = new WebSocket(url);
  lines.add(line);
  for (const event of ['open', 'pong', 'close']) line.on(event, () => awaited.delete(line));
  line.on('close', () => lines.delete(line));
  return line;
}

/** However busy the machine is, the clock waits for the sockets: a ping is answered after all that was sent before it. */
async function arrive() {
  for (const line of lines) {
    awaited.add(line);
    if (line.readyState === WebSocket.OPEN) line.ping();
  }
  while (awaited.size) await turn();
}

let options: Partial<Options> = {};

/** For all tests of a file. */
export function useServer(own: Partial<Options>, now = NOON) {
  options = { robots: false, toured: true, seed: SEED, ...own };
  beforeAll(async () => {
    console.debug = console.info = console.warn = () => {};
    console.error = (...words) => void errors.push(words);
    vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval', 'Date'], now });
    vi.spyOn(Math, 'random').mockImplementation(seededRandom(SEED));
    server = await open(options);
  });

  afterAll(async () => {
    await server.close();
    await turn(); // the games report the cut
    vi.useRealTimers();
  });
}

/** The server dies right after its last word. The result starts another one, which knows what was on the disk. */
export async function killServer() {
  const { save = '' } = options;
  const { port } = server;
  const written = readFileSync(save);
  await server.close();
  return async () => {
    writeFileSync(save, written);
    server = await open({ ...options, port });
  };
}

/** A game with modules of its own. Whatever it may load later is loaded now, before the next one has its own. */
async function start(device: string) {
  vi.resetModules();
  const files = Object.entries(
    import.meta.glob(['/{resources,src/**/resources}/**/*.{ts,json}', '!/**/resources/sound/*']),
  );
  const loaded = await Promise.all(files.map(async ([file, load]) => [file, await load()] as const));
  const { Button } = await import('../../src/engine/button');
  const { bus } = await import('../../src/engine/events');
  const { frame } = await import('../../src/engine/frame');
  const { GlobalConfig } = await import('../../src/core/base/GlobalConfig');
  const { platform } = await import('../../src/engine/platform');
  const { httpLogin } = await import('../../src/core/line/road');
  const { listen } = await import('../../src/listening');
  const { probed, probedViews } = await import('../../src/engine/probe');
  const { resources } = await import('../../src/engine/resources');
  const { APP_HIDE, APP_SHOW, stage } = await import('../../src/engine/stage');
  const { touches } = await import('../../src/engine/touch');
  const { i18nMgr } = await import('../../src/core/i18n/i18nMgr');
  const { LoginManager } = await import('../../src/core/player/LoginManager');
  const { MySdk } = await import('../../src/core/phone/MySdk');
  const { PopLayerManager } = await import('../../src/core/popups/PopLayerManager');
  const { ViewConstantVals } = await import('../../src/core/popups/ViewConstantVals');
  const { HttpUtil } = await import('../../src/core/line/HttpUtil');
  const { WebSocketUtil } = await import('../../src/core/line/WebSocketUtil');
  const { heldBack } = await import('../../src/core/player/heldBack');
  const { PlayerData } = await import('../../src/core/player/PlayerData');
  const { namePictures } = await import('../../src/ui/itemPictures');
  const { GameUtil } = await import('../../src/core/player/GameUtil');
  const { charge } = await import('../../src/features/shop/purchase');
  const { ask } = await import('../../src/core/net/requests');
  const { ClientCmd } = await import('../../src/core/proto/ClientCmd');
  const { BIG_AWARD } = await import('../../src/features/arena/contestKinds');
  const { awaitNews } = await import('../../src/features/arena/ArenaEightMatch');
  const { enterContestRoom, enterMatchOfEight } = await import('../../src/features/arena/enterContestRoom');
  const { openFromTable } = await import('../../src/scenes/table/panel/panelButtons');
  const { allBosses } = await import('../../src/scenes/table/bosses/bosses');
  const { fireStops } = await import('../../src/core/popups/fireStops');
  const { FishLayer } = await import('../../src/scenes/table/sea/FishLayer');
  const { BulletLayer } = await import('../../src/scenes/table/shots/BulletLayer');

  let line: WebSocket;
  let backAt = 0;
  const isAway = () => Date.now() < backAt;
  platform.ticks = () => Date.now();
  platform.setInterval = (fn, ms) => setInterval(fn, Math.max(AT_ONCE, ms));
  platform.socket = (url) => (line = connect(isAway() ? NOWHERE : url)) as never;
  platform.fetch = (url, asked) => (isAway() ? Promise.reject(new TypeError('no net')) : fetch(url, asked));
  MySdk.ins.getUUID = async () => device;
  GlobalConfig.web_url = `http://127.0.0.1:${server.port}/api`;
  WebSocketUtil.WEBSOCKETURL = `ws://127.0.0.1:${server.port}/socket`;
  resources.mount(Object.fromEntries(loaded.map(([file, module]) => [file, async () => module])));
  namePictures();
  for (const service of [WebSocketUtil, HttpUtil, PlayerData, heldBack, LoginManager]) service.init();
  listen();
  await i18nMgr.init();
  await PopLayerManager.init();
  await stage.show('Login');
  const login = () => {
    if (PopLayerManager.checkMask()) return; // the notice keeps all touches while a login is under way
    PopLayerManager.popToast('login');
    LoginManager.isAgree = true;
    httpLogin(device);
  };
  login();

  let isSigningUp = false;
  const enterContest = async () => {
    if (isSigningUp) return;
    isSigningUp = true;
    const place = await ask(ClientCmd.GAME_SING_UP, { matchType: BIG_AWARD.type });
    if (place) await enterContestRoom(place.serverId);
    isSigningUp = false;
  };

  let [last, isHidden] = [Date.now(), false];
  const find = (name: string) => stage.world.findBelow(name);
  return {
    /** Everything that happens in a frame; none runs while the page is hidden, and the next one is as long as that. */
    step() {
      if (isHidden) return;
      const now = Date.now();
      frame.step((now - last) / 1000);
      last = now;
    },
    hide(hides: boolean) {
      isHidden = hides;
      bus.emit(hides ? APP_HIDE : APP_SHOW);
    },
    /** There may be no net for some seconds. */
    cutLine(seconds = 0) {
      backAt = Date.now() + seconds * 1000;
      line.terminate();
    },
    /** Cannons of up to that multiple are this player's. */
    unlock(unlockedCannon: number) {
      this.player().saved.unlockedCannon = unlockedCannon;
      PlayerData.decode({ unlockedCannon });
    },
    login,
    /** Stops firing, and the skills that begin again by themselves. */
    rest() {
      bus.emit(ConstantVals.STOP_AUTO_SKILL);
      touches.up(1);
      if (GameUtil.instance.isInAutoFire) bus.emit(ConstantVals.AUTO_FIRE_OPEN);
    },
    quickStart: () => bus.emit(ConstantVals.QUICK_START_CLICK),
    /** A contest takes those who sign up for it. */
    goTo: (room: number) =>
      room === GameTypeId.bigAwardArena ? void enterContest() : bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, room),
    /** A room has opened, and the player goes there unless he closes this. */
    offerRoom: (gameTypeId: number) => void PopLayerManager.popView(ViewConstantVals.GuideNewRoom, { gameTypeId }),
    /** Opens the store: how the payment ends is a button there. */
    buy: (product: string) => void charge(product),
    /** Signs up for a match of eight, and goes to where the others are awaited. */
    async awaitMatch() {
      awaitNews();
      if (await ask(ClientCmd.GAME_MATCH_SINGUP, {})) await enterMatchOfEight(0);
    },
    touches,
    /** Does what a tap on a button at the table does. */
    openFromTable,
    /** Where everything of the table is; nothing elsewhere. */
    table: () => (stage.sceneName === 'Game' ? stage.scene?.findBelow('effectLayer')?.parent : undefined),
    /** One shot at a time, which follows its fish. */
    shootAt(mainId: number) {
      const fish = FishLayer.instance.getFishByMainID(mainId, 0);
      if (fish && !BulletLayer.instance.hasOwnBullet()) bus.emit(ConstantVals.LOCK_BULLET_FIRE, fish, 1);
    },
    fish: () => FishLayer.instance?.fishArray.length ?? 0,
    sees: (mainId: number) => !!FishLayer.instance?.getFishByMainID(mainId, 0),
    /** Something keeps the cannon from firing. */
    isStopped: () => fireStops.any,
    bosses: () => allBosses().map(({ type }) => type),
    /** Waits for something that takes no time here. */
    waits: () => resources.busy,
    scene: () => stage.sceneName,
    views: () => probedViews.names(),
    player: () => server.world.accounts.get(PlayerData.userId)!,
    /** What the client takes for the player's own. */
    owns: () => ({ gold: PlayerData.getGold(), diamond: PlayerData.getDiamond() }),
    held: () => [probed.heldBack!(), probed.pending!()],
    /** The card of a finished task, which goes by itself. */
    hasNews: () => !!PopLayerManager.isGrowthTasksGameExists(),
    lives: () => ({ nodes: probed.nodes!(), handlers: probed.handlers!() }),
    /** What the panel of a seat shows. */
    shown: (chair: number) => Number((find(`chairId${chair}`)?.findBelow('goldLabel') as Label | undefined)?.text),
    press: (name: string) => {
      const node = find(name);
      if (node?.live) node.getBelow(Button)?.click();
    },
  };
}

export type Game = Awaited<ReturnType<typeof start>>;

/** All four, on their way to the hall. Two on one device are two tabs of one player. */
export async function startGames(devices = DEVICES) {
  const games: Game[] = [];
  for (const device of devices) games.push(await start(device));
  await pass(games, 3);
  return games;
}

/** Each player acts before each frame, and looks at what it shows. */
export async function pass(
  games: readonly Game[],
  seconds: number,
  act?: (game: Game) => void,
  look?: (game: Game) => void,
) {
  for (let left = seconds * 1000; left > 0; left -= FRAME) {
    while (games.some((game) => game.waits())) await turn();
    for (let passed = 0; passed < FRAME; passed += AT_ONCE) {
      vi.advanceTimersByTime(AT_ONCE);
      await turn(); // whoever has got an answer goes on before the next timers
    }
    for (const game of games) {
      act?.(game);
      game.step();
      look?.(game);
    }
    await arrive();
  }
}

/** Where a player sits, as the server knows it: a game finds out within ten seconds that a cut has cost it its seat. */
export const placeOf = ({ scene, player }: Game) =>
  scene() === 'Game' ? server.world.sessionOf(player())?.seat : undefined;

export const lastShot = (game: Game) => gunOf(placeOf(game)!.seat, 0).lastShot;

/** Reads whatever the game says, and goes to the table, wherever the line has left the player. */
export function comeBack(game: Game, room?: number) {
  const { scene, views, press, login, quickStart, goTo } = game;
  for (const answer of views().length ? ['btnSure', 'close'] : []) press(answer);
  if (scene() === 'Login') login();
  else if (scene() === 'Hall' && !room) quickStart();
  else if (room && (scene() === 'Hall' || (placeOf(game)?.table.roomType ?? room) !== room)) goTo(room);
}
