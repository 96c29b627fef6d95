// Long lists and paged views: a few cells show all rows, each in its place and only once.
import { beforeEach, expect, test, vi } from 'vitest';
import { Component } from '#engine/component';
import { frame } from '#engine/frame';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { stage } from '#engine/stage';
import { touches } from '#engine/touch';
import { group } from '#ui/basics';
import { list } from '#ui/lists/ListViewCtrl';
import { animatedList } from '#ui/lists/ListViewCtrlAnim';
import { wideList } from '#ui/lists/ListViewCtrlHorizontal';
import { pages } from '#ui/lists/PageView';
import { numberedLines } from '#ui/numberedLines';

class Row extends Component {
  itemID = 0;
  words = '';
  readonly initFinish = vi.fn();
  updateItem(slot: number, row: number, names: readonly string[]) {
    this.words = names[row] ?? `nothing in ${slot}`;
  }
}
const RowPrefab = prefab(Row, (it) => ({ node: group([40, 40]), initFinish: it.initFinish }));

const names = (count: number) => Array.from({ length: count }, (_, i) => `row ${i}`);
const data = (count: number) => ({ totalCount: count, refreshData: names(count) });

/** Four rows of 40, with gaps of 10, fit into the window, so the list makes five or six cells. */
const layout = { size: [200, 200], itemHeight: 40, spacing: 10 } as const;

type View = ReturnType<typeof list<Row>> | ReturnType<typeof wideList<Row>>;

/** The rows that can be seen, from the upper or left edge on. */
function seen({ items, offset, horizontal }: View) {
  const startOf = ({ x, y }: Node) => (horizontal ? x : -y) - 20 - offset;
  return items
    .filter(({ node }) => node.active && startOf(node) > -40 && startOf(node) < 200)
    .sort((a, b) => startOf(a.node) - startOf(b.node))
    .map(({ words, node }) => `${words} at ${startOf(node)}`);
}

const expected = (count: number, offset: number) =>
  names(count)
    .map((name, row) => ({ name, start: row * 50 + 10 - offset }))
    .filter(({ start }) => start > -40 && start < 200)
    .map(({ name, start }) => `${name} at ${start}`);

const rowsOf = (view: View) => view.items.map(({ itemID, node }) => (node.active ? itemID : `${itemID} hidden`));

beforeEach(() => stage.world.clear());

test('a list tells how much of it is hidden, and where one is; a short one has nothing to tell', () => {
  const view = stage.world.put(list(RowPrefab, layout));
  const look = (rows: number, bottom = false) => {
    view.reloadData({ ...data(rows), bottom });
    frame.step(0);
    const { active, height, y } = view.node.findBelow('scrollMark')!;
    return active && [Math.round(height), Math.round(y + height / 2), Math.round(y - height / 2)];
  };
  expect([look(3), look(8), look(8, true)]).toEqual([false, [95, -2, -97], [95, -103, -198]]);
});

test('a finger that goes through a long list and back sees each row once and in place', () => {
  const view = stage.world.put(list(RowPrefab, layout));
  view.reloadData(data(60));
  const drag = (way: number) => {
    touches.down(1, { x: 0, y: way > 0 ? -190 : -10 });
    for (let i = 1; i <= 10; i++) {
      touches.move(1, { x: 0, y: (way > 0 ? -190 : -10) + way * i });
      frame.step(0);
      expect(seen(view)).toEqual(expected(60, view.offset));
    }
    touches.up(1);
    view.stopScrolling();
  };
  while (view.offset < view.longest) drag(17);
  expect(view.items.map((row) => row.words)).toContain('row 59');
  while (view.offset > 0) drag(-17);
  expect(view.items).toHaveLength(5);
});

test.each([
  ['is filled from the start', 60, {}, 0],
  ['starts with a row', 60, { index: 20 }, 1000],
  ['starts with a row near the end', 60, { index: 58 }, 2810],
  ['starts at the end', 60, { bottom: true }, 2810],
  ['stays at the start when all rows fit', 3, { index: 2 }, 0],
  ['is empty', 0, { bottom: true }, 0],
])('a list that %s shows that part of it, and the rest when it is scrolled', (_, count, args, offset) => {
  for (const make of [() => list(RowPrefab, layout), () => wideList(RowPrefab, { ...layout, itemWidget: 40 })]) {
    const view: View = stage.world.put(make() as View);
    for (let i = 0; i < 10; i++) frame.step(0.02);
    view.reloadData({ ...data(count), ...args });
    expect(view.offset).toBe(offset);
    for (const to of [offset, 0, view.longest, offset]) {
      view.scrollTo(to);
      frame.step(0.02);
      expect(seen(view)).toEqual(expected(count, to));
    }
  }
});

