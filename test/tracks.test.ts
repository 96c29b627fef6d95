// The ways through the sea, which client and server share.

import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { FishConfig } from '#core/fish/FishConfig';
import { FishDataTransfer } from '#core/fish/FishDataTransfer';
import { isInOpenField } from '#core/fish/openField';
import { isBoss, isSpecial } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { outside } from '#core/fish/tracks/curve';
import { lifeOf, SCRIPTS, schoolsFor, TIDES, trackOf, tracksFor } from '#core/fish/tracks/index';
import { FishItemProtoSchema } from '#core/proto/schema';
import { KINDS as SERPENTS } from '#ui/serpents/kits';

const { FramesPerSecond } = FishConfig;

const types = [...new Set(Object.values(TableConfig.zIndexes).flatMap((board) => Object.keys(board).map(Number)))];
const everywhere = Object.values(TableConfig.zIndexes).reduce(
  (all, board) => all.filter((type) => type in board),
  types,
);

/** How far the widest and the highest windows reach beyond the field. */
const RIM = 136;
const isSeen = ([x, y]: readonly [number, number, number?], half: number) =>
  x + half > -RIM && x - half < 1136 + RIM && y + half > -RIM / 1.3 && y - half < 640 + RIM / 1.3;

test('every fish has tracks that bring it into the sea, have no sharp turns, and lead out of it', () => {
  const ids = new Set(types.flatMap((type) => tracksFor(type)));
  expect(ids.size).toBeGreaterThan(60);
  for (const type of types) {
    const half = TableConfig.LOOKS[type]!.size / 2;
    for (const id of tracksFor(type)) {
      const track = trackOf(id);
      const points = Array.from({ length: track.length }, (_, i) => track.at(i)!);
      const fromMiddle = points[0]![0] === 568 && points[0]![1] === 320;
      expect([id, fromMiddle || !isSeen(points[0]!, half), isSeen(points.at(-1)!, half)]).toEqual([id, true, false]);
      const seconds = lifeOf(type, id) / 20;
      expect(seconds > 20 && seconds < 80).toBe(true);
      const turns = points.slice(1).map((point, i) => Math.abs(((point[2]! - points[i]![2]! + 540) % 360) - 180));
      expect(Math.max(...turns)).toBeLessThan(2.8);
    }
  }
});

/** Frames in which its middle, or a place so far behind it, is in the open field, out of those in which the fish is in sight. */
function openOn(id: number, half: number, behind = 0) {
  const track = trackOf(id);
  const place = (frame: number) => {
    const [x, y] = track.at(frame)!;
    return [x, y] as const;
  };
  const seen = Array.from({ length: track.length }, (_, i) => i).filter((frame) => outside(...place(frame)) < half);
  const isOpen = (frame: number) => {
    let [last, way] = [frame, 0];
    for (; last > 0 && way < behind; last--) way += distance(place(last), place(last - 1));
    return isInOpenField(...place(last));
  };
  return { share: seen.filter(isOpen).length / seen.length, comes: (seen.find(isOpen)! - seen[0]!) / FramesPerSecond };
}
const distance = (a: readonly [number, number], b: readonly [number, number]) => Math.hypot(a[0] - b[0], a[1] - b[1]);

test('announced fish swim in the open field, and are there soon after their nose can be seen', () => {
  const announced = types.filter((type) => isBoss(type) || isSpecial(type));
  expect(announced.length).toBeGreaterThan(35);
  for (const type of announced) {
    const { size, skin } = TableConfig.LOOKS[type]!;
    for (const id of tracksFor(type)) {
      const { share, comes } = openOn(id, size / 2);
      expect(share, `type ${type} on ${id}`).toBeGreaterThan(0.85);
      expect(comes, `type ${type} on ${id}`).toBeLessThan(3);
      // the body of a serpent follows its head on the same track
      if (skin in SERPENTS) expect(openOn(id, size / 2, size / 2).share, `${skin} on ${id}`).toBeGreaterThan(0.85);
    }
  }
});

