// The buttons at both sides of the sea. At the right, one takes the place of another where the room or the player's cannon
// asks for it, so that the sea stays free.
import medal from '@lobehub/fluent-emoji-3d/assets/1f3c5.webp';
import pointShop from '@lobehub/fluent-emoji-3d/assets/1f3ea.webp';
import seedling from '@lobehub/fluent-emoji-3d/assets/1f331.webp';
import openPadlock from '@lobehub/fluent-emoji-3d/assets/1f513.webp';
import { ConstantVals } from '../../../../base/ConstantVals';
import { Blocker } from '../../../../engine/button';
import { bus } from '../../../../engine/events';
import { Margins } from '../../../../engine/layout';
import { type Item, Node } from '../../../../engine/node';
import { Sprite } from '../../../../engine/sprite';
import { type Entry, entries } from '../../../../hall/barPieces';
import { LoginManager } from '../../../../player/LoginManager';
import { RedPointID as Red } from '../../../../proto/RedPointID';
import {
  badge,
  button,
  column,
  face,
  glowing,
  group,
  icon,
  moving,
  pill,
  pressable,
  pulse,
  row,
  sparkle,
  text,
} from '../../../../ui';
import { cannon, chest } from '../../../../ui/table';
import { menuFace } from '../../../panel/art';
import { BtnOpen } from '../../../panel/BtnOpen';
import type { BtnPanel } from '../../../panel/BtnPanel';
import { guest } from '../../../panel/Guest';
import { type FeatureName, openFeature } from '../../../panel/panelButtons';
import { purse } from '../../../panel/purse';

/** From the edge of the window to the middle of the buttons, and from one to the next. */
const ASIDE = 40;
const APART = 83;
/** Where the groups of both sides stand, and from there the first and the second button. */
const SIDES = 150;
const FIRST = -20;
/**
 * -20 - 83 = -103; in a group that stands at 150, the two middles come to 130 and 47.
 */
const SECOND = FIRST - APART;
const MENU = 208;

/** What the energy room is played with. */
const STONE = 'common/propicon/icon_23';

const SIGN_IN = [Red.RP_SEVEN_SIGN];
const TASKS = [Red.RP_DAILY_TASK, Red.RP_GROW_TASK];
const DAILY_PACKS = [Red.RP_DAYGIFT_FREE, Red.RP_DAYGIFT_UPLEVEL];
const GROWTH_PACKS = [Red.RP_SP_GROW_PACK, Red.RP_SP_INVEST_PLAN];

/**
 * Name is inferred from the keys, so the buttons can be taken out again under the names they were
 * given.
 */
type Rows<Name extends string> = Readonly<Record<Name, Entry>>;

const buttonsOf = <Name extends string>(rows: Rows<Name>, width = 76) =>
  entries({ size: 42, letters: 14, width, plate: true }, rows);

/**
 * Only makes the handler; the feature opens when the handler is called.
 */
const open = (name: FeatureName) => () => openFeature(name);

/** Unfolds to the right, on a ground that is as long as its buttons need. */
function unfolding<Name extends string>(rows: Rows<Name>) {
  // The buttons are returned beside the node, so that a caller can reach a single one inside the
  // drawer.
  const buttons = buttonsOf(rows);
  const line = row(2, Object.values(buttons));
  const ground = pill([100, 80], { fill: 'rgba(8,52,104,.82)', line: 'rgba(140,215,255,.5)', radius: 22 });
  ground.addComponent(new Blocker());
  // Anchored at their left edges, line and ground grow to the right only, and the drawer stays
  // where it is fastened.
  for (const node of [line, ground]) node.setAnchor(0, 0.5);
  // The line starts 6 inside the ground, so 12 more than its width leaves 6 at both ends: a line
  // of 200 gets a ground of 212.
  const fit = () => void (ground.width = line.width + 12);
  line.on('sizechange', fit);
  // The line already has its buttons before the listener is added, so the first fit is made by
  // hand.
  fit();
  return { node: new Node().add(ground, line.at(6, 0)).place({ active: false }), buttons };
}

/**
 * Both faces go back to the caller along with the icon that wears one of them, so that the picture
 * can be changed when the menu folds or unfolds.
 */