test('rows that come and go are drawn in place', () => {
  const view = stage.world.put(list(RowPrefab, { ...layout, spawnCount: 6 }));
  expect(rowsOf(view)).toEqual([0, 1, 2, 3, 4, 5].map((row) => `${row} hidden`));
  view.updateData(data(3));
  expect(seen(view)).toEqual(expected(3, 0));
  expect(rowsOf(view)).toEqual([0, 1, 2, '3 hidden', '4 hidden', '5 hidden']);
  expect(view.getItemByIndex(4)!.words).toBe('nothing in 4');

  view.reloadData({ ...data(20), bottom: true });
  view.updateData(data(12));
  for (let i = 0; i < 60; i++) frame.step(1 / 60);
  expect(view.offset).toBe(12 * 50 + 10 - 200);
  expect(seen(view)).toEqual(expected(12, view.offset));
});

test('a list can be filled before it is shown', () => {
  const screen = new Node();
  const view = screen.put(list(RowPrefab, layout));
  view.reloadData({ ...data(60), index: 30 });
  stage.world.put(screen);
  expect(seen(view)).toEqual(expected(60, 1500));
});

test('an owner can take over the cells to move them', () => {
  const view = stage.world.put(animatedList(RowPrefab, layout));
  view.reloadData(data(60));
  view.stopUpdate = true;
  view.updateData({ refreshData: names(60).map((name) => `new ${name}`), animIndex: 2 });
  expect(view.items.map((row) => row.words)).toEqual(['new row 0', 'new row 1', 'row 2', 'new row 3', 'new row 4']);

  view.offset = 1000;
  frame.step(0.02);
  expect(rowsOf(view)).toEqual([0, 1, 2, 3, 4]);
  view.stopUpdate = false;
  frame.step(0.02);
  expect(seen(view)).toHaveLength(4);
});

test('a wide list makes its cells one by one and tells them when all are there', () => {
  const view = stage.world.put(wideList(RowPrefab, { ...layout, itemWidget: 40 }));
  view.reloadData(data(60));
  const counts = Array.from({ length: 7 }, () => {
    frame.step(0.017);
    return [view.items.length, view.items[0]!.initFinish.mock.calls.length];
  });
  expect(counts).toEqual([
    [1, 0],
    [2, 0],
    [3, 0],
    [4, 0],
    [5, 0],
    [5, 1],
    [5, 1],
  ]);
  expect(seen(view)).toEqual(expected(60, 0));
});

class Sheet extends Component {
  words = '';
  loaded = false;
  override onLoad() {
    this.loaded = true;
  }
  refreshItem(index: number, names: readonly string[]) {
    this.words = this.loaded ? names[index]! : 'not loaded';
  }
}
const SheetPrefab = prefab(Sheet, () => ({ node: group([200, 100]) }));

test('a paged view keeps its pages, its dots and its arrows in step', () => {
  const view = pages(SheetPrefab, { size: [200, 100] });
  view.refreshPage({ count: 2, data: names(2) });
  stage.world.put(view);
  const dots = () => view.node.find('indicator')!.children.map(({ x }) => x);
  const arrows = () => [view.leftBtn.node.active, view.rightBtn.node.active];
  const [first, second] = view.itemList;

  expect([dots(), arrows()]).toEqual([
    [-25, -5],
    [false, true],
  ]);
  view.refreshPage({ count: 4, data: names(4) });
  expect(view.itemList.map((page) => page.words)).toEqual(names(4));
  expect(view.itemList.slice(0, 2)).toEqual([first, second]);
  expect(dots()).toEqual([-45, -25, -5, 15]);

  for (let i = 0; i < 3; i++) view.rightBtnListener();
  expect([view.pageView.current, arrows()]).toEqual([3, [true, false]]);
  view.refreshPage({ count: 1, data: names(1), hideIndicator: true });
  expect([view.pageView.current, dots(), arrows()]).toEqual([0, [], [false, false]]);
  view.refreshPage({ count: 0, data: [] });
  expect([view.itemList, arrows()]).toEqual([[], [false, false]]);
});

test('a long rule takes its room from the short ones, so that all are seen at once', () => {
  const rules = numberedLines([660, 340]);
  rules.show(['short', 'long '.repeat(50), 'short', 'short']);
  const heights = rules.scroller.content.children[0]!.children.map(({ height }) => height);
  const all = heights.reduce((sum, height) => sum + height + 6, -6);
  expect(all).toBeGreaterThan(330);
  expect(all).toBeLessThanOrEqual(340);
});
