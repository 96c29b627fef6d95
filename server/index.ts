// The game server: it owns every balance, price, catch and progress, and answers on the port that also serves the page.
import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { serveFile } from './core/files';
import { NO_FAULTS, type Options } from './core/options';
import { Session } from './core/session';
import { World } from './core/world';
import { FEATURES } from './features';
import { handleWeb } from './http';

const DEFAULTS: Options = { port: 0, balances: {}, faults: NO_FAULTS };

/** Milliseconds after which each device is asked whether it is still there. */
const ASKED_EVERY = 30_000;
/** So many times, it may be silent: phones are during a short call. */
const SILENCES = 4;

/** Answers the game on a server that already serves something else. */
export function attach(http: Server, options: Partial<Options> = {}) {
  const world = new World({ ...DEFAULTS, ...options }, FEATURES);
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 64 << 10 });
  const connect = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (!request.url?.startsWith('/socket')) {
      // unless somebody else answers it, such as the development server
      if (http.listenerCount('upgrade') === 1) socket.destroy();
      return;
    }
    sockets.handleUpgrade(request, socket, head, (client) => {
      client.on('pong', () => silences.delete(client));
      new Session(client, world);
    });
  };
  http.on('upgrade', connect);
  // a phone that loses its network doesn't hang up
  const silences = new WeakMap<WebSocket, number>();
  world.every(ASKED_EVERY, () => {
    for (const client of sockets.clients) {
      const count = silences.get(client) ?? 0;
      silences.set(client, count + 1);
      if (count < SILENCES) client.ping();
      else client.terminate();
    }
  });
  const close = () => {
    http.off('upgrade', connect);
    world.close();
    for (const client of sockets.clients) client.terminate();
  };
  return { world, close };
}

/** Whether that can be read as an address. Programs that scan the internet send anything. */
function isAddress(url = '') {
  try {
    decodeURIComponent(new URL(url, 'http://localhost').pathname);
    return true;
  } catch {
    return false;
  }
}

/** Starts a server of its own; `page` is the folder of the built client. */
export async function open(options: Partial<Options> = {}, page?: string) {
  const http = createServer(async (request, response) => {
    response.setHeader('Access-Control-Allow-Origin', '*'); // the page of an app lies on the phone
    if (!isAddress(request.url)) return void response.writeHead(400).end();
    try {
      if (await handleWeb(world, request, response)) return;
      if (page) await serveFile(page, request, response);
      else response.writeHead(404).end();
    } catch (error) {
      console.error(error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    }
  });
  const { world, close: hangUp } = attach(http, options);
  await new Promise<void>((ready, failed) => {
    http.once('error', failed);
    http.listen(options.port ?? 0, ready);
  });
  const { port } = http.address() as AddressInfo;
  const close = async () => {
    const closed = new Promise<void>((done) => http.close(() => done())); // first: nobody shall come while a full disk is waited for
    hangUp();
    http.closeAllConnections();
    await closed;
  };
  return { world, port, close };
}

export { handleWeb };
