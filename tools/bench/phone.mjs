// The way into the game on a phone: a slow processor and a mobile line, from the address to the first shot of a new player, and
// of one who comes back.
import { spawn } from 'node:child_process';
import { root } from '../setup.mjs';

const SLOWER = 4;
/** Bytes a second, and milliseconds of a round trip. */
const LINE = { downloadThroughput: 200_000, uploadThroughput: 100_000, latency: 150, offline: false };

/** Runs in the page before all else: goes on as soon as it can, and notes when each scene was there. */
function hurry() {
  const tap = (x, y) => {
    const finger = { clientX: x, clientY: y, pointerId: 1, bubbles: true };
    for (const type of ['pointerdown', 'pointerup']) {
      document.querySelector('canvas').dispatchEvent(new PointerEvent(type, finger));
    }
  };
  const press = (name) => {
    const { x, y, width, height, visible } = window.game.find(name) ?? {};
    if (visible) tap(x + width / 2, y + height / 2);
  };
  const steps = {};
  const note = (name) => {
    const files = performance.getEntriesByType('resource');
    const bytes = files.reduce((sum, { transferSize }) => sum + transferSize, 0);
    steps[name] ??= { seconds: performance.now() / 1000, files: files.length, bytes };
  };
  performance.setResourceTimingBufferSize(2000);
  window.steps = new Promise((done) => {
    const look = setInterval(() => {
      const { scene, state } = window.game ?? {};
      if (scene === 'Login') {
        note('login');
        press('button_fastLogin');
        press('button_start'); // there for those who have been here before
      } else if (scene === 'Hall') {
        note('hall');
        press('quickStart');
      } else if (scene === 'Game') {
        const { gold } = state;
        window.before ??= gold;
        tap(innerWidth * 0.4, innerHeight * 0.4);
        if (gold === window.before) return;
        note('shot');
        clearInterval(look);
        done(steps);
      }
    }, 100);
  });
}

/** One visit; the browser keeps what a context has already fetched. */
async function visit(context, address) {
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', LINE);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await page.addInitScript(hurry);
  await page.goto(`${address}/?probe`);
  const steps = await page.evaluate(() => window.steps);
  await page.close();
  return Object.entries(steps)
    .map(
      ([name, { seconds, files, bytes }]) =>
        `${name} after ${seconds.toFixed(1)} s (${files} files, ${Math.round(bytes / 1000)} KB)`,
    )
    .join(', ');
}

/** Prints seconds, files and bytes up to the login, the hall and the first shot. */
export async function measurePhone(browser) {
  const server = spawn(process.execPath, ['build/server/main.js', '--port=0', '--fresh', '--robots=0', '--toured'], {
    cwd: root,
  });
  const address = await new Promise((ready) => {
    server.stdout.on('data', (text) => /http:/.test(text) && ready(/http:\S+/.exec(text)[0]));
  });
  const context = await browser.newContext({ viewport: { width: 852, height: 393 }, deviceScaleFactor: 2 });
  console.log(`A new player on a phone: ${await visit(context, address)}`);
  console.log(`The same player, back again: ${await visit(context, address)}`);
  await context.close();
  server.kill();
}
