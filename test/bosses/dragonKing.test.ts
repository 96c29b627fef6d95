// The dragon king: his prize game with two wheels.
import { beforeAll, expect, test } from 'vitest';
import { formatNum } from '#core/base/amounts';
import { ClientCmd } from '#core/proto/ClientCmd';
import { stage } from '#engine/stage';
import { DragonKingRoller, FACTORS } from '#scenes/table/bosses/dragonKing/DragonKingRoller';
import { Badge } from '#scenes/table/effects/Badge';
import { wordsOf } from '#ui';
import type { WheelRing } from '#ui/table';
import { tap } from '../engine/stage';
import { catchBoss, thousandPrizes } from '../helpers/bossCatch';
import { openGame, openServices, play } from '../helpers/gameScene';
import { line } from '../helpers/outside';
import { standing } from '../helpers/wheels';

beforeAll(openServices);

test('both wheels stop where the server has decided, and start at once when the player says so', async () => {
  await openGame(3, [17]);
  const { fishExtraMul: base, fishDeadMultiple: total } = catchBoss(17, 3);
  await play(3.6);
  const roller = stage.scene!.getBelow(DragonKingRoller)!;
  tap(roller.startBtn.node);
  await play(7.2);
  const [outer, inner] = roller.wheel.rings as [WheelRing, WheelRing];
  expect(FACTORS).toContain(standing(outer));
  expect([standing(inner), standing(inner) * standing(outer)]).toEqual([base, expect.closeTo(total)]);
});

test('the first wheel never gives the prize away: several factors can follow each of its numbers', async () => {
  const after = new Map<number, Set<number>>();
  for (const { fishDeadMultiple: total, fishExtraMul: base = 0 } of thousandPrizes(17, 3)) {
    after.set(base, (after.get(base) ?? new Set()).add(total));
  }
  expect(Math.min(...[...after.values()].map(({ size }) => size))).toBeGreaterThan(2);

  await openGame(3, [17]);
  const { fishExtraMul: base, fishDeadMultiple: total } = catchBoss(17, 3);
  await play(3.6);
  const roller = stage.scene!.getBelow(DragonKingRoller)!;
  const [outer, inner] = roller.wheel.rings as [WheelRing, WheelRing];
  tap(roller.startBtn.node);
  while (inner.marked < 0) await play(0.1);
  while (outer.marked < 0) {
    expect(roller.label.text).toBe(`${base} × ?`);
    await play(0.1);
  }
  await play(0.1);
  expect(roller.label.text).toContain(`= ${total}`);
});

test('a tap while the wheels turn brings their numbers sooner', async () => {
  await openGame(3, [17]);
  const { fishDeadMultiple: total } = catchBoss(17, 3);
  await play(3.6);
  const roller = stage.scene!.getBelow(DragonKingRoller)!;
  tap(roller.startBtn.node);
  await play(0.5);
  tap(roller.label); // where it says so
  await play(1.8);
  expect(roller.hubLabel.text).toBe(`×${total}`);
});

test('a neighbour’s plate says for how much he plays until it says what he has got', async () => {
  const upperRight = 3;
  await openGame(3, [17]);
  const { fishScore, fishDeadMultiple } = catchBoss(17, 3, upperRight);
  await play(2);
  const plate = () => stage.scene!.getBelow(Badge)!.label.text;
  for (let second = 0; second < 5; second++) {
    expect(plate()).toBe(wordsOf('badge_upTo', [formatNum((fishScore / fishDeadMultiple) * 5000)]));
    expect(stage.scene!.getBelow(Badge)!.beside.text).toContain(wordsOf('badge_plays'));
    await play(1);
  }
  line().tell(ClientCmd.SYNC_TREASURETHIEF_MUL, { chairId: upperRight, fishId: '1_0' });
  await play(1.5);
  expect(plate()).toBe(formatNum(fishScore));
});
