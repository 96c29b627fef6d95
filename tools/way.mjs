// What a newcomer meets up to the first shot, so that it can come first: letters by the font that shows them, and pictures by the
// scene that they are fetched for. `npm run fonts way` plays there, adds new letters and notes the pictures anew; whatever is missing only
// comes later.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { mobileLine } from './bench/line.mjs';
import { serve, visit } from './bench/phone.mjs';
import { build } from './build.mjs';
import { BROWSER_ARGS, findBrowser, root } from './setup.mjs';

const FILE = `${root}tools/way.json`;
/** Chance has its say in names and tips. */
const VISITORS = 3;
/** What is fetched for, after each step of a visit. */
const NEXT = { login: 'hall', hall: 'table' };

export const readTheWay = () => JSON.parse(readFileSync(FILE, 'utf8'));

/** Runs in the page: tells which letters the game measures, in which fonts. That alone fetches them. */
function listen() {
  const { measureText } = CanvasRenderingContext2D.prototype;
  CanvasRenderingContext2D.prototype.measureText = function (letters) {
    window.met(this.font, letters);
    return measureText.call(this, letters);
  };
}

/** Milliseconds for each step of one who is shown around. */
const READS = 2500;

async function lookAround(context, port) {
  const page = await context.newPage();
  await page.goto(`http://localhost:${port}/?probe`);
  const find = (name) => {
    const found = window.game?.find(name);
    return found?.visible && [found.x + found.width / 2, found.y + found.height / 2];
  };
  for (const name of ['button_fastLogin', 'handNode', 'guideNode', 'goNode']) {
    await page.waitForFunction(find, name, { polling: 200 });
    await page.waitForTimeout(READS);
    const place = await page.waitForFunction(find, name, { polling: 200 }); // it may have moved, or be away for a moment
    await page.mouse.click(...(await place.jsonValue()));
  }
  await page.waitForTimeout(READS);
  await page.close();
}

/** Without them, each picture is fetched by itself, and only when somebody asks for it. */
const PACKS = /\/pictures_\w+-/;

/** Under which name the game imports a picture that the page has fetched; several are called alike, so their content tells. */
function importsOf(folder) {
  const names = readdirSync(`${root}src/ui/cast`, { recursive: true }).filter((name) => name.endsWith('.webp'));
  const own = new Map(names.map((name) => [readFileSync(`${root}src/ui/cast/${name}`, 'base64'), name]));
  return (address) => {
    const [, file, name] = /\/assets\/((.+)-.{8}\.webp)$/.exec(address) ?? [];
    if (!file) return undefined;
    const found = own.get(readFileSync(`${folder}/assets/${file}`, 'base64'));
    return found ? `/src/ui/cast/${found}` : `@lobehub/fluent-emoji-3d/assets/${name}.webp`;
  };
}

export async function noteTheWay() {
  const { letters } = readTheWay();
  const pictures = { login: [], hall: [], table: [] };
  await build();
  const importOf = importsOf(`${root}build/client`);
  const { chromium } = await import('playwright-core');
  const browser = await chromium.launch({ executablePath: findBrowser(), args: BROWSER_ARGS });
  const server = await serve(root, '--robots=3', '--toured');
  const line = await mobileLine(server.port);
  const tour = await serve(root);
  const visits = [];
  for (let i = 0; i < VISITORS; i++) {
    const context = await browser.newContext({ viewport: { width: 852, height: 393 } });
    await context.exposeFunction('met', (font, text) => {
      for (const family of Object.keys(letters)) {
        if (font.includes(family)) letters[family] += text.replace(/[\0-\u00a0]/g, '');
      }
    });
    await context.addInitScript(listen);
    await context.route(PACKS, (route) => route.abort());
    let scene = 'login';
    const fetched = {};
    context.on('request', (request) => {
      const name = importOf(request.url());
      if (name && scene) fetched[name] ??= scene;
    });
    const reached = (step) => {
      scene = NEXT[step];
    };
    await visit(context, line, reached);
    visits.push(fetched);
    await visit(context, line); // who comes back sees his name
    await lookAround(context, tour.port);
    await context.close();
  }
  await browser.close();
  line.close();
  for (const { close } of [server, tour]) close();
  // who swims by, and whose face it is, differs: that can come by itself
  for (const [name, scene] of Object.entries(visits[0])) {
    if (visits.every((fetched) => name in fetched)) pictures[scene].push(name);
  }
  for (const family of Object.keys(letters)) letters[family] = [...new Set(letters[family])].sort().join('');
  writeFileSync(FILE, `${JSON.stringify({ letters, pictures }, null, 2)}\n`);
}
