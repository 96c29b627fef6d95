/*
 * Builds the window where a player enters a nickname, a password twice, and the name and number of
 * an identity card. The fields hand the focus on from the nickname to the password and from there
 * to the name; the card fields and the button both call the same method of the component.
 */
import { prefab } from '#engine/prefab';
import { button, field } from '#ui';
import { cardFields, FIELD, form, newPassword } from '../../formPieces';
import { RealNameAndAccount } from '../../RealNameAndAccount';

export default prefab(RealNameAndAccount, (it) => {
  const [nameInput, IDInput] = cardFields(() => void it.sureBtnClick());
  const [pwdInput, repwdInput] = newPassword(() => nameInput.focus());
  const nickInput = field(FIELD, 'input_nickName', { maxLength: 12, onReturn: () => pwdInput.focus() });
  const sureBtn = button('green', 'realName_verify', () => void it.sureBtnClick(), 'large');
  const node = form({
    title: 'realName_title',
    picture: 'identityCard',
    fields: [
      ['login_nickname', nickInput],
      ['account_password', pwdInput],
      ['account_repeat', repwdInput],
      ['realName_name', nameInput],
      ['realName_id', IDInput],
    ],
    sure: sureBtn,
    onClose: () => it.closeBtnClick(),
  });
  return { node, nickInput, pwdInput, repwdInput, nameInput, IDInput, sureBtn };
});
