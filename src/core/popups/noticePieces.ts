// Pieces that notices share.
import type { Node } from '#engine/node';
import { onField, pill, row, type Size, text } from '#ui';

/** Larger than any window, wherever its middle is. */
export const EVERYWHERE: Size = [3000, 3000];

/** What a notice stands on. */
export const noticeGround = (size: Size, radius = 28) =>
  pill(size, { fill: 'rgba(6,33,74,.94)', line: '#ffd764', lineWidth: 2.5, radius });

/** Words that can be read over anything. */
export const readable = (words: Node, height: number) =>
  onField(words, height, { fill: 'rgba(6,33,74,.94)', line: '#8fd0ff' });

/** Tells below a reward how it is taken, and after how many seconds it goes by itself. */
export function tapHint(words: string) {
  const timeLabel = text('', 19, { style: 'white' });
  const label = text(words, 19, { style: 'white' });
  return { node: readable(row(8, [label, timeLabel]), 40), label, timeLabel };
}
