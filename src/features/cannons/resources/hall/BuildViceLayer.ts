/*
 * Builds the popup in which the vice cannon is forged from spirits: three slots around the cannon
 * on its anvil, the multiple on the left and the chance on the right. Touches go to BuildViceLayer
 * through `it`, and the parts it changes are returned to it. The spirits in the slots and the
 * rules start hidden.
 */
import { pictureAt } from '#engine/picture';
import { prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import {
  Balance,
  button,
  column,
  face,
  glow,
  glowing,
  group,
  icon,
  LARGE,
  moving,
  panel,
  pill,
  pressable,
  text,
} from '#ui';
import { plateFace } from '#ui/surfaces';
import { cannon } from '#ui/table';
import { BuildViceLayer } from '../../forge/BuildViceLayer';
import { failure, success } from '../../forge/stages';

const SLOT = 108;
/**
 * The slots and the counter of spirits share this picture, so they stay alike.
 */
const SPIRIT = 'common/propicon/icon_24';

/** A slot for a spirit, which burns as soon as it has been put in. */
function slot(it: BuildViceLayer) {
  const spirit = group(
    [SLOT, SLOT],
    moving(glow(SLOT * 0.8, '90,220,255', 0.9), glowing(1.3)),
    face(pictureAt(SPIRIT), [80, 80]),
  ).place({ active: false });
  // The plus is not handed to the layer. The spirit is added after it and covers it when shown, so
  // hiding the spirit is enough to make the slot look empty again.
  const plus = text('+', 56, { style: 'white', colour: '#bfeaff' });
  const node = group([SLOT, SLOT], face(plateFace(SLOT)), plus, spirit);
  // A slot reports its own spirit node instead of an index. The same node is returned as
  // leftSprite, topSprite or rightSprite, so the layer can tell the slots apart by comparing
  // nodes.
  return { node: pressable(node, () => it.slotClick(spirit)).node, spirit };
}

/** A value, with its name above if it has one. */
const figure = (...lines: Label[]) =>
  group([190, 130], pill([190, 130], { fill: 'rgba(6,24,60,.6)', line: '#3f8fd6', radius: 20 }), column(8, lines));

export default prefab(BuildViceLayer, (it) => {
  const [left, top, right] = [slot(it), slot(it), slot(it)];
  const cannonNode = cannon('crystal', 1.4).at(0, -78);
  const cannonMultiple = text('', 46, { style: 'gold', maxWidth: 170 });
  const successRate = text('0%', 58, { style: 'gold', maxWidth: 180 });
  // The position counts from the middle of the build button, to which the label is added below.
  // The gem ends at -12 + 19 = 7 and the price starts at 12, growing to the right.
  const costDiamondCount = text('', 26, { style: 'ice', align: 0 }).at(12, 52);
  // With align 1 the count ends at 58 and grows to the left. At its full 96 it reaches -38, just
  // where the picture of the spirit ends, so a larger maximum would run into it.
  const magicStoneCount = text(0, 20, { style: 'gold', align: 1, maxWidth: 96 }).at(58, 0);
  const spirits = group([150, 34], pill([150, 34]), face(pictureAt(SPIRIT), [42, 42]).at(-58, 2), magicStoneCount);
  const diamonds = new Balance('gem', 0, 170, () => it.jumpToBuyDiamond()).at(296, 184);
  const putAllBtn = button('blue', 'forge_putAll', () => it.putAllMagicStoneBtnClick(), [196, 62, 27]).at(-250, -202);
  const buildBtn = button('yellow', 'forge_start', () => void it.buildViceCannonBtnClick(), [196, 62, 30]).at(
    250,
    -202,
  );
  // the price belongs to the button: both are hidden for whoever has the highest cannon
  buildBtn.node.add(icon('gem', 38).at(-12, 52), costDiamondCount);
  const rules = text('forge_viceRules', 18, { wrap: 420 });
  // Opens over the slots: it covers the left one and part of the top one, so it has to come after
  // them in the panel.
  const tipsNode = group(
    [470, 120],
    pill([470, 120], { fill: 'rgba(6,33,74,.95)', line: '#ffd764', radius: 18 }),
    rules,
  );
  // There is no hammering here, unlike for the main cannon: only the two outcomes, placed last so
  // that they lie over the rest.
  const successAnimNode = success();
  const failedAnimNode = failure();
  const node = panel(
    'forge_vice',
    LARGE,
    [
      moving(glow(230, '255,140,235', 0.6), glowing(2.4)).at(0, -20),
      icon('anvil', 230).at(0, -134),
      cannonNode,
      left.node.at(-146, 30),
      top.node.at(0, 146),
      right.node.at(146, 30),
      figure(cannonMultiple).at(-316, 30),
      figure(text('forge_rate', 20, { style: 'white', maxWidth: 170 }), successRate).at(316, 30),
      spirits.at(-310, 184),
      diamonds,
      putAllBtn,
      buildBtn,
      button('blue', '?', () => it.clickTipsBtn(), [44, 44, 26]).at(-206, 184),
      tipsNode.at(-146, 92, { active: false }),
      successAnimNode,
      failedAnimNode,
    ],
    () => it.closeBtnClick(),
  );
  // diamondCount is only the label inside the balance, whereas the three sprites are whole groups,
  // each with its glow and picture.
  return {
    node,
    cannonNode,
    cannonMultiple,
    successRate,
    costDiamondCount,
    magicStoneCount,
    diamondCount: diamonds.label,
    leftSprite: left.spirit,
    topSprite: top.spirit,
    rightSprite: right.spirit,
    putAllBtn,
    buildBtn,
    tipsNode,
    successAnimNode,
    failedAnimNode,
  };
});
