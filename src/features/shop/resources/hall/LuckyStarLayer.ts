/*
 * Builds the window of the lucky star: the star on turning rays at the left, a pill with the time,
 * a row for the items and the button that buys. The time, the items and the price are empty here;
 * their nodes go back to the component, whose methods the two buttons call.
 */
import { prefab } from '#engine/prefab';
import propPrefab from '#resources/common/propPrefab';
import { button, glow, group, icon, moving, panel, pill, pulse, rays, row, type Size, sparkle, spin, text } from '#ui';
import { LuckyStarLayer } from '../../LuckyStarLayer';

const WINDOW: Size = [700, 470];

export default prefab(LuckyStarLayer, (it) => {
  const timeLabel = text('', 30, { style: 'gold' });
  const itemsNode = row(10);
  // Made without words, since the button's own label is returned as `priceLab` and takes the price
  // later.
  const buy = button('green', '', () => it.buyBtnClick(), [240, 66, 34]);
  buy.node.name = 'buy';
  const node = panel(
    'luckyStar_title',
    WINDOW,
    [
      moving(rays(130), spin(20)).at(-226, 122),
      glow(90, '255,225,110', 0.9).at(-226, 122),
      moving(icon('luckyStar', 124), pulse(1.07, 1.4)).at(-226, 122),
      sparkle(16).at(-160, 170),
      text('luckyStar_once', 21, { style: 'white', maxWidth: 400 }).at(96, 156),
      group(
        [390, 54],
        pill([390, 54], { fill: '#8a1430', line: '#ffd764' }),
        text('luckyStar_left', 21, { style: 'white', maxWidth: 170 }).at(-92, 0),
        timeLabel.at(92, 0),
      ).at(96, 104),
      itemsNode.at(0, -22),
      buy.node.at(0, -166),
    ],
    () => it.closeBtnClick(),
  );
  return { node, timeLabel, itemsNode, itemPrefab: propPrefab, priceLab: buy.label };
});
