/*
 * Builds one row of the reward list; the component's show fills in the words, the picture and the
 * state.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { button, group, icon, rowGround, text } from '#ui';
import { RedBagNode } from '../../../RedBagNode';

/**
 * The list also takes its width from this.
 */
export const ROW = [690, 78] as const;

export default prefab(RedBagNode, (it) => {
  const readyNode = rowGround(ROW, 'ready');
  const descLabel = text('', 21, { style: 'ink', align: 0, maxWidth: 300 });
  const awardSprite = new Sprite(undefined, [56, 56]);
  const awardCount = text('', 24, { style: 'gold', align: 0, maxWidth: 90 });
  const receivedNode = button('green', 'common_claim', () => it.click(), [126, 50, 24]);
  // The ready ground lies over the done one, so hiding it is enough to change the look of the row.
  const node = group(
    ROW,
    rowGround(ROW, 'done'),
    readyNode,
    icon('envelope', 54).at(-302, 0),
    descLabel.at(-262, 0),
    awardSprite.at(82, 0),
    awardCount.at(116, 0),
    receivedNode.node.at(264, 0),
  );
  return { node, readyNode, descLabel, awardSprite, awardCount, receivedNode };
});
