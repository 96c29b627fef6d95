// Tables, letters and saved tasks hold their texts in simplified Chinese; players read them in their own language. A row of a table has
// its words in all of them beside it: `inChinese` remembers them and gives the text, by which `say` finds the others.

import { fillIn } from '#engine/text/fillIn';
import { type Language, wordsIn } from './refusal';

/** `{0}`, `{1}` … stand for what is filled in: amounts, and names from other tables. */
export type Words = readonly [zh: string, zhTw: string, en: string];
type Filling = string | number;

const LANGUAGES = ['zh', 'zh_tw', 'en'] as const;

/** By their Chinese. */
const known = new Map<string, Words>();

/** The text of a row. */
export function inChinese(words: Words, ...fillings: readonly Filling[]) {
  const said = LANGUAGES.map((language) => sayIn(words, language, ...fillings)) as unknown as Words;
  known.set(said[0], said);
  return said[0];
}

/** The same from the words that the game has in `resources/lang/`. */
export const called = (key: string, ...fillings: readonly Filling[]) =>
  inChinese(LANGUAGES.map((language) => wordsIn(language, key)) as unknown as Words, ...fillings);

/** The pieces of lists and of marked texts. */
const PIECE = /[^<>,×]+/g;

/** A text of a table, or a name in a letter, in a player's language. What no table says stays as it is. */
export function say(text: string, language: Language) {
  const spoken = (part: string) => known.get(part)?.[LANGUAGES.indexOf(language)];
  return spoken(text) ?? text.replace(PIECE, (piece) => spoken(piece) ?? piece);
}

/** Chooses from words that are there in all languages. Without fillings, places stay open for whoever shows them. */
export function sayIn(words: Words, language: Language, ...fillings: readonly Filling[]) {
  const text = words[LANGUAGES.indexOf(language)]!;
  const said = fillings.map((it) => (typeof it === 'string' ? say(it, language) : amountIn(it, language)));
  return said.length ? fillIn(text, said) : text;
}

/** 300000 is 30万, 30萬 or 300K; 1280000 is 1.28M: a buyer gets what the goods are called. */
const amountIn = (count: number, language: Language) =>
  count < 10_000
    ? String(count)
    : count.toLocaleString(language.replace('_', '-'), { notation: 'compact', maximumFractionDigits: 2 });
