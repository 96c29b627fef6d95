// Checks that a closed table is freed from memory. Otherwise a phone on which somebody plays all evening would run out of it.
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { beforeAll, expect, test } from 'vitest';
import { stage } from '#engine/stage';
import { openGame, openServices, playTable } from './helpers/gameScene';
import { calls } from './helpers/outside';

beforeAll(openServices);

/** Runs the garbage collector. */
async function collect() {
  setFlagsFromString('--expose-gc');
  // objects that have just been used are not collected until the next turn
  await new Promise((later) => setTimeout(later, 10));
  runInNewContext('gc')();
}

/** Everything that is on the screen now, by name, without keeping it in memory. */
function watched() {
  const all: (readonly [name: string, it: WeakRef<object>])[] = [];
  stage.scene!.walk((node) => {
    all.push([node.name, new WeakRef(node)]);
    for (const component of node.components) all.push([component.constructor.name, new WeakRef(component)]);
  });
  return all;
}

test('a closed table is freed from memory', async () => {
  await openGame(3, [1, 2, 14]); // the last of these fish has a bar that counts down
  const all = watched();
  await stage.show('Login');
  // a request that waits for its answer would keep the table in memory
  for (const call of calls.splice(0)) await call.break();
  await playTable(30);
  await collect();
  expect(all.length).toBeGreaterThan(500);
  expect(all.filter(([, it]) => it.deref()).map(([name]) => name)).toEqual([]);
});
