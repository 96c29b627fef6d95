// npm run bench: the game beside bare PixiJS, measured in one run, how soon prize games begin, how loud it is, and how gold comes
// and goes. `npm run bench prizes`, `sounds` or `economy` measure only that.
import { mkdirSync, writeFileSync } from 'node:fs';
import { measureEconomy } from './bench/economy.mjs';
import { measureOpening } from './bench/opening.mjs';
import { measurePhone } from './bench/phone.mjs';
import { measurePrizes } from './bench/prizes.mjs';
import { measureSea } from './bench/sea.mjs';
import { measureSounds } from './bench/sounds.mjs';
import { build as buildGame } from './build.mjs';
import { BROWSER_ARGS, findBrowser, prepare, root } from './setup.mjs';

prepare();
for (const [name, measure] of Object.entries({
  prizes: measurePrizes,
  sounds: measureSounds,
  economy: measureEconomy,
})) {
  if (!process.argv.includes(name)) continue;
  await measure();
  process.exit();
}
await buildGame();
const { build, preview } = await import('vite');
const { chromium } = await import('playwright-core');

const out = `${root}build/bench`;
await build({
  root,
  configFile: false,
  logLevel: 'warn',
  build: {
    outDir: out,
    target: 'es2022',
    chunkSizeWarningLimit: 2000,
    rolldownOptions: { input: ['index', 'pictures'].map((name) => `${root}tools/bench/${name}.html`) },
  },
});
// a page that keeps to itself is given a clock of microseconds
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
const server = await preview({
  root,
  configFile: false,
  logLevel: 'silent',
  build: { outDir: out },
  preview: { port: 0, headers },
});
const browser = await chromium.launch({ executablePath: findBrowser(), args: BROWSER_ARGS });
const page = await browser.newPage({ viewport: { width: 1136, height: 640 } });
page.on('pageerror', (error) => console.error(error));
await page.goto(`${server.resolvedUrls.local[0]}tools/bench/index.html`);
const { table, hall, link, pictures } = await page.evaluate(() => globalThis.result);
await page.close();
mkdirSync(`${out}/pictures`, { recursive: true });
pictures.forEach((url, i) => writeFileSync(`${out}/pictures/${i}.webp`, Buffer.from(url.split(',')[1], 'base64')));
const barePage = `${server.resolvedUrls.local[0]}tools/bench/pictures.html?count=${pictures.length}`;
const opening = await measureOpening(browser, barePage);
await measurePhone(browser);
await browser.close();
await server.close();

const ms = (value) => `${value.toFixed(2)} ms`;
const compare = (what, { ours, bare }) =>
  console.log(
    `${what}, script time a frame: ours ${ms(ours)}, bare PixiJS ${ms(bare)}, ratio ${(ours / bare).toFixed(2)} (at most 1.25)`,
  );
compare('A busy table with a boss and a prize game', table);
compare('The idle hall', hall);
console.log(
  `From the address to a hall that answers: ${Math.round(opening.ours)} ms; a bare page with the ${pictures.length} pictures on the way ${Math.round(opening.bare)} ms, ratio ${(opening.ours / opening.bare).toFixed(2)} (at most 2.5)`,
);
console.log(`Packets decoded and merged: ${Math.round(link.second / 1000)} thousand a second`);
console.log(
  `Ten minutes of a busy table (${link.packets} packets) caught up in ${ms(link.caughtUp)}, longest block ${ms(link.longest)} (at most 100)`,
);
const sea = await measureSea();
console.log(`The sea's logic for 150 fish: ${ms(sea.logic)} a frame (at most 0.30)`);
console.log(`The search for hits, 60 bullets against 150 fish: ${ms(sea.hits)} a frame (at most 0.20)`);
console.log(`An hour of tides and bosses adds ${(sea.grown / 2 ** 20).toFixed(1)} MB of memory (at most 2)`);
await measurePrizes();
await measureSounds();
await measureEconomy();
