/*
 * Builds the window that tells the player which contact is bound to his account. The label for it
 * starts empty and is returned for BoundPhoneLayer to fill. The note below ends in words that can
 * be clicked and lead to the safety centre.
 */
import { prefab } from '#engine/prefab';
import { box, button, column, pressable, row, text } from '#ui';
import { BoundPhoneLayer } from '../../../../BoundPhoneLayer';

export default prefab(BoundPhoneLayer, (it) => {
  const boundPhoneNumLabel = text('', 22, { maxWidth: 470 });
  const way = pressable(text('safety_title', 19, { colour: '#ffd764' }), () => it.goToSafetyCenter());
  const note = row(6, [text('bind_boundNote', 19, { maxWidth: 320 }), way.node.place({ name: 'toSafety' })]);
  const sure = button('yellow', 'common_ok', () => it.closeBtnClick(), 'large');
  const items = [column(18, [boundPhoneNumLabel, note]).at(0, 28), sure.at(0, -94)];
  return { node: box('bind_boundTitle', items, () => it.closeBtnClick()), boundPhoneNumLabel };
});
