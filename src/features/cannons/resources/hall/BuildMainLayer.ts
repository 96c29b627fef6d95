/*
 * Builds the popup in which the main cannon is forged: the workshop with the multiples on the
 * left; the materials, the booster, the price, the chance and the button on the right. Labels and
 * item icons start empty and are returned for BuildMainLayer to fill. Touches go the other way,
 * through `it`: a slot reports its index, the box its state, and the button starts the forging.
 * The stages of the forging come last in the panel, so that they lie over everything else.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  button,
  checkBox,
  glow,
  glowing,
  group,
  icon,
  LARGE,
  moving,
  panel,
  pill,
  pressable,
  rowGround,
  text,
} from '#ui';
import { cannon } from '#ui/table';
import { BuildMainLayer } from '../../forge/BuildMainLayer';
import { failure, hammering, success } from '../../forge/stages';

const SLOT = [104, 118] as const;
const SLOTS = 4;
const ROW = [458, 96] as const;

/** The place for a material. A touch opens everything about that item. */
function slot(onClick: () => void) {
  const itemIcon = new Sprite(undefined, [62, 62]).at(0, 14);
  const count = text('', 21, { style: 'white', maxWidth: SLOT[0] - 16 }).at(0, -40);
  // Goes into the group before the count, which would otherwise be hidden behind it. The strip is
  // 96 wide and the count at most 88, so 4 stay free at each side.
  const field = pill([SLOT[0] - 8, 30], { fill: '#0a2c5c', line: '#0a2c5c' }).at(0, -40);
  const node = group(SLOT, rowGround(SLOT), itemIcon, field, count);
  return { node: pressable(node, onClick).node, icon: itemIcon, count };
}

/** The cannon on its anvil, with its multiple now and after the forging. */
function workshop() {
  const cannonNode = cannon('starter', 1.5).at(0, -50);
  const curCannon = text('', 42, { style: 'white', maxWidth: 124 }).at(-92, 160);
  const nextCannon = text('', 52, { style: 'gold', maxWidth: 130 }).at(92, 160);
  const curAddDesLabel = text('', 18, { maxWidth: 230 }).at(-42, 124);
  // The order matters: the glow lies on the dark ground, the anvil on the glow, and the cannon in
  // front of the anvil.
  const node = group(
    [340, 460],
    pill([340, 452], { fill: 'rgba(6,24,60,.6)', line: '#3f8fd6', radius: 20 }),
    moving(glow(190, '255,140,50', 0.8), glowing(2.4)).at(0, -10),
    icon('anvil', 240).at(0, -98),
    cannonNode,
    text('forge_current', 18, { maxWidth: 150 }).at(-92, 200),
    text('forge_next', 18, { maxWidth: 150 }).at(92, 200),
    text('▶', 30, { style: 'gold' }).at(0, 160),
    curCannon,
    nextCannon,
    curAddDesLabel,
  );
  return { node, cannonNode, curCannon, nextCannon, curAddDesLabel };
}

export default prefab(BuildMainLayer, (it) => {
  const shop = workshop();
  const slots = Array.from({ length: SLOTS }, (_, i) => slot(() => it.showPropItemLayer(i)));
  // The booster takes the index after the materials: they report 0 to 3, and it reports 4. A
  // change of SLOTS moves this index too, and showPropItemLayer has to agree.
  const booster = slot(() => it.showPropItemLayer(SLOTS));
  // Belongs to the panel but is seen on the workshop's ground, which reaches down to -16 - 226 =
  // -242.
  const addDesLabel = text('', 18, { wrap: 260 }).at(-238, -192);
  const buildLabel = text('buildNeedTips', 22, { style: 'white' }).at(178, 204);
  // With align 0 the position is the left edge. The text starts at 178 - 110 = 68, right of the
  // booster's slot, which ends at 52, and wraps by 318, before the box at 370.
  const itemDesLabel = text('', 17, { style: 'ink', wrap: 250, align: 0 });
  const box = checkBox('', (isOn) => it.toggleListener(isOn));
  const diamondLabel = text('', 30, { style: 'ice', align: 0 });
  // Starts at 272, while its caption ends at 260, so the space between them stays 12 however long
  // either text is.
  const successRate = text('', 30, { style: 'gold', align: 0 });
  // `void` drops the result of the listener, so nothing here waits for the forging to end.
  const build = button('yellow', 'forge_start', () => void it.buildBtnListener(), [220, 70, 34]);
  const [successPart1, successPart2, failPart] = [hammering(), success(), failure()];
  // The middles of the four materials are at 1, 119, 237 and 355, which leaves 14 between slots
  // 104 wide.
  const node = panel(
    'forge_title',
    LARGE,
    [
      shop.node.at(-238, -16),
      addDesLabel,
      buildLabel,
      ...slots.map(({ node: place }, i) => place.at(178 + (i - (SLOTS - 1) / 2) * 118, 126)),
      group(ROW, rowGround(ROW, 'ready'), itemDesLabel.at(-110, 0), box.node.at(192, 0, { scale: 1.4 })).at(178, -4),
      booster.node.at(0, -4),
      icon('gem', 40).at(46, -84),
      diamondLabel.at(70, -84),
      text('forge_rate', 20, { style: 'white', align: 1, maxWidth: 130 }).at(260, -84),
      successRate.at(272, -84),
      build.at(178, -144),
      text('forge_risk', 18, { colour: '#bfeaff', wrap: 400 }).at(178, -212),
      successPart1,
      successPart2,
      failPart,
    ],
    () => it.clickBtnListener(),
  );
  // Index i in itemSpIconList and itemNumList is the index which that slot reports when touched.
  // The booster is not in these lists and has its own two fields.
  return {
    node,
    cannonNode: shop.cannonNode,
    curCannon: shop.curCannon,
    nextCannon: shop.nextCannon,
    curAddDesLabel: shop.curAddDesLabel,
    addDesLabel,
    diamondLabel,
    successRate,
    itemSpIconList: slots.map((one) => one.icon),
    itemNumList: slots.map(({ count }) => count),
    increaseIcon: booster.icon,
    increaseLabel: booster.count,
    itemDesLabel,
    checkBox: box,
    buildBtn: build,
    successPart1,
    successPart2,
    failPart,
  };
});
