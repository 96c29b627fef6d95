// The totem, whose hammer goes on for whoever has caught him.
import { create } from '@bufbuild/protobuf';
import { beforeAll, expect, test, vi } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bring } from '#engine/bring';
import { clamp, distance, lerp } from '#engine/geometry';
import { stage } from '#engine/stage';
import { comeToLight } from '#scenes/table/bosses/totem/comeToLight';
import { TotemFishCatchFish } from '#scenes/table/bosses/totem/TotemFishCatchFish';
import { CENTRE } from '#scenes/table/effects/heights';
import { boxOf } from '#scenes/table/effects/places';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { FREE, Spotlight } from '#scenes/table/sea/Spotlight';
import { sumAt } from '#scenes/table/seats/runningSums';
import { pass } from '../engine/stage';
import { OTHER, OWN, openGame, openServices, play } from '../helpers/gameScene';
import { clock, line } from '../helpers/outside';

beforeAll(openServices);

test('a caught totem is never missing: the figure with the hammer takes his place at once', async () => {
  await openGame(14, [205]);
  const dead = create(FishStateItemSchema, { catchFishItem: { mainId: 1, subId: 0, fishType: 205 }, scoreType: 1 });
  const reply = { bulletId: 1, chairId: OTHER, fishscore: 500, gameServerFishFishState: [dead] };
  line().tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, reply);
  await clock.pass(10);
  pass(0.05);
  expect(stage.scene!.getBelow(TotemFishCatchFish)?.node.live).toBe(true);
});

test('fish that the light of the giant blow has drawn swim on where they belong if they outlive it', async () => {
  await openGame(14, [4]);
  await play(3);
  const light = { x: 600, y: 342 };
  const [fish] = FishLayer.instance.fishArray;
  const astray = () => distance(fish!, fish!.get(FishTrack)!.getPosByFrame(0)!);
  const before = distance(fish!, light);
  comeToLight(light, 200, 1.6);
  await play(1.5);
  expect(before).toBeGreaterThan(120);
  expect(distance(fish!, light)).toBeCloseTo(100, 0);
  await play(1.4);
  expect(astray()).toBeLessThan(10);
  // they still catch up with their way, and come to the next light all the same
  const next = { x: fish!.x + 300, y: fish!.y };
  comeToLight(next, 200, 1.6);
  await play(1.5);
  expect(distance(fish!, next)).toBeCloseTo(100, 0);
});

test('in an empty sea, the light of an ordinary blow draws fish out from behind the buttons', async () => {
  await openGame(14, [4]);
  await play(3);
  const [fish] = FishLayer.instance.fishArray;
  const behind = { x: 30, y: 340 };
  vi.spyOn(FishTrack.prototype, 'getPosByFrame').mockReturnValue(behind);
  const totem = await totemOf(OWN);
  await play(1.8);
  fish!.at(behind.x, behind.y);
  await play(1.1);
  expect(totem.ring.active).toBe(true);
  expect(distance(fish!, totem.ring)).toBeLessThan(80);
});

const totemOf = async (chair: number) => {
  const at = { x: 568, y: 320 };
  const totem = await bring<TotemFishCatchFish>('game/ice/totemFish/hammer', FishLayer.instance.effectLayer, { at });
  totem!.init(chair);
  return totem!;
};

test('whom the next blow will strike swims in the light until then', async () => {
  await openGame(14, [4]);
  await play(3);
  const [fish] = FishLayer.instance.fishArray;
  const home = fish!.parent;
  await totemOf(OWN);
  await play(2.75);
  expect(fish!.parent).toBe(Spotlight.instance!.node);
  await play(2.75); // between the third blow and the last one
  expect(fish!.parent).toBe(home);
});

test('the ring is there before each blow, also where frames take long', async () => {
  await openGame(14, [4]);
  const totem = await totemOf(OWN);
  for (const seconds of [2.75, 1.25, 1, 2.25]) {
    pass(seconds, 0.25);
    expect(totem.ring.active).toBe(true);
  }
});

test.each([0, 1, 2, 3])('no blow for seat %i covers its running sum, though most fish swim there', async (chair) => {
  await openGame(14, [4]);
  const sea = FishLayer.instance;
  const sum = sumAt(chair);
  const crowd = { x: lerp(sum.x, CENTRE.x, 0.1), y: lerp(sum.y, CENTRE.y, 0.1) };
  vi.spyOn(FishTrack.prototype, 'getPosByFrame').mockReturnValue(crowd);
  const looks = vi.spyOn(sea, 'getFishByPosition');
  const totem = await totemOf(chair);
  const { x, y, width, height } = totem.score.node.worldBox;
  await play(8.5);
  const nearest = looks.mock.calls.map(([at, reach = 0]) => {
    const edge = { x: clamp(at.x, x, x + width), y: clamp(at.y, y, y + height) };
    return distance(at, edge) - (chair === OWN ? reach : 0.6 * reach);
  });
  vi.restoreAllMocks();
  expect(nearest.length).toBeGreaterThan(3);
  expect(Math.min(...nearest)).toBeGreaterThan(0);
});

test.each([560, 576])('his head and his words keep clear of the buttons, with most fish at x = %i', async (x) => {
  await openGame(14, [4]);
  vi.spyOn(FishTrack.prototype, 'getPosByFrame').mockReturnValue({ x, y: 340 });
  const totem = await totemOf(OWN);
  await play(8.5);
  totem.score.paysUnused!(154000);
  const edges: number[] = [];
  for (let i = 0; i < 30; i++) {
    pass(0.1, 0.05);
    const words = boxOf(totem.node);
    const back = 106 * Math.abs(totem.figure.scaleX);
    edges.push(totem.node.x - back, totem.node.x + back);
    if (words) edges.push(words.x, words.x + words.width);
  }
  expect(Math.min(...edges)).toBeGreaterThanOrEqual(FREE.left);
  expect(Math.max(...edges)).toBeLessThanOrEqual(FREE.right);
});

test("a neighbour's totem stands beside the golden fish that he hits, not before it", async () => {
  await openGame(14, [203]);
  await play(2);
  const [fish] = FishLayer.instance.fishArray;
  const { node } = await totemOf(0);
  await play(2.1);
  expect(Math.abs(node.x - fish!.x)).toBeGreaterThan(120);
  expect(Math.abs(node.y - fish!.y)).toBeLessThan(40);
});
