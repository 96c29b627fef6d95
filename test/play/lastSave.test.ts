// The built server as a program of its own: whatever ends it, what players have done is on the disk before.
import { spawn } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { expect, onTestFinished, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BareClient } from '../helpers/bareClient';

test.runIf(existsSync('/dev/full'))('a server whose window is closed saves as soon as the disk has room', async () => {
  const save = `${mkdtempSync(`${tmpdir()}/game-`)}/accounts.json`;
  const server = spawn(process.execPath, ['build/server/main.js', '--port=0', `--save=${save}`]);
  onTestFinished(() => void server.kill('SIGKILL'));
  const ended = new Promise((done) => server.once('exit', (...how) => done(how)));
  const port = await new Promise<number>((ready) => {
    server.stdout.on('data', (text) => ready(Number(/localhost:(\d+)/.exec(String(text))?.[1])));
  });
  const player = new BareClient(() => port);
  await player.visit('A'.repeat(32));

  symlinkSync('/dev/full', `${save}.new`);
  const faceIconUrl = `/faces/${'0'.repeat(32)}.jpg`;
  await player.post(ClientCmd.UPDATE_USER_FACEICON, { faceIconUrl });
  server.stdout.destroy();
  server.stderr.destroy();
  server.kill('SIGHUP');
  await new Promise((goOn) => setTimeout(goOn, 2500));
  expect([server.exitCode, server.signalCode]).toEqual([null, null]);
  rmSync(`${save}.new`);
  expect(await ended).toEqual([0, null]);
  expect(readFileSync(save, 'utf8')).toContain(faceIconUrl);
});
