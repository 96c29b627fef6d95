// Windows: bodies with a title and a close button, inner fields, rows of lists.
import type { Item } from '../engine/node';
import { face, group, type Size } from './basics';
import { closeButton } from './buttons';
import { styled, text } from './letters';
import * as surface from './surfaces';

/** The body of a window with its title, an inner field and a close button. */
export function panel(title: string, [width, height]: Size, items: readonly Item[] = [], onClose?: () => void) {
  const node = group([width, height], face(surface.panelFace(height), [width, height]));
  node.add(well([width - 32, height - 68]).at(0, -16));
  const ribbon = title ? ribbonTitle(title).at(0, height / 2 - 2) : undefined;
  const close = onClose ? [closeButton(onClose).at(width / 2 - 8, height / 2 - 8)] : [];
  return node.add(...items, ...(ribbon ? [ribbon] : []), ...close);
}

/** The large window that lists and shops live in. */
export const LARGE = [884, 556] as const;
/** The box that asks and tells. */
export const BOX = [548, 304] as const;

export const well = (size: Size, corner = 22) => face(surface.wellFace(corner), size);

export function ribbonTitle(words: string, size = 32) {
  const look = styled('white', size);
  const strokes = [['#7a1414', size * 0.22]] as const;
  const style = { ...look, strokes, spacing: size * 0.1, bold: 0.8, digits: undefined };
  const label = text(words, size, { style, maxWidth: 330 });
  const ground = face(surface.ribbonFace(58), [206, 58]);
  const node = group([206, 58], ground, label.at(0, 1)).place({ name: 'title' });
  const fit = () => {
    ground.width = node.width = Math.max(206, label.width + 80);
  };
  label.on('sizechange', fit); // the title of another language is longer or shorter
  fit();
  return node;
}

/** A row of a list, in the colours of its state. */
export const rowGround = (size: Size = [682, 75], state: surface.RowState = 'open') =>
  face(surface.rowFace(state, size[1]), size);
