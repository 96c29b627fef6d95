// Counts what players do, for those who improve the game.

import { PlayerData } from '../player/PlayerData';
import type { Way } from '../popups/ways';
import { MySdk } from './MySdk';

export function umCounter(eventId: string, label: string) {
  const now = new Date(PlayerData.getServerTime());
  const day = [now.getFullYear(), now.getMonth() + 1, now.getDate()].join('-');
  const time = [now.getHours(), now.getMinutes(), now.getSeconds()].join(':');
  MySdk.ins.getStatistics(eventId, label, `${day},${time}`);
}

/** What a tap does, and how it is counted. */
export type Feature = readonly [way: Way | undefined, event?: string, label?: string];

/** Does what a tap does. */
export function follow([way, event, label = '']: Feature) {
  if (event) umCounter(event, label);
  way?.();
}
