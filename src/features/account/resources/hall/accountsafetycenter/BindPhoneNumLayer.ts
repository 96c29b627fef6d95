/*
 * Builds the form that binds an e-mail address to the account, with a code and, for some players,
 * the login password. The save button, the code field and the password field all share one submit.
 */
import { prefab } from '#engine/prefab';
import { button, field } from '#ui';
import { BindPhoneNumLayer } from '../../../BindPhoneNumLayer';
import { codeField, FIELD, form, formNote, named } from '../../../formPieces';

export default prefab(BindPhoneNumLayer, (it) => {
  const submit = () => it.sendPhoneNumberClick();
  const editbox_emailnum = field(FIELD, 'input_label', { keyboard: 'email', maxLength: 60 });
  const { node: codeRow, box: code, sender } = codeField(() => it.getVerifyCodeBtnClick(), submit);
  const passwordBox = field(FIELD, 'account_loginPassword', {
    password: true,
    autocomplete: 'current-password',
    maxLength: 32,
    onReturn: submit,
  });
  // needsPassword is asked while the window is being built, so it must not rely on the parts
  // returned below. The row is created in either case, and the component can still show or hide it
  // later.
  const passwordRow = named('login_password', passwordBox).place({ active: it.needsPassword() });
  const node = form({
    title: 'bind_title',
    picture: 'letter',
    fields: [
      ['pdEamil', editbox_emailnum],
      ['pdEmailCode', codeRow],
      [null, passwordRow],
    ],
    note: formNote('bind_reward'),
    sure: button('green', 'account_save', submit, 'large'),
    onClose: () => it.closeBtnClick(),
  });
  return { node, editbox_emailnum, code, sender, passwordBox, passwordRow };
});
