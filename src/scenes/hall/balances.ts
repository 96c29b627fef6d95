// The balances as the hall shows them: what the player owns, without what is still flying to him.
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';

export function shownCount(item: number) {
  const owned = item === ITEM.gold ? PlayerData.getGold() : PlayerData.getItemByKey(item);
  const shown = owned - heldBack.amount(GameUtil.instance.myChairId, item);
  return item === ITEM.diamond ? Math.max(0, shown) : shown;
}
