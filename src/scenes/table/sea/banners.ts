// What announces a fish ends as it comes into sight: banners of special fish and of the room's bosses, and entrances.

import { ANNOUNCED, LATE, unseenFor } from '../../../core/fish/coming';
import { FishConfig } from '../../../core/fish/FishConfig';
import { type ClientFish, fishIdOf } from '../../../core/fish/FishDataTransfer';
import { speciesWith } from '../../../core/fish/species';
import { TableConfig } from '../../../core/fish/TableConfig';
import { room } from '../../../core/player/room';
import { bus } from '../../../engine/events';
import { frame } from '../../../engine/frame';
import { FrameComponent } from '../FrameComponent';
import type { FishLayer } from './FishLayer';

/** Special fish have a small banner. */
const SMALL_BANNERS = speciesWith('hasBanner');
/** What is said of a boss of the room, where it is not the usual. */
const CAPTIONS: Readonly<Record<string, number>> = { r3_42: 1, r3_43: 1, r4_77: 2, r4_43: 2, r4_41: 3, r4_42: 3 };
const seenFrom = ({ iFishType, iActFrame, track, iX, iY }: ClientFish) =>
  iActFrame + unseenFor(iFishType, track, iX, iY);

/** Seconds until what announces that fish begins, in time for its nose. */
function untilAnnounced(fish: ClientFish) {
  const left = (seenFrom(fish) - FrameComponent.getInstance().getClientFrame()) / FishConfig.FramesPerSecond;
  return left - ANNOUNCED;
}

/** Begins to show what announces that fish; not at all when somebody comes later, or when it has gone. */
export function herald(sea: FishLayer, fish: ClientFish, show: () => void) {
  if (untilAnnounced(fish) > -LATE) withBanner(sea, fish, show);
}

/** The same for what is there for as long as the fish: whoever comes later finds it. */
export function withBanner(sea: FishLayer, fish: ClientFish, show: () => void) {
  const wait = untilAnnounced(fish);
  if (wait > 0) frame.after(wait, () => sea.fishById.get(fishIdOf(fish)) === fish && show(), sea);
  else show();
}

export function newPreWarning(sea: FishLayer, fish: ClientFish) {
  const { iFishType: type } = fish;
  const roomType = room.gameTypeId;
  if (SMALL_BANNERS[type]) bus.emit('playSmallBossArrival', type);
  if (!TableConfig.roomBosses.has(type) || sea.isPlayBossBgm || sea.isPlayWorldBgm) return;
  const key = `r${roomType}_${type}`;
  const multiple = TableConfig.zIndexes[roomType]?.[type]?.[0] ?? '';
  // a boss looks the same in all rooms, and not every room that it visits is listed
  const picture = TableConfig.warningFishes.findIndex((name) => name.endsWith(`_${type}`));
  bus.emit('playBossArrival', picture, multiple, seenFrom(fish), fishIdOf(fish), CAPTIONS[key] ?? 0);
  sea.playNormalBossBgm(type);
}
