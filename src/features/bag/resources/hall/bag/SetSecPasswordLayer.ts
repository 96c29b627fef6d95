/*
 * Builds the form in which the player chooses the second password and repeats it. The field pair
 * and the save button are given the same `submit`, so both ways of confirming end in
 * `changePasswordBtnClick`.
 */
import { prefab } from '#engine/prefab';
import { form, formNote, newPassword } from '#features/account/formPieces';
import { button } from '#ui';
import { SetSecPasswordLayer } from '../../../password/SetSecPasswordLayer';

export default prefab(SetSecPasswordLayer, (it) => {
  const submit = () => void it.changePasswordBtnClick();
  const [editBox_pwd, editBox_pwd_again] = newPassword(submit);
  const sureBtn = button('green', 'account_save', submit, 'large');
  const node = form({
    title: 'warehouse_title',
    picture: 'safe',
    fields: [
      ['Set_Pwd', editBox_pwd],
      ['Set_Pwd_Again', editBox_pwd_again],
    ],
    note: formNote('warehouse_passwordNote'),
    sure: sureBtn,
    onClose: () => it.closeBtnClick(),
  });
  return { node, editBox_pwd, editBox_pwd_again, sureBtn };
});
