// Tells which cannon has been unlocked, with the gold that comes with it; what it has cost stands small below.
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { amount, group, pill, rays, row, text } from '#ui';
import { coin } from '#ui/table';

const SIZE = [350, 126] as const;
/** Seconds until the coins have landed. */
const STAYS = 3.4;

export default plainPrefab(() => {
  const title = text('', 30, { style: 'banner', maxWidth: 330 }).at(0, 37, { name: 'title' });
  const number = amount(0, 34, { style: 'gold', maxWidth: 180 }).place({ name: 'number' });
  const sum = row(8, [coin(36, 0), number]).at(0, -4, { name: 'wordNode' });
  const price = text('', 19, { style: 'plain', maxWidth: 330 }).at(0, -42, { name: 'price' });
  const ground = group(SIZE, pill(SIZE, { line: '#ffd764', radius: 26 }));
  return passing(new Node().add(rays(190, 18, undefined, 0.8), ground, title, sum, price), STAYS);
});
