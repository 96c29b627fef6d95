// What is seen of the piranhas beside themselves: the picture before the big one comes, bites, and how it ends.

import { ConstantVals } from '../../../../core/base/ConstantVals';
import { random } from '../../../../core/base/chance';
import { TableConfig } from '../../../../core/fish/TableConfig';
import { PackManager } from '../../../../core/items/PackManager';
import type { DropItem } from '../../../../core/proto/schema';
import { bus } from '../../../../engine/events';
import type { Point } from '../../../../engine/geometry';
import { delay, leave, moveTo, sequence } from '../../../../engine/motion';
import { Sprite } from '../../../../engine/sprite';
import { Badge } from '../../effects/Badge';
import { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel1, zIndexLevel4, zIndexLevel5 } from '../../effects/heights';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { EatGold } from './EatGold';

const ROOM = 'game/table/room4/';
const THING = 56;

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

/** Seconds after the collecting begins, and for the way home. */
const [COLLECTED, FLIES] = [1, 0.2];
/** Where the things lie: how far from the middle of the sea. */
const SCATTER = { x: 208, y: 120 };

/** All that the big one has let fall lies about in the sea, until it is collected at a seat. */
export function showPiranhaBulletDrop(hub: EffectLayer, drops: readonly (readonly DropItem[])[], chairId: number) {
  const { x, y } = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
  for (const { itmeId, count } of drops.flat()) {
    for (let i = 0; i < count; i++) {
      const thing = new Sprite(PackManager.loadPropSpriteFrame(itmeId), [THING, THING]);
      const place = [SCATTER.x, SCATTER.y].map((far) => random(-far, far)) as [number, number];
      hub.node.put(thing.at(CENTRE.x + place[0], CENTRE.y + place[1], { z: zIndexLevel1 }));
      const collect = () => thing.run(sequence(delay(COLLECTED), moveTo(FLIES, x, y), leave()));
      bus.once(ConstantVals.COLLECT_BULLET_BATTERY, collect, thing);
    }
  }
}

/** So high above the foot of the cannon does the wheel stand, and so many seconds does it turn. */
const [ABOVE, TURNS] = [200, 2];

/** First the wheel at the winner's seat, then what it has promised. */
export function turnWheel(things: readonly DropItem[], chairId: number) {
  const sea = FishLayer.instance;
  const { x, y } = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  const place = { x, y: y + (FishUtil.isAcross(chairId) ? -ABOVE : ABOVE) };
  void sea.effectLayer.get(EffectLayer)!.show('game/badges/usual', place, {
    z: zIndexLevel4,
    prepare: (node) => {
      const badge = node.get(Badge)!;
      badge.setLabelContent('');
      badge.setPiranhaDrop([things]);
    },
  });
  sea.scheduleOnce(() => bus.emit(ConstantVals.SHOW_PIRANHA_BULLET_DROP, [things], chairId), TURNS);
}
