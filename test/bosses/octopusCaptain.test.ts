// The octopus captain, and the wheel for his prize.
import { beforeAll, expect, test } from 'vitest';
import { turns } from '#core/popups/turns';
import { stage } from '#engine/stage';
import { OctopusCaptainRoller } from '#scenes/table/bosses/octopusCaptain/OctopusCaptainRoller';
import { rangeOf } from '#scenes/table/rank';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { group } from '#ui';
import { catchBoss, catchWith } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play } from '../helpers/gameScene';
import { standing } from '../helpers/wheels';

beforeAll(openServices);

test("the octopus captain's wheel stops where the server has decided", async () => {
  await openGame(2, [26]);
  const { fishExtraMul } = catchBoss(26, 2);
  await play(8);
  const { turntableWheel, reel } = stage.scene!.getBelow(OctopusCaptainRoller)!;
  expect(standing(turntableWheel.rings[0]!)).toBe(fishExtraMul);
  // beside it, several factors run past, and each of them pays what the player has been promised
  const factors = new Set(reel.labels.map(({ text }) => Number(text.slice(1))));
  expect(factors.size).toBeGreaterThan(2);
  const [least, most] = rangeOf(26);
  for (const factor of factors) {
    const total = Math.round(fishExtraMul! * factor);
    expect([total >= least, total <= most], `×${factor}`).toEqual([true, true]);
  }
});

test('his wheel also shows a multiple that is not on it, if the server has decided so', async () => {
  await openGame(2, [26]);
  catchWith(26, OWN, []);
  await play(8);
  expect(standing(stage.scene!.getBelow(OctopusCaptainRoller)!.turntableWheel.rings[0]!)).toBe(20);
});

test("a bar is in the way of the captain's hat, also while he dies for a neighbour", async () => {
  await openGame(2, [26]);
  const captain = FishLayer.instance.fishArray[0]!;
  captain.get(FishTrack)!.enabled = false; // he stays where he is put
  captain.at(568, 400);
  const barAt = (above: number) => stage.scene!.put(group([200, 40])).at(568, 400 + above);
  const [bar, higher] = [barAt(140), barAt(220)];
  const isInTheWay = () => [bar, higher].map((one) => turns.isInTheWay(one));
  expect(isInTheWay()).toEqual([true, false]);
  catchBoss(26, 2, OTHER);
  await play(0.5);
  expect(isInTheWay()).toEqual([true, false]);
});
