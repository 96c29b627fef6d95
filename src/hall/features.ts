// What the buttons of the hall lead to, in one place. A view that nobody has made yet stays quiet: its button comes to life
// as soon as there is a prefab at the view's path.
import { tell as tellPlayer } from '../commonpopview/tips';
import { Language } from '../config/Language';
import { ToolsUtil } from '../config/ToolsUtil';
import { resources } from '../engine/resources';
import { PopLayerManger } from '../manager/PopLayerManger';
import { tell } from '../net/requests';
import type { Askable } from '../net/roads';
import { WebSocketUtil } from '../net/WebSocketUtil';
import { ENUM_ITEM } from '../player/items';
import { PlayerData } from '../player/PlayerData';
import { ClientCmd } from '../proto/ClientCmd';
import { MySdk } from '../sdk/MySdk';
import { GameUtil } from '../util/GameUtil';
import { type ViewEntry, ViewConstantVals as views } from '../util/ViewConstantVals';
import { shownCount } from './balances';

const { GOLD, DIAMOND } = ENUM_ITEM;

type Way = () => void;

/** What a tap does, and how it is counted. */
type Feature = readonly [way: Way | undefined, event?: string, label?: string];

const isMade = ({ path }: ViewEntry) => resources.has(path);

const to =
  (view: ViewEntry, open: Way = () => void PopLayerManger.popView(view)): Way =>
  () =>
    isMade(view) && open();

/** The answer opens the view; see HallAnswers. */
const byAsking = <C extends Askable>(cmd: C, view: ViewEntry) => to(view, () => tell(cmd));

/** The offer for the first purchase stands before the mall until it has been taken. */
function toMall(page?: number) {
  const view = PlayerData.getFirstCharge() ? views.ShopLayer : views.shouchongLayer;
  if (isMade(view)) PopLayerManger.popView(view, page);
}

function toMallFor(item: number, page: number) {
  MySdk.ins.reportData('open_gold_shop', 'add_gold', String(shownCount(item)));
  toMall(page);
}

/** The guide that points at the forge. */
export const FORGE_GUIDE = 20000;

function toContest() {
  if (WebSocketUtil.getWebSocketUil().checkOpen()) tell(ClientCmd.QUERY_MATCH_INFO, { type: 2 });
  else tellPlayer(Language.lang('timeout_net_error'));
}

function toForge() {
  ToolsUtil.triggerEventClose(FORGE_GUIDE);
  PopLayerManger.popView(views.BuildLayer);
}

export const features = {
  // who the player is, and what he owns
  userCenterClick: [to(views.PersonalInformation)],
  realAuthClick: [to(views.realAuthLayer, () => ToolsUtil.openRealAuthLayer())],
  goldShopBtnClick: [() => toMallFor(GOLD, 0), 'A_ShopBtnGold', '新金币商店按钮点击'],
  diamondShopBtnClick: [() => toMallFor(DIAMOND, 1), 'A_ShopBtnDiamond', '新钻石商店按钮点击'],

  // offers
  shouchongClick: [to(views.shouchongLayer), 'A_HallFirstRecharge', '新首充礼包按钮点击'],
  dailyGiftClick: [
    byAsking(ClientCmd.CHARGE_DAYGIFT_INFO_REQ, views.DailyGiftLayer),
    'A_DailyGiftBtn',
    '新大厅每日礼包点击',
  ],
  vipGiftBtnClick: [to(views.VipGiftLayer, () => ToolsUtil.shopVipGiftLayer()), 'A_VipGiftBtn', '新大厅点击贵族月卡'],
  VipTurnTableClick: [to(views.VipTurnTableLayer), 'A_HallTurnTableBtn', '新大厅贵族转盘点击'],
  luckStarClick: [to(views.LuckyStarLayer)],
  huodongClick: [byAsking(ClientCmd.ACTIVITY_LIST, views.PublicAnnouncement), 'A_ActivityBtnClick', '新大厅活动按钮'],
  sevenGiftClick: [byAsking(ClientCmd.SEVEN_SIGN_SHOW, views.SevenGiftLayer)],
  valuePackClick: [to(views.chaoZhiLiBaoLayer)],
  hongbaoClick: [to(views.hongbaoLayer)],
  duihuanmaClick: [to(views.DuiHuanMaLayer), 'A_ConvertCodeBtn', '新点击联系客服按钮'],
  comebackClick: [byAsking(ClientCmd.OLD_PLAYER_RETURN, views.ComebackGiftLayer)],

  // every day
  shopBtnClick: [() => toMall(), 'A_ShopBtn', '新大厅商店按钮点击'],
  beiBaoClick: [to(views.BagLayer), 'A_BackpackBtn', '新大厅背包按钮点击'],
  taskClick: [byAsking(ClientCmd.WEB_TASK_LIST, views.newTaskLayer), 'A_DailyTaskBtn1', '新点击每日任务按钮'],
  buildBtnClick: [to(views.BuildLayer, toForge), 'A_HallBuildBtnClick', '新大厅炮台锻造'],
  vipTeQuanBtnClick: [to(views.VipTeQuanLayer), 'A_VipPrivilegesBtn', '新大厅贵族特权按钮点击'],
  giftShopBtnClick: [
    to(views.GiftShopLayer, () => ToolsUtil.showGiftShopLayer()),
    'A_HallGiftShopBtn',
    '大厅礼品商城点击',
  ],

  // the menu
  mailClick: [byAsking(ClientCmd.USER_EMAIL_INFO, views.MailLayer)],
  customServerClick: [to(views.CustomerServer), 'A_CustomServerBtn', '新点击联系客服按钮'],
  bindPhoneBtnClick: [to(views.BindPhoneNumLayer)],
  addDeskIconBtnClick: [to(views.AddDeskIconLayer)],
  qrCodeClick: [undefined], // a code that leads to the app; shown only where the server has one
  setUpClick: [to(views.SetUpLayer)],

  // contests
  bigAwardMatch: [to(views.ArenaBigAwardMatchLayer, toContest), 'A_BigAwardBtn', '新大厅点击大奖赛按钮'],
} as const satisfies Record<string, Feature>;

export type FeatureName = keyof typeof features;

/** Does what a tap on its button does. */
export function openFeature(name: FeatureName) {
  const [way, event, label = '']: Feature = features[name];
  if (event) GameUtil.instance.umCounter(event, label);
  way?.();
}
