/*
 * Builds the form that gives an account a nickname and a password, which is typed twice. The save
 * button and the handler passed to newPassword both run confirmBtnClick.
 */
import { prefab } from '#engine/prefab';
import { button, field } from '#ui';
import { FIELD, form, formNote, newPassword } from '../../../../formPieces';
import { SetAccountPassword } from '../../../../SetAccountPassword';

export default prefab(SetAccountPassword, (it) => {
  const [pwdEditBox, rePwdEditBox] = newPassword(() => void it.confirmBtnClick());
  // Return moves on to the password instead of submitting, as the form is not complete yet at this
  // point.
  const nickEditBox = field(FIELD, 'input_nickName', { maxLength: 12, onReturn: () => pwdEditBox.focus() });
  const sureBtn = button('green', 'account_save', () => void it.confirmBtnClick(), 'large');
  const node = form({
    title: 'account_setTitle',
    picture: 'identityCard',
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
