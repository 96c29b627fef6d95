/*
 * Builds the box for changing the warehouse password, which can be proved by the old password or
 * by a code. Both rows are in the column from the start, but the code row is inactive at first.
 * The return key and the OK button lead to the same changePasswordBtnClick of the layer.
 */
import { ChangeWarehousePasswordLayer } from '../../../../src/bag/password/ChangeWarehousePasswordLayer';
import { prefab } from '../../../../src/engine/prefab';
import { box, button, column, field, group, labelled, row, type Size, text } from '../../../../src/ui';
import { passwordField } from '../../bag/passwordField';

const WINDOW: Size = [640, 440];
const NAMES = 160;

export default prefab(ChangeWarehousePasswordLayer, (it) => {
  const editbox_oldPassword = passwordField('warehouse_passwordHint');
  // The function names a field that is declared one line later. That works because it runs only
  // after both constants have been set.
  const editbox_newpassword = passwordField('set_pwd', () => editbox_passwordagain.focus());
  const editbox_passwordagain = passwordField('reset_pwd', () => void it.changePasswordBtnClick());
  // Takes digits only, six at most.
  const editbox_code = field(190, 'warehouse_codeHint', { allowed: /\d/, keyboard: 'numeric', maxLength: 6 });
  const getCodeBtn = button('blue', 'giftShop_getCode', () => void it.getVerifyCodeBtnClick(), [120, 46, 19]);
  const countDownLabel = text('', 24, { style: 'gold' }).place({ active: false });
  // The button and the countdown share one box of 120 by 46, so the label can take the button's
  // place without moving the row. The label starts inactive.
  const wait = group([120, 46], getCodeBtn, countDownLabel);
  const oldNode = labelled('warehouse_oldPassword', editbox_oldPassword, NAMES);
  const codeNode = labelled('warehouse_code', row(10, [editbox_code, wait]), NAMES).place({ active: false });
  // Here the node is kept, while getCodeBtn and sureBtn stay whole buttons;
  // ChangeWarehousePasswordLayer receives them in just these forms.
  const forgotBtn = button('blue', 'warehouse_forgot', () => it.forgotBtnClick(), [190, 50, 21]).node;
  const sureBtn = button('green', 'common_ok', () => void it.changePasswordBtnClick(), 'large');
  const fields = column(14, [
    oldNode,
    codeNode,
    labelled('warehouse_newPassword', editbox_newpassword, NAMES),
    labelled('warehouse_againPassword', editbox_passwordagain, NAMES),
  ]);
  return {
    node: box(
      'safety_warehousePassword',
      [fields.at(0, 28), row(30, [forgotBtn, sureBtn]).at(0, -162)],
      () => it.closeBtnClick(),
      WINDOW,
    ),
    editbox_oldPassword,
    editbox_newpassword,
    editbox_passwordagain,
    editbox_code,
    oldNode,
    codeNode,
    forgotBtn,
    getCodeBtn,
    countDownLabel,
    sureBtn,
  };
});
