// Faces that players upload: small pictures, kept beside the accounts and served to everybody.
import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { basename, dirname, join } from 'node:path';
import { DAY } from '#core/base/days';
import type { Player } from './player';
import type { World } from './world';

/** Pictures by name, for servers that save nothing. */
const inMemory = new Map<string, Buffer>();

const folderOf = (world: World) => world.options.save && join(dirname(world.options.save), 'faces');

/** When this save file has kept which pictures. Another one may lie beside it, such as a copy, and have pictures of its own. */
function keptFor({ shared, options }: World) {
  const file = basename(options.save!);
  return shared.keep('faces', () => ({ [file]: {} as Record<string, number> }))[file]!;
}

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
  const name = `${randomBytes(16).toString('hex')}.jpg`;
  const folder = folderOf(world);
  if (folder) {
    forgetOthers(world, folder);
    keptFor(world)[name] = world.now(); // first, since only half of it may fit on the disk
    mkdirSync(folder, { recursive: true });
    writeFileSync(join(folder, name), bytes, { flush: true });
  } else {
    inMemory.set(name, bytes);
  }
  return name;
}

/** Pictures that nobody shows are kept for a day, in which whoever has sent one can choose it. */
function forgetOthers(world: World, folder: string) {
  const shown = new Set(world.accounts.all.map(({ saved }) => basename(saved.faceIcon)));
  const kept = keptFor(world);
  for (const [name, since] of Object.entries(kept)) {
    if (shown.has(name) || since > world.now() - DAY) continue;
    rmSync(join(folder, name), { force: true });
    delete kept[name];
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
