// The way into the game on a phone: a slow processor and a mobile line, from the address to the first shot of a new player, and
// of one who comes back.
import { spawn } from 'node:child_process';
import { root } from '../setup.mjs';
import { mobileLine } from './line.mjs';
import { times } from './short.mjs';

/** A phone's processor is so many times slower. */
const SLOWER = times(4);
/** Visits, of which the middle one counts. */
const TIMES = times(3);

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
  const noted = new Set();
  const note = (name) => {
    if (!noted.has(name)) window.reached(name, performance.now() / 1000);
    noted.add(name);
  };
  window.shot = new Promise((done) => {
    const look = setInterval(() => {
      const { scene, state } = window.game ?? {};
      if (scene === 'Login') {
        note('login');
        press('button_fastLogin');
        press('button_start'); // there for those who have been here before
      } else if (scene === 'Hall') {
        note('hall');
        press('quickStart');
        press('btnSure'); // for those who are back so soon that their seat still waits for them
      } else if (scene === 'Game') {
        const { gold } = state;
        window.before ??= gold;
        tap(innerWidth * 0.4, innerHeight * 0.4);
        if (gold === window.before) return;
        note('shot');
        clearInterval(look);
        done();
      }
    }, 100);
  });
}

/** One visit of a slow phone: seconds, files and bytes up to each step. The browser keeps what a context has already fetched. */
export async function visit(context, line, reached) {
  Object.assign(line.carried, { files: 0, bytes: 0 });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const steps = {};
  await page.exposeFunction('reached', (name, seconds) => {
    steps[name] = { seconds, ...line.carried };
    reached?.(name);
  });
  await page.addInitScript(hurry);
  await page.goto(`http://localhost:${line.port}/?probe`);
  await page.evaluate(() => window.shot);
  await page.close();
  return steps;
}

/** Somebody who comes for the first time, and then again. */
async function visitTwice(browser, port) {
  const line = await mobileLine(port);
  const context = await browser.newContext({ viewport: { width: 852, height: 393 }, deviceScaleFactor: 2 });
  const visits = {
    'A new player': await visit(context, line),
    'The same player, back again': await visit(context, line),
  };
  await context.close();
  line.close();
  return visits;
}

export async function serve(folder, ...options) {
  const server = spawn(process.execPath, ['build/server/main.js', '--port=0', '--fresh', ...options], { cwd: folder });
  const port = await new Promise((ready) => {
    server.stdout.on('data', (text) => /http:/.test(text) && ready(/:(\d+)/.exec(text)[1]));
  });
  return { folder, port, visits: [], close: () => server.kill() };
}

const middle = (visits, shot) => visits.map(shot).sort((a, b) => a.seconds - b.seconds)[Math.floor(visits.length / 2)];

/**
 * Prints seconds, files and bytes up to the login, the hall and the first shot. Where another checkout of the game is named, both
 * are visited in turns, so that whatever else the machine does hits them alike.
 */
export async function measurePhone(browser, other) {
  const games = await Promise.all(
    [other, root].filter(Boolean).map((folder) => serve(folder, '--robots=0', '--toured')),
  );
  for (let i = 0; i < TIMES; i++) {
    for (const { port, visits } of games) visits.push(await visitTwice(browser, port));
  }
  for (const who of Object.keys(games[0].visits[0])) {
    for (const { folder, visits } of games) {
      const steps = ['login', 'hall', 'shot'].map((name) => {
        const { seconds, files, bytes } = middle(visits, (visit) => visit[who][name]);
        return `${name} after ${seconds.toFixed(1)} s (${files} files, ${Math.round(bytes / 1000)} KB)`;
      });
      const shots = visits.map((visit) => visit[who].shot.seconds.toFixed(1)).join(', ');
      console.log(`${who} on a phone${other ? `, ${folder}` : ''}: ${steps.join(', ')}; shots after ${shots}`);
    }
  }
  for (const { close } of games) close();
}
