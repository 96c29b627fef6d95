// Makes a fresh checkout ready: packages, the messages' code, and for the tests a browser. Needs nothing but Node and npm.
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Runs a command in the project, with its output shown; ends here when it fails. */
export function run(command, ...args) {
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status === 0) return;
  console.error(`\n${command} ${args.join(' ')} failed${error ? `: ${error.message}` : ''}`);
  process.exit(status || 1);
}

/** Installs the packages that package-lock.json asks for, if they are not there yet. */
export function installPackages() {
  const mark = `${root}node_modules/.installed`;
  const wanted = readFileSync(`${root}package-lock.json`, 'utf8');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return;
  console.log('Installing packages …');
  run('npm', 'ci', '--no-audit', '--no-fund');
  writeFileSync(mark, wanted);
}

/** When a file, or anything in a folder, was last changed. */
export function newest(path) {
  const stat = statSync(path);
  if (!stat.isDirectory()) return stat.mtimeMs;
  return Math.max(stat.mtimeMs, ...readdirSync(path).map((name) => newest(`${path}/${name}`)));
}

/** Writes the code of the messages when a .proto file is newer. */
export function generateMessages() {
  const made = `${root}src/core/proto/gen`;
  if (existsSync(made) && newest(made) > newest(`${root}proto`)) return;
  rmSync(made, { recursive: true, force: true });
  run('npx', 'buf', 'generate');
}

/** Chromium draws WebGL without a graphics card, and keeps to itself. */
export const BROWSER_ARGS = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
];

const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** Where the first of these programs lies that is on the path. */
export function findProgram(...names) {
  for (const folder of (process.env.PATH ?? '').split(':')) {
    for (const name of names) if (existsSync(`${folder}/${name}`)) return `${folder}/${name}`;
  }
  return undefined;
}

/** A Chromium: the one that CHROMIUM names, one on the path, or one installed now. */
export function findBrowser() {
  const found = () =>
    process.env.CHROMIUM ||
    findProgram(...BROWSERS) ||
    ['/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'].find(existsSync);
  const known = found();
  if (known) return known;
  if (existsSync('/usr/bin/apt-get') && process.getuid?.() === 0) {
    console.log('Installing Chromium for the tests …');
    run('apt-get', 'update', '-qq');
    run('apt-get', 'install', '-y', '-qq', 'chromium', 'fonts-noto-cjk');
  }
  const now = found();
  if (now) return now;
  console.error('The tests play the game in Chromium. Install it, or name it: CHROMIUM=/path/to/chromium npm test');
  process.exit(1);
}

export function prepare() {
  installPackages();
  generateMessages();
}

if (process.argv[1] === fileURLToPath(import.meta.url)) prepare();
