// Pop-ups open once, when something asks for them, and leave nothing behind. If anything fails, the player can go on.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { notices } from '#core/base/notices';
import { Toast } from '#core/base/Toast';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ResLoadLayer } from '#core/popups/ResLoadLayer';
import { ResourceLoadUtil } from '#core/popups/ResourceLoadUtil';
import { TipsLayer } from '#core/popups/TipsLayer';
import { ViewConstantVals, viewAt } from '#core/popups/ViewConstantVals';
import { to } from '#core/popups/ways';
import { Button } from '#engine/button';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { tap } from './engine/stage';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const opened = vi.fn();
const pressed = vi.fn();
const menu = vi.fn();

class Board extends Component {
  override onLoad() {
    this.node.setSize(400, 400);
    this.node.on('touchend', pressed);
  }
  startFinish() {
    opened(dataOf(this));
  }
}

const board = { name: 'board', path: 'test/board' };
const broken = { name: 'broken', path: 'test/broken' };

let content: Node;

beforeAll(() => {
  holdOutside();
  resources.mount({
    '/resources/test/board.ts': async () => ({ default: prefab(Board, () => ({ node: new Node() })) }),
    '/resources/test/broken.ts': async () => ({ default: undefined }),
  });
  bus.on(ConstantVals.HIDE_GAME_MENUNODE, menu);
});

beforeEach(async () => {
  content = await openScene('Game');
  opened.mockClear();
  pressed.mockClear();
  menu.mockClear();
});

/** A button below the pop-ups. */
function below() {
  const node = new Node();
  node.setSize(200, 200);
  const button = node.addComponent(new Button(vi.fn()));
  content.parent!.put(node).zIndex = -1;
  return button;
}

const nothingLeft = () => {
  expect(content.children).toHaveLength(0);
  expect(PopLayerManager._toastMap.size).toBe(0);
  expect(menu.mock.lastCall).toEqual([true]);
  const button = below();
  tap(button);
  expect(button.onClick).toHaveBeenCalledOnce();
};

test('a view is there once, gets its data, and goes with its backdrop', async () => {
  const button = below();
  const holder = PopLayerManager.popView(board, 'news');
  expect(menu.mock.lastCall).toEqual([false]);
  expect(PopLayerManager.popView(board)).toBeUndefined();
  expect([PopLayerManager.isPopLayerExists(board), PopLayerManager.getPopView(board)]).toEqual([true, undefined]);

  await playScene(0.2);
  expect(opened.mock.calls).toEqual([['news']]);
  expect(PopLayerManager.getPopView(board)?.parent).toBe(holder);
  tap(button);
  expect([pressed.mock.calls.length, vi.mocked(button.onClick!).mock.calls.length]).toEqual([1, 0]);

  const closed = vi.fn();
  PopLayerManager.closeView(board, closed);
  expect(PopLayerManager.isPopLayerExists(board)).toBe(false); // the view can be opened again while it fades away
  tap(content); // a second tap on the view reaches neither its buttons nor what lies beneath
  expect([pressed.mock.calls.length, vi.mocked(button.onClick!).mock.calls.length]).toEqual([1, 0]);
  await playScene(0.15);
  expect([menu.mock.lastCall, closed.mock.calls.length]).toEqual([[true], 0]);
  await playScene(0.1);
  expect(closed).toHaveBeenCalledOnce();
  nothingLeft();
});

test('closed at once, a view is gone before anything follows', async () => {
  PopLayerManager.popView(board);
  await playScene();
  PopLayerManager.closeView(board, () => expect(content.children).toHaveLength(0), true);
  nothingLeft();
});

test('closing a view that is still loading cancels it', async () => {
  PopLayerManager.popView(board);
  PopLayerManager.closeView(board);
  await playScene(1);
  expect(opened).not.toHaveBeenCalled();
  nothingLeft();
});

test('if a view cannot be loaded, the player is told and may load the page anew; nothing stays on the screen', async () => {
  PopLayerManager.popView(broken);
  await playScene(1);
  expect(stage.scene!.getBelow(ResLoadLayer)?.p_loadEndNode.active).toBe(true);
  await playScene(2);
  expect(stage.scene!.getBelow(ResLoadLayer)).toBeUndefined();
  nothingLeft();
});

