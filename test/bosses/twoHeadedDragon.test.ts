// The two-headed dragon, and what he has in common with the queen of the abyss.
import { beforeAll, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { fireStops } from '#core/popups/fireStops';
import { bus } from '#engine/events';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { catchBoss } from '../helpers/bossCatch';
import { openGame, openServices, playTable, shown } from '../helpers/gameScene';

beforeAll(openServices);

test("when the two-headed dragon's time is over, it dives away and is removed", async () => {
  await openGame(12, [802]);
  const node = FishLayer.instance.getFishByMainID(1, 0)!;
  const { fishNode } = node.get(Fish)!;
  bus.emit(ConstantVals.BOSS_FISH_DISAPPEAR, '1_0');
  await playTable(1.25);
  expect([node.isValid, fishNode.y < -100]).toEqual([true, true]);
  await playTable(0.75);
  expect(FishLayer.instance.node.findBelow(node.name)).toBeFalsy();
});

test.each([801, 802])('the gold of %s flies to the seat, like that of any fish', async (type) => {
  await openGame(12, [type]);
  const { fishScore, balance } = catchBoss(type, 12);
  await playTable(0.6);
  expect([shown(), fireStops.any]).toEqual([balance - fishScore, false]);
  await playTable(6);
  expect(shown()).toBe(balance);
});
