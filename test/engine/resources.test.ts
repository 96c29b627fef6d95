// Loading by path, and prefabs, which must give their components all nodes.
import { expect, test, vi } from 'vitest';
import { Component } from '#engine/component';
import { Node } from '#engine/node';
import { addPictures, expect as expectPicture, NO_PICTURE, Picture, pictureAt, picturesArrived } from '#engine/picture';
import { prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { Sprite } from '#engine/sprite';
import { errors, playFrames } from './stage';

class Shop extends Component {
  readonly list!: Node;
  readonly cells!: readonly Node[];
  price = 0;
  buy() {}
}

test('a path with or without its decoration is the same resource, loaded once', async () => {
  const load = vi.fn(async () => ({ default: { words: 1 } }));
  resources.mount({ '/resources/common/table.json': load });
  const both = await Promise.all(['/common/table', 'common/table.json'].map((path) => resources.load(path)));
  expect(both[0]).toBe(both[1]);
  expect([resources.cached('./common/table'), load.mock.calls.length, resources.busy]).toEqual([both[0], 1, false]);
});

test('two files that would hide each other are refused, and both are named', () => {
  const load = async () => ({ default: 1 });
  const files = ['/src/mail/resources/hall/page.ts', '/src/diary/resources/hall/page.ts'];
  expect(() => resources.mount(Object.fromEntries(files.map((file) => [file, load])))).toThrow(
    `${files[0]} and ${files[1]} both answer for the path hall/page`,
  );
});

test('a missing resource gives null and one warning; one that gets lost is asked for twice, and can be tried again', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect([await resources.load('no/table'), await resources.load('/no/table')]).toEqual([null, null]);
  expect([new Sprite('no/picture').picture, pictureAt('no/picture')]).toEqual([NO_PICTURE, NO_PICTURE]);
  expect(warn).toHaveBeenCalledTimes(2);

  const offline = new Error('offline');
  const lost = vi.fn(async () => ({ default: 6 })).mockRejectedValueOnce(offline);
  const flaky = vi
    .fn(async () => ({ default: 7 }))
    .mockRejectedValueOnce(offline)
    .mockRejectedValueOnce(offline);
  resources.mount({ '/resources/lost.ts': lost, '/resources/flaky.ts': flaky });
  expect(await resources.load('lost')).toBe(6);
  const told = vi.fn();
  await resources.loadAll(['flaky', 'no/table'], told);
  expect([await resources.load('flaky'), told.mock.calls.length, errors.splice(0).length]).toEqual([7, 2, 2]);
});

test('one file answers for a whole family of paths, except for those that have a file of their own', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const make = vi.fn((room: string, type: string) => (type === '9' ? undefined : `${type} of ${room}`));
  resources.mount({
    '/resources/zoo/room[room]/fish[type].ts': async () => ({ default: make }),
    '/resources/zoo/room3/fish17.ts': async () => ({ default: 'king' }),
  });
  const paths = ['zoo/room1/fish5', '/zoo/room3/fish5_r3', 'zoo/room3/fish17', 'zoo/room1/fish9', 'zoo/room1/ant'];
  const found = await Promise.all([...paths, paths[0]!].map((path) => resources.load(path)));
  expect(found).toEqual(['5 of 1', '5_r3 of 3', 'king', null, null, '5 of 1']);
  expect([make.mock.calls.length, resources.has(paths[1]!), warn.mock.calls.length]).toEqual([3, true, 2]);
});

test('pictures are found by pattern and painted once', () => {
  const paint = vi.fn((_name: string, _size: string) => new Picture(NO_PICTURE.texture));
  addPictures({ 'common/word-*/*': paint });
  expect(pictureAt('/common/word-gz/3.png')).toBe(pictureAt('common/word-gz/3'));
  expect(paint.mock.calls).toEqual([['gz', '3']]);
});

test('a prefab binds its nodes before it loads, names them, and makes new ones each time', () => {
  const create = prefab(Shop, () => ({
    node: new Node(),
    list: new Node(),
    cells: [new Node(), new Node().place({ name: 'own' })],
    price: 5,
  }));
  const shop = create();
  expect([shop.price, shop.list.name, ...shop.cells.map((cell) => cell.name)]).toEqual([5, 'list', 'cells0', 'own']);
  expect(create().node).not.toBe(shop.node);
});

test('the compiler refuses a prefab that lacks a node, and lets methods and own fields be', () => {
  const node = new Node();
  prefab(Shop, () => ({ node, list: node, cells: [] }));
  // @ts-expect-error the list is missing
  prefab(Shop, () => ({ node, cells: [] }));
  // @ts-expect-error a price is a number
  prefab(Shop, () => ({ node, list: node, cells: [], price: '5' }));
});

test('nobody waits for a picture that cannot be loaded', async () => {
  let come = () => {};
  expectPicture(new Promise<void>((done) => (come = done)));
  const went = vi.fn();
  const waiting = picturesArrived().then(went);
  playFrames(7);
  await Promise.resolve();
  expect(went).not.toHaveBeenCalled();
  playFrames(2);
  await waiting;
  come();
});

test('a picture that could not be had is asked for again when it is wanted next', async () => {
  const load = vi.fn().mockRejectedValueOnce(new Error('offline'));
  vi.resetModules();
  vi.doMock('#engine/platform', async (original) => ({ ...(await original<object>()), inBrowser: true }));
  vi.doMock('pixi.js', async (original) => {
    const pixi = await original<{ Texture: { WHITE: object } }>();
    load.mockResolvedValue(pixi.Texture.WHITE);
    return { ...pixi, Assets: { setPreferences: () => {}, load } };
  });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const pictures = await import('#engine/picture');
  pictures.addPictures({ 'sea/fish': () => pictures.pictureFrom('fish.webp', 8, 8) });
  const wanted = async () => {
    const { texture } = pictures.pictureAt('sea/fish');
    await pictures.picturesArrived();
    return texture.source !== pictures.NO_PICTURE.texture.source;
  };
  expect([await wanted(), await wanted(), await wanted(), load.mock.calls.length]).toEqual([false, true, true, 2]);
  vi.doUnmock('pixi.js');
  vi.doUnmock('#engine/platform');
});
