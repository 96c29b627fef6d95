// The web road: commands by POST, tables and versions as JSON, and the page itself.
import { createReadStream, existsSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { pipeline } from 'node:stream';
import { createGzip } from 'node:zlib';
import { LONGEST_BODY } from '../src/proto/FBMessage';
import { answer } from './answer';
import { keepFace, sendFace } from './avatars';
import { languageOf } from './refusal';
import type { World } from './world';

/** Answers a request of the game; false leaves it to whoever serves the page. */
export async function handleWeb(world: World, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const url = new URL(request.url ?? '/', 'http://localhost');
  const name = url.pathname.split('/').pop() ?? '';
  const isCommand = request.method === 'POST' && /^\d+$/.test(name);
  const page = request.method === 'GET' ? world.pages[name] : undefined;
  if (request.method === 'OPTIONS') {
    response.writeHead(204, ALLOWED).end();
    return true;
  }
  const player = world.accounts.byToken(request.headers.token as string | undefined);
  if (request.method === 'GET' && /\/faces\/[0-9a-f]{32}\.jpg$/.test(url.pathname)) {
    sendFace(world, name, response);
    return true;
  }
  if (request.method === 'POST' && name === 'avatar') {
    const face = player && (await readBody(request));
    const kept = face && keepFace(world, face);
    response.writeHead(kept ? 200 : 400, { ...ALLOWED, 'Content-Type': 'application/json' });
    response.end(JSON.stringify(kept ? { address: `${url.pathname.replace(/avatar$/, 'faces/')}${kept}` } : {}));
    return true;
  }
  if (!isCommand && !page) return false;

  const language = languageOf(request.headers['accept-language']);
  if (page) {
    const result = page(url.searchParams, world, player, language);
    response.writeHead(result === undefined ? 404 : 200, { ...ALLOWED, 'Content-Type': 'application/json' });
    response.end(result === undefined ? '{}' : JSON.stringify(result));
    return true;
  }

  const body = await readBody(request);
  const { delay, drop } = world.options.faults;
  if (drop && Math.random() < drop) {
    request.socket.destroy();
    return true;
  }
  if (delay[1]) await new Promise((done) => setTimeout(done, delay[0] + Math.random() * (delay[1] - delay[0])));
  const session = player && world.sessionOf(player);
  const reply = body ? await answer(world, Number(name), body, player, language, session) : {};
  response.setHeader('Content-Type', 'application/x-protobuf');
  if ('refusal' in reply) {
    response.writeHead(200, { ...ALLOWED, errMsg: String(reply.refusal.code) }).end(reply.words);
  } else if (reply.body) {
    response.writeHead(200, ALLOWED).end(reply.body);
  } else {
    response.writeHead(400, ALLOWED).end();
  }
  return true;
}

const ALLOWED = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': 'token, Content-Type, Accept-Language',
  'Access-Control-Expose-Headers': 'errMsg',
  'Cache-Control': 'no-store',
};

/** Nothing when the sender went away or sends more than any command needs. */
async function readBody(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  let size = 0;
  try {
    for await (const chunk of request) {
      size += chunk.length;
      if (size > LONGEST_BODY) return undefined;
      chunks.push(chunk);
    }
  } catch {
    return undefined;
  }
  return Buffer.concat(chunks);
}

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
  '.png': 'image/png',
};

/** Serves the built page from its folder. */
export function serveFile(folder: string, request: IncomingMessage, response: ServerResponse) {
  const path = normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname));
  const file = join(folder, path === '/' ? 'index.html' : path);
  if (!file.startsWith(folder + sep) || !existsSync(file) || !statSync(file).isFile()) {
    response.writeHead(404).end('not found');
    return;
  }
  const type = TYPES[extname(file)] ?? 'application/octet-stream';
  // built files carry their content's hash in their names
  const cache = path.startsWith('/assets/') ? 'public, max-age=31536000, immutable' : 'no-cache';
  const packed = /text|json/.test(type) && /gzip/.test(String(request.headers['accept-encoding']));
  response.writeHead(200, {
    'Content-Type': type,
    'Cache-Control': cache,
    ...(packed && { 'Content-Encoding': 'gzip' }),
  });
  // whoever hangs up in the middle leaves no open file behind
  pipeline([createReadStream(file), ...(packed ? [createGzip()] : []), response], () => {});
}
