// Buying for real money: checks whether the player may pay, opens the store, and waits for the end of the purchase.

import { GlobalConfig } from '#core/base/GlobalConfig';
import { Language } from '#core/base/Language';
import { getJsonByFileName } from '#core/base/tables';
import { HttpUtil } from '#core/line/HttpUtil';
import { osName } from '#core/phone/device';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ResourceLoadUtil } from '#core/popups/ResourceLoadUtil';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { frame } from '#engine/frame';
import type { ChargeTipsData } from './ChargeTips';
import { GAME, signatureOf } from './channelService';
import { standInStore } from './standInStore';

/** A row of the table "hall_mall": a product that the stores sell. */
export interface HallMallRow {
  id: string;
  name?: string;
  productIDApple: string;
  productIDGoogle: string;
  amount: number;
  /** What the product brings, as item and count: "100001,500;100011,2". */
  content?: string;
  /** The cannon in the product. */
  cannon?: number;
}

type HallMall = Record<string, HallMallRow>;

const { AntiAddictionTips1, ChargeTips, levelUpSource, realAuthLayer, realAuthLayer2 } = ViewConstantVals;

/** Signs the question whether a player may pay. It is no secret: everybody has the game's scripts. */
const SALT = import.meta.env.VITE_PAY_SALT ?? '';
/** Milliseconds for the answer to whether he may pay; without one, he may. */
const ASKS = 5_000;
/** If the store hasn't answered after so many seconds, the player can buy again. */
const LONGEST_PURCHASE = 120;

const rowOf = async (product: string) => (await getJsonByFileName<HallMall>('hall_mall'))?.[product];

// ── who may pay ──

/** Buys a product, if the player may pay now. */
export function realPay(product: string) {
  if (GameUtil.instance.mUserInfo.isOldRealNameView) charge(product);
  else checkPay(product);
}

async function checkPay(product: string) {
  ResourceLoadUtil.openLoadLayer();
  const row = await rowOf(product);
  if (!row) return ResourceLoadUtil.closeLoadLayer();
  const decide = (answer: { code?: number; msg?: string } | null) => {
    ResourceLoadUtil.closeLoadLayer();
    if (answer?.code === 0) PopLayerManager.popView(AntiAddictionTips1, [answer.msg]);
    else if (answer?.code === 1) charge(product);
  };
  const goOn = () => {
    ResourceLoadUtil.closeLoadLayer();
    charge(product); // if nobody can say whether he may pay, the game server decides
  };
  const service = MySdk.ins.getSDKRealNameUrl();
  const { userId } = PlayerData;
  const question = {
    game: GAME,
    code: 'canpay',
    userId,
    paymoney: row.amount,
    channel: GlobalConfig.channelId,
    version: GlobalConfig.version,
  };
  // the game's own server knows the player by his token, and also checks whether he may still buy the product
  if (!service) return HttpUtil.http('canpay', { ...question, product }, decide, goOn, false, undefined, ASKS);
  const sign = signatureOf(SALT, userId, row.amount);
  HttpUtil.httpReq(service, { ...question, sign }, decide, goOn);
}

/** Opens the form for the player's real name; there are two, by whether his account has a name of its own. */
export function openRealAuthLayer() {
  PopLayerManager.closeView(levelUpSource);
  const plain = GameUtil.instance.mUserInfo.isNicknameLogin || !PlayerData.checkNickOpen();
  PopLayerManager.popView(plain ? realAuthLayer2 : realAuthLayer);
}

// ── the purchase ──

/** Whether a purchase is under way. */
export let isCharge = false;
/** Numbers the purchases, so that one that ends late doesn't end the one after it. */
let purchases = 0;

/**
 * Called when a purchase ends: with words for the player, if any. `isUnsure` means that the store doesn't know whether he has
 * paid.
 */
export type Done = (message?: string, isUnsure?: boolean) => void;

interface Order {
  readonly product: string;
  readonly buyer: number;
  readonly end: () => void;
  /** True when the server has delivered the goods. */
  isSettled?: true;
}

/** The orders for which the store has not told the end. */
const open = new Set<Order>();

/** The server has delivered a product: notes that at the player's last order for it, and stops waiting for the store. */
export function settleOrder(product: string) {
  const isOwn = ({ buyer }: Order) => buyer === PlayerData.userId;
  const order = [...open].findLast((one) => one.product === product && isOwn(one) && !one.isSettled);
  if (!order) return;
  order.isSettled = true;
  order.end();
}

