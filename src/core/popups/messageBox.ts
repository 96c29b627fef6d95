// The two usual message boxes: one that tells, one that asks.
import type { Node } from '#engine/node';
import { PopLayerManager } from './PopLayerManager';
import type { TipsLayerData } from './TipsLayer';
import { ViewConstantVals } from './ViewConstantVals';

/** A button: the key of its words, which say what it does, and what follows. */
export type Choice = readonly [words: string, then?: () => void];

const open = (data: TipsLayerData, parent?: Node | null) =>
  PopLayerManager.popView(ViewConstantVals.TipsLayer_1, data, parent);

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
  const [words, follows] = typeof then === 'object' ? then : [undefined, then];
  const box = open([text, follows, true, null, true, null, words ? [words] : null], parent);
  if (box) unread.push({ text, box });
  return box;
}

/** Says what is missing. The button leads to where the player can get it, unless he closes the box. */
export const tellWay = (text: string, [words, then]: Choice, parent?: Node | null) =>
  open([text, then, false, null, true, null, [words]], parent);

/** Asks with two buttons. They are never "Yes" or "OK": whoever reads nothing else still knows what happens. */
export const askPlayer = (text: string, [yes, sure]: Choice, [no, cancel]: Choice = ['common_cancel']) =>
  open([text, sure, true, cancel, false, null, [yes, no]]);
