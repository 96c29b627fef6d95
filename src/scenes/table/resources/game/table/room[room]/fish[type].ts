// Every fish of every room, from one template. One with a file of its own, such as room14/fish806_r14.ts, does not come from
// here.

import { LOOKS } from '../../../../../../core/fish/looks';
import { plainPrefab } from '../../../../../../engine/prefab';
import { asFish } from '../asFish';
import { fishArt } from '../fishArt';

/** "5" is the fish that all rooms share, "5_r13" the one of room 13. */
export default function fishPrefab(_room: string, name: string) {
  const type = Number.parseInt(name, 10);
  return LOOKS[type] && plainPrefab(() => asFish(`fish${name}`, type, fishArt(type)!));
}
