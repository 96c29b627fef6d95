// The web road: commands by POST, tables and versions as JSON.
import type { IncomingMessage, ServerResponse } from 'node:http';
import { answer } from './core/answer';
import { keepFace, sendFace } from './core/faces';
import type { Form, Page } from './core/feature';
import { packed } from './core/packing';
import type { Player } from './core/player';
import { languageOf } from './core/refusal';
import { repliesTo } from './core/session';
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
function senderOf({ headers: { origin, host }, socket: { remoteAddress } }: IncomingMessage) {
  const isForeign = origin && !origin.endsWith(`//${host}`);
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
  const text = JSON.stringify(form(fields, world));
  world.accounts.save();
  response.writeHead(200, { ...ALLOWED, ...JSON_TYPE }).end(text);
}

/** Who asks, in which language, and what he has been answered already. */
function askerOf(world: World, request: IncomingMessage, response: ServerResponse) {
  const player = playerOf(world, request);
  const session = player && world.sessionOf(player);
  // news that this request brings about must reach the player after its answer, not before
  if (session) response.once('close', session.hold());
  const language = languageOf(request.headers['accept-language']);
  const once = answeredOnce(player, String(request.headers['request-id'] ?? ''));
  return { player, session, language, once };
}

async function answerPage(
  page: Page,
  query: URLSearchParams,
  world: World,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const { player, language, once } = askerOf(world, request, response);
  const text = once.known ?? JSON.stringify(page(query, world, player, language) ?? null);
  once.keep(text);
  world.accounts.save();
  const isMissing = text === 'null';
  const { encoding, body } = await packed(request, Buffer.from(isMissing ? '{}' : text));
  response.writeHead(isMissing ? 404 : 200, { ...ALLOWED, ...encoding, ...JSON_TYPE }).end(body);
}

async function answerCommand(command: number, world: World, request: IncomingMessage, response: ServerResponse) {
  const { player, session, language, once } = askerOf(world, request, response);
  const body = await readBody(request, player ? MOST.command : MOST.stranger);
  const { delay, drop } = world.options.faults;
  if (drop && Math.random() < drop) {
    request.socket.destroy();
    return;
  }
  if (delay[1]) await new Promise((done) => setTimeout(done, delay[0] + Math.random() * (delay[1] - delay[0])));
  if (once.known !== undefined) {
    response.writeHead(200, { ...ALLOWED, ...PROTO_TYPE }).end(Buffer.from(once.known, 'base64'));
    return;
  }
  // what cannot be kept is not done: he reads that no answer came, and has lost nothing
  if (!world.accounts.hasRoom()) return void response.writeHead(503, ALLOWED).end();
  const lately = answeredLately(world, request, !!player);
  // who has seen it fail only wants to know what it has brought, perhaps on the socket: nothing is done for him now
  const isRecall = !!request.headers.recall;
  const known = lately.known ?? (isRecall && player ? replyOnSocket(player, request) : undefined);
  if (!known && isRecall) return void response.writeHead(404, ALLOWED).end();
  const ask = (bytes: Buffer) => answer(world, command, bytes, player, language, session, senderOf(request));
  const reply = body ? await (known ?? lately.keep(ask(body))) : {};
  if ('body' in reply && reply.body && !reply.isSecret) once.keep(Buffer.from(reply.body).toString('base64'));
  world.answered(session);
  if ('refusal' in reply) {
    response.writeHead(200, { ...ALLOWED, ...PROTO_TYPE, errMsg: String(reply.refusal.code) }).end(reply.words);
  } else {
    response.writeHead(reply.body ? 200 : 400, { ...ALLOWED, ...PROTO_TYPE }).end(reply.body);
  }
}

const ALLOWED = {
  'Access-Control-Allow-Headers': 'token, request-id, recall, Content-Type, Accept-Language',
  'Access-Control-Max-Age': '86400',
  'Access-Control-Expose-Headers': 'errMsg',
  'Cache-Control': 'no-store',
};

/** Eight digits for the page, eight for the number that the request has there, on whichever road. */
const REQUEST_ID = /^[0-9a-f]{16}$/;

const replyOnSocket = (player: Player, { headers }: IncomingMessage) =>
  repliesTo(player, String(headers.token)).get(Number.parseInt(String(headers['request-id'] ?? '').slice(8), 16));

type Answering = ReturnType<typeof answer>;

/** Answers that were given lately, or are still on their way, by who has asked and the number of the request. */
const latest = new WeakMap<World, Map<string, Answering>>();
const MOST_LATELY = 300;

/**
 * A request that is sent twice gets the first answer again. Otherwise the second one would fail because of what the first has
 * done: used up a code, or changed the password, after which the old token no longer tells who is asking.
 */
function answeredLately(world: World, { headers }: IncomingMessage, isPlayer: boolean) {
  const answers = latest.get(world) ?? new Map<string, Answering>();
  latest.set(world, answers);
  const id = String(headers['request-id'] ?? '');
  const name = `${headers.token} ${id}`;
  return {
    known: answers.get(name),
    keep(reply: Answering) {
      if (!isPlayer || !REQUEST_ID.test(id)) return reply;
      answers.set(name, reply);
      if (answers.size > MOST_LATELY) answers.delete(answers.keys().next().value!);
      return reply;
    },
  };
}

/** How many of his last requests are remembered for each player. */
const REMEMBERED = 20;

/**
 * A browser repeats a request by itself when the line breaks before the answer. What has changed a balance must not happen
 * twice: the second request of the same number gets the answer to the first, also after a restart.
 */
function answeredOnce(player: Player | undefined, id: string) {
  if (!player || !REQUEST_ID.test(id)) return { keep: () => {} };
  const { answers } = player.keep('answered', () => ({ answers: [] as { id: string; answer: string }[] }));
  const countedBefore = player.countedAt;
  return {
    get known() {
      return answers.find((one) => one.id === id)?.answer; // also when the first is answered while the second is read
    },
    keep: (answer: string) => {
      const hasBalanceChanged = player.countedAt !== countedBefore; // no two changes share a time
      if (!hasBalanceChanged || answers.some((one) => one.id === id)) return;
      answers.push({ id, answer });
      if (answers.length > REMEMBERED) answers.shift();
    },
  };
}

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
