// Goods of the exchange shop as its pages show them: which, in what order, and whether they can still be had.

import { Language } from '../../../core/base/Language';
import { loadUrlTexture } from '../../../core/base/webPictures';
import type { GiftMallRow } from '../../../core/items/GiftMallRow';
import { PackManager } from '../../../core/items/PackManager';
import { PlayerData } from '../../../core/player/PlayerData';
import { tellPlayer } from '../../../core/popups/messageBox';
import type { ClientCmd } from '../../../core/proto/ClientCmd';
import { GoodsKindEnum, GoodsTypeEnum } from '../../../core/proto/enums';
import type { Answer } from '../../../core/proto/messages';
import type { Sprite } from '../../../engine/sprite';
import { allowedLeft, costOf, isDelivered, stockLeft } from './giftRows';

export type GoodsInfo = Answer<ClientCmd.GIFTMALL_REQ_JQ_STOREINFO>['goods'][number];
export type GiftRows = Readonly<Record<string, GiftMallRow>>;

/** Some goods with what the server says of them now. */
export interface Gift {
  readonly json: GiftMallRow;
  readonly data: GoodsInfo;
}

const REAL: readonly GoodsKindEnum[] = [
  GoodsKindEnum.Kind_Cards,
  GoodsKindEnum.Kind_Life,
  GoodsKindEnum.Kind_GameProduct,
];

/** Something to hold in one's hands. */
export const isRealGift = ({ subtype }: GiftMallRow) => REAL.includes(subtype);

export const canPay = (row: GiftMallRow, count = 1) => PlayerData.getItemByKey(row.costitemid) >= costOf(row, count);

/** Shows the goods: things of the game as everywhere, others as their own picture has them. */
export function showGoods(sprite: Sprite, row: GiftMallRow) {
  sprite.picture = PackManager.loadPropSpriteFrame(row.itemid);
  if (!isDelivered(row)) void loadUrlTexture(row.icon, sprite);
}

/** Tells whose VIP level is too low for the goods; true for everybody else. */
export function isNobleEnough({ userbuyviplimit }: GiftMallRow) {
  const isEnough = userbuyviplimit <= PlayerData.getVipLevel();
  if (!isEnough) tellPlayer(Language.lang('GiftShopExchangeAdress_error5', '', [userbuyviplimit]));
  return isEnough;
}

/** Those of the server's goods that this player is offered. */
export const offered = (rows: GiftRows, goods: readonly GoodsInfo[]) =>
  goods.flatMap((data) => {
    const json = rows[data.goodsIndex];
    return json ? [{ json, data }] : [];
  });

/** What fish tickets buy: things to hold in one's hands, or things of the game. */
export const ticketGifts = (gifts: readonly Gift[], isReal: boolean, onlyPayable: boolean) =>
  gifts
    .filter(({ json }) => json.type === GoodsTypeEnum.Type_JiangQuan && !json.rareflag)
    .filter(({ json }) => (isReal ? isRealGift(json) : json.subtype === GoodsKindEnum.Kind_GameItem))
    .filter(({ json }) => !onlyPayable || canPay(json))
    .sort(({ json: a }, { json: b }) => a.top - b.top || a.price - b.price || a.goodsIndex - b.goodsIndex);

export type Standing = 'open' | 'soldOut' | 'enough';

export function standingOf({ json, data }: Gift): Standing {
  if (!stockLeft(json, data)) return 'soldOut';
  return allowedLeft(json, data) ? 'open' : 'enough';
}
