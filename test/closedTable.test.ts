// On a phone that plays all evening, each table that stays in memory is one too many.
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { beforeAll, expect, test } from 'vitest';
import { stage } from '../src/engine/stage';
import { openGame, openServices, play } from './helpers/gameScene';
import { calls } from './helpers/outside';

beforeAll(openServices);

/** Frees all that nobody can reach any more. */
async function collect() {
  setFlagsFromString('--expose-gc');
  await new Promise((later) => setTimeout(later, 10)); // what has just been looked at counts as reached until then
  runInNewContext('gc')();
}

/** Everything that is on the screen now, by its name. */
function watched() {
  const all: (readonly [name: string, it: WeakRef<object>])[] = [];
  stage.scene!.walk((node) => {
    all.push([node.name, new WeakRef(node)]);
    for (const component of node.components) all.push([component.constructor.name, new WeakRef(component)]);
  });
  return all;
}

test('a closed table is freed from memory', async () => {
  await openGame(3, [1, 2, 14]); // the last one has a bar that counts down
  const all = watched();
  await stage.show('Login');
  for (const call of calls.splice(0)) await call.break(); // nobody waits for an answer any more
  await play(30);
  await collect();
  expect(all.length).toBeGreaterThan(500);
  expect(all.filter(([, it]) => it.deref()).map(([name]) => name)).toEqual([]);
});
