// What is shown of a catch: gold is held back from the balance until it has landed, and then counted exactly once; and in a
// crowded sea, the effects never hide everything.

import { create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { poolManager } from '#core/base/poolManager';
import { LOOKS } from '#core/fish/looks';
import { TableConfig } from '#core/fish/TableConfig';
import { HttpUtil } from '#core/line/HttpUtil';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { Label } from '#engine/text/label';
import { tablePools } from '#scenes/login/tableNeeds';
import type { Boss, PrizeGame } from '#scenes/table/bosses/Boss';
import { meetBosses } from '#scenes/table/bosses/bosses';
import { titleOverSea } from '#scenes/table/bosses/caughtTitle';
import { nightfall } from '#scenes/table/bosses/curtain';
import { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import { BossScreen } from '#scenes/table/effects/BossScreen';
import type { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { tellBesideBalance } from '#scenes/table/effects/GainNumbers';
import { CENTRE } from '#scenes/table/effects/heights';
import type { NetLayer } from '#scenes/table/effects/NetLayer';
import type { Prize } from '#scenes/table/effects/Prize';
import { boxOf, isBadgeIn, overlaps, ownSeat, Standing } from '#scenes/table/effects/places';
import { flyCoins, prizeRoad } from '#scenes/table/effects/prizeRoad';
import { StepsBack } from '#scenes/table/StepsBack';
import { barOf } from '#scenes/table/sea/arrivals';
import { type CaughtFish, madeOf } from '#scenes/table/sea/caught';
import type { Fish } from '#scenes/table/sea/Fish';
import { FishUtil } from '#scenes/table/sea/FishUtil';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { pill, wordsOf } from '#ui';
import { namePictures } from '#ui/itemPictures';
import { listen } from '../src/listening';
import { errors, pass, show } from './engine/stage';
import { living } from './helpers/living';
import { clock, holdOutside, line, settle } from './helpers/outside';

const E = ConstantVals;
// chairs
const OWN = 1;
const OTHER = 2;
const GOLD = 100001;
const PLACE = { x: 500, y: 300 };

/** The name of a boss's bar. */
const [[BAR] = ['']] = living([17, 65, 14, 803, 807, 802].map((type) => [barOf(type), type] as const));

let hub: EffectLayer;
/** What the test's seat and others were told to show, in order. */
const released: unknown[] = [];

beforeAll(async () => {
  holdOutside();
  resources.mount(import.meta.glob('/{resources,src/**/resources}/**/*.{ts,json}'));
  namePictures();
  for (const service of [heldBack, HttpUtil, WebSocketUtil, PlayerData, LoginManager]) service.init();
  listen();
  const shows = ['boss_arrival_warning/bossCountDown', 'frozen/frozen_1', 'fish_coming/fish_coming'];
  await resources.loadAll([BAR, ...shows.map((path) => `game/${path}`)]);
  tell(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  await clock.pass(10);
  bus.on(E.RESERVE_ITEM_SUB, (amounts: object) => released.push(amounts));
  bus.on(E.RESERVE_ITEM_OTHER_SUB, (chair: number, amounts: object) => released.push([chair, amounts]));
});

beforeEach(async () => {
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  Object.assign(GameUtil.instance, { myChairId: OWN, myRelativeChairId: OWN, myChairInfo: null });
  room.gameTypeId = 1;
  heldBack.releaseAll();
  await openTable();
  released.length = 0;
});

/** Opens a table, with all nodes that the Load scene prepares, or without any pictures. */
async function openTable(hasArt = true) {
  hub?.node.destroy();
  poolManager.reset();
  if (hasArt) for (const [path] of tablePools(1)) await poolManager.createPool(path, 1);
  const make = (await resources.load<Prefab<EffectLayer>>('game/table/effectLayer'))!;
  hub = show(new Node()).put(make());
  hub.node.parent!.put(hub.weatherNode);
  pass(1 / 60);
}

async function play(seconds: number, dt = 1 / 60) {
  for (let left = seconds; left > 1e-6; left -= 0.5) {
    await settle();
    pass(Math.min(0.5, left), dt);
  }
  await settle();
}

const held = (chair = OWN) => heldBack.amount(chair, GOLD);

test.each([
  ['with all its art', () => {}, 300],
  ['without any art', () => openTable(false), 300],
  ['of which nothing is left', () => {}, 0],
])('a catch %s is shown once, when its coins have landed', async (_, prepare, score) => {
  await prepare();
  const hold = heldBack.hold(OWN, { [GOLD]: 300 });
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, score, { multiple: 30, hold });
  await play(score ? 1.6 : 0.1);
  expect(held()).toBe(score);
  await play(3);
  expect(held()).toBe(0);
  expect(released).toEqual([{ [GOLD]: 300 }]);
});

test('what the player catches right before his cannon flies home at once', async () => {
  const { x, y } = TableConfig.CHAIRS_CIRCLE_POS[OWN]!;
  const hold = heldBack.hold(OWN, { [GOLD]: 300 });
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, { x: x - 150, y: y + 100 }, OWN, 300, { multiple: 30, hold });
  await play(1.6);
  expect(held()).toBe(0);
});

test.each([60, 4])(
  'at %i frames a second, twenty catches at once soon release their own, and leave nothing behind',
  async (rate) => {
    for (let i = 1; i <= 20; i++) {
      const hold = heldBack.hold(OWN, { [GOLD]: i });
      bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, i, { multiple: 201, hold });
    }
    pass(5, 1 / rate);
    expect(held()).toBe(0);
    expect(released).toEqual(Array.from({ length: 20 }, (_, i) => ({ [GOLD]: i + 1 })));
    await play(3);
    const layers = [hub.lightNode, hub.effectNode2];
    expect(layers.map(({ children }) => children.length)).toEqual([2, 2]); // what coins fly in, and what signs stand in, stays
  },
);

test.each([
  ['an ordinary room', 1, {}, { 100001: 70 }],
  ['the energy room', 13, {}, { 100023: 70 }],
  ['an eight-player match', 11, { eightMatch: true }, { integral: 70 }],
])(
  'a flight that was not given a hold releases its amount in what %s is played with',
  async (_, roomType, more, paid) => {
    Object.assign(room, { gameTypeId: roomType, ...more });
    bus.emit(E.RESERVE_ITEM_ADD, paid);
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, 70);
    // another player's gold, which doesn't count for this balance
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OTHER, 70);
    await play(5);
    room.eightMatch = false;
    expect(released).toEqual([paid]);
  },
);

