// How many of an item the player sees as his: without what is still flying to him.

import { GameUtil } from '../../player/GameUtil';
import { heldBack } from '../../player/heldBack';
import { ENUM_ITEM } from '../../player/items';
import { PlayerData } from '../../player/PlayerData';

export const shownItems = (item: number) =>
  Math.max(0, PlayerData.getItemByKey(item) - heldBack.amount(GameUtil.instance.myChairId, item));

export const shownStones = () => shownItems(ENUM_ITEM.MAGIC_STONE);
