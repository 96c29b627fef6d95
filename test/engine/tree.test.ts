// Nodes: their order, their names, their places on the screen, and layouts.
import { expect, test, vi } from 'vitest';
import { column, grid, pinned, row } from '#engine/layout';
import { Node } from '#engine/node';
import { paintedTexture } from '#engine/painting';
import { Picture } from '#engine/picture';
import { plainPrefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { Sprite } from '#engine/sprite';
import { stage } from '#engine/stage';
import { playFrames, show } from './stage';

const box = (name: string, width = 10, height = 10) => {
  const node = new Node().place({ name });
  node.setSize(width, height);
  return node;
};
const names = (node: Node) => node.children.map((child) => child.name).join('');
/** The order in which PixiJS draws the children. */
const drawn = (node: Node) => node.children.map((child) => node.view.getChildIndex(child.view));

test('higher z is on top, the later one among equals, whatever is done to the node itself', () => {
  const parent = new Sprite();
  parent.add(box('a'), box('b').place({ z: 2 }), box('c'), box('d').place({ z: -1 }));
  expect([names(parent), drawn(parent)]).toEqual(['dacb', [1, 2, 3, 4]]); // at 0, there is the parent's own picture
  parent.clips = true;
  parent.find('a')!.zIndex = 2;
  parent.put(parent.find('d')!);
  parent.picture = new Picture(
    paintedTexture(9, 9, () => {}),
    0,
    [3, 3, 3, 3],
  ); // the new picture lies below the children, too
  parent.find('c')!.add(box('e')); // with a child, the picture needs a container
  expect(names(parent)).toBe('dcba');
  expect(drawn(parent)).toEqual([1, 2, 3, 4]);
  parent.clips = false;
  expect(drawn(parent)).toEqual([1, 2, 3, 4]);
});

test('no line runs through a button that is hardly wider than its two round sides', () => {
  const face = new Picture(
    paintedTexture(30, 9, () => {}),
    0,
    [9, 3, 9, 3],
  );
  const button = new Sprite(face, [18.5, 9]);
  const sides = () => {
    const { leftWidth, rightWidth } = button.view as unknown as Record<'leftWidth' | 'rightWidth', number>;
    return leftWidth + rightWidth;
  };
  expect(sides()).toBe(18.5);
  button.width = 60;
  expect(sides()).toBe(18);
});

test('nodes are found by name, path, place and from far above', () => {
  const tree = new Node().add(box('a'), box('b').add(box('c')));
  expect([tree.find('b/c')?.name, tree.find(0)?.name, tree.findBelow('c')?.name]).toEqual(['c', 'a', 'c']);
  expect([tree.find('c'), tree.find('x/y'), tree.find(7), tree.findBelow('x')]).toEqual(Array(4).fill(undefined));
});

test('points go to the world and back; a node taken over keeps its place on the screen', () => {
  const child = box('child').at(10, 0);
  const parent = show(new Node().at(100, 50, { angle: 90, scale: [2, 1] }).add(child));
  const { x, y } = child.toWorld(0, 0);
  expect([x, y].map(Math.round)).toEqual([100, 70]);
  const back = parent.toLocal({ x, y });
  expect([back.x, back.y].map(Math.round)).toEqual([10, 0]);
  const other = show(new Node().at(-30, 8, { scale: -0.5 }));
  other.adopt(child);
  const now = child.toWorld(0, 0);
  expect([now.x, now.y].map(Math.round)).toEqual([100, 70]);
});

test('layouts keep their order and follow what changes inside', () => {
  const places = (node: Node) => node.children.filter((child) => child.active).map(({ x, y }) => [x, y]);
  const line = show(row(5, [box('a', 20), box('b', 40)]));
  expect([line.width, places(line)]).toEqual([
    65,
    [
      [-22.5, 0],
      [12.5, 0],
    ],
  ]);
  line.find('a')!.width = 30;
  line.put(box('c', 10)).active = false;
  playFrames(1 / 60);
  expect([line.width, places(line)]).toEqual([
    75,
    [
      [-22.5, 0],
      [17.5, 0],
    ],
  ]);

  const inner = grid(2, [4, 6], [box('a'), box('b'), box('c')]);
  const outer = show(column(10, [inner, box('d')]));
  inner.find('a')!.height = 50;
  playFrames(1 / 60); // both layouts are up to date after one frame
  expect([inner.height, outer.height]).toEqual([66, 86]);
});

test('a pinned node follows the edges of its parent, and its own size', () => {
  const [corner, bar] = [
    pinned(box('corner', 20, 20), { right: 5, top: 5 }),
    pinned(box('bar'), { left: 10, right: 10 }),
  ];
  const parent = show(box('parent', 100, 100).add(corner, bar));
  expect([corner.x, corner.y, bar.width]).toEqual([35, 35, 80]);
  parent.width = 200;
  corner.width = 40;
  expect([corner.x, bar.width]).toEqual([75, 180]);
});

test('scenes change as a whole; the canvas fills the window, and what lasts stays on top', async () => {
  const scene = (name: string) => async () => ({ default: plainPrefab(() => box(name).add(box('content'))) });
  let arriveLate = () => {};
  const late = new Promise<void>((resolve) => (arriveLate = resolve));
  resources.mount({
    '/src/scenes/hall/resources/scenes/Hall.ts': scene('x'),
    '/src/scenes/table/resources/scenes/Game.ts': scene('y'),
    '/resources/scenes/Slow.ts': () => late.then(scene('z')),
  });
  const kept = stage.lasting.put(box('kept'));
  const launched = vi.fn((node: Node) => expect(node.find('Canvas')?.live).toBe(true));
  const slow = stage.show('Slow');
  expect(await stage.show('Hall', launched)).toBe(true);
  arriveLate();
  expect([await slow, stage.sceneName]).toEqual([true, 'Hall']);
  const hall = stage.scene!;
  stage.resize(1280, 320);
  expect([hall.find('Canvas')?.width, stage.sideMargin]).toEqual([2560, 712]);
  expect(stage.fromPage(640, 160)).toEqual({ x: 568, y: 320 });
  stage.resize(1136, 640);
  await stage.show('Game');
  expect([hall.isValid, kept.live, launched.mock.calls.length]).toEqual([false, true, 1]);
  expect(stage.world.children.map((node) => node.name)).toEqual(['Game', 'lasting']);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect([await stage.show('Nowhere'), stage.sceneName]).toEqual([false, 'Game']);
});
