/*
 * Builds the form in which the player types a new login password twice. Unlike NewPasswordPage it
 * has no field for a code. The save button is returned whole, not just its node, so that the
 * component can also lock it.
 */
import { prefab } from '#engine/prefab';
import { button } from '#ui';
import { ChangeLoginPasswordLayer } from '../../../../ChangeLoginPasswordLayer';
import { form, formNote, newPassword } from '../../../../formPieces';

export default prefab(ChangeLoginPasswordLayer, (it) => {
  const [editbox_newpassword, editbox_passwordagain] = newPassword(() => void it.changePasswordBtnClick());
  const sureBtn = button('green', 'account_save', () => void it.changePasswordBtnClick(), 'large');
  const node = form({
    title: 'safety_loginPassword',
    picture: 'key',
    fields: [
      ['pdNewPassword', editbox_newpassword],
      ['pdAgPassword', editbox_passwordagain],
    ],
    note: formNote('account_passwordNote'),
    sure: sureBtn,
    onClose: () => it.closeBtnClick(),
  });
  return { node, editbox_newpassword, editbox_passwordagain, sureBtn };
});
