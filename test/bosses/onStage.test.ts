// A prize darkens the sea. The fish that brings it dies above that darkness, not below.
import { beforeAll, expect, test } from 'vitest';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { catchBoss } from '../helpers/bossCatch';
import { openGame, openServices, play } from '../helpers/gameScene';

beforeAll(openServices);

test.each([
  ['abyss queen', 12, 801],
  ['snake king', 13, 803],
  ['thief', 13, 805],
  ['thunder bear', 14, 806],
  ['orangutan', 15, 808],
  ['goblin', 15, 209],
])('the %s dies on the stage', async (_, room, type) => {
  await openGame(room, [type]);
  await play(5);
  const node = FishLayer.instance.getFishByMainID(1, 0)!;
  catchBoss(type, room);
  await play(0.4);
  expect(node.parent).toBe(Spotlight.instance!.node);
  while (node.live) {
    expect(Spotlight.instance!.isOn).toBe(true);
    await play(0.1);
  }
});
