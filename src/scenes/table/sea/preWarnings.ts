// Announces fish: special ones with a small banner, the bosses of the room with a large one.

import { spread } from '#core/fish/byRoom';
import { FishConfig } from '#core/fish/FishConfig';
import { type ClientFish, fishIdOf } from '#core/fish/FishDataTransfer';
import { speciesWith } from '#core/fish/species';
import { TableConfig } from '#core/fish/TableConfig';
import { room } from '#core/player/room';
import { bus } from '#engine/events';
import { FrameComponent } from '../FrameComponent';
import type { FishLayer } from './FishLayer';

/** Special fish, which have a small banner. */
const SMALL_BANNERS = speciesWith('banner');
/** Which text a boss's banner shows in that room, if not the usual one (0). */
const CAPTIONS: Readonly<Record<string, number>> = { r3_42: 1, r3_43: 1, r4_77: 2, r4_43: 2, r4_41: 3, r4_42: 3 };
/** A boss that starts in fewer seconds has no banner any more, and no music. */
const TOO_LATE = 2;

export function newPreWarning(sea: FishLayer, fish: ClientFish) {
  const { iFishType: type } = fish;
  const roomType = room.gameTypeId;
  const height = spread(SMALL_BANNERS[type] ?? '')[roomType];
  if (height) bus.emit('playSmallBossArrival', type, Number(height));
  if (!TableConfig.roomBosses.has(type) || sea.isPlayBossBgm || sea.isPlayWorldBgm) return;
  const left = (fish.iActFrame - FrameComponent.getInstance().getClientFrame()) / FishConfig.FramesPerSecond;
  if (left < TOO_LATE) return;
  const multiple = TableConfig.zIndexes[roomType]?.[type]?.[0] ?? '';
  // `warningFishes` does not list every room that a boss visits, but the boss looks the same in all of them
  const picture = TableConfig.warningFishes.findIndex((name) => name.endsWith(`_${type}`));
  const caption = CAPTIONS[`r${roomType}_${type}`] ?? 0;
  bus.emit('playBossArrival', picture, multiple, fish.iActFrame, fishIdOf(fish), caption);
  sea.playNormalBossBgm(type);
}
