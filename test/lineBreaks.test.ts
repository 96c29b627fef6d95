// Where a text breaks into lines. Without a browser, each Chinese letter counts as wide as high.
import { expect, test } from 'vitest';
import { layOut } from '#engine/text/lines';

const broken = (text: string, letters: number) =>
  layOut([{ text, style: { size: 10 } }], { wrap: letters * 10 }).lines.map((line) =>
    line.letters.map((letter) => letter.text).join(''),
  );

test.each([
  ['between letters', '捕获大鱼赢取金币', 5, ['捕获大鱼', '赢取金币']],
  ['never before a mark', '捕获大鱼，赢取金币', 4, ['捕获大', '鱼，赢', '取金币']],
  ['never within a plural, nor after "this"', '欢迎来到我们这桌！', 6, ['欢迎来到', '我们这桌！']],
  ['never after a bracket', '点击「快速开始」', 3, ['点击', '「快速', '开始」']],
  ['where a sentence ends', '成为贵族，每日最高可领', 8, ['成为贵族，', '每日最高可领']],
  ['between words', 'A shark is here', 5, ['A shark', 'is here']],
  [
    'in lines of like length',
    'Take it out with the button in the lobby',
    20,
    ['Take it out with the', 'button in the lobby'],
  ],
  [
    'leaving no letter alone in long texts',
    '进入前十名所需积分！\n好\n好\n好',
    8,
    ['进入前十名所需', '积分！', '好', '好', '好'],
  ],
  ['never within a range', 'for players with 100K-5M Gold', 14, ['for players with', '100K-5M Gold']],
  ['never within a name', 'Freeze and Lock-on', 8.5, ['Freeze and', 'Lock-on']],
  ['but not at any price', 'Congratulations on', 9, ['Congratulations', 'on']],
])('%s', (_, text, letters, lines) => expect(broken(text, letters)).toEqual(lines));
