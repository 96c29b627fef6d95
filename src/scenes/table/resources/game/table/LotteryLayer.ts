// The window of the prize pool.

import { probability } from '#core/popups/Probability';
import { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import propPrefab from '#resources/common/propPrefab';
import { LotteryLayer } from '#scenes/table/prizePool/LotteryLayer';
import {
  amount,
  bar,
  button,
  clip,
  group,
  icon,
  LARGE,
  type PictureName,
  panel,
  pill,
  popIn,
  row,
  tab,
  tabGroup,
  text,
} from '#ui';

const STAGES = 6;
/** From the middle of a stage to that of the next. */
const APART = 134;
/** Size of the bar with the player's progress. */
const BAR = [400, 28] as const;
/** The ground of all that stands at the bottom. */
const FOOT = [826, 134] as const;
/** A field for the pool, and one for the player's tickets. */
const FIELD = [236, 52] as const;

const field = (picture: PictureName, thing: Node) =>
  group(FIELD, pill(FIELD, { line: '#ffd764', radius: 18 }), icon(picture, 52).at(-92, 1), thing);

/** x of each stage, from left to right. */
const across = (i: number) => (i - (STAGES - 1) / 2) * APART;

export default prefab(LotteryLayer, (it) => {
  const btnList = Array.from({ length: STAGES }, (_, i) => tab(`lottery_stage${i + 1}`, () => it.selectButton(i)));
  tabGroup(btnList);
  const awardList = btnList.map(() => propPrefab());
  for (const { node: one } of awardList) {
    one.addComponent(new Animation({ LotteryAwardNodeClip: clip({ scale: popIn().scale }) }));
  }
  const poolLabel = amount(0, 32, { maxWidth: 130 });
  const pool = field(
    'prizeDraw',
    row(8, [text('lottery_pool', 18, { style: 'white', maxWidth: 60 }), poolLabel]).at(24, 0),
  );
  const fishTicketLabel = amount(0, 28, { maxWidth: 50 });
  const tickets = field(
    'ticket',
    row(8, [text('item_100003', 18, { style: 'white', maxWidth: 120 }), fishTicketLabel]).at(26, 0),
  );
  const stageLabel = text('', 20, { style: 'gold', maxWidth: 130, align: 0 }).at(BAR[0] / 2 + 14, 0);
  const progressBar = bar(BAR, 0, undefined, 'green');
  const awardLabel = text('', 20, { style: 'white', maxWidth: BAR[0] - 20 });
  const progress = group(BAR, pill([BAR[0] + 6, BAR[1] + 6], { line: '#4aa6ee' }), progressBar, awardLabel, stageLabel);
  const needLabel = text('lottery_need', 21, { style: 'white', maxWidth: 520 });
  const showBtn = button('yellow', 'lottery_look', () => it.showFishAward(), [250, 74, 34]);
  const giftShop = button('blue', 'lottery_exchange', () => it.openGiftShopListener(), [170, 48, 21]).node;
  const odds = probability();
  const node = panel(
    'lottery_title',
    LARGE,
    [
      ...btnList.map(({ node: one }, i) => one.at(across(i), 186)),
      ...awardList.map(({ node: one }, i) => one.at(132 * i - 331, 70)),
      pill(FOOT, { radius: 24 }).at(0, -181),
      needLabel.at(0, -36),
      progress.at(0, -76),
      pool.at(-282, -151),
      tickets.at(-282, -211),
      showBtn.node.at(0, -181, { name: 'showBtn' }),
      odds.node.at(308, -151),
      giftShop.at(308, -211),
    ],
    () => it.onCloseClick(),
  );
  return {
    node,
    btnList,
    awardList,
    poolLabel,
    fishTicketLabel,
    showBtn,
    needLabel,
    progress,
    awardLabel,
    progressBar,
    stageLabel,
    giftShopNode: giftShop,
    probability: odds,
  };
});