test('if the scene ends while things fly, the balances show them at once and not a second time', async () => {
  const hold = heldBack.hold(OWN, { [GOLD]: 300 });
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, 300, { hold });
  await play(1);
  hub.node.destroy();
  heldBack.releaseAll();
  expect(released.splice(0)).toEqual([{ [GOLD]: 300 }]);
  await play(5);
  expect(released).toEqual([]);
});

// ── the road of a prize ──

/** The type of a boss that doesn't exist otherwise. */
const BOSS = 999;
const watch: Game = async ({ hub, settled }) => (await settled) && hub.pause(2);
const STAND_IN: Boss = { type: BOSS, prize: [{ after: 2.6, watch }] };
beforeAll(() => {
  meetBosses([STAND_IN]);
  Object.assign(LOOKS, { [BOSS]: LOOKS[87] }); // it has a face, like any other
});
const { SYNC_TREASURETHIEF_MUL } = ClientCmd;

/** A boss that a seat has caught, whose gold is held back. */
function caught(fishType: number, chairId: number): CaughtFish {
  const fishStateItem = create(FishStateItemSchema, { fishScore: 900, fishDeadMultiple: 480, fishExtraMul: 400 });
  const hold = heldBack.hold(chairId, { [GOLD]: 900 });
  const { fishScore, fishDeadMultiple, fishExtraMul } = fishStateItem;
  const id = { fishId: '5_1', fishType, chairId, node: null, fishPos: PLACE, fishPosition: 10 };
  return { ...id, fishScore, fishDeadMultiple, fishExtraMul, fishDeadSubMuls: [], fishStateItem, hold };
}

test('the numbers behind a sum are zeros, not NaN, if nothing was won', () => {
  const nothing = { fishScore: 0, fishDeadMultiple: 0, fishExtraMul: 0 } as CaughtFish;
  expect([madeOf(nothing), madeOf({ ...nothing, fishExtraMul: 400 })]).toEqual(['0 × 0', '400 × 0 × 0']);
});

const settled = () => line().commands.filter((cmd) => cmd === SYNC_TREASURETHIEF_MUL).length;

type Game = (prize: Prize) => Promise<unknown>;

const settlesFirst: Game = (prize) => {
  prize.settle();
  return prize.hub.pause(4);
};

/** Gives that boss these prize games, for one test. */
function playing(...prize: PrizeGame[]) {
  meetBosses([{ ...STAND_IN, prize }]);
  onTestFinished(() => meetBosses([STAND_IN]));
}

test('a prize of several games is settled and paid game by game, for whoever plays and whoever looks on', async () => {
  const landings: (() => void)[] = [];
  const pay: PrizeGame['pay'] = (_, landed) => landings.push(landed);
  playing(
    { after: 1, play: ({ hub }) => hub.pause(2), pays: [100015], pay },
    { after: 1, play: ({ hub }) => hub.pause(2) },
  );
  const told = settled();
  prizeRoad.start({ ...caught(BOSS, OWN), hold: heldBack.hold(OWN, { 100015: 70, [GOLD]: 900 }) });
  await play(4);
  expect([settled() - told, landings.length, heldBack.amount(OWN, 100015)]).toEqual([1, 1, 70]);
  landings[0]!();
  landings[0]!();
  expect([heldBack.amount(OWN, 100015), heldBack.amount(OWN, GOLD)]).toEqual([0, 1800]);
  await play(6);
  expect(settled() - told).toBe(2);

  const done = () => line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '5_1' });
  prizeRoad.start(caught(BOSS, OTHER));
  done();
  done(); // the server tells the end of both games before the first one is seen here
  await clock.pass(10);
  await play(2.2);
  expect(landings).toHaveLength(2);
  await play(8);
  expect(held(OTHER)).toBe(0);
});

