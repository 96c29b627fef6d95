/*
 * Builds the box that asks for a phone number twice and hands both fields to the component, whose
 * sureBtnClick has to compare them.
 */
import { prefab } from '#engine/prefab';
import { box, button, field } from '#ui';
import { InputPhoneNumLayer } from '../../phoneBill/InputPhoneNumLayer';

const SIZE = [560, 350] as const;
/**
 * Takes digits alone and at most 11, but a shorter number can still be entered.
 */
const number = (words: string) => field(420, words, { allowed: /\d/, keyboard: 'tel', maxLength: 11 });

export default prefab(InputPhoneNumLayer, (it) => {
  const [phoneNumInput, repeatInput] = [number('giftShop_phone'), number('giftShop_repeatPhone')];
  const sure = button('green', 'common_ok', () => it.sureBtnClick(), 'large').node;
  return {
    node: box(
      'giftShop_exchange',
      [phoneNumInput.at(0, 64), repeatInput.at(0, -3), sure.at(0, -120)],
      () => it.closeBtnClick(),
      SIZE,
    ),
    phoneNumInput,
    repeatInput,
  };
});
