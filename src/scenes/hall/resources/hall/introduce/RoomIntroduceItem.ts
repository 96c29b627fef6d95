import { Node } from '../../../../../engine/node';
import { prefab } from '../../../../../engine/prefab';
import { Sprite } from '../../../../../engine/sprite';
import { button, face, group, pill, row, type Size, text } from '../../../../../ui';
import { wideList } from '../../../../../ui/lists/ListViewCtrlHorizontal';
import { type PageSlot, RoomIntroducePage } from '../../../introduce/RoomIntroducePage';
import { CARD, roomButton, slotFace } from '../../../roomCards';
import createBoss, { BOSS } from './RoomIntroduceNode';

export const PAGE: Size = [816, 448];
const WIDE = 498;
const SMALLER = 0.7;

/** A reward with its name. */
function slot(): PageSlot {
  const icon = new Sprite(undefined, [52, 52]);
  const name = text('', 14, { wrap: 98, align: 0.5 });
  name.setAnchor(0.5, 1);
  const ground = face(slotFace('open')).at(0, 18, { scale: 0.9 });
  return { node: group([94, 100], ground, icon.at(0, 18), name.at(0, -17)), icon, name };
}

const heading = (words: string) =>
  group([WIDE, 26], text(words, 20, { style: 'gold', align: 0 }).at(-WIDE / 2, 0), pill([WIDE, 3]).at(0, -16));

export default prefab(RoomIntroducePage, (page) => {
  const slots = Array.from({ length: 5 }, slot);
  const listNode = wideList(createBoss, {
    size: [WIDE, BOSS[1] + 20],
    itemWidget: BOSS[0],
    spacing: 8,
    rightNowLoad: true,
  });
  const introduceLabel = text('', 18, { wrap: WIDE, align: 0 });
  introduceLabel.setAnchor(0, 1);
  const rewards = row(
    4,
    slots.map(({ node }) => node),
  );
  rewards.setAnchor(0, 0.5);
  const cardNode = new Node();
  const makeCard = (room: number) => {
    const { node, card, needs } = roomButton(room);
    needs.scale = 1 / SMALLER;
    card.onClick = () => page.joinRoom();
    return node.place({ scale: SMALLER });
  };
  const left = -PAGE[0] / 2 + 16 + (CARD[0] * SMALLER) / 2;
  const right = PAGE[0] / 2 - WIDE / 2 - 6;
  const node = group(
    PAGE,
    cardNode.at(left, 46),
    button('yellow', 'room_enter', () => page.joinRoom(), [220, 64, 31]).at(left, -166),
    heading('room_rewardTitle').at(right, 204),
    rewards.at(right - WIDE / 2, 135),
    heading('room_bossTitle').at(right, 52),
    listNode.at(right, -38),
    heading('room_introTitle').at(right, -129),
    introduceLabel.at(right - WIDE / 2, -151),
  );
  return { node, introduceLabel, slots, listNode, cardNode, makeCard };
});
