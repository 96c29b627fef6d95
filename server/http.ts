// The web road: commands by POST, tables and versions as JSON.
import type { IncomingMessage, ServerResponse } from 'node:http';
import { answer } from './core/answer';
import { keepFace, sendFace } from './core/faces';
import { packed } from './core/packing';
import type { Player } from './core/player';
import { languageOf } from './core/refusal';
import type { World } from './core/world';
import { takeTicket } from './features/account/phonePhotos';

/** The most bytes that each kind of request may have. */
const MOST = { command: 64 << 10, stranger: 4 << 10, form: 16 << 10, face: 256 << 10 };

/** Answers a request of the game; false leaves it to whoever serves the page. */
export async function handleWeb(world: World, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const url = new URL(request.url ?? '/', 'http://localhost');
  const name = url.pathname.replace(/\/$/, '').split('/').pop() ?? '';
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
    const ticket = player ? undefined : takeTicket(world, request.headers.token);
    const owner = player ?? ticket?.player;
    const face = owner && (await readBody(request, MOST.face));
    const kept = face && keepFace(world, owner, face);
    const address = kept && `${url.pathname.replace(/avatar$/, 'faces/')}${kept}`;
    if (address) ticket?.keep(address);
    response.writeHead(kept ? 200 : 400, { ...ALLOWED, 'Content-Type': 'application/json' });
    response.end(JSON.stringify(address ? { address } : {}));
    return true;
  }
  const form = request.method === 'POST' ? world.forms[url.pathname] : undefined;
  if (form) {
    const fields = new URLSearchParams(String((await readBody(request, MOST.form)) ?? ''));
    const text = JSON.stringify(form(fields, world));
    world.accounts.settle();
    response.writeHead(200, { ...ALLOWED, 'Content-Type': 'application/json' }).end(text);
    return true;
  }
  if (!isCommand && !page) return false;

  const language = languageOf(request.headers['accept-language']);
  const session = player && world.sessionOf(player);
  // news that this request brings about must reach the player after its answer, not before
  if (session) response.once('close', session.hold());
  const once = answeredOnce(player, String(request.headers['request-id'] ?? ''));
  if (page) {
    const text = once.known ?? JSON.stringify(page(url.searchParams, world, player, language) ?? null);
    once.keep(text);
    world.accounts.settle();
    const { encoding, body } = await packed(request, Buffer.from(text === 'null' ? '{}' : text));
    response.writeHead(text === 'null' ? 404 : 200, { ...ALLOWED, ...encoding, 'Content-Type': 'application/json' });
    response.end(body);
    return true;
  }

  const body = await readBody(request, player ? MOST.command : MOST.stranger);
  const { delay, drop } = world.options.faults;
  if (drop && Math.random() < drop) {
    request.socket.destroy();
    return true;
  }
  if (delay[1]) await new Promise((done) => setTimeout(done, delay[0] + Math.random() * (delay[1] - delay[0])));
  if (once.known !== undefined) {
    response.writeHead(200, { ...ALLOWED, 'Content-Type': 'application/x-protobuf' });
    response.end(Buffer.from(once.known, 'base64'));
    return true;
  }
  const ask = (bytes: Buffer) =>
    answer(world, Number(name), bytes, player, language, session, request.socket.remoteAddress);
  const reply = body ? await answeredLately(world, request, !!player, () => ask(body)) : {};
  if ('body' in reply && reply.body) once.keep(Buffer.from(reply.body).toString('base64'));
  world.accounts.settle();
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
  'Access-Control-Allow-Headers': 'token, request-id, Content-Type, Accept-Language',
  'Access-Control-Expose-Headers': 'errMsg',
  'Cache-Control': 'no-store',
};

const REQUEST_ID = /^[0-9a-f]{16}$/;

/** Answers that were given lately, or are still on their way, by who has asked and the number of the request. */
const lately = new WeakMap<World, Map<string, ReturnType<typeof answer>>>();
const MOST_LATELY = 300;

/**
 * A request that is sent twice gets the first answer again. Otherwise the second one would fail because of what the first has
 * done: used up a code, or changed the password, after which the old token no longer tells who is asking.
 */
function answeredLately(
  world: World,
  { headers }: IncomingMessage,
  isPlayer: boolean,
  ask: () => ReturnType<typeof answer>,
) {
  const answers = lately.get(world) ?? new Map<string, ReturnType<typeof answer>>();
  lately.set(world, answers);
  const id = String(headers['request-id'] ?? '');
  const name = `${headers.token} ${id}`;
  const known = answers.get(name);
  if (known || !isPlayer || !REQUEST_ID.test(id)) return known ?? ask();
  const reply = ask();
  answers.set(name, reply);
  if (answers.size > MOST_LATELY) answers.delete(answers.keys().next().value!);
  return reply;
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
  const { countedAt } = player;
  return {
    get known() {
      return answers.find((one) => one.id === id)?.answer; // also when the first is answered while the second is read
    },
    keep: (answer: string) => {
      if (player.countedAt === countedAt || answers.some((one) => one.id === id)) return;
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
