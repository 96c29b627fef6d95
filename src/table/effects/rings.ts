// The golden ring that answers whatever lands in a seat.

import { poolManager } from '../../base/poolManager';
import type { Point } from '../../engine/geometry';
import { JDCConfig } from '../../fish/JDCConfig';
import { FishUtil } from '../sea/FishUtil';
import type { EffectLayer } from './EffectLayer';
import { zIndexLevel5 } from './heights';

export function goldHsEffect(this: EffectLayer, chairId: number) {
  const seat = FishUtil.getReleativeChairId(chairId);
  goldHsEffectToPosition.call(this, JDCConfig.CHAIRS_CIRCLE_POS[seat]!);
}

export function goldHsEffectToPosition(this: EffectLayer, pos: Point, scale = 1) {
  void this.show(poolManager.ENUM_RES.GOLD_HS_EFFECT, pos, { z: zIndexLevel5, scale });
}
