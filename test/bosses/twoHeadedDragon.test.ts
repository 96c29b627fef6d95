// The two-headed dragon.
import { beforeAll, expect, test } from 'vitest';
import { ConstantVals } from '../../src/base/ConstantVals';
import { bus } from '../../src/engine/events';
import { Fish } from '../../src/table/sea/Fish';
import { FishLayer } from '../../src/table/sea/FishLayer';
import { openGame, openServices, play } from '../gameScene';

beforeAll(openServices);

test('when its time is up it is seen diving, and then it is gone', async () => {
  await openGame(12, [802]);
  const node = FishLayer.instance.getFishByMainID(1, 0)!;
  const { fishNode } = node.get(Fish)!;
  bus.emit(ConstantVals.BOSS_FISH_DISAPPEAR, '1_0');
  await play(1.25);
  expect([node.isValid, fishNode.y < -100]).toEqual([true, true]);
  await play(0.75);
  expect(FishLayer.instance.node.findBelow(node.name)).toBeFalsy();
});