test('a view that nobody has made yet stays quiet', async () => {
  expect(PopLayerManager.popView(viewAt('test/missing'))).toBeUndefined();
  await playScene(0.2);
  expect([content.children, PopLayerManager._toastMap.size]).toEqual([[], 0]);
});

test('a view comes with its data, and without them not at all', async () => {
  PopLayerManager.popView(board, Promise.resolve('answer'));
  await playScene(0.2);
  PopLayerManager.closeView(board, null, true);
  PopLayerManager.popView(board, Promise.resolve(null));
  await playScene(0.2);
  expect(opened.mock.calls).toEqual([['answer']]);
  nothingLeft();
});

test('a view that says what it takes cannot be opened with anything else', () => {
  const sign = viewAt<{ readonly icon: string }>('test/sign');
  const open = () => {
    PopLayerManager.popView(sign, { icon: 'fish' });
    PopLayerManager.popView(sign, Promise.resolve({ icon: 'fish' }));
    // @ts-expect-error: the view needs an icon
    PopLayerManager.popView(sign);
    // @ts-expect-error: 5 is no icon
    PopLayerManager.popView(sign, { icon: 5 });
    // @ts-expect-error: `to` is for views without data
    to(sign);
  };
  expect(open).toBeTypeOf('function'); // the test is in the types above
});

test('code that waits for a view to close goes on, however the view has ended', async () => {
  const ended: string[] = [];
  const wait = (how: string, view = board) => void PopLayerManager.gone(view).then(() => ended.push(how));
  wait('never opened');
  PopLayerManager.popView(board, Promise.resolve(null));
  wait('refused');
  PopLayerManager.popView(broken);
  wait('broken', broken);
  await playScene(0.2);
  expect(ended).toEqual(['never opened', 'refused', 'broken']);
  PopLayerManager.popView(board);
  wait('closed');
  await playScene(0.2);
  expect(ended).toHaveLength(3);
  PopLayerManager.closeView(board);
  await playScene(0.3);
  PopLayerManager.popView(board);
  wait('left with its scene');
  await openScene('Hall');
  await playScene(0.1);
  expect(ended.slice(3)).toEqual(['closed', 'left with its scene']);
});

test('a view whose backdrop cannot be loaded does not open, and nothing stays on the screen', async () => {
  const load = resources.load.bind(resources);
  vi.spyOn(resources, 'load').mockImplementation(((path: string) =>
    path === 'common/greyBGPrefab' ? Promise.resolve(null) : load(path)) as typeof load);
  PopLayerManager.popView(board);
  await playScene(2);
  nothingLeft();
});

test('message boxes stand above each other and close one by one', async () => {
  const steps: string[] = [];
  const boxes = () => content.children.length;
  tellPlayer('first', () => steps.push(`first, ${boxes()} left`));
  askPlayer('second', ['Fire', () => steps.push('yes')], ['Hold', () => steps.push(`no, ${boxes()} left`)]);
  await playScene(0.3);
  const buttons = (name: string) =>
    content.children.map((holder) => holder.children[0]!.find('TipsLayer_1')!.find(name)!);

  tap(buttons('btnCancel')[1]!); // the answer "no" runs before the box has closed
  tap(buttons('btnSure')[0]!); // the answer "yes" runs after it has closed
  expect(steps).toEqual(['no, 2 left', 'first, 0 left']);
  nothingLeft();
});

test('the same words are told once, unless something follows from them', async () => {
  const { TipsLayer_1 } = ViewConstantVals;
  for (const [then, boxes] of [
    [undefined, 2],
    [() => {}, 3],
    [undefined, 2],
  ] as const) {
    for (const words of ['too late', 'refused', 'too late']) tellPlayer(words, words === 'refused' ? undefined : then);
    await playScene(0.3);
    expect(content.children).toHaveLength(boxes);
    PopLayerManager.closeView(TipsLayer_1, null, true);
  }
  nothingLeft();
});

test('a box closes by its tag alone, and every box by its name', async () => {
  const { TipsLayer_1 } = ViewConstantVals;
  PopLayerManager.popView(TipsLayer_1, ['tagged'], null, undefined, 'listener');
  tellPlayer('plain');
  await playScene(0.3);
  PopLayerManager.closeView(TipsLayer_1, null, true, 'listener');
  expect(content.children).toHaveLength(1);
  PopLayerManager.closeView(TipsLayer_1, null, true);
  nothingLeft();
});

