// What a fish is heard to say when it is caught, by its record.
import { speciesWith } from './species';

/** By type; some die without a word. */
export const deathSounds: Readonly<Record<number, string>> = Object.fromEntries(
  Object.entries(speciesWith('cry')).map(([type, sound]) => [type, `sound/${sound}`]),
);
