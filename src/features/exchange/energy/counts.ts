// How many magic stones and warheads the player sees: his balance without what is still flying to him.
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';

export const shownItems = (item: number) =>
  Math.max(0, PlayerData.getItemByKey(item) - heldBack.amount(GameUtil.instance.myChairId, item));

export const shownStones = () => shownItems(ITEM.magicStone);
