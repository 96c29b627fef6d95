/*
 * Builds the window of the monthly card: the card and its state at the left, the gold and the
 * daily items at the right, the button below. VipGiftLayer fills the labels and items when it
 * loads, and the price once the table of goods is there.
 */
import type { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { propOf } from '#resources/common/propPrefab';
import {
  button,
  column,
  floating,
  glow,
  group,
  icon,
  moving,
  panel,
  pill,
  rays,
  row,
  rowGround,
  type Size,
  spin,
  text,
  tick,
} from '#ui';
import { VipGiftLayer } from '../../vip/VipGiftLayer';

const WINDOW: Size = [820, 500];
const DAILY: Size = [486, 212];

/** What is written below the card. */
const plate = (height: number, words: Node) =>
  group([244, height], pill([244, height], { fill: '#5a22b4', line: '#ffd764' }), words);

export default prefab(VipGiftLayer, (it) => {
  // Stays empty if the card's contents hold no gold that comes at once.
  const goldLabel = text('', 30, { maxWidth: 230, style: 'gold' });
  const itemsNode = row(6);
  const leftLabel = text('', 17, { style: 'white', maxWidth: 220 });
  const active = row(8, [tick(24), text('vipCard_active', 19, { style: 'white', maxWidth: 180 })]);
  // This plate and the next lie over each other below the card. `refreshProperty` shows this one
  // while days are left and the other at zero or less, so exactly one is active. This one is
  // higher, since it has two lines.
  const hideNode = plate(66, column(2, [active, leftLabel]));
  const openNode = plate(40, text('vipCard_days', 19, { style: 'white', maxWidth: 228 }));
  // `giftListener` starts the payment and closes the window at once, without waiting for the end
  // of the payment.
  const buy = button('green', '', () => it.giftListener(), [250, 68, 34]);
  buy.node.name = 'buy';
  const node = panel(
    'vipCard_title',
    WINDOW,
    [
      moving(rays(150), spin(24)).at(-252, 20),
      glow(120, '190,120,255', 0.9).at(-252, 20),
      moving(new Sprite('common/propicon/icon_31', [196, 196]), floating(6)).at(-252, 24),
      hideNode.at(-252, -114),
      openNode.at(-252, -108),
      group(
        [486, 62],
        rowGround([486, 62], 'ready'),
        row(12, [text('vipCard_now', 22, { style: 'ink', maxWidth: 150 }), icon('coin', 44), goldLabel]),
      ).at(132, 146),
      group(
        DAILY,
        rowGround(DAILY),
        text('vipCard_daily', 22, { style: 'ink', maxWidth: 400 }).at(0, 82),
        itemsNode.at(0, -18),
      ).at(132, -4),
      text('vipCard_auto', 19, { style: 'gold', maxWidth: 480 }).at(132, -132),
      buy.node.at(132, -188),
    ],
    () => it.closeBtnClick(),
  );
  // The label inside the button is what takes the price; the items are drawn a little smaller, at
  // 0.88.
  return { node, priceLab: buy.label, hideNode, openNode, leftLabel, itemsNode, itemPrefab: propOf(0.88), goldLabel };
});
