// Makes a fresh checkout ready: packages, the messages' code, and for the tests a browser. Needs nothing but Node and npm.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { delimiter } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const SHOWN = { cwd: root, stdio: 'inherit' };

/** Ends here when a program has failed. */
function expectDone(what, { status, error }) {
  if (status === 0) return;
  console.error(`\n${what} failed${error ? `: ${error.message}` : ''}`);
  process.exit(status || 1);
}

/** Runs a program of a package, by its file: a shell would split paths at their spaces. */
export function run(program, ...args) {
  const started = spawnSync(process.execPath, [`${root}node_modules/${program}`, ...args], SHOWN);
  expectDone([program, ...args].join(' '), started);
}

/** Runs a command of the system; on Windows, npm is found only by a shell. */
const command = (line) => expectDone(line, spawnSync(line, { ...SHOWN, shell: true }));

/** What the packages ask for, as in package.json. */
export function isFit(version) {
  const [major, minor] = version.split('.').map(Number);
  return major === 20 ? minor >= 19 : major > 22 || (major === 22 && minor >= 12);
}

/** What stands in a file, or in all files of a folder, in short. Times say nothing: an archive brings its own. */
export function digest(path) {
  const hash = createHash('sha256');
  const read = (path) => {
    if (!statSync(path).isDirectory()) return hash.update(readFileSync(path));
    for (const name of readdirSync(path)) {
      hash.update(name);
      read(`${path}/${name}`);
    }
  };
  read(path);
  return hash.digest('hex');
}

/** Whether something was made from just that. */
export const isFrom = (mark, origin) => existsSync(mark) && readFileSync(mark, 'utf8') === origin;

/** Installs the packages that package-lock.json asks for, if they are not there yet. */
function installPackages() {
  const mark = `${root}node_modules/.installed`;
  const origin = [digest(`${root}package-lock.json`), process.version, process.platform, process.arch].join(' ');
  if (isFrom(mark, origin)) return;
  console.log('Installing packages …');
  command('npm ci --include=dev --no-audit --no-fund');
  writeFileSync(mark, origin);
}

/** Writes the code of the messages when a .proto file has changed. */
function generateMessages() {
  const made = `${root}src/core/proto/gen`;
  const origin = digest(`${root}proto`);
  if (isFrom(`${made}/.from`, origin)) return;
  rmSync(made, { recursive: true, force: true });
  run('@bufbuild/buf/bin/buf', 'generate');
  writeFileSync(`${made}/.from`, origin);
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
/** Where they lie on systems that have none on the path. */
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
  'C:/Program Files (x86)/Microsoft/Edge/Application/msedge.exe',
];

/** Where the first of these programs lies that is on the path. */
export function findProgram(...names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) if (existsSync(`${folder}/${name}`)) return `${folder}/${name}`;
  }
  return undefined;
}

/** A Chromium: the one that CHROMIUM names, one on the path, or one installed now. */
export function findBrowser() {
  const found = () => process.env.CHROMIUM || findProgram(...BROWSERS) || PLACES.find(existsSync);
  const known = found();
  if (known) return known;
  if (existsSync('/usr/bin/apt-get') && process.getuid?.() === 0) {
    console.log('Installing Chromium for the tests …');
    command('apt-get update -qq');
    command('apt-get install -y -qq chromium fonts-noto-cjk');
  }
  const now = found();
  if (now) return now;
  console.error('The tests play the game in Chromium. Install it, or name it: CHROMIUM=/path/to/chromium npm test');
  process.exit(1);
}

export function prepare() {
  if (!isFit(process.versions.node)) {
    console.error(`The game needs Node 20 (from 20.19 on), 22 (from 22.12 on) or newer. This is ${process.version}.`);
    process.exit(1);
  }
  installPackages();
  generateMessages();
}

if (process.argv[1] === fileURLToPath(import.meta.url)) prepare();
