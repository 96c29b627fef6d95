// What the windows of the bag are made of: cells with items, lists of them, and the choice of a count.

import type { Item } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  button,
  column,
  floating,
  grid,
  group,
  markDot,
  moving,
  pill,
  pressable,
  row,
  rowGround,
  type Size,
  scroll,
  text,
} from '#ui';
import { GoodsNode } from '../../../GoodsNode';
import { Stepper } from '../../../Stepper';

/** A cell for an item. An empty one shows its ground, if `hasPlace`, or nothing. */
export const goodsCell = (side: number, hasPlace = true) =>
  prefab(GoodsNode, (it) => {
    const size: Size = [side, side];
    const lightLoop = rowGround(size, 'ready').place({ active: false });
    const goodIcon = new Sprite(undefined, [side * 0.68, side * 0.68]).at(0, side * 0.08);
    const goodCount = text('', Math.max(15, side * 0.19), { style: 'white', maxWidth: side - 16 }).at(0, side * -0.33);
    const redDot = markDot().at(side * 0.38, side * 0.38, { active: false });
    const goodNode = group(size, rowGround(size), lightLoop, goodIcon, goodCount, redDot).place({ active: false });
    const hole = pill(size, { fill: 'rgba(6,33,74,.45)', line: '#2f7fd0', radius: 20 });
    const node = hasPlace ? group(size, hole, goodNode) : group(size, goodNode);
    pressable(node, () => it.click());
    return { node, goodNode, goodIcon, goodCount, lightLoop, redDot };
  });

/** A list of cells that scrolls when there are many. */
export function shelf(columns: number, size: Size, gap = 10) {
  const goods = grid(columns, gap);
  goods.padding = 8; // room for the light around the chosen cell
  return { goods, pane: scroll(size, goods) };
}

/** Half of a store's window, with its name above. */
const HALF = [440, 376] as const;
export const storeHalf = (title: string, ...items: Item[]) =>
  group(
    HALF,
    pill(HALF, { fill: 'rgba(6,33,74,.4)', line: '#3f8fd6', radius: 22 }),
    text(title, 23, { style: 'white' }).at(0, HALF[1] / 2 - 26),
    ...items,
  );

/** One side of a store's window: its name, the items, and what is shown there while there are none. */
export function storeSide(title: string, picture: Item, emptyWords: string) {
  const { goods, pane } = shelf(4, [HALF[0] - 16, HALF[1] - 58]);
  const words = text(emptyWords, 18, { colour: '#bfeaff', wrap: HALF[0] - 90 });
  const empty = column(16, [moving(picture, floating(5, 2.8)), words]).at(0, -20);
  return { node: storeHalf(title, pane.at(0, -22), empty), goods, empty };
}

export const stepper = prefab(Stepper, (it) => {
  const curNum = text(1, 30, { style: 'gold', maxWidth: 96 });
  const subBtn = button('blue', '-', () => it.step(-1), [54, 50, 34]);
  const sumBtn = button('blue', '+', () => it.step(1), [54, 50, 34]);
  const maxBtn = button('yellow', 'common_max', () => it.maxBtnClick(), [92, 50, 26]);
  const node = row(10, [subBtn, group([112, 50], pill([112, 50]), curNum), sumBtn, maxBtn]);
  return { node, curNum, subBtn, sumBtn, maxBtn };
});
