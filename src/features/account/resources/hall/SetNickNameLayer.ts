/*
 * Builds the window for choosing a nickname, with one field of at most 12 characters, a note and
 * an OK button. Return in the field does the same as the button: both call clickSureBtn.
 */
import { prefab } from '#engine/prefab';
import { box, button, field, text } from '#ui';
import { SetNickNameLayer } from '../../SetNickNameLayer';

export default prefab(SetNickNameLayer, (it) => {
  const editbox = field(400, 'input_nickName', { maxLength: 12, onReturn: () => void it.clickSureBtn() });
  const sure = button('green', 'common_ok', () => void it.clickSureBtn(), 'large').node.place({ name: 'sureBtn' });
  const note = text('account_nameOnce', 17, { wrap: 430, colour: '#bfeaff' });
  const items = [editbox.node.at(0, 56), note.at(0, -4), sure.at(0, -96)];
  return { node: box('account_nicknameTitle', items, () => it.closeBtnClick()), editbox };
});
