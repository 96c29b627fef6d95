// The form for a new account.

import { prefab } from '#engine/prefab';
import { button, column, field, labelled, panel, text } from '#ui';
import { CreateAccount } from '../../CreateAccount';

export default prefab(CreateAccount, (form) => {
  const password = { maxLength: 10, password: true, autocomplete: 'new-password' } as const;
  const nickEditBox = field(340, 'input_nickName', {
    maxLength: 12,
    autocomplete: 'username',
    onReturn: () => pwdEditBox.focus(),
  });
  const pwdEditBox = field(340, 'set_pwd', { ...password, onReturn: () => rePwdEditBox.focus() });
  const rePwdEditBox = field(340, 'reset_pwd', { ...password, onReturn: () => form.confirmBtnClick() });
  const fields = column(20, [
    labelled('login_nickname', nickEditBox),
    labelled('account_password', pwdEditBox),
    labelled('account_repeat', rePwdEditBox),
  ]);
  const note = text('account_note', 16, { wrap: 560, colour: '#ffd764' });
  const create = button('green', 'account_create', () => form.confirmBtnClick(), 'large');
  create.node.place({ name: 'button_sure' });
  const items = [fields.at(0, 68), note.at(0, -78), create.at(0, -154)];
  return {
    node: panel('account_createTitle', [640, 470], items, () => form.closeBtnClick()),
    nickEditBox,
    pwdEditBox,
    rePwdEditBox,
  };
});
