// The golden ring that appears when something lands at a seat.

import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import type { Point } from '#engine/geometry';
import { FishUtil } from '../sea/FishUtil';
import type { EffectLayer } from './EffectLayer';

export function goldReturnEffect(this: EffectLayer, chairId: number) {
  const seat = FishUtil.getRelativeChairId(chairId);
  goldReturnEffectToPosition.call(this, TableConfig.CHAIRS_CIRCLE_POS[seat]!);
}

/** Shows a ring where gold has landed. At a seat, it shines from behind: the numbers on the cannon are always read. */
export function goldReturnEffectToPosition(this: EffectLayer, pos: Point, scale = 1) {
  return this.show(poolManager.ENUM_RES.GOLD_RETURN_EFFECT, pos, { into: this.landingNode, scale });
}
