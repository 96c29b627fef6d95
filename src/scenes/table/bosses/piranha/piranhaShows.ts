// Announcements and effects of the piranhas.

import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { TableConfig } from '#core/fish/TableConfig';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import type { DropItem } from '#core/proto/schema';
import { bus } from '#engine/events';
import type { Box, Point } from '#engine/geometry';
import { delay, leave, moveTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { wordsOf } from '#ui';
import { bossBadgeOn } from '../../effects/badges';
import { EffectLayer } from '../../effects/EffectLayer';
import { CENTRE, zIndexLevel1, zIndexLevel5 } from '../../effects/heights';
import { isBehindStanding } from '../../effects/places';
import { FishLayer } from '../../sea/FishLayer';
import { FishUtil } from '../../sea/FishUtil';
import { EatGold } from './EatGold';
import { forgetLoss, tellLoss } from './LossNote';
import { bigOne } from './seats';
import { piranha } from './species';

const ROOM = 'game/table/room4/';
/** Width of an item that the big piranha has dropped. */
const ITEM_SIZE = 56;

export const playPiranhaBossArrival = (hub: EffectLayer) =>
  hub.announce('game/boss_arrival_piranha/boss_arrival_piranha', { z: zIndexLevel5 });

/** From a neighbour's purse to what is told of a bite there: buttons are beside it. */
const BITE_TOLD = { towardsCannon: 60, above: 68 };
/** Width and height of a neighbour's loss. */
const LOSS = [140, 60] as const;
/** Name of the shield around the player's cannon. */
const SHIELD = 'biteShield';

const nameOfBite = (chairId: number) => `bite${chairId}`;

/** Where a neighbour's loss is told: each seat has one place for it. */
function placeOfBite(chairId: number): Point {
  const seat = FishUtil.getRelativeChairId(chairId);
  const [cannon, purse] = [TableConfig.BULLETS_POS[seat]!, TableConfig.PLAYERS_POS[seat]!];
  return {
    x: purse.x + Math.sign(cannon.x - purse.x) * BITE_TOLD.towardsCannon,
    y: purse.y + (FishUtil.isAcross(chairId) ? -1 : 1) * BITE_TOLD.above,
  };
}

/** The shield itself says that it has held. */
export function showPiranhaMiss(hub: EffectLayer) {
  hub.node.find(SHIELD)?.destroy();
  const cannon = TableConfig.BULLETS_POS[GameUtil.instance.myRelativeChairId]!;
  void hub.show(`${ROOM}missNode`, cannon, { name: SHIELD, z: zIndexLevel1 });
}

/** The player reads what a thief has taken, and no shield is seen then. */
export function tellOwnLoss(hub: EffectLayer, gold: number) {
  hub.node.find(SHIELD)?.destroy();
  tellLoss(hub, gold);
}

/** Whether what stands there would lie on the big piranha. */
const isOnGreatOne = (area: Box) => FishLayer.instance.isCoveredBy(area, (type) => type === piranha.type);

/** Whether the big piranha is there, where a neighbour's loss would stand, or somebody's words are. */
function isTakenAt(hub: EffectLayer, { x, y }: Point) {
  const [width, height] = LOSS;
  const corner = { x: x - width / 2, y: y - height / 2 };
  const place = { ...hub.node.toWorld(corner.x, corner.y), width, height };
  return isOnGreatOne({ ...corner, width, height }) || isBehindStanding({ worldBox: place });
}

/** A neighbour's loss replaces what was told of the last bite there. At the upper seats, the number falls instead of rising. */
export function showPiranhaLostGold(hub: EffectLayer, chairId: number, amount: number) {
  const place = placeOfBite(chairId);
  if (bigOne.isBigPiranhaDying || isTakenAt(hub, place)) return;
  const name = nameOfBite(chairId);
  const prepare = (node: Node) => {
    hub.node.find(name)?.destroy();
    node.get(EatGold)!.setContent(`-${formatNum(amount)}`);
    if (bigOne.isBigPiranhaDying) node.opacity = 0; // he was caught while this was fetched
  };
  const path = ROOM + (FishUtil.isAcross(chairId) ? 'eatGold2' : 'eatGold');
  void hub.show(path, place, { name, z: zIndexLevel1, prepare });
}

/** A great one has been caught: what anybody lost before is no news any more, and he may rear up there. */
export function forgetLosses(hub: EffectLayer) {
  forgetLoss(hub);
  for (const chair of [0, 1, 2, 3]) hub.node.find(nameOfBite(chair))?.destroy();
}

/** What is said beside a sum of the gold that piranhas had taken, and that is part of it. */
export const withStolen = (gold: number) => (gold ? wordsOf('piranha_withStolen', [formatNum(gold)]) : '');

export const showPiranhaTaskFail = (hub: EffectLayer) =>
  hub.announce(`${ROOM}piranhaTaskFailNode`, { z: zIndexLevel1 });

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

/** Seconds from a neighbour's catch until what he has won beside the gold is shown below his badge, and until it flies to him. */
const DROPS = { shown: 1, fly: 2 };

/** Tells what has fallen for a neighbour. */
export function showDrops(things: readonly DropItem[], chairId: number) {
  const sea = FishLayer.instance;
  const hub = sea.effectLayer.get(EffectLayer)!;
  sea.scheduleOnce(() => bossBadgeOn(hub, chairId)?.setPiranhaDrop([things]), DROPS.shown);
  sea.scheduleOnce(() => bus.emit(ConstantVals.SHOW_PIRANHA_BULLET_DROP, [things], chairId), DROPS.fly);
  return true;
}
