// The forms of the exchange shop: for what the mail of the game brings, for phone credit, and for parcels.
import { prefab } from '../../../../engine/prefab';
import { Sprite } from '../../../../engine/sprite';
import {
  button,
  field,
  glow,
  glowing,
  grid,
  group,
  moving,
  pill,
  pressable,
  row,
  rowGround,
  type Size,
  scroll,
  text,
} from '../../../../ui';
import { GiftShopExchangeAdress, NAME, STREET } from '../../../giftShop/GiftShopExchangeAdress';
import { GiftShopExchangeBind } from '../../../giftShop/GiftShopExchangeBind';
import { GiftShopExchangeCard } from '../../../giftShop/GiftShopExchangeCard';
import { GiftShopExchangeItem } from '../../../giftShop/GiftShopExchangeItem';

/**
 * The size of all four forms, and of the sheet that covers the address form while a place is
 * picked.
 */
export const FORM: Size = [700, 420];
/**
 * `LEFT` and `RIGHT` are the middles of two columns, counted from the centre of the form. The
 * goods, 190 wide, reach from -319 to -129; the right column, 400 wide, from -88 to 312. Both stay
 * within the 350 on either side.
 */
const LEFT = -224;
const RIGHT = 112;
const WIDTH = 400;

/** The goods at the left, and the button that orders them. */
function common(pay: () => void, words = 'giftShop_exchange') {
  const goodsName = text('', 22, { style: 'white', maxWidth: 210 });
  const picture = new Sprite(undefined, [124, 124]);
  const payBtn = button('green', words, pay, 'large');
  payBtn.node.name = 'orderBtn';
  const show = group(
    [190, 190],
    rowGround([190, 190], 'ready'),
    moving(glow(84), glowing(2)),
    picture,
    goodsName.at(0, -118),
  );
  // `parts` are what the component gets by name; `nodes` are what the form has to place. The
  // picture and the name of the goods are already inside `show`, so a form must not place them
  // again.
  return { parts: { goodsName, picture, payBtn }, nodes: [show.at(LEFT, 54), payBtn.node.at(0, -168)] };
}

/** How many, and what that costs. */
function amounts(add: () => void, remove: () => void) {
  const noticeLabel = text('', 16, { colour: '#bfeaff', wrap: WIDTH });
  const stockLabel = text('', 18, { maxWidth: WIDTH });
  const countLabel = text(1, 30, { style: 'gold', maxWidth: 90 });
  const costIcon = new Sprite(undefined, [40, 40]);
  const costLabel = text('', 28, { style: 'white', maxWidth: 120 });
  const leftLabel = text('', 18, { maxWidth: WIDTH });
  const subBtn = button('blue', '-', remove, [52, 50, 34]);
  const sumBtn = button('blue', '+', add, [52, 50, 34]);
  const count = row(12, [subBtn, group([104, 50], pill([104, 50]), countLabel), sumBtn]);
  const parts = { noticeLabel, stockLabel, countLabel, costIcon, costLabel, leftLabel, subBtn, sumBtn };
  // The two rows come back without a position, as each form has its own heights for them. The
  // stock, notice and remainder labels are only in `parts`: a form that doesn't place them itself
  // won't show them.
  return { parts, count, cost: row(8, [costIcon, costLabel]) };
}

export const itemForm = prefab(GiftShopExchangeItem, (it) => {
  const { parts, nodes } = common(() => void it.pay());
  // The order matters: adding comes first, then removing. Both callbacks have the same type, so a
  // swap would compile and make "+" take away.
  const order = amounts(
    () => it.addBtnListener(),
    () => it.desBtnListener(),
  );
  const { stockLabel, leftLabel, noticeLabel } = order.parts;
  const node = group(
    FORM,
    ...nodes,
    stockLabel.at(RIGHT, 132),
    order.count.at(RIGHT, 84),
    order.cost.at(RIGHT, 28),
    leftLabel.at(RIGHT, -12),
    noticeLabel.at(RIGHT, -62),
  );
  // The two sets have no name in common, so neither spread overwrites anything of the other.
  return { node, ...parts, ...order.parts };
});

/**
 * The same parts as in `itemForm`, but the right column sits 30 to 46 higher: the stock is at 162
 * instead of 132, the notice at -16 instead of -62. That leaves room for the words about binding
 * at -78.
 */
