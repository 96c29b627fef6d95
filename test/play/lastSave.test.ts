// The built server as a program of its own: whatever ends it, what players have done is on the disk before, or it says why not.
import { spawn } from 'node:child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { describe, expect, onTestFinished, test } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BareClient } from '../helpers/bareClient';

const faceIconUrl = `/faces/${'0'.repeat(32)}.jpg`;

/** A server with a player whose new face no longer fits on the disk. */
async function startOnFullDisk() {
  const folder = mkdtempSync(`${tmpdir()}/game-`);
  const save = `${folder}/accounts.json`;
  const server = spawn(process.execPath, ['build/server/main.js', '--port=0', `--save=${save}`]);
  onTestFinished(() => void server.kill('SIGKILL'));
  const ended = new Promise((done) => server.once('exit', (...how) => done(how)));
  const port = await new Promise<number>((ready) => {
    server.stdout.on('data', (text) => ready(Number(/localhost:(\d+)/.exec(String(text))?.[1])));
  });
  const player = new BareClient(() => port);
  await player.visit('A'.repeat(32));
  symlinkSync('/dev/full', `${save}.new`);
  await player.post(ClientCmd.UPDATE_USER_FACEICON, { faceIconUrl });
  return { folder, save, server, ended };
}

describe.runIf(existsSync('/dev/full'))('on a full disk', () => {
  test('a server whose window is closed saves as soon as there is room', async () => {
    const { save, server, ended } = await startOnFullDisk();
    server.stdout.destroy();
    server.stderr.destroy();
    server.kill('SIGHUP');
    await new Promise((goOn) => setTimeout(goOn, 2500));
    expect([server.exitCode, server.signalCode]).toEqual([null, null]);
    rmSync(`${save}.new`);
    expect(await ended).toEqual([0, null]);
    expect(readFileSync(save, 'utf8')).toContain(faceIconUrl);
  });

  test('a server that waits for room says so when it ends without having saved', async () => {
    const { folder, server, ended } = await startOnFullDisk();
    let said = '';
    server.stderr.on('data', (text) => (said += text));
    server.kill('SIGTERM');
    await expect.poll(() => said).toContain('as soon as there is room');
    rmSync(folder, { recursive: true });
    expect(await ended).toEqual([1, null]);
    expect(said).toContain('cannot be saved: ENOENT');
  });
});
