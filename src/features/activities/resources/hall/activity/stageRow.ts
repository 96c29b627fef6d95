/*
 * Builds a row for one stage of an activity, in a normal or a high version, and returns the pieces
 * that ActCellBase fills in. The row starts without content: updateItem sets the texts, the
 * progress and the rewards, and chooses which button is seen.
 */
import { Status } from '#core/base/status';
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { claimedMark, ROW_HEIGHT, taskRow } from '#features/tasks/resources/hall/new_task_layer/taskPieces';
import { aura, bar, button, clip, glow, glowing, group, moving, popOut, row, type Size, text } from '#ui';
import { ActCellBase } from '../../../ActCellBase';

const WORDS = 236;
const LEFT = -322;

/** The row of one stage; what stands in a high one is larger, too. */
export const stageRow = (height = ROW_HEIGHT) =>
  prefab(ActCellBase, (it) => {
    const size: Size = [682, height];
    const isHigh = height > ROW_HEIGHT;
    const scale = isHigh ? 1.15 : 1;
    const width = WORDS * scale;
    const light = moving(aura(...size, 10), glowing(1.2));
    const desLabel = text('', 18 * scale, { style: 'ink', align: 0, maxWidth: width + 40 });
    const bars = bar([width, 19 * scale], 0, '');
    const items = row(0);
    // Invisible until animNode plays the clip on a row that has just been claimed.
    const flash = glow(90).place({ opacity: 0 });
    const animNode = flash.addComponent(new Animation({ flash: clip(popOut(0.5)) }));
    const buttonSize = isHigh ? ([134, 56, 27] as const) : 'small';
    // The listeners are read at the moment of the click, because updateItem replaces them whenever
    // the row gets another stage.
    const btns = {
      [Status.claimed]: claimedMark(),
      [Status.ahead]: button('blue', 'common_go', () => it.jumpListener(), buttonSize).node,
      [Status.ready]: button('green', 'common_claim', () => it.getListener(), buttonSize).node,
    };
    // The bar is placed by its middle, so half its width is added to align its left end with the
    // label: in a high row, 236 * 1.15 = 271.4 wide, with the middle at -186.3. The three buttons
    // share one spot, as only the one for the current status is active.
    const { node } = taskRow(
      size,
      desLabel.at(LEFT, 16 * scale),
      bars.at(LEFT + width / 2, -16 * scale),
      group([0, 0], items).at(isHigh ? 76 : 64, 0, { scale }),
      ...Object.values(btns).map((one) => one.at(isHigh ? 260 : 268, 0)),
      flash.at(isHigh ? 260 : 268, 0),
    );
    return {
      node: group(size, light, node),
      light,
      btns,
      desLabel,
      bars,
      proLabel: bars.label!,
      items,
      animNode,
    };
  });
