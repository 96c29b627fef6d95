// Small windows that ask or tell: the words above, the buttons below.
import type { Item } from '../engine/node';
import { face, group, type Size } from './basics';
import { closeButton } from './buttons';
import { once, painted, wash } from './paint';
import { panelFace } from './surfaces';
import { BOX, ribbonTitle, well } from './windows';

const veilFace = once(() => painted(8, 8, 0, (ctx) => wash(ctx, [0, 0, 8, 8], 'rgba(3,14,42,.79)')));

/** What dims the scene behind a window. */
export const veil = () => face(veilFace(), [1, 1]);

/** Its inner field ends above the buttons; its close button is named "close". */
export function box(title: string, items: readonly Item[] = [], onClose?: () => void, [width, height]: Size = BOX) {
  const node = group([width, height], face(panelFace(height), [width, height]));
  node.add(well([width - 36, height - 164]).at(0, 28), ribbonTitle(title).at(0, height / 2 - 2), ...items);
  if (onClose) node.put(closeButton(onClose).at(width / 2 - 8, height / 2 - 6));
  return node;
}
