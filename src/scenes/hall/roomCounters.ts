// Counts taps on rooms and on their introductions, by the names that the statistics use.
import { umCounter } from '#core/phone/counter';

const NAMES: Record<number, string> = {
  1: '新手渔村',
  2: '藏宝秘境',
  3: '东海龙宫',
  4: '海怪深渊',
  13: '夺宝奇兵',
  14: '原始冰川',
  15: '部落征战',
};

/** Rooms whose introductions are not counted. */
const UNCOUNTED = [1, 13];

const count = (event: string, label: string) => umCounter(event, label);

export const countTap = (room: number) => count(`A_Room${room}Btn`, `新点击${NAMES[room]}`);

export function countIntroduction(room: number) {
  if (NAMES[room] && !UNCOUNTED.includes(room)) count(`A_RoomBtn${room}Introduce`, `新点击${NAMES[room]}详情`);
}

export function countJoin(room: number) {
  if (!NAMES[room] || UNCOUNTED.includes(room)) return;
  count(`A_RoomBtn${room}IntroduceGetInGame`, `新通过${NAMES[room]}详情进入房间`);
}