test('the notice stays while anybody waits, tells the oldest reason, and gives up in the end', async () => {
  const words = () => content.find('toastNode')?.getBelow(Toast)?.contentLabel.text;
  PopLayerManager.popToast('waiting');
  PopLayerManager.popToast('copied', 'copy', 'done');
  await playScene(0.4);
  expect(words()).toBeUndefined();
  await playScene(0.3);
  expect(words()).toBe('waiting');
  PopLayerManager.closeToast();
  expect(words()).toBe('copied');
  PopLayerManager.closeToast('never asked');
  expect(PopLayerManager.checkMask('copy')).toBe(true);
  await playScene(32);
  menu(true);
  nothingLeft();
});

test('a short word that is said while the page is hidden is read when it is back', async () => {
  notices.sayBriefly('no answer', 'fail');
  await playScene();
  frame.step(60); // the first frame counts the whole time
  const isRead = () => !!content.find('toastNode')?.getBelow(Toast);
  await playScene(1.4);
  expect(isRead()).toBe(true);
  await playScene(0.3);
  expect(isRead()).toBe(false);
});

test('a short word that is said again while it is there is read again', async () => {
  notices.sayBriefly('copied', 'done');
  await playScene(1.3);
  notices.sayBriefly('copied', 'done');
  await playScene(1.3);
  expect(content.find('toastNode')?.getBelow(Toast)).toBeTruthy();
  await playScene(0.4);
  expect(content.find('toastNode')).toBeUndefined();
});

test('a large view comes without a backdrop once it is there, unless the player has given up', async () => {
  const waits = () => stage.scene!.getBelow(ResLoadLayer);
  void PopLayerManager.popBagView(board, 'bag');
  expect(waits()?.p_loadNode.active).toBe(true);
  await playScene();
  expect([waits(), content.children.map(({ name }) => name), dataOf(content.getBelow(Board)!)]).toEqual([
    undefined,
    ['board'],
    'bag',
  ]);

  void PopLayerManager.popBagView(board);
  waits()!.cancelClick();
  await playScene();
  expect(content.children).toHaveLength(1);

  void PopLayerManager.popBagView(broken);
  await playScene();
  expect([waits()?.p_loadNode.active, waits()?.p_loadEndNode.active]).toEqual([false, true]);
  await playScene(2.1);
  expect(waits()).toBeUndefined();
  ResourceLoadUtil.openResLoadLayer();
  await playScene(30.9);
  expect(waits()?.p_loadEndNode.active).toBe(false);
  await playScene(2.2);
  expect(waits()).toBeUndefined();
});

test('a cover keeps touches from the scene until an answer has come, and not for long', async () => {
  const button = below();
  const reaches = () => {
    tap(button);
    return vi.mocked(button.onClick!).mock.calls.length;
  };
  ResourceLoadUtil.openLoadLayer();
  expect(reaches()).toBe(0);
  ResourceLoadUtil.closeLoadLayer();
  expect(reaches()).toBe(1);
  ResourceLoadUtil.openLoadLayer();
  await playScene(9.9);
  expect(reaches()).toBe(1);
  await playScene(0.2);
  expect(reaches()).toBe(2);
});

test('a box above all pop-ups shows marked texts, and closes by its buttons or by itself', async () => {
  const [sure, cancel] = [vi.fn(), vi.fn()];
  const box = () => stage.scene!.getBelow(TipsLayer);
  ResourceLoadUtil.openTips({
    richStr: 'a <color=#ff0000>red</color> word',
    sureCallBack: sure,
    cancelCallBack: cancel,
  });
  expect(box()!.richtext_Content.text).toContain('red');
  tap(box()!.btnCancel);
  expect([box(), cancel.mock.calls.length]).toEqual([undefined, 1]);

  ResourceLoadUtil.openTips({ content: 'soon gone', sureCallBack: sure, closeTime: 3 });
  expect([box()!.label_content.text, box()!.btnCancel.active]).toEqual(['soon gone', false]);
  await playScene(3.3);
  expect([box(), sure.mock.calls.length]).toEqual([undefined, 0]);
  expect(stage.scene!.isValid).toBe(true);
});
