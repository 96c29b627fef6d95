// The buttons at both sides of the sea. On the right, some buttons replace others, depending on the room.
import { ConstantVals } from '#core/base/ConstantVals';
import { room } from '#core/player/room';
import { RedPointID as Red } from '#core/proto/RedPointID';
import { bus } from '#engine/events';
import { Margins } from '#engine/layout';
import { type Item, Node } from '#engine/node';
import { menuFace } from '#scenes/table/panel/art';
import type { BtnPanel } from '#scenes/table/panel/BtnPanel';
import { bubbles, rimNumber, unfolding } from '#scenes/table/panel/bubbles';
import { guest } from '#scenes/table/panel/Guest';
import { openFromTable, type PanelButton } from '#scenes/table/panel/panelButtons';
import { TaskButton } from '#scenes/table/panel/TaskButton';
import { CustomHallBtn, column, face, group, icon, markDot, moving, pulse } from '#ui';
import { plateFace } from '#ui/surfaces';
import { chest } from '#ui/table';

/** Distance from the edge of the window to the middle of the buttons. */
const ASIDE = 40;
/** From the middle of a button to that of the next one below. */
const APART = 72;
/** y of the group of buttons on each side. */
const SIDES = 150;
/** y of the first button in its group. */
const FIRST = -20;
/** y of the second one. */
const SECOND = FIRST - APART;
/** y of the place above the first one: on the left for the menu, on the right for the forge. */
const TOP = FIRST + APART;
/** y of the menu's handle, which belongs to no group. */
const MENU = SIDES + TOP;
/** How much lower than its handle the open menu begins, so that it does not cover the time of a bounty. */
const HANGS = 24;

// the red marks of the server that light up those of the buttons
const SIGN_IN = [Red.RP_SEVEN_SIGN];
const TASKS = [Red.RP_DAILY_TASK, Red.RP_GROW_TASK];
const DAILY_PACKS = [Red.RP_DAYGIFT_FREE, Red.RP_DAYGIFT_UPLEVEL];
const GROWTH_PACKS = [Red.RP_SP_GROW_PACK, Red.RP_SP_INVEST_PLAN];

const open = (name: PanelButton) => () => openFromTable(name);

export function menu(panel: BtnPanel) {
  const menuSpList = [menuFace(true), menuFace(false)] as const;
  const handleIcon = face(menuSpList[1]);
  const handle = group([70, 70], group([58, 58], face(plateFace(58)), handleIcon));
  handle.addComponent(new CustomHallBtn(() => panel.handleBtnClick()));
  const closeFor = (way: PanelButton | (() => void)) => () => {
    panel.handleBtnClick();
    openFromTable(way);
  };
  const { node: menuPanelNode } = unfolding({
    shopBtn: ['game_shop', 'cart', closeFor('getCoinBtnClick')],
    setupBtn: ['game_settings', 'gear', closeFor('setupBtnClick')],
    fishListBtn: ['game_fishList', 'fishList', closeFor('fishListBtnClick')],
    arenaBtn: ['room_11', 'contests', closeFor('arenaBtnListener')],
    exitBtn: ['game_exit', 'door', () => panel.exitBtnClick()],
  });
  const menuNode = new Node().add(
    menuPanelNode.at(ASIDE * 2, MENU - HANGS),
    handle.at(ASIDE, MENU, { name: 'handleBtn' }),
  );
  const menuMargins = menuNode.addComponent(new Margins({}));
  return { menuNode, menuMargins, menuPanelNode, handleIcon, menuSpList };
}

