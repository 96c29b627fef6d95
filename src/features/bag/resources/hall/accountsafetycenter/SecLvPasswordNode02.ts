/*
 * Builds the two forms for the second password from one layout, and picks between them. `page`
 * makes the fields that both share and sends their taps to the component, while the form that
 * changes the password puts one more field on top. The choice is made at each call of the default
 * export, so a password set in the meantime counts the next time the page is made.
 */
import { GameUtil } from '#core/player/GameUtil';
import type { Item } from '#engine/node';
import { prefab } from '#engine/prefab';
import { codeField, FIELD, form, newPassword } from '#features/account/formPieces';
import { button, field } from '#ui';
import { SecLvPasswordChangeNode } from '../../../password/SecLvPasswordChangeNode';
import { SecLvPasswordNode } from '../../../password/SecLvPasswordNode';
import { passwordField } from '../bag/passwordField';

/** `before` are the fields above those that both pages have. */
function page(it: SecLvPasswordNode, before: readonly (readonly [words: string, field: Item])[] = []) {
  // One function for the button and the text fields, so each way of submitting goes through the
  // same method.
  const submit = () => void it.changePasswordBtnClick();
  const [editbox_newpassword, editbox_passwordagain] = newPassword(submit);
  const editbox_phonenum = field(FIELD, 'bind_contactHint', { keyboard: 'email', maxLength: 60 });
  const { node: codeRow, box: editbox_code, sender } = codeField(() => it.getVerifyCodeBtnClick(), submit);
  const sureBtn = button('green', 'account_save', submit, 'large');
  const node = form({
    title: 'safety_warehousePassword',
    picture: 'safe',
    fields: [
      ...before,
      ['warehouse_newPassword', editbox_newpassword],
      ['warehouse_againPassword', editbox_passwordagain],
      ['bind_contact', editbox_phonenum],
      ['bind_code', codeRow],
    ],
    sure: sureBtn,
    onClose: () => it.closeBtnClick(),
  });
  return { node, editbox_newpassword, editbox_passwordagain, editbox_phonenum, editbox_code, sender, sureBtn };
}

export const first = prefab(SecLvPasswordNode, (it) => page(it));

export const another = prefab(SecLvPasswordChangeNode, (it) => {
  const editbox_oldPassword = passwordField('warehouse_passwordHint', undefined, FIELD);
  // The old password comes first, which makes five fields instead of four. It is also returned by
  // name, because `SecLvPasswordChangeNode` reads its text when sending.
  return { ...page(it, [['warehouse_oldPassword', editbox_oldPassword]]), editbox_oldPassword };
});

/** The page that sets the second password, or for players who have one, the page that changes it. */
export default Object.assign(() => (GameUtil.instance.mUserInfo.IsTwoPassword ? another() : first()), {
  isPrefab: true as const,
});
