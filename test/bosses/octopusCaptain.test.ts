// The octopus captain, and the wheel for his prize.
import { beforeAll, expect, test } from 'vitest';
import { stage } from '#engine/stage';
import { OctopusCaptainRoller } from '#scenes/table/bosses/octopusCaptain/OctopusCaptainRoller';
import { catchBoss } from '../helpers/bossCatch';
import { openGame, openServices, playTable } from '../helpers/gameScene';
import { standing } from '../helpers/wheels';

beforeAll(openServices);

test("the octopus captain's wheel stops where the server has decided", async () => {
  await openGame(2, [26]);
  const { fishExtraMul } = catchBoss(26, 2);
  await playTable(8);
  expect(standing(stage.scene!.getBelow(OctopusCaptainRoller)!.turntableWheel.rings[0]!)).toBe(fishExtraMul);
});
