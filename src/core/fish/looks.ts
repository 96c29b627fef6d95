// What each fish looks like: which fish there are.
import { type Look, speciesWith } from './species';

export type { Look };

/** By type: all the fish that there are. */
export const LOOKS: Readonly<Record<number, Look>> = speciesWith('look');

/** Lists that were put in order by hand may name some that have been taken out of the game. */
export const isKnown = (type: number | string) => type in LOOKS;
