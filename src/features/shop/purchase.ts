// Buying for real money: who may, the order at the store, and what follows when the store says nothing.

import { GlobalConfig } from '../../core/base/GlobalConfig';
import { Language } from '../../core/base/Language';
import { getJsonByFileName } from '../../core/base/tables';
import { HttpUtil } from '../../core/line/HttpUtil';
import { osName } from '../../core/phone/device';
import { MySdk } from '../../core/phone/MySdk';
import { GameUtil } from '../../core/player/GameUtil';
import { PlayerData } from '../../core/player/PlayerData';
import { tellPlayer } from '../../core/popups/messageBox';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ResourceLoadUtil } from '../../core/popups/ResourceLoadUtil';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { frame } from '../../engine/frame';
import type { ChargeTipsData } from './ChargeTips';
import { GAME, signatureOf } from './channelService';
import { standInStore } from './standInStore';

/** A product of the stores. */
export interface HallMallRow {
  id: string;
  name?: string;
  productIDApple: string;
  productIDGoogle: string;
  amount: number;
  /** What it brings, as item texts are written: "100001,500;100011,2". */
  content?: string;
  /** The cannon that comes with it. */
  cannon?: number;
}

type HallMall = Record<string, HallMallRow>;

const { AntiAddictionTips1, ChargeTips, levelUpSource, realAuthLayer, realAuthLayer2 } = ViewConstantVals;

/** Shared with the service that says who may pay. */
const SALT = import.meta.env.VITE_PAY_SALT ?? '';
/** Seconds after which a store that says nothing no longer keeps the player from buying. */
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
    charge(product); // the server has the last word
  };
  const service = MySdk.ins.getSDKRealNameUrl();
  const { userId } = GameUtil.instance.mUserInfo;
  const question = {
    game: GAME,
    code: 'canpay',
    userId,
    paymoney: row.amount,
    channel: GlobalConfig.channelId,
    version: GlobalConfig.version,
  };
  // the game's own server knows by the token who asks, and what is still on offer for him
  if (!service) return HttpUtil.http('canpay', { ...question, product }, decide, goOn);
  const sign = signatureOf(SALT, userId, row.amount);
  HttpUtil.httpReq(service, { ...question, sign }, decide, goOn);
}

/** The form for the real name that suits the account. */
export function openRealAuthLayer() {
  PopLayerManager.closeView(levelUpSource);
  const plain = GameUtil.instance.mUserInfo.isNicknameLogin || !PlayerData.checkNickOpen();
  PopLayerManager.popView(plain ? realAuthLayer2 : realAuthLayer);
}

// ── the purchase ──

/** Whether a purchase is under way. */
export let isCharge = false;
/** Counts the purchases, so that a late end does not end the next one. */
let purchases = 0;

/** How a purchase ends for the game: with words, if there is something to know, and whether the store itself is in doubt. */
export type Done = (message?: string, isUnsure?: boolean) => void;

interface Order {
  readonly product: string;
  readonly buyer: number;
  readonly end: () => void;
  /** The goods are there. */
  isSettled?: true;
}

/** Orders of which the store has not told the end. */
const open = new Set<Order>();

/** The goods of one order are there: of the last one, for which the player may still be waiting. */
export function settleOrder(product: string) {
  const isOwn = ({ buyer }: Order) => buyer === PlayerData.userId;
  const order = [...open].findLast((one) => one.product === product && isOwn(one) && !one.isSettled);
  if (!order) return;
  order.isSettled = true;
  order.end();
}

/** Opens the store. Whatever becomes of the purchase, the goods come from the server. */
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
    if (own.buyer !== PlayerData.userId) return; // somebody else plays now
    // who has his goods already reads nothing of a store that was in doubt
    if (message && !(isUnsure && own.isSettled)) tellPlayer(message);
  };
  if (MySdk.ins.sdk) order(product, row, done);
  else standInStore(row, done);
}

/** Shows that the order is being handled, until it ends, the player cancels, or nothing has come for long. */
function beginPurchase() {
  const own = ++purchases;
  isCharge = true;
  const end = () => {
    if (!isCharge || own !== purchases) return;
    isCharge = false;
    stopWaiting();
    PopLayerManager.closeView(ChargeTips);
  };
  // he may have paid: the goods come without him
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
  const { userId } = GameUtil.instance.userInfo;
  const parameters = JSON.stringify(more);
  const root = MySdk.ins.getWwwPayUrl();
  MySdk.ins.pay(userId, storeIds(row), row.amount, channelId, parameters, product, version, root, (message) =>
    done(message),
  );
}

/** The store takes the one that it knows. */
const storeIds = ({ productIDApple, productIDGoogle }: HallMallRow) => `${productIDApple}|${productIDGoogle}`;

// ── prices ──

interface StorePrice {
  id: string;
  price: string;
  oriPrice: string;
}

const externalStorePrice = new Map<string, StorePrice>();

/** Asks the phone's store for its prices, and for purchases that were paid but never confirmed. */
export async function gGoogleGoods() {
  if (!MySdk.ins.sdk) return;
  const { userId } = GameUtil.instance.userInfo;
  const products = (await getJsonByFileName<HallMall>('hall_mall')) ?? {};
  const asked = Object.entries(products).map(([id, row]) => [id, { id, pId: storeIds(row) }]);
  MySdk.ins.gGoogleGoods(userId, '', JSON.stringify(Object.fromEntries(asked)), (answer) => {
    const price: StorePrice = JSON.parse(answer);
    if (price.id) externalStorePrice.set(price.id, price);
  });
  MySdk.ins.rGoogleGoods(userId);
}

/** The store's price now and before a reduction, or null while there is none: then the table's amount counts. */
export function getExtPrice(product: string) {
  const known = externalStorePrice.get(product);
  return known ? { p: known.price, op: known.oriPrice, pc: '' } : null;
}

/** What a product costs, as the phone's store writes it; where there is none, the table's price counts. */
export const priceOf = (goods?: HallMallRow) => (goods ? (getExtPrice(goods.id)?.p ?? `¥${goods.amount}`) : '');

/** 0 when the product is not known. Spare: nothing uses it at present. */
export const getPayNumByCannonLevel = async (product: string) => (await rowOf(product))?.amount ?? 0;

/** Tells the phone who is logged in. */
export function noticeUserId() {
  const { userId } = GameUtil.instance.userInfo;
  MySdk.ins.noticeUserId(userId);
  MySdk.ins.reportData('log_in', 'user_id', String(userId), userId);
}
