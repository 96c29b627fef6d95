// Shows how dropped items and rewards fly: each pops up as an icon and flies to its winner. The player's balance counts
// an item when it lands, even if its icon could not be shown.

import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { poolManager } from '#core/base/poolManager';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { DropItem } from '#core/proto/schema';
import { AudioManager } from '#core/sound/AudioManager';
import { easeOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { call, curveTo, delay, jumpBy, type Motion, moveTo, scaleTo, sequence } from '#engine/motion';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import type { EffectLayer } from './EffectLayer';
import { CENTRE, zIndex2Level2 } from './heights';
import { goldReturnEffectToPosition } from './rings';

type Award = Answer<ClientCmd.BOMBBOSS_NOTIFY_KILLAWARD>;

const PIECE = 'game/dropOut';
/** Seconds from an item's fall until it flies to the seat. */
const LIES = 1.6;
/** Seconds in which it flies there. */
const FLIES = 0.5;

/** Puts an icon on the sea. */
function put(hub: EffectLayer, picture: Picture, { x, y }: Point, motion: Motion) {
  const piece = poolManager.getNodeByRes(PIECE);
  if (!piece) return;
  (piece.find('prop_icon') as Sprite).picture = picture;
  hub.effectNode2.put(piece.at(x, y, { z: zIndex2Level2, scale: 0 }));
  piece.run(sequence(motion, giveBack));
}

const giveBack = call((node) => poolManager.remove(node));

// ── one by one ──

/** An item falls at `from` and flies to a seat. `count` are counted when it lands, or in any case. */
function drop(hub: EffectLayer, item: number, from: Point, to: Point, isMine: boolean, count = 1) {
  const lie = sequence(scaleTo(0.1, 1), jumpBy(0.45, 0, 0, 60), jumpBy(0.25, 0, 0, 20), delay(LIES - 0.8));
  put(hub, PackManager.loadPropSpriteFrame(item), from, sequence(lie, moveTo(FLIES, to.x, to.y)));
  const land = () => {
    if (isMine) bus.emit(ConstantVals.RESERVE_ITEM_SUB, { [item]: count });
    goldReturnEffectToPosition.call(hub, to);
  };
  frame.after(LIES + FLIES, land, hub);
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

/** Items of the piranha, scattered over the middle of the sea. */
export function collectDropOutProp(
  this: EffectLayer,
  dropGroups: readonly (readonly Pick<DropItem, 'itmeId' | 'count'>[])[],
  chairId: number,
) {
  const to = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  const isMine = isOwn(chairId);
  const items = dropGroups.flat().flatMap(({ itmeId, count }) => Array<number>(count).fill(itmeId));
  for (const item of items) drop(this, item, scattered(CENTRE), to, isMine);
}

const scattered = ({ x, y }: Point): Point => ({
  x: x + random(-190, 190),
  y: y + random(-150, 150),
});

// ── many items at once ──

interface Throw {
  readonly from?: Point;
  readonly to: Point;
  /** Seconds between two items. */
  readonly every: number;
  /** Seconds of the flight to the seat. */
  readonly flight: number;
  /** The sound when an item pops out, and the one when it flies to the seat. */
  readonly sounds?: readonly string[];
  /** Called each time that an item has landed. */
  readonly landed?: () => void;
}

/** Seconds in which an item that is thrown up falls to its place. */
const FALLS = 0.5;
/** Seconds for which it then lies there. */
const RESTS = 2;

/** Throws items up from one place. They fall around it, and a little later fly to the seat. */
export function throwOut(hub: EffectLayer, pictures: readonly Picture[], look: Throw) {
  const { from = CENTRE, to, every, flight, sounds: [popsOut, flies] = [], landed } = look;
  const hear = (sound?: string) => call(() => AudioManager.instance.playEffect(sound));
  pictures.forEach((picture, i) => {
    const { x, y } = scattered(from);
    const top = [from.x, from.y + y + 200] as const;
    const motion = sequence(
      delay(i * every),
      hear(popsOut),
      scaleTo(0, 1),
      curveTo(FALLS, [[from.x, from.y], top, [x, y]]),
      delay(RESTS),
      hear(flies),
      moveTo(flight, to.x, to.y, easeOut(0.35)),
    );
    put(hub, picture, from, motion);
    if (landed) frame.after(i * every + FALLS + RESTS + flight, landed, hub);
  });
}

const FLYING_SOUNDS = [AudioManager.diamondChange, AudioManager.prop_fly];

/** The warheads that a boss of their room pays beside his gold. */
export function collectBullet(this: EffectLayer, { userID, bombs }: Award) {
  if (userID !== PlayerData.userId) return;
  const to = TableConfig.CHAIRS_CIRCLE_POS[GameUtil.instance.myRelativeChairId]!;
  const pictures = bombs
    .filter(({ id }) => id !== ITEM.gold)
    .flatMap(({ id, count }) => Array<Picture>(count).fill(PackManager.loadPropSpriteFrame(id)));
  throwOut(this, pictures, { to, every: 0.1, flight: 0.5 });
}

export function collectDiamond(this: EffectLayer, to: Point) {
  const diamonds = Array<Picture>(20).fill(PackManager.loadPropSpriteFrame(ITEM.diamond));
  throwOut(this, diamonds, { to, every: 0.1, flight: 0.5, sounds: FLYING_SOUNDS });
}
