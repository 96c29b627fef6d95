// How winnings look at this table: magic stones in the energy room, coins everywhere else.
import { formatNum } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { ITEM } from '#core/items/ids';
import { room } from '#core/player/room';
import { type Item, Node } from '#engine/node';
import { contestHere } from '#features/arena/playedContest';
import { icon, text } from '#ui';
import { type BigWinLook, bigWin, calm, type ShowerLook, shower, type WinSize } from '#ui/table';
import { countedHere, rankOf, timesNow } from '../rank';

/** What flies out of prizes and explosions. */
export const money = () => (room.checkEnergyGame() ? 'stones' : 'coins');
/** The item that this table pays in. */
export const moneyItem = () => (room.checkEnergyGame() ? ITEM.magicStone : ITEM.gold);

/** Coins that burst out of a prize; `rate` is how many a second. */
export const fountain = (rate = 0, size?: ShowerLook['size']) => shower({ what: money(), rate, fountain: true, size });

/** A single piece of it. */
export const moneyPiece = (size: number) => icon(room.checkEnergyGame() ? 'stoneViolet' : 'coin', size);

/** How a win is shown, by its rank. */
const SIZES = ['modest', 'modest', 'festive', 'royal', 'legendary'] as const satisfies readonly WinSize[];

/** What a win is called, by its rank. Only a pool that is won is a jackpot. */
const TITLES = ['bigWin_prize', 'bigWin_excellent', 'bigWin_big', 'bigWin_mega', 'bigWin_super'] as const;
const titleOf = (times: number) => TITLES[rankOf(times)];

/** Height of the title: with a figure it stands below that. */
const TITLE_Y = { alone: 60, belowFigure: -50 };

/** The darkness behind the figure of the largest sums. */
const CALM = { size: [1160, 560], y: 130 } as const;

interface SumLook extends Omit<BigWinLook, 'money' | 'write' | 'size' | 'above'> {
  /** Who has paid. */
  readonly figure?: Item;
  /** What is said in place of the word for its rank. */
  readonly title?: string;
}

/** Covers the table and counts up to the sum, which is so many times the shot. */
export function greatSum(sum: number, { figure, title, ...look }: SumLook = {}, times = timesNow(sum)) {
  const words = text(title ?? titleOf(times), 62, { style: 'banner', maxWidth: 620 });
  const size = SIZES[rankOf(times)];
  const above = new Node();
  if (figure && size === 'legendary') above.add(calm(...CALM.size).at(0, CALM.y));
  above.add(...(figure ? [figure] : []), words.at(0, TITLE_Y[figure ? 'belowFigure' : 'alone']));
  const counted = countedHere(sum, times);
  const below = counted === sum ? look.below : `${formatNum(sum)} ${Language.lang('item_100001')}`;
  const unit = contestHere() && icon('trophy', 110);
  return bigWin(counted, { ...look, below, above, unit, size, money: money(), write: formatNum });
}
