// The measurements of `npm run bench`, each run just long enough to show that it still works.
import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';
import { root } from '../../tools/setup.mjs';

test.each(['frames', 'phone', 'sea', 'economy'])(
  '`npm run bench %s` reaches its end with all its numbers',
  async (what) => {
    const env = { ...process.env, SHORT: '1' };
    const { stdout } = await promisify(execFile)(process.execPath, ['tools/bench.mjs', what], { cwd: root, env });
    expect(stdout).toMatch(/\d/);
    expect(stdout).not.toMatch(/NaN|undefined|Infinity/);
  },
);
