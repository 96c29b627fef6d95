// Counts taps on rooms and on their introductions, by the names that the statistics use.
import { umCounter } from '#core/phone/counter';
import { GameTypeId } from '#core/player/room';

const NAMES: Record<number, string> = {
  [GameTypeId.novice]: '新手渔村',
  [GameTypeId.treasure]: '藏宝秘境',
  [GameTypeId.dragonPalace]: '东海龙宫',
  [GameTypeId.abyss]: '海怪深渊',
  [GameTypeId.energy]: '夺宝奇兵',
  [GameTypeId.glacier]: '原始冰川',
  [GameTypeId.tribalWar]: '部落征战',
};

/** Rooms whose introductions are not counted. */
const UNCOUNTED: readonly number[] = [GameTypeId.novice, GameTypeId.energy];
const isCounted = (room: number) => room in NAMES && !UNCOUNTED.includes(room);

export const countTap = (room: number) => umCounter(`A_Room${room}Btn`, `新点击${NAMES[room]}`);

export function countIntroduction(room: number) {
  if (isCounted(room)) umCounter(`A_RoomBtn${room}Introduce`, `新点击${NAMES[room]}详情`);
}

export function countJoin(room: number) {
  if (isCounted(room)) umCounter(`A_RoomBtn${room}IntroduceGetInGame`, `新通过${NAMES[room]}详情进入房间`);
}
