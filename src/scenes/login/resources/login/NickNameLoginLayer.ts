// The form to log in with a name and a password.

import { prefab } from '#engine/prefab';
import { button, column, field, labelled, panel, row } from '#ui';
import { NickLogin } from '../../NickLogin';

export default prefab(NickLogin, (login) => {
  const nickField = field(340, 'input_label', {
    maxLength: 24,
    autocomplete: 'username',
    onReturn: () => passwordField.focus(),
  });
  const passwordField = field(340, 'input_label', {
    maxLength: 32,
    password: true,
    autocomplete: 'current-password',
    onReturn: () => login.confirmBtnClick(),
  });
  const forgot = button('blue', 'login_forgotPassword', () => login.forgotPwd(), 'middle');
  const sure = button('yellow', 'login_account', () => login.confirmBtnClick(), 'middle');
  const fields = column(22, [labelled('login_nickname', nickField), labelled('login_password', passwordField)]);
  const buttons = row(40, [forgot.node.place({ name: 'button_forget' }), sure.node.place({ name: 'button_sure' })]);
  const node = panel('login_nicknameTitle', [620, 360], [fields.at(0, 40), buttons.at(0, -100)], () =>
    login.closeBtnClick(),
  );
  return { node, nickField, passwordField };
});
