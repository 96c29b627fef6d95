// Announcements and effects of the piranhas.

import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { TableConfig } from '#core/fish/TableConfig';
import { PackManager } from '#core/items/PackManager';
import type { DropItem } from '#core/proto/schema';
import { bus } from '#engine/events';
import type { Point } from '#engine/geometry';
import { delay, leave, moveTo, sequence } from '#engine/motion';
import { Sprite } from '#engine/sprite';
import { Badge } from '../../effects/Badge';
import { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel1, zIndexLevel4, zIndexLevel5 } from '../../effects/heights';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { EatGold } from './EatGold';

const ROOM = 'game/table/room4/';
/** Width of an item that the big piranha has dropped. */
const ITEM_SIZE = 56;

export const playPiranhaBossArrival = (hub: EffectLayer) =>
  hub.show('game/boss_arrival_piranha/boss_arrival_piranha', CENTRE, { z: zIndexLevel5 });

export const showPiranhaMiss = (hub: EffectLayer, place: Point) =>
  hub.show(`${ROOM}missNode`, place, { z: zIndexLevel1 });

/** At the upper seats, the number falls instead of rising. */
export const showPiranhaLostGold = (hub: EffectLayer, place: Point, amount: number, isAcross: boolean) =>
  hub.show(ROOM + (isAcross ? 'eatGold2' : 'eatGold'), place, {
    prepare: (node) => node.get(EatGold)!.setContent(`-${amount}`),
  });

export const showPiranhaTaskFail = (hub: EffectLayer) =>
  hub.show(`${ROOM}piranhaTaskFailNode`, CENTRE, { z: zIndexLevel1 });

/** Seconds from the call until the items fly. */
const FLY_AFTER = 1;
/** Seconds of their flight. */
const FLIGHT = 0.2;
/** How far from the middle of the sea the items lie, at most. */
const SCATTER = { x: 208, y: 120 };

/** Items that the big piranha has dropped. They lie in the sea until COLLECT_BULLET_BATTERY, and then fly to a seat. */
export function showPiranhaBulletDrop(hub: EffectLayer, drops: readonly (readonly DropItem[])[], chairId: number) {
  const seat = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
  for (const { itmeId, count } of drops.flat()) {
    for (let i = 0; i < count; i++) {
      const thing = new Sprite(PackManager.loadPropSpriteFrame(itmeId), [ITEM_SIZE, ITEM_SIZE]);
      const x = CENTRE.x + random(-SCATTER.x, SCATTER.x);
      const y = CENTRE.y + random(-SCATTER.y, SCATTER.y);
      hub.node.put(thing.at(x, y, { z: zIndexLevel1 }));
      const collect = () => thing.run(sequence(delay(FLY_AFTER), moveTo(FLIGHT, seat.x, seat.y), leave()));
      bus.once(ConstantVals.COLLECT_BULLET_BATTERY, collect, thing);
    }
  }
}

/** From the foot of the cannon to the badge, towards the middle of the sea. */
const BADGE_AWAY = 200;
/** Seconds from the badge until the items themselves appear. */
const ITEMS_AFTER = 2;

/** Shows a badge with the dropped items at the winner's seat, and then the items themselves. */
export function showDrops(things: readonly DropItem[], chairId: number) {
  const sea = FishLayer.instance;
  const { x, y } = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  const place = { x, y: y + (FishUtil.isAcross(chairId) ? -BADGE_AWAY : BADGE_AWAY) };
  void sea.effectLayer.get(EffectLayer)!.show('game/badges/piranha', place, {
    z: zIndexLevel4,
    prepare: (node) => node.get(Badge)!.setPiranhaDrop([things]),
  });
  sea.scheduleOnce(() => bus.emit(ConstantVals.SHOW_PIRANHA_BULLET_DROP, [things], chairId), ITEMS_AFTER);
}
