// How fish tickets are written.
import { PlayerData } from './PlayerData';

/** In the room's unit, without needless zeros. */
export const getFishTickNum = (multiple: number) => String(Number((multiple * PlayerData.getRatio()).toFixed(3)));
