/*
 * Builds the window of the gift shop: tabs on the left, balances and buttons along the top, and
 * four pages that share one place. A touch on a tab reports its index to the component, which gets
 * the tabs, the pages and the labels of the balances to keep up to date. The two explanations come
 * last among the children, so that they cover the pages.
 */
import { RedPointID } from '#core/proto/RedPointID';
import { redMark } from '#core/redMarks/RedPointNode';
import { prefab } from '#engine/prefab';
import {
  balance,
  button,
  checkBox,
  column,
  floating,
  group,
  icon,
  moving,
  panel,
  pill,
  pressable,
  row,
  type Size,
  tab,
  tabGroup,
  text,
} from '#ui';
import { GiftShopLayer } from '../../../giftShop/GiftShopLayer';
import { diamondPage, hotPage, pointsPage, realPage } from './pages';

const SIZE: Size = [1040, 580];
const TABS = ['giftShop_tabReal', 'giftShop_tabHot', 'giftShop_tabDiamond', 'giftShop_tabPoints'];
const LEFT = -428;
const MIDDLE = 76;
const TOP = 204;

/** An explanation that lies over the shop until the player touches anything. */
function bubble(key: string, close: () => void) {
  const words = text(key, 18, { wrap: 520, align: 0 });
  // The words are measured first, since the height of the ground depends on how they wrap.
  const size = [560, words.height + 34] as const;
  const ground = pill(size, { fill: 'rgba(6,33,74,.96)', line: '#ffd764', radius: 18 });
  // The outer group reaches far beyond the window, so that a touch anywhere counts as closing.
  const all = group([3000, 3000], group(size, ground, words.at(-260, 0)).at(200, 100));
  return pressable(all, close).node.place({ active: false });
}

export default prefab(GiftShopLayer, (it) => {
  // The index stands for the place in TABS, which has to keep the same order as the pages below.
  const tabs = TABS.map((words, i) => tab(words, () => it.leftBtnListener(i)));
  tabGroup(tabs);
  const gold = balance('coin', 0, 168, () => it.goldShopBtnClick());
  const diamond = balance('gem', 0, 150, () => it.diamondShopBtnClick());
  // The balances of tickets and points open no other shop; they share the handler that also closes
  // the tips.
  const ticket = balance('ticket', 0, 140, () => it.helpBtnListener());
  const points = balance('star', 0, 140, () => it.helpBtnListener());
  const orders = button('blue', 'giftShop_orders', () => it.showRecord(), [118, 44, 21]).node.place({
    name: 'ordersBtn',
  });
  orders.put(redMark([RedPointID.RP_GIFTMALL]).at(54, 18));
  const help = button('blue', '?', () => it.showDes(), [40, 40, 24]);
  // The help button and this bubble call the same method, which thus serves both opening and
  // closing.
  const helpNode = bubble('giftShop_help', () => it.showDes());
  const tipsNode = bubble('giftShop_tips', () => it.helpBtnListener());
  // All four are built at once and lie on the same spot, so just one should be active at a time.
  const pages = [realPage(), hotPage(), diamondPage(), pointsPage()] as const;
  const filterNode = checkBox('seeExchange', (isOn) => it.filterClick(isOn)).node;
  const node = panel(
    'giftShop_title',
    SIZE,
    [
      column(12, tabs).at(LEFT, 76),
      moving(icon('bags', 96), floating(5, 2.6)).at(LEFT, -126),
      filterNode.at(LEFT + 3, -226),
      row(16, [gold, diamond, ticket, points, orders, help]).at(MIDDLE, TOP),
      ...pages.map((page) => page.node.at(MIDDLE, -44)),
      helpNode,
      tipsNode,
    ],
    () => it.backListener(),
  );
  // The closeNode is looked up by the name that panel gives its closing button; without a node of
  // that name it would be missing despite the exclamation mark.
  return {
    node,
    tabs,
    realPage: pages[0],
    hotPage: pages[1],
    diamondPage: pages[2],
    pointsPage: pages[3],
    goldLabel: gold.label,
    diamondLabel: diamond.label,
    ticketLabel: ticket.label,
    pointsLabel: points.label,
    ticketNode: ticket,
    pointsNode: points,
    closeNode: node.find('close')!,
    filterNode,
    helpNode,
    tipsNode,
  };
});
