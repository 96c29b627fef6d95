// What is won at this table, as it is seen: magic stones in the energy room, coins everywhere else.
import { room } from '../../../core/player/room';
import { type BigWinLook, bigWin, type ShowerLook, shower } from '../../../ui/table';

const money = () => (room.checkEnergyGame() ? 'stones' : 'coins');

/** Bursts out of a prize, so many a second. */
export const fountain = (rate = 0, size?: ShowerLook['size']) => shower({ what: money(), rate, fountain: true, size });

/** Covers the table and counts up to the sum. */
export const greatSum = (sum: number, look?: Omit<BigWinLook, 'money'>) => bigWin(sum, { ...look, money: money() });
