// For tests of texts: shows the key of each text in place of its words, followed by the values that belong into it.
import table from '#resources/lang/en';
import { dictionary } from '#ui/letters';

export function showKeys() {
  dictionary.words = Object.fromEntries(Object.keys(table).map((key) => [key, `${key} {0} {1}`]));
}

/** The key in such a text, without the places that have no value. */
export const keyOf = (text: string) => text.replaceAll(/ \{\d\}/g, '');
