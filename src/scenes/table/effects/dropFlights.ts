// Shows how dropped items and rewards fly: each pops up as an icon and flies to its winner. The player's balance counts
// an item when it lands, even if its icon could not be shown.

import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { isOwn } from '#core/player/GameUtil';
import type { DropItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { call, delay, jumpBy, type Motion, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { shareOf } from '../rank';
import { FishUtil } from '../sea/FishUtil';
import { afterStage } from '../sea/Spotlight';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndex2Level2 } from './heights';
import { goldReturnEffectToPosition } from './rings';

const PIECE = 'game/dropOut';
/** Seconds from an item's fall until it flies to the seat. */
const LIES = 1.6;
/** Seconds in which it flies there. */
const FLIES = 0.5;
/** How much larger an item is that the player has won in a hunt, until it flies. */
const WON = 1.8;

/** Puts an icon on the sea. If it stands for several items, it tells their number. */
function put(hub: EffectLayer, picture: Picture, { x, y }: Point, motion: Motion, count = 1) {
  const piece = poolManager.getNodeByRes(PIECE);
  if (!piece) return;
  (piece.find('prop_icon') as Sprite).picture = picture;
  (piece.find('count') as Label).text = count > 1 ? `×${count}` : '';
  hub.effectNode2.put(piece.at(x, y, { z: zIndex2Level2, scale: 0 }));
  piece.run(sequence(motion, giveBack));
}

const giveBack = call((node) => poolManager.remove(node));

/** An item, or several as one icon, falls at `from` and flies to a seat. */
function fall(hub: EffectLayer, item: number, from: Point, to: Point, isMine: boolean, count: number, size = 1) {
  const usual = shareOf(isMine);
  const lie = sequence(scaleTo(0.1, usual * size), jumpBy(0.45, 0, 0, 60), jumpBy(0.25, 0, 0, 20), delay(LIES - 0.8));
  const fly = parallel(moveTo(FLIES, to.x, to.y), scaleTo(FLIES, usual));
  put(hub, PackManager.loadPropSpriteFrame(item), from, sequence(lie, fly), count);
  frame.after(LIES + FLIES, () => goldReturnEffectToPosition.call(hub, to), hub);
}

/** The same, and the player's balance counts it when it has landed. */
function drop(hub: EffectLayer, item: number, from: Point, to: Point, isMine: boolean, count = 1) {
  fall(hub, item, from, to, isMine, count);
  if (isMine) frame.after(LIES + FLIES, () => bus.emit(ConstantVals.RESERVE_ITEM_SUB, { [item]: count }), hub);
}

export function showDropOutProp(
  this: EffectLayer,
  from: Point,
  to: Point,
  _icon: string,
  itemId: number,
  isMine: boolean,
  count?: number,
) {
  drop(this, itemId, from, to, isMine, count);
}

export function showDropOutDiamond(this: EffectLayer, from: Point, to: Point, isMine: boolean, count?: number) {
  drop(this, ITEM.diamond, from, to, isMine, count);
}

/**
 * Items of the piranha, scattered over the middle of the sea. Of a neighbour's, one of each kind is enough: a badge at his seat tells
 * them.
 */
export function collectDropOutProp(
  this: EffectLayer,
  dropGroups: readonly (readonly Pick<DropItem, 'itmeId' | 'count'>[])[],
  chairId: number,
) {
  const to = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  const isMine = isOwn(chairId);
  const items = dropGroups.flat().flatMap(({ itmeId, count }) => Array<number>(isMine ? count : 1).fill(itmeId));
  for (const item of items) drop(this, item, scattered(CENTRE), to, isMine);
}

const scattered = ({ x, y }: Point): Point => ({
  x: x + random(-190, 190),
  y: y + random(-150, 150),
});

/** What the player has won in a hunt: one icon for each item, with its number, since a heap would cover the fish. */
export function collectDiamond(this: EffectLayer, to: Point, won: Readonly<Record<string, number>>) {
  const { diamondChange, prop_fly } = AudioManager;
  afterStage(() => {
    for (const [item, count] of Object.entries(won)) fall(this, Number(item), CENTRE, to, true, count, WON);
    AudioManager.instance.playEffect(diamondChange);
    frame.after(LIES, () => AudioManager.instance.playEffect(prop_fly), this);
  });
}
