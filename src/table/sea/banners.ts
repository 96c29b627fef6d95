// The banners that announce a special fish, or a boss of the room, before it is built.
import { bus } from '../../engine/events';
import { FishConfig } from '../../fish/FishConfig';
import { type ClientFish, fishIdOf } from '../../fish/FishDataTransfer';
import { JDCConfig } from '../../fish/JDCConfig';
import { LoginManger } from '../../player/LoginManger';
import { FrameComponent } from '../FrameComponent';
import type { FishLayer } from './FishLayer';

/** Special fish have a small banner. */
const SMALL_BANNERS: readonly number[] = [1, 25, 26, 53, 70, 205, 206, 210, 211];
const ROOM_BOSSES = new Set(Object.values(JDCConfig.normalBosses).flat());
/** What is said of a boss of the room, where it is not the usual. */
const CAPTIONS: Readonly<Record<string, number>> = { r3_42: 1, r3_43: 1, r4_77: 2, r4_43: 2, r4_41: 3, r4_42: 3 };
/** Seconds that a banner needs. */
const BANNER = 2;

export function newPreWarning(sea: FishLayer, fish: ClientFish) {
  const { iFishType: type, iActFrame } = fish;
  const room = LoginManger.gameTypeId;
  if (SMALL_BANNERS.includes(type)) bus.emit('playSmallBossLx', type);
  if (!ROOM_BOSSES.has(type) || sea.isPlayBossBgm || sea.isPlayWorldBgm) return;
  const left = (iActFrame - FrameComponent.getInstance().getClientFrame()) / FishConfig.FramePreSec;
  if (left < BANNER) return;
  const key = `r${room}_${type}`;
  const multiple = JDCConfig.zIndexs[room]?.[type]?.[0] ?? '';
  // a boss looks the same in all rooms, and not every room that it visits is listed
  const picture = JDCConfig.yj_fishs.findIndex((name) => name.endsWith(`_${type}`));
  bus.emit('playBosslx', picture, multiple, iActFrame, fishIdOf(fish), CAPTIONS[key] ?? 0);
  sea.playNormalBossBgm(type);
}
