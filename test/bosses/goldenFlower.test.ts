// The golden flowers, and the cards that they pay for.
import { beforeAll, expect, test } from 'vitest';
import { stage } from '../../src/engine/stage';
import { FishLayer } from '../../src/scenes/table/sea/FishLayer';
import { catchWith } from '../helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, play, shown } from '../helpers/gameScene';

const there = (name: string) => !!stage.scene!.findBelow(name);

beforeAll(openServices);

test('a golden flower shows its cards at any seat, and leaves nothing behind', async () => {
  await openGame(15, [207, 208]);
  FishLayer.instance.fishArray.forEach((node) => {
    const record = (node.components.find((one) => 'fishData' in one) as unknown as { fishData: { cardId: number } })
      .fishData;
    record.cardId = 12;
  });
  catchWith(207, OWN, []);
  catchWith(208, OTHER, [], 2);
  await play(4);
  // the gold is paid after the cards have been turned
  expect([there('BombardGoldenFlower'), shown()]).toEqual([true, 1000]);
  await play(12);
  expect([there('BombardGoldenFlower'), shown(), shown(OTHER)]).toEqual([false, 1300, 800]);
});