test('who goes straight on to a further game is paid for both after that one', async () => {
  const next = vi.fn<Game>(({ hub }) => hub.pause(3));
  const pay: PrizeGame['pay'] = (_, landed) => landed();
  playing(
    { after: 1, play: ({ hub }) => hub.pause(2), pays: [GOLD], pay },
    { after: 0, comesNext: () => true, play: next, pays: [100015], pay },
  );
  prizeRoad.start({ ...caught(BOSS, OWN), hold: heldBack.hold(OWN, { 100015: 70, [GOLD]: 900 }) });
  const amounts = () => [heldBack.amount(OWN, GOLD), heldBack.amount(OWN, 100015)];
  const before = amounts();
  await play(4);
  expect(next).toHaveBeenCalledOnce();
  expect(amounts()).toEqual(before);
  await play(3);
  expect(amounts()).toEqual([before[0]! - 900, 0]);
});

test.each<[string, Game | undefined, number]>([
  ['is played to its end', ({ hub }) => hub.pause(4), 4],
  ['settles on the way', settlesFirst, 4],
  ['fails', () => Promise.reject(new Error('no art')), 0],
  ['never ends', () => new Promise(() => {}), 8],
  ['does not exist', undefined, 0],
])('an own prize whose game %s is settled and paid once', async (_, game, seconds) => {
  playing({ after: 1, longest: 8, play: game });
  const told = settled();
  prizeRoad.start(caught(BOSS, OWN));
  await play(1 + seconds - 0.1);
  expect(held()).toBe(900);
  await play(4);
  expect([held(), settled() - told, released]).toEqual([0, 1, [{ [GOLD]: 900 }]]);
  errors.length = 0;
});

test.each<[string, () => unknown, boolean]>([
  [
    'tells before his fish is seen to die',
    () => line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '5_1' }),
    true,
  ],
  ['leaves', () => bus.emit('seatCleared', OTHER), false],
  ['is never heard of again', () => play(62, 0.1), true],
])('the prize of another seat whose player %s is released once', async (_, happens, pays) => {
  const coins = vi.fn();
  bus.on(E.COLLECT_GOLD_TO_BATTERY, coins, coins);
  prizeRoad.start(caught(BOSS, OTHER));
  line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '6_1' }); // about another fish
  bus.emit('seatCleared', 0); // about another player
  await clock.pass(10);
  expect(held(OTHER)).toBe(900);
  await happens();
  await clock.pass(10);
  await play(10);
  bus.offTarget(coins);
  expect([held(OTHER), released, coins.mock.calls.length]).toEqual([0, [[OTHER, { [GOLD]: 900 }]], pays ? 1 : 0]);
});

test.each([
  ['own seat', OWN],
  ['other seat', OTHER],
])('two games of the %s never lie over each other', async (_, seat) => {
  const shown: string[] = [];
  const game: Game = ({ fish }) => {
    shown.push(fish.fishId);
    return hub.pause(4);
  };
  playing({ after: 1, play: game, watch: game, othersDontWait: true });
  prizeRoad.start(caught(BOSS, seat));
  prizeRoad.start({ ...caught(BOSS, seat), fishId: '6_1' });
  await play(4);
  expect([shown, turns.isTaken]).toEqual([['5_1'], seat === OWN]);
  await play(7); // until the sum of the first has been counted
  expect(shown).toEqual(['5_1', '6_1']);
  await play(9);
  expect([held(seat), turns.isTaken]).toEqual([0, false]);
});

test('who catches a boss while his last prize is being counted has the next one as soon as that boss has died', async () => {
  const game = vi.fn<Game>(({ hub }) => hub.pause(1));
  playing({ after: 1, play: game, pay: (_, landed) => landed() });
  prizeRoad.start(caught(BOSS, OWN));
  await play(2.2);
  prizeRoad.start({ ...caught(BOSS, OWN), fishId: '6_1' });
  await play(1.4);
  expect(game).toHaveBeenCalledTimes(2);
});

test('a game waits until its player has fired what he has won', async () => {
  const game = vi.fn(async () => {});
  playing({ after: 1, play: game, othersDontWait: true });
  const end = turns.takeScreen();
  prizeRoad.start(caught(BOSS, OWN));
  await play(5);
  end();
  await play(2);
  expect(game).not.toHaveBeenCalled(); // the player still reads the sum of what he has fired
  await play(2);
  expect(game).toHaveBeenCalledOnce();
});

test('the words about a caught boss leave with him, and come again before a game that had to wait', async () => {
  const game = vi.fn<Game>(({ hub }) => hub.pause(1));
  playing({ after: 2.6, play: game });
  const end = turns.takeScreen();
  prizeRoad.start(caught(BOSS, OWN));
  const words = () => {
    const found: string[] = [];
    hub.node.parent!.walk((node) => node instanceof Label && found.push(node.text));
    return found;
  };
  await play(2);
  expect(words()).toContain(wordsOf('boss_prizeNext'));
  await play(2);
  expect(words()).not.toContain(wordsOf('boss_prizeNext'));
  end();
  await play(3); // he reads what he has fired
  expect([words().includes(wordsOf('boss_prizeNext')), game.mock.calls.length]).toEqual([true, 0]);
  await play(2);
  expect(game).toHaveBeenCalledOnce();
});

test('a prize that is caught while no table is open is shown at once', () => {
  hub.node.destroy();
  prizeRoad.start(caught(BOSS, OWN));
  expect(held()).toBe(0);
});

// ── few and strong ──

