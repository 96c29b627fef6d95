// `tooSmall` reports everything that a player can't see or touch completely, unless it is meant to be hidden.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { Button } from '#engine/button';
import { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { bar, button, group, pill, scroll, text } from '#ui';
import { tooSmall } from '../helpers/inHand';
import { playFrames, show } from './stage';

beforeAll(() => stage.resize(1136, 640));
afterAll(() => stage.resize(1136, 640));

const label = (words: string) => text(words, 30);
const cell = () => group([200, 100], label('cell'));
const row = () => Object.assign(group([900, 100], label('row')));
const masked = (content: Node) => {
  const mask = group([200, 60], content);
  mask.clips = true;
  return mask;
};
const wide = 'words that are wider than their place';

test.each([
  ['words beyond the window', () => label(wide).at(-500, 0), /beyond the window: "words/],
  ['words beyond a mask', () => masked(label(wide)), /beyond its mask: "words/],
  ['words beyond their box', () => group([200, 60], pill([200, 60]), label(wide)), /beyond its box: "words/],
  ['words on a bar that is half full', () => bar([300, 40], 0.52, '300/600'), undefined],
  ['words on words', () => group([400, 60], label('below'), label('above').at(20, 4)), /covered by .*"above": "below"/],
  [
    'words under a button',
    () => group([400, 60], label('address'), button('green', 'common_ok', () => {}, [200, 60]).node.at(60, 0)),
    /covered by .*: "address"/,
  ],
  [
    'a button under another',
    () =>
      group(
        [400, 60],
        button('green', 'a', () => {}, [200, 60]).node,
        button('red', 'b', () => {}, [200, 60]).node.at(90, 0),
      ),
    /covered by/,
  ],
  [
    'a list that can be scrolled to its end',
    () => scroll([200, 150], Object.assign(group([200, 300], cell().at(0, 100), cell(), cell().at(0, -100)))),
    undefined,
  ],
  [
    'a list that is too narrow for its rows',
    () => scroll([200, 150], row().add(label('far').at(300, 0))),
    /beyond its mask: "far"/,
  ],
])('%s', (_what, make, fault) => {
  const holder = show(new Node().at(568, 320));
  holder.put(make());
  playFrames(0.1);
  if (fault) expect(tooSmall().join('\n')).toMatch(fault);
  else expect(tooSmall()).toEqual([]);
});

test.each([255, 10])('nothing is reported for what a window covers, also while the window opens: %i', (opacity) => {
  const place = show(new Node().at(568, 320));
  place.add(button('green', 'a', () => {}, [200, 60]).node);
  const backdrop = group([1136, 640]).place({ opacity });
  backdrop.addComponent(new Button());
  place.add(backdrop, button('red', 'b', () => {}, [200, 60]).node.at(90, 0));
  playFrames(0.1);
  expect(tooSmall()).toEqual([]);
});
