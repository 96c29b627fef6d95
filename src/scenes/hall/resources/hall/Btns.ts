// The bars of the hall and all their buttons, edge by edge.

import { NEW_APP, RedPointID as Red } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { headFrame, headGround } from '#features/account/portraitFrame';
import { reliefButton } from '#features/relief/reliefButton';
import {
  balance,
  button,
  column,
  face,
  glow,
  group,
  icon,
  markDot,
  moving,
  pill,
  pinned,
  pressable,
  pulse,
  row,
  sparkle,
  text,
  wobble,
} from '#ui';
import { chest } from '#ui/prizes/chests';
import { Btns } from '../../Btns';
import { barFace, docked, entries, menuButton, Purses, Spread } from '../../barPieces';
import { type HallButton, openFromHall } from '../../hallButtons';

/** The height of the upper bar. */
const TOP = 64;
/** The height of the lower bar. */
const BOTTOM = 80;
/** What the player's picture and name take of the upper bar. */
const NAME = 194;
/** What the menu takes at its other end: a finger needs room beside it. */
const MENU = 82;
/** Between two purses, and behind the last. */
const GAP = 8;
/** How far the bars reach beyond the edges of the window. */
const BEYOND = -140;

/**
 * The activity button stands for all of these at once. A mark for a further activity has to be
 * listed here to reach that button.
 */
const ACTIVITIES = [
  Red.RP_BUG_Activity,
  Red.RP_GZH_Activity,
  Red.RP_JSDR_Activity,
  Red.RP_SLBX_Activity,
  Red.RP_NoticeUnread,
  Red.RP_New_Activity,
  Red.RP_ACT_DAILY_SCORE,
  Red.RP_ACT_SETDAY_RECHARGE,
  Red.RP_ACT_DAILY_RECHARGE,
  Red.RP_ACT_SETDAY_SCORE,
  Red.RP_DAY_FIRST_ACT,
];
const COMEBACK = [Red.RP_OLDPLAYER_BUTTON, Red.RP_OLDPLAYER_LEIDENG, Red.RP_OLDPLAYER_PRITASK];

/** The player's picture, his name and his balances. */
function player() {
  const userHeadIcon = new Sprite(undefined, [41, 41]);
  // Both frames lie in the same place over the picture, and both are handed to Btns under their
  // own names; which of them shows isn't settled here.
  const plainHeadFrame = face(headFrame('plain', 50));
  const paidHeadFrame = face(headFrame('paid', 50));
  const head = group([50, 50], face(headGround(50)), userHeadIcon, plainHeadFrame, paidHeadFrame);
  head.add(redMark([Red.RP_SetNick, Red.RP_BindPhone]).at(21, 20));
  const nickName = text('', 19, { style: 'white', align: 0, maxWidth: 120 });
  const vipSign = text('VIP 0', 18, { style: 'white', maxWidth: 60 });
  const realNameCertifyNode = pressable(icon('identityCard', 26), () => openFromHall('realAuthClick')).node;
  const gold = balance('coin', 0, 164, () => openFromHall('goldShopBtnClick'));
  const diamonds = balance('gem', 0, 126, () => openFromHall('diamondShopBtnClick'));
  const fishTicketNode = balance('ticket', 0, 98);
  gold.name = 'gold';
  diamonds.name = 'diamonds';
  // The row and Purses get the same list and the same gap, so a further purse belongs in this
  // array, not directly in the row.
  const all = [gold, diamonds, fishTicketNode];
  const purses = row(GAP, all);
  // Anchored at its left end, the row begins at NAME, just behind the player's name, and grows to
  // the right when a balance gets wider.
  purses.setAnchor(0, 0.5);
  purses.addComponent(new Purses(all, GAP));
  const node = new Node().add(
    pressable(head, () => openFromHall('userCenterClick')).node.at(38, 0, { name: 'head' }),
    nickName.at(68, 11),
    pill([70, 25], { fill: '#f59a1c', line: '#fff3b0', lineWidth: 1.5 }).at(105, -13),
    vipSign.at(105, -13),
    realNameCertifyNode.at(157, -13),
    purses.at(NAME, 0),
  );
  const labels = { goldLabel: gold.label, diamondLabel: diamonds.label, fishTicketLabel: fishTicketNode.label };
  const who = { userHeadIcon, plainHeadFrame, paidHeadFrame, nickName, vipSign, realNameCertifyNode };
  // The keys in parts are spread into what the prefab returns, so they are the names under which
  // the pieces are handed over. A renamed key changes that result.
  return { node, parts: { ...who, fishTicketNode, ...labels } };
}

