// The name of a fish in the player's language.
import { wordsOf } from '#ui';

export const fishName = (type: number | string) => wordsOf(`fish_${type}`);
