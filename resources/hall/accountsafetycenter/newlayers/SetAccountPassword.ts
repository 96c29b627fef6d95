/*
 * Builds the form in which an account gets its nickname and password. The fields, the note and the
 * OK button are laid out by `form`, and SetAccountPassword receives the fields to read them.
 */
import identity from '@lobehub/fluent-emoji-3d/assets/1faaa.webp';
import { FIELD, form, formNote, newPassword } from '../../../../src/account/formPieces';
import { SetAccountPassword } from '../../../../src/account/SetAccountPassword';
import { prefab } from '../../../../src/engine/prefab';
import { button, field } from '../../../../src/ui';

export default prefab(SetAccountPassword, (it) => {
  // newPassword gives the field and its repetition in that order. The function it takes confirms
  // the form, just as the OK button does.
  const [pwdEditBox, rePwdEditBox] = newPassword(() => void it.confirmBtnClick());
  // Return leads on to the password, following the order of the fields in the form, though this
  // field is created after the other two.
  const nickEditBox = field(FIELD, 'input_nickName', { maxLength: 12, onReturn: () => pwdEditBox.focus() });
  const sureBtn = button('green', 'common_ok', () => void it.confirmBtnClick(), 'large');
  const node = form({
    title: 'account_setTitle',
    picture: identity,
    fields: [
      ['login_nickname', nickEditBox],
      ['account_password', pwdEditBox],
      ['account_repeat', rePwdEditBox],
    ],
    note: formNote('account_note'),
    sure: sureBtn,
    onClose: () => it.closeBtnClick(),
  });
  return { node, nickEditBox, pwdEditBox, rePwdEditBox, sureBtn };
});
