// The octopus captain, and the wheel for his prize.
import { beforeAll, expect, test } from 'vitest';
import { turns } from '#core/popups/turns';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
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
  // whatever the player multiplies, he reads a prize that can come, and at best the one that he was promised
  const numbersOn = (labels: readonly Node[]) =>
    new Set(labels.map((label) => Number.parseFloat((label as Label).text.replace('×', ''))));
  const factors = [...numbersOn(reel.labels)];
  expect(factors.length).toBeGreaterThan(1);
  const readable = [...numbersOn(turntableWheel.rings[0]!.fields)].flatMap((one) => factors.map((two) => one * two));
  expect([Math.min(...readable), Math.max(...readable)]).toEqual(rangeOf(26));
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