test('the four versions of a track are mirror images', () => {
  const at = (id: number) => trackOf(id).at(100)!.slice(0, 2) as [number, number];
  const [x, y] = at(100010);
  const others = [at(100011), at(100012), at(100013)];
  expect(others.flat().map(Math.round)).toEqual([1136 - x, y, x, 640 - y, 1136 - x, 640 - y].map(Math.round));
});

test('schools and tides use fish that live in every room, on ways that exist, at most 32 of them', () => {
  for (const [id, rows] of Object.entries(SCRIPTS)) {
    expect([id, rows.length > 0 && rows.length <= 32]).toEqual([id, true]);
    for (const [, track, type] of rows)
      expect([id, trackOf(track).length > 100, everywhere.includes(type)]).toEqual([id, true, true]);
  }
  for (const script of [...TIDES.flat().map(([, id]) => id), ...types.flatMap(schoolsFor)])
    expect(SCRIPTS[script]).toBeDefined();
});

test('any server finds the groups that it calls for', () => {
  const ids = Object.keys(SCRIPTS)
    .map(Number)
    .filter((id) => !types.some((type) => schoolsFor(type).includes(id)));
  expect(ids).toHaveLength(144);
  const single = ids.filter((id) => SCRIPTS[id]!.length === 1);
  expect(single.join()).toBe('150,151,162,209,225,226,227,285,286,354,355,356,357,382,383,384,425,426,427');
});

test('a group becomes its members, all on one way if the server names it', () => {
  const group = (iTrackOrScriptID: number, iExistFramesOrTrack = 0) => {
    const record = create(FishItemProtoSchema, {
      iMainID: 5,
      iFishType: 100,
      iTrackOrScriptID,
      iExistFramesOrTrack,
      iActFrame: 400,
    });
    return FishDataTransfer.transformServerDataToCreateFishData(record);
  };
  const [single, ...others] = group(150);
  expect(others).toEqual([]);
  expect(single).toMatchObject({
    iMainID: 5,
    iSubID: 1,
    iFishType: 15,
    iActFrame: 430,
    iX: 0,
    iY: -110,
    bSkillFish: true,
  });
  const row = group(2000, 303400);
  expect(row.map(({ iSubID }) => iSubID)).toEqual(Array.from({ length: 30 }, (_, i) => i + 1));
  expect(row.every(({ track, iFishType }) => track === trackOf(303400) && iFishType === 87)).toBe(true);
});

test('the console tells which number has no track, and what to do about those that are not drawn', () => {
  const told: string[] = [];
  for (const level of ['error', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation((words) => told.push(words));
  for (const id of [20006, 20000, 0]) trackOf(id);
  const unset = '若不出鱼则考虑是不是没有手动设置鱼的路径getStopToDeathTrackPointArr';
  expect(told).toEqual([
    '没有编号为20006的 Track',
    `20000路径:${unset}`,
    `已经停止使用0号路径, 请联系策划更换为20000(${unset})`,
    '没有编号为0的 Track',
  ]);
});

test.each([
  // loop, loop again, turning, the way out, its end
  [
    20001,
    { 179: [568, 320], 180: [577, 320, 0], 4180: [928, 320, 18], 4181: [946, 320, 0], 4247: [1540, 320, 0] },
    4248,
  ],
  [20002, { 0: [568, 320, 0], 900: [568, 320, 0] }, 900 + trackOf(400109).length],
  [20005, { 0: [0, 0, 0] }, 1],
  [0, { 0: [0, 0, 0] }, 1],
])('track %i', (id, places, length) => {
  const track = trackOf(id);
  for (const [frame, place] of Object.entries(places)) expect(track.at(Number(frame))).toEqual(place);
  expect([track.length, track.at(length), track.at(-1)]).toEqual([length, undefined, undefined]);
});
