// What is seen of the piranhas beside themselves: the picture before the big one comes, bites, and how it ends.

import { ConstantVals } from '../../../base/ConstantVals';
import { bus } from '../../../engine/events';
import type { Point } from '../../../engine/geometry';
import { TableConfig } from '../../../fish/TableConfig';
import type { DropItem } from '../../../proto/schema';
import { EffectLayer } from '../../effects/EffectLayer';
import { zIndexLevel1, zIndexLevel4, zIndexLevel5 } from '../../effects/heights';
import { Turntable1 } from '../../effects/Turntable1';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { EatGold } from './EatGold';

const ROOM = 'game/table/room4/';

export const playPiranhaBossArrival = (hub: EffectLayer) =>
  hub.announce('game/boss_arrival_piranha/boss_arrival_piranha', { z: zIndexLevel5 });

export const showPiranhaMiss = (hub: EffectLayer, place: Point) =>
  hub.show(`${ROOM}missNode`, place, { z: zIndexLevel1 });

/** Across the table it falls instead of rising. */
export const showPiranhaLostGold = (hub: EffectLayer, place: Point, amount: number, isAcross: boolean) =>
  hub.show(ROOM + (isAcross ? 'eatGold2' : 'eatGold'), place, {
    prepare: (node) => node.get(EatGold)!.setContent(`-${amount}`),
  });

export const showPiranhaTaskFail = (hub: EffectLayer) =>
  hub.announce(`${ROOM}piranhaTaskFailNode`, { z: zIndexLevel1 });

/** So high above the foot of the cannon does the wheel stand, and so many seconds does it turn. */
const [ABOVE, TURNS] = [200, 2];

/** First the wheel at the winner's seat, then what it has promised. */
export function turnWheel(things: readonly DropItem[], chairId: number) {
  const sea = FishLayer.instance;
  const { x, y } = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  const place = { x, y: y + (FishUtil.isAcross(chairId) ? -ABOVE : ABOVE) };
  void sea.effectLayer.get(EffectLayer)!.show('game/turntable_inside_game/turntable1', place, {
    z: zIndexLevel4,
    prepare: (node) => {
      const badge = node.get(Turntable1)!;
      badge.setLabelContent('');
      badge.setPiranhaDrop([things]);
    },
  });
  sea.scheduleOnce(() => bus.emit(ConstantVals.SHOW_PIRANHA_BULLET_DROP, [things], chairId), TURNS);
}
