// The fish that takes all of the kind inside it along.
import { create } from '@bufbuild/protobuf';
import { beforeAll, expect, test, vi } from 'vitest';
import { insideOf } from '#core/fish/insideOf';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { CatchAllFish, SUM_AFTER, TOLD_AFTER } from '#scenes/table/bosses/catchAll/CatchAllFish';
import { Badge } from '#scenes/table/effects/Badge';
import { badgeAt } from '#scenes/table/effects/badges';
import { CENTRE } from '#scenes/table/effects/heights';
import { overlaps } from '#scenes/table/effects/places';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { figureOf } from '#scenes/table/sea/FishPlaces';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { goingAlong, itemOf } from '#scenes/table/shots/catching';
import { Sea } from '#server/sea/sea';
import { pass } from '../engine/stage';
import { OTHER, OWN, openGame, openServices, play, shown } from '../helpers/gameScene';
import { openWorld } from '../helpers/gameServer';
import { line } from '../helpers/outside';

const CATCH_ALL = 1;
const LIONFISH = 56;
const SHARK = 23;

beforeAll(openServices);

test('who comes with a fish inside finds many of its kind, in any room', () => {
  const { world } = openWorld();
  for (const room of [1, 2, 4, 9, 11, 13, 14, 15]) {
    const sea = new Sea(room, world, CATCH_ALL);
    const great = () => sea.swimmers.find((one) => one.fishType === CATCH_ALL && sea.whereabouts(one));
    while (!great()) sea.step(10);
    const records = sea.sync().syncFisItemProtos.map(({ fishItemProto }) => fishItemProto);
    const kind = insideOf(CATCH_ALL, records.find(({ iFishType }) => iFishType === CATCH_ALL)!.bornTime);
    sea.step(20);
    const kin = sea.swimmers.filter((one) => one.fishType === kind && sea.whereabouts(one));
    expect(kin.length, `room ${room}`).toBeGreaterThan(5);
  }
});

/** Somebody has caught it with three others. */
async function catchAll(chairId: number, beside: readonly number[] = []) {
  await openGame(15, [CATCH_ALL, LIONFISH, LIONFISH, LIONFISH, ...beside]);
  const all = FishLayer.instance.fishArray.map((node) => node.get(Fish)!);
  const great = all.find((fish) => fish instanceof CatchAllFish)!;
  const others = all.filter(({ fishData }) => fishData.iFishType === LIONFISH);
  great.inside = LIONFISH;
  for (const [i, { node }] of others.entries()) {
    node.get(FishTrack)!.enabled = false;
    node.at(great.node.x + 300 - 100 * i, great.node.y); // the nearest is named last
  }
  const state = (fish: Fish, fishScore: number) =>
    create(FishStateItemSchema, { catchFishItem: itemOf(fish), scoreType: 1, fishScore, fishDeadMultiple: 10 });
  line().tell(ClientCmd.GAMESERVER_CATCH_SPE_FISH, {
    bulletId: 1,
    chairId,
    fishscore: 1400,
    speFishState: state(great, 500),
    catchFishItems: others.map((fish) => state(fish, 100)),
  });
  return others;
}

test('it takes those of its kind along that are just coming in, but nobody who has left', async () => {
  await openGame(15, [CATCH_ALL, LIONFISH, LIONFISH, LIONFISH]);
  const sea = FishLayer.instance;
  const great = stage.scene!.getBelow(CatchAllFish)!;
  great.inside = LIONFISH;
  const [here, comes, leaves] = sea.fishArray.map((node) => node.get(Fish)!).filter((fish) => fish !== great);
  for (const { node } of [comes!, leaves!]) {
    node.get(FishTrack)!.enabled = false;
    node.at(-400, 300);
  }
  vi.spyOn(comes!.node.get(FishTrack)!, 'getPosByFrame').mockReturnValue({ x: 60, y: 300 });
  vi.spyOn(leaves!.node.get(FishTrack)!, 'getPosByFrame').mockReturnValue({ x: -700, y: 300 });
  expect(new Set(goingAlong(great, sea))).toEqual(new Set([here, comes]));
});

