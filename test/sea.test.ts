// The sea of a table: fish come when and where the server says, on every seat, whatever has happened to the seat meanwhile.
import { clone, create } from '@bufbuild/protobuf';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { bus } from '../src/engine/events';
import { Node } from '../src/engine/node';
import type { Prefab } from '../src/engine/prefab';
import { resources } from '../src/engine/resources';
import { APP_HIDE, APP_SHOW } from '../src/engine/stage';
import { FrameComponent } from '../src/game/jdc/FrameComponent';
import { Fish } from '../src/game/jdc/fish/Fish';
import type { FishLayer } from '../src/game/jdc/fish/FishLayer';
import { JDCConfig } from '../src/game/jdc/JDCConfig';
import { schoolsFor, tracksFor } from '../src/game/util/tracks';
import { tableFish } from '../src/login/tableNeeds';
import { AudioManager } from '../src/manager/AudioManager';
import { LoginManger } from '../src/manager/LoginManger';
import { HttpUtil } from '../src/net/HttpUtil';
import { tell } from '../src/net/requests';
import { WebSocketUtil } from '../src/net/WebSocketUtil';
import { PlayerData } from '../src/player/PlayerData';
import { ClientCmd } from '../src/proto/ClientCmd';
import { type FishItemProto, FishItemProtoSchema } from '../src/proto/schema';
import { namePictures } from '../src/ui/named';
import { ConstantVals } from '../src/util/ConstantVals';
import { GameUtil } from '../src/util/GameUtil';
import { pass, show } from './engine/stage';
import { clock, holdOutside, line, settle } from './outside';

const { GAMESERVER_OUT_FISH, GAMESERVER_SYNCFISH, GAMESERVER_SYNC } = ClientCmd;

