/*
 * Builds the box in which a warehouse password is set by entering it twice. Return in the first
 * field leads to the second, and return there does the same as the OK button. SetSecPasswaordLayer
 * receives both fields and the button.
 */
import { SetSecPasswaordLayer } from '../../../src/bag/password/SetSecPasswaordLayer';
import { prefab } from '../../../src/engine/prefab';
import { box, button, column, labelled, type Size } from '../../../src/ui';
import { passwordField } from './passwordField';

const WINDOW: Size = [620, 370];
const NAMES = 160;

export default prefab(SetSecPasswaordLayer, (it) => {
  // editBox_pwd_again is declared on the next line; the function may name it because it runs only
  // after that line.
  const editBox_pwd = passwordField('set_pwd', () => editBox_pwd_again.focus());
  const editBox_pwd_again = passwordField('reset_pwd', () => void it.changePasswordBtnClick());
  const sureBtn = button('green', 'common_ok', () => void it.changePasswordBtnClick(), 'large');
  const fields = column(16, [
    labelled('Set_Pwd', editBox_pwd, NAMES),
    labelled('Set_Pwd_Again', editBox_pwd_again, NAMES),
  ]);
  return {
    node: box('warehouse_title', [fields.at(0, 28), sureBtn.node.at(0, -126)], () => it.closeBtnClick(), WINDOW),
    editBox_pwd,
    editBox_pwd_again,
    sureBtn,
  };
});
