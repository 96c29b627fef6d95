// The figure above the sum that a boss has paid.
import { Node } from '#engine/node';
import { fishBust } from '../resources/game/table/fishArt';

/** Of dragons only the face is shown, which has to be larger. */
const SIZES: Readonly<Record<number, number>> = { 17: 390, 802: 410 };

export const greatFigure = (type: number) => new Node().add(fishBust(type, SIZES[type] ?? 300)!.at(0, 116));
