/*
 * Lays out the pop-up that asks for the second password. One box holds two groups of the same
 * size: the field with its confirm button, and the error message with a button to try again.
 * Pressing return in the field and clicking the confirm button both run the component's
 * `sureBtnClick`.
 */
import { prefab } from '#engine/prefab';
import { box, button, column, group, icon, type Size, text } from '#ui';
import { InputSecPasswordLayer } from '../../../password/InputSecPasswordLayer';
import { passwordField } from './passwordField';

const WINDOW: Size = [580, 340];

export default prefab(InputSecPasswordLayer, (it) => {
  const editBox = passwordField('InputSecPasswordLayer_placeholder', () => void it.sureBtnClick(), 450);
  const sureBtn = button('green', 'common_ok', () => void it.sureBtnClick(), 'large');
  const tryAgain = button('yellow', 'warehouse_tryAgain', () => it.tryAgainBtnClick(), 'large').node;
  tryAgain.name = 'tryAgainBtn';
  const lines = column(12, [text('InputSecPasswordLayer_label', 22, { style: 'white' }), editBox]);
  const inputNode = group(WINDOW, lines.at(0, 28), sureBtn.node.at(0, -112));
  const error = column(10, [icon('key', 60), text('InputSecPasswordLayer_error', 21, { maxWidth: 480 })]);
  // Starts inactive because it takes the same place as the input group.
  const errorNode = group(WINDOW, error.at(0, 28), tryAgain.at(0, -112)).place({ active: false });
  return {
    node: box('warehouse_title', [inputNode, errorNode], () => it.closeBtnClick(), WINDOW),
    editBox,
    sureBtn,
    inputNode,
    errorNode,
  };
});
