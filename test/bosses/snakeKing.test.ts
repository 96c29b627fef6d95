// The snake king: the skins that he sheds, and his prize game with two wheels.
import { expect, test } from 'vitest';
import { layerOf } from '../../server/sea/prizeKinds';
import { generateDecimals, OUTER } from '../../src/scenes/table/bosses/snakeKing/SnakeKingRoller';
import { seededRandom } from '../../src/ui/paint';
import { sumOf, thousandPrizes } from '../helpers/bossCatch';

const MOST = 5000;

test("the snake king's wheels show his prize, which together with his skins never exceeds the pay table", () => {
  const chance = seededRandom(7);
  for (const { fishDeadMultiple: total, fishExtraMul: outer = 0 } of thousandPrizes(803, 13)) {
    const inner = Number((total / outer).toFixed(1));
    expect([OUTER.includes(outer), generateDecimals(inner).includes(inner)]).toEqual([true, true]);
    expect(Math.round(outer * inner)).toBe(total);
    const skins = [layerOf(803), layerOf(803)].map((layer) => layer.draw(chance).fishDeadMultiple);
    expect(total + sumOf(skins)).toBeLessThanOrEqual(MOST);
  }
});
