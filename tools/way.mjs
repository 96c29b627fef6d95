// What a newcomer meets up to the first shot, so that it can come first: letters by the font that shows them, and pictures by the
// scene that they are fetched for. `npm run fonts way` plays there and adds what is new; whatever is missing only comes later.
import { readFileSync, writeFileSync } from 'node:fs';
import { mobileLine } from './bench/line.mjs';
import { serve, visit } from './bench/phone.mjs';
import { build } from './build.mjs';
import { BROWSER_ARGS, findBrowser, root } from './setup.mjs';

const FILE = `${root}tools/way.json`;
/** The first is shown around. Chance has its say in names and tips. */
const VISITORS = 3;
/** What is fetched for, after each step of a visit. */
const NEXT = { login: 'hall', hall: 'table' };

export const readTheWay = () => JSON.parse(readFileSync(FILE, 'utf8'));

/** Runs in the page: tells which letters the game looks for, in which fonts. */
function listen() {
  const { check } = FontFaceSet.prototype;
  FontFaceSet.prototype.check = function (font, letters) {
    window.met(font, letters);
    return check.call(this, font, letters);
  };
}

export async function noteTheWay() {
  const { letters, pictures } = readTheWay();
  const known = new Set(Object.values(pictures).flat());
  await build();
  const { chromium } = await import('playwright-core');
  const browser = await chromium.launch({ executablePath: findBrowser(), args: BROWSER_ARGS });
  for (let i = 0; i < VISITORS; i++) {
    const server = await serve(root, '--robots=3', ...(i ? ['--toured'] : []));
    const line = await mobileLine(server.port);
    const context = await browser.newContext({ viewport: { width: 852, height: 393 } });
    await context.exposeFunction('met', (font, text) => {
      for (const family of Object.keys(letters)) {
        if (font.includes(family)) letters[family] += text.replace(/[\0-\u00a0]/g, '');
      }
    });
    await context.addInitScript(listen);
    let scene = 'login';
    context.on('request', (request) => {
      const [, name] = /\/assets\/([\da-f-]+)-.{8}\.webp$/.exec(request.url()) ?? [];
      if (scene && name && !known.has(name)) pictures[scene].push(name);
      known.add(name);
    });
    const reached = (step) => {
      scene = NEXT[step];
    };
    await visit(context, line, reached);
    await visit(context, line); // who comes back sees his name
    await context.close();
    line.close();
    server.close();
  }
  await browser.close();
  for (const family of Object.keys(letters)) letters[family] = [...new Set(letters[family])].sort().join('');
  writeFileSync(FILE, `${JSON.stringify({ letters, pictures }, null, 2)}\n`);
}
