// The dragon king: his prize game with two wheels.
import { beforeAll, expect, test } from 'vitest';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { DragonKingRoller, FACTORS } from '#scenes/table/bosses/dragonKing/DragonKingRoller';
import type { WheelRing } from '#ui/table';
import { tap } from '../engine/stage';
import { catchBoss } from '../helpers/bossCatch';
import { openGame, openServices, playTable } from '../helpers/gameScene';
import { clock } from '../helpers/outside';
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

test('a player who looks away while the wheels turn sees them stop when he is back', async () => {
  await openGame(3, [17]);
  catchBoss(17, 3);
  await playTable(3.6);
  const roller = stage.scene!.getBelow(DragonKingRoller)!;
  tap(roller.startBtn.node);
  await playTable(3);
  bus.emit(APP_HIDE);
  await clock.pass(20_000);
  bus.emit(APP_SHOW);
  frame.step(20); // the first frame counts the whole time
  const [outer] = roller.wheel.rings as [WheelRing];
  const { angle } = outer;
  await playTable(0.5);
  expect(outer.angle).not.toBeCloseTo(angle);
});
