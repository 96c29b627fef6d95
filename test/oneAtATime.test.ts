// Players fight bosses, win, lose everything and open windows. Things that appear by themselves must never cover each other,
// none may stay too long, and all that a player is told must be seen soon.
// `ROOMS=1,2,3,4,10,12,13,14,15 MINUTES=10 npx vitest run test/oneAtATime.test.ts` plays in all rooms.
import { expect, test } from 'vitest';
import { LATE } from '#core/fish/coming';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import { dice, SEED } from './helpers/broken';
import { comeBack, errors, type Game, pass, placeOf, server, startGames, useServer } from './helpers/fourGames';
import { overlap, type Thing, thingsAt } from './helpers/overlaps';
import { Promises } from './helpers/promises';

const roll = dice();
/** A contest, and all other rooms. */
const ALL = [10, 1, 2, 3, 4, 12, 13, 14, 15];
const ROOMS = process.env.ROOMS?.split(',').map(Number) ?? [ALL[roll(ALL.length)]!];
const MINUTES = Number(process.env.MINUTES ?? 3);

/** The gold of a player, by room: more would keep him out. */
const ENTRY: Readonly<Record<number, number>> = { 1: 150_000 };
/** His gold in all other rooms. */
const RICH = 4_000_000;
/** What a poor player has left. */
const POOR = 3000;
const CANNONS: Readonly<Record<number, number>> = { 1: 100, 2: 300 };
/** The share of hits that catch their fish, whatever it is. */
const LUCK = 0.03;
/** The most seconds that an announcement may stay. */
const READ = 6;
/** The most seconds that a boss may be there before his announcement. */
const HERALD = 0.5;
/** The milliseconds that an announcement may take to load. */
const LOADS = 500;
/** For how many frames a sum may be covered, until it has moved aside. */
const LEAVES = 2;
/** Seconds for which the contests are open. */
const DAY = 24 * 3600;
const MALL = 'ShopLayer';
const LEVEL = 'LevelExpLayer';
/** The most seconds from a tap until its window is open. */
const OPENS = 1.5;

/** How far the clip of a node has come, in seconds. Clips that loop don't count, since they never end. */
function clipOf(node: Node) {
  const clips = node.components.find((one): one is Animation => one.constructor.name === 'Animation');
  return clips && !clips.clips[clips.current]?.loop ? clips.time : 0;
}

useServer({ balances: { [ITEM.diamond]: 5000, [ITEM.magicStone]: 300_000 }, vip: 4, contest: DAY });

const BUTTONS = ['getCoinBtnClick', 'setupBtnClick', 'fishListBtnClick', 'dailyGiftsClick', 'taskClick'] as const;

class Player {
  private readonly since = new Map<object, { first: number; last: number; clip: number }>();
  /** When the player last tapped a button or had a window open. */
  private windowAt = 0;
  /** When no boss was in sight for the last time. */
  private ledAt = Date.now();
  /** The things that covered each other in the last frame, and for how many frames. */
  private covered: ReadonlyMap<string, number> = new Map();
  private readonly staged = new Set<Node>();
  readonly faults = new Set<string>();
  /** All frames, and those in which the player sat in the right room. */
  private readonly frames = { all: 0, played: 0 };
  private readonly promises: Promises;

  constructor(
    private readonly game: Game,
    private readonly room: number,
    private readonly isPoor: boolean,
  ) {
    this.promises = new Promises(game, this.faults);
  }

  private own(gold: number) {
    const player = this.game.player();
    const treasure = player.give([[ITEM.gold, gold - player.gold]]);
    server.world.sessions.get(player.id)?.push(ClientCmd.TREASURE_UPDATE_NOTIFY, { ...treasure, isSelf: 1 });
  }

  /** Does something at random: fires at the sea, and now and then taps a button. */
  act() {
    const { game, room } = this;
    const { touches, press, scene, views } = game;
    if (placeOf(game)?.table.roomType !== room) {
      if (scene() !== 'Login') this.own(ENTRY[room] ?? RICH);
      return comeBack(game, room);
    }
    const whim = roll(1000);
    if (views().length) {
      if (whim < 60) for (const button of ['btnSure', 'close', 'againBtn']) press(button);
      return;
    }
    const place = { x: 260 + roll(560), y: 190 + roll(250) };
    if (whim < 300) touches.down(1, place);
    else if (whim < 600) touches.move(1, place);
    else if (whim < 630) touches.up(1);
    else if (whim < 640) this.tap(() => press(whim % 2 ? 'addBtn' : 'subBtn'));
    else if (whim < 644 && !this.plays()) this.tap(() => game.openFromTable(BUTTONS[roll(BUTTONS.length)]!));
    else if (whim < 645 && this.isPoor) this.tap(() => this.own(POOR));
  }

  /** Whether a prize game lies over the buttons. */
  private plays = () => thingsAt(this.game.table()!).some(({ kind, box }) => kind === 'game' && box);

  /** Taps a button. A window that opens now was opened by the player. */
  private tap(button: () => void) {
    this.windowAt = Date.now();
    button();
  }

  /** Whether the player has really been in the room. If not, the test would find no faults there. */
  get hasPlayed() {
    return this.frames.played > this.frames.all / 2;
  }

