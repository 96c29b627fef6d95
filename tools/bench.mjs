// npm run bench: the game beside bare PixiJS, its opening on a phone, the sea's logic, and how gold comes and goes. `npm run bench
// frames`, or another name of the list, measures only that; `npm run bench phone ../before` compares the way into the game with that
// of another checkout, which has to be built. With SHORT=1, each runs just long enough to show that it works.
import { measureEconomy } from './bench/economy.mjs';
import { measureFrames } from './bench/frames.mjs';
import { measurePhone } from './bench/phone.mjs';
import { measureSea } from './bench/sea.mjs';
import { build } from './build.mjs';
import { BROWSER_ARGS, findBrowser } from './setup.mjs';

const inBrowser = (measure) => async (more) => {
  await build();
  const { chromium } = await import('playwright-core');
  const browser = await chromium.launch({ executablePath: findBrowser(), args: BROWSER_ARGS });
  await measure(browser, more);
  await browser.close();
};

const MEASURES = {
  frames: inBrowser(measureFrames),
  phone: inBrowser(measurePhone),
  sea: measureSea,
  economy: measureEconomy,
};

const [only, more] = process.argv.slice(2);
const wanted = Object.keys(MEASURES).filter((name) => !only || name === only);
if (!wanted.length) console.error(`"${only}" is not measured, but ${Object.keys(MEASURES).join(', ')}.`);
for (const name of wanted) await MEASURES[name](more);
process.exit(wanted.length ? 0 : 1);
