// npm test: types, style, tests of behaviour, and the game played in a real browser. The last line counts.
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { findBrowser, prepare, root, run } from './setup.mjs';

prepare();
process.env.CHROMIUM = findBrowser();
run('typescript/bin/tsc', '--noEmit');
run('@biomejs/biome/bin/biome', 'check', '--error-on-warnings');
const { build } = await import('./build.mjs');
await build();

const report = `${root}build/tests.json`;
const count = { passed: 0, failed: 0 };

/** Vitest takes a "%" in a path for the beginning of a code, and has to come by another way there. */
function wayIn() {
  const way = `${mkdtempSync(`${tmpdir()}/game-`)}/game`;
  symlinkSync(root, way, 'junction');
  return way;
}
const folder = root.includes('%') ? wayIn() : root;

/** Runs some of the tests and adds up how they went. */
function test(...which) {
  rmSync(report, { force: true });
  const options = ['--root', folder, '--reporter=default', '--reporter=json', `--outputFile=${report}`];
  const vitest = [`${root}node_modules/vitest/vitest.mjs`, 'run', ...options, ...which];
  const { status } = spawnSync(process.execPath, vitest, { cwd: root, stdio: 'inherit' });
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
