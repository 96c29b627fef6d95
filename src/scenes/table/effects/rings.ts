// The golden ring that appears when something lands at a seat.

import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import type { Point } from '#engine/geometry';
import { FishUtil } from '../sea/FishUtil';
import type { EffectLayer } from './EffectLayer';
import { zIndexLevel5 } from './heights';

export function goldReturnEffect(this: EffectLayer, chairId: number) {
  const seat = FishUtil.getRelativeChairId(chairId);
  goldReturnEffectToPosition.call(this, TableConfig.CHAIRS_CIRCLE_POS[seat]!);
}

export function goldReturnEffectToPosition(this: EffectLayer, pos: Point, scale = 1) {
  void this.show(poolManager.ENUM_RES.GOLD_RETURN_EFFECT, pos, { z: zIndexLevel5, scale });
}
