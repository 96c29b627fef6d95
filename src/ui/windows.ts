// Windows: bodies with a title and a close button, inner fields, rows of lists, and what dims the scene behind them.
import type { Item } from '#engine/node';
import { face, group, type Size } from './basics';
import { closeButton } from './buttons';
import { styled, text } from './letters';
import { once, painted, wash } from './paint';
import * as surface from './surfaces';

/** The large window that lists and shops live in. */
export const LARGE = [884, 556] as const;
/** The box that asks and tells. */
const BOX = [548, 304] as const;

/** The body of a window with its title, an inner field and a close button. */
export function panel(title: string, [width, height]: Size, items: readonly Item[] = [], onClose?: () => void) {
  const node = group([width, height], face(surface.panelFace(height), [width, height]));
  node.add(well([width - 32, height - 68]).at(0, -16), ...items);
  if (title) node.put(ribbonTitle(title).at(0, height / 2 - 2));
  if (onClose) node.put(closeButton(onClose).at(width / 2 - 8, height / 2 - 8));
  return node;
}

/** A small window that asks or tells: its inner field leaves room for buttons below. */
export function box(title: string, items: readonly Item[] = [], onClose?: () => void, [width, height]: Size = BOX) {
  const node = group([width, height], face(surface.panelFace(height), [width, height]));
  node.add(well([width - 36, height - 164]).at(0, 28), ribbonTitle(title).at(0, height / 2 - 2), ...items);
  if (onClose) node.put(closeButton(onClose).at(width / 2 - 8, height / 2 - 6));
  return node;
}

const veilFace = once(() => painted(8, 8, 0, (ctx) => wash(ctx, [0, 0, 8, 8], 'rgba(3,14,42,.79)')));

/** What dims the scene behind a window: wider than any screen. */
export const veil = (opacity = 255) => face(veilFace(), [4000, 2400]).place({ opacity });

/** The sunken field inside a window. */
export const well = (size: Size) => face(surface.wellFace(), size);

/** It grows with its words, which are longer or shorter in another language. Its `label` can be given others. */
export function ribbonTitle(words: string, size = 32) {
  const strokes = [['#7a1414', size * 0.22]] as const;
  const style = { ...styled('white', size), strokes, spacing: size * 0.1, bold: 0.8, digits: undefined };
  const label = text(words, size, { style, maxWidth: 330 });
  const ground = face(surface.ribbonFace(58), [206, 58]);
  const node = group([206, 58], ground, label.at(0, 1)).place({ name: 'title' });
  const fit = () => {
    ground.width = node.width = Math.max(206, label.width + 80);
  };
  label.on('sizechange', fit);
  fit();
  return Object.assign(node, { label });
}

/** A row of a list, in the colours of its state. */
export const rowGround = (size: Size = [682, 75], state: surface.RowState = 'open') =>
  face(surface.rowFace(state, size[1]), size);
