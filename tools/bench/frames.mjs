// In a browser: how much script a frame costs beside bare PixiJS, how soon the hall answers, and what the line can carry.
import { mkdirSync, writeFileSync } from 'node:fs';
import { build, preview } from 'vite';
import { root } from '../setup.mjs';
import { measureOpening } from './opening.mjs';
import { times } from './short.mjs';

const out = `${root}build/bench`;
/** Each page learns the code anew, and not always alike: the middle of several counts. */
const PAGES = times(5);
/** Rounds of each race. */
const ROUNDS = times(90, 6);

// a page that keeps to itself is given a clock of microseconds
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };

const ms = (value) => `${value.toFixed(2)} ms`;
const middle = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

async function measure(browser, address, what) {
  const page = await browser.newPage({ viewport: { width: 1136, height: 640 } });
  page.on('pageerror', (error) => console.error(error));
  await page.goto(`${address}tools/bench/index.html?what=${what}&rounds=${ROUNDS}`);
  const result = await page.evaluate(() => globalThis.result);
  await page.close();
  return result;
}

async function compare(browser, address, what, words) {
  const runs = [];
  for (let i = 0; i < PAGES; i++) runs.push(await measure(browser, address, what));
  const ratios = runs.map(({ ours, bare }) => ours / bare);
  const each = ratios.map((ratio) => ratio.toFixed(2)).join(', ');
  const [ours, bare, ratio] = [runs.map((run) => run.ours), runs.map((run) => run.bare), ratios].map(middle);
  console.log(
    `${words}, script time a frame: ours ${ms(ours)}, bare PixiJS ${ms(bare)}, ratio ${ratio.toFixed(2)} (at most 1.20; page by page ${each})`,
  );
  return runs[0];
}

export async function measureFrames(browser) {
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
  const server = await preview({
    root,
    configFile: false,
    logLevel: 'silent',
    build: { outDir: out },
    preview: { port: 0, headers },
  });
  const address = server.resolvedUrls.local[0];
  await compare(browser, address, 'table', 'A busy table with a boss and a prize game');
  const { pictures } = await compare(browser, address, 'hall', 'The idle hall');
  const link = await measure(browser, address, 'link');

  mkdirSync(`${out}/pictures`, { recursive: true });
  pictures.forEach((url, i) => writeFileSync(`${out}/pictures/${i}.webp`, Buffer.from(url.split(',')[1], 'base64')));
  const opening = await measureOpening(browser, `${address}tools/bench/pictures.html?count=${pictures.length}`);
  await server.close();
  console.log(
    `From the address to a hall that answers: ${Math.round(opening.ours)} ms; a bare page with the ${pictures.length} pictures on the way ${Math.round(opening.bare)} ms, ratio ${(opening.ours / opening.bare).toFixed(2)} (at most 2.5)`,
  );
  console.log(`Packets decoded and merged: ${Math.round(link.second / 1000)} thousand a second`);
  console.log(
    `Ten minutes of a busy table (${link.packets} packets) caught up in ${ms(link.caughtUp)}, longest block ${ms(link.longest)} (at most 100)`,
  );
}
