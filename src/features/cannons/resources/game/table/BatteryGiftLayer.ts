/*
 * Builds the popup that offers a pack, with the cannon on the left, and the words, the slots and
 * the buy button on the right. It is built in its first look with empty labels and hidden slots;
 * BatteryGiftLayer then picks a look from 0 to 2 and fills the slots when it loads. The lists for
 * the looks must therefore keep the same three entries in the same order. The buy button and the
 * close button lead back to the layer through `it`.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  amount,
  button,
  closeButton,
  dusk,
  face,
  glow,
  glowing,
  LARGE,
  moving,
  panel,
  pulse,
  rays,
  redTag,
  row,
  type Size,
  spin,
  text,
} from '#ui';
import { buttonFace, pillFace, ribbonFace, rowFace } from '#ui/surfaces';
import { cannon } from '#ui/table';
import { BatteryGiftLayer } from '../../../gift/BatteryGiftLayer';

/**
 * The layer walks through the slots and not through the awards, so a pack with more kinds of
 * things shows the first five by item number.
 */
const SLOTS = 5;
/**
 * With its middle at -16, the field leaves 16 free at each side, 50 at the top for the title and
 * 18 at the bottom.
 */
const FIELD: Size = [LARGE[0] - 32, LARGE[1] - 68];
const TITLE: Size = [270, 58];
/** The colours of the field and of its border, for each look. */
const GROUNDS = [
  ['rgba(22,112,200,.85)', '#8fe0ff'],
  ['rgba(104,48,190,.85)', '#e0b8ff'],
  ['rgba(168,26,62,.85)', '#ffd764'],
] as const;

/** The middle of the half with the cannon. */
const CANNON = -280;
/** The middle of the half with all that there is to say about the pack. */
const ABOUT = 142;

/** A slot for one thing in the pack, with its name and count on a strip. */
function slot() {
  const ground = new Sprite();
  const icon = new Sprite(undefined, [100, 100]);
  const strip = dusk(90, 21); // without ends, since names may be longer
  const name = text('', 20, { style: 'white', least: 20 });
  // Slots must start hidden: refreshItem stops at the first one without an award and does not
  // touch those after it.
  return { node: new Node().add(ground, icon, strip, name).place({ active: false }), ground, icon, strip, name };
}

export default prefab(BatteryGiftLayer, (it) => {
  const slots = Array.from({ length: SLOTS }, slot);
  const bgSpList = GROUNDS.map(([fill, line]) => pillFace(FIELD[1], fill, line, 3, 22));
  const titleList = [ribbonFace(TITLE[1]), buttonFace('blue', TITLE[1]), buttonFace('yellow', TITLE[1])];
  const bgSprite = face(bgSpList[0]!, FIELD);
  const titleSprite = face(titleList[0]!, TITLE);
  const cannonNode = cannon('blossom', 1.9);
  const countLabel = amount('', 54, { maxWidth: 440 });
  const discountLabel = text('batteryGift_des', 24, { style: 'white', maxWidth: 470 });
  const tipsNode = moving(redTag('batteryGift_starter', 34), pulse(1.06, 1.2));
  const awardsNode = new Node().add(...slots.map(({ node }) => node));
  const buyPrice = text('', 30, { style: 'white', maxWidth: 110 });
  const buyBtn = button('green', '', () => it.pay(), [260, 68]);
  buyBtn.interactable = false;
  buyBtn.face.put(row(12, [text('batteryGiftLayer_buy', 30, { style: 'white', maxWidth: 110 }), buyPrice]).at(0, 2));
  // The slots sit in a second node because refreshItem overwrites awardsNode.x to centre them. Two
  // ordinary things reach from -210.5 to -7.5, so it sets 109; without the outer node, that would
  // replace ABOUT.
  const node = panel('', LARGE, [
    bgSprite.at(0, -16),
    moving(rays(236).at(CANNON, -16), spin(24)),
    moving(glow(170).at(CANNON, -16), glowing(2)),
    cannonNode.at(CANNON, -80),
    countLabel.at(ABOUT, 162),
    discountLabel.at(ABOUT, 108),
    tipsNode.at(CANNON, 186, { active: false }),
    new Node().add(awardsNode).at(ABOUT, -86, { scale: 0.92 }),
    buyBtn.at(ABOUT, -200),
    titleSprite.at(0, LARGE[1] / 2 - 2),
    text('batteryGift_title', 32, { style: 'white', maxWidth: 220 }).at(0, LARGE[1] / 2 - 1),
    closeButton(() => it.closeBtnListener()).at(LARGE[0] / 2 - 8, LARGE[1] / 2 - 8),
  ]);
  // Entry i of the slot lists belongs to slot i. In bgSpFrameList the order follows `ground` in
  // the layer: 0 is for rare things, 129 high (twice 64.5), and 1 for the others, 94 high (twice
  // 47).
  return {
    node,
    titleSprite,
    bgSprite,
    discountLabel,
    countLabel,
    cannonNode,
    titleList,
    bgSpList,
    disSpriteList: ['batteryGift_des', 'batteryGift_des1', 'batteryGift_des2'],
    tipsNode,
    buyBtn,
    buyPrice,
    awardsNode,
    nodeList: slots.map((one) => one.node),
    bgIconList: slots.map(({ ground }) => ground),
    spIconList: slots.map(({ icon }) => icon),
    itemNameList: slots.map(({ name }) => name),
    maskIconList: slots.map(({ strip }) => strip),
    bgSpFrameList: [rowFace('ready', 129), rowFace('open', 94)],
  };
});
