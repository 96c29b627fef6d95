// The game on a phone updates itself. Whatever goes wrong, the next start finds all files of the old version, or all of the new
// one.
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { StorageKeys } from '#core/base/StorageKeys';
import { readManifest } from '#engine/app/manifest';
import { platform } from '#engine/platform';
import { HotCode } from '#features/updates/PackUpdate';
import { compareVersions, languagePack, MAIN, SEARCH_PATHS } from '#features/updates/packs';
import createUpdate from '#features/updates/resources/updates/HotUpdate';
import createLanguageUpdate from '#features/updates/resources/updates/SubHotUpdate';
import { sealBuild } from '../tools/release.mjs';
import { show } from './engine/stage';
import { keyOf, showKeys } from './helpers/keys';
import { bytes, makersKey, Phone, serve, server, strangersKey, type Texts, versionOf } from './helpers/phone';

const FILES = { 'index.html': 'page 1', 'assets/same.js': 'both', 'assets/old.js': 'code 1' };
const NEXT = { 'index.html': 'page 2', 'assets/same.js': 'both', 'assets/new.js': 'code 2', 'assets/art': 'a fish' };
const OLD = versionOf('1.1', FILES);
const NEW = versionOf('1.1.1', NEXT);

let phone: Phone;

beforeEach(() => {
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  phone = new Phone(OLD);
  serve(NEW);
  showKeys();
});

/** Runs an update to its end. The result is undefined if the game has been killed before. */
async function update(died?: Promise<void>) {
  const view = show(createUpdate());
  const ended = new Promise<HotCode>((resolve) => view.hotUpdate(resolve));
  const code = await (died ? Promise.race([ended, died.then(() => undefined)]) : ended);
  await Promise.resolve();
  return { code, view, name: code === undefined ? 'killed' : HotCode[code] };
}

/** The version that the next start finds. All files have to belong to it. */
async function versionAtStart() {
  const { read } = await phone.start();
  const page = await read('index.html');
  const files = page === 'page 1' ? FILES : NEXT;
  for (const [path, text] of Object.entries(files)) expect(await read(path), path).toBe(text);
  return page;
}

test('the next start runs the new version; only what has changed was fetched', async () => {
  await phone.start();
  expect((await update()).name).toBe('UPDATE_FINISHED');
  expect(server.asked.sort()).toEqual(['assets/art', 'assets/new.js', 'index.html', MAIN.manifest]);
  expect(platform.storage.getItem(StorageKeys.JS_VERSION_SERVERCONTROL)).toBe('1.1.1');
  platform.storage.removeItem(SEARCH_PATHS); // a browser may forget; the files are there
  expect(await versionAtStart()).toBe('page 2');

  serve(NEW);
  expect((await update()).name).toBe('ALREADY_UP_TO_DATE');
  expect(server.asked).toEqual([MAIN.manifest]);

  // if the app is installed anew, it is used when it is newer, or when the update relied on files of the old app
  phone.install(versionOf('1.2', FILES));
  expect(await versionAtStart()).toBe('page 1');
  phone.install(versionOf('1.1.0', { ...FILES, 'assets/same.js': 'changed' }));
  const { read } = await phone.start();
  expect([await read('index.html'), await read('assets/same.js')]).toEqual(['page 1', 'changed']);
});

test('killed at any step, the game starts with one version, and the update goes on', async () => {
  let kills = 0;
  for (let steps = 1; ; steps++) {
    phone = new Phone(OLD);
    const { died } = await phone.start({ steps });
    if ((await update(died)).name === 'UPDATE_FINISHED') break;
    kills++;
    expect(await versionAtStart()).toBe('page 1');
    expect((await update()).name).toBe('UPDATE_FINISHED');
    expect(await versionAtStart()).toBe('page 2');
  }
  expect(kills).toBeGreaterThan(8);
});

test('a line that breaks at random is tried again for what is missing, until all is there', async () => {
  await phone.start();
  let breaks = 3;
  serve(NEW, (path, text) => (path.startsWith('assets/') && breaks-- > 0 ? text.slice(0, 2) : text));
  const view = show(createUpdate());
  const ends: string[] = [];
  view.hotUpdate((code) => ends.push(HotCode[code]));
  await expect.poll(() => ends).toEqual(['UPDATE_FAILED']);
  expect(await versionAtStart()).toBe('page 1');
  server.asked = [];
  for (let tries = 1; ends.at(-1) === 'UPDATE_FAILED'; tries++) {
    view.retry();
    await expect.poll(() => ends.length).toBe(tries + 1);
  }
  expect(server.asked).not.toContain('index.html');
  expect(await versionAtStart()).toBe('page 2');
});

test('a newer version that comes out meanwhile is fetched in place of the one that has failed', async () => {
  await phone.start();
  serve(NEW, (path, text) => (path === 'assets/art' ? undefined : text));
  const view = show(createUpdate());
  const ends: string[] = [];
  view.hotUpdate((code) => ends.push(HotCode[code]));
  await expect.poll(() => ends).toEqual(['UPDATE_FAILED']);
  serve(versionOf('1.1.2', NEXT));
  view.retry();
  await expect.poll(() => ends.at(-1)).toBe('UPDATE_FINISHED');
  expect([platform.storage.getItem(MAIN.versionKey), await versionAtStart()]).toEqual(['1.1.2', 'page 2']);
});

