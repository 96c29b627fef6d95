import { prefab } from '../../../../engine/prefab';
import { box, button, field, floating, glow, glowing, group, icon, moving, text, wobble } from '../../../../ui';
import { ExchangeCodeLayer } from '../../ExchangeCodeLayer';

const SIZE = [640, 404] as const;

/** A gift that only a key opens. */
const lockedGift = () =>
  group(
    [150, 150],
    moving(glow(96, '255,214,110', 0.8), glowing(2.2)),
    moving(icon('key', 118), floating(5, 2.6)),
    moving(icon('key', 62), wobble(9, 2.4)).at(46, -34),
  );

export default prefab(ExchangeCodeLayer, (it) => {
  const editbox = field(350, 'inputcode', { height: 56, allowed: /[A-Za-z\d()]/, maxLength: 24 });
  editbox.onReturn = () => void it.clickSureBtn();
  const sure = button('green', 'giftCode_redeem', () => void it.clickSureBtn(), 'large').at(0, -146);
  sure.node.name = 'sureBtn';
  const node = box(
    'giftCode_title',
    [
      lockedGift().at(-204, 34),
      editbox.node.at(78, 62),
      text('giftCode_note', 17, { wrap: 350, colour: '#bfeaff' }).at(78, -14),
      sure,
    ],
    () => it.closeBtnClick(),
    SIZE,
  );
  return { node, editbox };
});
