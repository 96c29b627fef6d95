// Ten minutes of four players at one table who fire like mad, on lines that are late and break: the whole game, four times,
// and the real server. The test holds the clock, so nobody waits; sockets deliver between two frames.
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { open } from '../server';
import { NO_FAULTS } from '../server/options';
import { GOLD } from '../server/player';
import { gunOf } from '../server/sea/shooting';
import { ConstantVals } from '../src/base/ConstantVals';
import type { Label } from '../src/engine/text/label';
import { dice } from './broken';

const DEVICES = ['the first device', 'the second device', 'the third device', 'the fourth device'];
/** Milliseconds of a frame: a slow machine will do, and bullets never move further at once than they may. */
const FRAME = 250;
/** Timers that want to run at once run so often: twice a frame is enough. */
const AT_ONCE = 50;

let server: Awaited<ReturnType<typeof open>>;
const errors: unknown[] = [];
const roll = dice();
const turn = () => new Promise((done) => setImmediate(done));

/** The lines of all games, and those of them on which something may still be on its way. */
const lines = new Set<WebSocket>();
const awaited = new Set<WebSocket>();

function connect(url: string) {
  const line = new WebSocket(url);
  lines.add(line);
  for (const event of ['open', 'pong', 'close']) line.on(event, () => awaited.delete(line));
  line.on('close', () => lines.delete(line));
  return line as never;
}

/** However busy the machine is, the clock waits for the sockets: a ping is answered after all that was sent before it. */
async function arrive() {
  for (const line of lines) {
    awaited.add(line);
    if (line.readyState === WebSocket.OPEN) line.ping();
  }
  while (awaited.size) await turn();
}

beforeAll(async () => {
  console.debug = console.info = console.warn = () => {};
  console.error = (...words) => void errors.push(words);
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval', 'Date'] });
  server = await open({ balances: { [GOLD]: 100_000 }, robots: false, toured: true });
});

afterAll(async () => {
  await server.close();
  await turn(); // the games report the cut
  vi.useRealTimers();
});

/** A game with modules of its own. Whatever it may load later is loaded now, before the next one has its own. */
async function start(device: string) {
  vi.resetModules();
  const files = Object.entries(import.meta.glob(['/resources/**/*.{ts,json}', '!/resources/sound/*']));
  const loaded = await Promise.all(files.map(async ([file, load]) => [file, await load()] as const));
  const { Button } = await import('../src/engine/button');
  const { bus } = await import('../src/engine/events');
  const { frame } = await import('../src/engine/frame');
  const { platform } = await import('../src/engine/platform');
  const { probed, probedViews } = await import('../src/engine/probe');
  const { resources } = await import('../src/engine/resources');
  const { stage } = await import('../src/engine/stage');
  const { touches } = await import('../src/engine/touch');
  const { i18nMgr } = await import('../src/i18n/i18nMgr');
  const { LoginManger } = await import('../src/session/LoginManger');
  const { PopLayerManger } = await import('../src/popups/PopLayerManger');
  const { HttpUtil } = await import('../src/net/HttpUtil');
  const { WebSocketUtil } = await import('../src/net/WebSocketUtil');
  const { heldBack } = await import('../src/player/heldBack');
  const { PlayerData } = await import('../src/player/PlayerData');
  const { namePictures } = await import('../src/ui/itemPictures');
  const { GameUtil } = await import('../src/session/GameUtil');

  platform.ticks = () => Date.now();
  platform.setInterval = (fn, ms) => setInterval(fn, Math.max(AT_ONCE, ms));
  platform.socket = connect;
  HttpUtil.gameWeburl = `http://127.0.0.1:${server.port}/api`;
  WebSocketUtil.WEBSOCKETURL = `ws://127.0.0.1:${server.port}/socket`;
  resources.mount(Object.fromEntries(loaded.map(([file, module]) => [file, async () => module])));
  namePictures();
  for (const service of [WebSocketUtil, HttpUtil, PlayerData, heldBack, LoginManger]) service.init();
  await i18nMgr.init();
  await PopLayerManger.init();
  await stage.show('Login');
  const login = () => {
    if (PopLayerManger.checkMask()) return; // the notice keeps all touches while a login is under way
    PopLayerManger.popToast('login');
    LoginManger.isAgree = true;
    LoginManger.httpLogin(device);
  };
  login();

  const find = (name: string) => stage.world.findBelow(name);
  return {
    frame,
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
      if (GameUtil.instance.isInAuToFire) bus.emit(ConstantVals.AUTO_FIRE_OPEN);
    },
    quickStart: () => bus.emit(ConstantVals.QUICK_START_CLICK),
    touches,
    /** Waits for something that takes no time here. */
    waits: () => resources.busy,
    scene: () => stage.sceneName,
    views: () => probedViews.names(),
    player: () => server.world.accounts.get(PlayerData.userId)!,
    held: () => [probed.heldBack!(), probed.pending!()],
    lives: () => ({ nodes: probed.nodes!(), handlers: probed.handlers!() }),
    /** What the panel of a seat shows. */
    shown: (chair: number) => Number((find(`chairId${chair}`)?.findBelow('goldLabel') as Label | undefined)?.text),
    press: (name: string) => {
      const node = find(name);
      if (node?.live) node.getBelow(Button)?.click();
    },
  };
}

