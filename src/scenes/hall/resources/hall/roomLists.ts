// Builds the middle of the hall: the cards for the kinds of rooms, and the two lists of rooms.

import { GameTypeId } from '#core/player/room';
import { redMark } from '#core/redMarks/RedPointNode';
import { Node, nodeOf } from '#engine/node';
import { prefab } from '#engine/prefab';
import { marksOf } from '#features/arena/contestKinds';
import { group, roomCard } from '#ui';
import { BombBtn } from '../../BombBtn';
import { questionMark } from '../../barPieces';
import { openFromHall } from '../../hallButtons';
import { RoomBtn } from '../../RoomBtn';
import { RoomBtn2 } from '../../RoomBtn2';
import { rewardStrip, roomButton } from '../../roomCards';

/** Between two cards, side by side or one above the other. */
const GAP = 15;
/** What each column takes of the width. The last one has two small cards. */
const COLUMNS = { classic: 0.37, tribe: 0.31, small: 0.32 };

const { novice, treasure, dragonPalace, abyss, glacier, tribalWar } = GameTypeId;
/**
 * The order here becomes the order of `btnArr` in the carousel.
 */
const CLASSIC_ROOMS = [novice, treasure, dragonPalace, abyss];
const TRIBE_ROOMS = [glacier, tribalWar];

/**
 * The builder is handed over as `cardsOf` beside the finished cards, so the same layout can be
 * worked out for another width and height.
 */
export const kinds = prefab(RoomBtn, (rooms) => {
  // Positions are measured from the middle of the area. With a width of 1030, the gaps leave 1000,
  // so the columns are 370, 310 and 320 wide and their centres lie at -330, 25 and 355.
  const cardsOf = (width: number, height: number) => {
    const half = (height - GAP) / 2;
    // Each width is rounded on its own, so the three may miss the full width by a pixel. The small
    // column is placed from the right edge, so the difference falls into the gap before it and not
    // outside the area.
    const widthOf = (column: keyof typeof COLUMNS) => Math.round((width - GAP * 2) * COLUMNS[column]);
    const classicWidth = widthOf('classic');
    const tribeWidth = widthOf('tribe');
    const smallWidth = widthOf('small');
    const classic = roomCard('classic', [classicWidth, height], 'hall_classic', 'hall_classicDes', () =>
      rooms.gameBtnClick(),
    );
    const tribe = roomCard('tribe', [tribeWidth, height], 'hall_tribe', 'hall_tribeDes', () => rooms.arenaBtnClick());
    const hunt = roomCard('hunt', [smallWidth, half], 'hall_treasure', '', () => rooms.treasureHuntClick());
    const contest = roomCard('contest', [smallWidth, half], 'hall_bigAward', '', () => openFromHall('bigAwardMatch'));
    const question = questionMark(() => rooms.treasureHuntIntroduceClick());
    // This sits 28 inside the top left corner: on a card of 320 by 200 that is (-132, 72).
    hunt.node.put(question).at(28 - smallWidth / 2, half / 2 - 28, { name: 'room_introduce' });
    contest.node.put(redMark(marksOf()).at(smallWidth / 2 - 14, half / 2 - 14));
    // The distance of each small card's centre from the middle line. For a height of 415, `half`
    // is 200 and `aside` is 107.5, so the cards end 7.5 above and below the middle, which leaves
    // the gap of 15.
    const aside = (half + GAP) / 2;
    const [left, right] = [-width / 2, width / 2];
    return [
      classic.at(left + classicWidth / 2, 0, { name: 'classicBtn' }),
      tribe.at(left + classicWidth + GAP + tribeWidth / 2, 0, { name: 'tribeBtn' }),
      hunt.at(right - smallWidth / 2, aside, { name: 'treasureHuntBtn' }),
      contest.at(right - smallWidth / 2, -aside, { name: 'bigAwardBtn' }),
    ].map(nodeOf);
  };
  const cards = new Node().add(...cardsOf(...rooms.size));
  return { node: new Node().place({ name: 'roomBtn' }).add(cards), cards, cardsOf };
});

export const carousel = prefab(RoomBtn2, () => {
  // With `true`, each card also gets the button for the list of tables; the tribe rooms below are
  // built without it. No positions are set here.
  const btnArr = CLASSIC_ROOMS.map((room) => roomButton(room, true));
  const propLayout = rewardStrip();
  const node = group([1136, 480], ...btnArr, propLayout.at(5, -268, { z: 6 })).place({ name: 'roomBtn2' });
  return { node, btnArr, propLayout };
});

export const tribeRooms = prefab(BombBtn, () => {
  const rooms = TRIBE_ROOMS.map((room) => roomButton(room));
  // One strip for each room, matched by index: `propLayouts[i]` belongs to `rooms[i]`.
  const propLayouts = rooms.map(() => rewardStrip());
  const node = new Node().place({ name: 'bombBtn' });
  rooms.forEach((room, i) => {
    // Gives -225 and 225, which is centred only for two rooms. A third would need another start.
    const x = i * 450 - 225;
    node.add(room.at(x, -14, { scale: 0.95 }), propLayouts[i]!.at(x, -268));
  });
  return { node, rooms, propLayouts };
});
