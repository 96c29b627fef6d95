// Shows the gold that comes with an unlocked cannon.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { amount, group, pill, rays, row } from '#ui';
import { coin } from '#ui/table';

const SIZE = [300, 72] as const;

export default plainPrefab(() => {
  const number = amount(0, 40, { style: 'bigWin', maxWidth: 180 }).place({ name: 'number' });
  const sum = row(10, [coin(42, 0), number]).place({ name: 'wordNode' });
  const ground = group(SIZE, pill(SIZE, { line: '#ffd764', radius: 26 }));
  return passing(new Node().add(rays(190, 18, undefined, 0.8), ground, sum), 2.6);
});
