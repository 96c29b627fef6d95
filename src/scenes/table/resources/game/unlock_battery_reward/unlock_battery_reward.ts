// Shows what an unlocked cannon has cost, and the gold that comes with it.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { amount, group, pill, rays, row, text } from '#ui';
import { coin } from '#ui/table';

const SIZE = [340, 104] as const;

export default plainPrefab(() => {
  const number = amount(0, 40, { style: 'bigWin', maxWidth: 180 }).place({ name: 'number' });
  const sum = row(10, [coin(42, 0), number]).at(0, -16, { name: 'wordNode' });
  const price = text('', 22, { style: 'white', maxWidth: 310 }).at(0, 26, { name: 'price' });
  const ground = group(SIZE, pill(SIZE, { line: '#ffd764', radius: 26 }));
  return passing(new Node().add(rays(190, 18, undefined, 0.8), ground, price, sum), 2.6);
});
