/*
 * Builds the page of an activity: a line with the time above a list of tasks. The list makes its
 * rows from the `stage` prefab, where each row has a text, a progress bar, rewards and one control
 * for each of three states. The page passes its type on as a number, so one template can serve
 * many activities.
 */
import { Status } from '../../../../src/activities/ActivityPage';
import { actBase } from '../../../../src/activities/actBase';
import { actCellBase } from '../../../../src/activities/actCellBase';
import { prefab } from '../../../../src/engine/prefab';
import { aura, bar, button, glowing, group, icon, moving, pill, row, text } from '../../../../src/ui';
import { list } from '../../../../src/ui/lists/ListViewCtrl';
import { claimedMark, ROW_GAP, ROW_HEIGHT, rewardRow, taskRow } from '../../new_task_layer/taskPieces';

/** What a board has to keep free for a page, whose middle is its place. */
const PAGE = [702, 470] as const;
const ROW = [682, ROW_HEIGHT] as const;
const AWARDS = 5;
const WORDS = 236;

/**
 * This is the template of one row. It is handed to `list` as a prefab, and its taps go to the
 * actCellBase of that row.
 */
const stage = prefab(actCellBase, (it) => {
  const light = moving(aura(...ROW, 10), glowing(1.2));
  const desLabel = text('', 18, { style: 'ink', align: 0, maxWidth: WORDS });
  const bars = bar([WORDS, 19], 0, '');
  const rewards = rewardRow(AWARDS);
  // The three are keyed by Status and all placed at 268, so they overlap unless just the one for
  // the current state is shown. The claimed mark has no action.
  const btns = {
    [Status.claimed]: claimedMark(),
    [Status.ahead]: button('blue', 'common_go', () => it.jumpListener()).node,
    [Status.ready]: button('green', 'common_claim', () => it.getListener()).node,
  };
  // The bar is placed by its middle: -322 + 236 / 2 = -204, so its left edge is at -322, the same
  // x that the text above it is given.
  const { node } = taskRow(
    ROW,
    desLabel.at(-322, 16),
    bars.at(-322 + WORDS / 2, -16),
    rewards.node.at(64, 0, { scale: 0.9 }),
    ...Object.values(btns).map((one) => one.at(268, 0)),
  );
  return {
    node: group(ROW, light, node),
    light,
    btns,
    desLabel,
    bars,
    proLabel: bars.label!,
    items: rewards.propNodes,
  };
});

/** The same page for every type of activity; a type that needs more has a file of its own. */
export default (type: string) =>
  prefab(actBase, () => {
    const timeLabel = text('', 20, { style: 'gold', maxWidth: 420 });
    // At 400 high around -27 the list reaches from 173 down to -227. The time line above ends at
    // 185, which leaves a gap of 12.
    const scrolViewNode = list(stage, { size: [702, 400], itemHeight: ROW_HEIGHT, spacing: ROW_GAP });
    const time = group(
      [682, 46],
      pill([682, 46], { fill: 'rgba(72,74,206,.85)', line: '#8fe0ff', radius: 18 }),
      row(10, [icon('calendar', 32), timeLabel]),
    );
    // `type` comes as text from the file name, so "12" becomes 12 for activityType, while the
    // node's name keeps the text.
    return {
      node: group(PAGE, time.at(0, 208), scrolViewNode.at(0, -27)).place({ name: `act${type}` }),
      timeLabel,
      scrolViewNode,
      activityType: Number(type),
    };
  });
