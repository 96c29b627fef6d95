// Message boxes: the two usual ones, of which one tells and one asks, and any other.
import type { Node } from '#engine/node';
import { PopLayerManager } from './PopLayerManager';
import type { TipsLayerData } from './TipsLayer';
import { ViewConstantVals } from './ViewConstantVals';

/** A button: the key of its words, which say what it does, and what follows. */
export type Choice = readonly [words: string, then?: () => void];

interface Box {
  readonly text: string;
  /** Follows the button that says yes. */
  readonly yes?: () => void;
  /** Follows the other button. Without words for both, it follows the cross, too. */
  readonly no?: () => void;
  /** There is no other button. */
  readonly isSingle?: boolean;
  readonly hasCross?: boolean;
  /** Keys of what the buttons say in place of "OK" and "Cancel". */
  readonly answers?: readonly [yes: string, no?: string];
  /** Is told whether its box is ticked. */
  readonly toggle?: { readonly label: string; readonly func: (isChecked: boolean) => void };
  /** Gems that a yes costs: they stand on its button. */
  readonly price?: number;
}

/** What the view of a message box is opened with. */
export const boxData = ({ text, yes, no, isSingle, hasCross, answers, toggle, price }: Box): TipsLayerData => [
  text,
  yes,
  !hasCross,
  no,
  isSingle,
  toggle,
  answers,
  price,
];

export const openBox = (box: Box, parent?: Node | null) =>
  PopLayerManager.popView(ViewConstantVals.TipsLayer_1, boxData(box), parent);

/** Boxes with a single button that the player has still to read. */
let unread: { readonly text: string; readonly box: Node }[] = [];

/**
 * Shows a text with a single button, "OK" unless it has words of its own; `then` runs once the player has read it. Where
 * nothing follows, a second box with the same words does not come: shots are refused, and late answers arrive, by the dozen.
 */
export function tellPlayer(text: string, then?: Choice | (() => void), parent?: Node | null) {
  unread = unread.filter(({ box }) => box.isValid);
  const same = then ? undefined : unread.find((one) => one.text === text);
  if (same) return same.box;
  const [words, yes] = typeof then === 'object' ? then : [undefined, then];
  const box = openBox({ text, yes, isSingle: true, answers: words ? [words] : undefined }, parent);
  if (box) unread.push({ text, box });
  return box;
}

/** Closes all boxes, as if nobody had answered. */
export const closeBoxes = () => PopLayerManager.closeView(ViewConstantVals.TipsLayer_1, null, true);

/** Says what is missing. The button leads to where the player can get it, unless he closes the box. */
export const tellWay = (text: string, [words, yes]: Choice, parent?: Node | null) =>
  openBox({ text, yes, isSingle: true, hasCross: true, answers: [words] }, parent);

/** Asks with two buttons. They are never "Yes" or "OK": whoever reads nothing else still knows what happens. */
export const askPlayer = (text: string, [sure, yes]: Choice, [cancel, no]: Choice = ['common_cancel']) =>
  openBox({ text, yes, no, answers: [sure, cancel] });
