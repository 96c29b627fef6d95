/*
 * Lays out the window in which a player asks for a one-time code and types its six digits. The
 * component gets the parts, and the buttons and the box call back into it.
 */
import { prefab } from '#engine/prefab';
import { box, button, field, text } from '#ui';
import { GiftShopPhoneBind } from '../../../giftShop/GiftShopPhoneBind';

const SIZE = [660, 360] as const;

export default prefab(GiftShopPhoneBind, (it) => {
  const note = text('', 19, { wrap: 500 });
  const codeBox = field(366, 'GiftShopExchange_des8', {
    allowed: /\d/,
    keyboard: 'numeric',
    autocomplete: 'one-time-code',
    maxLength: 6,
  });
  const getBtn = button('blue', 'giftShop_getCode', () => it.safetyPhone(), [166, 50, 21]);
  // Shares its place with getBtn and starts inactive; the two overlap if both are active.
  const waitLabel = text('', 28, { style: 'gold' }).at(189, -6, { active: false });
  const sureBtn = button('green', 'common_ok', () => void it.sureBtnListener(), 'large');
  return {
    node: box(
      'giftShop_verifyTitle',
      [note.at(0, 74), codeBox.node.at(-89, -6), getBtn.node.at(189, -6), waitLabel, sureBtn.node.at(0, -124)],
      () => it.closeBtnListener(),
      SIZE,
    ),
    note,
    codeBox,
    getBtn,
    sureBtn,
    waitLabel,
  };
});
