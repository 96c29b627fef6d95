// Builds what `npm start` serves: the client, the stand-in phone and the server, only when something in them has changed.
import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { loadEnv } from 'vite';
import { makerKey, publicHalf, sealApp, sealBuild } from './release.mjs';
import { digest, isFrom, root, run } from './setup.mjs';

const SOURCES = [
  'src',
  'resources',
  'proto',
  'server',
  'tools',
  'public',
  'index.html',
  'vite.config.ts',
  'tsconfig.json',
  'package.json',
  'package-lock.json',
];

const settings = loadEnv('production', root, ['VITE_', 'UPDATE_KEY_FILE']);

/** Phones take updates only from the maker whose key they were built with. */
export const KEY = settings.UPDATE_KEY_FILE || `${root}data/maker.pem`;

/** Languages that an app can bring up to date by themselves. */
const PACKS = ['zh_tw', 'en'];

/** All that a build depends on: files, the maker's key, and the settings in `docs/phones.md`. */
export const originOf = (key) =>
  JSON.stringify([SOURCES.map((name) => digest(root + name)), publicHalf(key), loadEnv('production', root)]);

export async function build() {
  if (settings.UPDATE_KEY_FILE && !existsSync(KEY)) {
    console.error(`UPDATE_KEY_FILE names ${KEY}, which is not there.`);
    process.exit(1);
  }
  const key = makerKey(KEY);
  process.env.VITE_UPDATE_KEY = settings.VITE_UPDATE_KEY || publicHalf(key);
  const origin = originOf(key);
  const mark = `${root}build/.from`;
  if (isFrom(mark, origin)) return;
  console.log('Building the game …');
  rmSync(mark, { force: true });
  const client = `${root}build/client`;
  const next = `${root}build/next`;
  vite('--outDir', next);
  const { version } = JSON.parse(readFileSync(`${root}package.json`, 'utf8'));
  const languages = Object.fromEntries(PACKS.map((name) => [name, wordsOf(name)]));
  sealBuild(next, `${version}.${Math.round(Date.now() / 1000)}`, languages, key);
  await press(next);
  replaceClient(client, next);
  vite('--config', 'tools/phone/vite.config.ts');
  // something to download for those who play the update of the whole app
  const app = randomBytes(8 << 20);
  writeFileSync(`${client}/phone/app.apk`, app);
  writeFileSync(`${client}/phone/app.json`, JSON.stringify(sealApp(app, key)));
  vite('--ssr', 'server/main.ts', '--outDir', 'build/server');
  writeFileSync(mark, origin);
}

const vite = (...options) => run('vite/bin/vite.js', 'build', '--logLevel', 'warn', ...options);

/** Makes scripts and styles as small as can be, once; the server finds them beside the folder. */
async function press(folder) {
  const out = `${folder}.br/assets/`;
  rmSync(out, { recursive: true, force: true });
  mkdirSync(out, { recursive: true });
  const texts = readdirSync(`${folder}/assets`).filter((name) => /\.(js|css)$/.test(name));
  const brotli = promisify(brotliCompress); // at its best, when not told otherwise
  await Promise.all(
    texts.map(async (name) => writeFileSync(out + name, await brotli(readFileSync(`${folder}/assets/${name}`)))),
  );
}

/**
 * Puts the next build in the place of a client. Pages that are still open go on asking for the scripts and pictures that they
 * know: the server finds those of the former build beside the folder. A build that has changed nothing for players replaces none.
 */
export function replaceClient(client, next) {
  const pageOf = (folder) => readFileSync(`${folder}/index.html`, 'utf8');
  const isNew = existsSync(`${client}/index.html`) && pageOf(client) !== pageOf(next);
  for (const kind of ['', '.br']) {
    const former = `${client}.former${kind}`;
    if (isNew) {
      rmSync(former, { recursive: true, force: true });
      mkdirSync(former);
      renameSync(`${client}${kind}/assets`, `${former}/assets`);
    }
    rmSync(client + kind, { recursive: true, force: true });
    renameSync(next + kind, client + kind);
  }
}

function wordsOf(language) {
  const files = ['resources', 'src'].flatMap((folder) =>
    readdirSync(root + folder, { recursive: true }).map((name) => `${root}${folder}/${name}`.replaceAll('\\', '/')),
  );
  const tables = files.filter((file) => file.includes(`resources/lang/${language}/`));
  return Object.assign({}, ...tables.map((file) => JSON.parse(readFileSync(file, 'utf8'))));
}
