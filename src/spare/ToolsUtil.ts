// Small tools for fish, backgrounds, numbers and angles.
// Spare: nothing in the game uses it at present.
import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { pictureAt } from '#engine/picture';
import { inBrowser, platform } from '#engine/platform';

// biome-ignore lint/suspicious/noApproximativeNumericConstant: as exact as servers and older builds reckon
const PI = 3.1415926;

export const ToolsUtil = {
  /** The picture of a fish in the pay table of a room; null if the table has none. */
  getFishSpriteByFishIdAndRoomId(fishId: number, roomId: number) {
    const row = TableConfig.fishLists[roomId]?.find(([path]) => path.split('_')[1] === String(fishId));
    return row ? pictureAt(row[0]) : null;
  },
  /** Whether a warhead can hit such a fish in this room. */
  checkLotteryFish: (fishId: number) => !!TableConfig.lockFishes[room.gameTypeId]?.includes(fishId),
  /** One of a room's backgrounds. */
  getRandomBg(key: number) {
    const backgrounds = TableConfig.MATCH_BGMAP[key] ?? [];
    return backgrounds[Math.floor(platform.random() * backgrounds.length)];
  },

  nums: (record: object) => Object.keys(record).length,
  isNAN: (value: unknown) => Number.isNaN(value),
  isNumber: (value: unknown) => typeof value === 'number' && !Number.isNaN(value),
  checkWebOnline: () => inBrowser && !platform.host,

  radToDegree: (angle: number) => (angle / PI) * 180,
  degreeToRad: (angle: number) => (angle / 180) * PI,
  /** The direction of a point from the origin, clockwise: 0 to -360 degrees. */
  getAngle: (x: number, y: number) => -((ToolsUtil.radToDegree(Math.atan2(y, x)) + 360) % 360),
  factorial: (n: number): number => (n > 1 ? n * ToolsUtil.factorial(n - 1) : 1),
};
