// What the lobby tells about the rooms, and the tips that are read while one loads.

import { livesIn, rangeIn } from '#core/fish/fishOfRooms';
import { isKnown } from '#core/fish/looks';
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
/** Fish whose picture shows no multiple, since their prize has rules of its own. */
const OTHERWISE = [NONE, 2, 0] as const;

type Reward = readonly [item: number, look: readonly [frame: number, corner: number]];
type Boss = readonly [fish: number, tag: number, how: number, multiple: number];

/** Bosses that nobody has given a place in the list of their room stand at its end. */
const others = (room: number, named: readonly Boss[]) =>
  SCRIPTED.filter(({ type, comes }) => !comes && livesIn(type, room) && !named.some(([fish]) => fish === type)).map(
    ({ type }): Boss => {
      const [least, most] = rangeIn(type, room);
      return [type, NONE, least < most ? UP_TO : EXACTLY, most];
    },
  );

const present = (room: number, rewards: readonly Reward[], bosses: readonly Boss[]): RoomPresentRow => ({
  Show: '1',
  RoomID: String(room),
  Items: rewards.map(([item, look]) => [item, ...look].join('-')).join(),
  FishTypePic: [...bosses, ...others(room, bosses)]
    .filter(([fish]) => isKnown(fish))
    .map((boss) => boss.join('-'))
    .join(),
  Text: called(`roomDes_${room}`),
});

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
      [25, HOT, UP_TO, 500], // treasure bowl
      [26, NONE, UP_TO, 500], // captain octopus
      [16, NONE, EXACTLY, 300], // octopus king
      [203, NONE, EXACTLY, 250], // golden dragon
      [204, ...OTHERWISE], // ticket fish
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
      [29, HOT, EXACTLY, 5000], // pirate ship
      [44, NONE, UP_TO, 1000], // treasure furnace
      [65, NONE, UP_TO, 1000], // unicorn
      [14, NONE, UP_TO, 800], // mermaid
      [40, NONE, EXACTLY, 600], // croc king
      [30, NONE, EXACTLY, 600], // whale king
      [58, NONE, EXACTLY, 400], // crab king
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
      [17, HOT, UP_TO, 5000], // dragon king
      [29, NONE, EXACTLY, 5000], // pirate ship
      [44, NONE, UP_TO, 1000], // treasure furnace
      [65, NONE, UP_TO, 1000], // unicorn
      [43, NONE, EXACTLY, 800], // marshal prawn
      [14, NONE, UP_TO, 800], // mermaid
      [42, NONE, EXACTLY, 600], // lord turtle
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
      [80, HOT, EXACTLY, 20_000], // sea god
      [3, NONE, EXACTLY, 1000], // piranha boss
      [44, NONE, UP_TO, 1000], // treasure furnace
      [65, NONE, UP_TO, 1000], // unicorn
      [43, NONE, EXACTLY, 800], // marshal prawn
      [14, NONE, UP_TO, 800], // mermaid
      [41, NONE, EXACTLY, 600], // abyss shark
      [42, NONE, EXACTLY, 600], // lord turtle
      [77, NONE, EXACTLY, 500], // abyss crab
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
      [804, HOT, UP_TO, 9000], // egyptian queen
      [803, NONE, UP_TO, 5000], // snake king
      [805, NONE, UP_TO, 400], // master thief
      [25, NONE, UP_TO, 500], // treasure bowl
      [26, NONE, UP_TO, 500], // captain octopus
      [16, NONE, EXACTLY, 300], // octopus king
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
      [807, HOT, UP_TO, 5000], // snowman
      [806, NONE, UP_TO, 1500], // thunder bear
      [205, ...OTHERWISE], // totem guard
      [206, ...OTHERWISE], // drill fighter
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
      [809, HOT, UP_TO, 5000], // tribal chief
      [808, NONE, UP_TO, 1500], // orangutan
      [208, ...OTHERWISE], // big flower fish
      [207, ...OTHERWISE], // flower fish
      [209, NONE, UP_TO, 50], // goblin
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
