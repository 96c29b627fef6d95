/*
 * Builds the page of earned rewards with an empty list. The component makes the rows with the
 * rowPrefab handed over here and puts them into layoutNode.
 */
import { prefab } from '#engine/prefab';
import { button, column, nothingYet, panel, scroll, text, wordsOf } from '#ui';
import { DAILY_CATCH } from '../../../inviteCode';
import { RedBagCodeReceiveLayer } from '../../../RedBagCodeReceiveLayer';
import rowPrefab, { ROW } from './RedBagNode';

const SIZE = [760, 520] as const;

export default prefab(RedBagCodeReceiveLayer, (it) => {
  const layoutNode = column(10);
  layoutNode.padding = 12;
  // 690 for a row and 12 of padding on either side make 714.
  const listNode = scroll([ROW[0] + 24, 350], layoutNode);
  const emptyNode = nothingYet('envelope', 'redBag_empty');
  // Both stay hidden until the answer tells which one to show.
  emptyNode.active = listNode.active = false;
  const share = button('green', 'redBag_share', () => it.shareClick(), [190, 54, 23]);
  const note = text(wordsOf('invite_note', [DAILY_CATCH]), 17, { colour: '#bfeaff', wrap: 480, align: 0 });
  return {
    node: panel(
      'redBag_rewards',
      SIZE,
      [listNode.at(0, 28), emptyNode.at(0, 28), note.at(-342, -200), share.node.at(248, -200)],
      () => it.closeBtnClick(),
    ),
    listNode,
    layoutNode,
    emptyNode,
    rowPrefab,
  };
});
