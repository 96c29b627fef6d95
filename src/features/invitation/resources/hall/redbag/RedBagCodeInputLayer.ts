/*
 * Builds the window for entering a friend's code. The OK button and the Return key both lead to
 * the component's sureBtnClick, which reads the editbox returned here.
 */
import { prefab } from '#engine/prefab';
import { box, button, field, floating, icon, moving } from '#ui';
import { CODE_LENGTH } from '../../../inviteCode';
import { RedBagCodeInputLayer } from '../../../RedBagCodeInputLayer';

export default prefab(RedBagCodeInputLayer, (it) => {
  // Asks for digits only and at most eight, which leaves sureBtnClick to catch codes that are too
  // short.
  const editbox = field(330, 'inputRedBagCode', {
    height: 56,
    allowed: /\d/,
    keyboard: 'numeric',
    maxLength: CODE_LENGTH,
  });
  editbox.onReturn = () => void it.sureBtnClick();
  const sure = button('green', 'common_ok', () => void it.sureBtnClick(), 'large').at(0, -104);
  sure.node.name = 'sureBtn';
  const envelope = moving(icon('envelope', 96), floating(4, 2.4));
  return {
    node: box('redBag_input', [envelope.at(-186, 28), editbox.node.at(54, 28), sure], () => it.closeBtnClick()),
    editbox,
  };
});
