// The two usual message boxes: one that tells, one that asks.
import type { Node } from '../../engine/node';
import { PopLayerManager } from './PopLayerManager';
import type { TipsLayerData } from './TipsLayer';
import { ViewConstantVals } from './ViewConstantVals';

const open = (data: TipsLayerData, parent?: Node | null) =>
  PopLayerManager.popView(ViewConstantVals.TipsLayer_1, data, parent);

/** Boxes with a single button that the player has still to read. */
let unread: { readonly text: string; readonly box: Node }[] = [];

/**
 * Shows a text with a single button; `then` runs once the player has read it. Where nothing follows, a second box with the
 * same words does not come: shots are refused, and late answers arrive, by the dozen.
 */
export function tellPlayer(text: string, then?: () => void, parent?: Node | null) {
  unread = unread.filter(({ box }) => box.isValid);
  const same = then ? undefined : unread.find((one) => one.text === text);
  if (same) return same.box;
  const box = open([text, then, true, null, true], parent);
  if (box) unread.push({ text, box });
  return box;
}

/** Asks with two buttons, which may have words of their own. */
export const askPlayer = (text: string, yes: () => void, no?: () => void, answers?: TipsLayerData[6]) =>
  open([text, yes, true, no, false, null, answers]);
