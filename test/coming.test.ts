// The announcements of bosses and special fish: the server tells of each early enough for its banner, on all tracks.
import { beforeEach, expect, test, vi } from 'vitest';
import { ANNOUNCED, unseenFor, WIDER } from '#core/fish/coming';
import { entranceOf } from '#core/fish/FishConfig';
import { isBoss } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { outside } from '#core/fish/tracks/curve';
import { trackOf, tracksFor } from '#core/fish/tracks/index';
import { bus } from '#engine/events';
import type { Skeleton } from '#engine/skeleton';
import { CLEARS, PLANS, UNANNOUNCED } from '#server/sea/plan';
import { Sea } from '#server/sea/sea';
import { openWorld } from './helpers/gameServer';
import { living } from './helpers/living';
import { fish, play, push, sitDown } from './helpers/seaSeat';

const SECOND = 20;
const types = [...new Set(Object.values(TableConfig.zIndexes).flatMap((board) => Object.keys(board).map(Number)))];
const BANNERS = [1, 25, 26, 53, 70, 205, 206, 210, 211];
const announced = types.filter((type) => isBoss(type) || BANNERS.includes(type));

test('on every way, the middle of a boss or special fish is in sight two seconds after its nose', () => {
  expect(announced.length).toBeGreaterThan(25);
  for (const type of announced) {
    for (const id of tracksFor(type)) {
      const track = trackOf(id);
      let frame = 0;
      while (outside(track.at(frame)![0], track.at(frame)![1]) > 0) frame++;
      const middle = frame && frame + entranceOf(type);
      expect((middle - unseenFor(type, track)) / SECOND, `type ${type} on ${id}`).toBeLessThanOrEqual(2);
    }
  }
});

test('the server tells of each boss just in time for its banner', () => {
  const { world } = openWorld();
  for (const [room, { bosses }] of Object.entries(PLANS)) {
    for (const boss of bosses) {
      const sea = new Sea(Number(room), world, boss);
      const isOfRoom = TableConfig.roomBosses.has(boss); // their banner ends before they start
      let left = 0;
      sea.tell = (_cmd, fields) => {
        const told = (fields && 'fishItemProtos' in fields && fields.fishItemProtos) || [];
        const record = told.find(({ iFishType }) => iFishType === boss);
        if (!record) return;
        const unseen = isOfRoom ? 0 : unseenFor(boss, trackOf(record.iTrackOrScriptID!));
        left = record.iActFrame! + unseen - sea.frame;
      };
      while (!left) sea.step(10);
      const needed = isOfRoom ? 4.5 : WIDER + (UNANNOUNCED[boss] ? 0.5 : ANNOUNCED);
      expect(left / SECOND, `boss ${boss}`).toBeGreaterThan(needed);
      expect(left / SECOND, `boss ${boss}`).toBeLessThan(needed + 1);
    }
  }
});

test('after all fish have left, the next ones come into sight soon, but not before', () => {
  const { world } = openWorld();
  for (const [room, { bosses }] of Object.entries(PLANS)) {
    for (const boss of bosses.filter((type) => type in CLEARS)) {
      const sea = new Sea(Number(room), world, boss);
      let record: { iMainID?: number; iActFrame?: number } | undefined;
      sea.tell = (_cmd, fields) => {
        const told = (fields && 'fishItemProtos' in fields && fields.fishItemProtos) || [];
        record ??= told.find(({ iFishType }) => iFishType === boss);
      };
      while (!record) sea.step(10);
      const clears = CLEARS[boss]!;
      const retreat = clears === true ? sea.frame : record.iActFrame! + clears * SECOND;
      const seen = () => sea.swimmers.filter((one) => one.mainId > record!.iMainID! && sea.whereabouts(one)).length;
      sea.step(retreat - sea.frame - 5);
      expect(seen(), `before ${boss}`).toBe(0);
      sea.step(5 + 4 * SECOND);
      expect(seen(), `after ${boss}`).toBeGreaterThan(12);
    }
  }
});

const shown = vi.fn();
beforeEach(() => shown.mockClear());

test.each(
  living([
    ['playSmallBossArrival', 70, 1],
    ['playBossArrival', 42, 3],
    ['showBossPassing', 14, 3],
  ]),
)('%s comes once, as soon as the server has told of the fish', async (event, type, room) => {
  await sitDown(1, 1000, [], room);
  bus.on(event, shown);
  push(fish(type, 1200));
  await play(0.5);
  expect(shown).toHaveBeenCalledTimes(1);
  await play(10);
  expect(shown).toHaveBeenCalledTimes(1);
});

test.each(
  living(
    [
      [806, 14],
      [807, 14],
      [808, 15],
      [809, 15],
    ],
    0,
  ),
)('nothing is seen of boss %i before his entrance begins', async (type, room) => {
  const { sea } = await sitDown(1, 1000, [], room);
  push(fish(type, 1050));
  let seen = 0;
  for (let i = 0; i < 90; i++) {
    await play(0.05);
    const [node] = sea.fishArray;
    if (!node?.opacity) continue;
    const { animation } = node.findBelow('skeleton') as Skeleton;
    expect([++seen, animation]).toEqual([seen, expect.stringMatching(/./)]);
  }
  expect(seen).toBeGreaterThan(10);
});

test('the bar of a boss comes as soon as the server has told of him, and whoever sits down later finds it', async () => {
  const there = fish(17, 900);
  const bars = vi.fn();
  bus.on('showSealCountDown', bars);
  await sitDown(1, 1000, [[there]], 3);
  await play(0.2);
  expect(bars).toHaveBeenCalledTimes(1);
  push(fish(17, 1200));
  await play(0.2);
  expect(bars).toHaveBeenCalledTimes(2);
});