export function menu(panel: BtnPanel) {
  const menuSpList = [menuFace(true), menuFace(false)] as const;
  // The second face belongs to the start, when the menu panel is still hidden.
  const handleIcon = face(menuSpList[1]);
  const handle = button('blue', '', () => panel.handleBtnClick(), [46, 42]);
  handle.face.put(handleIcon.at(0, 1));
  const closeFor = (way: FeatureName | (() => void)) => () => {
    panel.handleBtnClick();
    openFeature(way);
  };
  const { node: menuPanelNode } = unfolding({
    shopBtn: ['game_shop', 'cart', closeFor('getCoinBtnClick')],
    setupBtn: ['game_settings', 'gear', closeFor('setupBtnClick')],
    fishListBtn: ['game_fishList', 'scroll', closeFor('fishListBtnClick')],
    arenaBtn: ['room_11', 'trophy', closeFor('arenaBtnListener')],
    exitBtn: ['game_exit', 'door', () => panel.exitBtnClick()],
  });
  // The panel's left edge is at 40 * 2 - 6 = 74. The handle, 46 wide around 40, ends at 63, which
  // leaves 11 between them.
  const menuNode = new Node().add(
    menuPanelNode.at(ASIDE * 2 - 6, MENU),
    handle.node.at(ASIDE, MENU, { name: 'handleBtn' }),
  );
  const menuMargins = menuNode.addComponent(new Margins({}));
  return { menuNode, menuMargins, menuPanelNode, handleIcon, menuSpList };
}

/** Money and gifts, one below the other. */
export function leftSide(panel: BtnPanel) {
  // Both drawers are built before the column, because they are hung on two of its buttons further
  // down.
  const gifts = unfolding({
    growthGift: ['game_growthPack', seedling, open('growthPackClick'), GROWTH_PACKS],
    dailyGift: ['hall_dailyGift', 'popper', open('dailyGiftsClick'), DAILY_PACKS],
  });
  const rewards = unfolding({
    sevenGift: ['hall_sevenDays', 'calendar', () => panel.sevenGiftClick(), SIGN_IN],
    taskNode: ['hall_task', 'scroll', open('taskClick'), TASKS],
  });
  // Gem or money bag is decided once, while the column is built; both kinds of buyBtn open the
  // same feature.
  const buttons = buttonsOf({
    buyBtn: LoginManager.checkEnergyGame()
      ? ['game_buyEnergy', precious(icon('gem', 42)), open('getCoinBtnClick')]
      : ['game_buyGold', precious(icon('moneyBag', 42)), open('getCoinBtnClick')],
    freeBtn: ['game_freeReward', 'gift', () => panel.freeNodeListener(), [...SIGN_IN, ...TASKS]],
    giftNode: ['game_valuePack', 'redEnvelope', () => panel.valuePacksClick(), DAILY_PACKS],
    firstChargeNode: ['hall_firstCharge', chest(42, 'violet', 'full'), open('getCoinBtnClick')],
  });
  // As children of their buttons, the drawers move and hide with them.
  buttons.freeBtn.put(rewards.node.at(ASIDE, 0));
  buttons.giftNode.put(gifts.node.at(ASIDE, 0));
  // The column wants the gap between buttons, not the distance of their middles. With a height of
  // 70 the gap is 83 - 70 = 13. This counts on all buttons being as tall as buyBtn.
  const { height } = buttons.buyBtn;
  const line = column(APART - height, Object.values(buttons));
  // Hung by its upper edge, the column changes its length downwards and the top button keeps its
  // place.
  line.setAnchor(0.5, 1);
  // Half a height above FIRST puts the middle of the top button exactly at FIRST; with a height of
  // 70 the upper edge is at -20 + 35 = 15.
  const node = group([1880, 0], line.at(ASIDE, FIRST + height / 2)).at(0, SIDES, { name: 'leftBtnNode' });
  // valuePacksNodes and freeNode are whole drawers, while growthPackNodes is just one button
  // inside a drawer.
  const parts = {
    leftMargins: node.addComponent(new Margins({})),
    taskSwitch: node.addComponent(new BtnOpen(rewards.buttons.taskNode)),
    growthPackNodes: gifts.buttons.growthGift,
    valuePacksNodes: gifts.node,
    freeNode: rewards.node,
  };
  return { node, buttons, parts };
}

/** What money buys glitters. */
const precious = (picture: Node) =>
  group([42, 42], picture, moving(sparkle(11).at(13, 11), glowing(1.9)), moving(sparkle(7).at(-14, -4), glowing(1.3)));