/** The button that takes the player straight to a table. */
function quickStart(onClick: () => void) {
  const start = button('yellow', 'hall_quickStart', onClick, [230, 66, 34]);
  start.node.name = 'quickStart';
  const light = glow(150, '255,214,90', 1).place({ scale: [1.15, 0.5] });
  // The light, the button and the sparkles are in one group, so they pulse together.
  return moving(group([230, 66], light, start, sparkle(18).at(98, 30), sparkle(11).at(-102, -22)), pulse(1.035, 1.7));
}

/** The buttons at the top: today's offers. */
function todaysOffers() {
  // Made ahead of the other buttons because it is needed twice: as the picture of the noble card's
  // button, and as the sprite whose animation is handed out as nobleClip.
  const nobleCard = new Sprite('common/propicon/icon_31', [44, 44]);
  // The exclamation mark relies on moving having put an Animation on the node that it returns.
  const nobleClip = moving(nobleCard, wobble(9, 0.9), { length: 3.4 }).get(Animation)!;
  const buttons = entries(
    { size: 40 },
    {
      firstChargeBtn: ['hall_firstCharge', chest(40, 'violet', 'full'), 'firstChargeClick', [Red.RP_RECHARGE_1BY2]],
      dailyGiftBtn: ['hall_dailyGift', 'dailyPack', 'dailyGiftClick', [Red.RP_DAYGIFT_FREE]],
      nobleNode: ['hall_vipCard', nobleCard, 'vipGiftBtnClick'],
      vipTurnTableNode: ['hall_vipWheel', 'wheel', 'VipTurnTableClick'],
      luckStarNode: ['hall_luckyStar', 'luckyStar', 'luckStarClick', [Red.RP_SevenDaysPackage]],
      activityBtn: ['hall_activity', 'popper', 'activityClick', ACTIVITIES],
    },
  );
  const line = row(0, Object.values(buttons));
  // Anchored at its right end, the line keeps its place beside the menu and grows to the left,
  // towards the purses.
  line.setAnchor(1, 0.5);
  // The middle number is the width taken by the name, a gap and the menu: 194 + 8 + 82 = 284. It
  // follows when one of those constants changes.
  line.addComponent(new Spread(line, NAME + GAP + MENU, 26));
  return { node: new Node().add(line), parts: { ...buttons, nobleClip } };
}

/** The buttons at the left: presents and codes. */
function presents() {
  const parts = entries(
    { size: 44, width: 104, plate: true },
    {
      sevenGiftNode: ['hall_sevenDays', 'calendar', 'sevenGiftClick', [Red.RP_SEVEN_SIGN]],
      valuePacksBtnNode: [
        'hall_valuePack',
        'valuePacks',
        'valuePackClick',
        [Red.RP_SP_GROW_PACK, Red.RP_SP_INVEST_PLAN],
      ],
      redBtn: ['hall_redBag', 'envelopes', 'redBagClick', [Red.RP_CodeRedPack]],
      keyBtn: ['hall_code', 'key', 'exchangeCodeClick'],
      comebackBtn: ['hall_comeback', 'wave', 'comebackClick', COMEBACK],
      followBtn: ['follow_title', 'heart', 'followGiftClick', [Red.RP_WEIXIN_BIND_RECV]],
    },
  );
  // Within this function the name means the column, not the function itself. The column is handed
  // out beside its buttons, so that it can be reached as a whole.
  const presents = column(14, Object.values(parts));
  return { node: new Node().add(presents.at(0, 8)), parts: { ...parts, presents } };
}