type Game = Awaited<ReturnType<typeof start>>;

async function pass(games: readonly Game[], seconds: number, act?: (game: Game) => void) {
  for (let left = seconds * 1000; left > 0; left -= FRAME) {
    while (games.some((game) => game.waits())) await turn();
    for (let passed = 0; passed < FRAME; passed += AT_ONCE) {
      vi.advanceTimersByTime(AT_ONCE);
      await turn(); // whoever has got an answer goes on before the next timers
    }
    for (const game of games) {
      act?.(game);
      game.frame.step(FRAME / 1000);
    }
    await arrive();
  }
}

/** Reads whatever the game says, and goes to the table, wherever the line has left the player. */
function comeBack({ scene, views, press, login, quickStart }: Game) {
  for (const answer of views().length ? ['btnSure', 'close'] : []) press(answer);
  if (scene() === 'Login') login();
  if (scene() === 'Hall') quickStart();
}

/** Touches all that is in reach of an angry player. */
function rage(game: Game) {
  const { touches, press, scene } = game;
  const whim = roll(100);
  if (whim < 3) return comeBack(game);
  if (scene() !== 'Game') return;
  const place = { x: roll(1136), y: 60 + roll(580) };
  if (whim < 30) touches.down(1, place);
  else if (whim < 60) touches.move(1, place);
  else if (whim < 66) touches.up(1);
  else if (whim < 68) press(whim % 2 ? 'addBtn' : 'subBtn');
  else if (whim < 69) press('autoFireNode');
}

/** Sits at a table, and the server knows it: a game finds out within ten seconds that a cut has cost it its seat. */
const isQuiet = ({ scene, held, player }: Game) =>
  scene() === 'Game' && !!server.world.sessionOf(player())?.seat && held().every((count) => count === 0);

/** Lets all come back and rest, until every coin has landed: one takes off in a frame, and frames are few here. */
async function settle(games: readonly Game[]) {
  let quiet = 0;
  for (let seconds = 0; quiet < 3 && seconds < 90; seconds++) {
    await pass(games, 1, (game) => {
      game.rest();
      comeBack(game);
    });
    quiet = games.every(isQuiet) ? quiet + 1 : 0;
  }
}

const placeOf = ({ player }: Game) => server.world.sessionOf(player())!.seat!;
const lastShot = (game: Game) => gunOf(placeOf(game).seat, 0).lastShot;

/** Goes back to the hall, by the button; gives what lives there. */
async function leave(games: readonly Game[]) {
  await pass(games, 5, ({ press, scene }) => {
    press('btnSure');
    // the menu may be open already, or a box in the way
    if (scene() === 'Game') for (const button of ['exitBtn', 'handleBtn', 'exitBtn']) press(button);
  });
  return games.map(({ scene, lives }) => ({ scene: scene(), ...lives() }));
}

test('after ten wild minutes, all balances are right, all cannons fire, and nothing is left behind', {
  timeout: 900_000, // it takes a minute; a machine that is busy with other things, many
}, async () => {
  const games: Game[] = [];
  for (const device of DEVICES) games.push(await start(device));
  await pass(games, 3);
  for (const game of games) game.unlock(100);
  await pass(games, 5, comeBack);
  const before = await leave(games);
  expect(before.map(({ scene }) => scene)).toEqual(games.map(() => 'Hall'));

  server.world.options.faults = { delay: [0, 400], drop: 0, cut: 0.0002 };
  await pass(games, 600, rage);
  server.world.options.faults = NO_FAULTS;
  await settle(games);

  for (const game of games) {
    const { seats } = placeOf(game).table;
    expect(seats.map(({ chairId }) => game.shown(chairId))).toEqual(seats.map(({ player }) => player!.gold));
    expect(game.held()).toEqual([0, 0]);
  }

  const shots = games.map(lastShot);
  await pass(games, 2, ({ touches, press }) => {
    press('subBtn'); // the highest multiple is one that is still locked
    touches.down(1, { x: 500, y: 400 });
  });
  for (const [i, game] of games.entries()) expect(lastShot(game)).toBeGreaterThan(shots[i]!);
  for (const { touches } of games) touches.up(1);
  expect(await leave(games)).toEqual(before);
  expect(errors).toEqual([]);
});
