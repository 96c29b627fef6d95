// Counts what players do, for those who improve the game.
import { PlayerData } from '../player/PlayerData';
import { MySdk } from './MySdk';

export function umCounter(eventId: string, label: string) {
  const now = new Date(PlayerData.getServerTime());
  const day = [now.getFullYear(), now.getMonth() + 1, now.getDate()].join('-');
  const time = [now.getHours(), now.getMinutes(), now.getSeconds()].join(':');
  MySdk.ins.getStatistics(eventId, label, `${day},${time}`);
}
