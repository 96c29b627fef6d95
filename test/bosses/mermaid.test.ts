// The mermaid: her shield, and the four digits of her prize.
import { beforeAll, expect, test } from 'vitest';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { stage } from '#engine/stage';
import { MermaidRoller } from '#scenes/table/bosses/mermaid/MermaidRoller';
import { NewLevelAward } from '#scenes/table/levels/NewLevelAward';
import { catchOf, oddsOf } from '#server/sea/catching';
import { SHIELDS } from '#server/sea/plan';
import { paybackOf } from '#server/tables/rooms';
import { catchBoss } from '../helpers/bossCatch';
import { openGame, openServices, playTable } from '../helpers/gameScene';
import { line } from '../helpers/outside';
import { fishAt, OWN_ID } from '../helpers/table';

beforeAll(openServices);

test('a shot at the shield of the mermaid is worth as much as any other', async () => {
  const shield = SHIELDS[14]!;
  const prey = { mainId: 1, subId: 0, fishType: 14, shield };
  const { state } = catchOf(2, [prey], 10, () => 0, 1)[0]!;
  expect(state).toMatchObject({ curShield: shield - 1 });
  expect((oddsOf(2, [prey], 10) * state.fishScore) / 10).toBeCloseTo(paybackOf(2));

  await openGame(2);
  const mermaid = fishAt(500, 300, 60, { iFishType: 14, curShield: 1 });
  const isHit = () => mermaid.isAt({ x: 670, y: 300 }, 0);
  expect(isHit()).toBe(true);
  mermaid.loseLayer(0); // where the shield was, shots fly on
  expect(isHit()).toBe(false);
});

test('a new level by catching the mermaid is shown after her game', async () => {
  await openGame(2, [14]);
  const { balance } = catchBoss(14, 2);
  const awards = [{ id: 100002, count: 3 }];
  const tr = { uid: OWN_ID, isSelf: 1, score: balance, toolsChange: awards };
  line().tell(ClientCmd.GAME_SERVER_LEVEL_UP, { userid: OWN_ID, newLevel: 5, sourceType: 1, awards, tr });
  const isCelebrated = () => !!stage.scene!.getBelow(NewLevelAward);
  const isPlaying = () => !!stage.scene!.getBelow(MermaidRoller);
  await playTable(1);
  PopLayerManager.popView(views.PlayRulesIntroduce);
  await playTable(3);
  expect(isPlaying()).toBe(false); // it would run below the window
  PopLayerManager.closeView(views.PlayRulesIntroduce, null, true);
  await playTable(2);
  expect([isPlaying(), isCelebrated()]).toEqual([true, false]);
  await playTable(12);
  expect(isCelebrated()).toBe(true);
});
