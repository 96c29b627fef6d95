// The server and every seat have the same fish in the same places, however long they play.
import { expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { FishItemProto } from '#core/proto/schema';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { APP_HIDE, APP_SHOW } from '#engine/stage';
import { Fish } from '#scenes/table/sea/Fish';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { CLEARS } from '#server/sea/plan';
import { Sea } from '#server/sea/sea';
import { playFrames } from './engine/stage';
import { playTable } from './helpers/gameScene';
import { openWorld } from './helpers/gameServer';
import { clock, line } from './helpers/outside';
import { dated, idOf, type Seat, type Synced, sitDown, tide } from './helpers/seaSeat';

/** The Egyptian queen's storm, which belongs to the effects, clears the sea; a step early, since some clocks here take large ones. */
function storm({ iFishType, iActFrame, iMainID }: FishItemProto, now: number) {
  const clears = CLEARS[iFishType];
  if (typeof clears !== 'number') return;
  frame.after((iActFrame - now) / 20 + clears - 0.25, () => bus.emit(ConstantVals.CLEAR_ALL_FISH, iMainID));
}

/** Runs half a second of the server's sea, and sends the seat what has changed. */
function live(server: Sea, seat: Seat) {
  server.tell = (cmd, fields) => {
    if (cmd === ClientCmd.GAMESERVER_FISHARRAY_COMING) return tide(seat);
    const { fishItemProtos } = fields as { fishItemProtos: FishItemProto[] };
    for (const fish of fishItemProtos) storm(fish, server.frame);
    line().tell(ClientCmd.GAMESERVER_OUT_FISH, {
      fishItemProtos: fishItemProtos.map((one) => dated(one, server.frame)),
    });
  };
  server.step(10);
}

async function follow(server: Sea, seat: Seat, seconds: number, dt = 0.05) {
  for (let i = 0; i < seconds * 2; i++) {
    await playTable(0.5, dt);
    live(server, seat);
  }
  await clock.pass(10);
}

async function join(room: number, chair: number, boss?: number) {
  const server = new Sea(room, openWorld().world, boss);
  for (const fish of server.swimmers) if (fish.mainId % 4 === 0 || fish.subId === 1) server.strike(fish, true); // caught before
  const there = server
    .sync()
    .syncFisItemProtos.map(({ fishItemProto, status }): Synced => [fishItemProto, 0, 0, status]);
  return { server, seat: await sitDown(chair, server.frame, there, room) };
}

/** Checks that the seat has all fish of the server, each once and in the right place, and no others. */
function compare(server: Sea, { sea, frames }: Seat) {
  expect(frames.getClientFrame()).toBe(server.frame);
  const nodes = new Map(sea.fishArray.map((node) => [idOf(node), node]));
  expect(nodes.size).toBe(sea.fishArray.length);
  const known = new Set(server.swimmers.map(({ mainId, subId }) => `${mainId}_${subId}`));
  expect([...nodes.keys()].filter((id) => !known.has(id))).toEqual([]);
  // after a tide, the new fish are built while the wave still hides them
  const seen = server.frame < 20 ? [] : server.swimmers.filter((fish) => server.whereabouts(fish));
  for (const fish of seen) {
    const node = nodes.get(`${fish.mainId}_${fish.subId}`);
    const { x, y } = server.whereabouts(fish)!;
    const [toX, toY] = sea.isNeedReverse ? [1136 - x, 640 - y] : [x, y];
    expect(node && Math.hypot(node.x - toX, node.y - toY), `type ${fish.fishType}`).toBeLessThan(2);
  }
  return seen.length;
}

test('a newcomer in an upper chair sees it as the server does, also after a minute of sleep', async () => {
  const { server, seat } = await join(3, 2);
  await follow(server, seat, 20);
  expect(compare(server, seat)).toBeGreaterThan(20);
  bus.emit(APP_HIDE);
  for (let i = 0; i < 120; i++) {
    await clock.pass(500);
    live(server, seat);
  }
  bus.emit(APP_SHOW);
  playFrames(60, 60);
  await follow(server, seat, 5);
  expect(compare(server, seat)).toBeGreaterThan(20);
});

test('whom a freeze stops or a lock slows is at the same place for all, also a boss that is just rushing in', async () => {
  const CRAB_KING = 58;
  const { server, seat } = await join(2, 0, CRAB_KING);
  const isHere = () => server.swimmers.some((fish) => fish.fishType === CRAB_KING && server.whereabouts(fish));
  while (!isHere()) await follow(server, seat, 0.5);
  server.freeze(100);
  bus.emit(ConstantVals.PAUSE_FISH, 5);
  for (const seconds of [2, 4]) {
    await follow(server, seat, seconds);
    expect(compare(server, seat)).toBeGreaterThan(20);
  }
  for (const node of seat.sea.fishArray) {
    const { iMainID, iSubID } = node.get(Fish)!.fishData;
    const track = node.get(FishTrack)!;
    if (track.isSwimming && server.slow(iMainID, iSubID)) track.slow(FishConfig.SlowTime);
  }
  await follow(server, seat, 2);
  expect(compare(server, seat)).toBeGreaterThan(20);
});

// rooms in which a boss drives all other fish away
test.each([3, 13])(
  'an hour in room %i loses nobody, shows nobody twice, and leaves nobody behind',
  async (room) => {
    const { server, seat } = await join(room, 0);
    const nodesOf = () => {
      let count = 0;
      seat.sea.node.walk(() => count++);
      return count;
    };
    for (let i = 0; i < 360; i++) {
      await follow(server, seat, 10, 0.25);
      compare(server, seat);
    }
    await playTable(120, 0.25);
    expect([seat.sea.fishArray.length, seat.sea.fishById.size, nodesOf()]).toEqual([0, 0, 5]);
  },
  300_000,
);
