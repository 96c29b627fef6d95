/*
 * Builds one row of the list of safe boxes: time, items, code, and the controls that fit the box's
 * status. The nodes are returned under the names that the component reads, and its `updateItem`
 * fills them for each record, so the texts start empty here.
 */
import { prefab } from '#engine/prefab';
import { button, group, pill, row, rowGround, type Size, text } from '#ui';
import { RecordNode } from '../../../safeBox/RecordNode';
import { goodsCell } from './pieces';

/**
 * The list of records takes its item size from this too.
 */
export const ROW: Size = [880, 80];
/**
 * Both `storedNode` and `fetchedNode` sit at this x, as a row shows at most one of them.
 */
const RIGHT = 328;
const BUBBLE: Size = [330, 70];

export default prefab(RecordNode, (it) => {
  const timeLabel = text('', 17, { style: 'ink', maxWidth: 104 });
  const layout = row(6);
  const codeLabel = text('', 21, { style: 'ink', maxWidth: 170 });
  const copy = button('blue', 'common_copy', () => it.copyBtnClick(), [84, 46, 19]);
  const takeBack = button('green', 'safeBox_takeBack', () => it.takeBackPropBtnClick(), [110, 46, 19]);
  takeBack.node.name = 'takeBackBtn';
  const storedNode = row(8, [copy, takeBack]);
  const details = button('blue', 'safeBox_details', () => it.checkBtnClick(), [96, 46, 19]);
  details.node.name = 'detailsBtn';
  const fetchedNode = row(8, [text('safeBox_fetched', 17, { style: 'ink', maxWidth: 100 }), details]);
  const tokenTimeLabel = text('', 16, { maxWidth: 300 });
  const tokenIdLabel = text('', 16, { maxWidth: 300 });
  // The bubble with the time and ID of whoever fetched the box; it stays hidden until
  // `checkBtnClick` activates it.
  const tokenNode = group(
    BUBBLE,
    pill(BUBBLE, { fill: 'rgba(6,33,74,.97)', line: '#ffd764', radius: 18 }),
    tokenTimeLabel.at(0, 14),
    tokenIdLabel.at(0, -14),
  );
  const ground = rowGround(ROW);
  const node = group(
    ROW,
    ground,
    timeLabel.at(-376, 0),
    layout.at(-126, 0),
    codeLabel.at(132, 0),
    storedNode.at(RIGHT, 0),
    fetchedNode.at(RIGHT, 0),
    tokenNode.at(70, 0, { active: false }),
  );
  return {
    node,
    ground,
    timeLabel,
    layout,
    goodsPrefab: goodsCell(66, false),
    codeLabel,
    storedNode,
    fetchedNode,
    tokenNode,
    tokenTimeLabel,
    tokenIdLabel,
  };
});
