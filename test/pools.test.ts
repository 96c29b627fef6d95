// Pools of nodes: their nodes are built once, used again and again, and always start like new ones.
import { beforeEach, expect, test, vi } from 'vitest';
import { poolManager } from '#core/base/poolManager';
import { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import { frame } from '#engine/frame';
import { fadeOut, moveBy } from '#engine/motion';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';

const COIN = 'game/effect/coin';
let loads = 0;

class Coin extends Component {
  override onLoad() {
    loads++;
  }
}
const wobble = {
  length: 1,
  tracks: {
    '': {
      scale: [
        [0, 0],
        [1, 1],
      ] as const,
    },
  },
};
const coin = prefab(Coin, () => {
  const node = new Node().add(new Node().place({ name: 'glow' }));
  node.addComponent(new Animation({ wobble })).autoplay = true;
  return { node };
});

beforeEach(async () => {
  resources.mount({ [`/resources/${COIN}.ts`]: async () => ({ default: coin }) });
  await resources.load(COIN);
  poolManager.reset();
  loads = 0;
});

test('a pool is filled once, and its nodes load while it is filled', async () => {
  expect(await Promise.all([poolManager.createPool(COIN, 3), poolManager.createPool(COIN, 3)])).toEqual([true, true]);
  expect(await poolManager.createPool(COIN, 3)).toBe(true);
  expect(loads).toBe(3);

  const taken = [1, 2, 3].map(() => stage.world.put(poolManager.getNodeByRes(COIN)!));
  expect([new Set(taken).size, loads]).toEqual([3, 3]);
  taken.push(poolManager.getNodeByRes(COIN)!);
  expect([new Set(taken).size, loads]).toEqual([4, 4]);
});

test('a node that comes back starts afresh, wherever it is put next', async () => {
  await poolManager.createPool(COIN, 1);
  const node = stage.world.put(poolManager.getNodeByRes(COIN)!).at(300, 200);
  const late = vi.fn();
  node.get(Coin)!.scheduleOnce(late, 0.5);
  node.run(fadeOut(0.2));
  node.find('glow')!.run(moveBy(1, 50, 0));
  frame.step(0.3);
  poolManager.remove(node);
  poolManager.remove(node);

  expect(poolManager.getNodeByRes(COIN)).toBe(node);
  expect(poolManager.getNodeByRes(COIN)).not.toBe(node);
  stage.world.put(node.at(10, 20));
  frame.step(0.5);
  frame.step(0.5);
  expect([node.x, node.y, node.scale, node.opacity, node.find('glow')!.x]).toEqual([10, 20, 1, 255, 0]);
  expect(late).not.toHaveBeenCalled();
});

test('without a pool, no node is given out or taken back', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await poolManager.createPool('game/effect/none', 3)).toBe(false);
  expect(poolManager.getNodeByRes(COIN)).toBeUndefined();

  await poolManager.createPool(COIN, 1);
  const taken = poolManager.getNodeByRes(COIN)!;
  const stranger = new Node();
  poolManager.remove(stranger);
  poolManager.reset();
  poolManager.remove(taken);
  expect([stranger.isValid, taken.isValid, poolManager.getNodeByRes(COIN)]).toEqual([false, false, undefined]);
});
