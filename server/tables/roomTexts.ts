// What the lobby tells about the rooms, and the tips that are read while one loads.

import { livesIn, rangeIn } from '#core/fish/fishOfRooms';
import { SCRIPTED } from '#core/fish/species';
import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import zh from '#resources/lang/zh';
import { called } from '../core/translate';

/** All texts. */
export interface RoomPresentRow {
  Show: '0' | '1';
  RoomID: string;
  /** Item, frame (0 plain, 1 golden), corner (0 none, 1 rare, 2 only here), joined by "-"; the entries by ",". */
  Items: string;
  /** Fish, tag (0 none), how the multiple is written (0 "up to", 1 as it is, 2 not at all), the multiple, joined likewise. */
  FishTypePic: string;
  Text: string;
}

// frames and corners of items
const PLAIN = [0, 0] as const;
const GOLDEN = [1, 0] as const;
const RARE = [1, 1] as const;
const ONLY_HERE = [1, 2] as const;

// tags over the pictures of fish
const NONE = 0;
const HOT = 1;
// how the multiple is written
const UP_TO = 0;
const EXACTLY = 1;
/** Not at all: who pays 1 has a prize with rules of its own. */
const OTHERWISE = 2;

type Reward = readonly [item: number, look: readonly [frame: number, corner: number]];

function fishEntry(type: number, room: number, tag: number) {
  const [least, most] = rangeIn(type, room);
  const how = least < most ? UP_TO : EXACTLY;
  return [type, tag, most > 1 ? how : OTHERWISE, most].join('-');
}

/** The first fish has the tag. Bosses that nobody has given a place in the list of their room stand at its end. */
function present(room: number, rewards: readonly Reward[], named: readonly number[]): RoomPresentRow {
  const others = SCRIPTED.filter(({ type, comes }) => !comes && !named.includes(type)).map(({ type }) => type);
  const living = [...named, ...others].filter((type) => livesIn(type, room));
  return {
    Show: '1',
    RoomID: String(room),
    Items: rewards.map(([item, look]) => [item, ...look].join('-')).join(),
    FishTypePic: living.map((type, i) => fishEntry(type, room, i ? NONE : HOT)).join(),
    Text: called(`roomDes_${room}`),
  };
}

/**
 * `room_present_conf.csv`. The strip under a room shows three rewards, and a button for the introduction, which shows all four:
 * a fifth would take its place.
 */
export const ROOM_PRESENTS: readonly RoomPresentRow[] = [
  present(
    GameTypeId.novice,
    [
      [ITEM.gold, PLAIN],
      [ITEM.diamond, PLAIN],
      [ITEM.ticket, RARE],
      [ITEM.bronzeWarhead, GOLDEN],
    ],
    [
      25, // treasure bowl
      26, // octopus captain
      16, // octopus king
      203, // golden dragon
      204, // ticket fish
    ],
  ),
  present(
    GameTypeId.treasure,
    [
      [ITEM.ticket, RARE],
      [ITEM.silverWarhead, GOLDEN],
      [ITEM.redCrystal, PLAIN],
      [ITEM.diamond, PLAIN],
    ],
    [
      29, // pirate ship
      44, // treasure furnace
      65, // unicorn
      14, // mermaid
      40, // croc king
      30, // whale king
      58, // crab king
    ],
  ),
  present(
    GameTypeId.dragonPalace,
    [
      [ITEM.goldWarhead, RARE],
      [ITEM.ticket, GOLDEN],
      [ITEM.blueCrystal, PLAIN],
      [ITEM.yellowCrystal, PLAIN],
    ],
    [
      17, // dragon king
      29, // pirate ship
      44, // treasure furnace
      65, // unicorn
      43, // prawn marshal
      14, // mermaid
      42, // turtle lord
    ],
  ),
  present(
    GameTypeId.abyss,
    [
      [ITEM.platinumWarhead, RARE],
      [ITEM.goldWarhead, GOLDEN],
      [ITEM.greenCrystal, PLAIN],
      [ITEM.spirit, PLAIN],
    ],
    [
      80, // sea god
      3, // piranha boss
      44, // treasure furnace
      65, // unicorn
      43, // prawn marshal
      14, // mermaid
      41, // abyss shark
      42, // turtle lord
      77, // abyss crab
    ],
  ),
  present(
    GameTypeId.energy,
    [
      [ITEM.magicStone, ONLY_HERE],
      [ITEM.spirit, RARE],
      [ITEM.diamondWarhead, GOLDEN],
      [ITEM.platinumWarhead, GOLDEN],
    ],
    [
      804, // Egyptian queen
      803, // snake king
      805, // master thief
      25, // treasure bowl
      26, // octopus captain
      16, // octopus king
    ],
  ),
  present(
    GameTypeId.glacier,
    [
      [ITEM.points, ONLY_HERE],
      [ITEM.diamondWarhead, RARE],
      [ITEM.platinumWarhead, GOLDEN],
      [ITEM.ticket, GOLDEN],
    ],
    [
      807, // snowman
      806, // thunder bear
      205, // totem guard
      206, // drill fighter
    ],
  ),
  present(
    GameTypeId.tribalWar,
    [
      [ITEM.supremeWarhead, ONLY_HERE],
      [ITEM.diamondWarhead, RARE],
      [ITEM.platinumWarhead, GOLDEN],
      [ITEM.goldWarhead, GOLDEN],
    ],
    [
      809, // tribal chief
      808, // orangutan
      208, // big flower fish
      207, // flower fish
      209, // goblin
    ],
  ),
];

export interface RoomTipRow {
  /** 0: every room. */
  room: number;
  text: string;
  show: number;
}

/** `room_tips.csv` */
export const ROOM_TIPS: readonly RoomTipRow[] = Object.keys(zh)
  .map((key) => /^tip_(?:room(\d+)|\d+)$/.exec(key))
  .filter((tip) => !!tip)
  .map(([key, room = 0]) => ({ room: Number(room), text: called(key), show: 1 }));
