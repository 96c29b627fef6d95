// The window of the prize pool.

import propPrefab from '../../../../../../resources/common/propPrefab';
import { probability } from '../../../../../core/popups/Probability';
import { ToggleGroup } from '../../../../../engine/button';
import { prefab } from '../../../../../engine/prefab';
import { amount, balance, bar, button, group, icon, LARGE, panel, pill, row, tab, text } from '../../../../../ui';
import { LotteryLayer } from '../../../prizePool/LotteryLayer';

const STAGES = 6;
const APART = 134;
const BAR = [400, 28] as const;
/** The ground of all that stands at the bottom. */
const FOOT = [826, 134] as const;
const POOL = [236, 62] as const;

/** x of each stage, from left to right. */
const across = (i: number) => (i - (STAGES - 1) / 2) * APART;

export default prefab(LotteryLayer, (it) => {
  const btnList = Array.from({ length: STAGES }, (_, i) => tab(`lottery_stage${i + 1}`, () => it.selectButton(i)));
  new ToggleGroup(btnList);
  const awardList = btnList.map(() => propPrefab());
  const poolLabel = amount(0, 32, { maxWidth: 130 });
  const pool = group(
    POOL,
    pill(POOL, { line: '#ffd764', radius: 20 }),
    icon('prizeDraw', 66).at(-92, 4),
    row(8, [text('lottery_pool', 18, { style: 'white', maxWidth: 60 }), poolLabel]).at(24, 0),
  );
  const tickets = balance('ticket', 0, POOL[0]);
  const stageLabel = text('', 20, { style: 'gold', maxWidth: 130, align: 0 }).at(BAR[0] / 2 + 14, 0);
  const progressBar = bar(BAR, 0, undefined, 'green');
  const awardLabel = text('', 20, { style: 'white', maxWidth: BAR[0] - 20 });
  const progress = group(BAR, progressBar, awardLabel, stageLabel);
  const needLabel = text('lottery_need', 21, { style: 'white', maxWidth: 520 });
  const showBtn = button('yellow', 'lottery_look', () => it.showFishAward(), [250, 74, 34]);
  const giftShop = button('blue', 'lottery_exchange', () => it.openGiftShopListener(), [170, 48, 21]).node;
  const odds = probability();
  const node = panel(
    'lottery_title',
    LARGE,
    [
      ...btnList.map(({ node: one }, i) => one.at(across(i), 186)),
      ...awardList.map(({ node: one }, i) => one.at(across(i), 70)),
      pill(FOOT, { radius: 24 }).at(0, -181),
      needLabel.at(0, -36),
      progress.at(0, -76),
      pool.at(-282, -152),
      tickets.at(-282, -214),
      showBtn.node.at(0, -181, { name: 'showBtn' }),
      odds.node.at(282, -150),
      giftShop.at(282, -212),
    ],
    () => it.onCloseClick(),
  );
  return {
    node,
    btnList,
    awardList,
    poolLabel,
    fishTicketLabel: tickets.label,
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