/** The gift that goes with a cannon, and that cannon's multiple. */
function cannonGift() {
  // Starts empty and is returned on its own, since the multiple is filled in later.
  const batteryNameLabel = text('', 14, { style: 'gold', maxWidth: 40 });
  const name = group([46, 19], pill([46, 19]), batteryNameLabel);
  return { batteryNameLabel, picture: group([42, 42], cannon('pink', 0.4).at(0, -11), name.at(12, 22)) };
}

/** Warheads for magic stones, and back. */
function conversion() {
  // Only the stone pulses; the rocket beside it stands still.
  const stone = moving(new Sprite(STONE, [27, 27]), pulse(1.16, 1.8));
  return group([42, 42], icon('rocket', 27).at(-9, 6), stone.at(9, -4));
}

/** How many fish tickets the player has, below the button that spends them; a touch tells what else they buy. */
function tickets() {
  const { plate, label: awardLabel } = purse('ticket', '#9fe0ff');
  pressable(plate.place({ name: 'ticketPlate' }), open('ticketsClick'));
  return { awardLabel, node: new Node().add(plate) };
}

/** Cannons, prizes and what belongs to the room. */
export function rightSide(panel: BtnPanel, unlockDrawer: Item) {
  const buildMark = badge('!', 20);
  const gift = cannonGift();
  // The fourth place of a row takes a list of red points or, as for buildNode, a ready badge.
  // buildMark is kept in a variable because it is also returned.
  const buttons = buttonsOf({
    unlockBtn: ['cannon_unlock', openPadlock, () => panel.batteryUpBtnClick()],
    buildNode: ['game_forge', 'hammer', () => panel.openBuildLayer(), buildMark],
    button_lottery: ['game_lottery', 'trophy', () => panel.lotteryBtnClick()],
    conversionNode: ['game_convert', conversion(), () => bus.emit(ConstantVals.OPEN_CONVERSIONLAYER)],
    btn_integralShop: ['game_points', pointShop, open('integralShopBtnClick')],
    integralRank: ['common_score', medal, open('integralRankBtnClick')],
  });
  const { unlockBtn, buildNode, button_lottery, conversionNode, btn_integralShop, integralRank } = buttons;
  // it stands beside the others, and has room for its name
  const { batteryGiftNode } = buttonsOf(
    { batteryGiftNode: ['game_cannonGift', gift.picture, open('batteryNodeListener')] },
    100,
  );
  // Guests hang inside the buttons, so what they show goes wherever the button goes and disappears
  // with it.
  conversionNode.put(guest('ConversionBtn'));
  btn_integralShop.put(guest('IceInterval'));
  integralRank.put(guest('IntegralRank'));
  // The wrapper carries the place and the name. Both are handed out, the wrapper as unlockEntry
  // and the button itself among the offers, so each can be changed without the other.
  const unlockEntry = new Node().add(unlockBtn).place({ name: 'button_batteryUp' });
  const { awardLabel, node: ticketNode } = tickets();
  // Entries share places. unlockEntry and buildNode both stand at (-40, -20), with buildNode
  // hidden at first. Four more share (-40, -103), and the tickets stand 5 higher at -98. Which of
  // these shows is not decided here, so a new entry at either place needs a rule for when it
  // yields.
  const node = new Node()
    .at(0, SIDES, { name: 'rightBtnNode' })
    .add(
      unlockDrawer,
      unlockEntry.at(-ASIDE, FIRST),
      buildNode.at(-ASIDE, FIRST, { active: false }),
      ...[button_lottery, conversionNode, btn_integralShop, integralRank].map((it) => it.at(-ASIDE, SECOND)),
      ticketNode.at(-ASIDE, SECOND + 5),
      batteryGiftNode,
    );
  const rightMargins = node.addComponent(new Margins({}));
  const offers = { unlockBtn, buildNode, buildMark, batteryGiftNode, batteryNameLabel: gift.batteryNameLabel };
  const ofRooms = { conversionNode, integralShop: btn_integralShop, integralRank };
  // The first three stay outside parts, for a caller that handles them apart from the panel's own
  // fields.
  return {
    unlockEntry,
    ticketNode,
    lotteryEntry: button_lottery,
    parts: { rightBtnNode: node, rightMargins, awardLabel, ...offers, ...ofRooms },
  };
}
