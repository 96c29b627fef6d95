/*
 * Builds the chat window: the record of messages on the left, things to say with one tap on the
 * right, and the line for typing below. Each control only calls a method of ChatLayer, which gets
 * the nodes back to fill and to switch. Phrases and faces share the right side, and the phrases
 * are in front at first.
 */
import grin from '@lobehub/fluent-emoji-3d/assets/1f600.webp';
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { FACES } from '../../../../table/seats/emojis';
import {
  button,
  column,
  face,
  field,
  grid,
  group,
  icon,
  panel,
  pill,
  pressable,
  rowGround,
  scroll,
  text,
  wordsOf,
} from '../../../../ui';
import { list } from '../../../../ui/lists/ListViewCtrl';
import { plateFace } from '../../../../ui/surfaces';
import { ChatLayer } from '../../../ChatLayer';
import { ChatTextNode } from '../../../ChatTextNode';

const SIZE = [792, 500] as const;
const RECORD = [452, 318] as const;
const SIDE = [270, 318] as const;
const LINE = [430, 30] as const;
const PHRASE = [252, 46] as const;

const PHRASES = [
  'chat_phrase1',
  'chat_phrase2',
  'chat_phrase3',
  'chat_phrase4',
  'chat_phrase5',
  'chat_phrase6',
  'chat_phrase7',
];

/**
 * The label hangs by its left edge at -215 and may be 430 wide, so a long message keeps within its
 * row.
 */
const chatLine = prefab(ChatTextNode, () => {
  const messageText = text('', 18, { align: 0, maxWidth: LINE[0] }).at(-LINE[0] / 2, 0);
  return { node: group(LINE, messageText), messageText };
});

/** Something to say with one tap. */
const phrase = (key: string, say: (words: string) => void) =>
  pressable(group(PHRASE, rowGround(PHRASE), text(key, 18, { style: 'ink', maxWidth: PHRASE[0] - 24 })), () =>
    say(wordsOf(key)),
  );

export default prefab(ChatLayer, (chat) => {
  // The list is 16 smaller than its frame each way, 436 by 302, so that rows do not touch the
  // border. A row takes 30 and a gap of 2; keep itemHeight equal to the height of LINE.
  const chatRecordSV = list(chatLine, { size: [RECORD[0] - 16, RECORD[1] - 16], itemHeight: LINE[1], spacing: 2 });
  const silentLabel = text('chat_silent', 19, { colour: '#74b7ca', wrap: 380 });
  const chatRecordNode = group(
    RECORD,
    pill(RECORD, { fill: 'rgba(6,24,60,.6)', line: '#3f8fd6', radius: 18 }),
    silentLabel,
    chatRecordSV.at(0, 0),
  );
  // A phrase is turned into words at the tap, so say gets the finished text and not the key.
  const phrases = column(
    6,
    PHRASES.map((key) => phrase(key, (words) => chat.say(words))),
  );
  const phrasesNode = scroll(SIDE, phrases);
  // The place in FACES is the id that faceClick gets, so another order there would change what
  // each face stands for.
  const emojiNodes = FACES.map((picture, id) => {
    const plate = group([78, 74], face(plateFace(70)), icon(picture, 54).at(0, 1));
    return pressable(plate, () => chat.faceClick(id)).node;
  });
  // Hidden at first, because it lies on the same spot as phrasesNode.
  const allEmojiNode = group(SIDE, grid(3, [8, 12], emojiNodes)).place({ active: false });
  // The return key and the send button both end in sendClick, so they cannot drift apart.
  const chatContent = field(RECORD[0], 'entersendinfo', { onReturn: () => chat.sendClick() });
  // Made without words, since the picture of a face is put on it afterwards.
  const faces = button('blue', '', () => chat.emojiBtnClick(), [74, 52]);
  faces.node.name = 'emojiBtn';
  faces.face.put(icon(grin, 36));
  const send = button('green', 'common_send', () => chat.sendClick(), [176, 52, 25]);
  send.node.name = 'sendBtn';
  const items = [
    chatRecordNode.at(-142, 26),
    new Node().add(phrasesNode, allEmojiNode).at(232, 26),
    chatContent.at(-142, -180),
    faces.at(134, -180),
    send.at(276, -180),
  ];
  return {
    node: panel('chat_title', SIZE, items, () => chat.closeClick()),
    chatRecordNode,
    chatRecordSV,
    silentLabel,
    chatContent,
    allEmojiNode,
    phrasesNode,
    emojiNodes,
  };
});
