// A new build of the game shuts nobody out who has the old page open.

import { existsSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname } from 'node:path';
import { beforeAll, expect, test, vi } from 'vitest';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { comeBack } from '#core/session/comeBack';
import { cameFrom } from '#engine/newBuild';
import { platform } from '#engine/platform';
import { open } from '#server';
import { replaceClient } from '../tools/build.mjs';
import { clock, holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

beforeAll(holdOutside);

test('the server has the scripts of the last build beside the new ones, and no older ones', async () => {
  const folder = mkdtempSync(`${tmpdir()}/build-`);
  const client = `${folder}/client`;
  const write = (path: string, text: string) => {
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, text);
  };
  const build = (name: string) => {
    const next = `${folder}/next`;
    write(`${next}/index.html`, `<script src="/assets/${name}.js">`);
    write(`${next}/assets/${name}.js`, name);
    write(`${next}.br/assets/${name}.js`, `${name}, pressed`);
    replaceClient(client, next);
  };
  for (const name of ['first', 'second', 'third', 'third']) build(name); // the last one has changed only the server
  const { port, close } = await open({}, client);
  const get = async (path: string, encoding: string) => {
    const headers = { 'Accept-Encoding': encoding };
    const { status, headers: got } = await fetch(`http://localhost:${port}/${path}`, { headers, method: 'HEAD' });
    return [status, got.get('content-encoding')];
  };
  const paths = ['assets/first.js', 'assets/second.js', 'assets/third.js'];
  expect(await Promise.all(paths.map((path) => get(path, 'br')))).toEqual([
    [404, null],
    [200, 'br'],
    [200, 'br'],
  ]);
  expect(await get('assets/second.js', 'identity')).toEqual([200, null]);
  expect(existsSync(`${folder}/next`)).toBe(false);
  await close();
  rmSync(folder, { recursive: true });
});

test('a page that misses a script of a former build comes back once, when the player is free', async () => {
  const page = (script: string) => `<script type="module" crossorigin src="/assets/${script}.js"></script>`;
  const [reload, fetchPage] = [vi.fn(), vi.fn(async () => new Response(page('new')))];
  Object.assign(platform, { reload, fetch: fetchPage, firstScript: '/assets/old.js' });

  await openScene('Game');
  void comeBack();
  await playScene(60);
  expect(reload).not.toHaveBeenCalled();
  await openScene('Hall');
  PopLayerManager.popView(ViewConstantVals.SetUpLayer);
  await playScene(10);
  expect(reload).not.toHaveBeenCalled();
  PopLayerManager.closeView(ViewConstantVals.SetUpLayer, null, true);
  await playScene(5);
  expect(reload).toHaveBeenCalledOnce();
  expect([cameFrom(), cameFrom()]).toEqual(['Hall', null]);

  // it has got the old page once more, or still misses something
  void comeBack();
  await playScene(60);
  expect(reload).toHaveBeenCalledOnce();

  // hours later, the line is cut; then there is no new build; then there is one
  await clock.pass(3_600_000);
  fetchPage.mockRejectedValueOnce(new TypeError('no line')).mockResolvedValueOnce(new Response(page('old')));
  for (const times of [1, 1, 2]) {
    void comeBack();
    await playScene(10);
    expect(reload).toHaveBeenCalledTimes(times);
  }
});
