// How a request is refused, with words that the player reads.

import { ErrorCode } from '#core/proto/ErrorCode';
import { fillIn } from '#engine/text/fillIn';
import en from '#resources/lang/en';
import zh from '#resources/lang/zh';
import zhTw from '#resources/lang/zh_tw';

export type Language = 'zh' | 'zh_tw' | 'en';

const TABLES: Record<Language, Record<string, string>> = { zh, zh_tw: zhTw, en };

/** The client's language, from the header of its request. */
export function languageOf(header = ''): Language {
  if (/^zh-(tw|hk|hant)/i.test(header)) return 'zh_tw';
  return /^en/i.test(header) ? 'en' : 'zh';
}

/** Thrown by any handler; the request is answered with these words. */
export class Refusal extends Error {
  constructor(
    /** A key of the language tables, or the words themselves. */
    readonly key: string,
    readonly params: readonly (string | number)[] = [],
    readonly code: ErrorCode = ErrorCode.DEFAULT_ERROR_CODE,
  ) {
    super(key);
  }

  in(language: Language) {
    return wordsIn(language, this.key, this.params);
  }
}

/** Words in a player's language. */
export function wordsIn(language: Language, key: string, params: readonly (string | number)[] = []) {
  return fillIn(TABLES[language][key] ?? zh[key as keyof typeof zh] ?? key, params);
}
