// Four players, each with a whole game, and the real server. The test controls the clock and the random numbers, so that it
// never has to wait and each run is the same. The packets are delivered between two frames.

import { readFileSync, writeFileSync } from 'node:fs';
import { afterAll, beforeAll, vi } from 'vitest';
import { WebSocket } from 'ws';
import { ConstantVals } from '#core/base/ConstantVals';
import type { CmdHandler } from '#core/net/HandleMsgPack';
import { GameTypeId } from '#core/player/room';
import type { Label } from '#engine/text/label';
import { open } from '#server';
import type { Options } from '#server/core/options';
import { gunOf } from '#server/sea/shooting';
import { seededRandom } from '#ui/paint';
import { SEED } from './broken';

const DEVICES = ['the first device', 'the second device', 'the third device', 'the fourth device'];
/**
 * The length of a frame, in milliseconds. It is as long as on a slow machine, but short enough for the paths of bullets to be
 * exact.
 */
const FRAME = 250;
/** The least time between two calls of a timer, in milliseconds, for those that would run all the time. */
const AT_ONCE = 50;

/** An address at which nobody listens. */
const NOWHERE = 'ws://127.0.0.1:9';

/** The time at which a test begins. It is noon, so that no test runs past midnight. */
const NOON = new Date(2026, 5, 1, 12);

export let server: Awaited<ReturnType<typeof open>>;
/** All errors that the games and the server have reported. */
export const errors: unknown[] = [];
const turn = () => new Promise((done) => setImmediate(done));

/** The sockets of all games, and those that may still have packets on their way. */
const lines = new Set<WebSocket>();
const awaited = new Set<WebSocket>();

function connect(url: string) {
  const line = new WebSocket(url);
  lines.add(line);
  for (const event of ['open', 'pong', 'close']) line.on(event, () => awaited.delete(line));
  line.on('close', () => lines.delete(line));
  return line;
}

/**
 * Waits until every packet has arrived. The answer to a ping comes after everything that was sent before it, however busy the
 * machine is.
 */
async function arrive() {
  for (const line of lines) {
    awaited.add(line);
    if (line.readyState === WebSocket.OPEN) line.ping();
  }
  while (awaited.size) await turn();
}

let options: Partial<Options> = {};

/** Starts the server for all tests of a file. */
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
    await turn(); // the games notice that the connection is lost
    vi.useRealTimers();
  });
}

/**
 * Kills the server, which loses everything that isn't on the disk yet. The function that it returns starts the server again.
 */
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

/**
 * Starts a game with its own copy of every module. All modules that it could load later are loaded now, before the next game
 * gets its copies.
 */
