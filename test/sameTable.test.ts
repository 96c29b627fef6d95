import { beforeAll, expect, test } from 'vitest';
import { platform } from '#engine/platform';
import { stage } from '#engine/stage';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import { seededRandom } from '#ui/paint';
import { openGame, openServices, playTable } from './helpers/gameScene';

beforeAll(openServices);

/** Plays ten seconds at a table, and returns where every node is in the end. */
async function tenSeconds() {
  platform.random = seededRandom(7);
  await openGame(2, [2, 4, 5, 8, 12, 15, 20]);
  for (let second = 0; second < 10; second++) {
    BulletLayer.instance!.touchAndFire({ x: 200 + second * 70, y: 300 + second * 20 });
    await playTable(1);
  }
  stage.scene!.findBelow('toastNode')?.destroy(); // it tells that nobody has answered, and comes by another clock
  const places: string[] = [];
  stage.scene!.walk(({ name, x, y, angle, opacity }) => {
    places.push([name, ...[x, y, angle, opacity].map((value) => value.toFixed(2))].join(' '));
  });
  return places;
}

test('with the same clock and seed, ten seconds at a table are always the same', async () => {
  await tenSeconds(); // the first run also loads the table
  const first = await tenSeconds();
  expect(first.length).toBeGreaterThan(100);
  expect(await tenSeconds()).toEqual(first);
});