test('explosions and nuclear hits come one after the other, and of the hits only the first five', async () => {
  const shakes: number[] = [];
  bus.on(E.SCREEN_SHAKE, (level = 0) => shakes.push(level), shakes);
  const shown = vi.spyOn(hub, 'show');
  const count = (path: string) => shown.mock.calls.filter((call) => call[0] === path).length;
  const names = ['boom_n1', 'boom_n2', 'boom_n3', 'boom_phoneBill', 'boom_electric', 'ice/boom_n2_ice'];
  for (const name of names) bus.emit(E.PLAY_EXPLODE_ANIM, PLACE, name);
  for (let i = 0; i < 8; i++) bus.emit(E.BOMB_FISH, PLACE);
  await play(0.11);
  expect([shakes, count('game/boom/boom_nuclear')]).toEqual([[1, 2], 2]);
  await play(1);
  bus.offTarget(shakes);
  expect([shakes, count('game/boom/boom_nuclear')]).toEqual([[1, 2, 3, 3, 2], 5]);
});

test('nets open at once where the heads of a bullet were, and are used again', async () => {
  const make = (await resources.load<Prefab<NetLayer>>('game/table/netLayer'))!;
  const { node } = show(make());
  pass(1 / 60);
  const heads = [new Node(), new Node(), new Node()];
  const bullet = show(new Node().add(...heads).at(300, 200));
  bus.emit(E.ADD_FISH_NET, bullet, 30, 0);
  heads[1]!.active = false;
  bus.emit(E.ADD_FISH_NET, bullet, 30, 100);
  expect(node.children.map(({ x, y }) => [x + node.x, y + node.y])).toEqual([
    [287, 180],
    [325, 180],
    [300, 220],
    [335, 200],
    [265, 200],
  ]);
  const nets = new Set(node.children);
  pass(1);
  expect(node.children).toHaveLength(0);
  expect(nets).toContain(poolManager.getNodeByRes('game/table/BatteryNet/net'));
});

test('a net ties in the fish that is caught, and slips off all others; it stays with them, but can not hold a large one', async () => {
  const make = (await resources.load<Prefab<NetLayer>>('game/table/netLayer'))!;
  const { node } = show(make());
  pass(1 / 60);
  const bullet = show(new Node().add(new Node()).at(300, 200));
  const hit = (width: number, isDie = false) => {
    const body = show(new Node().at(340, 230));
    body.setSize(width, width);
    const fish = { node: body, isDie, fishData: {}, middleX: () => body.x, middleY: () => body.y } as Fish;
    bus.emit(E.ADD_FISH_NET, bullet, 30, 0, fish);
    pass(2 / 60);
    return { body, net: node.children.at(-1)! };
  };
  const caught = hit(90, true);
  const missed = hit(90);
  const boss = hit(300);
  for (const { body } of [caught, missed]) body.at(350, 230);
  pass(0.26);
  for (const { net } of [caught, missed]) expect([net.x + node.x, net.y + node.y]).toEqual([350, 230]);
  expect(caught.net.angle).toBe(0);
  expect(missed.net.angle).toBeGreaterThan(0);
  expect(caught.net.width).toBeGreaterThan(90);
  expect([boss.net.x + node.x, boss.net.y + node.y]).toEqual([300, 200]);
});

test('a net covers no face: it opens below all fish, and the own one on a boss right behind him, above the deep water', async () => {
  const [GOLDEN, BOSS] = [23, 58];
  const make = (await resources.load<Prefab<NetLayer>>('game/table/netLayer'))!;
  const { node } = show(make());
  pass(1 / 60);
  const bullet = show(new Node().add(new Node()).at(300, 200));
  const sea = show(new Node());
  const water = sea.put(new Node().place({ z: -1 }));
  const body = sea.put(new Node().at(340, 230, { z: 7 }));
  const hit = (iFishType: number, isMine: boolean) => {
    const fish = { node: body, fishData: { iFishType }, middleX: () => body.x, middleY: () => body.y } as Fish;
    bus.emit(E.ADD_FISH_NET, bullet, 30, 0, fish, isMine);
    pass(1 / 60);
    return [node.children.length, sea.children.indexOf(body)];
  };
  expect([hit(GOLDEN, true), hit(BOSS, false), hit(BOSS, true)]).toEqual([
    [1, 1],
    [2, 1],
    [2, 2],
  ]);
  pass(1);
  expect(sea.children).toEqual([water, body]);
});

test('the fish swim on when the last freeze is over, whether or not there is ice', async () => {
  const told: string[] = [];
  for (const name of [E.PAUSE_FISH, E.RESUME_FISH]) bus.on(name, () => told.push(name), told);
  bus.emit(E.FROZEN_SKILL_EVENT, 5, OWN);
  await play(1);
  bus.emit(E.FROZEN_SKILL_EVENT, 8, OTHER);
  bus.emit(E.FINISHED_FROZEN_ANIM);
  await play(7.9);
  expect(told).toEqual([E.PAUSE_FISH, E.PAUSE_FISH]);
  await play(0.2);
  expect([told.splice(0).at(-1), hub.node.find('frozen_1')]).toEqual([E.RESUME_FISH, undefined]);
  bus.emit(E.FROZEN_SKILL_EVENT, 5, OWN); // nothing reports the end of this one
  await play(6.1);
  expect(told).toEqual([E.PAUSE_FISH, E.RESUME_FISH]);
  bus.offTarget(told);
});

