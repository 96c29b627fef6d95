// The words of the game in the player's language.
import { wordsOf } from '#ui/letters';

/** The number is stored and sent to the server, the name leads to the table and to the folder of its pictures. */
export enum E_language {
  zh = 1,
  zh_tw = 2,
  en = 3,
}

export type LanguageName = keyof typeof E_language;

export const Language = {
  /** Empty until the first table of words is there. */
  name: '' as LanguageName | '',
  code: (): E_language => E_language[Language.name || 'zh'],

  /** The words of a key with `{0}`, `{1}` … filled in, once each; where there are none, the other text. */
  lang: (key: string, otherwise = '', params?: readonly (string | number)[]) => wordsOf(key, params, otherwise),
};
