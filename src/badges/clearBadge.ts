// The player has just seen or taken all the news behind a badge.
import { ConstantVals } from '../base/ConstantVals';
import { bus } from '../engine/events';
import { PlayerData } from '../player/PlayerData';
import type { RedPointID } from '../proto/RedPointID';

/** Puts a badge out on this screen; the server lights it up again. */
export function clearBadge(id: RedPointID) {
  PlayerData.refreshRedPoint({ id, redpoint: { id, show: false } });
  bus.emit(ConstantVals.CLIENT_CANCEL_RED);
}