describe('is refused, and the old version stays:', () => {
  const evil = (text: string) => (path: string, real: string) => (path === 'assets/new.js' ? text : real);
  const outside = versionOf('1.2', { ...NEXT, '../../app/index.html': 'evil' });
  const german = versionOf('1.2', NEXT, { path: 'resources/Manifest/langde/project.manifest' });

  test.each<[string, string, typeof NEW, ((path: string, text: string) => string)?]>([
    ['a file of the same size with other content', 'UPDATE_FAILED', NEW, evil('evil 2')],
    ['a file that is larger than announced', 'UPDATE_FAILED', NEW, evil('code 2'.repeat(1000))],
    ['a version that somebody else has signed', 'ERROR_DOWNLOAD_MANIFEST', versionOf('2', NEXT, { key: strangersKey })],
    ['a manifest that was changed', 'ERROR_DOWNLOAD_MANIFEST', { ...NEW, [MAIN.manifest]: `${NEW[MAIN.manifest]} ` }],
    ['a file outside its folder', 'ERROR_DOWNLOAD_MANIFEST', outside],
    ['the manifest of another pack', 'ERROR_DOWNLOAD_MANIFEST', { [MAIN.manifest]: Object.values(german).at(-1)! }],
    ['an older version', 'ALREADY_UP_TO_DATE', versionOf('1.0.9', NEXT)],
    ['silence', 'ERROR_DOWNLOAD_MANIFEST', {}],
  ])('%s', async (_, name, files, change) => {
    await phone.start();
    serve(files, change);
    expect((await update()).name).toBe(name);
    expect(await versionAtStart()).toBe('page 1');
  });
});

test('a full disk keeps the old version; with room again, the update comes through', async () => {
  const app = [...phone.disk.files.values()].reduce((sum, { length }) => sum + length, 0);
  await phone.start({ space: app + 10 });
  expect((await update()).name).toBe('DISK_FULL');
  expect(await versionAtStart()).toBe('page 1');
  expect((await update()).name).toBe('UPDATE_FINISHED');
  expect(await versionAtStart()).toBe('page 2');
});

/** What a build leaves on the server. */
function built(version: string, hello: string): Texts {
  const folder = mkdtempSync(`${tmpdir()}/build-`);
  writeFileSync(`${folder}/index.html`, `page ${version}`);
  sealBuild(folder, version, { en: { hello } }, makersKey);
  const files = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => `${parentPath}/${name}`);
  const texts = files.map((file) => [file.slice(folder.length + 1), readFileSync(file, 'utf8')]);
  rmSync(folder, { recursive: true });
  return Object.fromEntries(texts);
}

test('a language that is published by itself keeps no phone from the next version of the game', async () => {
  const [game, later] = [built('1.2', 'Hello'), built('1.3', 'Hi')];
  const { manifest } = languagePack('langen');
  const place = readManifest(bytes(game[manifest]!))!.root.slice(1);
  for (const path of [manifest, 'langen/words.json']) game[place + path] = later[place + path]!;
  serve(game);
  await phone.start();
  expect((await update()).name).toBe('UPDATE_FINISHED');

  await phone.start();
  const view = show(createLanguageUpdate());
  await new Promise((resolve) => view.hotUpdate(resolve, 'langen'));
  const { read } = await phone.start();
  expect([await read('index.html'), await read('langen/words.json')]).toEqual(['page 1.2', '{"hello":"Hi"}']);
});

test('a version that has lost a file is not started', async () => {
  await phone.start();
  await update();
  const files = [...phone.disk.files.keys()].filter((path) => path.endsWith('1.1.1/assets/art'));
  await phone.disk.remove(files);
  expect([files.length, await versionAtStart()]).toEqual([1, 'page 1']);
});

test('an app without its list of files says so', async () => {
  await phone.disk.remove([`/app/${MAIN.manifest}`]);
  await phone.start();
  expect((await update()).name).toBe('ERROR_NO_LOCAL_MANIFEST');
});

test.each([
  ['1.2', '1.10', -8],
  ['1.1', '1.1.1', -1],
  ['1.1', '1.1.0', -1],
  ['1.1', '1.1', 0],
  ['1.2', '1.1.9', 1],
  ['1.1.1', '1.1', 1],
])('%s against %s', (running, newest, result) => expect(compareVersions(running, newest)).toBe(result));

test('the bar follows the files', async () => {
  const many = Object.fromEntries(Array.from({ length: 100 }, (_, i) => [`assets/${i}`, `file ${i}`]));
  await phone.start();
  serve(versionOf('2', many));
  const seen: string[] = [];
  const view = show(createUpdate());
  expect([keyOf(view.totalLabel.text), view.totalProgressBar.progress]).toEqual(['fileCheckVer', 0]);
  vi.spyOn(view.totalLabel, 'text', 'set').mockImplementation((text) => void seen.push(text));
  await new Promise((resolve) => view.hotUpdate(resolve));
  expect([seen.length, view.totalProgressBar.progress]).toEqual([98, 1]);
});
