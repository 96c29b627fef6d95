// Which letters, activities and announcements the player has not looked at yet: the server sends their ids with the red mark.

import { bus } from '#engine/events';
import { ConstantVals } from '../base/ConstantVals';
import { PlayerData } from '../player/PlayerData';
import type { RedPointID } from '../proto/RedPointID';

/** Nothing if the server has sent no list. */
export function newsOf(mark: RedPointID): number[] | undefined {
  try {
    const news: { paraValue: unknown }[] = JSON.parse(PlayerData.getRedDataById(mark)?.para ?? '');
    return news.map(({ paraValue }) => Number(paraValue));
  } catch {
    return undefined;
  }
}

export const isNew = (mark: RedPointID, id: number) =>
  !!PlayerData.getRedDataById(mark)?.show && !!newsOf(mark)?.includes(id);

/** Takes an id off that list; after the last one, the red mark goes out. False if the server has sent no list. */
export function markSeen(mark: RedPointID, id: number) {
  const left = newsOf(mark)?.filter((one) => one !== id);
  const record = PlayerData.getRedDataById(mark);
  if (!left || !record) return false;
  const para = JSON.stringify(left.map((paraValue) => ({ paraValue })));
  PlayerData.refreshRedPoint({ redpoint: { ...record, show: record.show && left.length > 0, para } });
  bus.emit(ConstantVals.CLIENT_CANCEL_RED);
  return true;
}