async function start(device: string) {
  vi.resetModules();
  const files = Object.entries(
    import.meta.glob(['/{resources,src/**/resources}/**/*.{ts,json}', '!/**/resources/sound/*']),
  );
  const loaded = await Promise.all(files.map(async ([file, load]) => [file, await load()] as const));
  const { Button } = await import('#engine/button');
  const { bus } = await import('#engine/events');
  const { frame } = await import('#engine/frame');
  const { GlobalConfig } = await import('#core/base/GlobalConfig');
  const { platform } = await import('#engine/platform');
  const { httpLogin } = await import('#core/line/road');
  const { startServices } = await import('../../src/services');
  const { probed, probedViews } = await import('#engine/probe');
  const { resources } = await import('#engine/resources');
  const { APP_HIDE, APP_SHOW, stage } = await import('#engine/stage');
  const { touches } = await import('#engine/touch');
  const { i18nMgr } = await import('#core/i18n/i18nMgr');
  const { LoginManager } = await import('#core/player/LoginManager');
  const { MySdk } = await import('#core/phone/MySdk');
  const { PopLayerManager } = await import('#core/popups/PopLayerManager');
  const { ViewConstantVals } = await import('#core/popups/ViewConstantVals');
  const { WebSocketUtil } = await import('#core/line/WebSocketUtil');
  const { PlayerData } = await import('#core/player/PlayerData');
  const { namePictures } = await import('#ui/itemPictures');
  const { GameUtil } = await import('#core/player/GameUtil');
  const { charge } = await import('#features/shop/purchase');
  const { ask } = await import('#core/net/requests');
  const { HandleMsgPack } = await import('#core/net/HandleMsgPack');
  const { room } = await import('#core/player/room');
  const { ClientCmd } = await import('#core/proto/ClientCmd');
  const { BIG_AWARD } = await import('#features/arena/contestKinds');
  const { enterContestRoom, enterMatchOfEight, signUpForEight } = await import('#features/arena/enterContestRoom');
  const { openFromTable } = await import('#scenes/table/panel/panelButtons');
  const { allBosses } = await import('#scenes/table/bosses/bosses');
  const { fireStops } = await import('#core/popups/fireStops');
  const { FishLayer } = await import('#scenes/table/sea/FishLayer');
  const { BulletLayer } = await import('#scenes/table/shots/BulletLayer');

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
  startServices();
  await i18nMgr.init();
  await PopLayerManager.init();
  await stage.show('Login');
  const login = () => {
    if (PopLayerManager.checkMask()) return; // touches are blocked while a login is under way
    PopLayerManager.popToast('login');
    LoginManager.isAgree = true;
    httpLogin(device);
  };
  login();

  let isSigningUp = false;
  const enterContest = async () => {
    if (isSigningUp) return;
    isSigningUp = true;
    const { wish } = room;
    const place = await ask(ClientCmd.GAME_SING_UP, { matchType: BIG_AWARD.type });
    isSigningUp = false;
    if (place && wish.isValid) await enterContestRoom(place.serverId);
  };

  let [last, isHidden] = [Date.now(), false];
  const find = (name: string) => stage.world.findBelow(name);
  return {
    /** Runs a frame, unless the page is hidden. The first frame after that is as long as the page was hidden. */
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
    /** What a scene needs takes five seconds longer to load, until the function that it returns is called. */
    loadSlowly() {
      const { loadAll } = resources;
      const loading = vi.spyOn(resources, 'loadAll').mockImplementation(async (...files) => {
        await new Promise((goOn) => setTimeout(goOn, 5000));
        return loadAll.call(resources, ...files);
      });
      return () => loading.mockRestore();
    },
    /** Cuts the connection; for so many seconds, no other can be made. */
    cutLine(seconds = 0) {
      backAt = Date.now() + seconds * 1000;
      line.terminate();
    },
    /** Gives the player all cannons up to that multiple. */
    unlock(unlockedCannon: number) {
      this.player().saved.unlockedCannon = unlockedCannon;
      PlayerData.decode({ unlockedCannon });
    },
    login,
    /** Stops firing, and the skills that repeat themselves. */
    rest() {
      bus.emit(ConstantVals.STOP_AUTO_SKILL);
      touches.up(1);
      if (GameUtil.instance.isInAutoFire) bus.emit(ConstantVals.AUTO_FIRE_OPEN);
    },
    quickStart: () => bus.emit(ConstantVals.QUICK_START_CLICK),
    /** Goes to a room. For a contest, the player is signed up first. */
    goTo: (room: number) =>
      room === GameTypeId.bigAwardArena ? void enterContest() : bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, room),
    /** Tells the player that a room has opened. He is taken there unless he closes the window. */
    offerRoom: (gameTypeId: number) => void PopLayerManager.popView(ViewConstantVals.GuideNewRoom, { gameTypeId }),
    /** Opens the store. Its window has a button for each way in which a payment can end. */
    buy: (product: string) => void charge(product),
    /** Signs up for a match of eight, and goes to its waiting room, or back to the one that goes on. */
    async awaitMatch() {
      const place = await signUpForEight(room.wish);
      if (place) await enterMatchOfEight(place.serverId);
    },
    touches,
    /** Does what a tap on a button at the table does. */
    openFromTable,
    /** The node that holds everything at the table; undefined in other scenes. */
    table: () => (stage.sceneName === 'Game' ? stage.scene?.findBelow('effectLayer')?.parent : undefined),
    /** Fires a shot that follows a fish, unless one is still flying. */
    shootAt(mainId: number) {
      const fish = FishLayer.instance.getFishByMainID(mainId, 0);
      if (fish && !BulletLayer.instance.hasOwnBullet()) bus.emit(ConstantVals.LOCK_BULLET_FIRE, fish, 1);
    },
    fish: () => FishLayer.instance?.fishArray.length ?? 0,
    sees: (mainId: number) => !!FishLayer.instance?.getFishByMainID(mainId, 0),
    /** Whether anything keeps the cannon from firing. */
    isStopped: () => fireStops.any,
    /** Hears what the server tells this game. */
    hears: <C extends number>(cmd: C, handler: CmdHandler<C>) =>
      HandleMsgPack.getHandleMsgPack().regCmd(handler, cmd, handler),
    /** The player's chair, and his seat as this screen shows it: 0 is lower right, 1 lower left. */
    chair: () => GameUtil.instance.myChairId,
    seat: () => GameUtil.instance.myRelativeChairId,
    isInContest: () => room.checkArena(),
    bosses: () => allBosses().map(({ type }) => type),
    /** Whether the game is still loading something. The clock stands still until that is done. */
    waits: () => resources.busy,
    scene: () => stage.sceneName,
    views: () => probedViews.names(),
    player: () => server.world.accounts.get(PlayerData.userId)!,
    /** The balances that the game has. */
    owns: () => ({ gold: PlayerData.getGold(), diamond: PlayerData.getDiamond() }),
    held: () => [probed.heldBack!(), probed.pending!()],
    /** Whether the banner of finished tasks is shown. */
    hasNews: () => !!PopLayerManager.isGrowthTasksGameExists(),
    lives: () => ({ nodes: probed.nodes!(), handlers: probed.handlers!() }),
    /** The gold that a seat shows. */
    shown: (chair: number) => Number((find(`chairId${chair}`)?.findBelow('goldLabel') as Label | undefined)?.text),
    press: (name: string) => {
      const node = find(name);
      if (node?.live) node.getBelow(Button)?.click();
    },
  };
}

