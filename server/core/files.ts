// Serves the built page from its folder.
import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { pipeline } from 'node:stream';
import { packed } from './packing';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.txt': 'text/plain; charset=utf-8',
  '.json': 'application/json',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
  '.png': 'image/png',
};

const BROTLI = { 'Content-Encoding': 'br', Vary: 'Accept-Encoding' };

export async function serveFile(built: string, request: IncomingMessage, response: ServerResponse) {
  const path = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
  const isAsset = path.startsWith('/assets/');
  // pages that were open before the last build still ask for the scripts and pictures of the former one
  const folder = resolve(isAsset && !existsSync(join(built, path)) ? `${built}.former` : built);
  const file = join(folder, path.endsWith('/') ? `${path}index.html` : path);
  if (!file.startsWith(folder + sep) || !existsSync(file) || !statSync(file).isFile()) {
    response.writeHead(404).end('not found');
    return;
  }
  const type = TYPES[extname(file)] ?? 'application/octet-stream';
  // built files carry their content's hash in their names
  const cache = isAsset ? 'public, max-age=31536000, immutable' : 'no-cache';
  const headers = { 'Content-Type': type, 'Cache-Control': cache };
  if (/text|json/.test(type)) {
    const pressed = `${folder}.br${file.slice(folder.length)}`; // the build has compressed it already
    const isPressed = /\bbr\b/.test(String(request.headers['accept-encoding'])) && existsSync(pressed);
    const { encoding, body } = isPressed
      ? { encoding: BROTLI, body: readFileSync(pressed) }
      : await packed(request, readFileSync(file), `${file} ${statSync(file).mtimeMs}`);
    response.writeHead(200, { ...headers, ...encoding }).end(body);
    return;
  }
  response.writeHead(200, { ...headers, 'Content-Length': statSync(file).size }); // so that a download can show how far it is
  // `pipeline` closes the file, also when the browser hangs up in the middle
  pipeline(createReadStream(file), response, () => {});
}