  look() {
    const table = this.game.table();
    this.frames.all++;
    if (!table) return this.promises.forget();
    if (placeOf(this.game)?.table.roomType === this.room) this.frames.played++;
    const now = Date.now();
    const things = thingsAt(table);
    for (const thing of things) this.time(thing, now);
    this.promises.look(table, things);
    if (!this.game.isLed()) this.ledAt = now;
    for (const thing of things) if (this.isIntruder(thing, now)) this.faults.add(`${thing.name} comes over a boss`);
    const pairs = things.flatMap((one, i) => things.slice(i + 1).map((other) => [one, other] as const));
    const covered = new Map<string, number>();
    for (const [one, other] of pairs) {
      if (this.isDisturbed(one, other)) this.faults.add(`${one.name} disturbs ${other.name}`);
      if (!overlap(one, other) || this.isAskedFor(one, other) || this.isHerald(one, other)) continue;
      const fault = `${one.name} and ${other.name}`;
      const frames = (this.covered.get(fault) ?? 0) + 1;
      covered.set(fault, frames);
      if (frames > ([one, other].some(({ kind }) => kind === 'sum') ? LEAVES : 0)) this.faults.add(fault);
    }
    this.covered = covered;
    if (things.some(({ kind }) => kind === 'window')) this.windowAt = now;
  }

  /** Whether a window or a card that nobody has asked for has just appeared, although a boss is in sight. */
  private isIntruder({ node, name, kind, box }: Thing, now: number) {
    const couldWait = name.startsWith(LEVEL) || (kind === 'offer' && !name.startsWith('levelNote'));
    const isNew = now - this.since.get(node)!.first < LOADS;
    return !!box && couldWait && isNew && now - this.ledAt > OPENS * 1000;
  }

  /** Whether something that could wait has appeared while a boss is on stage. */
  private isDisturbed(...pair: readonly Thing[]) {
    const fight = pair.find(({ kind }) => kind === 'boss');
    const other = pair.find(({ kind, name, box }) => box && (kind === 'offer' || name.startsWith(LEVEL)));
    return !!fight && !!other && this.since.get(other.node)!.first > this.since.get(fight.node)!.first;
  }

  /** Whether one of both announces the other, a boss: then it may lie over him, but hardly any more once he has the stage. */
  private isHerald(...pair: readonly Thing[]) {
    const boss = pair.find(({ kind }) => kind === 'fight' || kind === 'boss');
    const other = pair.find(({ kind }) => kind === 'announcement');
    if (!boss || !other) return false;
    const [came, said] = [boss, other].map(({ node }) => this.since.get(node)!.first) as [number, number];
    return boss.kind === 'fight'
      ? said < came + HERALD * 1000
      : said < came && Date.now() < came + (LATE + HERALD) * 1000;
  }

  private time({ node, kind, name, box }: Thing, now: number) {
    // a boss counts from when he enters the stage
    if (kind === 'boss' && !this.staged.has(node)) this.since.delete(node);
    if (kind === 'boss') this.staged.add(node);
    if (kind === 'fight') this.staged.delete(node);
    const known = this.since.get(node);
    const clip = clipOf(node);
    // nodes from a pool are used again, sometimes at once; what slides in counts from when it has begun
    const first = known && now - known.last < 600 && clip >= known.clip ? known.first : now - clip * 1000;
    this.since.set(node, { first, last: now, clip });
    if (box && kind === 'announcement' && now - first > READ * 1000) this.faults.add(`${name} stays`);
  }

  /** Whether one of both is a window that the player has opened, or that another window has led to. */
  private isAskedFor(...pair: readonly Thing[]) {
    const windows = pair.filter(({ kind }) => kind === 'window');
    if (windows.length !== 1) return windows.length === 2;
    if (this.isPoor && windows[0]!.name.startsWith(MALL)) return true; // the mall opens when a shot can't be paid
    const [window, other] = [windows[0]!, pair.find((one) => one !== windows[0])!].map(
      ({ node }) => this.since.get(node)!,
    );
    if (window!.first < other!.first - LOADS) return false;
    return window!.first - this.windowAt < OPENS * 1000 || window!.first < this.windowAt;
  }
}

let games: readonly Game[] | undefined;

test.each(
  ROOMS.flatMap((room) => (process.env.ROOMS ? [true, false] : [!roll(2)]).map((isPoor) => ({ room, isPoor }))),
)(`in room $room, one thing comes at a time (poor: $isPoor, seed: ${SEED})`, async ({ room, isPoor }) => {
  games ??= await startGames();
  while (games.some((game) => !game.player())) await pass(games, 1); // on a busy machine, a login may take longer
  server.world.options.luck = LUCK;
  for (const game of games) game.unlock(CANNONS[room] ?? 3000);
  const players = new Map(games.map((game) => [game, new Player(game, room, isPoor)]));
  const act = (game: Game) => players.get(game)!.act();
  await pass(games, MINUTES * 60, act, (game) => players.get(game)!.look());
  expect([...players.values()].flatMap(({ faults }) => [...faults])).toEqual([]);
  expect([...players.values()].map(({ hasPlayed }) => hasPlayed)).toEqual(games.map(() => true));
  expect(errors).toEqual([]);
});
