// Which goods the pages of the exchange shop list, in what order, and whether they can still be bought.

import { Language } from '#core/base/Language';
import { loadUrlTexture } from '#core/base/webPictures';
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import type { ClientCmd } from '#core/proto/ClientCmd';
import { GoodsKindEnum, GoodsTypeEnum } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import type { Sprite } from '#engine/sprite';
import { allowedLeft, costOf, isDelivered, stockLeft } from './giftRows';

export type GoodsInfo = Answer<ClientCmd.GIFTMALL_REQ_JQ_STOREINFO>['goods'][number];
export type GiftRows = Readonly<Record<string, GiftMallRow>>;

/** A row of the goods table, with the stock that the server reports for it. */
export interface Gift {
  readonly json: GiftMallRow;
  readonly data: GoodsInfo;
}

const REAL: readonly GoodsKindEnum[] = [
  GoodsKindEnum.Kind_Cards,
  GoodsKindEnum.Kind_Life,
  GoodsKindEnum.Kind_GameProduct,
];

/** Whether the goods are real things, and not things for the game. */
const isRealGift = ({ subtype }: GiftMallRow) => REAL.includes(subtype);

export const canPay = (row: GiftMallRow, count = 1) => PlayerData.getItemByKey(row.costitemid) >= costOf(row, count);

/** Shows the picture of the goods. Real things may have one of their own, loaded from the web. */
export function showGoods(sprite: Sprite, row: GiftMallRow) {
  sprite.picture = PackManager.loadPropSpriteFrame(row.itemid);
  if (!isDelivered(row)) void loadUrlTexture(row.icon, sprite);
}

/** Whether the player's VIP level is high enough for the goods. If not, he is told which one it takes. */
export function isNobleEnough({ userbuyviplimit }: GiftMallRow) {
  const isEnough = userbuyviplimit <= PlayerData.getVipLevel();
  if (!isEnough) tellPlayer(Language.lang('GiftShopExchangeAdress_error5', '', [userbuyviplimit]));
  return isEnough;
}

/** The goods on the server's list that this player may see. */
export const offered = (rows: GiftRows, goods: readonly GoodsInfo[]) =>
  goods.flatMap((data) => {
    const json = rows[data.goodsIndex];
    return json ? [{ json, data }] : [];
  });

/** The goods for fish tickets: real things, or things for the game. */
export const ticketGifts = (gifts: readonly Gift[], isReal: boolean, onlyPayable: boolean) =>
  gifts
    .filter(({ json }) => json.type === GoodsTypeEnum.Type_JiangQuan && !json.rareflag)
    .filter(({ json }) => (isReal ? isRealGift(json) : json.subtype === GoodsKindEnum.Kind_GameItem))
    .filter(({ json }) => !onlyPayable || PlayerData.getItemByKey(json.costitemid) >= json.price)
    .sort(({ json: a }, { json: b }) => a.top - b.top || a.price - b.price || a.goodsIndex - b.goodsIndex);

export type Standing = 'open' | 'soldOut' | 'enough';

export function standingOf({ json, data }: Gift): Standing {
  if (!stockLeft(json, data)) return 'soldOut';
  return allowedLeft(json, data) ? 'open' : 'enough';
}
