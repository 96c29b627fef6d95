import { prefab } from '../../../../../engine/prefab';
import { Sprite } from '../../../../../engine/sprite';
import { amount, button, group, icon, rowGround, type Size, text } from '../../../../../ui';
import { ArenaAwardItem } from '../../../ArenaAwardItem';

export const ROW: Size = [780, 82];

export default prefab(ArenaAwardItem, (it) => {
  const title = text('', 21, { style: 'ink', align: 0, maxWidth: 330 }).at(-308, 14);
  const rank = text('', 17, { style: 'ink', colour: '#b04a10', align: 0, maxWidth: 330 }).at(-308, -17);
  const caption = text('ArenaAwardItem_get', 16, { style: 'ink', maxWidth: 90 }).at(74, 0);
  const prize = new Sprite(undefined, [56, 56]).at(148, 0);
  const count = amount('', 24, { align: 0, maxWidth: 92 }).at(180, 0);
  const claim = button('green', 'common_claim', () => it.getAwardBtnListener()).node.at(320, 0, { name: 'claimBtn' });
  const node = group(
    ROW,
    rowGround(ROW, 'ready'),
    icon('trophy', 50).at(-346, 0),
    title,
    rank,
    caption,
    prize,
    count,
    claim,
  );
  return { node, title, caption, rank, count, icon: prize };
});
