// What follows when the server has delivered a purchase: new balances, a new VIP level, and a pop-up that shows what was
// bought.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { VipManager } from '#core/items/VipManager';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bus } from '#engine/events';
import { pause } from '#engine/frame';
import { stage } from '#engine/stage';
import { openBatteryGiftLayer } from './openShops';
import { settleOrder } from './purchase';
import type { Gain, SuccessData } from './RechargeSuccess';

declare module '#engine/events' {
  interface Payloads {
    OLDPLAYERCOMEBACK_PAYOK: [];
    GROWTHPACK_PAY_OK: [];
    INVESTMENT_PAY_OK: [];
  }
}

type PayOkResp = Answer<ClientCmd.HALL_MALL_PAY_SUCCESS>;

/** The request by which the monthly card gives the award of the day. */
export const TAKE_DAILY_AWARD = 7;
const CARD_DAYS = 30;
/** Players with this cannon or a higher one are not offered the next one. */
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
    // if the player has the growth pack already, it brings something else, which is shown
    if (paid.showItem?.toolItem.length) success(() => {});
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

/** Prepares the pop-up for a purchase. `then` runs when the player has closed it. */
function successOf({ showItem, vip }: PayOkResp) {
  const gains: Gain[] = (showItem?.toolItem ?? []).map(({ id, count }) => [id, count]);
  if (showItem?.score) gains.unshift([ITEM.gold, showItem.score]);
  const rises = PlayerData.getVipLevel() < vip; // read now, since the player's record gets the new level below
  return (then: () => void) => {
    const onClose = () => {
      GameUtil.instance.mallOpenSourceVip = false; // the mall closes, and doesn't lead back to the VIP privileges
      PopLayerManager.closeView(ShopLayer);
      then();
    };
    showSuccess([gains, onClose, rises]);
  };
}

/** Purchases that the player has not seen yet, in the order in which they came, and who has made them. */
const unseen: { readonly data: SuccessData; readonly userId: number }[] = [];

/** Shows the purchases one after the other. If the scene ends while a pop-up is open, the next scene shows it again. */
async function showSuccess(data: SuccessData) {
  // the loop below is running already, and will come to it
  if (unseen.push({ data, userId: PlayerData.userId }) > 1) return;
  for (let next = unseen[0]; next; next = unseen[0]) {
    const scene = await nextScene();
    // messages that are open are read first
    while (PopLayerManager.isPopLayerExists(TipsLayer_1)) await pause(0.2);
    const { data: bought, userId } = next;
    if (userId !== PlayerData.userId) {
      unseen.shift(); // another player has logged in meanwhile
      continue;
    }
    const open = () => stage.scene === scene && PopLayerManager.popView(RechargeSuccessLayer, bought);
    // if a window is open, it is the shop, and the pop-up comes at once
    if (PopLayerManager.isAnyOpen()) open();
    else await turns.take(open, { isLarge: true, outlasts: true });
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

/** What the purchase changes in the player's record. */
function changesAfter(paid: PayOkResp) {
  const { jfdId, vip, rmb } = paid;
  const update: Record<string, unknown> = {
    vipLevel: vip,
    nowPayMoney: PlayerData.getNowPayMoney() + rmb,
    payAmountSum: PlayerData.getPayAmountSum() + rmb,
    payPointSum: PlayerData.getPayPointSum() + paid.lastPayPoint,
  };
  const nextLevel = VipManager.getVipExp(vip + 1);
  if (nextLevel) update.vipExp = nextLevel - paid.rmbToNextVip; // the highest level has no next one
  // at a table, messages of their own bring the balances
  if (!room.checkInGame()) update.treasureUpdate = paid.treasure;
  if (jfdId === 'SC_01' || jfdId === 'SC_02') update.IsFirstRecharge = true;
  if (jfdId === 'LB_03') update.luckyTime = 0;
  if (jfdId === 'LB_02') update.timeOfNoble = PlayerData.getTimeOfNoble() + CARD_DAYS;
  if ((jfdId === 'SC_02' || jfdId.startsWith('ZP_')) && unlocks(paid)) update.unlockedCannon = paid.unlockedCannon;
  return update;
}

/** Whether the purchase brings a new cannon. If the player has a better one, it brings other items instead. */
const unlocks = ({ unlockedCannon, cannonTransItems }: PayOkResp) => !!unlockedCannon && !cannonTransItems.length;

/** Tells the player which cannon has come with the purchase, or which items in its place. */
async function tellCannon({ unlockedCannon, cannonTransItems }: PayOkResp, then: () => void) {
  if (!unlockedCannon) return then();
  const instead = cannonTransItems
    .map(({ id, count }) => Language.lang('shop_counted', '', [count, PackManager.getItemName(id)]))
    .join(',');
  tellPlayer(Language.lang(instead ? 'payOk_des2' : 'payOk_des1', '', [unlockedCannon, instead]));
  await PopLayerManager.gone(TipsLayer_1); // until the player has closed the message, or the scene has ended
  then();
}

/** Shows how the new cannon is unlocked; before that, the player is offered the next one. */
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