test('items that fall from fish are counted one by one as they land, with or without their pictures', async () => {
  const ITEM = 100006;
  for (const hasArt of [true, false]) {
    await openTable(hasArt);
    bus.emit(E.RESERVE_ITEM_ADD, { [ITEM]: 3 });
    bus.emit(E.SHOW_DROP_OUT_PROP, PLACE, PLACE, '', ITEM, true);
    bus.emit(E.SHOW_DROP_OUT_PROP, PLACE, PLACE, '', ITEM, false); // from another player's catch
    bus.emit(E.SHOW_PIRANHA_BULLET_DROP, [[{ itmeId: ITEM, count: 2 }]], OWN);
    await play(2);
    expect(heldBack.amount(OWN, ITEM)).toBe(3);
    await play(0.2);
    expect(released.splice(0)).toEqual([{ [ITEM]: 1 }, { [ITEM]: 1 }, { [ITEM]: 1 }]);
  }
});

test("the player's own prize is told beside his balance as soon as his game has gone", async () => {
  const purse = TableConfig.PLAYERS_GOLD_POS[FishUtil.getRelativeChairId(OWN)]!;
  for (const chair of [OTHER, OWN]) flyCoins(caught(BOSS, chair), PLACE, { release: () => {} });
  await play(0.5);
  const told = hub.node.children.filter((one): one is Label => one instanceof Label && one.text === '+900');
  expect(told.map(({ x, y }) => Math.hypot(x - purse.x, y - purse.y) < 40)).toEqual([true]);
});

test('beside the balance, nothing passes for the prize of a boss: neither what was won before his catch, nor right after his sum', async () => {
  const stage = hub.node.parent!.put(new Node()).addComponent(new Spotlight());
  const told = async () => {
    await play(0.7);
    return hub.node.children.flatMap((one) => (one instanceof Label ? one.text : []));
  };
  Object.assign(GameUtil.instance, { myChairInfo: { nowCannoon: 100 } });
  const [CRAB, GOLDEN_SHARK, MERMAID] = [15, 23, 14];
  const dying = hub.node.parent!.put(new Node());
  tellBesideBalance(700, CRAB);
  expect(await told()).toEqual(['+700']);
  stage.enter(dying, { isDying: true });
  expect(await told()).toEqual([]);
  tellBesideBalance(800, CRAB);
  expect(await told()).toEqual([]);
  stage.leave(dying);
  for (const [sum, payer] of [
    [900, MERMAID],
    [600, CRAB],
  ] as const) {
    tellBesideBalance(sum, payer);
    expect(await told()).toEqual(['+900']);
  }
  await play(4);
  tellBesideBalance(10_000, GOLDEN_SHARK);
  await play(0.2);
  tellBesideBalance(2000, CRAB);
  stage.enter(dying, { isDying: true });
  expect(await told()).toEqual(['+10000']); // what is great is read first
  await play(0.4);
  expect(await told()).toEqual([]);
});

test('a reward that nothing in the sea tells is written as large as it is worth, until the balance has counted it', async () => {
  await openTable();
  Object.assign(GameUtil.instance, { myChairInfo: { nowCannoon: 100 } });
  const told = () => hub.node.children.find((one): one is Label => one instanceof Label);
  const sizes: number[] = [];
  for (const sum of [300, 6000]) {
    tellBesideBalance(sum);
    await play(1);
    sizes.push(told()!.style.size);
  }
  expect(sizes[1]! / sizes[0]!).toBeGreaterThan(1.4);
  await play(1.2);
  expect(told()).toBeUndefined();
});

test('sums that appear near each other are added up for a while; then another begins, while the first is read to its end', async () => {
  await openTable();
  const sums = () => hub.effectNode2.children.flatMap((one) => (one instanceof Label ? one.text : []));
  for (const gain of [1_300_000, 2_400, 70]) bus.emit(E.SHOW_GOLD_NUMS, PLACE, gain, true);
  await play(0.5);
  expect(sums()).toEqual(['+1302470']);
  for (let shots = 0; shots < 4; shots++) {
    bus.emit(E.SHOW_GOLD_NUMS, PLACE, 5, true);
    await play(0.5);
  }
  expect(sums()).toEqual(['+1302485', '+5']);
});

test('beside three sums that are more, a small one is left to the balance, and a larger one is told', async () => {
  await openTable();
  const catches = [30, 40, 50, 3, 25].map((multiple, i) => ({ multiple, place: { x: 200 + 180 * i, y: PLACE.y } }));
  for (const { multiple, place } of catches)
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, place, OWN, 100 * multiple, { multiple, payer: 87 });
  await play(0.5);
  const sums = hub.effectNode2.children.flatMap((one) => (one instanceof Label ? one.text : []));
  expect(sums).toEqual(['+3000', '+4000', '+5000', '+2500']);
});

test('a sum is larger the more it is in times the shot, also among small fish', async () => {
  await openTable();
  const places = [3, 18, 60].map((multiple, i) => ({ multiple, place: { x: 300 + 260 * i, y: PLACE.y } }));
  for (const { multiple, place } of places)
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, place, OWN, 100 * multiple, { multiple });
  await play(0.5);
  const sizes = ['+300', '+1800', '+6000'].map(
    (sum) => hub.effectNode2.children.find((one): one is Label => one instanceof Label && one.text === sum)!.style.size,
  );
  expect(sizes[1]! / sizes[0]!).toBeGreaterThan(1.2);
  expect(sizes[2]! / sizes[1]!).toBeGreaterThan(1.1);
});

