// The words of the game: three languages that say the same things, and no screen without its words.
import { expect, test } from 'vitest';
import en from '../resources/lang/en.json';
import zh from '../resources/lang/zh.json';
import zhTw from '../resources/lang/zh_tw.json';

/** What stands before a key in the code; a new way to ask for words is added here. */
const uses = ['lang(', 'words(', 'i18n:'];

const sources = import.meta.glob<string>(['../src/**/*.ts', '../resources/**/*.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

const placeholders = (table: Record<string, string>) =>
  Object.fromEntries(Object.entries(table).map(([key, text]) => [key, text.match(/\{.*?\}|%\w/g)?.sort()]));

test.each([
  ['zh_tw', zhTw],
  ['en', en],
])('%s has the keys and placeholders of zh', (_, table) => {
  expect(placeholders(table)).toStrictEqual(placeholders(zh));
});

test('every key that the code names has its words', () => {
  const before = uses.map((use) => use.replace('(', '\\(')).join('|');
  const named = new RegExp(`\\b(?:${before})\\s*(['"\`])(\\w+)\\1`, 'g');
  const missing = Object.entries(sources).flatMap(([file, code]) =>
    [...code.matchAll(named)].filter(([, , key = '']) => !(key in zh)).map(([, , key]) => `${file}: ${key}`),
  );
  expect(missing).toEqual([]);
});
