// What the hall shows of the player's riches: what he has, less what is still on its way to him.

import { GameUtil } from '../../core/player/GameUtil';
import { heldBack } from '../../core/player/heldBack';
import { ENUM_ITEM } from '../../core/player/items';
import { PlayerData } from '../../core/player/PlayerData';

const { GOLD, DIAMOND } = ENUM_ITEM;

export function shownCount(item: number) {
  const owned = item === GOLD ? PlayerData.getGold() : PlayerData.getItemByKey(item);
  const shown = owned - heldBack.amount(GameUtil.instance.myChairId, item);
  return item === DIAMOND ? Math.max(0, shown) : shown;
}
