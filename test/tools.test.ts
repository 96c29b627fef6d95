// Hints beside what was touched, offers that follow an event, pictures from the web, and loading ahead.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { freeWork } from '#core/base/preloading';
import { getJsonByFileName } from '#core/base/tables';
import { loadUrlTexture } from '#core/base/webPictures';
import { HttpUtil } from '#core/line/HttpUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { receiveData } from '#core/player/incoming';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { addTips, showBoxContent, showWordTips } from '#core/popups/hints';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Node } from '#engine/node';
import { NO_PICTURE } from '#engine/picture';
import { resources } from '#engine/resources';
import { Sprite } from '#engine/sprite';
import { jumpFromLock } from '#features/cannons/unlock/offers';
import { showBagGiftShop } from '#features/exchange/giftShop/openGiftShop';
import { createShake } from '#spare/createShake';
import { playFrames, show, tap } from './engine/stage';
import { called, clock, holdOutside, settle, webAnswer } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

let content: Node;

beforeAll(() => {
  holdOutside();
  HttpUtil.init();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
});

beforeEach(async () => {
  content = await openScene();
});

const thing = (x: number) => {
  const node = content.put(new Node()).at(x, 0);
  node.setSize(40, 40);
  return node;
};

test.each([
  ['an item', (node: Node) => addTips(node, 100001)],
  ['a few words', (node: Node) => showWordTips(node, 'words')],
])('a hint of %s stands towards the middle; the next touch closes it and does what it was meant for', (_, explain) => {
  for (const x of [-400, 400]) {
    const node = thing(x);
    showWordTips(node, 'before');
    explain(node);
    tap(node);
    const hints = content.children.filter((child) => child.zIndex === 12);
    expect(hints.map((hint) => hint.x)).toEqual([x > 0 ? x + 20 - 230 : x - 20 + 230]);

    const below = thing(0);
    const heard = vi.fn();
    below.on('touchstart', heard);
    tap(below);
    expect([heard.mock.calls.length, hints[0]!.isValid]).toEqual([1, false]);
    below.destroy();
    node.destroy();
  }
});

test('a second tap on what has opened a hint closes it', () => {
  const node = thing(0);
  showWordTips(node, 'words');
  const isOpen = () => {
    tap(node);
    return !!content.find('hint');
  };
  expect([isOpen(), isOpen(), isOpen()]).toEqual([true, false, true]);
});

test('the words of a tip fade away by themselves', () => {
  const box = thing(0);
  showBoxContent(box, { awards: '100001,500;100002,3' });
  tap(box);
  playFrames(3.9);
  expect(content.children).toHaveLength(2);
  playFrames(0.3);
  expect(content.children).toHaveLength(1);
});

test('a node shakes around its place, one shake at a time', () => {
  const node = show(new Node().at(5, 7));
  const done = vi.fn();
  createShake(node, 2, 100, done);
  createShake(node, 9, 100, done);
  playFrames(0.016 * 6, 0.008);
  playFrames(0.016);
  expect([Math.round(node.x), Math.round(node.y), done.mock.calls.length]).toEqual([5, 7, 1]);
});

test('the offer suits the cannon that was unlocked', async () => {
  const open = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  vi.spyOn(room, 'checkInGame').mockReturnValue(true);
  const offers = async (multiple: number) => {
    open.mockClear();
    jumpFromLock(multiple);
    for (let tables = 0; tables < 2; tables++) {
      await settle();
      const call = called('loadConf');
      const name = new URL(call.url).searchParams.get('name');
      await call.reply(JSON.stringify({ tableName: name, tableText: '{"LB_02":{}}' }));
    }
    return open.mock.calls.map(([view]) => view.name);
  };
  const table = getJsonByFileName('hall_mall');
  await called('loadConf').reply('{"tableName":"hall_mall.csv","tableText":"{\\"LB_02\\":{}}"}');
  await table;
  PlayerData.refresh({ IsFirstRecharge: false, timeOfNoble: 0 });
  expect(await offers(100)).toEqual(['firstChargeLayer']);
  expect(await offers(300)).toEqual(['VipGiftLayer']);
  expect(await offers(900)).toEqual([]);
  PlayerData.refresh({ IsFirstRecharge: true, timeOfNoble: 5 });
  expect(await offers(100)).toEqual(['BatteryGiftLayer']);
  expect(await offers(300)).toEqual([]);
});

test('goods from the bag open their exchange, or are told to be gone', async () => {
  const open = vi.spyOn(PopLayerManager, 'popView').mockReturnValue(undefined);
  const rows = { a: { goodsIndex: 1 }, b: { goodsIndex: 2 } };
  const show = async (index: number, goods?: { goodsIndex: number }[]) => {
    const shown = showBagGiftShop(index);
    await called('loadConf').reply(JSON.stringify({ tableName: 'giftmall.csv', tableText: JSON.stringify(rows) }));
    if (goods) await webAnswer(ClientCmd.GIFTMALL_REQ_JQ_STOREINFO, { goods });
    await clock.pass(50);
    return shown;
  };
  expect(await show(3)).toBe(false);
  expect(await show(2, [{ goodsIndex: 2 }])).toBe(true);
  expect(open).toHaveBeenCalledOnce();
});

test('only real pictures come from the web, and a sprite shows the last one that it was given', async () => {
  const bitmap = vi.fn(async () => ({ width: 1024, height: 512, close() {} }));
  vi.stubGlobal('createImageBitmap', bitmap);
  const sprite = show(new Sprite());
  const give = (address: string) => {
    void loadUrlTexture(address, sprite);
    return settle();
  };

  await give('javascript:alert(1)');
  await give('https://a.example/missing.png');
  await called('missing.png').reply('no', { status: 404 });
  await give('https://a.example/huge.png');
  await called('huge.png').reply('x', { headers: { 'content-length': '9999999' } });
  bitmap.mockRejectedValueOnce(new Error('no picture'));
  await give('https://a.example/page.png');
  await called('page.png').reply('<script>');
  await playScene();
  expect(sprite.picture).toBe(NO_PICTURE);

  await give('data:text/html,x');
  expect(sprite.picture).toBe(NO_PICTURE);
  await give('data:image/webp;base64,AA/tiny');
  await called('tiny').reply('x');
  await playScene();
  expect(sprite.picture).not.toBe(NO_PICTURE);

  await give('https://a.example/slow.png');
  await give('https://a.example/fast.png');
  await called('fast.png').reply('x');
  await playScene();
  const { picture } = sprite;
  expect([picture.width, picture.height]).toEqual([512, 256]);
  await called('slow.png').reply('x');
  await playScene();
  expect(sprite.picture).toBe(picture);
});

test('files for later are loaded when nothing else is loading', async () => {
  const loads: string[] = [];
  let finish = () => {};
  resources.mount({
    '/resources/test/now.ts': () => new Promise((resolve) => (finish = () => resolve({ default: 1 }))),
    '/resources/test/later.ts': async () => ({ default: 2 }),
  });
  void resources.load('test/now');
  freeWork('test/later', (value) => loads.push(`later ${value}`));
  freeWork('test/missing', (value) => loads.push(`missing ${value}`));
  await clock.pass(500);
  expect(loads).toEqual([]);
  finish();
  await clock.pass(500);
  expect(loads).toEqual(['later 2', 'missing null']);
});
