// What a catch brings is held back once and shown once, whatever happens on its way; and a busy sea stays clear to see.
import { create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { bus } from '../src/engine/events';
import { Node } from '../src/engine/node';
import { type Prefab, plainPrefab } from '../src/engine/prefab';
import { resources } from '../src/engine/resources';
import type { EffectLayer } from '../src/game/jdc/effectLayer/EffectLayer';
import { PRIZE_GAMES } from '../src/game/jdc/effectLayer/prizeGames';
import { type Prize, prizeRoad } from '../src/game/jdc/effectLayer/prizeRoad';
import type { CaughtFish } from '../src/game/jdc/fish/caught';
import { tablePools } from '../src/login/tableNeeds';
import { LoginManger } from '../src/manager/LoginManger';
import { poolManager } from '../src/manager/pool/poolManager';
import { HttpUtil } from '../src/net/HttpUtil';
import { tell } from '../src/net/requests';
import { WebSocketUtil } from '../src/net/WebSocketUtil';
import { heldBack } from '../src/player/heldBack';
import { PlayerData } from '../src/player/PlayerData';
import { ClientCmd } from '../src/proto/ClientCmd';
import { FishStateItemSchema } from '../src/proto/schema';
import { namePictures } from '../src/ui/named';
import { ConstantVals } from '../src/util/ConstantVals';
import { GameUtil } from '../src/util/GameUtil';
import { errors, pass, show } from './engine/stage';
import { clock, holdOutside, line, settle } from './outside';

const E = ConstantVals;
const [OWN, OTHER] = [1, 2];
const GOLD = 100001;
const PLACE = { x: 500, y: 300 };

let hub: EffectLayer;
/** What the own seat and others were told to show, in order. */
const released: unknown[] = [];

beforeAll(async () => {
  holdOutside();
  resources.mount(import.meta.glob('/resources/**/*.{ts,json}'));
  namePictures();
  for (const service of [heldBack, HttpUtil, WebSocketUtil, PlayerData, LoginManger]) service.init();
  tell(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  await clock.pass(10);
  bus.on(E.REDIUS_ITEM_SUB, (amounts: object) => released.push(amounts));
  bus.on(E.REDIUS_ITEM_OTHER_SUB, (chair: number, amounts: object) => released.push([chair, amounts]));
});

beforeEach(async () => {
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  Object.assign(GameUtil.instance, { myChairId: OWN, myRelativeChairId: OWN });
  LoginManger.gameTypeId = 1;
  heldBack.releaseAll();
  await openTable();
  released.length = 0;
});

/** With all that the Load scene makes, or with no art at all. */
async function openTable(hasArt = true) {
  poolManager.reset();
  if (hasArt) for (const [path] of tablePools(1)) await poolManager.createPool(path, 1);
  const make = (await resources.load<Prefab<EffectLayer>>('game/jdc/effectLayer'))!;
  hub = show(new Node()).put(make());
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

test('twenty catches at once each release their own, and all coins go back to their pools', async () => {
  const { GOLD_EFFECT_PF } = poolManager.ENUM_RES;
  for (let i = 1; i <= 20; i++) {
    const hold = heldBack.hold(OWN, { [GOLD]: i });
    bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, i, { multiple: 201, hold });
  }
  await play(6);
  expect(held()).toBe(0);
  expect(released).toEqual(Array.from({ length: 20 }, (_, i) => ({ [GOLD]: i + 1 })));
  expect(hub.effectNode2.children).toEqual([]);
  expect(poolManager.getNodeByRes(GOLD_EFFECT_PF)!.parent).toBeNull();
});

test.each([
  ['an ordinary room', 1, {}, { 100001: 70 }],
  ['the energy room', 13, {}, { 100023: 70 }],
  ['an eight-player match', 11, { eightMatch: true }, { integral: 70 }],
])('a flight that was not given a hold releases its amount in what %s is played with', async (_, room, more, paid) => {
  Object.assign(LoginManger, { gameTypeId: room, ...more });
  bus.emit(E.REDIUS_ITEM_ADD, paid);
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, 70);
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OTHER, 70); // nothing of ours
  await play(5);
  LoginManger.eightMatch = false;
  expect(released).toEqual([paid]);
});

test('a scene that ends takes its flights along, and nothing is released later', async () => {
  const hold = heldBack.hold(OWN, { [GOLD]: 300 });
  bus.emit(E.COLLECT_GOLD_TO_BATTERY, PLACE, OWN, 300, { hold });
  await play(1);
  hub.node.destroy();
  heldBack.releaseAll();
  expect(released.splice(0)).toEqual([{ [GOLD]: 300 }]);
  await play(5);
  expect(released).toEqual([]);
});
