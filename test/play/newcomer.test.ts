import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { afterEach, describe, expect, test } from 'vitest';
import { BROWSERS, type Browser, Player, startServer } from './browser';

const closing: (() => Promise<void>)[] = [];
afterEach(async () => {
  for (const close of closing.splice(0).reverse()) await close();
});

async function arrive(browser: Browser, ...options: string[]) {
  const server = await startServer('--port=0', '--robots=0', ...options);
  closing.push(server.stop);
  const player = await Player.arrive(server.address, browser);
  closing.push(() => player.leave());
  return { server, player };
}

/** The second halves of the fonts, which must not be loaded before the first shot. */
const SECOND_HALVES = `performance.getEntriesByType('resource').map(({ name }) => name).filter((name) => /more(Text|Title)/.test(name))`;

describe.each(BROWSERS)('in %s', (browser) => {
  test('a newcomer opens his gift and is catching fish a moment later', async () => {
    const { player } = await arrive(browser, '--fresh', '--luck=1');
    await player.scene('Login');
    await player.tap('button_fastLogin');
    await player.scene('Hall');
    await player.tap('handNode'); // opens the chest
    await player.tap('guideNode'); // goes to the first table
    await player.scene('Game');
    expect(await player.page.evaluate(SECOND_HALVES), 'letters of the way are missing: `npm run fonts way`').toEqual(
      [],
    );
    await player.tap('goNode'); // starts the tour
    const { gold } = await player.state();
    await expect
      .poll(
        async () => {
          await player.tapAt(0.3 + Math.random() * 0.4, 0.2 + Math.random() * 0.4);
          const state = await player.state();
          return state.gold! > gold! && state.shownGold! > gold!;
        },
        { interval: 300 },
      )
      .toBe(true);
    expect(player.errors).toEqual([]);

    // the graphics card is taken away, and comes back: meanwhile the game stands still
    const frames = async () => (await player.state()).frames!;
    const goesOn = async () => {
      const before = await frames();
      await new Promise((goOn) => setTimeout(goOn, 1000));
      return (await frames()) > before;
    };
    await player.page.evaluate(
      `window.card = document.querySelector('canvas').getContext('webgl2').getExtension('WEBGL_lose_context'), card.loseContext()`,
    );
    await expect.poll(goesOn).toBe(false);
    await player.page.evaluate('card.restoreContext()');
    await expect.poll(goesOn).toBe(true);
  });

  test('the hall comes back by itself after the server was away, with the right numbers', async () => {
    const save = `${mkdtempSync(`${tmpdir()}/game-`)}/accounts.json`;
    const { server, player } = await arrive(browser, `--save=${save}`);
    await player.tap('button_fastLogin');
    await player.scene('Hall');
    await player.page.evaluate('window.sameVisit = true');
    await server.stop();
    closing.splice(0, 1);

    const kept = readFileSync(save, 'utf8');
    writeFileSync(save, kept.replace(/"100001":\d+/, '"100001":123456'));
    const again = await startServer(`--port=${new URL(server.address).port}`, `--save=${save}`);
    closing.unshift(again.stop);
    await expect.poll(async () => (await player.state()).gold).toBe(123456);
    expect(await player.page.evaluate('window.sameVisit && window.game.scene')).toBe('Hall');
  });
});
