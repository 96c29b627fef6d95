// The way from one scene to another: the next one opens with everything loaded, and if something fails, the player still ends
// in a scene that works.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { poolManager } from '#core/base/poolManager';
import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { room } from '#core/player/room';
import { ConnectionManager } from '#core/session/ConnectionManager';
import { gotoScene } from '#core/session/changeScene';
import { frame } from '#engine/frame';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { plainPrefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { PackedJsonHook } from '#features/updates/PackedJsonHook';
import { holdOutside, settle } from './helpers/outside';

const scene = plainPrefab(() => new Node());
/** The paths that were asked for, in order; and those that can't be loaded. */
const asked: string[] = [];
const broken = new Set<string>();

const file = (path: string) => ({
  [`/resources/${path}.ts`]: async () => {
    asked.push(path);
    if (broken.has(path)) throw new Error('the line is cut');
    return { default: scene };
  },
});

beforeAll(() => {
  resources.mount(import.meta.glob('/src/scenes/login/resources/scenes/Load.ts'));
  WebSocketUtil.init();
});

beforeEach(() => {
  holdOutside();
  asked.length = 0;
  broken.clear();
});

/** Goes to a scene, and waits until one has opened. */
async function go(target: string) {
  await gotoScene(target);
  for (let i = 0; i < 60 && stage.sceneName === 'Load'; i++) {
    frame.step(0.05);
    await settle();
  }
  return [stage.sceneName, ConnectionManager.instance.currentSceneName];
}

test('if a scene cannot be loaded, the one before it opens', async () => {
  resources.mount({ ...file('scenes/Login'), ...file('scenes/Hall'), ...file('scenes/Game') });
  broken.add('scenes/Hall').add('scenes/Game');
  expect(await go('Game')).toEqual(['Login', 'Login']);
  // the scene was tried more than once
  expect(asked.filter((path) => path === 'scenes/Game').length).toBeGreaterThan(1);
  broken.clear();
  expect(await go('Hall')).toEqual(['Hall', 'Hall']);
});

test('a table opens with its fish loaded and its coins made', async () => {
  const coins = poolManager.ENUM_RES.GOLD_EFFECT_PF;
  resources.mount({
    ...file('game/table/room1/fish5'),
    ...file('game/table/room3/fish14_r3'),
    ...file('game/table/room2/x'),
  });
  resources.mount(file(coins));
  room.gameTypeId = 3;
  expect(await go('Game')).toEqual(['Game', 'Game']);
  expect(asked).toEqual(expect.arrayContaining(['game/table/room1/fish5', 'game/table/room3/fish14_r3', coins]));
  expect(asked).not.toContain('game/table/room2/x');
  expect(poolManager.getNodeByRes(coins)).toBeDefined();
  room.gameTypeId = -1;
});

test('if anything that the table shows cannot be loaded, the hall opens', async () => {
  const fish = 'game/table/room2/fish9_r2';
  resources.mount({ ...file(fish), ...file('scenes/Hall'), ...file('scenes/Game') });
  broken.add(fish);
  room.gameTypeId = 2;
  expect(await go('Game')).toEqual(['Hall', 'Hall']);
  broken.clear();
  expect(await go('Game')).toEqual(['Game', 'Game']);
  room.gameTypeId = -1;
});

test('on a phone, the former scene gives back its pools, and the pictures that nobody sees', async () => {
  const coins = poolManager.ENUM_RES.GOLD_EFFECT_PF;
  resources.mount({ ...file(coins), ...file('scenes/Hall') });
  await poolManager.createPool(coins, 1);
  const waiting = poolManager.getNodeByRes(coins)!;
  poolManager.remove(waiting);

  const texture = (_gcLastUsed: number, uploadMethodId = 'image') => ({ _gcLastUsed, uploadMethodId, unload: vi.fn() });
  const [seen, unseen, drawnThere] = [texture(5), texture(4), texture(4, 'unknown')];
  const renderer = { gc: { now: 5 }, texture: { managedTextures: [seen, null, unseen, drawnThere], initSource() {} } };
  stage.renderer = renderer as unknown as typeof stage.renderer;
  platform.host = {} as typeof platform.host;
  await go('Hall');
  stage.renderer = platform.host = undefined;
  expect([waiting.isValid, poolManager.getNodeByRes(coins)]).toEqual([false, undefined]);
  expect([seen, unseen, drawnThere].map(({ unload }) => unload.mock.calls.length)).toEqual([0, 1, 0]);
});

test('tables that the page brings along are not fetched', async () => {
  const fetched = vi.fn(async () => ({ default: 'from the server' }));
  const files = PackedJsonHook({ '/resources/a/conf.json': fetched, '/resources/a/other.json': fetched });
  Object.assign(globalThis, { packagedJson: { conf: [1] } });
  expect([await files['/resources/a/conf.json']!(), fetched.mock.calls.length]).toEqual([{ default: [1] }, 0]);
  expect(await files['/resources/a/other.json']!()).toEqual({ default: 'from the server' });
  Reflect.deleteProperty(globalThis, 'packagedJson');
});
