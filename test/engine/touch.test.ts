// Touches: which node gets one, how it is passed on, and who can take it over.
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { Button, Toggle, ToggleGroup } from '#engine/button';
import { Node } from '#engine/node';
import { PagesView, ScrollView } from '#engine/scroll';
import { touches } from '#engine/touch';
import { drag, playFrames, show, tap } from './stage';

const box = (width = 100, height = 100) => {
  const node = new Node();
  node.setSize(width, height);
  return node;
};
const buttonOn = (node: Node, onClick?: () => void) => node.addComponent(new Button(onClick));

test('the topmost node keeps a touch; who declines leaves all of it to what lies beneath', () => {
  const log: string[] = [];
  const listener = (name: string, takes: boolean) => {
    const node = box().place({ name });
    for (const event of ['touchstart', 'touchmove', 'touchend'] as const) {
      node.on(event, () => {
        log.push(`${name}:${event.slice(5)}`);
        return takes;
      });
    }
    return node;
  };
  show(new Node().add(listener('bottom', true), listener('middle', true), listener('top', false)));
  drag({ x: 0, y: 0 }, 5, 0);
  touches.up(1);
  const moves = Array(5).fill('middle:move');
  expect(log).toEqual(['top:start', 'middle:start', ...moves, 'middle:end']);
});

test('a handler that hides its page and passes the touch down does not pass it to that page', () => {
  const touched = vi.fn();
  const [lower, upper] = [box(), box()];
  const page = show(new Node().add(lower, upper));
  lower.on('touchstart', touched);
  upper.on('touchstart', () => {
    page.active = false;
    return false;
  });
  tap({ x: 0, y: 0 });
  expect(touched).not.toHaveBeenCalled();
});

test('a node that listens only to the end of touches gets them, too; one that ends outside is cancelled', () => {
  const node = show(box());
  const told = vi.fn();
  node.on('touchend', () => told('end'));
  node.on('touchcancel', () => told('cancel'));
  tap(node);
  drag(node, 80, 0);
  touches.up(1);
  expect(told.mock.calls).toEqual([['end'], ['cancel']]);
});

test.each<[string, (top: Button) => void, boolean]>([
  ['as it is', () => {}, true],
  ['switched off', (top) => (top.interactable = false), false],
  ['disabled', (top) => (top.enabled = false), false],
  ['hidden', (top) => (top.node.active = false), false],
  ['below its neighbour', (top) => (top.node.zIndex = -1), false],
  ['moved away', (top) => (top.node.x = 300), false],
  ['turned and mirrored', (top) => top.node.place({ angle: 200, scale: [-1, 1] }), true],
  ['removed', (top) => top.node.removeComponent(top), false],
])('of two buttons at the same place, the upper one is pressed: %s', (_, change, meant) => {
  const [upper, lower] = [vi.fn(), vi.fn()];
  const under = buttonOn(box(), lower).node;
  const top = buttonOn(box(), upper);
  show(new Node().add(under, top.node));
  change(top);
  tap(under);
  expect([upper.mock.calls.length, lower.mock.calls.length]).toEqual(meant ? [1, 0] : [0, 1]);
});

describe('a small button', () => {
  beforeEach(() => void (touches.finger = 60));
  afterEach(() => void (touches.finger = 0));

  test.each<[string, number, (scene: Node) => void, string]>([
    ['is touched beside it, too', 25, () => {}, 'small'],
    ['but not farther than a finger is wide', 35, () => {}, 'ground'],
    [
      'nor where a neighbour is seen',
      25,
      (scene) => scene.put(box(40, 40).at(40, 0, { name: 'neighbour' })),
      'neighbour',
    ],
    ['nor when a window lies over it', 25, (scene) => scene.put(box(300, 300).place({ name: 'window' })), 'window'],
    [
      'of two within reach, the nearer is meant',
      25,
      (scene) => scene.put(box(20, 20).at(45, 0, { name: 'nearer' })),
      'nearer',
    ],
  ])('%s', (_, x, change, meant) => {
    const scene = new Node();
    scene.add(box(400, 400).place({ name: 'ground' }), box(20, 20).place({ name: 'small' }));
    change(scene);
    const clicked: string[] = [];
    for (const node of scene.children) buttonOn(node, () => clicked.push(node.name));
    show(scene);
    tap({ x, y: 0 });
    expect(clicked).toEqual([meant]);
  });
});

test('a node that blocks keeps touches from what lies beneath', () => {
  const click = vi.fn();
  const button = show(buttonOn(box(), click));
  const blocker = show(box(1136, 640).blocks());
  tap(button);
  blocker.active = false;
  tap(button);
  expect(click).toHaveBeenCalledOnce();
});

test('each finger has its own node, and two on one button click once', () => {
  const [left, right] = [vi.fn(), vi.fn()];
  const one = show(buttonOn(box().at(-200, 0), left));
  const two = show(buttonOn(box().at(200, 0), right));
  touches.down(1, one.node);
  touches.down(2, two.node);
  touches.down(3, two.node);
  for (const finger of [2, 3, 1]) touches.up(finger);
  expect([left.mock.calls.length, right.mock.calls.length]).toEqual([1, 1]);
});

