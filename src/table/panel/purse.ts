// What a button of the panel spends, and how much of it the player has: stands below that button.
import { group, icon, type PictureName, pill, text } from '../../ui';

const SIZE = [76, 20] as const;

export function purse(picture: PictureName, line: string) {
  const label = text('', 15, { style: 'white', maxWidth: 48 }).at(10, 0);
  const ground = pill(SIZE, { fill: '#0a2c5c', line, lineWidth: 1.5 });
  return { label, plate: group(SIZE, ground, icon(picture, 20).at(-26, 1), label).at(0, -52) };
}
