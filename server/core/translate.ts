// The tables are written in simplified Chinese. This translates their texts into the player's language.

import { fillIn } from '#engine/text/fillIn';
import en from '#resources/lang/en';
import zh from '#resources/lang/zh';
import zhTw from '#resources/lang/zh_tw';
import { short } from '../tables/taskRow';
import { WORDS, type Words } from '../tables/words';
import type { Language } from './refusal';

type Spoken = Record<Language, string>;

/** Names that the client's words have already are taken from there. */
const SHARED = /^(item|room|roomDes|tip)_/;

/** Translations by the Chinese words. */
const known = new Map<string, Spoken>();
for (const [key, words] of Object.entries(zh)) {
  if (SHARED.test(key)) known.set(words, { zh: words, zh_tw: zhTw[key]!, en: en[key]! });
}
teach(WORDS);

/** Adds words of a feature: each in simplified Chinese, traditional Chinese and English. */
export function teach(words: readonly Words[]) {
  for (const [zh, zh_tw, en] of words) known.set(zh, { zh, zh_tw, en });
}

/** Chooses from words that are there in all languages; `{0}` is the count. */
export function sayIn([zh, zh_tw, en]: Words, language: Language, count = 0) {
  return fillIn({ zh, zh_tw, en }[language], [amountIn(short(count), language)]);
}

/** Names in quotes and amounts. Texts that differ only in these share one entry, with `{0}` in their place. */
const FILLING = /“([^”]+)”|\d+[万亿]?/g;
/** The pieces of lists and of marked texts. */
const PIECE = /[^<>,×]+/g;
const CHINESE = /[\u4e00-\u9fff]/;

/** Translates a text of a table. Without a translation, it stays as it is. */
export function say(text: string, language: Language): string {
  if (language === 'zh' || !CHINESE.test(text)) return text;
  return spoken(text, language) ?? text.replace(PIECE, (piece) => spoken(piece, language) ?? piece);
}

function spoken(text: string, language: Language) {
  const whole = known.get(text);
  if (whole) return whole[language];
  const fillings: string[] = [];
  const pattern = text.replace(FILLING, (amount, name?: string) => {
    fillings.push(name ? say(name, language) : amountIn(amount, language));
    return `{${fillings.length - 1}}`;
  });
  const words = known.get(pattern)?.[language];
  return words && fillIn(words, fillings);
}

const COMPACT = new Intl.NumberFormat('en', { notation: 'compact' });
const UNITS: Readonly<Record<string, number>> = { 万: 10_000, 亿: 100_000_000 };

/** An amount of the tables, such as 30万, as it is written in that language. */
function amountIn(amount: string, language: Language) {
  if (language === 'zh') return amount;
  if (language === 'zh_tw') return amount.replace('万', '萬').replace('亿', '億');
  const unit = UNITS[amount.at(-1)!];
  return unit ? COMPACT.format(Number.parseInt(amount, 10) * unit) : amount;
}
