// Codes that prove that somebody reads an address, and how long the server believes who has shown who he is.
import { randomInt } from 'node:crypto';
import type { Player } from './player';
import { Refusal } from './refusal';
import type { World } from './world';

const MINUTE = 60_000;
/** Milliseconds for which a code holds, after which another may be had, and for which a proof counts. */
const [HOLDS, PAUSE, PROOF_HOLDS] = [10 * MINUTE, MINUTE, 15 * MINUTE];
/** Guesses at one code, and codes in an hour. */
const [TRIES, MOST_AN_HOUR] = [5, 10];

/** Who has forgotten his password asks from outside: his codes are counted apart, so that no stranger uses up the others. */
type Use = 'own' | 'forgotten';

interface Sent {
  to: string;
  code: string;
  tries: number;
  /** When codes were sent within the last hour; the last time is this one's. */
  times: number[];
}

/** They are worth nothing after a restart, so nothing writes them down. */
const codes = { own: new WeakMap<Player, Sent>(), forgotten: new WeakMap<Player, Sent>() };

/**
 * Sends six digits to an address or a phone that a player has named or bound; the result is when. This server reaches
 * neither: what would be sent stands in its output.
 */
export function sendCode(player: Player, world: World, to: string, use: Use = 'own') {
  const now = world.now();
  const last = codes[use].get(player);
  const times = (last?.times ?? []).filter((time) => time > now - 60 * MINUTE);
  // whoever has used his code may go on at once: a new phone takes a code to the old address, then one to the new
  const isEarly = !!last?.code && now < last.times.at(-1)! + PAUSE;
  if (isEarly || times.length >= MOST_AN_HOUR) throw new Refusal('account_codeSent');
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  codes[use].set(player, { to, code, tries: 0, times: [...times, now] });
  console.info(`code for ${to}: ${code} (player ${player.id}, good for ${HOLDS / MINUTE} minutes)`);
  return now;
}

/** Refuses a code that is wrong or old, or was sent elsewhere; each holds once. */
export function checkCode(player: Player, world: World, to: string, code: string, use: Use = 'own') {
  const sent = codes[use].get(player);
  const holds = sent?.code && world.now() < sent.times.at(-1)! + HOLDS && ++sent.tries <= TRIES;
  if (!holds || sent.to !== to || sent.code !== code.trim()) throw new Refusal('account_codeWrong');
  sent.code = '';
}

/** When players showed who they are, by a password or by a code to their own address; a new login begins anew. */
const proofs = new WeakMap<Player, { at: number; login: number }>();

export function prove(player: Player, world: World) {
  proofs.set(player, { at: world.now(), login: player.logins });
}

/**
 * Refuses a player who has not shown lately who he is. To be called before anything changes that opens an account or its
 * stores: a password, an address, a device.
 */
export function needProof(player: Player, world: World) {
  const proof = proofs.get(player);
  const holds = proof?.login === player.logins && world.now() < proof.at + PROOF_HOLDS;
  if (!holds) throw new Refusal('account_proveFirst');
}
