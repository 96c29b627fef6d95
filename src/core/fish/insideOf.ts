// Which small fish is inside a great one. The time of its birth decides, so that everybody at the table sees the same, and the server
// knows whose company to send.
import { speciesWith } from './species';

const KINDS = speciesWith('inside');

/** Undefined for a fish with none inside. `born` is a server time in milliseconds. */
export const insideOf = (type: number, born: number) => {
  const kinds = KINDS[type];
  return kinds?.[born % kinds.length];
};
