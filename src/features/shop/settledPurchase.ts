// What follows when the server has delivered a purchase: new balances, a new VIP level, and a pop-up that shows what was
// bought. What else belongs to a product is known to the feature that sells it: see `Sale`.
import { ConstantVals } from '#core/base/ConstantVals';
import { ITEM } from '#core/items/ids';
import { VipManager } from '#core/items/VipManager';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals, type ViewEntry } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { stage } from '#engine/stage';
import { settleOrder } from './purchase';
import type { Gain, SuccessData } from './RechargeSuccess';

export type Paid = Answer<ClientCmd.HALL_MALL_PAY_SUCCESS>;

/** A feature's part in a purchase. All of it may be left out. */
export interface Sale {
  /** Windows that offer what has been bought now. */
  readonly closes?: readonly ViewEntry[];
  /** What changes in the player's record besides his balances. */
  readonly changes?: (paid: Paid) => Readonly<Record<string, unknown>>;
  /** The goods are there, and the record knows it. */
  readonly delivered?: (paid: Paid) => void;
  /** A message that the player reads before the pop-up comes. */
  readonly message?: (paid: Paid) => string | undefined;
  /** Whether the pop-up comes; without this, always. */
  readonly isShown?: (paid: Paid) => boolean;
  /** The player has closed the pop-up. */
  readonly seen?: (paid: Paid) => void;
}

/** What the `purchases.ts` of a feature exports: its sales, by the product's id or the first letters of several. */
export type Sales = Readonly<Record<string, Sale>>;

const files = import.meta.glob('../*/purchases.ts', { eager: true }) as Record<string, { purchases: Sales }>;
const sales = Object.values(files).flatMap(({ purchases }) => Object.entries(purchases));

/** How the ids of gifts for returning players begin. */
const COMEBACK = 'HG';

const { GAMESCENENAME, HALLSCENENAME } = ConstantVals;
const { RechargeSuccessLayer, ShopLayer, TipsLayer_1, VIPLevelLayer, VipPrivilegeLayer } = ViewConstantVals;

export function recvPayData(paid: Paid) {
  settleOrder(paid.jfdId);
  const own = sales.flatMap(([product, sale]) => (paid.jfdId.startsWith(product) ? sale : []));
  const rises = PlayerData.getVipLevel() < paid.vip; // read now, since the player's record gets the new level below

  for (const view of own.flatMap(({ closes = [] }) => closes)) PopLayerManager.closeView(view);
  PlayerData.decode(Object.assign(changesAfter(paid), ...own.map(({ changes }) => changes?.(paid))));
  tell(ClientCmd.USER_PROFILE_DISPLAY); // it also knows for how long a new frame around the face lasts
  for (const { delivered } of own) delivered?.(paid);

  if (own.some(({ isShown }) => isShown?.(paid) === false)) return;
  const onClose = () => {
    GameUtil.instance.mallOpenSourceVip = false; // the mall closes, and doesn't lead back to the VIP privileges
    PopLayerManager.closeView(ShopLayer);
    const leadsOn = own.some(({ seen }) => seen) && !paid.jfdId.startsWith(COMEBACK);
    if (!leadsOn && !PopLayerManager.getPopView(VipPrivilegeLayer)) bus.emit(ConstantVals.CLOSE_VIPPRIVILEGE);
    for (const { seen } of own) seen?.(paid);
  };
  const messages = own.flatMap(({ message }) => message?.(paid) ?? []);
  void showSuccess([gainsOf(paid), onClose, rises], messages);
}

function gainsOf({ showItem }: Paid) {
  const gains: Gain[] = (showItem?.toolItem ?? []).map(({ id, count }) => [id, count]);
  return showItem?.score ? [[ITEM.gold, showItem.score] as const, ...gains] : gains;
}

/**
 * Purchases that the player has not seen yet, in the order in which they came: with what he has still to read, and who has made
 * them.
 */
const unseen: { readonly data: SuccessData; readonly messages: string[]; readonly userId: number }[] = [];

/** Waits until the player has closed all messages. */
async function allRead() {
  while (PopLayerManager.isPopLayerExists(TipsLayer_1)) await pause(0.2);
}

/** Shows the purchases one after the other. If the scene ends while a pop-up is open, the next scene shows it again. */
async function showSuccess(data: SuccessData, messages: string[]) {
  // the loop below is running already, and will come to it
  if (unseen.push({ data, messages, userId: PlayerData.userId }) > 1) return;
  for (let next = unseen[0]; next; next = unseen[0]) {
    const scene = await nextScene();
    await allRead(); // first what is open already
    const { data: bought, userId } = next;
    if (userId !== PlayerData.userId) {
      unseen.shift(); // another player has logged in meanwhile
      continue;
    }
    for (const message of next.messages.splice(0)) tellPlayer(message);
    await allRead();
    const open = () => stage.scene === scene && PopLayerManager.popView(RechargeSuccessLayer, bought);
    // if a window is open, it is the shop, and the pop-up comes at once
    if (PopLayerManager.isAnyOpen()) open();
    else await turns.take(open);
    for (const view of [RechargeSuccessLayer, VIPLevelLayer]) await PopLayerManager.gone(view);
    if (stage.scene === scene) unseen.shift();
  }
}

/** The hall or the table in which the player is; between two scenes, it waits for the next. */
async function nextScene() {
  while (stage.sceneName !== HALLSCENENAME && stage.sceneName !== GAMESCENENAME) {
    await pause(1);
  }
  return stage.scene;
}

/** What every purchase changes in the player's record. */
function changesAfter({ vip, rmb, rmbToNextVip, lastPayPoint, treasure }: Paid) {
  const nextLevel = VipManager.getVipExp(vip + 1);
  return {
    vipLevel: vip,
    nowPayMoney: PlayerData.getNowPayMoney() + rmb,
    payAmountSum: PlayerData.getPayAmountSum() + rmb,
    payPointSum: PlayerData.getPayPointSum() + lastPayPoint,
    ...(nextLevel && { vipExp: nextLevel - rmbToNextVip }), // the highest level has no next one
    ...(!room.checkInGame() && { treasureUpdate: treasure }), // at a table, messages of their own bring the balances
  };
}
