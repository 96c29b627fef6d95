import { afterEach, expect, test } from 'vitest';
import { PATIENCE, Player, startServer } from './browser';

const closing: (() => Promise<void>)[] = [];
afterEach(async () => {
  for (const close of closing.splice(0).reverse()) await close();
});

async function arrive(...options: string[]) {
  const server = await startServer('--port=0', '--fresh', '--robots=0', ...options);
  closing.push(server.stop);
  const player = await Player.arrive(server.address);
  closing.push(() => player.leave());
  return { server, player };
}

test('a newcomer is catching fish after two taps', { timeout: PATIENCE * 3 }, async () => {
  const { player } = await arrive('--luck=1');
  await player.scene('Login');
  await player.tap('button_fastLogin');
  await player.scene('Hall');
  const { gold } = await player.state();
  await player.tap('quickStart');
  await player.scene('Game');
  await expect
    .poll(
      async () => {
        await player.tapAt(0.3 + Math.random() * 0.4, 0.2 + Math.random() * 0.4);
        const state = await player.state();
        return state.gold! > gold! && state.shownGold! > gold!;
      },
      { timeout: PATIENCE, interval: 300 },
    )
    .toBe(true);
  expect(player.errors).toEqual([]);
});
