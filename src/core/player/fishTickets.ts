// How many of an item there are, in words: fish tickets have a unit of their own.
import { getWan } from '../base/amounts';
import { PlayerData } from './PlayerData';

/** In the room's unit, without needless zeros. */
export const getFishTickNum = (multiple: number) => String(Number((multiple * PlayerData.getRatio()).toFixed(3)));

/** How many of an item there are, with all digits. */
export const fullCountOf = (item: number | string, count: number | string) =>
  PlayerData.checkFishScore(item) ? getFishTickNum(Number(count)) : count;

/** The same, short enough for a cell. */
export const countOf = (item: number | string, count: number | string) =>
  PlayerData.checkFishScore(item) ? getFishTickNum(Number(count)) : getWan(count);
