// What follows a purchase that the store has settled: new balances and VIP level, and a pop-up that shows what was bought.
import { ConstantVals } from '../../core/base/ConstantVals';
import { Language } from '../../core/base/Language';
import { ITEM } from '../../core/items/ids';
import { PackManager } from '../../core/items/PackManager';
import { VipManager } from '../../core/items/VipManager';
import { tell } from '../../core/net/requests';
import { GameUtil } from '../../core/player/GameUtil';
import { PlayerData } from '../../core/player/PlayerData';
import { room } from '../../core/player/room';
import { tellPlayer } from '../../core/popups/messageBox';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { turns } from '../../core/popups/turns';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';
import { bus } from '../../engine/events';
import { pause } from '../../engine/frame';
import { stage } from '../../engine/stage';
import { openBatteryGiftLayer } from './openShops';
import { settleOrder } from './purchase';
import type { Gain, SuccessData } from './RechargeSuccess';

declare module '../../engine/events' {
  interface Payloads {
    OLDPLAYERCOMEBACK_PAYOK: [];
    GROWTHPACK_PAY_OK: [];
    INVESTMENT_PAY_OK: [];
  }
}

type PayOkResp = Answer<ClientCmd.HALL_MALL_PAY_SUCCESS>;

/** The card that brings an award every day is told to hand it out. */
export const TAKE_DAILY_AWARD = 7;
const CARD_DAYS = 30;
/** From this multiple on, no cannon gift is offered any more. */
const BEST_GIFT_CANNON = 5000;

const { ShopLayer, VipGiftLayer, VipPrivilegeLayer, valuePacksLayer, firstChargeLayer } = ViewConstantVals;
const { RechargeSuccessLayer, TipsLayer_1, VIPLevelLayer } = ViewConstantVals;
const { GAMESCENENAME, HALLSCENENAME } = ConstantVals;

export function recvPayData(paid: PayOkResp) {
  const { jfdId } = paid;
  settleOrder(jfdId);
  const kind = jfdId.slice(0, 3);
  const success = successOf(paid);
  const update = changesAfter(paid);

  if (jfdId === 'CZ_02' || jfdId === 'CZ_03') bus.emit(ConstantVals.INVESTMENT_PAY_OK);
  if (kind === 'ZP_') PopLayerManager.closeView(valuePacksLayer);
  if (kind === 'SC_') PopLayerManager.closeView(firstChargeLayer);

  if (jfdId === 'LB_02') {
    PopLayerManager.closeView(VipGiftLayer);
    success(() => tell(ClientCmd.SPECIAL_ITEM_HANDLE, { itemId: ITEM.nobleCard, type: TAKE_DAILY_AWARD }));
  } else if (jfdId === 'CZ_01') {
    bus.emit(ConstantVals.GROWTHPACK_PAY_OK);
    if (paid.showItem?.toolItem.length) success(() => {}); // paid again, it brings something else
  } else if (jfdId === 'SC_02' || kind === 'ZP_') {
    tellCannon(paid, () => success(() => showCannon(paid)));
  } else {
    success(() => {
      if (!PopLayerManager.getPopView(VipPrivilegeLayer)) bus.emit(ConstantVals.CLOSE_VIPPRIVILEGE);
      if (jfdId.startsWith('HG')) bus.emit(ConstantVals.OLDPLAYERCOMEBACK_PAYOK);
    });
  }

  PlayerData.decode(update);
  if (jfdId === 'LB_02') bus.emit(ConstantVals.REFRESH_AUTOFIRE);
}

/** Shows what was bought; `then` follows once the player has seen it. */
function successOf({ showItem, vip }: PayOkResp) {
  const gains: Gain[] = (showItem?.toolItem ?? []).map(({ id, count }) => [id, count]);
  if (showItem?.score) gains.unshift([ITEM.gold, showItem.score]);
  const rises = PlayerData.getVipLevel() < vip; // before the new level is known
  return (then: () => void) => {
    const onClose = () => {
      GameUtil.instance.mallOpenSourceVip = false; // nobody goes back to where the mall was opened
      PopLayerManager.closeView(ShopLayer);
      then();
    };
    showSuccess([gains, onClose, rises]);
  };
}

