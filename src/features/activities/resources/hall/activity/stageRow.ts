import { prefab } from '../../../../../engine/prefab';
import { aura, bar, button, glowing, group, moving, text } from '../../../../../ui';
import {
  claimedMark,
  ROW_HEIGHT,
  rewardRow,
  taskRow,
} from '../../../../tasks/resources/hall/new_task_layer/taskPieces';
import { ActCellBase } from '../../../ActCellBase';
import { Status } from '../../../ActivityPage';

const ROW = [682, ROW_HEIGHT] as const;
const AWARDS = 5;
const WORDS = 236;

/** The row of one stage. */
export default prefab(ActCellBase, (it) => {
  const light = moving(aura(...ROW, 10), glowing(1.2));
  const desLabel = text('', 18, { style: 'ink', align: 0, maxWidth: WORDS + 40 });
  const bars = bar([WORDS, 19], 0, '');
  const rewards = rewardRow(AWARDS);
  const btns = {
    [Status.claimed]: claimedMark(),
    [Status.ahead]: button('blue', 'common_go', () => it.jumpListener()).node,
    [Status.ready]: button('green', 'common_claim', () => it.getListener()).node,
  };
  const { node } = taskRow(
    ROW,
    desLabel.at(-322, 16),
    bars.at(-322 + WORDS / 2, -16),
    rewards.node.at(64, 0),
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
