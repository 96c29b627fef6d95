/*
 * Lays out the pop-up for an action on an item. The item's card stands on the left; on the right
 * are the stepper, the amounts given and received, and a line of words. Labels and pictures start
 * empty and are returned for the component to fill, while the button and the closing call its
 * listeners.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { button, glow, glowing, group, moving, panel, pill, ribbonTitle, row, rowGround, type Size, text } from '#ui';
import { BagItemUseLayer } from '../../../BagItemUseLayer';
import { stepper as createStepper } from './pieces';

const WINDOW: Size = [660, 400];
const CARD: Size = [190, 216];
/**
 * The middle of the right column. A text 370 wide runs from -73 to 297 here, clear of the card,
 * which ends at -105, and of the window's edge at 330.
 */
const RIGHT = 112;

/** A dark field with an item and its count. */
function amountField() {
  const icon = new Sprite(undefined, [46, 46]);
  const label = text('', 24, { style: 'white', maxWidth: 80 });
  return { icon, label, node: group([150, 58], pill([150, 58], { radius: 18 }), icon.at(-44, 0), label.at(26, 0)) };
}

export default prefab(BagItemUseLayer, (it) => {
  const titleName = text('', 22, { style: 'ink', maxWidth: 170 });
  const iconSprite = new Sprite(undefined, [112, 112]);
  const ownLabel = text('', 18, { style: 'ink', maxWidth: 170 });
  const card = group(
    CARD,
    rowGround(CARD),
    moving(glow(84), glowing(2)).at(0, 4),
    titleName.at(0, 82),
    iconSprite.at(0, 4),
    ownLabel.at(0, -82),
  );
  const stepper = createStepper();
  const [takes, brings] = [amountField(), amountField()];
  const arrow = text('➜', 30, { style: 'gold' });
  // The arrow shares a node with the second field so that both can be hidden in one go, as a
  // `Deal` need not have `brings`.
  const bringsNode = row(14, [arrow, brings.node]);
  const desLabel = text('', 18, { colour: '#bfeaff', wrap: 370 });
  const useBtn = button('green', 'bag_use', () => it.useBtnListener(), 'large');
  // Takes the place of the panel's own title, which is left empty. Its label is returned as
  // `typeLabel`, so the words can change with the action.
  const title = ribbonTitle('bag_use').at(0, WINDOW[1] / 2 - 2);
  const node = panel(
    '',
    WINDOW,
    [
      title,
      card.at(-200, 22),
      stepper.node.at(RIGHT, 92),
      row(14, [takes.node, bringsNode]).at(RIGHT, 22),
      desLabel.at(RIGHT, -48),
      useBtn.node.at(0, -136),
    ],
    () => it.closeBtnListener(),
  );
  return {
    node,
    typeLabel: title.label,
    titleName,
    iconSprite,
    ownLabel,
    stepper,
    takesIcon: takes.icon,
    takesLabel: takes.label,
    bringsNode,
    bringsIcon: brings.icon,
    bringsLabel: brings.label,
    desLabel,
    useBtn,
  };
});
