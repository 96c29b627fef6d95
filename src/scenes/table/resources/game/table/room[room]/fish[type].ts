// Builds the fish of all rooms. Fish with a file of their own, such as room14/fish806_r14.ts, are not built here.

import { LOOKS } from '#core/fish/looks';
import { plainPrefab } from '#engine/prefab';
import { asFish } from '../asFish';
import { fishArt } from '../fishArt';

/** `name` is the type, such as "5" for all rooms, or "5_r13" for room 13 alone. */
export default function fishPrefab(_room: string, name: string) {
  const type = Number.parseInt(name, 10);
  return LOOKS[type] && plainPrefab(() => asFish(`fish${name}`, type, fishArt(type)!));
}
