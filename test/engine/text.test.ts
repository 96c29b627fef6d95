// Labels and input fields. In these tests, Latin letters are half as wide as high, Chinese ones as wide as high.
import { expect, test, vi } from 'vitest';
import { EditBox, type EditOptions } from '#engine/editbox';
import { Node } from '#engine/node';
import { Label } from '#engine/text/label';
import { layOut } from '#engine/text/lines';
import { letGo, paintingOf } from '#engine/text/paintings';
import { escapeMarks, legible, parseMarks, type TextStyle } from '#engine/text/style';
import { webAddress } from '#engine/webview';
import { show } from './stage';

const style: TextStyle = { size: 20, fill: ['#fff'], digits: 'white' };

test.each([
  ['plain', [['plain', '#fff', 20]]],
  [
    '<color=#f00>a<size=30>b</size></color>c',
    [
      ['a', '#f00', 20],
      ['b', '#f00', 30],
      ['c', '#fff', 20],
    ],
  ],
  ['</b>a<i>b', [['a<i>b', '#fff', 20]]],
  [escapeMarks('<size=900>Bob'), [['＜size=900＞Bob', '#fff', 20]]],
])('marks in %s', (text, runs) => {
  expect(parseMarks(text, style).map(({ text, style: { fill, size } }) => [text, fill?.[0], size])).toEqual(runs);
});

test.each([
  ['breaks between words', 'one two three', 80, ['one two', 'three']],
  ['breaks a word that is too long', 'abcdefgh', 50, ['abcd', 'efgh']],
  ['breaks between Chinese letters, but never before a comma', '捕获三条鱼，快', 100, ['捕获三条', '鱼，快']],
  ['keeps empty lines', 'a\n\nb', 80, ['a', '', 'b']],
])('a paragraph %s', (_, text, wrap, lines) => {
  const box = layOut([{ text, style }], { wrap });
  expect(box.lines.map(({ letters }) => letters.map((letter) => letter.text).join(''))).toEqual(lines);
  expect(box.width).toBeLessThanOrEqual(wrap);
});

test('small words take the plain letters, and amounts keep the round ones', () => {
  const title: TextStyle = { size: 14, font: 'Round', small: [18, 'Plain', 800] };
  expect(['x20', 'First', '鱼'].map((words) => legible(words, title).font)).toEqual(['Round', 'Plain', 'Plain']);
  expect(legible('鱼', { ...title, size: 30 }).font).toBe('Round');
});

test('a label has the size of its text, and shrinks to fit', () => {
  const label = new Label('鱼鱼', style, { maxWidth: 60 });
  expect([label.width, label.height]).toEqual([40, 20]);
  label.text = '鱼鱼鱼鱼鱼鱼';
  expect([label.width, label.height]).toEqual([60, 10]);
  label.text = 1234567890;
  expect(label.width).toBeCloseTo(60);
});

test('before its letters get too small, a label breaks into several lines', () => {
  const label = new Label('鱼鱼鱼鱼', style, { maxWidth: 60, least: 15 });
  expect([label.width, label.letterSize]).toEqual([60, 15]);
  label.text = '鱼鱼鱼鱼鱼鱼鱼';
  expect(label.width).toBeLessThanOrEqual(60);
  expect(label.letterSize).toBe(15);
  expect(label.height).toBeGreaterThan(30);
});

test.each<[string, EditOptions, string, string]>([
  ['anything', {}, 'Fish 鱼', 'Fish 鱼'],
  ['so many letters', { maxLength: 3 }, '😀鱼ab', '😀鱼a'],
  ['digits', { allowed: /\d/g, maxLength: 4 }, '-1a23.456', '1234'],
])('an edit box takes %s', (_, options, typed, text) => {
  const box = show(new Node()).addComponent(new EditBox(new Label('', style), new Label('name', style), options));
  box.type(typed);
  expect([box.text, box.label.text, box.placeholder.active]).toEqual([text, text, false]);
});

test('texts that look alike share a painting, which lives for as long as somebody shows it', () => {
  const paint = (text: string) => {
    const runs = [{ text, style: { size: 40 } }];
    return paintingOf(runs, {}, layOut(runs));
  };
  const [kept, again, left] = [paint('kept'), paint('kept'), paint('left')];
  expect(again).toBe(kept);
  letGo(again);
  letGo(left);
  expect(paint('left')).toBe(left); // the label was not painted again
  letGo(left);
  for (let i = 0; i < 300; i++) letGo(paint('a long text that is shown once '.repeat(9) + i));
  expect([kept.texture.destroyed, left.texture.destroyed]).toEqual([false, true]);
});

test('an edit box hides a password, and its owner may rewrite what is written', () => {
  const box = new EditBox(new Label('', style), new Label('name', style), { password: true });
  box.onChange = vi.fn((text: string) => (box.text = text.toUpperCase()));
  box.text = 'old';
  box.type('OLD');
  box.type('secret');
  expect([box.text, box.label.text]).toEqual(['SECRET', '••••••']);
  expect(box.onChange).toHaveBeenCalledTimes(2);
});

test('Tab leads from field to field, but not to what a window covers', () => {
  const field = () => new EditBox(new Label('', style), new Label('name', style));
  const place = (box: EditBox, x: number) => {
    const node = new Node();
    node.setSize(80, 30);
    node.addComponent(box);
    return node.at(x, 0);
  };
  const [below, first, last] = [field(), field(), field()];
  const window = new Node();
  window.setSize(400, 100);
  window.on('touchstart', () => {});
  window.add(place(first, -100), place(last, 100));
  show(new Node().add(place(below, 0), window));
  expect([first.neighbour(1), last.neighbour(1), first.neighbour(-1)]).toEqual([last, first, last]);
});

test.each([
  ['/Share/service/index.html', 'http://localhost/Share/service/index.html'],
  ['https://example.com/a?b=1', 'https://example.com/a?b=1'],
  ['javascript:alert(1)', undefined],
  ['data:text/html,x', undefined],
  ['http://', undefined],
])('the web address %s', (url, page) => {
  expect(webAddress(url)?.href).toBe(page);
});
