// Builds the pop-up that asks how many of an item to move.

import { Sprite } from '#engine/sprite';
import { button, glow, glowing, group, moving, panel, rowGround, type Size, text } from '#ui';
import type { CountPicker } from '../../../CountPicker';
import { stepper as createStepper } from './pieces';

const WINDOW: Size = [600, 360];
const CARD: Size = [170, 216];
/**
 * The x shared by the count, the stepper and the button. The card's right edge is at -182 + 85 =
 * -97, which leaves them the rest of the window.
 */
const RIGHT = 98;

/**
 * Shared view for any `CountPicker`; the caller supplies the component and the title's key. Name,
 * icon and count start blank for the component to fill, and the stepper is a component of its own.
 */
export function countPicker(it: CountPicker, title: string) {
  const propName = text('', 20, { style: 'ink', maxWidth: 154 });
  const propIcon = new Sprite(undefined, [112, 112]);
  const propCount = text('', 21, { maxWidth: 340 });
  const stepper = createStepper();
  const sureBtn = button('green', 'common_ok', () => it.sureBtnClick(), 'large');
  const card = group(
    CARD,
    rowGround(CARD),
    moving(glow(80), glowing(2)).at(0, 16),
    propIcon.at(0, 16),
    propName.at(0, -78),
  );
  const items = [card.at(-182, -16), propCount.at(RIGHT, 74), stepper.node.at(RIGHT, 16), sureBtn.node.at(RIGHT, -86)];
  const node = panel(title, WINDOW, items, () => it.closeBtnClick());
  return { node, propName, propIcon, propCount, stepper, sureBtn };
}
