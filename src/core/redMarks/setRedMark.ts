// Red marks that windows set themselves: they see first when there is something to take, and when all has been taken.

import { bus } from '#engine/events';
import { ConstantVals } from '../base/ConstantVals';
import { PlayerData } from '../player/PlayerData';
import type { RedPointID } from '../proto/RedPointID';

/** Lights a red mark up or puts it out on this screen, until the server says otherwise. */
export function setRedMark(id: RedPointID, show: boolean) {
  if (PlayerData.getRedDataById(id)?.show === show) return;
  PlayerData.refreshRedPoint({ id, redpoint: { id, show } });
  bus.emit(ConstantVals.CLIENT_CANCEL_RED);
}

export const clearRedMark = (id: RedPointID) => setRedMark(id, false);
