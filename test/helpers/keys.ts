// For tests of what the player is told: each text is its own key, followed by what is filled in.
import table from '../../resources/lang/en';
import { dictionary } from '../../src/ui/letters';

export function showKeys() {
  dictionary.words = Object.fromEntries(Object.keys(table).map((key) => [key, `${key} {0} {1}`]));
}

/** A text without the places that nothing was filled into. */
export const keyOf = (text: string) => text.replaceAll(/ \{\d\}/g, '');
