// What the buttons of the panel lead to, and what other features bring into it, in one place. What nobody has made yet stays
// quiet: a button comes to life, and a place fills itself, as soon as there is a prefab at the path.

import { type Feature, follow } from '../../../core/phone/counter';
import { room } from '../../../core/player/room';
import { ViewConstantVals as views } from '../../../core/popups/ViewConstantVals';
import { to, toMall } from '../../../core/popups/ways';
import { openContest, openContests } from '../../../features/arena/openContests';
import { contestHere } from '../../../features/arena/playedContest';
import { toForge } from '../../../features/cannons/forge/forgeState';
import { openValuePacks } from '../../../features/giftPacks/openValuePacks';
import { openBatteryGiftLayer, openDailyGiftLayer } from '../../../features/shop/openShops';
import { openTasks } from '../../../features/tasks/openTasks';

/** Components that live in the panel, each on the root of its own prefab. */
export const guests = {
  /** The prize pool, in the drawer behind the lottery button. */
  awardUpdate: 'game/btnpanel/awardUpdate',
  /** The next cannon to unlock, in the drawer behind its button. */
  NextCannon: 'game/btnpanel/NextCannon',
  /** The exchange of warheads for magic stones. */
  ConversionBtn: 'game/btnpanel/ConversionBtn',
  /** How many points the player has, in the glacier room and in the tribal war. */
  PointsCounter: 'game/btnpanel/PointsCounter',
  PointsRank: 'game/btnpanel/PointsRank',
} as const;

/** The mall's page of diamonds: in the energy room, they buy what its cannons fire. */
const DIAMONDS = 1;

/** The page of the contest that is played here, otherwise the list of all contests. */
function toContest() {
  const contest = contestHere();
  if (contest) openContest(contest);
  else openContests();
}

export const panelButtons = {
  // the menu of the own cannon
  chatBtnClick: [to(views.ChatLayer)],

  // the menu
  getCoinBtnClick: [
    () => toMall(room.checkEnergyGame() ? DIAMONDS : undefined),
    'A_GameBuyGoldBtn',
    '新游戏内购买金币点击',
  ],
  setupBtnClick: [to(views.SetUpLayer)],
  fishListBtnClick: [to(views.FishListLayer)],

  // what tickets buy
  ticketsClick: [to(views.collectTicket)],

  // gifts and tasks
  growthPackClick: [() => openValuePacks()],
  dailyGiftsClick: [() => openDailyGiftLayer()],
  sevenGiftClick: [to(views.SevenGiftLayer), 'A_GameSevenDaysGiftBtn', '新游戏内七日签到点击'],
  taskClick: [() => openTasks(), 'A_DailyTaskBtn', '新游戏内任务点击'],
  cannonGiftClick: [() => openBatteryGiftLayer()],

  // cannons, points and contests
  mainForge: [toForge(views.BuildMainLayer), 'A_GameMainBuildBtn', '新普通场游戏内炮台锻造'],
  viceForge: [toForge(views.BuildViceLayer), 'A_GameViceBuildBtn', '新夺宝奇兵房间内副炮台锻造'],
  integralShopBtnClick: [to(views.IntegralShop)],
  integralRankBtnClick: [to(views.PlayRulesIntroduce)],
  arenaBtnListener: [toContest],
} as const satisfies Record<string, Feature>;

export type PanelButton = keyof typeof panelButtons;

/** Does what a tap on its button does. Who isn't counted needs no name here. */
export const openFromTable = (way: PanelButton | (() => void)) =>
  typeof way === 'string' ? follow(panelButtons[way]) : way();
