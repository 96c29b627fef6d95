// The sea of a table: fish come when and where the server says, on every seat, whatever has happened to the seat meanwhile.
import { describe, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { ROOMS } from '#core/fish/byRoom';
import { isKnown } from '#core/fish/looks';
import { backgroundsOf, moodOf, seaOfBoss } from '#core/fish/roomSeas';
import { TableConfig } from '#core/fish/TableConfig';
import { schoolsFor } from '#core/fish/tracks/index';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { APP_HIDE, APP_SHOW } from '#engine/stage';
import { Circle, Fish } from '#scenes/table/sea/Fish';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { getFishByLine, getFishByPosition } from '#scenes/table/sea/findFish';
import { livingIn } from '#ui';
import { playFrames } from './engine/stage';
import { playTable } from './helpers/gameScene';
import { clock, line } from './helpers/outside';
import { fish, idOf, push, type Seat, type Synced, sitDown, tide } from './helpers/seaSeat';

const { GAMESERVER_SYNC } = ClientCmd;

/** Where everybody swims, as seen from the lower seats: rounded, by id. */
const placesOf = ({ sea }: Seat) => {
  const turn = (place: number, size: number) => Math.round(sea.isNeedReverse ? size - place : place);
  const known = sea.fishArray.filter((node) => node.opacity === 255);
  return Object.fromEntries(known.map((node) => [idOf(node), [turn(node.x, 1136), turn(node.y, 640)]]).sort());
};
/** The page is hidden for a while: no frames run, and what the server says comes all the same. */
async function sleep(seconds: number, meanwhile: () => void) {
  bus.emit(APP_HIDE);
  playFrames(0.05, 0.05); // a last frame was on its way
  await clock.pass(seconds * 500);
  meanwhile();
  await clock.pass(seconds * 500);
  bus.emit(APP_SHOW);
  playFrames(seconds, seconds); // the first frame is as long as all that were missed
}

/** It minds neither tides nor ice. */
const BOSS = [44, 65, 803].find(isKnown)!;

describe('every seat sees the same sea at the same frame', () => {
  const early = [
    fish(87, 1010),
    fish(23, 1020),
    fish(BOSS, 1030),
    fish(100, 1040, { iTrackOrScriptID: schoolsFor(87)[0]! }),
  ];
  const later = [fish(7, 1500), fish(100, 1520, { iTrackOrScriptID: 2003 })];
  let seen: ReturnType<typeof placesOf>;

  const playUntil = async (seat: Seat, frame: number) => {
    await playTable((frame - seat.frames.getClientFrame()) / 20);
    expect(seat.frames.getClientFrame()).toBe(frame);
  };

  test('a player who has been there all the time', async () => {
    const seat = await sitDown(0);
    push(...early);
    await playUntil(seat, 1300);
    bus.emit(ConstantVals.PAUSE_FISH, 5);
    await playUntil(seat, 1480);
    push(...later);
    await playUntil(seat, 1840);
    seen = placesOf(seat);
    expect(Object.keys(seen).length).toBe(42);
  });

  test('a player who sits down late, on an upper chair', async () => {
    const frozen = early.map((one): Synced => (one.iFishType === BOSS ? [one] : [one, 1300, 1401]));
    const seat = await sitDown(2, 1790, [...frozen, ...later.map((one): Synced => [one])]);
    await playUntil(seat, 1840);
    expect(placesOf(seat)).toEqual(seen);
  });

  test('a player whose page was hidden for half a minute, on an upper chair', async () => {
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

test('a freeze stops a fish in mid-movement; it moves again when the freeze ends, or when the fish is caught', async () => {
  const { sea } = await sitDown(0, 1100, [[fish(87, 1010)], [fish(23, 1020)]]);
  await playTable(1);
  const paces = () => {
    const all: number[] = [];
    for (const node of sea.fishArray) livingIn(node, (it) => all.push(it.pace));
    return all;
  };
  const free = paces();
  expect(Math.min(...free)).toBeGreaterThan(0);
  for (const seconds of [5, 3]) bus.emit(ConstantVals.PAUSE_FISH, seconds);
  await playTable(1);
  expect(Math.max(...paces())).toBe(0);
  sea.fishArray[0]!.get(FishTrack)!.pause(); // its catch does
  expect(Math.max(...paces())).toBeGreaterThan(0);
  await playTable(5);
  expect(paces()).toEqual(free);
});

test('a tide drives away all fish but those that are immune, which keep their tracks, even while the page is hidden', async () => {
  const boss = fish(BOSS, 1000);
  const places = async (isHidden: boolean) => {
    const seat = await sitDown(1, 1100, [[boss], [fish(87, 900)]]);
    push(fish(23, 1150));
    await playTable(10);
    const comeIn = () => {
      const prey = seat.sea.fishArray.map((node) => node.get(Fish)!).find((one) => one.fishData.iFishType !== BOSS)!;
      prey.showLockCircle(true);
      tide(seat);
      expect(prey.isLocked).toBe(false);
      push(fish(100, 20, { iTrackOrScriptID: 2001 }));
    };
    if (isHidden) await sleep(20, comeIn);
    else {
      await playTable(10);
      comeIn();
      await playTable(10);
    }
    await playTable(2);
    line().tell(GAMESERVER_SYNC, { serverFrame: 240 });
    await playTable(2);
    const { fishArray, node: layer } = seat.sea;
    let there = 0;
    layer.walk((one) => one.get(Fish) && there++);
    expect(there).toBe(fishArray.length); // nobody is stuck on his way out
    const node = fishArray.find((one) => one.get(Fish)!.fishData.iFishType === BOSS)!;
    return [seat.frames.getClientFrame(), fishArray.length, Math.round(node.x), Math.round(node.y)];
  };
  const awake = await places(false);
  expect(awake.slice(0, 2)).toEqual([280, 33]);
  expect(await places(true)).toEqual(awake);
});

test.runIf(isKnown(14))(
  'the great piranha drives off a mermaid who has only been announced, also before she is built',
  async () => {
    const { sea } = await sitDown(0, 1000, [], 4);
    const mermaid = fish(14, 1080);
    push(mermaid, fish(3, 1020));
    await playTable(6);
    expect(sea.fishArray.map(idOf)).not.toContain(`${mermaid.iMainID}_0`);
  },
);

test('a slowed fish swims at half its speed, and then on as before', async () => {
  const { sea } = await sitDown(0);
  push(fish(23, 800));
  await playTable(0.1);
  const [node] = sea.fishArray;
  const track = node!.get(FishTrack)!;
  const [halfWay, further] = [track.getPosByFrame(20)!, track.getPosByFrame(40)!];
  const awayFrom = ({ x, y }: { x: number; y: number }) => Math.hypot(node!.x - x, node!.y - y);
  track.slow(2);
  await playTable(2);
  expect(awayFrom(halfWay)).toBeLessThan(4); // two frames
  await playTable(1);
  expect(awayFrom(further)).toBeLessThan(4);
});

test('most bosses turn round on their way to and fro, but some always look to the same side', async () => {
  const TO_AND_FRO = 20001;
  const sidesOf = async (type: number, roomType: number) => {
    const { sea } = await sitDown(0, 1000, [], roomType);
    push(fish(type, 900, { iTrackOrScriptID: TO_AND_FRO }));
    const sides = new Set<number>();
    for (let half = 0; half < 18; half++) {
      await playTable(0.5);
      sides.add(sea.fishArray[0]!.get(Fish)!.fishNode.scaleX);
    }
    return sides.size;
  };
  expect(await sidesOf(43, 3)).toBe(2);
  expect([await sidesOf(809, 15), await sidesOf(807, 14)]).toEqual([1, 1]);
});

test('invalid records of fish are ignored, with a message in the console', async () => {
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
  await playTable(1);
  const [onNoTrack] = [odd['on no known track']].map(({ iMainID }) => `${iMainID}_0`);
  const known = [twice, waiting].map(({ iMainID }) => `${iMainID}_0`);
  expect(sea.fishArray.map(idOf).sort()).toEqual([...known, onNoTrack].sort());
  await playTable(4);
  expect([...sea.fishById.keys()]).toEqual(known);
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
  await playTable(1);
  expect(frames.getClientFrame()).toBe(1221); // the one frame has been made up for
  for (const ahead of [4, 4, 4]) await told(frames.getClientFrame() - ahead);
  await playTable(2);
  expect(frames.getClientFrame()).toBe(1257); // three answers agree that it was ahead
  expect([await told(900), await told(900), await told(900)]).toEqual([1257, 1257, 900]);
});

test('a fish is hit where its picture is, however it is turned', async () => {
  const { sea } = await sitDown(0);
  push(fish(22, 900));
  await playTable(0.1);
  const [node] = sea.fishArray;
  const squid = node!.get(Fish)!;
  squid.fishBox = [new Circle(0, 20, 15), new Circle(0, -15, 22)];
  const [head, arms] = [34, -36];
  const hit = (beside: number, above: number, isLocked = false) =>
    squid.collisionDetect({ x: node!.x + beside, y: node!.y + above }, 0, false, isLocked);
  expect([hit(0, head), hit(0, arms), hit(0, head + 2), hit(head, 0)]).toEqual([true, true, false, false]);
  squid.fishNode.place({ angle: 90, scale: [1, 1] });
  expect([hit(-head, 0), hit(-arms, 0), hit(-head - 2, 0), hit(0, head)]).toEqual([true, true, false, false]);
  node!.setPosition(500, 300);
  expect([hit(39, 0, true), hit(41, 0, true)]).toEqual([true, false]); // a shot at it flies to its middle
  expect(
    getFishByLine(sea.fishArray, [
      { x: 0, y: 0 },
      { x: 500, y: 200 },
      { x: 500, y: 600 },
    ]).indexes,
  ).toEqual([1]);
  const feels = vi.spyOn(squid, 'beAttack');
  expect(getFishByPosition(sea.fishArray, { x: 500, y: 300 }, 5)).toHaveLength(1);
  expect(feels).not.toHaveBeenCalled(); // whoever only looks for it does not hurt it
  squid.isDie = true;
  expect(hit(0, 0)).toBe(false);
});

test("the music of a greater boss comes first, and the room's own music returns when all bosses have gone", async () => {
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

test.each([1, 2, 3, 4, 9, 12, 13, 14, 15])('every fish that is caught in room %i dies and is removed', async (room) => {
  const { sea } = await sitDown(0, 1000, [], room);
  const types = Object.keys(TableConfig.zIndexes[room]!).map(Number);
  for (const type of types) {
    push(fish(type, 800));
    await playTable(0.05);
  }
  await playTable(0.5);
  // bosses have sent most of the others away
  expect(sea.fishArray.length).toBeGreaterThan(0);
  for (const node of [...sea.fishArray]) sea.dieAndRemoveFish(node, 0);
  await playTable(9);
  expect([sea.fishArray, sea.node.getBelow(Fish)]).toEqual([[], undefined]);
});

test('each background of a room, and each boss with a sea of its own, looks like no other', () => {
  const seas = ROOMS.flatMap(backgroundsOf);
  const bosses = [1, 2, 3, 4, 5].map((code) => seaOfBoss(code)!.background);
  const all = new Set([...seas, ...bosses]);
  expect(new Set([...all].map(moodOf)).size).toBe(all.size);
});
