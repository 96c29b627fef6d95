// What a developer does with a checkout: he installs it with the Node that he has, builds it, and starts its server.
import * as fs from 'node:fs';
import { mkdirSync, mkdtempSync, utimesSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { win32 } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { attach } from '#server';
import { readOptions } from '#server/core/options';
import { originOf } from '../tools/build.mjs';
import { makerKey } from '../tools/release.mjs';
import { digest, isFit } from '../tools/setup.mjs';

test('versions of Node in which packages would be missing are known before anything is installed', () => {
  const versions = ['18.20.4', '20.18.3', '20.19.0', '21.7.3', '22.11.0', '22.12.0', '23.0.0', '26.1.0'];
  expect(versions.filter(isFit)).toEqual(['20.19.0', '22.12.0', '23.0.0', '26.1.0']);
});

test('a build is remembered by what it was made from: content, whatever its age, settings and the key', () => {
  const folder = mkdtempSync(`${tmpdir()}/sources-`);
  const write = (text: string, time: number) => {
    writeFileSync(`${folder}/file`, text);
    utimesSync(`${folder}/file`, time, time);
    return digest(folder);
  };
  const first = write('first', 2000);
  expect([write('first', 3000) === first, write('other', 1000) === first]).toEqual([true, false]);

  const key = makerKey(`${folder}/key`);
  const before = originOf(key);
  expect([originOf(key) === before, originOf(makerKey(`${folder}/other`)) === before]).toEqual([true, false]);
  vi.stubEnv('VITE_WEB_URL', 'https://game.example');
  onTestFinished(() => void vi.unstubAllEnvs());
  expect(originOf(key)).not.toBe(before);
});

test.each([
  [{}, 'http://localhost', 'ws://localhost/socket', 'http://localhost'],
  [
    { VITE_WEB_URL: '', VITE_SOCKET_URL: '', VITE_PAY_URL: '' },
    'http://localhost',
    'ws://localhost/socket',
    'http://localhost',
  ],
  [{ VITE_WEB_URL: 'https://a.example/' }, 'https://a.example', 'wss://a.example/socket', 'https://a.example'],
  [
    { VITE_SOCKET_URL: 'wss://b.example/', VITE_PAY_URL: 'https://c.example/' },
    'http://localhost',
    'wss://b.example/',
    'https://c.example',
  ],
])('a build with the settings %j finds its servers', async (settings, ...found) => {
  for (const [name, value] of Object.entries(settings)) vi.stubEnv(name, value);
  onTestFinished(() => void vi.unstubAllEnvs());
  vi.resetModules();
  const { SERVERS } = await import('#core/base/servers');
  expect([SERVERS.web, SERVERS.socket, SERVERS.pay]).toEqual(found);
});

test('a server can start anew on the port that it has', async () => {
  const http = createServer().listen(0);
  attach(http).close();
  const { close } = attach(http);
  onTestFinished(() => {
    close();
    http.close();
  });
  const line = new WebSocket(`ws://localhost:${(http.address() as AddressInfo).port}/socket`);
  await new Promise((open, failed) => line.once('open', open).once('error', failed));
});

test.each(['--port=abc', '--port=70000', '--gold=-1', '--items=100001:5k', '--delay=soon'])(
  'the server refuses %s in a sentence',
  (option) => {
    expect(() => readOptions([option], '')).toThrow(option.replace('=', " can't be "));
  },
);

test('an option without a value is like none', () => {
  expect(readOptions(['--save=', '--luck=', '--items=', '--delay='], 'here')).toEqual(readOptions([], 'here'));
});

test.each([
  ['a port that is taken', { errno: -98, code: 'EADDRINUSE', port: 80 }, 'Port 80 is taken'],
  ['a port that is not allowed', { errno: -13, code: 'EACCES', port: 80 }, 'Port 80 is not allowed'],
  ['a folder that may not be written to', { errno: -13, code: 'EACCES' }, 'cannot start: the reason'],
  ['a fault of the program', {}, undefined],
])('%s is told in a sentence, unless only the whole error helps', async (_, facts, sentence) => {
  const error = Object.assign(new Error('the reason'), facts);
  const say = vi.spyOn(console, 'error').mockImplementation(() => {});
  const exit = vi.fn();
  vi.resetModules();
  vi.doMock('../server/index', () => ({ open: () => Promise.reject(error) }));
  vi.stubGlobal('process', { ...process, stdout: process.stdout, stderr: process.stderr, argv: [], exit });
  onTestFinished(() => void vi.unstubAllGlobals());
  const thrown = await import('../server/main').catch((reason) => reason);
  if (sentence) expect([say.mock.lastCall, exit.mock.lastCall]).toEqual([[expect.stringContaining(sentence)], [1]]);
  else expect(thrown).toBe(error);
});

test('the page is also found where paths are written as on Windows', async () => {
  const page = mkdtempSync(`${tmpdir()}/page-`);
  mkdirSync(`${page}/assets`);
  for (const name of ['index.html', 'assets/main.js']) writeFileSync(`${page}/${name}`, name);
  const on = (read: (path: string) => unknown) => (path: string) => read(path.replaceAll('\\', '/'));
  const files = { existsSync: on(fs.existsSync), statSync: on(fs.statSync), readFileSync: on(fs.readFileSync) };
  vi.resetModules();
  vi.doMock('node:path', () => win32);
  vi.doMock('node:fs', () => ({ ...fs, ...files }));
  const { serveFile } = await import('#server/core/files');
  const server = createServer((request, response) => void serveFile(page, request, response)).listen(0);
  onTestFinished(() => void server.close());
  const get = async (path: string) =>
    (await fetch(`http://localhost:${(server.address() as AddressInfo).port}${path}`)).text();
  expect([await get('/'), await get('/assets/main.js'), await get('/..%5C..%5Cetc%5Chostname')]).toEqual([
    'index.html',
    'assets/main.js',
    'not found',
  ]);
});