test.each([16, 40])('the sum of an octopus that pays %i times the shot leaves its eyes free', async (multiple) => {
  await openTable();
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, 100 * multiple, { multiple, payer: 33 });
  await play(0.5);
  const [{ worldBox }] = hub.effectNode2.children.filter((one) => one instanceof Label) as [Label];
  expect(worldBox.y + worldBox.height).toBeLessThan(PLACE.y);
});

test('where points are what counts, a catch tells its points and not its gold', async () => {
  await openTable();
  room.gameTypeId = GameTypeId.bigAwardArena;
  const cannon = 2000;
  Object.assign(GameUtil.instance, { myChairInfo: { nowCannoon: cannon } });
  const tells = async (shots: number) => {
    for (const multiple of [24, 5])
      bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, shots * cannon * multiple, { multiple });
    await play(0.8);
    const sums = hub.effectNode2.children.filter((one) => one instanceof Label);
    return sums.map(({ text }) => text);
  };
  expect(await tells(1)).toEqual(['+29']);
  await play(5);
  expect(await tells(2)).toEqual(['+58']); // crazy fire
});

test('while a boss makes his entrance in a contest, what the player catches is added up beside his points', async () => {
  await openTable();
  room.gameTypeId = GameTypeId.bigAwardArena;
  const cannon = 2000;
  Object.assign(GameUtil.instance, { myChairInfo: { nowCannoon: cannon } });
  hub.node.parent!.put(new Node()).addComponent(new Spotlight()).darken(5);
  for (const multiple of [24, 5]) {
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, cannon * multiple, { multiple, payer: 87 });
    await play(0.5);
  }
  const sums = (layer: Node) => layer.children.flatMap((one) => (one instanceof Label ? one.text : []));
  expect([sums(hub.effectNode2), sums(hub.node)]).toEqual([[], ['+29']]);
});

test('a sum has room beside another that still counts up', async () => {
  await openTable();
  bus.emit(E.SHOW_GOLD_NUMS, PLACE, 5, true);
  await play(0.4);
  bus.emit(E.SHOW_GOLD_NUMS, PLACE, 1_300_000, true);
  bus.emit(E.SHOW_GOLD_NUMS, { x: PLACE.x + 125, y: PLACE.y }, 2000, true, { isPlayerGold: false, payer: 87 });
  await play(0.7);
  const [one, other] = hub.effectNode2.children.filter((one) => one instanceof Label) as [Label, Label];
  expect([one.text, other.text]).toEqual(['+1300005', '+2000']);
  expect(overlaps(one.worldBox, other.worldBox)).toBe(false);
});

test("a neighbour's sum that grows keeps clear of the player's own", async () => {
  await openTable();
  const { x, y } = PLACE;
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, 340, { multiple: 3 });
  for (const gain of [70, 130_000_000]) {
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, { x: x + 100, y }, OTHER, gain, { multiple: 3 });
    await play(0.6);
  }
  const sums = hub.effectNode2.children.filter((one) => one instanceof Label);
  expect(sums.map(({ text }) => text)).toEqual(['+340', '+1,3000,0070']);
  expect(overlaps(sums[0]!.worldBox, sums[1]!.worldBox)).toBe(false);
});

test("the player's own sum takes the place at its catch from a neighbour's, and is read until his balance grows", async () => {
  await openTable();
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OTHER, 300, { multiple: 3, payer: 87 });
  await play(0.5);
  const hold = heldBack.hold(OWN, { [GOLD]: 5000 });
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, 5000, { multiple: 50, payer: 87, hold });
  await play(2.1);
  const sums = hub.effectNode2.children.filter((one) => one instanceof Label);
  expect(sums.map(({ text, opacity }) => [text, opacity])).toEqual([['+5000', 255]]);
  expect(Math.hypot(sums[0]!.x - PLACE.x, sums[0]!.y - PLACE.y)).toBeLessThan(80);
  expect(held()).toBe(0);
});

test('two sums that make room for a board at once go to different places', async () => {
  await openTable();
  for (const gain of [500, 600]) {
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, gain, { multiple: 25, payer: 87 });
    await play(0.55);
  }
  const sums = hub.effectNode2.children.filter((it) => it instanceof Label);
  const [low, high] = [Math.min(...sums.map(({ y }) => y)) - 120, Math.max(...sums.map(({ y }) => y)) + 25];
  const { x, y } = hub.node.toLocal({ x: PLACE.x, y: (low + high) / 2 });
  const board = new Node().add(pill([900, high - low], { fill: '#0a2c5c' })).at(x, y); // free above
  board.addComponent(new Standing());
  hub.node.put(board);
  await play(0.5);
  expect(sums.map(({ text, y }) => [text, y > high])).toEqual([
    ['+500', true],
    ['+600', true],
  ]);
  expect(overlaps(sums[0]!.worldBox, sums[1]!.worldBox)).toBe(false);
});

