// Lists and signs the files of a version, so that phones take it for an update.
import { createHash, createPublicKey, generateKeyPairSync, sign } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** The maker's key from a file; a machine that has none makes its own. */
export function makerKey(file) {
  if (!existsSync(file)) {
    const { privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, privateKey.export({ type: 'pkcs8', format: 'pem' }), { mode: 0o600 });
  }
  return readFileSync(file, 'utf8');
}

/** The half of the key that the game is built with. */
export const publicHalf = (key) => createPublicKey(key).export({ type: 'spki', format: 'der' }).toString('base64');

/** `files` holds the content of each by its path. */
export function seal({ path, version, root = '/' }, files, key) {
  const assets = Object.fromEntries(
    Object.entries(files).map(([name, content]) => [name, { size: content.length, digest: digestOf(content) }]),
  );
  const json = JSON.stringify({ path, version, root, assets });
  return `${signatureOf(json, key)}\n${json}`;
}

/** Where phones look for newer words. The game has a copy of its own, which changes only with the game. */
const PACKS = 'packs/';

/**
 * Makes a built client into a version that phones can take. The words of the languages that are not built into an app lie
 * beside it as packs, which can also be brought up to date alone.
 */
export function sealBuild(folder, version, languages, key) {
  const write = (path, content) => {
    mkdirSync(dirname(`${folder}/${path}`), { recursive: true });
    writeFileSync(`${folder}/${path}`, content);
  };
  for (const [name, words] of Object.entries(languages)) {
    const file = `lang${name}/words.json`;
    const path = `resources/Manifest/lang${name}/project.manifest`;
    const content = Buffer.from(JSON.stringify(words));
    const list = seal({ path, version, root: `/${PACKS}` }, { [file]: content }, key);
    for (const place of ['', PACKS]) {
      write(place + file, content);
      write(place + path, list);
    }
  }
  const path = 'resources/Manifest/Main/project.manifest';
  write(path, seal({ path, version }, filesIn(folder, path), key));
}

/** All that belongs to the game. */
function filesIn(folder, manifest) {
  const paths = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => `${entry.parentPath}/${entry.name}`.replaceAll('\\', '/').slice(folder.length + 1))
    .filter((path) => path !== manifest && !path.startsWith('phone/') && !path.startsWith(PACKS));
  return Object.fromEntries(paths.sort().map((path) => [path, readFileSync(`${folder}/${path}`)]));
}

/** A new app, as the update service names it. */
export const sealApp = (app, key) => {
  const updateDigest = digestOf(app);
  return { updateDigest, updateSign: signatureOf(`app ${updateDigest}`, key) };
};

export const digestOf = (content) => createHash('sha256').update(content).digest('hex');

export const signatureOf = (text, key) =>
  sign('sha256', Buffer.from(text), { key, dsaEncoding: 'ieee-p1363' }).toString('base64');
