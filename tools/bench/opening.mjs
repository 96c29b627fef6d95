// How long a player waits from the address to a hall that answers, beside a bare page that shows the same pictures.
import { spawn } from 'node:child_process';
import { root } from '../setup.mjs';
import { times } from './short.mjs';

const TIMES = times(3);

/** Runs in the page before all else: taps as soon as there is something to tap, and notes when the hall has answered. */
function hurry() {
  const tap = (name) => {
    const { x, y, width, height, visible } = window.game.find(name) ?? {};
    if (!visible) return false;
    const finger = { clientX: x + width / 2, clientY: y + height / 2, pointerId: 1, bubbles: true };
    for (const type of ['pointerdown', 'pointerup']) {
      document.querySelector('canvas').dispatchEvent(new PointerEvent(type, finger));
    }
    return true;
  };
  let tapped = false;
  const menu = () => window.game.find('menuPanel').visible;
  window.answered = new Promise((done) => {
    const look = setInterval(() => {
      if (window.game?.scene === 'Login' && !tapped) tapped = tap('button_fastLogin');
      if (window.game?.scene !== 'Hall') return;
      const before = menu();
      if (!tap('menuBtn') || menu() === before) return;
      clearInterval(look);
      done(performance.now());
    }, 5);
  });
}

/** The same for the bare page. */
function touch() {
  window.answered = new Promise((done) => {
    const look = setInterval(() => {
      document.querySelector('canvas')?.dispatchEvent(new PointerEvent('pointerdown'));
      if (!window.touched) return;
      clearInterval(look);
      done(performance.now());
    }, 5);
  });
}

/** Each time a new visitor, to whom everything is new. */
async function visit(browser, address, script) {
  const context = await browser.newContext({ viewport: { width: 1136, height: 640 } });
  const page = await context.newPage();
  const failed = new Promise((_, reject) => page.once('pageerror', reject));
  await page.addInitScript(script);
  await page.goto(address);
  const time = await Promise.race([page.evaluate(() => window.answered), failed]);
  await context.close();
  return time;
}

const middle = (times) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)];

/** Milliseconds; `bareAddress` is that of the bare page. */
export async function measureOpening(browser, bareAddress) {
  // newcomers who have yet to be shown around are greeted by a window, which lies over the hall
  const server = spawn(process.execPath, ['build/server/main.js', '--port=0', '--fresh', '--toured'], { cwd: root });
  const address = await new Promise((ready) => {
    server.stdout.on('data', (text) => /http:/.test(text) && ready(/http:\S+/.exec(text)[0]));
  });
  const [ours, bare] = [[], []];
  for (let i = 0; i < TIMES; i++) {
    ours.push(await visit(browser, `${address}/?probe`, hurry));
    bare.push(await visit(browser, bareAddress, touch));
  }
  server.kill();
  return { ours: middle(ours), bare: middle(bare) };
}