test("after a neighbour's sum has left its place to the player's, the next one is read as long as any", async () => {
  await openTable();
  const sums = () => hub.effectNode2.children.filter((it) => it instanceof Label);
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, 500, { multiple: 25, payer: 87 });
  await play(0.4);
  const own = sums()[0]!;
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, { x: own.x, y: own.y + 30 }, OTHER, 300, { multiple: 3 });
  await play(0.4);
  const { x, y } = hub.node.toLocal({ x: own.x, y: sums()[1]!.y - 205 });
  const board = new Node().add(pill([900, 400], { fill: '#0a2c5c' })).at(x, y); // both lie behind it
  board.addComponent(new Standing());
  hub.node.put(board);
  await play(0.3);
  expect(sums()).toEqual([own]);
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, { x: 900, y: 600 }, OTHER, 400, { multiple: 3 });
  await play(0.8);
  expect(sums().map(({ text }) => text)).toContain('+400');
});

const comes = (node: Node) => node.get(BossScreen)!.announce(30, '');
test.each([
  ['a title', () => titleOverSea(hub, ['Caught!', 'Your prize is next!'])],
  ['the name of a boss', () => void hub.show('game/boss_arrival/boss_arrival', CENTRE, { prepare: comes })],
])('a sum leaves its place to %s as soon as that appears, and is told beside the balance', async (_, show) => {
  await openTable();
  await resources.load('game/boss_arrival/boss_arrival');
  const { x, y } = hub.node.toWorld(0, 0);
  hub.node.parent!.at(-x, -y); // as in the scene
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, { x: CENTRE.x, y: 250 }, OWN, 500, { multiple: 25, payer: 87 });
  await play(0.5);
  const before = [...hub.node.children];
  show();
  await play(0.3);
  const title = hub.node.children.find((it) => !before.includes(it) && !(it instanceof Label))!;
  const sums = hub.effectNode2.children.filter((it) => it instanceof Label);
  expect(sums.filter(({ worldBox }) => overlaps(worldBox, boxOf(title)!))).toEqual([]);
  expect(hub.node.children.filter((it) => it instanceof Label).map(({ text }) => text)).toEqual(['+500']);
});

test('points that leave their place to two titles at once are told once', async () => {
  await openTable();
  room.gameTypeId = GameTypeId.bigAwardArena;
  const cannon = 2000;
  Object.assign(GameUtil.instance, { myChairInfo: { nowCannoon: cannon } });
  const { x, y } = hub.node.toWorld(0, 0);
  hub.node.parent!.at(-x, -y); // as in the scene
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, { x: CENTRE.x, y: 250 }, OWN, 25 * cannon, { multiple: 25, payer: 87 });
  await play(0.5);
  for (const words of ['Caught!', 'He comes!']) titleOverSea(hub, [words, '']);
  await play(0.3);
  expect(hub.node.children.filter((it) => it instanceof Label).map(({ text }) => text)).toEqual(['+25']);
});

test("what a neighbour catches beside the player's seat is told clear of it", async () => {
  await openTable();
  const { x, y } = TableConfig.PLAYERS_GOLD_POS[FishUtil.getRelativeChairId(OWN)]!;
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, { x, y }, OTHER, 5000, { multiple: 5 });
  await play(0.8);
  const sums = hub.effectNode2.children.filter((one) => one instanceof Label);
  expect(sums.map(({ worldBox }) => overlaps(worldBox, ownSeat()))).toEqual([false]);
});

test('each catch has a sum of its own at once; small fish of a kind that are caught quickly are told together', async () => {
  await openTable();
  const sums = () => hub.effectNode2.children.filter((one) => one instanceof Label).map(({ text }) => text);
  const win = (gain: number, multiple: number, payer = 87) =>
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, gain, { multiple, payer });
  for (const multiple of [120, 5, 2]) win(1000 * multiple, multiple);
  await play(0.8);
  expect(sums()).toEqual(['+120000', '+7000']);
  win(3000, 3);
  win(4000, 4, 64);
  await play(0.5);
  expect(sums()).toEqual(['+120000', '+10000', '+4000']);
  await play(3);
  expect(sums()).toEqual([]);
});

test('each seat has one badge, and a room its own', async () => {
  const place = { x: 842, y: 200 };
  const badge = () => hub.node.children.filter(({ name }) => name === 'batteryTurnTable842_200');
  const isTaken = () => isBadgeIn(hub.node, { x: 880, y: 100, width: 200, height: 60 });
  bus.emit(E.SHOW_TURNTABLE1, place, 500, null);
  await settle();
  const [first] = badge();
  bus.emit(E.SHOW_TURNTABLE1, place, 700, null);
  await settle();
  expect([badge().length, badge()[0] === first, first!.parent]).toEqual([1, false, null]);
  expect(isTaken()).toBe(true); // cards beside it make room
  await play(3);
  expect([badge(), isTaken()]).toEqual([[], false]);
  const asked = vi.spyOn(hub, 'show').mockResolvedValue(true);
  for (const [roomType, kind] of [
    [13, undefined],
    [14, 0],
    [15, 0],
    [15, 808],
    [3, undefined],
    [1, 0],
  ] as const) {
    room.gameTypeId = roomType;
    bus.emit(E.SHOW_TURNTABLE1, place, 1, null, kind);
  }
  expect(asked.mock.calls.map(([path]) => path.split('/').at(-1))).toEqual([
    'egypt',
    'ice',
    'jungle',
    'of808',
    'palace',
    'small',
  ]);
});

