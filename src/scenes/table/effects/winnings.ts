// How winnings look at this table: magic stones in the energy room, coins everywhere else.
import { room } from '#core/player/room';
import { type BigWinLook, bigWin, type ShowerLook, shower } from '#ui/table';

const money = () => (room.checkEnergyGame() ? 'stones' : 'coins');

/** Coins that burst out of a prize; `rate` is how many a second. */
export const fountain = (rate = 0, size?: ShowerLook['size']) => shower({ what: money(), rate, fountain: true, size });

/** Covers the table and counts up to the sum. */
export const greatSum = (sum: number, look: Omit<BigWinLook, 'money'>) => bigWin(sum, { ...look, money: money() });
