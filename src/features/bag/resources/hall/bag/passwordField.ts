// A field for the second password.
import { field } from '#ui';

export const passwordField = (words: string, onReturn?: () => void, width = 320) =>
  field(width, words, { maxLength: 10, password: true, onReturn });
