// npm test: types, style, tests of behaviour, and the game played in a real browser. The last line counts.
import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { findBrowser, prepare, root, run } from './setup.mjs';

prepare();
process.env.CHROMIUM = findBrowser();
run('npx', 'tsc', '--noEmit');
run('npx', 'biome', 'check', '--error-on-warnings');
const { build } = await import('./build.mjs');
await build();

const report = `${root}build/tests.json`;
const count = { passed: 0, failed: 0 };

/** Runs some of the tests and adds up how they went. */
function test(...which) {
  rmSync(report, { force: true });
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile=${report}`];
  const { status } = spawnSync('npx', ['vitest', 'run', ...reporters, ...which], { cwd: root, stdio: 'inherit' });
  const { numPassedTests, numTotalTests } = JSON.parse(readFileSync(report, 'utf8'));
  count.passed += numPassedTests;
  count.failed += numTotalTests - numPassedTests || (status ? 1 : 0);
}

const chosen = process.argv.slice(2);
if (chosen.length) {
  test(...chosen);
} else {
  test('--exclude', 'test/play/**');
  test('test/play/'); // a browser that draws by software needs the machine for itself
}
console.log(`\n${count.passed} passed, ${count.failed} failed`);
process.exit(count.failed ? 1 : 0);
