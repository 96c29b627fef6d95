// Who makes an entrance without a banner: his name and what he pays, and above or beside them he himself, so that nothing
// covers anything else.
import { LOOKS } from '#core/fish/looks';
import type { Point } from '#engine/geometry';
import { stage, WIDTH } from '#engine/stage';
import { column, later, moving, popIn, text, wordsOf } from '#ui';
import { edgesOf, isPuppet } from '#ui/table';
import { fishName, fishWins } from '../sea/fishName';

/** Height of his words from the middle of the sea: above the tray of skills. */
const WORDS_Y = -126;

/** How far the buttons at both sides reach into the sea. */
const MENU = 104;
/** Free space between a swimming boss and his name. */
const GAP = 56;
/** The longest word still fits into it: rather than break one, the title covers the end of a long tail. */
const LEAST_WIDTH = 310;
/** The smallest letters there of his name, and of what he pays. Longer words take several lines. */
const LEAST_LETTERS = [48, 28];

function title(words: string, type: number, maxWidth: number, [least, leastBelow]: readonly number[] = []) {
  const name = text(words, 62, { style: 'banner', maxWidth, least });
  return column(14, [name, text(fishWins(type), 34, { style: 'gold', maxWidth, least: leastBelow })]);
}

/** It appears a moment later than the boss. */
export const entranceTitle = (type: number) =>
  moving(title(wordsOf('boss_coming', [fishName(type)]), type, 760).at(0, WORDS_Y), later(0.55, popIn()), {
    loop: false,
  });

/** The name of one who swims at that place: beside him, where the sea is wider. */
export function titleBeside(type: number, { x, y }: Readonly<Point>) {
  const side = x < WIDTH / 2 ? 1 : -1;
  /** Where the buttons begin on that side. */
  const edge = WIDTH / 2 + side * (WIDTH / 2 + stage.sideMargin - MENU);
  const width = Math.max(LEAST_WIDTH, Math.abs(edge - x) - reachOf(type) - GAP);
  return moving(title(fishName(type), type, width, LEAST_LETTERS).at(edge - (side * width) / 2, y), popIn(), {
    loop: false,
  });
}

/** How far a boss reaches from his middle, to the side that reaches further. */
function reachOf(type: number) {
  const { skin, size, nose = 0.5 } = LOOKS[type]!;
  if (!isPuppet(skin)) return size * nose;
  const [left, right] = edgesOf(skin);
  return size * Math.max(nose, -left, right);
}
