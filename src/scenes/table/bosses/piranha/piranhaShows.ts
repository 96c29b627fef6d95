// Announcements and effects of the piranhas.

import { formatShort } from '#core/base/amounts';
import { TableConfig } from '#core/fish/TableConfig';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { EffectLayer } from '../../effects/EffectLayer';
import { zIndexLevel1, zIndexLevel5 } from '../../effects/heights';
import { overlaps, said } from '../../effects/places';
import { isOwn } from '../../sea/caught';
import { FishUtil } from '../../sea/FishUtil';
import { EatGold } from './EatGold';

const ROOM = 'game/table/room4/';

export const playPiranhaBossArrival = (hub: EffectLayer) =>
  hub.announce('game/boss_arrival_piranha/boss_arrival_piranha', { z: zIndexLevel5 });

/** From the point that a cannon turns around to what is told of a bite there: between its barrel and the purse. */
const BITE_TOLD = { aside: 118, above: 72 };
/** How large a neighbour's loss is, as a part of the player's own. */
const NEIGHBOURS = 0.6;
/** Width and height of that. */
const LOSS = [100, 60] as const;

const toldAt = (chairId: number) => `bite${chairId}`;

/** Where that is: each seat has one place for it. */
function besideCannon(chairId: number): Point {
  const seat = FishUtil.getRelativeChairId(chairId);
  const [cannon, purse] = [TableConfig.BULLETS_POS[seat]!, TableConfig.PLAYERS_POS[seat]!];
  return {
    x: cannon.x + Math.sign(purse.x - cannon.x) * BITE_TOLD.aside,
    y: cannon.y + (FishUtil.isAcross(chairId) ? -1 : 1) * BITE_TOLD.above,
  };
}

/** A loss is worth more than a miss: while one is told, nobody reads of the other. */
export function showPiranhaMiss(hub: EffectLayer, chairId: number) {
  const name = toldAt(chairId);
  if (!hub.node.find(name)) void hub.show(`${ROOM}missNode`, besideCannon(chairId), { name, z: zIndexLevel1 });
}

/** Whether somebody's words lie there, where a neighbour's loss would stand. */
function isSpokenAt(hub: EffectLayer, { x, y }: Point) {
  const [width, height] = LOSS;
  const place = { ...hub.node.toWorld(x - width / 2, y - height / 2), width, height };
  return [...said].some((words) => words.live && overlaps(words.worldBox, place));
}

/** It replaces what was told of the last bite. At the upper seats, the number falls instead of rising. */
export function showPiranhaLostGold(hub: EffectLayer, chairId: number, amount: number) {
  const place = besideCannon(chairId);
  if (!isOwn(chairId) && isSpokenAt(hub, place)) return;
  const name = toldAt(chairId);
  const prepare = (node: Node) => {
    hub.node.find(name)?.destroy();
    node.get(EatGold)!.setContent(`-${formatShort(amount)}`);
  };
  const scale = isOwn(chairId) ? 1 : NEIGHBOURS;
  const path = ROOM + (FishUtil.isAcross(chairId) ? 'eatGold2' : 'eatGold');
  void hub.show(path, place, { name, scale, z: zIndexLevel1, prepare });
}

export const showPiranhaTaskFail = (hub: EffectLayer) =>
  hub.announce(`${ROOM}piranhaTaskFailNode`, { z: zIndexLevel1 });
