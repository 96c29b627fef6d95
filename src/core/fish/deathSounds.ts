// The sound of each fish when it is caught, from the fish's record.
import { speciesWith } from './species';

/** By type. Some fish have no sound. */
export const deathSounds: Readonly<Record<number, string>> = Object.fromEntries(
  Object.entries(speciesWith('cry')).map(([type, sound]) => [type, `sound/${sound}`]),
);