test.each([
  ['is shown, if it is fetched in time', 0.5, true],
  ["doesn't lie over its fish, if it is fetched too late", 2, false],
])('an announcement %s', async (_, seconds, isShown) => {
  const { load } = resources;
  vi.spyOn(resources, 'load').mockImplementationOnce(async (path) => {
    await pause(seconds);
    return load.call(resources, path) as never;
  });
  void hub.show('game/fish_coming/fish_coming', PLACE, { name: 'news', within: 2.6 });
  await play(seconds + 0.1);
  expect(!!hub.node.find('news')).toBe(isShown);
});

test('the wave calls back while it crosses the screen; it has words only if it is a tide', async () => {
  const waves: Node[] = [];
  for (const isTide of [true, undefined]) {
    bus.emit(E.FISHGROUP_COMING, isTide, null, (wave: Node) => waves.push(wave));
    await settle();
  }
  expect(waves.map((wave) => [wave.live, wave.find('tips_7')!.active])).toEqual([
    [true, true],
    [true, false],
  ]);
  await play(4);
  expect(waves.map(({ isValid }) => isValid)).toEqual([false, false]);
});

test('the words of a tide move away from a badge', async () => {
  hub.node.parent!.setPosition(CENTRE.x, CENTRE.y); // as in the scene
  bus.emit(E.SHOW_TURNTABLE1, { x: 400, y: 400 }, 500, null);
  await settle();
  await play(0.5);
  const [badge] = hub.node.children.filter(({ name }) => name.startsWith('batteryTurnTable'));
  let words: Node | undefined;
  bus.emit(E.FISHGROUP_COMING, true, null, (wave: Node) => (words = wave.find('tips_7')));
  await settle();
  await play(1);
  expect(overlaps(boxOf(badge!)!, boxOf(words!)!)).toBe(false);
  await play(4);
});

// ── bosses ──

test("the bar of a boss goes by the server's clock, and leaves with it", async () => {
  const told: unknown[] = [];
  for (const name of [E.BOSS_APPEAR_TASK, E.BOSS_DISAPPEAR_TASK, E.BOSS_FISH_DISAPPEAR, 'playFishMusic'] as const) {
    bus.on(name, (id: string) => told.push([name, id]), told);
  }
  vi.spyOn(PlayerData, 'getServerTime').mockImplementation(() => clock.now);
  const begin = clock.now;
  const open = (life: number, id: string) => bus.emit('showSealCountDown', BAR, life, begin, life, id);
  const words = () => hub.node.children.map((node) => node.get(BossCountDownBar)?.countDownLabel.text).filter(Boolean);
  const heights = () => hub.node.children.flatMap((node) => node.get(BossCountDownBar)?.countDownBg.y ?? []);
  const wait = async (seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      clock.now += 1000;
      await play(1);
    }
  };
  open(125, '1_1');
  open(12, '2_1');
  await settle();
  expect(words()).toEqual(['02:05', '00:12']);
  await wait(1);
  clock.now += 4000; // the page was slow
  await wait(1);
  expect(words()).toEqual(['01:59', '00:06']);
  const [lower, upper] = heights(); // the newer bar lies on top
  expect(lower).toBeLessThan(upper!);
  bus.emit(`${E.REMOVE_BOSS_COUNTDOWN}1_1`);
  expect(words()).toEqual(['01:59', '00:06']); // he has been caught in time
  await wait(1);
  expect(heights()).toEqual([upper]);
  await wait(5);
  bus.offTarget(told);
  expect(words()).toEqual([]);
  expect(told).toEqual([
    [E.BOSS_APPEAR_TASK, '1_1'],
    [E.BOSS_APPEAR_TASK, '2_1'],
    [E.BOSS_DISAPPEAR_TASK, '1_1'],
    [E.BOSS_FISH_DISAPPEAR, '2_1'],
    [E.BOSS_DISAPPEAR_TASK, '2_1'],
  ]);
});

test.each([
  [true, 4],
  [false, 0],
])('the alarm of a world boss sounds once, before it is here (%s: it arrives now)', async (isFirst, left) => {
  vi.spyOn(PlayerData, 'getServerTime').mockImplementation(() => clock.now);
  const alarms: unknown[] = [];
  const begin = clock.now;
  bus.on(E.PLAY_BOSS_WARNING, (type: number) => alarms.push([type, 10 - (clock.now - begin) / 1000]), alarms);
  bus.emit('showBossCountDown', { index: 4, seconds: 10, bornTime: begin, lifeTime: 10, fishType: 29, isFirst });
  await settle();
  for (let i = 0; i < 12; i++) {
    clock.now += 1000;
    await play(1);
  }
  bus.offTarget(alarms);
  expect(alarms).toEqual([[29, left]]);
});

test('words on the table fade while a prize game darkens it, and come back afterwards', () => {
  const [games, buttons, dusk] = [new Node(), new Node(), nightfall()];
  const table = show(new Node().add(buttons, games));
  table.addComponent(new StepsBack(games, [buttons]));
  games.put(dusk);
  pass(0.5);
  expect(buttons.opacity).toBeLessThan(60);
  dusk.destroy();
  table.put(nightfall()); // the darkness around a boss, in another layer
  pass(0.5);
  expect(buttons.opacity).toBe(255);
});
