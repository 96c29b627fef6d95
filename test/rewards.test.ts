// Pop-ups with rewards come one after the other, and with many rewards in several pages. Afterwards, all balances are right,
// and whoever has waited for one goes on.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { Congratulations } from '#core/popups/Congratulations';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { tap } from './engine/stage';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

const { RESERVE_ITEM_ADD, RESERVE_ITEM_SUB } = ConstantVals;
const GOLD = 100001;
const DIAMOND = 100002;
const TICKET = 100003;

/** The amounts that the balances don't count yet. */
let held: Record<string, number>;
let content: Node;

beforeAll(async () => {
  holdOutside();
  const change = (sign: number) => (amounts: Record<string, number>) => {
    for (const [id, count] of Object.entries(amounts)) held[id] = (held[id] ?? 0) + sign * count;
  };
  bus.on(RESERVE_ITEM_ADD, change(1));
  bus.on(RESERVE_ITEM_SUB, change(-1));
  await resources.load(ViewConstantVals.CongratulationsLayer.path);
});

beforeEach(async () => {
  held = {};
  content = await openScene();
});

const shown = () => content.getBelow(Congratulations);
const counts = () => shown()!.awardsNode.children.map((cell) => (cell.find('body/count') as { text?: string })?.text);
const awards = (...ids: number[]) => ids.map((id, i) => ({ id, count: i + 1 }));

test('seven things take two pages; the balances show them after the last', async () => {
  const sure = vi.fn();
  popCongratulationsLayer(awards(1, 2, 3, 4, 5, 6, 7), sure);
  await playScene(0.1);
  expect(counts()).toEqual(['1', '2', '3', '4', '5']);

  tap(content);
  expect(counts()).toEqual(['6', '7']);
  expect([held[7], sure.mock.calls.length]).toEqual([7, 0]);

  await playScene(3.9); // the three seconds begin again with the second page
  expect(shown()).toBeDefined();
  await playScene(0.2);
  expect(content.children).toHaveLength(0);
  expect(new Set(Object.values(held))).toEqual(new Set([0]));
  expect(sure).toHaveBeenCalledOnce();
});

test("a task's other rewards are shown first, and then everything that follows them", async () => {
  popCongratulationsLayer(awards(1, 2, 3, 4, 5, 6), null, { task: '+20' });
  await playScene(0.1);
  expect(counts()).toEqual(['1', '2', '3', '4', '5', '6', '+20']);
  tap(content);
  expect(counts()).toEqual(['1', '2', '3', '4', '5']);
});

test('doubled counts are kept back and shown; tickets are written in their unit', async () => {
  const items = [
    { id: GOLD, count: 500 },
    { id: GOLD, count: 100 },
    { id: TICKET, count: 2.5 },
  ];
  popCongratulationsLayer(items, null, { double: true });
  expect(held).toEqual({ [GOLD]: 1200, [TICKET]: 5 });
  await playScene(0.1);
  expect(counts()).toEqual(['1000', '200', '5']);
  tap(content);
  expect(held).toEqual({ [GOLD]: 0, [TICKET]: 0 });
});

test('rewards that the balances count already are not held back', async () => {
  for (const item of [GOLD, DIAMOND]) popCongratulationsLayer(awards(item), null, { released: true });
  for (let i = 0; i < 2; i++) {
    await playScene(0.2);
    expect(shown()).toBeDefined();
    tap(content);
  }
  expect(held).toEqual({});
});

test('rewards that come together are shown in turn, and each is followed by what belongs to it', async () => {
  const steps: string[] = [];
  popCongratulationsLayer(awards(GOLD), () => steps.push('gold'));
  popCongratulationsLayer(awards(DIAMOND), () => steps.push('diamond'));
  popCongratulationsLayer(awards(TICKET), () => steps.push('ticket'));
  await playScene(4.5);
  expect(steps).toEqual(['gold']);
  expect(held).toEqual({ [GOLD]: 0, [DIAMOND]: 1, [TICKET]: 1 });
  tap(content);
  await playScene(0.2);
  tap(content);
  expect(steps).toEqual(['gold', 'diamond', 'ticket']);
  expect(new Set(Object.values(held))).toEqual(new Set([0]));
});

test('a reward that cannot be shown is still the player’s', async () => {
  const load = resources.load.bind(resources);
  vi.spyOn(resources, 'load').mockImplementation(((path: string) =>
    path.includes('congratulations') ? Promise.resolve(null) : load(path)) as typeof load);
  const sure = vi.fn();
  popCongratulationsLayer(awards(GOLD), sure);
  await playScene(2);
  expect([held[GOLD], sure.mock.calls.length, content.children.length]).toEqual([0, 1, 0]);
});

test('a scene that ends takes its reward along, and nothing keeps waiting', async () => {
  const sure = vi.fn();
  popCongratulationsLayer(awards(GOLD), sure);
  popCongratulationsLayer(awards(DIAMOND), sure);
  await playScene(0.1);
  stage.scene!.destroy();
  content = await openScene();
  await playScene(0.5);
  expect([sure.mock.calls.length, PopLayerManager.isPopLayerExists(ViewConstantVals.CongratulationsLayer)]).toEqual([
    0,
    false,
  ]);
  expect(held).toEqual({ [GOLD]: 0, [DIAMOND]: 0 });
});

test('a reward that comes between two scenes is shown in the next, and held back only from then on', async () => {
  content = await openScene('Load');
  popCongratulationsLayer(awards(GOLD));
  await playScene(1);
  expect([shown(), held[GOLD]]).toEqual([undefined, undefined]);
  content = await openScene();
  await playScene(0.5);
  expect([counts(), held[GOLD]]).toEqual([['1'], 1]);
  tap(content);
  expect(held[GOLD]).toBe(0);
});

test('who has logged out is not shown what comes late, nor is the next player', async () => {
  content = await openScene('Login');
  popCongratulationsLayer(awards(GOLD));
  await playScene(0.5);
  expect([shown(), held]).toEqual([undefined, {}]);
});
