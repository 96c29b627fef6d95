// A phone in a real browser: the game on it updates itself to the next build, even if the connection breaks or the page is
// closed in the middle.
import { appendFileSync, cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { fileURLToPath } from 'node:url';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { attach, handleWeb } from '#server';
import { serveFile } from '#server/core/files';
import { KEY } from '../../tools/build.mjs';
import { makerKey, sealBuild } from '../../tools/release.mjs';
import { Player } from './browser';

const root = fileURLToPath(new URL('../..', import.meta.url));
const built = `${root}build/client`;
const next = mkdtempSync(`${tmpdir()}/next-`);
const site = { folder: built, cuts: 0 };
/** What the line may cut: downloads of the game. The app itself, which the stand-in phone takes from here, lies on a real phone. */
const isDownload = (url: string) => url.endsWith('.js') && !url.startsWith('/phone/');
const http = createServer(async (request, response) => {
  if (await handleWeb(world, request, response)) return;
  const isCut = site.cuts > 0 && isDownload(request.url!) && Math.random() < 0.2;
  if (isCut && site.cuts--) request.socket.destroy();
  else void serveFile(site.folder, request, response);
});
const { world, close } = attach(http);
let player: Player;

/** Builds the game again under another title, so that each of its scripts is a new file. */
function makeNext() {
  cpSync(built, next, { recursive: true });
  const page = readFileSync(`${next}/index.html`, 'utf8');
  writeFileSync(`${next}/index.html`, page.replace(/<title>.*<\/title>/, '<title>The next build</title>'));
  for (const file of readdirSync(`${next}/assets`)) {
    if (file.endsWith('.js')) appendFileSync(`${next}/assets/${file}`, '\n// the next build\n');
  }
  sealBuild(next, '9.0.0', {}, makerKey(KEY));
}

beforeAll(async () => {
  makeNext();
  await new Promise<void>((ready) => http.listen(0, ready));
  player = await Player.arrive(`http://localhost:${(http.address() as AddressInfo).port}`, 'Chromium', '/phone/');
});

afterAll(async () => {
  await player?.leave();
  close();
  http.closeAllConnections();
  http.close();
  rmSync(next, { recursive: true });
});

const isOpen = async () => {
  const scene = await player.page.evaluate('window.game?.scene').catch(() => undefined);
  return scene === 'Login' && !!(await player.find('button_fastLogin'))?.visible;
};

test('the game on a phone becomes the next build, whatever the line and the player do meanwhile', async () => {
  const { page } = player;
  await expect.poll(isOpen).toBe(true);
  const title = () => page.evaluate('document.title');
  const address = await page.evaluate<string>('location.href');
  const first = await title();

  Object.assign(site, { folder: next, cuts: 6 });
  await page.goto(address);
  const isUpdating = async () => (await player.find('totalProgressBar').catch(() => null))?.visible;
  await player.scene('Login');
  await expect.poll(isUpdating).toBe(true);
  expect(await title()).toBe(first);
  await page.goto('about:blank');
  await page.goto(address);

  const arrives = async () => {
    const scene = await page.evaluate('window.game?.scene').catch(() => undefined);
    if (scene === 'Login' && (await player.find('btnSure').catch(() => null))?.visible) await player.tap('btnSure');
    return (await title()) === 'The next build' && (await isOpen());
  };
  await expect.poll(arrives, { interval: 300 }).toBe(true);
  expect(player.errors.filter((error) => !/ERR_|Failed to load resource/.test(error))).toEqual([]);
});
