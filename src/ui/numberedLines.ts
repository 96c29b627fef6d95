// Sentences that belong together, such as the rules of a contest: each on a ground of its own with its number.
import { clamp } from '#engine/geometry';
import { column } from '#engine/layout';
import { group, type Size } from './basics';
import { text } from './letters';
import { pill } from './marks';
import { scroll } from './scrolls';
import { rowGround } from './windows';

const GAP = 6;
/** A line is as high as its share of the room, but never lower than this. */
const LOWEST = 46;
/** Few lines grow no higher than this, however much room there is. */
const HIGHEST = 112;
/** Beside the lines, for the mark that tells how far they are scrolled. */
const MARK_WIDTH = 12;
/** From the left edge of a line to its words, with the number between. */
const INDENT = 64;
/** From the words to the right edge. */
const MARGIN = 24;

/** Together the lines fill the room that they have, and scroll where they need more. */
export function numberedLines([width, height]: Size) {
  const lines = column(GAP);
  const lineWidth = width - MARK_WIDTH;
  const pane = scroll([width, height], lines);

  /** `rich` sentences bring colours and sizes of their own. */
  const show = (sentences: readonly string[], rich = false) => {
    lines.clear();
    const all = sentences.map((sentence) => {
      const words = text('', 20, { style: 'ink', rich, wrap: lineWidth - INDENT - MARGIN, align: 0 });
      words.text = sentence;
      return words;
    });
    const needs = all.map((words) => words.height + 12);
    const share = clamp(shareOf(height - GAP * (all.length - 1), needs), LOWEST, HIGHEST);
    all.forEach((words, i) => {
      const size: Size = [lineWidth, Math.floor(Math.max(share, needs[i]!))];
      const ground = pill([34, 34], { fill: '#f59a1c', line: '#fff3cf' });
      const number = group([34, 34], ground, text(i + 1, 19, { style: 'white' }));
      const left = -size[0] / 2;
      lines.put(group(size, rowGround(size), number.at(left + 34, 0), words.at(left + INDENT, 0)));
    });
    pane.scroller.scrollTo(0);
  };
  return Object.assign(pane, { show });
}

/** What is left for each of the others when those that need more than their share have it. */
function shareOf(room: number, needs: readonly number[]) {
  let left = room;
  let others = needs.length;
  for (const need of [...needs].sort((a, b) => b - a)) {
    if (need * others <= left) break;
    left -= need;
    others--;
  }
  return others ? left / others : 0;
}

/** The lines of a text that numbers them itself. */
export const sentencesOf = (words: string) => words.split('\n').map((line) => line.replace(/^\d+\.\s*/, ''));
