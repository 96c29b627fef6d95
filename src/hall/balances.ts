// What the hall shows of the player's riches: what he has, less what is still on its way to him.

import { GameUtil } from '../player/GameUtil';
import { heldBack } from '../player/heldBack';
import { ENUM_ITEM } from '../player/items';
import { PlayerData } from '../player/PlayerData';

const { GOLD, DIAMOND } = ENUM_ITEM;

export function shownCount(item: number) {
  const owned = item === GOLD ? PlayerData.getGold() : PlayerData.getItemByKey(item);
  const shown = owned - heldBack.amount(GameUtil.instance.myChairId, item);
  return item === DIAMOND ? Math.max(0, shown) : shown;
}
