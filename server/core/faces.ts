// Faces that players upload: small pictures, kept beside the accounts and served to everybody.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { basename, dirname, join } from 'node:path';
import { DAY } from '#core/base/days';
import type { Player } from './player';
import type { World } from './world';

/** Pictures by name, for servers that save nothing. */
const inMemory = new Map<string, Buffer>();

const folderOf = (world: World) => world.options.save && join(dirname(world.options.save), 'faces');

const MOST_BYTES = 200_000;
/** Pixels of the longer side. */
const MOST_SIDE = 512;
/** New faces that a player may show. */
const MOST_A_DAY = 20;

// A JPEG is made of parts, each with a marker and its length.
/** The marker with which the file begins. */
const START = 0xffd8;
/** The lowest marker of a part; the part with the size of the picture has one from here … */
const FIRST_PART = 0xffc0;
/** … to here … */
const LAST_WITH_SIZE = 0xffcf;
/** … but none of these. */
const WITHOUT_SIZE = [0xffc4, 0xffc8, 0xffcc];

/** The longer side of a JPEG in pixels; nothing when it is no JPEG. A small file can hold a huge picture. */
function sideOf(bytes: Buffer) {
  const numberAt = (at: number) => bytes.readUInt16BE(at);
  if (bytes.length < 100 || numberAt(0) !== START) return undefined;
  for (let part = 2; part + 9 < bytes.length; part += 2 + numberAt(part + 2)) {
    const marker = numberAt(part);
    if (marker < FIRST_PART) return undefined;
    const hasSize = marker <= LAST_WITH_SIZE && !WITHOUT_SIZE.includes(marker);
    if (hasSize) return Math.max(numberAt(part + 5), numberAt(part + 7));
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
    forgetOthers(world, folder);
  } else {
    inMemory.set(name, bytes);
  }
  return name;
}

/** Pictures that nobody shows are kept for a day, in which whoever has sent one can choose it. */
function forgetOthers(world: World, folder: string) {
  const shown = new Set(world.accounts.all.map(({ saved }) => basename(saved.faceIcon)));
  for (const name of readdirSync(folder)) {
    const file = join(folder, name);
    if (!shown.has(name) && statSync(file).mtimeMs < Date.now() - DAY) rmSync(file);
  }
}

export function sendFace(world: World, name: string, response: ServerResponse) {
  const folder = folderOf(world);
  const file = folder && join(folder, name);
  const kept = file && existsSync(file) ? readFileSync(file) : undefined;
  const bytes = inMemory.get(name) ?? kept;
  response.writeHead(bytes ? 200 : 404, {
    'Content-Type': 'image/jpeg',
    'X-Content-Type-Options': 'nosniff',
    'Cache-Control': 'max-age=31536000',
  });
  response.end(bytes);
}
