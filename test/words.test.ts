// The words of the game: the three languages have the same keys, and every key that the code names exists.
import { expect, test } from 'vitest';
import en from '#resources/lang/en';
import zh from '#resources/lang/zh';
import zhTw from '#resources/lang/zh_tw';

/** How the code names keys. Some functions take only keys; the look also takes plain words, which have no "_". */
const uses = [
  /\b(?:lang|_getLabel|wordsOf)\(\s*'(\w+)'/g,
  /\b(?:text|panel|box|tab|checkBox|ribbonTitle)\(\s*'(\w+_\w+)'/g,
  /\b(?:button|plateButton|field|setting)\(\s*[^\s,()]+,\s*'(\w+_\w+)'/g,
];

const sources = import.meta.glob(['../src/**/*.ts', '../resources/**/*.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
}) as Record<string, string>;

const placeholders = (table: Record<string, string>) =>
  Object.fromEntries(Object.entries(table).map(([key, text]) => [key, text.match(/\{.*?\}|%\w/g)?.sort()]));

test.each([
  ['zh_tw', zhTw],
  ['en', en],
])('%s has the keys and placeholders of zh', (_, table) => {
  expect(placeholders(table)).toStrictEqual(placeholders(zh));
});

test('every key that the code names has its words', () => {
  const missing = Object.entries(sources).flatMap(([file, code]) =>
    uses.flatMap((use) => [...code.matchAll(use)]).flatMap(([, key = '']) => (key in zh ? [] : `${file}: ${key}`)),
  );
  expect(missing).toEqual([]);
});
