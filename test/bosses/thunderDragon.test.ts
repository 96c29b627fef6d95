// The dragon whose lightning strikes the small fish around him.
import { create } from '@bufbuild/protobuf';
import { beforeAll, expect, onTestFinished, test } from 'vitest';
import { formatNum } from '#core/base/amounts';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { distance, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { Label } from '#engine/text/label';
import { READ, SUM_AFTER } from '#scenes/table/bosses/thunderDragon/ThunderDragonFish';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { makeDebut } from '#scenes/table/sea/entrances';
import { fishOf } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { itemOf } from '#scenes/table/shots/catching';
import { OTHER, OWN, openGame, openServices, play } from '../helpers/gameScene';
import { line } from '../helpers/outside';

const DRAGON = 70;
const MINNOW = 87;

beforeAll(openServices);

/** Whether the sum that grows below the dragon, or the one that covers the sea, is read. */
function isRead(sum: string) {
  let isThere = false;
  stage.scene!.walk((node) => {
    isThere ||= (node as Label).text === sum;
  });
  return isThere;
}

const state = (node: Node, fishScore: number, addToDrawPool = 0) =>
  create(FishStateItemSchema, {
    ...{ catchFishItem: itemOf(fishOf(node)), scoreType: 1, fishDeadMultiple: fishScore / 3 },
    ...{ fishScore, addToDrawPool },
  });

const catchChain = (dragon: Node, prey: readonly Node[], chairId = OWN) =>
  line().tell(ClientCmd.GAMESERVER_CATCH_SPE_FISH, {
    ...{ bulletId: 1, chairId, fishscore: 5000 },
    speFishState: state(dragon, 3000),
    catchFishItems: prey.map((node) => state(node, 400, 11)),
  });

test.each([
  ['their sum', 1, 3000 + 3 * 411],
  ['in a contest the sum of their points', 10, Math.round((3000 + 3 * 411) / 3)],
])('he strikes one fish after the other himself, and %s is whole before it covers the sea', async (_, room, sum) => {
  await openGame(room, [DRAGON, MINNOW, MINNOW, MINNOW]);
  const [dragon, ...prey] = [1, 2, 3, 4].map((id) => FishLayer.instance.findById(`${id}_0`)!);
  const bolts: { time: number; isHis: boolean; isThere: boolean }[] = [];
  let time = 0;
  const see = (from: Point, to: Point) => {
    const isThere = prey.some((one) => one.isValid && one.opacity === 255 && distance(one, to) < 1);
    bolts.push({ time, isHis: distance(from, dragon!) < 1, isThere });
  };
  bus.on('addLighting', see, bolts);
  onTestFinished(() => bus.offTarget(bolts));
  catchChain(dragon!, prey);
  for (; time < SUM_AFTER - 0.2; time += 0.1) await play(0.1);
  expect(bolts.map(({ isHis, isThere }) => [isHis, isThere])).toEqual(Array(3).fill([true, true]));
  expect(new Set(bolts.map((bolt) => bolt.time)).size).toBe(3);
  expect(isRead(formatNum(sum))).toBe(true);
});

test('one sum tells first what he pays himself, then grows with each bolt, and no other number stands in the sea', async () => {
  await openGame(1, [DRAGON, MINNOW, MINNOW]);
  const [dragon, ...prey] = [1, 2, 3].map((id) => FishLayer.instance.findById(`${id}_0`)!);
  catchChain(dragon!, prey);
  await play(READ + 0.1);
  expect(isRead(formatNum(3000))).toBe(true);
  await play(0.7);
  expect(isRead(formatNum(3411))).toBe(true);
  await play(SUM_AFTER - READ - 1);
  expect(isRead(formatNum(3822))).toBe(true);
  const { effectNode2 } = FishLayer.instance.effectLayer.get(EffectLayer)!;
  expect(effectNode2.children.filter((one) => one instanceof Label)).toEqual([]);
});

test("a neighbour's is small until he has gone, also if he was caught while he came", async () => {
  await openGame(1, [DRAGON]);
  const dragon = FishLayer.instance.findById('1_0')!;
  makeDebut(fishOf(dragon));
  catchChain(dragon, [], OTHER);
  const sizes: number[] = [];
  for (let time = 0; time < 1.4; time += 0.1) {
    await play(0.1);
    if (time > 0.3) sizes.push(dragon.scaleY);
  }
  expect(Math.max(...sizes)).toBeLessThan(0.6);
});

test('where he takes nobody along, nothing is counted below him: the words about him stay there', async () => {
  await openGame(1, [DRAGON]);
  catchChain(FishLayer.instance.findById('1_0')!, []);
  await play(SUM_AFTER - 0.2);
  expect(isRead(formatNum(3000))).toBe(false);
});

test('he strikes them, too, while another boss makes his entrance', async () => {
  await openGame(1, [DRAGON, MINNOW, MINNOW]);
  const [dragon, minnow, other] = [1, 2, 3].map((id) => FishLayer.instance.findById(`${id}_0`)!);
  Spotlight.instance!.enter(other!);
  catchChain(dragon!, [minnow!]);
  await play(SUM_AFTER - 0.2);
  expect(isRead(formatNum(3411))).toBe(true);
});