/** The menu at the right, which unfolds over the rooms and is as high as its buttons. A tap on one of them folds it again. */
function menu(btns: Btns) {
  // Wraps a tap so that the menu folds before the action runs. The buttons of this menu all have
  // to go through it, or the menu would stay open behind what they open.
  const folding = (tap: () => void) => () => {
    btns.unfoldMenu(false);
    tap();
  };
  // The other groups give entries the name of a hall button; here a finished function is given
  // instead, because the folding has to come first.
  const choose = (name: HallButton) => folding(() => openFromHall(name));
  const buttons = entries(
    { size: 38, width: 104 },
    {
      mailBtn: ['hall_mail', 'letter', choose('mailClick'), [Red.RP_Email]],
      serviceBtn: ['hall_service', 'headphones', choose('customServerClick')],
      bindPhoneNode: ['hall_bind', 'phone', choose('bindPhoneBtnClick')],
      addDeskIconNode: ['hall_addIcon', 'phoneArrow', choose('addDeskIconBtnClick')],
      qrBtnNode: ['hall_qrCode', 'qrCode', choose('qrCodeClick')],
      setUpBtn: ['hall_settings', 'gear', choose('setUpClick'), [NEW_APP]],
      exitBtn: ['hall_exit', 'door', folding(() => btns.onExitBtnClick())],
    },
  );
  const rightBtns = column(10, Object.values(buttons));
  // The height of 392 is only a start: fit replaces it before this function returns.
  const menuPanel = pill([118, 392], { fill: 'rgba(8,52,104,.94)', line: 'rgba(140,215,255,.6)', radius: 22 }).blocks();
  // Keeps the upper edge of the panel in place while its height follows the buttons. With buttons
  // 300 high the panel becomes 318 high, and both centres move to -159, so the panel reaches from
  // 0 down to -318 and leaves 9 above and below the buttons.
  const fit = () => {
    menuPanel.height = rightBtns.height + 18;
    rightBtns.y = menuPanel.y = -menuPanel.height / 2;
  };
  // The column changes its height when its buttons come or go, and the panel has to follow each
  // time.
  rightBtns.on('sizechange', fit);
  // The first fit can't wait for a change of size, since the column already has its buttons.
  fit();
  // The menu starts folded. The panel and the buttons are separate nodes, so both have to be
  // switched.
  for (const part of [menuPanel, rightBtns]) part.active = false;
  return { node: new Node().add(menuPanel, rightBtns), parts: { ...buttons, rightBtns, menuPanel } };
}

/** The buttons at the bottom: what the player uses every day. */
function daily() {
  // This mark is given no red point numbers, unlike the others in this bar; it is handed out as a
  // part so that Btns can reach it.
  const buildMark = markDot();
  const cannon = icon('cannonStarter', 56).at(-5, 1, { angle: -32 });
  const forge = group([52, 52], cannon, icon('hammer', 32).at(15, -11));
  const buttons = entries(
    { size: 52, width: 102, step: 0.13 },
    {
      shopBtn: ['hall_mall', 'cart', 'shopBtnClick'],
      packNode: ['hall_bag', 'backpack', 'bagClick', redMark([Red.RP_Pack], true)],
      taskBtn: ['hall_task', 'tasks', 'taskClick', [Red.RP_DAILY_TASK, Red.RP_GROW_TASK]],
      buildBtn: ['hall_forge', forge, 'buildBtnClick', buildMark],
      vipPrivilegeBtn: ['hall_vip', 'crown', 'vipPrivilegeBtnClick'],
      exchangeBtn: ['hall_exchange', 'bags', 'giftShopBtnClick', [Red.RP_GIFTMALL]],
    },
  );
  return { node: row(10, Object.values(buttons)), parts: { ...buttons, buildMark } };
}

