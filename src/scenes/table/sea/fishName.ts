// What a fish is called.
import { wordsOf } from '../../../ui';

export const fishName = (type: number | string) => wordsOf(`fish_${type}`);
