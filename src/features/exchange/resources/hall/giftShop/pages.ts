// Builds the pages of the exchange shop.
import { prefab } from '#engine/prefab';
import { button, grid, group, icon, nothingYet, row, type Size, scroll, text } from '#ui';
import { GiftShopAwardLayer } from '../../../giftShop/GiftShopAwardLayer';
import { GiftShopDiamondLayer } from '../../../giftShop/GiftShopDiamondLayer';
import { GiftShopInterLayer } from '../../../giftShop/GiftShopInterLayer';
import pointsCell from '../../game/table/IntegralShopPrefab';
import cellPrefab from './GiftShopAwardCell';
import createCard from './GiftShopAwardPage';

const PAGE: Size = [840, 430];
/** Where the large offer stands. */
const CARD = -308;
/** Where the shelf stands beside it. */
const BESIDE = 112;

/**
 * `shelf` is the grid that holds the cells, `pane` the scrolling frame around it that goes into
 * the page. `gap` is the second of the grid's two spacings; the first stays 12.
 */
function shelfOf(columns: number, size: Size, gap = 12, padding = 8) {
  const shelf = grid(columns, [12, gap]);
  shelf.padding = padding;
  return { shelf, pane: scroll(size, shelf) };
}

/**
 * A function, since each page needs a notice of its own: one node can't stand in two pages at
 * once.
 */
const empty = () => nothingYet('bags', 'giftShop_none');

export const hotPage = prefab(GiftShopAwardLayer, () => {
  const { shelf, pane } = shelfOf(4, PAGE);
  const emptyNode = empty().place({ active: false });
  // This page and realPage share a component class; null stands for the large offer that only
  // realPage has.
  return { node: group(PAGE, pane, emptyNode), shelf, emptyNode, cellPrefab, featured: null };
});

export const realPage = prefab(GiftShopAwardLayer, () => {
  const { shelf, pane } = shelfOf(3, [620, PAGE[1]]);
  const emptyNode = empty().place({ active: false });
  const featured = createCard();
  featured.node.active = false;
  // The pane, 620 wide around 112, starts at 112 - 310 = -198. That leaves the strip from -420 on
  // for the card, whose middle is about -308.
  const node = group(PAGE, featured.node.at(CARD, 0), pane.at(BESIDE, 0), emptyNode.at(BESIDE, 0));
  return { node, shelf, emptyNode, cellPrefab, featured };
});

/** Where the button for new goods stands: below the tabs, where the other pages have their filter. */
const BELOW_TABS = -504;

export const diamondPage = prefab(GiftShopDiamondLayer, (it) => {
  const { shelf, pane } = shelfOf(3, [620, PAGE[1]]);
  const banner = createCard();
  banner.node.active = false;
  // Both refresh buttons lead to refreshClick, with true for the free one. They stand at nearly
  // the same place, -180 and -186, so they overlap if both are active; the paid one starts hidden.
  const freeBtn = button('green', 'GiftShopDiamondBottom_free', () => it.refreshClick(true), [138, 58, 18]).node;
  const refreshCost = text('', 19, { style: 'white' });
  const pay = button('blue', '', () => it.refreshClick(false), [138, 46]);
  // The button has no words of its own; its face gets a row instead, and refreshCost is handed out
  // separately so that the price can be written later.
  pay.face.put(row(4, [text('common_refresh', 17, { style: 'white', maxWidth: 66 }), icon('gem', 24), refreshCost]));
  const timeLabel = text('', 18, { style: 'white' });
  const payBtn = pay.node.place({ active: false });
  const node = group(
    PAGE,
    banner.node.at(CARD, 0),
    pane.at(BESIDE, 0),
    timeLabel.at(BELOW_TABS, -150),
    freeBtn.at(BELOW_TABS, -180),
    payBtn.at(BELOW_TABS, -186),
  );
  return { node, shelf, cellPrefab, banner, freeBtn, payBtn, refreshCost, timeLabel };
});

export const pointsPage = prefab(GiftShopInterLayer, () => {
  const { shelf, pane } = shelfOf(3, PAGE, 22, 14); // two rows that fill the page
  return { node: group(PAGE, pane), shelf, cellPrefab: pointsCell };
});