/** A bar at the top or at the bottom, with what stands at its ends. */
function bar(height: number, lineY: number, ends: readonly Node[]) {
  // The ground starts only 8 wide, and its pins stretch it. In a bar 1136 wide it reaches 140
  // beyond either end, so it is 1416 wide, while the ends stay pinned to the bar itself.
  const ground = face(barFace(height, lineY), [8, height]);
  return pinned(group([1136, height], pinned(ground, { left: BEYOND, right: BEYOND }), ...ends), { left: 0, right: 0 });
}

/**
 * Each group is built by its own function, which returns a node to place and the parts to hand
 * over. Then the bars are put together, every group is docked at its edge, and all parts are
 * merged into one result. The handlers call btns only on a tap, so building needs nothing from it
 * beforehand.
 */
export default prefab(Btns, (btns) => {
  const owner = player();
  const offers = todaysOffers();
  const left = presents();
  const right = menu(btns);
  const below = daily();
  // Anchored at its left end, the row begins at the pin 14 from the edge instead of being centred
  // on it.
  below.node.setAnchor(0, 0.5);
  const start = quickStart(() => btns.quickStartClick());
  const up = bar(TOP, TOP - 1.5, [pinned(owner.node, { left: 0 })]);
  const down = bar(BOTTOM, 0, [
    pinned(new Node().add(below.node), { left: 14 }),
    pinned(new Node().add(start), { right: 136 }),
    pinned(new Node().add(reliefButton()), { right: 310 }),
  ]);
  // Repeats the marks of the mail and settings buttons on the button that unfolds the menu, since
  // those two are hidden while it is folded. A new mark inside the menu has to be added here as
  // well to be seen from outside.
  const menuMark = new Node().add(redMark([Red.RP_Email, NEW_APP]));
  const toggle = menuButton(() => btns.menuBtnClick());
  toggle.put(menuMark.at(20, 18));

  // The keys become the names of the groups. Half a bar's height as the distance from the edge
  // sets the bar flush with it: 64 / 2 = 32 at the top, 80 / 2 = 40 at the bottom. The last pair
  // of each entry points away from the middle of the window, towards the edge where the group
  // stands.
  const docks = {
    upNodes: docked(up, { left: 0, right: 0, top: TOP / 2 }, [0, 100]),
    upBtns: docked(offers.node, { right: MENU, top: TOP / 2 }, [0, 100]),
    menuBtn: docked(toggle, { right: 48, top: TOP / 2 }, [200, 0]),
    leftBtns: docked(left.node, { left: 56 }, [-200, 0]),
    rightNodes: docked(right.node, { right: 62, top: 88 }, [200, 0]),
    bottomNodes: docked(down, { left: 0, right: 0, bottom: BOTTOM / 2 }, [0, -120]),
  };
  const node = new Node();
  // The dock goes into the tree, while the slide gets the name and is handed out. Btns therefore
  // works on the slide and leaves the docking at the edge alone.
  for (const [name, { dock, slide }] of Object.entries(docks)) {
    slide.node.name = name;
    node.add(dock);
  }
  // fromEntries forgets the exact keys, hence the cast. The compiler no longer checks that the
  // keys of docks agree with Btns['groups'], so both have to be changed together.
  const groups = Object.fromEntries(Object.entries(docks).map(([name, { slide }]) => [name, slide])) as Btns['groups'];
  // The parts are spread into one flat object, where a later key replaces an equal earlier one
  // without a warning, so their names have to differ across all groups.
  return { node, groups, menuMark, ...owner.parts, ...offers.parts, ...left.parts, ...right.parts, ...below.parts };
});
