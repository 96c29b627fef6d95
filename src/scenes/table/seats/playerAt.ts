import { FishLayer } from '../sea/FishLayer';
import { SeatLayer } from './SeatLayer';

/** Who sits on that chair now. */
export const playerAt = (chairId: number) =>
  FishLayer.instance.seatLayer?.get(SeatLayer)?.getPlayerInfo(chairId)?.userInfo;

/** His name; empty if nobody sits there. */
export const nameAt = (chairId: number) => playerAt(chairId)?.nickName ?? '';
