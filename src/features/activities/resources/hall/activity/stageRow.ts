import { prefab } from '#engine/prefab';
import { claimedMark, ROW_HEIGHT, rewardRow, taskRow } from '#features/tasks/resources/hall/new_task_layer/taskPieces';
import { aura, bar, button, glowing, group, moving, type Size, text } from '#ui';
import { ActCellBase } from '../../../ActCellBase';
import { Status } from '../../../status';

const AWARDS = 5;
const WORDS = 236;
const LEFT = -322;

/** The row of one stage; what stands in a high one is larger, too. */
export const stageRow = (height = ROW_HEIGHT) =>
  prefab(ActCellBase, (it) => {
    const row: Size = [682, height];
    const isHigh = height > ROW_HEIGHT;
    const scale = isHigh ? 1.15 : 1;
    const width = WORDS * scale;
    const light = moving(aura(...row, 10), glowing(1.2));
    const desLabel = text('', 18 * scale, { style: 'ink', align: 0, maxWidth: width + 40 });
    const bars = bar([width, 19 * scale], 0, '');
    const rewards = rewardRow(AWARDS);
    const buttonSize = isHigh ? ([134, 56, 27] as const) : 'small';
    const btns = {
      [Status.claimed]: claimedMark(),
      [Status.ahead]: button('blue', 'common_go', () => it.jumpListener(), buttonSize).node,
      [Status.ready]: button('green', 'common_claim', () => it.getListener(), buttonSize).node,
    };
    const { node } = taskRow(
      row,
      desLabel.at(LEFT, 16 * scale),
      bars.at(LEFT + width / 2, -16 * scale),
      rewards.node.at(isHigh ? 76 : 64, 0, { scale }),
      ...Object.values(btns).map((one) => one.at(isHigh ? 260 : 268, 0)),
    );
    return {
      node: group(row, light, node),
      light,
      btns,
      desLabel,
      bars,
      proLabel: bars.label!,
      items: rewards.propNodes,
    };
  });
