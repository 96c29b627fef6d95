// Who has been away for long is welcomed back for some days. This knows since when, and on how many of them he was here.
import { DAY, dayOf } from '#core/base/days';
import type { Player } from '../../core/player';

/** Days without a visit after which somebody comes back. */
const AFTER = 14;
/** Days for which he is welcomed. */
const LASTS = 7;

/** Accounts from before this was recorded count the last change of their balances as the last visit. */
export const comebackOf = (player: Player) =>
  player.keep('comeback', () => ({
    seen: player.saved.countedAt ?? player.saved.created,
    /** When he came back last. */
    since: 0,
    days: 0,
    lastDay: 0,
    isLetterRead: false,
    /** What he had not claimed by the end has been sent. */
    isSettled: false,
  }));

/** He comes in. True when he was away for long. */
export function arrive(player: Player) {
  const comeback = comebackOf(player);
  const now = player.now();
  const wasAway = now - comeback.seen >= AFTER * DAY;
  if (wasAway) Object.assign(comeback, { since: now, days: 0, lastDay: 0, isLetterRead: false, isSettled: false });
  noteVisit(player);
  return wasAway;
}

/** He is here today. */
export function noteVisit(player: Player) {
  const comeback = comebackOf(player);
  const today = dayOf(player.now());
  if (comeback.lastDay !== today && isBack(player)) comeback.days++;
  comeback.lastDay = today;
  comeback.seen = player.now();
}

export const comebackEnds = (player: Player) => comebackOf(player).since + LASTS * DAY;

export const isBack = (player: Player) => comebackEnds(player) > player.now();
