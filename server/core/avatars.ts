// Faces that players upload: small pictures, kept beside the accounts and served to everybody.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { dirname, join } from 'node:path';
import type { Player } from './player';
import type { World } from './world';

/** Pictures by name, for servers that save nothing. */
const inMemory = new Map<string, Buffer>();

const folderOf = (world: World) => world.options.save && join(dirname(world.options.save), 'faces');

const MOST_BYTES = 200_000;
/** Pixels. */
const MOST_SIDE = 512;
/** New faces that a player may show. */
const MOST_A_DAY = 20;

/** The longer side of a JPEG in pixels; nothing when it is no JPEG. A small file can hold a huge picture. */
function sideOf(bytes: Buffer) {
  if (bytes.length < 100 || bytes.readUInt16BE(0) !== 0xffd8) return undefined;
  for (let at = 2; at + 9 < bytes.length; at += 2 + bytes.readUInt16BE(at + 2)) {
    const marker = bytes.readUInt16BE(at);
    if (marker < 0xffc0) return undefined;
    const isFrame = marker <= 0xffcf && ![0xffc4, 0xffc8, 0xffcc].includes(marker);
    if (isFrame) return Math.max(bytes.readUInt16BE(at + 5), bytes.readUInt16BE(at + 7));
  }
  return undefined;
}

/** Keeps a picture and gives the name to fetch it by. Nothing when it is no picture, too large, or one too many today. */
export function keepFace(world: World, player: Player, bytes: Buffer) {
  const side = bytes.length <= MOST_BYTES && sideOf(bytes);
  if (!side || side > MOST_SIDE) return undefined;
  const today = player.today('faces', () => ({ count: 0 }));
  if (++today.count > MOST_A_DAY) return undefined;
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
  response.writeHead(bytes ? 200 : 404, {
    'Content-Type': 'image/jpeg',
    'X-Content-Type-Options': 'nosniff',
    'Cache-Control': 'max-age=31536000',
  });
  response.end(bytes);
}
