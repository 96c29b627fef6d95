// Lists and signs the files of a version, so that phones take it for an update.
import { createHash, createPublicKey, generateKeyPairSync, sign } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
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

export const digestOf = (content) => createHash('sha256').update(content).digest('hex');

export const signatureOf = (text, key) =>
  sign('sha256', Buffer.from(text), { key, dsaEncoding: 'ieee-p1363' }).toString('base64');
