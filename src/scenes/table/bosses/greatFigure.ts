// The figure above the sum that a boss has paid.

import { Node } from '#engine/node';
import { fishBust } from '../resources/game/table/fishArt';

/** Of dragons only the face is shown, which has to be larger. By type. */
const FACES: Readonly<Record<number, number>> = {
  17: 390, // the dragon king
  802: 410, // the two-headed dragon
};
const USUAL = 300;

export const greatFigure = (type: number) => new Node().add(fishBust(type, FACES[type] ?? USUAL)!.at(0, 116));
