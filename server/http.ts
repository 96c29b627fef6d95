// The web road: commands by POST, tables and versions as JSON.
import type { IncomingMessage, ServerResponse } from 'node:http';
import { answer } from './core/answer';
import { keepFace, sendFace } from './core/faces';
import type { Form, Page } from './core/feature';
import { packed } from './core/packing';
import { languageOf } from './core/refusal';
import type { World } from './core/world';
import { takeTicket } from './features/account/phonePhotos';

/** The most bytes that each kind of request may have. */
const MOST = { command: 64 << 10, stranger: 4 << 10, form: 16 << 10, face: 256 << 10 };

/** Answers a request of the game; false leaves it to whoever serves the page. */
export async function handleWeb(world: World, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const { pathname, searchParams } = new URL(request.url ?? '/', 'http://localhost');
  const name = pathname.replace(/\/$/, '').split('/').pop() ?? '';
  const isGet = request.method === 'GET';
  const isPost = request.method === 'POST';
  const form = isPost && world.forms[pathname];
  const page = isGet && world.pages[name];
  if (request.method === 'OPTIONS') response.writeHead(204, ALLOWED).end();
  else if (isGet && /\/faces\/[0-9a-f]{32}\.jpg$/.test(pathname)) sendFace(world, name, response);
  else if (isPost && name === 'avatar') await takeFace(world, request, response, pathname);
  else if (form) await answerForm(form, world, request, response);
  else if (page) await answerPage(page, searchParams, world, request, response);
  else if (isPost && /^\d+$/.test(name)) await answerCommand(Number(name), world, request, response);
  else return false;
  return true;
}

const JSON_TYPE = { 'Content-Type': 'application/json' };
const PROTO_TYPE = { 'Content-Type': 'application/x-protobuf' };

const playerOf = (world: World, { headers }: IncomingMessage) =>
  world.accounts.byToken(headers.token as string | undefined);

/** Who is counted where there are limits: the machine, and apart from it foreign pages that are open there. */
function senderOf({ headers, socket: { remoteAddress } }: IncomingMessage) {
  const { origin, host, 'user-agent': browser = '' } = headers;
  // the page of an app lies on the phone, which gives it an origin of its own
  const isForeign = origin && !origin.endsWith(`//${host}`) && !/Android|iPhone|iPad/.test(browser);
  return isForeign ? `a page on ${remoteAddress}` : remoteAddress;
}

/** Keeps the picture that a player has uploaded, and tells its address. Phones come with a ticket in place of his token. */
async function takeFace(world: World, request: IncomingMessage, response: ServerResponse, pathname: string) {
  const player = playerOf(world, request);
  const ticket = player ? undefined : takeTicket(world, request.headers.token);
  const owner = player ?? ticket?.player;
  const face = owner && (await readBody(request, MOST.face));
  const name = face && keepFace(world, owner, face);
  const address = name && `${pathname.replace(/avatar$/, 'faces/')}${name}`;
  if (address) ticket?.keep(address);
  response.writeHead(address ? 200 : 400, { ...ALLOWED, ...JSON_TYPE });
  response.end(JSON.stringify(address ? { address } : {}));
}

async function answerForm(form: Form, world: World, request: IncomingMessage, response: ServerResponse) {
  const fields = new URLSearchParams(String((await readBody(request, MOST.form)) ?? ''));
  response.writeHead(200, { ...ALLOWED, ...JSON_TYPE }).end(JSON.stringify(form(fields, world)));
}

/** Who asks, and in which language. To be called when the whole request is there: until then, his login may end. */
function askerOf(world: World, request: IncomingMessage, response: ServerResponse) {
  const player = playerOf(world, request);
  const session = player && world.sessionOf(player);
  // news that this request brings about must reach the player after its answer, not before
  if (!response.destroyed && session) response.once('close', session.hold());
  return { player, session, language: languageOf(request.headers['accept-language']) };
}

async function answerPage(
  page: Page,
  query: URLSearchParams,
  world: World,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const { player, language } = askerOf(world, request, response);
  const json = page(query, world, player, language) ?? undefined;
  const { encoding, body } = await packed(request, Buffer.from(JSON.stringify(json ?? {})));
  response.writeHead(json === undefined ? 404 : 200, { ...ALLOWED, ...encoding, ...JSON_TYPE }).end(body);
}

async function answerCommand(cmd: number, world: World, request: IncomingMessage, response: ServerResponse) {
  const body = await readBody(request, playerOf(world, request) ? MOST.command : MOST.stranger);
  const { delay, drop } = world.options.faults;
  if (drop && Math.random() < drop) {
    request.socket.destroy();
    return;
  }
  if (delay[1]) await new Promise((done) => setTimeout(done, delay[0] + Math.random() * (delay[1] - delay[0])));
  if (!body) return void response.writeHead(400, ALLOWED).end();
  const { player, session, language } = askerOf(world, request, response);
  const { token, recall, 'request-id': number } = request.headers;
  const asked = { token: String(token), player, cmd, id: idOf(String(number)) };
  const isKnown = !!world.replies.find(asked);
  // who has seen it fail only wants to know what it has brought: nothing is done for him now
  if (recall && !isKnown) return void response.writeHead(404, ALLOWED).end();
  // what cannot be kept is not done: he reads that no answer came, and has lost nothing
  if (!isKnown && !world.accounts.hasRoom()) return void response.writeHead(503, ALLOWED).end();
  const ask = () => answer(world, cmd, body, player, language, session, senderOf(request));
  const reply = await world.replies.once(asked, ask);
  world.answered(reply, player, session);
  if ('refusal' in reply) {
    response.writeHead(200, { ...ALLOWED, ...PROTO_TYPE, errMsg: String(reply.refusal.code) }).end(reply.words);
  } else {
    response.writeHead(reply.body ? 200 : 400, { ...ALLOWED, ...PROTO_TYPE }).end(reply.body);
  }
}

/** The number that the request has on its page. Older pages put eight digits of their own before it. */
const idOf = (text: string) => Number.parseInt(/^(?:[0-9a-f]{8})?([0-9a-f]{8})$/.exec(text)?.[1] ?? '0', 16);

const ALLOWED = {
  'Access-Control-Allow-Headers': 'token, request-id, recall, Content-Type, Accept-Language',
  'Access-Control-Max-Age': '86400',
  'Access-Control-Expose-Headers': 'errMsg',
  'Cache-Control': 'no-store',
};

/** Gives nothing when the sender hangs up, or sends more than `most` bytes. */
async function readBody(request: IncomingMessage, most: number) {
  const chunks: Buffer[] = [];
  let size = 0;
  try {
    for await (const chunk of request) {
      size += chunk.length;
      if (size > most) return undefined;
      chunks.push(chunk);
    }
  } catch {
    return undefined;
  }
  return Buffer.concat(chunks);
}
