// Faces that players upload: small pictures, kept beside the accounts and served to everybody.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { dirname, join } from 'node:path';
import type { World } from './world';

/** Pictures by name, for servers that keep nothing. */
const inMemory = new Map<string, Buffer>();

const folderOf = (world: World) => world.options.save && join(dirname(world.options.save), 'faces');

const isJpeg = (bytes: Buffer) => bytes.length > 100 && bytes.readUInt16BE(0) === 0xffd8;

/** The name under which a picture can be fetched; nothing when it is none. */
export function keepFace(world: World, bytes: Buffer) {
  if (!isJpeg(bytes)) return undefined;
  const name = `${createHash('sha256').update(bytes).digest('hex').slice(0, 32)}.jpg`;
  const folder = folderOf(world);
  if (folder) {
    mkdirSync(folder, { recursive: true });
    writeFileSync(join(folder, name), bytes);
  } else {
    inMemory.set(name, bytes);
  }
  return name;
}

export function sendFace(world: World, name: string, response: ServerResponse) {
  const file = join(folderOf(world) ?? '', name);
  const bytes = inMemory.get(name) ?? (folderOf(world) && existsSync(file) ? readFileSync(file) : undefined);
  response.writeHead(bytes ? 200 : 404, { 'Content-Type': 'image/jpeg', 'Cache-Control': 'max-age=31536000' });
  response.end(bytes);
}
