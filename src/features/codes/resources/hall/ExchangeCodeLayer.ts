import { prefab } from '#engine/prefab';
import { box, button, field, glow, glowing, group, icon, moving, rays, spin, text, wobble } from '#ui';
import { ExchangeCodeLayer } from '../../ExchangeCodeLayer';

const SIZE = [700, 404] as const;

/** The picture of the window: a closed chest with a key. */
const lockedChest = () =>
  group(
    [190, 190],
    moving(rays(120), spin(26)),
    moving(glow(110, '255,214,110', 0.8), glowing(2.2)),
    icon('chestVioletClosed', 156),
    moving(icon('key', 96), wobble(9, 2.4)).at(48, -44),
  );

export default prefab(ExchangeCodeLayer, (it) => {
  const editbox = field(408, 'inputcode', { height: 56, allowed: /[A-Za-z\d()]/, maxLength: 24 });
  editbox.onReturn = () => it.clickSureBtn();
  const sure = button('green', 'giftCode_redeem', () => it.clickSureBtn(), 'large').at(0, -146);
  sure.node.name = 'sureBtn';
  const node = box(
    'giftCode_title',
    [
      lockedChest().at(-230, 34),
      editbox.node.at(104, 62),
      text('giftCode_note', 17, { wrap: 390, colour: '#bfeaff' }).at(104, -14),
      sure,
    ],
    () => it.closeBtnClick(),
    SIZE,
  );
  return { node, editbox };
});