/** The buttons on the left: gold, rewards and offers. */
export function leftSide(panel: BtnPanel) {
  const gifts = unfolding({
    growthGift: ['game_growthPack', 'seedling', open('growthPackClick'), GROWTH_PACKS],
    dailyGift: ['hall_dailyGift', 'dailyPack', open('dailyGiftsClick'), DAILY_PACKS],
  });
  const rewards = unfolding({
    sevenGift: ['hall_sevenDays', 'calendar', () => panel.sevenGiftClick(), SIGN_IN],
    taskNode: ['hall_task', 'tasks', open('taskClick'), TASKS],
  });
  const buttons = bubbles('right', {
    buyBtn: room.checkEnergyGame()
      ? ['game_buyEnergy', 'gem', open('getCoinBtnClick')]
      : ['game_buyGold', 'buyGold', open('getCoinBtnClick')],
    freeBtn: ['game_freeReward', 'freeRewards', () => panel.freeNodeListener(), [...SIGN_IN, ...TASKS]],
    giftNode: ['game_valuePack', 'valuePacks', () => panel.valuePacksClick(), DAILY_PACKS],
    firstChargeNode: ['hall_firstCharge', chest(46, 'violet', 'full'), open('getCoinBtnClick')],
  });
  buttons.freeBtn.put(rewards.node.at(ASIDE, 0));
  buttons.giftNode.put(gifts.node.at(ASIDE, 0));
  const { height } = buttons.buyBtn;
  const line = column(APART - height, Object.values(buttons));
  line.setAnchor(0.5, 1);
  const node = group([1880, 0], line.at(ASIDE, FIRST + height / 2)).at(0, SIDES, { name: 'leftBtnNode' });
  const parts = {
    leftMargins: node.addComponent(new Margins({})),
    taskSwitch: node.addComponent(new TaskButton(rewards.buttons.taskNode)),
    growthPackNodes: gifts.buttons.growthGift,
    valuePacksNodes: gifts.node,
    freeNode: rewards.node,
  };
  return { node, buttons, parts };
}

/** The icon of the button that changes warheads into magic stones and back. */
function conversion() {
  const stone = moving(icon('stoneViolet', 29), pulse(1.16, 1.8));
  return group([44, 44], icon('warheadGold', 29).at(-9, 6), stone.at(9, -4));
}

/** The buttons on the right: cannons, prizes, and those that only one room has. */
export function rightSide(panel: BtnPanel, unlockDrawer: Item) {
  const buildMark = markDot();
  const { button_batteryUp, button_lottery } = bubbles('left', {
    button_batteryUp: ['cannon_unlockTitle', 'padlockOpen', () => panel.batteryUpBtnClick()],
    button_lottery: ['game_lottery', 'prizeDraw', () => panel.lotteryBtnClick()],
  });
  const buttons = bubbles('left', {
    buildNode: ['game_forge', 'hammer', () => panel.openBuildLayer(), buildMark],
    tickets: ['lottery_exchange', 'ticketShop', open('ticketsClick')],
    conversionNode: ['game_convert', conversion(), () => bus.emit(ConstantVals.OPEN_CONVERSIONLAYER)],
    btn_integralShop: ['game_points', 'stall', open('integralShopBtnClick')],
    integralRank: ['common_score', 'medal', open('integralRankBtnClick')],
    batteryGiftNode: ['game_cannonGift', 'cannonBlossom', open('cannonGiftClick')],
  });
  const { buildNode, tickets, batteryGiftNode } = buttons;
  const { conversionNode, btn_integralShop, integralRank } = buttons;
  conversionNode.put(guest('ConversionBtn'));
  btn_integralShop.put(guest('PointsCounter'));
  integralRank.put(guest('PointsRank'));
  // the number of the player's tickets, and the multiple of the cannon that the gift is for
  const [owned, multiple] = [rimNumber(), rimNumber('gold')];
  tickets.put(owned.plate);
  batteryGiftNode.put(multiple.plate);
  const ticketNode = new Node().add(tickets.at(0, -APART));
  const node = new Node()
    .at(0, SIDES, { name: 'rightBtnNode' })
    .add(
      unlockDrawer,
      buildNode.at(-ASIDE, TOP, { active: false }),
      button_batteryUp.at(-ASIDE, FIRST),
      ...[button_lottery, conversionNode, btn_integralShop, integralRank].map((it) => it.at(-ASIDE, SECOND)),
      ticketNode.at(-ASIDE, SECOND),
      batteryGiftNode.place({ active: false }),
    );
  const rightMargins = node.addComponent(new Margins({}));
  const offers = { buildNode, buildMark, batteryGiftNode, giftLabel: multiple.label };
  const ofRooms = { conversionNode, integralShop: btn_integralShop, integralRank };
  return {
    unlockEntry: button_batteryUp,
    ticketNode,
    lotteryEntry: button_lottery,
    parts: { rightBtnNode: node, rightMargins, awardLabel: owned.label, ...offers, ...ofRooms },
  };
}
