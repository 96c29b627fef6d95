// Builds the order forms of the exchange shop: for the game's own mail, for phone credit, and for parcels.
import type { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import type { Touch } from '#engine/touch';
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
} from '#ui';
import { GiftShopExchangeAddress, LONGEST } from '../../../giftShop/GiftShopExchangeAddress';
import { GiftShopExchangeCard } from '../../../giftShop/GiftShopExchangeCard';
import { GiftShopExchangeItem } from '../../../giftShop/GiftShopExchangeItem';

export const FORM_SIZE: Size = [700, 420];
/**
 * Middles of the two halves, counted from the form's middle. With WIDTH 400, the right one reaches
 * from 112 - 200 = -88 to 312, and the goods, 190 wide at the left, end at -129.
 */
const LEFT = -224;
const RIGHT = 112;
const WIDTH = 400;

/** What all forms have: the goods at the left, and the button that orders them. */
function common(pay: () => void) {
  const goodsName = text('', 22, { style: 'white', maxWidth: 210 });
  const picture = new Sprite(undefined, [124, 124]);
  const payBtn = button('green', 'giftShop_exchange', pay, 'large');
  payBtn.node.name = 'orderBtn';
  const show = group(
    [190, 190],
    rowGround([190, 190], 'ready'),
    moving(glow(84), glowing(2)),
    picture,
    goodsName.at(0, -118),
  );
  // The parts go to the component; the nodes are already placed and only have to be added to the
  // form.
  return { parts: { goodsName, picture, payBtn }, nodes: [show.at(LEFT, 54), payBtn.node.at(0, -168)] };
}

/** The height of each line: the stock, how many are ordered, the price, what the player has left, and a notice. */
type Lines = readonly [stock: number, count: number, cost: number, left: number, notice: number];

/** The lines for how many are ordered, and what that costs. */
function order(it: GiftShopExchangeItem, [stock, count, cost, left, notice]: Lines, ...more: Node[]) {
  const { parts, nodes } = common(() => void it.pay());
  const noticeLabel = text('', 16, { wrap: WIDTH });
  const stockLabel = text('', 18, { maxWidth: WIDTH });
  const countLabel = text(1, 30, { style: 'gold', maxWidth: 90 });
  const costIcon = new Sprite(undefined, [40, 40]);
  const costLabel = text('', 28, { style: 'white', maxWidth: 120 });
  const leftLabel = text('', 18, { maxWidth: WIDTH });
  const subBtn = button('blue', '-', () => it.desBtnListener(), [52, 50, 34]);
  const sumBtn = button('blue', '+', () => it.addBtnListener(), [52, 50, 34]);
  const node = group(
    FORM_SIZE,
    ...nodes,
    stockLabel.at(RIGHT, stock),
    row(12, [subBtn, group([104, 50], pill([104, 50]), countLabel), sumBtn]).at(RIGHT, count),
    row(8, [costIcon, costLabel]).at(RIGHT, cost),
    leftLabel.at(RIGHT, left),
    noticeLabel.at(RIGHT, notice),
    ...more,
  );
  return { node, ...parts, noticeLabel, stockLabel, countLabel, costIcon, costLabel, leftLabel, subBtn, sumBtn };
}

export const itemForm = prefab(GiftShopExchangeItem, (it) => order(it, [132, 84, 28, -12, -62]));

export const cardForm = prefab(GiftShopExchangeCard, (it) => {
  const phoneBox = phoneField(WIDTH, 'giftShop_phone');
  // The phone box takes the height 142, so the stock moves up to 186 and the count down to 80,
  // where itemForm has 132 and 84.
  return { ...order(it, [186, 80, 26, -12, -62], phoneBox.node.at(RIGHT, 142)), phoneBox };
});

/**
 * Declared after cardForm, which uses it: that works only as long as cardForm's callback runs
 * later than this line.
 */
const phoneField = (width: number, words: string) =>
  field(width, words, { allowed: /\d/, keyboard: 'tel', maxLength: 11 });

/** "/" can't be typed, since it separates the parts of an address */
const LETTERS = /[^/]/;

/**
 * Has no lines for stock, count or price, unlike the other two forms, so it builds on `common`
 * directly instead of `order`.
 */
export const addressForm = prefab(GiftShopExchangeAddress, (it) => {
  const { parts, nodes } = common(() => void it.pay());
  const nameBox = field(WIDTH, 'GiftShopExchange_des6', { allowed: LETTERS, maxLength: LONGEST.name });
  const phoneBox = phoneField(WIDTH, 'GiftShopExchange_des10');
  const streetBox = field(WIDTH, 'GiftShopExchange_des7', { allowed: LETTERS, maxLength: LONGEST.street });
  const provinceBtn = button('blue', 'GiftShopExchange_des9', () => it.showProvince(), [194, 48, 20]);
  const cityBtn = button('blue', 'GiftShopExchange_des11', () => it.showCity(), [194, 48, 20]);
  const pickerList = grid(4, [10, 10]);
  // Four buttons of 150, three gaps of 10 and the padding on both sides make 600 + 30 + 20 = 650,
  // which fits the pane's width of 660.
  pickerList.padding = 10;
  const pane = scroll([660, 380], pickerList);
  // The end of a drag is ignored, so scrolling through the places leaves the picker open; a plain
  // tap on the pane closes it.
  const tapBeside = ({ dragging }: Touch) => !dragging && it.closePicker();
  pane.scroller.node.on('touchend', tapBeside);
  const sheet = pill(FORM_SIZE, { fill: 'rgba(6,33,74,.97)', line: '#ffd764', radius: 22 });
  // Covers the whole form while it is open, and a tap on it closes it. It comes last among the
  // form's nodes, after the fields and buttons that it has to hide.
  const picker = pressable(group(FORM_SIZE, sheet, pane), () => it.closePicker()).node.place({ active: false });
  // Not called here: the component gets it to make the button of a place, yellow for the chosen
  // one and blue otherwise. `choose` runs at a tap.
  const makePlace = (name: string, isChosen: boolean, choose: () => void) =>
    button(isChosen ? 'yellow' : 'blue', name, choose, [150, 46, 20]).node;
  const node = group(
    FORM_SIZE,
    ...nodes,
    nameBox.node.at(RIGHT, 156),
    phoneBox.node.at(RIGHT, 92),
    row(12, [provinceBtn, cityBtn]).at(RIGHT, 28),
    streetBox.node.at(RIGHT, -36),
    picker,
  );
  return {
    node,
    ...parts,
    nameBox,
    phoneBox,
    streetBox,
    provinceBtn,
    cityBtn,
    picker,
    pickerList,
    pickerPane: pane.scroller,
    makePlace,
  };
});
