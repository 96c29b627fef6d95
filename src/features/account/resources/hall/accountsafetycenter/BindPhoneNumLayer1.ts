/*
 * Builds the form in which the player confirms the contact already bound to his account before he
 * goes on. Whether it speaks of a phone or of e-mail is settled once, when the window is built.
 */
import { prefab } from '#engine/prefab';
import { button, field } from '#ui';
import { BindPhoneNumLayer1 } from '../../../BindPhoneNumLayer1';
import { codeField, FIELD, form, formNote } from '../../../formPieces';
import { isBoundToPhone } from '../../../maskContact';

export default prefab(BindPhoneNumLayer1, (it) => {
  const isPhone = isBoundToPhone();
  const submit = () => it.sendPhoneNumberClick();
  // One field serves both kinds of contact, so it has the keyboard and the length for e-mail even
  // if a phone number is expected.
  const editbox_emailnum = field(FIELD, 'bind_contactHint', { keyboard: 'email', maxLength: 60 });
  const { node: codeRow, box: code, sender } = codeField(() => it.getVerifyCodeBtnClick(), submit);
  // Empty until the component fills it.
  const boundLabel = formNote('');
  const node = form({
    title: isPhone ? 'bind_verifyPhone' : 'bind_verifyTitle',
    picture: isPhone ? 'phone' : 'letter',
    fields: [
      [isPhone ? 'bind_phone' : 'pdEamil', editbox_emailnum],
      ['pdEmailCode', codeRow],
    ],
    note: boundLabel,
    sure: button('green', 'account_next', submit, 'large'),
    onClose: () => it.closeBtnClick(),
  });
  return { node, editbox_emailnum, code, sender, boundLabel };
});
