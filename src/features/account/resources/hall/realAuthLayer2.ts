/*
 * Builds the window that asks only for the name and number of an identity card, with a note below;
 * the card fields and the button both lead to the component's sureBtnClick.
 */
import { prefab } from '#engine/prefab';
import { button } from '#ui';
import { cardFields, form, formNote } from '../../formPieces';
import { RealNameOnly } from '../../RealNameOnly';

export default prefab(RealNameOnly, (it) => {
  const [nameInput, IDInput] = cardFields(() => void it.sureBtnClick());
  const sureBtn = button('green', 'realName_verify', () => void it.sureBtnClick(), 'large');
  const node = form({
    title: 'realName_title',
    picture: 'identityCard',
    fields: [
      ['realName_name', nameInput],
      ['realName_id', IDInput],
    ],
    note: formNote('realName_note'),
    sure: sureBtn,
    onClose: () => it.closeBtnClick(),
  });
  return { node, nameInput, IDInput, sureBtn };
});
