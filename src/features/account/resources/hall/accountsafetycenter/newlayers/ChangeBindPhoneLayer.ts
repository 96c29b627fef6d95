/*
 * Builds the form that binds another phone number to the account, confirmed with a code. The save
 * button and the code field share one submit. The box and the sender of the code field are
 * returned separately, as the component uses them.
 */
import { prefab } from '#engine/prefab';
import { button, field } from '#ui';
import { ChangeBindPhoneLayer } from '../../../../ChangeBindPhoneLayer';
import { codeField, FIELD, form, formNote } from '../../../../formPieces';

export default prefab(ChangeBindPhoneLayer, (it) => {
  const submit = () => void it.setNewBindBtnClick();
  // Digits only, and at most 11 of them, so a number can't be typed with a plus sign.
  const phone = { allowed: /\d/, keyboard: 'tel', maxLength: 11 } as const;
  const editbox_new_phonenum = field(FIELD, 'bind_phoneHint', phone);
  const code = codeField(() => it.getVerifyCodeBtnClick(), submit);
  const node = form({
    title: 'safety_changeBind',
    picture: 'phone',
    fields: [
      ['bind_phone', editbox_new_phonenum],
      ['bind_code', code.node],
    ],
    note: formNote('bind_changeNote'),
    sure: button('green', 'account_save', submit, 'large'),
    onClose: () => it.closeBtnClick(),
  });
  return { node, editbox_new_phonenum, editbox_new_code: code.box, sender: code.sender };
});
