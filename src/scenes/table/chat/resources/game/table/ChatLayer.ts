// The chat window of the table.

import grin from '@lobehub/fluent-emoji-3d/assets/1f600.webp';
import { prefab } from '#engine/prefab';
import { ChatLayer } from '#scenes/table/chat/ChatLayer';
import { ChatTextNode } from '#scenes/table/chat/ChatTextNode';
import { FACES } from '#scenes/table/seats/emojis';
import { button, face, field, group, icon, nothingYet, panel, pill, pressable, row, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { plateFace } from '#ui/surfaces';

const SIZE = [792, 500] as const;
const RECORD = [734, 318] as const;
const FACES_SIZE = [710, 92] as const;
const LINE = [712, 38] as const;
/**
 * Kept free on both sides of the text, so a message is at most 712 - 36 = 676 wide and its bubble
 * never outgrows the line.
 */
const INDENT = 18;

const chatLine = prefab(ChatTextNode, () => {
  const messageText = text('', 19, { align: 0, maxWidth: LINE[0] - INDENT * 2 });
  const bubble = pill([LINE[1], LINE[1]], { fill: '#1a58a4', line: '#4aa6ee', lineWidth: 1.5 });
  // With the anchor on the left edge, a change of width moves only the right end, and the bubble
  // stays under the start of the text.
  bubble.setAnchor(0, 0.5);
  // The width follows the label, as `updateItem` sets only text and colour: a text 100 wide gets a
  // bubble of 136.
  messageText.on('sizechange', () => {
    bubble.width = messageText.width + INDENT * 2;
  });
  const left = -LINE[0] / 2;
  return { node: group(LINE, bubble.at(left, 0), messageText.at(left + INDENT, 0)), messageText };
});

export default prefab(ChatLayer, (chat) => {
  // The list is 718 by 302, so a line of 712 fits. Lines repeat every 38 + 6 = 44.
  const chatRecordList = list(chatLine, { size: [RECORD[0] - 16, RECORD[1] - 16], itemHeight: LINE[1], spacing: 6 });
  const silence = nothingYet('chat', 'chat_silent');
  const chatRecordNode = group(
    RECORD,
    pill(RECORD, { fill: 'rgba(6,24,60,.6)', line: '#3f8fd6', radius: 18 }),
    silence,
    chatRecordList.at(0, 0),
  );
  // The place in `FACES` is the number handed to `faceClick`, so reordering that list changes what
  // a touch reports.
  const emojiNodes = FACES.map((picture, id) => {
    const plate = group([78, 74], face(plateFace(70)), icon(picture, 54).at(0, 1));
    return pressable(plate, () => chat.faceClick(id)).node;
  });
  const facesGround = pill(FACES_SIZE, { fill: '#0b3f7c', line: '#4aa6ee', radius: 18 }).blocks(); // touches don't go through to the messages below
  const allEmojiNode = group(FACES_SIZE, facesGround, row(8, emojiNodes)).place({ active: false });
  const chatContent = field(452, 'entersendinfo', { onReturn: () => chat.sendClick() });
  const faces = button('blue', '', () => chat.emojiBtnClick(), [74, 52]);
  faces.node.name = 'emojiBtn';
  faces.face.put(icon(grin, 36));
  const send = button('green', 'common_send', () => chat.sendClick(), [176, 52, 25]);
  send.node.name = 'sendBtn';
  // The faces come last to lie over the messages: they span y from -124 to -32, within the
  // record's -133 to 185.
  const items = [
    chatRecordNode.at(0, 26),
    chatContent.at(-142, -180),
    faces.at(134, -180),
    send.at(276, -180),
    allEmojiNode.at(0, -78),
  ];
  return {
    node: panel('chat_title', SIZE, items, () => chat.closeBtnClick()),
    chatRecordNode,
    chatRecordList,
    silence,
    chatContent,
    allEmojiNode,
    emojiNodes,
  };
});
