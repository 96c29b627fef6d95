// npm test: types, style, tests of behaviour, and the game played in a real browser. The last line counts.
import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { findBrowser, prepare, root, run } from './setup.mjs';

prepare();
process.env.CHROMIUM = findBrowser();
run('npx', 'tsc', '--noEmit');
run('npx', 'biome', 'check', '--error-on-warnings');
const { build } = await import('./build.mjs');
build();

const report = `${root}build/tests.json`;
rmSync(report, { force: true });
const args = [
  'vitest',
  'run',
  '--reporter=default',
  '--reporter=json',
  `--outputFile=${report}`,
  ...process.argv.slice(2),
];
const { status } = spawnSync('npx', args, { cwd: root, stdio: 'inherit' });
const { numPassedTests, numTotalTests } = JSON.parse(readFileSync(report, 'utf8'));
const failed = numTotalTests - numPassedTests;
console.log(`\n${numPassedTests} passed, ${failed} failed`);
process.exit(status || (failed ? 1 : 0));
