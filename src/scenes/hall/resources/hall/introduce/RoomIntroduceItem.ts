// A page of the introductions: what can be won in one room.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { type PageSlot, RoomIntroducePage } from '#scenes/hall/introduce/RoomIntroducePage';
import { roomButton, slotFace } from '#scenes/hall/roomCards';
import { button, face, group, pill, row, type Size, styled, text } from '#ui';
import { wideList } from '#ui/lists/ListViewCtrlHorizontal';
import createBoss, { BOSS } from './RoomIntroduceNode';

export const PAGE: Size = [816, 448];
/** The width of the right part, with the rewards and the great fish. */
const PRIZES = 506;
/** The width of the left part, with the room's card and what is said about it. */
const ABOUT = 272;
/** How large the card is here, compared with the lists of rooms. */
const CARD_SCALE = 0.54;
/** The style of the rewards' names; one of two words takes two lines. */
const NAME = { ...styled('white', 18), lineHeight: 1 };
const INTRODUCTION = { ...styled('white', 18), lineHeight: 1.15 };

/** A reward with its name. */
function slot(): PageSlot {
  const icon = new Sprite(undefined, [58, 58]);
  const name = text('', 18, { style: NAME, wrap: 96, align: 0.5 });
  name.setAnchor(0.5, 1);
  const ground = face(slotFace('open')).at(0, 22);
  return { node: group([92, 120], ground, icon.at(0, 22), name.at(0, -19)), icon, name };
}

const heading = (words: string, width: number) =>
  group([width, 26], text(words, 21, { style: 'gold', align: 0 }).at(-width / 2, 0), pill([width, 3]).at(0, -17));

export default prefab(RoomIntroducePage, (page) => {
  const slots = Array.from({ length: 5 }, slot);
  const listNode = wideList(createBoss, {
    size: [PRIZES, BOSS[1] + 20],
    itemWidget: BOSS[0],
    spacing: 8,
    rightNowLoad: true,
  });
  const introduceLabel = text('', 18, { style: INTRODUCTION, wrap: ABOUT, align: 0 });
  introduceLabel.setAnchor(0, 1);
  const rewards = row(
    12,
    slots.map(({ node }) => node),
  );
  const cardNode = new Node();
  const makeCard = (room: number) => {
    const { node, card, needs } = roomButton(room);
    needs.at(0, needs.y - 12, { scale: 1 / CARD_SCALE }); // on the edge, clear of the title
    card.onClick = () => page.joinRoom();
    return node.place({ scale: CARD_SCALE });
  };
  const left = -PAGE[0] / 2 + 10 + ABOUT / 2;
  const right = PAGE[0] / 2 - PRIZES / 2 - 2;
  const node = group(
    PAGE,
    cardNode.at(left, 104),
    heading('room_introTitle', ABOUT).at(left, -49),
    introduceLabel.at(left - ABOUT / 2, -71),
    button('yellow', 'room_enter', () => page.joinRoom(), [220, 54, 28]).at(left, -190),
    heading('room_rewardTitle', PRIZES).at(right, 204),
    rewards.at(right, 118),
    heading('room_bossTitle', PRIZES).at(right, 28),
    listNode.at(right, -92),
  );
  return { node, introduceLabel, slots, listNode, cardNode, makeCard };
});
