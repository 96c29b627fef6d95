// What each button of the hall opens, and the name under which the statistics count its taps.
import { ITEM } from '#core/items/ids';
import { type Feature, follow } from '#core/phone/counter';
import { MySdk } from '#core/phone/MySdk';
import { shownCount } from '#core/player/heldBack';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { byAsking, MALL, to, toMall } from '#core/popups/ways';
import { ClientCmd } from '#core/proto/ClientCmd';
import { openBoard } from '#features/announcements/openBoard';
import { openBigAward } from '#features/arena/openContests';
import { toForge } from '#features/cannons/forge/forgeState';
import { showGiftShopLayer } from '#features/exchange/giftShop/openGiftShop';
import { openDailyGiftLayer } from '#features/giftPacks/daily/openDailyGiftLayer';
import { openValuePacks } from '#features/giftPacks/openValuePacks';
import { openInstallCode } from '#features/install/openInstallCode';
import { openRealAuthLayer } from '#features/shop/purchase';
import { shopVipGiftLayer } from '#features/shop/vip/shopVipGiftLayer';
import { openTasks } from '#features/tasks/openTasks';

/**
 * Keeps one table that ties each button name to a tuple: first what runs, then, for some, the
 * event name and the label for the statistics. The prefab of the bars and the greetings hand a
 * name to openFromHall, which looks up the tuple and gives it to follow, so a window opened by the
 * program takes the same path as a tap. The two shop buttons go through toMallFor, which makes a
 * report of its own before the mall opens.
 */
function toMallFor(item: number, page: number) {
  // The report comes before the mall opens, so it holds the count at the moment of the tap. It is
  // sent as text, hence the String.
  MySdk.ins.reportData('open_gold_shop', 'add_gold', String(shownCount(item)));
  toMall(page);
}

/**
 * With satisfies each entry is checked as a Feature while the exact keys are kept; a plain
 * annotation as Record<string, Feature> would widen HallButton to string. Entries wrapped in an
 * arrow function pass no arguments on, whatever they are called with.
 */
export const hallButtons = {
  // who the player is, and what he owns
  userCenterClick: [to(views.PersonalInformation)],
  realAuthClick: [() => openRealAuthLayer()],
  goldShopBtnClick: [() => toMallFor(ITEM.gold, MALL.gold), 'A_ShopBtnGold', '新金币商店按钮点击'],
  diamondShopBtnClick: [() => toMallFor(ITEM.diamond, MALL.diamonds), 'A_ShopBtnDiamond', '新钻石商店按钮点击'],

  // offers
  firstChargeClick: [to(views.firstChargeLayer), 'A_HallFirstRecharge', '新首充礼包按钮点击'],
  dailyGiftClick: [() => openDailyGiftLayer(), 'A_DailyGiftBtn', '新大厅每日礼包点击'],
  vipGiftBtnClick: [() => shopVipGiftLayer(), 'A_VipGiftBtn', '新大厅点击贵族月卡'],
  VipTurnTableClick: [to(views.VipTurnTableLayer), 'A_HallTurnTableBtn', '新大厅贵族转盘点击'],
  luckStarClick: [to(views.LuckyStarLayer)],
  activityClick: [openBoard, 'A_ActivityBtnClick', '新大厅活动按钮'],
  sevenGiftClick: [byAsking(ClientCmd.SEVEN_SIGN_SHOW, views.SevenGiftLayer)],
  valuePackClick: [() => openValuePacks()],
  redBagClick: [to(views.redBagLayer)],
  exchangeCodeClick: [to(views.ExchangeCodeLayer), 'A_ConvertCodeBtn', '新点击联系客服按钮'],
  comebackClick: [byAsking(ClientCmd.OLD_PLAYER_RETURN, views.ComebackGiftLayer)],
  followGiftClick: [to(views.followGiftLayer)],

  // every day
  shopBtnClick: [() => toMall(), 'A_ShopBtn', '新大厅商店按钮点击'],
  bagClick: [to(views.BagLayer), 'A_BackpackBtn', '新大厅背包按钮点击'],
  taskClick: [() => openTasks(), 'A_DailyTaskBtn1', '新点击每日任务按钮'],
  buildBtnClick: [toForge(views.BuildLayer), 'A_HallBuildBtnClick', '新大厅炮台锻造'],
  vipPrivilegeBtnClick: [to(views.VipPrivilegeLayer), 'A_VipPrivilegesBtn', '新大厅贵族特权按钮点击'],
  giftShopBtnClick: [() => showGiftShopLayer(), 'A_HallGiftShopBtn', '大厅礼品商城点击'],

  // the menu
  mailClick: [byAsking(ClientCmd.USER_EMAIL_INFO, views.MailLayer)],
  customServerClick: [to(views.CustomerServer), 'A_CustomServerBtn', '新点击联系客服按钮'],
  bindPhoneBtnClick: [to(views.BindPhoneNumLayer)],
  addDeskIconBtnClick: [to(views.AddDeskIconLayer)],
  qrCodeClick: [openInstallCode],
  setUpClick: [to(views.SetUpLayer)],

  // contests
  bigAwardMatch: [openBigAward, 'A_BigAwardBtn', '新大厅点击大奖赛按钮'],
} as const satisfies Record<string, Feature>;

/**
 * Comes from the keys of the table, so a misspelt name in a call of openFromHall doesn't compile,
 * and a renamed key has to be renamed at its callers too.
 */
export type HallButton = keyof typeof hallButtons;

/** Does the same as a tap on that button. */
export const openFromHall = (name: HallButton) => follow(hallButtons[name]);
