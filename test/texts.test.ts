// Words in the player's language, and how amounts, times and typed texts are treated.

import { beforeAll, expect, test, vi } from 'vitest';
import { allOfWan, dayName, formatNum, getWan, timeToClock } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { isEmailAddr, isNickNameOk, judgeCharacterLength, parsePropStringToArr } from '#core/base/texts';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { I18nRichText, I18nSprite } from '#core/i18n/localized';
import { getFishTickNum } from '#core/player/fishTickets';
import { addPictures, NO_PICTURE, Picture } from '#engine/picture';
import { resources } from '#engine/resources';
import { Sprite } from '#engine/sprite';
import { button, text, wordsOf } from '#ui';
import { show } from './engine/stage';
import { holdOutside } from './helpers/outside';

beforeAll(async () => {
  holdOutside();
  resources.mount(import.meta.glob('/resources/lang/*.ts'));
  await i18nMgr.init();
});

test.each([
  [formatNum(1234), '1234'],
  [formatNum(12_345), '1,2345'],
  [formatNum(123_456_789), '1,2345,6789'],
  [getWan(9999), 9999],
  [getWan(10_000), '1万'],
  [getWan(11_000), '1.1万'],
  [getWan(12_345), '1.24万'],
  [getWan('99999999'), '10000万'],
  [getWan(100_000_000), '1亿'],
  [getWan(1_234_567_890), '12.35亿'],
  [allOfWan(1_234_567), '123.4567万'],
  [allOfWan(123_456_789), '12345.6789万'],
  [timeToClock(59), '00:59'],
  [timeToClock(3661), '01:01:01'],
  [timeToClock(3661, false), '01:01'],
  [timeToClock(360_000), '100:00:00'],
  [getFishTickNum(0.1), '0.1'],
  [getFishTickNum(100), '100'],
  [judgeCharacterLength('ab一二', 5), 'ab一'],
  [judgeCharacterLength('ab一二', 6), 'ab一二'],
  [judgeCharacterLength('a🐟b', 2), 'a'],
  [
    parsePropStringToArr('100001,5;100002,1', ',', ';'),
    [
      ['100001', '5'],
      ['100002', '1'],
    ],
  ],
  [parsePropStringToArr(''), []],
])('%#: %j', (written, expected) => {
  expect(written).toEqual(expected);
});

test('names need three Chinese letters or six others, addresses an @ and a domain', () => {
  expect(['abcdef', '一二三', '一二三四五六'].filter((name) => !isNickNameOk(name))).toEqual([]);
  expect(['abcde', '一二三四五六七', 'abcdef#', ''].filter(isNickNameOk)).toEqual([]);
  expect(['a@b.c', 'write to a.b+c@d-e.org now'].filter((address) => !isEmailAddr(address))).toEqual([]);
  expect(['a@b', '@b.c', 'a.b.c'].filter(isEmailAddr)).toEqual([]);
});

test('values replace their placeholders; for a missing key, the words of the caller are used', () => {
  expect(Language.lang('enterRoom_error6', '', [5, '$&'])).toBe('进入房间需携带5-$&金币');
  expect(wordsOf('{0} and {0}', [7])).toBe('7 and {0}');
  expect([Language.lang('no such key'), Language.lang('no such key', 'otherwise')]).toEqual(['', 'otherwise']);
});

test('when the language changes, all labels change at once', async () => {
  const [zh, en] = [new Picture(NO_PICTURE.texture), new Picture(NO_PICTURE.texture)];
  addPictures({ 'langzh/test/word': () => zh, 'langen/test/word': () => en });
  const label = show(button('green', 'common_ok')).label;
  const typed = show(text('', 20));
  typed.text = 'common_ok'; // what players write is no key
  const level = show(text('', 20));
  level.addComponent(new I18nRichText('common_level', [3]));
  const sprite = show(new Sprite());
  sprite.addComponent(new I18nSprite('test/word'));
  const shown = () => [label.text, typed.text, level.text, sprite.picture];

  expect(shown()).toEqual(['确定', 'common_ok', '3级', zh]);
  await i18nMgr.setLanguage('en');
  expect(shown()).toEqual(['OK', 'common_ok', expect.stringContaining('3'), en]);
  expect([9999, 12_345, 2_500_000, 1_000_000_000].map(getWan)).toEqual([9999, '12.35K', '2.5M', '1B']);
  expect(dayName(+new Date(2026, 11, 24))).toBe('Dec 24');
  expect([i18nMgr.getLanguage(), i18nMgr._getResPath('/a')]).toEqual([3, 'langen/a']);
  await i18nMgr.setLanguage('zh');
  expect(shown()).toEqual(['确定', 'common_ok', '3级', zh]);
});

test('a language that cannot be had changes nothing and can be chosen again; the last choice counts', async () => {
  await i18nMgr.setLanguage('zh');
  const load = vi.spyOn(resources, 'load').mockResolvedValueOnce(null);
  await i18nMgr.setLanguage('en');
  expect([i18nMgr.language, wordsOf('common_ok')]).toEqual(['zh', '确定']);
  load.mockRestore();
  await Promise.all([i18nMgr.setLanguage('en'), i18nMgr.setLanguage('zh_tw'), i18nMgr.setLanguage('zh')]);
  expect([i18nMgr.language, wordsOf('common_ok')]).toEqual(['zh', '确定']);
  await i18nMgr.setLanguage('en');
  expect(wordsOf('common_ok')).toBe('OK');
});
