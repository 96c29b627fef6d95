/*
 * Builds the window for setting a new password with the help of a code. The focus passes from the
 * nickname to the new password and then to the code, whose field calls the same reset as the
 * button.
 */
import { prefab } from '#engine/prefab';
import { button, field } from '#ui';
import { ForgetPassword } from '../../ForgetPassword';
import { codeField, FIELD, form, formNote, newPassword } from '../../formPieces';

export default prefab(ForgetPassword, (it) => {
  const code = codeField(
    () => it.getVerifyCodeBtnClick(),
    () => void it.resetPasswordBtnClick(),
  );
  // The code field is made first and kept whole: its box takes the focus here, and its node goes
  // into the form below.
  const [editbox_newpassword, editbox_passwordagain] = newPassword(() => code.box.focus());
  const editbox_nickname = field(FIELD, 'input_label', { maxLength: 16, onReturn: () => editbox_newpassword.focus() });
  const node = form({
    title: 'account_forgotTitle',
    picture: 'key',
    fields: [
      ['pdNickName', editbox_nickname],
      ['pdNewPassword', editbox_newpassword],
      ['pdAgPassword', editbox_passwordagain],
      ['pdEmailCode', code.node],
    ],
    note: formNote('account_forgotNote'),
    sure: button('green', 'account_save', () => void it.resetPasswordBtnClick(), 'large'),
    onClose: () => it.closeBtnClick(),
  });
  const { box: editbox_code, sender } = code;
  return { node, editbox_nickname, editbox_newpassword, editbox_passwordagain, editbox_code, sender };
});
