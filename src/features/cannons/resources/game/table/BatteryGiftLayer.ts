import { Node } from '../../../../../engine/node';
import { prefab } from '../../../../../engine/prefab';
import { Sprite } from '../../../../../engine/sprite';
import {
  amount,
  button,
  closeButton,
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
} from '../../../../../ui';
import { buttonFace, pillFace, ribbonFace, rowFace } from '../../../../../ui/surfaces';
import { cannon } from '../../../../../ui/table';
import { BatteryGiftLayer } from '../../../gift/BatteryGiftLayer';

const SLOTS = 5;
const FIELD: Size = [LARGE[0] - 32, LARGE[1] - 68];
const TITLE: Size = [270, 58];
/** The colours of the field and of its border, for each look. */
const GROUNDS = [
  ['rgba(22,112,200,.85)', '#8fe0ff'],
  ['rgba(104,48,190,.85)', '#e0b8ff'],
  ['rgba(168,26,62,.85)', '#ffd764'],
] as const;

/** A slot for one thing in the pack, with its name and count below. */
function slot() {
  const ground = new Sprite();
  const icon = new Sprite(undefined, [100, 100]);
  const name = text('', 20, { style: 'white', wrap: 130 });
  name.setAnchor(0.5, 1);
  return { node: new Node().add(ground, icon, name.at(0, -74)).place({ active: false }), ground, icon, name };
}

export default prefab(BatteryGiftLayer, (it) => {
  const slots = Array.from({ length: SLOTS }, slot);
  const bgSpList = GROUNDS.map(([fill, line]) => pillFace(FIELD[1], fill, line, 3, 22));
  const titleList = [ribbonFace(TITLE[1]), buttonFace('blue', TITLE[1]), buttonFace('yellow', TITLE[1])];
  const bgSprite = face(bgSpList[0]!, FIELD);
  const titleSprite = face(titleList[0]!, TITLE);
  const cannonNode = cannon('blossom', 0.95);
  const countLabel = amount('', 54, { maxWidth: 420 });
  const discountLabel = text('batteryGift_des', 24, { style: 'white', maxWidth: 470 });
  const tipsNode = moving(redTag('batteryGift_starter', 34), pulse(1.06, 1.2));
  const awardsNode = new Node().add(...slots.map(({ node }) => node));
  const buyPrice = text('', 30, { style: 'white', maxWidth: 110 });
  const buyBtn = button('green', '', () => it.pay(), [260, 68]);
  buyBtn.interactable = false;
  buyBtn.face.put(row(12, [text('batteryGiftLayer_buy', 30, { style: 'white', maxWidth: 110 }), buyPrice]).at(0, 2));
  const node = panel('', LARGE, [
    bgSprite.at(0, -16),
    moving(rays(238), spin(40)).at(0, -16, { opacity: 150 }),
    glow(236, '255,210,140', 0.5).at(0, -16),
    moving(rays(150).at(-270, 112), spin(24)),
    moving(glow(110).at(-270, 112), glowing(2)),
    cannonNode.at(-270, 100),
    countLabel.at(90, 166),
    discountLabel.at(90, 112),
    tipsNode.at(330, 206, { active: false }),
    new Node().add(awardsNode).at(0, -14, { scale: 1.1 }),
    buyBtn.at(0, -204),
    titleSprite.at(0, LARGE[1] / 2 - 2),
    text('batteryGift_title', 32, { style: 'white', maxWidth: 220 }).at(0, LARGE[1] / 2 - 1),
    closeButton(() => it.closeBtnListener()).at(LARGE[0] / 2 - 8, LARGE[1] / 2 - 8),
  ]);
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
    cannonLooks: ['blossom', 'phantom', 'emperor'] as const,
    tipsNode,
    buyBtn,
    buyPrice,
    awardsNode,
    nodeList: slots.map((one) => one.node),
    bgIconList: slots.map(({ ground }) => ground),
    spIconList: slots.map(({ icon }) => icon),
    itemNameList: slots.map(({ name }) => name),
    bgSpFrameList: [rowFace('ready', 129), rowFace('open', 94)],
  };
});