export const bindForm = prefab(GiftShopExchangeBind, (it) => {
  const { parts, nodes } = common(() => void it.pay(), 'bind_title');
  const order = amounts(
    () => it.addBtnListener(),
    () => it.desBtnListener(),
  );
  const { stockLabel, leftLabel, noticeLabel } = order.parts;
  const node = group(
    FORM,
    ...nodes,
    stockLabel.at(RIGHT, 162),
    order.count.at(RIGHT, 114),
    order.cost.at(RIGHT, 60),
    leftLabel.at(RIGHT, 24),
    noticeLabel.at(RIGHT, -16),
    text('GiftShopLayer_bindEmail', 20, { colour: '#ffd764', wrap: WIDTH }).at(RIGHT, -78),
  );
  return { node, ...parts, ...order.parts };
});

export const cardForm = prefab(GiftShopExchangeCard, (it) => {
  const { parts, nodes } = common(() => void it.pay());
  const order = amounts(
    () => it.addBtnListener(),
    () => it.desBtnListener(),
  );
  const { stockLabel, leftLabel, noticeLabel } = order.parts;
  // `phoneField` is a const declared further down. This works because the callback runs only after
  // the module has loaded; run earlier, it would throw.
  const phoneBox = phoneField(WIDTH, 'giftShop_phone');
  // The phone field takes the place at 142, so the stock moves up to 186, while the lines below
  // stay within 4 of their heights in `itemForm`.
  const node = group(
    FORM,
    ...nodes,
    stockLabel.at(RIGHT, 186),
    phoneBox.node.at(RIGHT, 142),
    order.count.at(RIGHT, 80),
    order.cost.at(RIGHT, 26),
    leftLabel.at(RIGHT, -12),
    noticeLabel.at(RIGHT, -62),
  );
  return { node, ...parts, ...order.parts, phoneBox };
});

/**
 * The pattern stands for a single character. It has no anchors, so against a whole text it would
 * also match "a1".
 */
const phoneField = (width: number, words: string) =>
  field(width, words, { allowed: /\d/, keyboard: 'tel', maxLength: 11 });

/** A "/" would end that part of the address. */
const LETTERS = /[^/]/;

/**
 * There is no choice of amount here, so `amounts` isn't used and the form makes its own icon and
 * label for the cost, under the same names.
 */
export const addressForm = prefab(GiftShopExchangeAdress, (it) => {
  const { parts, nodes } = common(() => void it.pay());
  // `NAME` and `STREET` come from the component's module, so the boxes and the component share one
  // limit.
  const nameBox = field(WIDTH, 'GiftShopExchange_des6', { allowed: LETTERS, maxLength: NAME });
  const phoneBox = phoneField(WIDTH, 'GiftShopExchange_des10');
  const streetBox = field(WIDTH, 'GiftShopExchange_des7', { allowed: LETTERS, maxLength: STREET });
  // Two buttons of 194 and the gap of 12 make 400, the width of the fields above and below.
  const provinceBtn = button('blue', 'GiftShopExchange_des9', () => it.showProvice(), [194, 48, 20]);
  const cityBtn = button('blue', 'GiftShopExchange_des11', () => it.showCity(), [194, 48, 20]);
  const costIcon = new Sprite(undefined, [34, 34]);
  const costLabel = text('', 24, { style: 'white', maxWidth: 120 });
  // Four buttons of 150 from `makePlace`, three gaps of 10 and the padding of 10 on both sides
  // make 650, which fits the pane's 660. Wider buttons need fewer columns.
  const pickerList = grid(4, [10, 10]);
  pickerList.padding = 10;
  const pane = scroll([660, 380], pickerList);
  const sheet = pill(FORM, { fill: 'rgba(6,33,74,.97)', line: '#ffd764', radius: 22 });
  const picker = pressable(group(FORM, sheet, pane), () => it.closePicker()).node.place({ active: false });
  // Handed over as a function: the looks of a place are settled here, while the component supplies
  // the name, whether it is chosen, and what a press does.
  const makePlace = (name: string, isChosen: boolean, choose: () => void) =>
    button(isChosen ? 'yellow' : 'blue', name, choose, [150, 46, 20]).node;
  // The picker has to come last, so that its sheet lies over the fields when it is shown.
  const node = group(
    FORM,
    ...nodes,
    row(8, [costIcon, costLabel]).at(LEFT, -102),
    nameBox.node.at(RIGHT, 146),
    phoneBox.node.at(RIGHT, 90),
    row(12, [provinceBtn, cityBtn]).at(RIGHT, 32),
    streetBox.node.at(RIGHT, -26),
    text('GiftShopExchange_des4', 16, { colour: '#bfeaff', wrap: WIDTH }).at(RIGHT, -78),
    picker,
  );
  return {
    node,
    ...parts,
    nameBox,
    phoneBox,
    streetBox,
    costIcon,
    costLabel,
    provinceBtn,
    cityBtn,
    picker,
    pickerList,
    pickerPane: pane.scroller,
    makePlace,
  };
});
