// What each fish looks like. A type without a look is no fish.
import { type Look, speciesWith } from './species';

export type { Look };

/** By type. */
export const LOOKS: Readonly<Record<number, Look>> = speciesWith('look');

/** Whether a fish of that type is in the game. Hand-written lists may still name types that were removed. */
export const isKnown = (type: number | string) => type in LOOKS;
