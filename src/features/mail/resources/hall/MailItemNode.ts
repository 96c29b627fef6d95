import { prefab } from '#engine/prefab';
import { group, icon, markDot, pill, pressable, rowGround, type Size, text } from '#ui';
import { MailItemNode } from '../../MailItemNode';

export const ROW: Size = [304, 80];

/** The colours of mails from the system, from events and from friends. */
const COLOURS = [0x1e86e0, 0xf0801a, 0x2fae3a];
/** The envelope of a mail that has been read is darker. */
const READ = 0xcfcfd8;

function envelope(tint: number, holds: boolean) {
  const letter = icon('letter', 54);
  letter.tint = tint;
  return group([60, 60], letter, ...(holds ? [icon('freeRewards', 34).at(18, -14)] : []));
}

export default prefab(MailItemNode, (it) => {
  const normalNode = rowGround(ROW, 'open');
  const selectedNode = rowGround(ROW, 'ready');
  const mailStatus = [false, true].flatMap((holds) => [envelope(0xffffff, holds), envelope(READ, holds)]);
  const redNode = markDot().at(-92, 26);
  const mailTitle = text('', 19, { style: 'ink', align: 0, maxWidth: 206 }).at(-76, 15);
  const mailTypeBg = pill([130, 22], { fill: '#ffffff', line: '#ffffff' }).at(-11, -17);
  const mailType = text('mailTypeSF1', 14, { maxWidth: 120 }).at(-11, -17);
  const leftTime = text('', 14, { style: 'ink', align: 1, maxWidth: 74 }).at(134, -17);
  const looks = [normalNode, selectedNode, ...mailStatus.map((status) => status.at(-113, 0))];
  const node = group(ROW, ...looks, redNode, mailTitle, mailTypeBg, mailType, leftTime);
  return {
    node,
    itemBg: pressable(node, () => it.click()),
    normalNode,
    selectedNode,
    mailStatus,
    redNode,
    mailTitle,
    leftTime,
    mailType,
    mailTypeBg,
    mailTypeColours: COLOURS,
  };
});