test('a node around others may guard them', () => {
  const click = vi.fn();
  const scene = show(new Node().add(buttonOn(box(), click)));
  let firing = false;
  for (const name of ['guardstart', 'guardend'] as const) scene.on(name, () => !firing);
  tap({ x: 0, y: 0 });
  touches.down(1, { x: 0, y: 0 });
  firing = true;
  touches.up(1);
  tap({ x: 0, y: 0 });
  expect(click).toHaveBeenCalledOnce();
});

test.each<[string, (node: Node) => void, string[]]>([
  ['destroyed', (node) => node.destroy(), []],
  ['hidden', (node) => (node.active = false), ['touchcancel']],
  ['left by a page that is hidden', () => touches.cancelAll(), ['touchcancel']],
])('a node %s during its touch is not clicked', (_, change, told) => {
  const click = vi.fn();
  const { node } = show(buttonOn(box(), click));
  const log: string[] = [];
  for (const name of ['touchend', 'touchcancel'] as const) node.on(name, () => log.push(name));
  touches.down(1, { x: 0, y: 0 });
  change(node);
  touches.move(1, { x: 1, y: 0 });
  touches.up(1);
  expect([click.mock.calls.length, log]).toEqual([0, told]);
});

test('in a group, exactly one toggle is on; when code sets it, only its look changes', () => {
  const [a, b] = [new Toggle(), new Toggle()];
  const told = vi.fn();
  for (const toggle of [a, b]) {
    toggle.onToggle = told;
    show(box()).addComponent(toggle);
  }
  new ToggleGroup([a, b]);
  a.isChecked = true;
  expect(told).not.toHaveBeenCalled();
  b.click();
  b.click();
  expect([a.isChecked, b.isChecked, told.mock.calls]).toEqual([false, true, [[true]]]);
});

// ── scroll views ──

function arrangeList(horizontal = false, click = vi.fn()) {
  const cells = Array.from({ length: 10 }, () => buttonOn(box(), click).node);
  const view = new ScrollView(horizontal);
  const window = box(300, 300);
  window.addComponent(view);
  show(window);
  cells.forEach((cell, i) => view.content.put(cell).at(horizontal ? 50 + i * 100 : 0, horizontal ? 0 : -50 - i * 100));
  view.content.setSize(horizontal ? 1000 : 100, horizontal ? 100 : 1000);
  return { view, cells, click };
}

test.each([
  ['a short way taps the cell', 9, 1, 0],
  ['a longer one scrolls and does not', 60, 0, 60],
])('on a list, %s', (_, way, clicks, offset) => {
  const { view, cells, click } = arrangeList();
  drag(cells[0]!, 0, way);
  touches.up(1);
  expect([click.mock.calls.length, Math.round(view.offset)]).toEqual([clicks, offset]);
});

test('a list can be thrown, comes back from beyond its ends, and tells when it rests', () => {
  const { view, cells } = arrangeList();
  const log: string[] = [];
  for (const name of ['scrollbegin', 'scrollend'] as const) view.node.on(name, () => log.push(name));
  playFrames(1 / 60);
  for (let i = 0; i <= 10; i++) {
    if (i) touches.move(1, { x: 0, y: -50 + i * 20 });
    else touches.down(1, cells[0]!.toWorld(0, 0));
    playFrames(1 / 60);
  }
  touches.up(1);
  const letGo = view.offset;
  playFrames(3);
  expect(view.offset).toBeGreaterThan(letGo + 100);
  drag({ x: 0, y: -100 }, 0, -900);
  expect(view.offset).toBeLessThan(0);
  touches.up(1);
  playFrames(2);
  expect([view.offset, log]).toEqual([0, ['scrollbegin', 'scrollend', 'scrollbegin', 'scrollend']]);
});

test.each([0, 0.3])('a list that is sent elsewhere in %f s under a resting finger stays there', (seconds) => {
  const { view, cells } = arrangeList();
  touches.down(1, cells[0]!.toWorld(0, 0));
  playFrames(0.1);
  view.scrollTo(400, seconds);
  playFrames(seconds + 0.02);
  touches.up(1);
  playFrames(1);
  expect(Math.round(view.offset)).toBe(400);
});

test.each(['a button on it', 'the page itself'])('a page comes to rest though %s is tapped while it turns', (what) => {
  const view = new PagesView();
  const window = box(300, 300);
  window.addComponent(view);
  show(window);
  for (let i = 0; i < 2; i++) view.addPage(box(300, 300));
  if (what === 'a button on it') for (const page of view.pages) buttonOn(page);
  view.scrollToPage(1);
  playFrames(0.05);
  touches.down(1, window);
  playFrames(0.1);
  touches.up(1);
  playFrames(1);
  expect(view.content.x).toBe(-300);
});

test('a list in a list: the finger moves the one that lies its way, and only that', () => {
  const outer = arrangeList();
  const inner = arrangeList(true);
  outer.view.content.put(inner.view.node.at(-150, -150));
  drag({ x: 0, y: -150 }, -60, 8);
  touches.move(1, { x: -60, y: 0 });
  expect([inner.view.offset, outer.view.offset]).toEqual([60, 0]);
  touches.up(1);
  drag({ x: 0, y: -150 }, 8, 60);
  expect([inner.view.offset, outer.view.offset]).toEqual([60, 60]);
  expect(inner.click).not.toHaveBeenCalled();
});

test('the part of a list outside its window takes no touches', () => {
  const { cells, click } = arrangeList();
  tap(cells[4]!);
  tap(cells[1]!);
  expect(click).toHaveBeenCalledOnce();
});