/** Opens the store for a product. However the purchase ends there, the goods come from the server. */
export async function charge(product: string) {
  if (isCharge) return;
  const certified = PlayerData.checkRealNameCertify() || PlayerData.checkServerCharge();
  if (!certified && PlayerData.checkServerControlRealNameCertify()) {
    const source = Language.lang('realAuth_auth');
    PopLayerManager.popView(levelUpSource, { source, sureCallBack: openRealAuthLayer, hideCloseBtn: true });
    return;
  }
  const end = beginPurchase();
  const row = await rowOf(product);
  if (!row) return end();
  const own: Order = { product, buyer: PlayerData.userId, end };
  open.add(own);
  const done: Done = (message, isUnsure) => {
    end();
    open.delete(own);
    if (own.buyer !== PlayerData.userId) return; // another player has logged in meanwhile
    // if the goods have come, it doesn't matter that the store was unsure
    if (message && !(isUnsure && own.isSettled)) tellPlayer(message);
  };
  if (MySdk.ins.sdk) order(product, row, done);
  else standInStore(row, done);
}

/** Tells the player to wait, until the purchase ends, he closes the pop-up, or too much time has passed. */
function beginPurchase() {
  const own = ++purchases;
  isCharge = true;
  const end = () => {
    if (!isCharge || own !== purchases) return;
    isCharge = false;
    stopWaiting();
    PopLayerManager.closeView(ChargeTips);
  };
  // he may have paid already: then the goods come later
  const onCancel = () => {
    end();
    tellPlayer(Language.lang('charge_comes'));
  };
  const stopWaiting = frame.after(LONGEST_PURCHASE, onCancel);
  const tips: ChargeTipsData = { text: Language.lang('charge_wait'), onClose: end, onCancel };
  PopLayerManager.popView(ChargeTips, tips);
  return end;
}

function order(product: string, row: HallMallRow, done: Done) {
  const { channelId, version } = GlobalConfig;
  const more = {
    payWayNo: channelId,
    spreadId: channelId,
    normalRecharge: 1,
    controlVersion: version,
    trackmsg: { devicetype: osName(), idfa: '', trackid: '' },
    ProductId: '',
    prop_id: '',
  };
  const { userId } = PlayerData;
  const parameters = JSON.stringify(more);
  const root = MySdk.ins.getWwwPayUrl();
  MySdk.ins.pay(userId, storeIds(row), row.amount, channelId, parameters, product, version, root, (message) =>
    done(message),
  );
}

/** The ids of a product at both stores; the phone takes the one that its store knows. */
const storeIds = ({ productIDApple, productIDGoogle }: HallMallRow) => `${productIDApple}|${productIDGoogle}`;

// ── prices ──

interface StorePrice {
  id: string;
  price: string;
  oriPrice: string;
}

const externalStorePrice = new Map<string, StorePrice>();

/** Asks the phone's store for its prices, and for purchases that were paid but never delivered. */
export async function gGoogleGoods() {
  if (!MySdk.ins.sdk) return;
  const { userId } = PlayerData;
  const products = (await getJsonByFileName<HallMall>('hall_mall')) ?? {};
  const asked = Object.entries(products).map(([id, row]) => [id, { id, pId: storeIds(row) }]);
  MySdk.ins.gGoogleGoods(userId, '', JSON.stringify(Object.fromEntries(asked)), (answer) => {
    const price: StorePrice = JSON.parse(answer);
    if (price.id) externalStorePrice.set(price.id, price);
  });
  MySdk.ins.rGoogleGoods(userId);
}

/** The price of a product at the phone's store, now and before a reduction; null if the store has told none. */
export function getExtPrice(product: string) {
  const known = externalStorePrice.get(product);
  return known?.price ? { p: known.price, op: known.oriPrice, pc: '' } : null;
}

/** The price of a product as the phone's store writes it, or else the one from the table. */
export const priceOf = (goods?: HallMallRow) => (goods ? (getExtPrice(goods.id)?.p ?? `¥${goods.amount}`) : '');

/** The price in yuan, or 0 if there is no such product. Spare: nothing uses it at present. */
export const getPayNumByCannonLevel = async (product: string) => (await rowOf(product))?.amount ?? 0;

/** Tells the phone's app which player has logged in. */
export function noticeUserId() {
  const { userId } = PlayerData;
  MySdk.ins.noticeUserId(userId);
  MySdk.ins.reportData('log_in', 'user_id', String(userId), userId);
}
