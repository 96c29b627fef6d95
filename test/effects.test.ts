// What is shown of a catch: gold is held back from the balance until it has landed, and then counted exactly once; and in a
// crowded sea, the effects never hide everything.

import { create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { tablePools } from '#scenes/login/tableNeeds';
import type { Boss, PrizeGame } from '#scenes/table/bosses/Boss';
import { meetBosses } from '#scenes/table/bosses/bosses';
import { BossCountDownBar } from '#scenes/table/effects/BossCountDownBar';
import type { EffectLayer } from '#scenes/table/effects/EffectLayer';
import type { NetLayer } from '#scenes/table/effects/NetLayer';
import type { Prize } from '#scenes/table/effects/Prize';
import { flyCoins, payClassic, prizeRoad } from '#scenes/table/effects/prizeRoad';
import { barOf } from '#scenes/table/sea/arrivals';
import type { CaughtFish } from '#scenes/table/sea/caught';
import { FishUtil } from '#scenes/table/sea/FishUtil';
import { namePictures } from '#ui/itemPictures';
import { startServices } from '../src/services';
import { errors, playFrames, show } from './engine/stage';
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
  startServices();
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
  Object.assign(GameUtil.instance, { myChairId: OWN, myRelativeChairId: OWN });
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
  playFrames(1 / 60);
}

async function play(seconds: number, dt = 1 / 60) {
  for (let left = seconds; left > 1e-6; left -= 0.5) {
    await settle();
    playFrames(Math.min(0.5, left), dt);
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

test('twenty catches at once each release their own, and leave nothing behind', async () => {
  for (let i = 1; i <= 20; i++) {
    const hold = heldBack.hold(OWN, { [GOLD]: i });
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, i, { multiple: 201, hold });
  }
  await play(6);
  expect(held()).toBe(0);
  expect(released).toEqual(Array.from({ length: 20 }, (_, i) => ({ [GOLD]: i + 1 })));
  expect(hub.effectNode2.children).toHaveLength(1); // the node that coins fly in, which stays
});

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
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, 300, { multiple: 30, hold });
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
beforeAll(() => meetBosses([STAND_IN]));
const { SYNC_TREASURETHIEF_MUL } = ClientCmd;

/** A boss that a seat has caught, whose gold is held back. */
function caught(fishType: number, chairId: number): CaughtFish {
  const fishStateItem = create(FishStateItemSchema, { fishScore: 900, fishDeadMultiple: 480, fishExtraMul: 400 });
  const hold = heldBack.hold(chairId, { [GOLD]: 900 });
  const { fishScore, fishDeadMultiple, fishExtraMul } = fishStateItem;
  const id = { fishId: '5_1', fishType, chairId, node: null, fishPos: PLACE, fishPosition: 10 };
  return { ...id, fishScore, fishDeadMultiple, fishExtraMul, fishDeadSubMuls: [], fishStateItem, hold };
}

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

test("two games of the player's own never lie over each other", async () => {
  const shown: string[] = [];
  const game: Game = ({ fish }) => {
    shown.push(fish.fishId);
    return hub.pause(4);
  };
  playing({ after: 1, play: game, isUntold: true });
  prizeRoad.start(caught(BOSS, OWN));
  prizeRoad.start({ ...caught(BOSS, OWN), fishId: '6_1' });
  await play(4);
  expect([shown, turns.isCovered]).toEqual([['5_1'], true]);
  await play(7);
  expect(shown).toEqual(['5_1', '6_1']);
  await play(9);
  expect([held(), turns.isCovered]).toEqual([0, false]);
});

test('two prizes of a neighbour are shown one after the other, as he plays them', async () => {
  const shown: string[] = [];
  playing({
    after: 1,
    watch: async ({ fish, settled }) => {
      shown.push(fish.fishId);
      await settled;
    },
  });
  const ids = ['5_1', '6_1'];
  for (const fishId of ids) prizeRoad.start({ ...caught(BOSS, OTHER), fishId });
  await play(4);
  expect(shown).toEqual(['5_1']);
  for (const fishId of ids) line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId });
  await clock.pass(10);
  await play(8);
  expect([shown, held(OTHER)]).toEqual([ids, 0]);
});

test('a prize that is caught while no table is open is shown at once', () => {
  hub.node.destroy();
  prizeRoad.start(caught(BOSS, OWN));
  expect(held()).toBe(0);
});

// ── explosions, coins and badges ──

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

test('nets open where the heads of a bullet were, one in a frame, and are used again', async () => {
  const make = (await resources.load<Prefab<NetLayer>>('game/table/netLayer'))!;
  const { node } = show(make());
  playFrames(1 / 60);
  const heads = [new Node(), new Node(), new Node()];
  const bullet = show(new Node().add(...heads).at(300, 200));
  bus.emit(E.ADD_FISH_NET, bullet, 30, 0);
  heads[1]!.active = false;
  bus.emit(E.ADD_FISH_NET, bullet, 30, 100);
  playFrames(1 / 60);
  expect(node.children).toHaveLength(1);
  playFrames(4 / 60);
  expect(node.children.map(({ x, y }) => [x + node.x, y + node.y])).toEqual([
    [287, 180],
    [325, 180],
    [300, 220],
    [335, 200],
    [265, 200],
  ]);
  const nets = new Set(node.children);
  playFrames(1);
  expect(node.children).toHaveLength(0);
  expect(nets).toContain(poolManager.getNodeByRes('game/table/BatteryNet/net'));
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

test('what another player wins from a classic boss is told beside his balance, and there alone', () => {
  const told = vi.fn();
  bus.on(E.SHOW_GOLD_NUMS, told, told);
  for (const pay of [flyCoins, payClassic])
    for (const chair of [OWN, OTHER]) pay(caught(BOSS, chair), PLACE, { release: () => {} });
  bus.offTarget(told);
  const purse = TableConfig.PLAYERS_GOLD_POS[FishUtil.getRelativeChairId(OTHER)];
  expect(told.mock.calls).toEqual([[purse, 900, false]]);
});

test('each seat has one badge, and a room its own', async () => {
  const place = { x: 842, y: 200 };
  const badge = () => hub.node.children.filter(({ name }) => name === 'batteryTurnTable842_200');
  bus.emit(E.SHOW_TURNTABLE1, place, 500, null);
  await settle();
  const [first] = badge();
  bus.emit(E.SHOW_TURNTABLE1, place, 700, null);
  await settle();
  expect([badge().length, badge()[0] === first, first!.parent]).toEqual([1, false, null]);
  await play(3);
  expect(badge()).toEqual([]);
  const asked = vi.spyOn(hub, 'show').mockResolvedValue();
  for (const [roomType, kind] of [
    [13, undefined],
    [13, 2],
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
    'egyptLayer',
    'ice',
    'jungle',
    'of808',
    'palace',
    'small',
  ]);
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
