// What the player has not looked at yet: the server hangs a list of ids onto the badge that tells of them.
import { ConstantVals } from '../../core/base/ConstantVals';
import { PlayerData } from '../../core/player/PlayerData';
import type { RedPointID } from '../../core/proto/RedPointID';
import { bus } from '../../engine/events';

function newsOf(badge: RedPointID): number[] | undefined {
  try {
    const news: { paraValue: unknown }[] = JSON.parse(PlayerData.getRedDataById(badge)?.para ?? '');
    return news.map(({ paraValue }) => Number(paraValue));
  } catch {
    return undefined;
  }
}

export const isNew = (badge: RedPointID, id: number) =>
  !!PlayerData.getRedDataById(badge)?.show && !!newsOf(badge)?.includes(id);

/** Takes it off the list, and puts the badge out after the last one. False when there is no list. */
export function markSeen(badge: RedPointID, id: number) {
  const left = newsOf(badge)?.filter((one) => one !== id);
  const record = PlayerData.getRedDataById(badge);
  if (!left || !record) return false;
  const para = JSON.stringify(left.map((paraValue) => ({ paraValue })));
  PlayerData.refreshRedPoint({ redpoint: { ...record, show: record.show && left.length > 0, para } });
  bus.emit(ConstantVals.CLIENT_CANCEL_RED);
  return true;
}
