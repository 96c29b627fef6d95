// Builds what `npm start` serves: the client, the stand-in phone and the server, only when something in them has changed.
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { makerKey, publicHalf, sealBuild } from './release.mjs';
import { newest, root, run } from './setup.mjs';

const SOURCES = ['src', 'resources', 'proto', 'server', 'tools', 'index.html', 'vite.config.ts', 'package-lock.json'];

/** Languages that an app can bring up to date by themselves. */
const PACKS = ['zh_tw', 'en'];

export function build() {
  const made = `${root}build/server/main.js`;
  if (existsSync(made) && statSync(made).mtimeMs > Math.max(...SOURCES.map((name) => newest(root + name)))) return;
  console.log('Building the game …');
  // phones take updates only from the maker whose key they were built with
  const key = makerKey(process.env.UPDATE_KEY_FILE ?? `${root}data/maker.pem`);
  process.env.VITE_UPDATE_KEY ??= publicHalf(key);
  run('npx', 'vite', 'build', '--logLevel', 'warn');
  const { version } = JSON.parse(readFileSync(`${root}package.json`, 'utf8'));
  const languages = Object.fromEntries(PACKS.map((name) => [name, wordsOf(name)]));
  sealBuild(`${root}build/client`, `${version}.${Math.round(Date.now() / 1000)}`, languages, key);
  run('npx', 'vite', 'build', '--logLevel', 'warn', '--config', 'tools/phone/vite.config.ts');
  run('npx', 'vite', 'build', '--logLevel', 'warn', '--ssr', 'server/main.ts', '--outDir', 'build/server');
}

function wordsOf(language) {
  const folder = `${root}resources/lang/${language}/`;
  return Object.assign({}, ...readdirSync(folder).map((file) => JSON.parse(readFileSync(folder + file, 'utf8'))));
}
