// Pop-ups come when they are asked for, once, and leave nothing behind; whatever fails, the player can go on.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Toast } from '../src/commonpopview/Toast';
import { ask, tell } from '../src/commonpopview/tips';
import { Button } from '../src/engine/button';
import { Component } from '../src/engine/component';
import { bus } from '../src/engine/events';
import { Node } from '../src/engine/node';
import { prefab } from '../src/engine/prefab';
import { resources } from '../src/engine/resources';
import { PopLayerManger } from '../src/manager/PopLayerManger';
import { ConstantVals } from '../src/util/ConstantVals';
import { dataOf } from '../src/util/PopDataLayer';
import { ViewConstantVals } from '../src/util/ViewConstantVals';
import { tap } from './engine/stage';
import { holdOutside } from './outside';
import { after, openScene } from './scene';

const opened = vi.fn();
const menu = vi.fn();

class Board extends Component {
  startFinish() {
    opened(dataOf(this));
  }
}

const board = { name: 'board', path: 'test/board' };
const missing = { name: 'missing', path: 'test/missing' };

let content: Node;

beforeAll(() => {
  holdOutside();
  resources.mount({
    '/resources/test/board.ts': async () => ({ default: prefab(Board, () => ({ node: new Node() })) }),
  });
  bus.on(ConstantVals.HIDE_GAME_MENUNODE, menu);
});

beforeEach(async () => {
  content = await openScene('Game');
  opened.mockClear();
  menu.mockClear();
});

/** Something below the pop-ups that wants to be tapped. */
function below() {
  const node = new Node();
  node.setSize(200, 200);
  const button = node.addComponent(new Button(vi.fn()));
  content.parent!.put(node).zIndex = -1;
  return button;
}

const nothingLeft = () => {
  expect(content.children).toHaveLength(0);
  expect(PopLayerManger._toastMap.size).toBe(0);
  expect(menu.mock.lastCall).toEqual([true]);
  const button = below();
  tap(button);
  expect(button.onClick).toHaveBeenCalledOnce();
};

test('a view is there once, gets its data, and goes with its backdrop', async () => {
  const button = below();
  const holder = PopLayerManger.popView(board, 'news');
  expect(menu.mock.lastCall).toEqual([false]);
  expect(PopLayerManger.popView(board)).toBeUndefined();
  expect([PopLayerManger.isPopLayerExists(board), PopLayerManger.getPopView(board)]).toEqual([true, undefined]);

  await after(0.2);
  expect(opened.mock.calls).toEqual([['news']]);
  expect(PopLayerManger.getPopView(board)?.parent).toBe(holder);
  tap(button);
  expect(button.onClick).not.toHaveBeenCalled();

  const closed = vi.fn();
  PopLayerManger.closeView(board, closed);
  expect(PopLayerManger.isPopLayerExists(board)).toBe(false); // it may be opened anew while it fades
  await after(0.15);
  expect([menu.mock.lastCall, closed.mock.calls.length]).toEqual([[true], 0]);
  await after(0.1);
  expect(closed).toHaveBeenCalledOnce();
  nothingLeft();
});

test('closed at once, a view is gone before anything follows', async () => {
  PopLayerManger.popView(board);
  await after();
  PopLayerManger.closeView(board, () => expect(content.children).toHaveLength(0), true);
  nothingLeft();
});

test('closing a view that is still loading cancels it', async () => {
  PopLayerManger.popView(board);
  PopLayerManger.closeView(board);
  await after(1);
  expect(opened).not.toHaveBeenCalled();
  nothingLeft();
});

test('a view that cannot be had says so and leaves nothing behind', async () => {
  PopLayerManger.popView(missing);
  await after(1);
  expect(content.find('toastNode')?.getBelow(Toast)?.contentLabel.text).toBe('资源加载失败，请重新加载');
  await after(1);
  nothingLeft();
});

test('without a backdrop there is no view, but a way on', async () => {
  const load = resources.load.bind(resources);
  vi.spyOn(resources, 'load').mockImplementation(((path: string) =>
    path === 'common/greyBGPrefab' ? Promise.resolve(null) : load(path)) as typeof load);
  PopLayerManger.popView(board);
  await after(2);
  nothingLeft();
});

test('message boxes stand above each other and close one by one', async () => {
  const steps: string[] = [];
  const boxes = () => content.children.length;
  tell('first', () => steps.push(`first, ${boxes()} left`));
  ask(
    'second',
    () => steps.push('yes'),
    () => steps.push(`no, ${boxes()} left`),
  );
  await after(0.3);
  const buttons = (name: string) =>
    content.children.map((holder) => holder.children[0]!.find('TipsLayer_1')!.find(name)!);

  tap(buttons('btnCancel')[1]!); // runs before its box has gone
  tap(buttons('btnSure')[0]!); // runs after it
  expect(steps).toEqual(['no, 2 left', 'first, 0 left']);
  nothingLeft();
});

test('a box closes by its tag alone, and every box by its name', async () => {
  const { TipsLayer_1 } = ViewConstantVals;
  PopLayerManger.popView(TipsLayer_1, ['tagged'], null, undefined, 'listener');
  tell('plain');
  await after(0.3);
  PopLayerManger.closeView(TipsLayer_1, null, true, 'listener');
  expect(content.children).toHaveLength(1);
  PopLayerManger.closeView(TipsLayer_1, null, true);
  nothingLeft();
});

test('the notice stays while anybody waits, tells the oldest reason, and gives up in the end', async () => {
  const words = () => content.find('toastNode')?.getBelow(Toast)?.contentLabel.text;
  PopLayerManger.popToast('waiting');
  PopLayerManger.popToast('copied', 'copy', 'done');
  await after(0.4);
  expect(words()).toBeUndefined();
  await after(0.3);
  expect(words()).toBe('waiting');
  PopLayerManger.closeToast();
  expect(words()).toBe('copied');
  PopLayerManger.closeToast('never asked');
  expect(PopLayerManger.checkMask('copy')).toBe(true);
  await after(32);
  menu(true);
  nothingLeft();
});
