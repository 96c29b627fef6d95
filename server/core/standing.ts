// What is known of a player besides what he owns: his real name, his address, how long his cards last.
import { DAY } from '#core/base/days';
import type { Player } from './player';

interface Standing {
  /** His real name has been verified. */
  realName: boolean;
  /** He has chosen his nickname, which he can do once. */
  isNamed: boolean;
  /** The e-mail address or phone that belongs to the account. */
  email: string;
  hadBindingGift: boolean;
  /** The most that he lets himself pay a day, in yuan. */
  dailyLimit: number;
  /** Until when the monthly card and the golden frame last. */
  nobleUntil: number;
  frameUntil: number;
}

export const standingOf = (player: Player) =>
  player.keep<Standing>('standing', () => ({
    realName: false,
    isNamed: false,
    email: '',
    hadBindingGift: false,
    dailyLimit: 10_000,
    nobleUntil: 0,
    frameUntil: 0,
  }));

/** Days left of the monthly card, as the game counts them when it is bought: without today, unless that is the last one. */
export function nobleDays(player: Player, now: number) {
  const days = Math.max(0, Math.ceil((standingOf(player).nobleUntil - now) / DAY));
  return days > 1 ? days - 1 : days;
}