/** Purchases that have still to be seen, in the order in which they came, and by whom. */
const unseen: { readonly data: SuccessData; readonly userId: number }[] = [];

/** Shows what was bought, one purchase after the other. A scene that ends takes the pop-up with it: the next shows it again. */
async function showSuccess(data: SuccessData) {
  if (unseen.push({ data, userId: PlayerData.userId }) > 1) return; // its turn comes
  for (let next = unseen[0]; next; next = unseen[0]) {
    const scene = await nextScene();
    // what he has just been told is read first
    while (PopLayerManager.isPopLayerExists(TipsLayer_1)) await pause(0.2);
    const { data: bought, userId } = next;
    if (userId !== PlayerData.userId) {
      unseen.shift(); // somebody else plays now
      continue;
    }
    const open = () => stage.scene === scene && PopLayerManager.popView(RechargeSuccessLayer, bought);
    // he may still be in the shop
    if (PopLayerManager.isAnyOpen()) open();
    else await turns.take(open, { isLarge: true, outlasts: true });
    for (const view of [RechargeSuccessLayer, VIPLevelLayer]) await PopLayerManager.gone(view);
    if (stage.scene === scene) unseen.shift();
  }
}

/** The one that the player is in; on his way between two, the one to come. */
async function nextScene() {
  while (stage.sceneName !== HALLSCENENAME && stage.sceneName !== GAMESCENENAME) {
    await pause(1);
  }
  return stage.scene;
}

/** The player's record after the purchase. */
function changesAfter(paid: PayOkResp) {
  const { jfdId, vip, rmb } = paid;
  const update: Record<string, unknown> = {
    vipLevel: vip,
    nowPayMoney: PlayerData.getNowPayMoney() + rmb,
    payAmountSum: PlayerData.getPayAmountSum() + rmb,
    payPointSum: PlayerData.getPayPointSum() + paid.lastPayPoint,
  };
  const nextLevel = VipManager.getVipExp(vip + 1);
  if (nextLevel) update.vipExp = nextLevel - paid.rmbToNextVip; // nothing is above the highest level
  // the table shows balances by messages of its own
  if (!room.checkInGame()) update.treasureUpdate = paid.treasure;
  if (jfdId === 'SC_01' || jfdId === 'SC_02') update.IsFirstRecharge = true;
  if (jfdId === 'LB_03') update.luckyTime = 0;
  if (jfdId === 'LB_02') update.timeOfNoble = PlayerData.getTimeOfNoble() + CARD_DAYS;
  if ((jfdId === 'SC_02' || jfdId.startsWith('ZP_')) && unlocks(paid)) update.unlockedCannon = paid.unlockedCannon;
  return update;
}

/** Whether it brings a new cannon, and not something else because the player has a better one. */
const unlocks = ({ unlockedCannon, cannonTransItems }: PayOkResp) => !!unlockedCannon && !cannonTransItems.length;

/** Says which cannon came with the purchase, or what came in its place. */
async function tellCannon({ unlockedCannon, cannonTransItems }: PayOkResp, then: () => void) {
  if (!unlockedCannon) return then();
  const instead = cannonTransItems
    .map(({ id, count }) => Language.lang('shop_counted', '', [count, PackManager.getItemName(id)]))
    .join(',');
  tellPlayer(Language.lang(instead ? 'payOk_des2' : 'payOk_des1', '', [unlockedCannon, instead]));
  await PopLayerManager.gone(TipsLayer_1); // read, or gone with its scene
  then();
}

/** Unlocks the new cannon before the player's eyes, after the offer of the next one. */
function showCannon(paid: PayOkResp) {
  const unlock = () => {
    if (unlocks(paid)) bus.emit(ConstantVals.PLAY_UNLOCK_CANNON);
  };
  if (paid.jfdId.startsWith('ZP_') && PlayerData.getUnLockedCannon() < BEST_GIFT_CANNON) {
    openBatteryGiftLayer(unlock);
  } else {
    unlock();
  }
}
