import { prefab } from '#engine/prefab';
import { propOf } from '#resources/common/propPrefab';
import { button, group, LARGE, nothingYet, panel, row, rowGround, scroll, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { MailLayer } from '../../MailLayer';
import createMail, { ROW } from './MailItemNode';

const PAPER = [520, 468] as const;
const WIDTH = 476;
const LEFT = -WIDTH / 2;
/** The width that is left for attachments, beside the button. */
const GIFTS = 316;

/** A text of any length, which begins at the left. */
function written() {
  const label = text('', 18, { style: 'ink', wrap: WIDTH - 16, align: 0 });
  const sheet = group([WIDTH, 0], label.at(LEFT, 0));
  label.on('sizechange', () => {
    sheet.height = label.height;
  });
  return { label, sheet };
}

export default prefab(MailLayer, (mails) => {
  const mailList = list(createMail, { size: [ROW[0] + 24, 400], itemHeight: ROW[1], spacing: 5 });
  const countLabel = text('', 17, { style: 'white' });
  const titleLabel = text('', 26, { style: 'ink', align: 0, maxWidth: WIDTH }).at(LEFT, 204);
  const headLabel = text('', 18, { style: 'ink', align: 0, maxWidth: WIDTH }).at(LEFT, 172);
  const { label: bodyLabel, sheet } = written();
  const pane = scroll([WIDTH, 280], sheet).at(0, 14);
  const senderLabel = text('', 17, { style: 'ink', align: 1, maxWidth: 220 }).at(WIDTH / 2, -14);
  const timeLabel = text('', 15, { style: 'ink', align: 0 }).at(LEFT, -14);
  timeLabel.opacity = 170;
  const signature = pane.put(group([WIDTH, 0], senderLabel, timeLabel));
  const attachmentRow = row(10);
  attachmentRow.on('sizechange', () => {
    attachmentRow.scale = Math.min(1, GIFTS / attachmentRow.width);
  });
  attachmentRow.setAnchor(0, 0.5);
  const attachmentNode = group(PAPER, attachmentRow.at(LEFT, -152));
  const deleteBtn = button('red', 'common_delete', () => mails.deleteClick(), 'middle').at(0, -196);
  const claimBtn = button('green', 'mail_claim', () => mails.claimClick(), [150, 56, 28]).at(WIDTH / 2 - 75, -178);
  const letter = group(PAPER, rowGround(PAPER, 'open'), titleLabel, headLabel, pane);
  const haveMailNode = group(
    LARGE,
    mailList.at(-262, 18),
    countLabel.at(-262, -196),
    button('red', 'mail_deleteAll', () => mails.deleteAllClick(), [146, 44, 20]).at(-340, -232),
    button('green', 'common_claimAll', () => mails.claimAllClick(), [146, 44, 20]).at(-184, -232),
    letter.add(attachmentNode, deleteBtn, claimBtn).at(160, -16),
  );
  const emptyNode = nothingYet('letter', 'mail_empty');
  emptyNode.active = haveMailNode.active = false;
  return {
    node: panel('mail_title', LARGE, [haveMailNode, emptyNode], () => mails.closeBtnClick()),
    haveMailNode,
    emptyNode,
    countLabel,
    mailList,
    titleLabel,
    headLabel,
    bodyLabel,
    senderLabel,
    timeLabel,
    letterPane: pane.scroller,
    signature,
    attachmentNode,
    attachmentRow,
    attachmentPrefab: propOf(0.95, false),
    deleteBtn,
    claimBtn,
  };
});
