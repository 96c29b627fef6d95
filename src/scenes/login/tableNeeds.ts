// What has to be loaded before a table opens, so that the game never stalls while the player is there.

import { poolManager } from '#core/base/poolManager';
import { fishIn, fishPath } from '#core/fish/fishOfRooms';
import { LOOKS } from '#core/fish/looks';
import { GameTypeId } from '#core/player/room';
import { resources } from '#engine/resources';

type Pool = readonly [path: string, count: number];

/** The explosions of rooms that have their own. */
const EXPLOSIONS: Record<number, readonly Pool[]> = {
  [GameTypeId.energy]: [
    ['game/boom/egypt/boom_n1_egypt', 2],
    ['game/boom/egypt/boom_n2_egypt', 2],
    ['game/boom/egypt/boom_n3_egypt', 2],
  ],
  [GameTypeId.glacier]: [
    ['game/boom/ice/boom_n1_ice', 2],
    ['game/boom/ice/boom_n2_ice', 2],
    ['game/boom/ice/boom_n3_ice', 2],
  ],
};
const PLAIN_EXPLOSIONS: readonly Pool[] = [
  ['game/boom/boom_n1', 2],
  ['game/boom/boom_n2', 2],
  ['game/boom/boom_n3', 6],
];

/** The badges of rooms that have their own. */
const BADGES: Record<number, readonly string[]> = {
  [GameTypeId.dragonPalace]: ['palace', 'small'],
  [GameTypeId.energy]: ['egypt'],
  [GameTypeId.glacier]: ['ice'],
  [GameTypeId.tribalWar]: ['jungle'],
};
const PLAIN_BADGES = ['usual', 'small'];

/** The nodes that are built in advance: how many of each prefab. */
export function tablePools(room: number): readonly Pool[] {
  const { ENUM_RES } = poolManager;
  return [
    [ENUM_RES.BOMB_EFFECT, 5],
    ...(EXPLOSIONS[room] ?? PLAIN_EXPLOSIONS),
    ['game/boom/boom_slow1', 2],
    ['game/boom/boom_slow2', 2],
    ...(BADGES[room] ?? PLAIN_BADGES).map((kind): Pool => [`game/badges/${kind}`, 3]),
    ['game/touchCircle', 3],
    ['game/table/BatteryNet/net', 40],
    ['game/dropOut', 20],
    [ENUM_RES.GOLD_MINE_LABEL, 100],
    [ENUM_RES.GOLD_OTHER_LABEL, 100],
    [ENUM_RES.GOLD_RETURN_EFFECT, 10],
    [room === GameTypeId.energy ? ENUM_RES.ENERGY_EFFECT_PF : ENUM_RES.GOLD_EFFECT_PF, 1],
    [ENUM_RES.RED_LIGHTING, 40],
    [ENUM_RES.RED_DOT, 40],
    [ENUM_RES.LIGHTING_LIGHTING, 40],
    [ENUM_RES.WHITE_DOT, 40],
    [ENUM_RES.EXCELLENT, 1],
  ];
}

/** The folders that are loaded completely: the bosses that all rooms have, and what only this room has. */
const tableFolders = (room: number) => [...new Set(['game/table/room1', `game/table/room${room}`])];

/** The prefabs of all fish that may come to the room. */
export const tableFish = (room: number) => fishIn(room).map((type) => fishPath(type, room));

/** The pictures of ordinary fish. Those of the glowing ones, which are rare, are loaded when the table is there. */
const plainFish = (room: number) =>
  fishIn(room)
    .filter((type) => !LOOKS[type]?.glow)
    .map((type) => fishPath(type, room));

/** The gun that comes from a caught turtle. It is loaded when the table is there. */
const GATLING = ['game/table/GatlingFish/gun_barrel', 'game/table/GatlingFish/gatlingScorePanel'];

/** The parts of the seats and of the sea, and everything that may appear over them. */
export const tableParts = [
  'game/player',
  'game/player_egypt',
  'game/table/batteryNode',
  'game/table/bullet',
  ...GATLING,
  'game/wave/wave',
  'game/n_bomb_aim/scan',
  'game/boom/bomb',
  'game/boom/falling',
  'game/table/normalBullet',
  'game/frozen/frozen_1',
  'game/skill/word_frozen',
  'game/skill/word_lock',
  'game/skill/word_rage',
  'game/lockGuideLine',
  'game/table/battery_level_up',
  'game/lamp/lamp/lampStar',
  'game/lamp/lamp/lamp1',
  'game/boss_arrival/small_boss_arrival',
  'game/boss_arrival/boss_arrival',
];

/** The paths of everything that is loaded for a table. */
export const tableFiles = (room: number) => [
  ...tableFolders(room).flatMap((folder) => resources.in(folder)),
  ...plainFish(room),
  ...tableParts.filter((path) => !GATLING.includes(path)),
];
