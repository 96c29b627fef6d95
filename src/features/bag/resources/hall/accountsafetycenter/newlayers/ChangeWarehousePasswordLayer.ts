/*
 * Lays out the form that changes the second password. Its first line exists twice, once for the
 * old password and once for a code, and only one of the two is visible at a time. The component
 * swaps them through the nodes returned here.
 */
import { prefab } from '#engine/prefab';
import { codeField, FIELD, form, named, newPassword } from '#features/account/formPieces';
import { button, group } from '#ui';
import { ChangeWarehousePasswordLayer } from '../../../../password/ChangeWarehousePasswordLayer';
import { passwordField } from '../../bag/passwordField';

export default prefab(ChangeWarehousePasswordLayer, (it) => {
  const submit = () => void it.changePasswordBtnClick();
  const [editbox_newpassword, editbox_passwordagain] = newPassword(submit);
  // Done with this field, the player is led on to the new password instead of submitting a
  // half-filled form; the code field does the same.
  const editbox_oldPassword = passwordField('warehouse_passwordHint', () => editbox_newpassword.focus(), FIELD);
  const code = codeField(
    () => it.getVerifyCodeBtnClick(),
    () => editbox_newpassword.focus(),
  );
  const oldNode = named('warehouse_oldPassword', editbox_oldPassword);
  // Must start hidden: `changePasswordBtnClick` looks at whether this node is active to decide if
  // it sends the code or the old password.
  const codeNode = named('pdEmailCode', code.node).place({ active: false });
  const sureBtn = button('green', 'account_save', submit, 'large');
  const forgotBtn = button('blue', 'warehouse_forgot', () => it.forgotBtnClick(), [160, 46, 20]).node;
  const node = form({
    title: 'safety_warehousePassword',
    picture: 'safe',
    fields: [
      [null, oldNode],
      [null, codeNode],
      ['warehouse_newPassword', editbox_newpassword],
      ['warehouse_againPassword', editbox_passwordagain],
    ],
    note: group([160, 46], forgotBtn),
    sure: sureBtn,
    onClose: () => it.closeBtnClick(),
  });
  return {
    node,
    editbox_oldPassword,
    editbox_newpassword,
    editbox_passwordagain,
    editbox_code: code.box,
    sender: code.sender,
    oldNode,
    codeNode,
    forgotBtn,
    sureBtn,
  };
});
