// What the buttons of the panel open, and what other features add to the panel. If a feature has no prefab, its button
// does nothing and its place stays empty.

import { type Feature, follow } from '#core/phone/counter';
import { room } from '#core/player/room';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { MALL, to, toMall } from '#core/popups/ways';
import { openContest, openContests } from '#features/arena/openContests';
import { contestHere } from '#features/arena/playedContest';
import { toForge } from '#features/cannons/forge/forgeState';
import { openBatteryGiftLayer } from '#features/cannons/gift/openBatteryGiftLayer';
import { openDailyGiftLayer } from '#features/giftPacks/daily/openDailyGiftLayer';
import { openValuePacks } from '#features/giftPacks/openValuePacks';
import { openTasks } from '#features/tasks/openTasks';

/** Prefabs of other features that are shown inside the panel. */
export const guests = {
  /** The prize pool, in its drawer. */
  awardUpdate: 'game/btnpanel/awardUpdate',
  /** The next cannon to unlock, in its drawer. */
  NextCannon: 'game/btnpanel/NextCannon',
  /** The exchange of warheads for magic stones. */
  ConversionBtn: 'game/btnpanel/ConversionBtn',
  /** The player's points, in the glacier room and in the tribal war. */
  PointsCounter: 'game/btnpanel/PointsCounter',
  PointsRank: 'game/btnpanel/PointsRank',
} as const;

/** Opens the page of this room's contest, or else the list of all contests. */
function toContest() {
  const contest = contestHere();
  if (contest) openContest(contest);
  else openContests();
}

export const panelButtons = {
  // the menu of the player's own cannon
  chatBtnClick: [to(views.ChatLayer)],

  // the menu
  getCoinBtnClick: [
    // in the energy room, diamonds buy magic stones
    () => toMall(room.checkEnergyGame() ? MALL.diamonds : undefined),
    'A_GameBuyGoldBtn',
    '新游戏内购买金币点击',
  ],
  setupBtnClick: [to(views.SetUpLayer)],
  fishListBtnClick: [to(views.FishListLayer)],

  // the shop for tickets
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

/**
 * Does what a tap on that button does. Buttons that are not counted for statistics can give a function instead of a
 * name.
 */
export const openFromTable = (way: PanelButton | (() => void)) =>
  typeof way === 'string' ? follow(panelButtons[way]) : way();
