// A line that loses requests: the game comes all the same, or says what the player can do.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openChromium, startServer } from './browser';

let server: Awaited<ReturnType<typeof startServer>>;
beforeAll(async () => {
  server = await startServer('--port=0', '--fresh', '--robots=0');
});
afterAll(() => server.stop());

/** Opens the game on a line that loses each script so many times. */
async function arrive(times: number) {
  const { page, close } = await openChromium(852, 393);
  const lost = new Map<string, number>();
  await page.route(/\.js$/, (route) => {
    const url = route.request().url();
    const before = lost.get(url) ?? 0;
    lost.set(url, before + 1);
    return before < times ? route.abort() : route.continue();
  });
  await page.goto(`${server.address}/?probe`, { waitUntil: 'commit' }); // the page may come again before it is complete
  const see = (script: string) => page.evaluate(script).catch(() => undefined);
  return { see, close };
}

test('when every script gets lost once, the game still opens', async () => {
  const { see, close } = await arrive(1);
  await expect.poll(() => see(`window.game?.find('button_fastLogin')?.visible`)).toBe(true);
  await close();
});

test('when scripts never come, the page says so', async () => {
  const { see, close } = await arrive(Number.POSITIVE_INFINITY);
  await expect.poll(() => see('document.body.innerText')).toContain('Parts of the game are missing');
  await close();
});
