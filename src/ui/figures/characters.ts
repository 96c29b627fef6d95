// Whoever appears on signs, wheels and in prize games: the same figure as in the sea, and alive.
import type { Node } from '#engine/node';
import { icon, type PictureName } from '../pictures';
import { isPuppet, puppet } from './puppets';

/** A figure as wide as `size`; crowns and arms reach beyond it. Of great serpents, it is the head. */
export const character = (name: PictureName, size: number): Node =>
  isPuppet(name) ? puppet(name, size, { shadow: 0 }) : icon(name, size);