export type Game = Awaited<ReturnType<typeof start>>;

/** Starts four games, which log in and go to the hall. If two of them have the same device, they are two tabs of one player. */
export async function startGames(devices = DEVICES) {
  const games: Game[] = [];
  for (const device of devices) games.push(await start(device));
  await playGames(games, 3);
  return games;
}

/** Lets time pass. Before each frame, `act` is called for each player, and after it, `look`. */
export async function playGames(
  games: readonly Game[],
  seconds: number,
  act?: (game: Game) => void,
  look?: (game: Game) => void,
) {
  for (let left = seconds * 1000; left > 0; left -= FRAME) {
    while (games.some((game) => game.waits())) await turn();
    for (let passed = 0; passed < FRAME; passed += AT_ONCE) {
      vi.advanceTimersByTime(AT_ONCE);
      await turn(); // whatever has waited for an answer runs before the next timers
    }
    for (const game of games) {
      act?.(game);
      game.step();
      look?.(game);
    }
    await arrive();
  }
}

/**
 * The player's seat, as the server knows it. If he has lost it with his connection, his game may take ten seconds to notice.
 */
export const placeOf = ({ scene, player }: Game) =>
  scene() === 'Game' ? server.world.sessionOf(player())?.place : undefined;

export const lastShot = (game: Game) => gunOf(placeOf(game)!.seat, 0).lastShot;

/** Closes whatever is in the way, and takes the player back to a table from any scene. */
export function comeBack(game: Game, room?: number) {
  const { scene, views, press, login, quickStart, goTo } = game;
  for (const answer of views().length ? ['btnSure', 'close'] : []) press(answer);
  if (scene() === 'Login') login();
  else if (scene() === 'Hall' && !room) quickStart();
  else if (room && (scene() === 'Hall' || (placeOf(game)?.table.roomType ?? room) !== room)) goTo(room);
}