/** What is read on the screen in that form. */
function wordsLike(form: RegExp) {
  const found: string[] = [];
  stage.scene!.walk((node) => {
    const [, words] = form.exec((node as Label).text ?? '') ?? [];
    if (words) found.push(words);
  });
  return found;
}

const NEIGHBOUR = (OWN + 1) % 4;
test.each([
  ['the player', OWN],
  ['a neighbour', NEIGHBOUR],
])('caught by %s, it draws the others in one by one, and tells how many it has', async (_, chairId) => {
  const others = await catchAll(chairId);
  const left = () => others.filter(({ node }) => node.isValid && node.parent).length;
  const counted = new Set<string>();
  const seen = new Set<number>();
  for (let i = 0; i < 22; i++) {
    await play(0.1);
    seen.add(left());
    for (const count of wordsLike(/^(\d+) × \D+$/)) counted.add(count);
  }
  expect([[...seen], [...counted]]).toEqual([
    [3, 2, 1, 0],
    ['1', '2', '3'],
  ]);
});

test('it counts all that it has swallowed, also when a slow phone shows several in one frame', async () => {
  await catchAll(OWN);
  await play(0.25);
  pass(2.4, 2.4);
  expect(wordsLike(/^(\d+) × \D+$/)).toEqual(['3']);
});

test('beside a great fish, the count of what a neighbour has caught with it covers nobody', async () => {
  await catchAll(NEIGHBOUR, [SHARK]);
  const { node } = stage.scene!.getBelow(CatchAllFish)!;
  const sea = FishLayer.instance;
  const shark = sea.fishArray.find((one) => one.get(Fish)!.fishData.iFishType === SHARK)!;
  shark.get(FishTrack)!.enabled = false; // it stays where it is put
  shark.at(node.x, node.y + (node.y < CENTRE.y ? 176 : -142));
  await play(2.1); // the last one has been counted
  const counts: Label[] = [];
  stage.scene!.walk((one) => /^\d+ × /.test((one as Label).text ?? '') && counts.push(one as Label));
  expect(counts.map(({ worldBox }) => overlaps(worldBox, figureOf(shark)))).toEqual([false]);
});

test('the badge of a neighbour who has caught it can be read until his gold has landed', async () => {
  await catchAll(OTHER);
  const { node } = stage.scene!.getBelow(CatchAllFish)!;
  const { x, y } = badgeAt(OTHER);
  node.at(x, y);
  const isRead = () => {
    const badge = stage.scene!.getBelow(Badge)?.content;
    return !!badge?.live && badge.opacity > 0;
  };
  await play(TOLD_AFTER + 0.5);
  const before = shown(OTHER);
  for (let i = 0; i < 60 && shown(OTHER) === before; i++) {
    expect(isRead(), `${i / 10} s after it has come`).toBe(true);
    await play(0.1);
  }
  expect(shown(OTHER)).toBeGreaterThan(before);
});

test('its sum says what it has paid itself, and what all that it has swallowed', async () => {
  await catchAll(OWN);
  await play(SUM_AFTER + 1);
  expect(wordsLike(/^\D+(\d+ \+ \D+\d+)$/)).toEqual(['500 + 狮子鱼 300']);
});

test('of two, the one that leads the eye goes on leading when the other comes, whom it would take along', async () => {
  await openGame(15, [CATCH_ALL, CATCH_ALL]);
  const [later, first] = FishLayer.instance.fishArray;
  for (const node of [later!, first!]) node.get(FishTrack)!.enabled = false;
  later!.at(-600, 300);
  first!.at(800, 300);
  await play(1);
  later!.at(300, 300);
  await play(1);
  expect(stage.scene!.findBelow('deepWater')!.x).toBeGreaterThan(600);
});
