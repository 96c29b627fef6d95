// How winnings look at this table: magic stones in the energy room, coins everywhere else.
import { formatNum } from '#core/base/amounts';
import { room } from '#core/player/room';
import { type BigWinLook, bigWin, type ShowerLook, shower, type WinSize } from '#ui/table';
import { rankOf, timesNow } from '../rank';

const money = () => (room.checkEnergyGame() ? 'stones' : 'coins');

/** Coins that burst out of a prize; `rate` is how many a second. */
export const fountain = (rate = 0, size?: ShowerLook['size']) => shower({ what: money(), rate, fountain: true, size });

/** How a win is shown, by its rank. */
const SIZES = ['modest', 'modest', 'modest', 'royal', 'legendary'] as const satisfies readonly WinSize[];

/** Covers the table and counts up to the sum, which is so many times the shot. */
export const greatSum = (sum: number, look?: Omit<BigWinLook, 'money' | 'write' | 'size'>, times = timesNow(sum)) =>
  bigWin(sum, { ...look, size: SIZES[rankOf(times)], money: money(), write: formatNum });
