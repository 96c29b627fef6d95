// The dragon king: his prize game with two wheels.
import { beforeAll, expect, test } from 'vitest';
import { stage } from '#engine/stage';
import { DragonKingRoller, FACTORS } from '#scenes/table/bosses/dragonKing/DragonKingRoller';
import type { WheelRing } from '#ui/table';
import { tap } from '../engine/stage';
import { catchBoss } from '../helpers/bossCatch';
import { openGame, openServices, playTable } from '../helpers/gameScene';
import { standing } from '../helpers/wheels';

beforeAll(openServices);

test('both wheels stop where the server has decided, and start at once when the player says so', async () => {
  await openGame(3, [17]);
  const { fishExtraMul: base, fishDeadMultiple: total } = catchBoss(17, 3);
  await playTable(3.6);
  const roller = stage.scene!.getBelow(DragonKingRoller)!;
  tap(roller.startBtn.node);
  await playTable(13.2);
  const [outer, inner] = roller.wheel.rings as [WheelRing, WheelRing];
  expect(FACTORS).toContain(standing(outer));
  expect([standing(inner), standing(inner) * standing(outer)]).toEqual([base, expect.closeTo(total)]);
});
