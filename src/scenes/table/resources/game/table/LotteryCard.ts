// The card that shows what another player has drawn from the prize pool.
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { LotteryCard } from '#scenes/table/seats/LotteryCard';
import { amount, glow, group, rowGround, text } from '#ui';

const SIZE = [110, 150] as const;

export default prefab(LotteryCard, () => {
  const icon = new Sprite(undefined, [72, 72]).at(0, 22);
  const num = amount('', 22, { maxWidth: 92 }).at(0, -28);
  const itemName = text('', 15, { style: 'ink', maxWidth: 96 }).at(0, -54, { name: 'name' });
  return { node: group(SIZE, glow(110), rowGround(SIZE, 'ready'), icon, num, itemName), icon, num, itemName };
});
