// What skills and VIP levels add to a shot: a somewhat better chance, and a lock that slows down the fish it is on.
import { Skill } from '#core/proto/enums';
import type { Seat } from '../core/table';
import { SLOWING_LOCK, vipLevelOf, vipLuck } from '../tables/vip';
import { isRunning } from './uses';

/** Percent on the chance of a catch. Crazy fire aims, too: of the two, the better one counts. */
const BONUS = { lock: 2, crazy: 5 } as const;

function skillBonus(seat: Seat, now: number) {
  if (isRunning(seat, Skill.crazy, now)) return BONUS.crazy;
  return isRunning(seat, Skill.lock, now) ? BONUS.lock : 0;
}

/** What the chances of a seat's plain shots are multiplied by. In contests money brings no luck. */
export function favourOf(seat: Seat, now: number) {
  const noble = seat.player && !seat.score ? vipLuck(vipLevelOf(seat.player)) : 0;
  return 1 + (skillBonus(seat, now) + noble) / 100;
}

export const slowsItsFish = (seat: Seat, now: number) =>
  !!seat.player && vipLevelOf(seat.player) >= SLOWING_LOCK && isRunning(seat, Skill.lock, now);
