// The two usual message boxes: one that tells, one that asks.
import type { Node } from '../engine/node';
import { PopLayerManager } from './PopLayerManager';
import type { TipsLayerData } from './TipsLayer';
import { ViewConstantVals } from './ViewConstantVals';

const open = (data: TipsLayerData, parent?: Node | null) =>
  PopLayerManager.popView(ViewConstantVals.TipsLayer_1, data, parent);

/** Shows a text with a single button; `then` runs once the player has read it. */
export const tellPlayer = (text: string, then?: () => void, parent?: Node | null) =>
  open([text, then, true, null, true], parent);

/** Asks with two buttons, which may have words of their own. */
export const askPlayer = (text: string, yes: () => void, no?: () => void, answers?: TipsLayerData[6]) =>
  open([text, yes, true, no, false, null, answers]);
