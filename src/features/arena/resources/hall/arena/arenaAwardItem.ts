import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, button, column, group, icon, row, rowGround, type Size, text } from '#ui';
import { ArenaAwardItem } from '../../../ArenaAwardItem';

export const ROW: Size = [780, 82];

export default prefab(ArenaAwardItem, (it) => {
  const title = text('', 21, { style: 'ink', align: 0, maxWidth: 416 }).at(-316, 14);
  const rank = text('', 19, { style: 'ink', colour: '#b04a10', align: 0, maxWidth: 380 }).at(-316, -16);
  const caption = text('ArenaAwardItem_get', 19, { style: 'ink', maxWidth: 160 });
  const prize = new Sprite(undefined, [38, 38]);
  const count = amount('', 24, { maxWidth: 116 });
  const claim = button('green', 'common_claim', () => it.getAwardBtnListener()).node.at(320, 0, { name: 'claimBtn' });
  const node = group(
    ROW,
    rowGround(ROW, 'ready'),
    icon('trophy', 50).at(-346, 0),
    title,
    rank,
    column(-2, [caption, row(4, [prize, count])]).at(178, 0),
    claim,
  );
  return { node, title, caption, rank, count, icon: prize };
});
