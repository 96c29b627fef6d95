// The golden flowers, and the cards that they pay for.
import { beforeAll, expect, test } from 'vitest';
import { stage } from '#engine/stage';
import { BombardGoldenFlower } from '#scenes/table/bosses/goldenFlower/BombardGoldenFlower';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { catchWith } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, playTable, shown } from '../helpers/gameScene';

beforeAll(openServices);

async function openTable() {
  await openGame(15, [207, 208]);
  FishLayer.instance.fishArray.forEach((node) => {
    const record = (node.components.find((one) => 'fishData' in one) as unknown as { fishData: { cardId: number } })
      .fishData;
    record.cardId = 12;
  });
}

test('golden flowers show their cards at once, several at a time, and pay like any fish', async () => {
  await openTable();
  catchWith(207, OWN, []);
  catchWith(208, OTHER, [], 2);
  await playTable(4);
  const hands = () => stage.scene!.findBelow('effectLayer')!.children.filter((one) => one.get(BombardGoldenFlower));
  expect([hands().length, shown(), shown(OTHER)]).toEqual([2, 1300, 800]);
  await playTable(8);
  expect(hands()).toEqual([]);
});
