// A cell of the pay table: the fish behind glass, and its multiple.
import { Node } from '#engine/node';
import { amount, dictionary, group, pill, type Size, text } from '#ui';
import { addFish } from './fishPortrait';

const CELLS = { normal: [118, 112], boss: [190, 176] } as const;

const GLASS = { fill: '#1668b8', line: '#6cc4ff', radius: 16 };
const BOSS_GLASS = { ...GLASS, fill: '#24479c', line: '#ffd764' };

export interface Entry {
  readonly type: number;
  /** A multiple such as "50" or "9-45"; empty for fish that pay in another way. */
  readonly pays: string;
  /** The cell is larger and shows the fish's name. */
  readonly isBoss: boolean;
}

export function payCell({ type, pays, isBoss }: Entry) {
  const size: Size = isBoss ? CELLS.boss : CELLS.normal;
  const [width, height] = size;
  const cell = group(size, pill(size, isBoss ? BOSS_GLASS : GLASS));
  const place = cell.put(new Node().at(0, isBoss ? 16 : 12));
  void addFish(place, type, [width - 18, height - (isBoss ? 76 : 46)]);
  if (isBoss && `fish_${type}` in dictionary.words) {
    cell.put(text(`fish_${type}`, 18, { maxWidth: width - 20 }).at(0, (pays ? 42 : 28) - height / 2));
  }
  if (pays) cell.put(amount(pays, isBoss ? 22 : 20, { maxWidth: width - 16 }).at(0, 17 - height / 2));
  return cell;
}