beforeAll(async () => {
  holdOutside();
  resources.mount(import.meta.glob('/resources/game/**/*.ts'));
  namePictures();
  for (const service of [HttpUtil, WebSocketUtil, PlayerData, LoginManger]) service.init();
  tell(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  await clock.pass(10);
});
beforeEach(() => {
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

/** Lets engine frames pass, and whatever has come over the line take effect. */
async function play(seconds: number, dt = 0.05) {
  for (let left = seconds; left > 1e-6; left -= 1) {
    await clock.pass(Math.min(1, left) * 1000);
    pass(Math.min(1, left), dt);
  }
  await clock.pass(10);
}

interface Seat {
  readonly sea: FishLayer;
  readonly frames: FrameComponent;
}

/** A fish that is already there, and the freeze that it has been through. */
type Synced = readonly [record: FishItemProto, from?: number, to?: number];

/** Sits down at a table whose server is at that frame, with these fish already there. */
async function sitDown(chair: number, nowFrame = 1000, there: Synced[] = [], room = 1): Promise<Seat> {
  LoginManger.gameTypeId = room;
  GameUtil.instance.myChairId = chair;
  await resources.loadAll(tableFish(room));
  const create = (await resources.load<Prefab<FishLayer>>('game/jdc/fishLayer'))!;
  const scene = new Node();
  const frames = scene.addComponent(new FrameComponent());
  const sea = scene.put(create());
  sea.isNeedReverse = chair > 1;
  sea.effectLayer = scene.put(new Node());
  show(scene);
  await play(1.05);
  const syncFisItemProtos = there.map(([record, from = 0, to = 0]) => ({
    fishItemProto: dated(record, nowFrame),
    pushFrame: from,
    pushEndFrame: to,
  }));
  line().answer(GAMESERVER_SYNCFISH, { nowFrame, syncFisItemProtos });
  await clock.pass(10);
  return { sea, frames };
}

let lastId = 0;
const fish = (iFishType: number, iActFrame: number, more: { iTrackOrScriptID?: number } = {}) =>
  create(FishItemProtoSchema, {
    iMainID: ++lastId,
    iFishType,
    iActFrame,
    iTrackOrScriptID: tracksFor(iFishType)[lastId % 4]!,
    ...more,
  });

/** With the times that belong to its frames. */
const dated = (record: FishItemProto, now: number) =>
  Object.assign(clone(FishItemProtoSchema, record), {
    bornTime: PlayerData.getServerTime() + (record.iActFrame - now) * 50,
    lifeTime: 90,
  });

function push(...records: FishItemProto[]) {
  const now = FrameComponent.getInstance().getClientFrame();
  line().tell(GAMESERVER_OUT_FISH, { fishItemProtos: records.map((record) => dated(record, now)) });
}

/** Where everybody swims, as seen from the lower seats: rounded, by id. */
const placesOf = ({ sea }: Seat) => {
  const turn = (place: number, size: number) => Math.round(sea.isNeedReverse ? size - place : place);
  const known = sea.fishArray.filter((node) => node.opacity === 255);
  return Object.fromEntries(known.map((node) => [idOf(node), [turn(node.x, 1136), turn(node.y, 640)]]).sort());
};
const idOf = (node: Node) => node.get(Fish)!.getFishId();

/** A tide, as the scene passes it on. */
function tide({ sea, frames }: Seat) {
  for (const [id, { iFishType }] of sea.fishDatas) if (iFishType !== 14 && iFishType !== 44) sea.fishDatas.delete(id);
  bus.emit(ConstantVals.ALL_FISH_LEAVE);
  frames.setServerFrame(0);
}

/** The page is hidden for a while: no frames run, and what the server says comes all the same. */
async function sleep(seconds: number, meanwhile: () => void) {
  bus.emit(APP_HIDE);
  pass(0.05, 0.05); // a last frame was on its way
  await clock.pass(seconds * 500);
  meanwhile();
  await clock.pass(seconds * 500);
  bus.emit(APP_SHOW);
  pass(seconds, seconds); // the first frame is as long as all that were missed
}

describe('every seat sees the same sea at the same frame', () => {
  const early = [fish(87, 1010), fish(23, 1020), fish(44, 1030), fish(100, 1040, { iTrackOrScriptID: 879 })];
  const later = [fish(7, 1500), fish(100, 1520, { iTrackOrScriptID: 2003 })];
  let seen: ReturnType<typeof placesOf>;

  const playUntil = async (seat: Seat, frame: number) => {
    await play((frame - seat.frames.getClientFrame()) / 20);
    expect(seat.frames.getClientFrame()).toBe(frame);
  };

  test('one that has been there all the time', async () => {
    const seat = await sitDown(0);
    push(...early);
    await playUntil(seat, 1300);
    bus.emit(ConstantVals.PAUSE_FISH, 5);
    await playUntil(seat, 1480);
    push(...later);
    await playUntil(seat, 1840);
    seen = placesOf(seat);
    expect(Object.keys(seen).length).toBe(43);
  });

  test('one that comes late, to an upper chair', async () => {
    const frozen = early.map((one): Synced => (one.iFishType === 44 ? [one] : [one, 1300, 1400]));
    const seat = await sitDown(2, 1790, [...frozen, ...later.map((one): Synced => [one])]);
    await playUntil(seat, 1840);
    expect(placesOf(seat)).toEqual(seen);
  });

  test('one that has slept for half a minute, in an upper chair', async () => {
    const seat = await sitDown(3);
    push(...early);
    await playUntil(seat, 1200);
    await sleep(30, () => {
      bus.emit(ConstantVals.PAUSE_FISH, 5);
      push(...later);
    });
    await playUntil(seat, 1840);
    expect(placesOf(seat)).toEqual(seen);
  });
});

test('a tide sweeps all away but those who mind no tide, who keep their way, even while the page is hidden', async () => {
  const boss = fish(44, 1000);
  const places = async (isHidden: boolean) => {
    const seat = await sitDown(1, 1100, [[boss], [fish(87, 900)]]);
    push(fish(23, 1150));
    await play(10);
    const comeIn = () => {
      tide(seat);
      push(fish(100, 20, { iTrackOrScriptID: 2001 }));
    };
    if (isHidden) await sleep(20, comeIn);
    else {
      await play(10);
      comeIn();
      await play(10);
    }
    await play(2);
    line().tell(GAMESERVER_SYNC, { serverFrame: 240 });
    await play(2);
    const { fishArray, node: layer } = seat.sea;
    let there = 0;
    layer.walk((one) => one.get(Fish) && there++);
    expect(there).toBe(fishArray.length); // nobody is stuck on his way out
    const node = fishArray.find((one) => one.get(Fish)!.fishData.iFishType === 44)!;
    return [seat.frames.getClientFrame(), fishArray.length, Math.round(node.x), Math.round(node.y)];
  };
  const awake = await places(false);
  expect(awake.slice(0, 2)).toEqual([280, 32]);
  expect(await places(true)).toEqual(awake);
});

test('records that make no sense cost nothing but a word in the console', async () => {
  const seat = await sitDown(0);
  const { sea } = seat;
  const twice = fish(87, 1020);
  const odd = {
    over: fish(87, -2000),
    'too far ahead': fish(87, 7000),
    'of no known type': fish(4321, 1020, { iTrackOrScriptID: 100010 }),
    'of no known script': fish(100, 1020, { iTrackOrScriptID: 9999 }),
    'on no known track': fish(87, 1020, { iTrackOrScriptID: 77 }),
  };
  const waiting = fish(87, 5000);
  push(twice, twice, waiting, ...Object.values(odd));
  push(twice);
  await play(1);
  const [onNoTrack] = [odd['on no known track']].map(({ iMainID }) => `${iMainID}_0`);
  const known = [twice, waiting].map(({ iMainID }) => `${iMainID}_0`);
  expect(sea.fishArray.map(idOf).sort()).toEqual([...known, onNoTrack].sort());
  await play(4);
  expect([...sea.fishDatas.keys()]).toEqual(known);
});

test('the server is asked for the sea until it answers, and its frames never turn the clock back', async () => {
  const seat = await sitDown(0, 1000);
  const { frames } = seat;
  const told = async (serverFrame: number) => {
    line().tell(GAMESERVER_SYNC, { serverFrame });
    await clock.pass(10);
    return frames.getClientFrame();
  };
  expect([await told(900), await told(1200), await told(1200), await told(1201)]).toEqual([1000, 1200, 1200, 1200]);
  await play(1);
  expect(frames.getClientFrame()).toBe(1221); // the one frame has been made up for
  for (const ahead of [4, 4, 4]) await told(frames.getClientFrame() - ahead);
  await play(2);
  expect(frames.getClientFrame()).toBe(1257); // three answers agree that it was ahead
  expect([await told(900), await told(900), await told(900)]).toEqual([1257, 1257, 900]);
});

test('a fish is hit where its picture is, however it is turned', async () => {
  const { sea } = await sitDown(0);
  push(fish(2, 900)); // a squid: its head is smaller than its arms
  await play(0.1);
  const [node] = sea.fishArray;
  const squid = node!.get(Fish)!;
  const [head, arms] = squid.fishBox.map(({ y, r }) => y + Math.sign(y) * (r - 1)) as [number, number];
  const hit = (beside: number, above: number, isLocked = false) =>
    squid.collisionDetect({ x: node!.x + beside, y: node!.y + above }, 0, false, isLocked);
  expect([hit(0, head), hit(0, arms), hit(0, head + 2), hit(head, 0)]).toEqual([true, true, false, false]);
  squid.fishNode.place({ angle: 90, scale: [1, 1] });
  expect([hit(-head, 0), hit(-arms, 0), hit(-head - 2, 0), hit(0, head)]).toEqual([true, true, false, false]);
  node!.setPosition(500, 300);
  expect([hit(39, 0, true), hit(41, 0, true)]).toEqual([true, false]); // a shot at it flies to its middle
  expect(
    sea.getFishByLine([
      { x: 0, y: 0 },
      { x: 500, y: 200 },
      { x: 500, y: 600 },
    ]).indexs,
  ).toEqual([1]);
  squid.isDie = true;
  expect(hit(0, 0)).toBe(false);
});

test('the greater the boss, the sooner it is heard, and the room has its music back when all are gone', async () => {
  const { sea } = await sitDown(0, 1000, [], 4);
  const heard = vi.spyOn(AudioManager.instance, 'playBg');
  sea.playNormalBossBgm(42);
  sea.playBossBgm('sound/boss');
  sea.playNormalBossBgm(43);
  sea.playWBossBgm('sound/god');
  sea.playBossBgm('sound/other');
  bus.emit(ConstantVals.PLAY_GAME_BG);
  bus.emit(ConstantVals.WBOSS_BGM_OFF);
  bus.emit(ConstantVals.PLAY_GAME_BG);
  bus.emit(ConstantVals.BOSS_BGM_OFF);
  bus.emit(ConstantVals.PLAY_GAME_BG);
  const { BOSS_BGM, GameBGM4 } = AudioManager;
  expect(heard.mock.calls.flat()).toEqual([BOSS_BGM, 'sound/boss', 'sound/god', GameBGM4]);
});

test.each([1, 2, 3, 4, 9, 12, 13, 14, 15])('whoever is caught in room %i dies and is gone', async (room) => {
  const { sea } = await sitDown(0, 1000, [], room);
  const types = Object.keys(JDCConfig.zIndexs[room]!).map(Number);
  for (const type of types) {
    push(fish(type, 800));
    await play(0.05);
  }
  while (resources.busy) await settle(); // nothing is built meanwhile
  await play(0.5);
  // bosses have sent most of the others away
  expect(sea.fishArray.length).toBeGreaterThan(0);
  for (const node of [...sea.fishArray]) sea.dieAndRemoveFish(node, 0);
  await play(3);
  expect([sea.fishArray, sea.node.getBelow(Fish)]).toEqual([[], undefined]);
});

test('an hour of play leaves nobody behind, and nobody is there twice', async () => {
  const { sea, frames } = await sitDown(0, 0);
  const everywhere = Object.keys(JDCConfig.zIndexs[1]!).map(Number);
  const nodesOf = () => {
    let count = 0;
    sea.node.walk(() => count++);
    return count;
  };
  await play(90);
  const empty = nodesOf();
  let most = 0;
  for (let minute = 0; minute < 60; minute++) {
    const now = frames.getClientFrame();
    for (let i = 0; i < 60; i++) {
      const type = everywhere[(minute * 7 + i * 5) % everywhere.length]!;
      push(fish(type, now + i * 20 + 20));
    }
    push(fish(100, now + 100, { iTrackOrScriptID: schoolsFor(84)[minute % 3]! }));
    await play(60, 0.25);
    const ids = sea.fishArray.map(idOf);
    most = Math.max(most, ids.length);
    expect(new Set(ids).size).toBe(ids.length);
    expect(ids.every((id) => sea.fishDatas.has(id))).toBe(true);
  }
  expect(most).toBeLessThan(150);
  await play(90, 0.25);
  expect([sea.fishArray.length, sea.fishDatas.size, nodesOf()]).toEqual([0, 0, empty]);
}, 60_000);
