// Codes sent to an address or a phone, which prove that it is the player's, and how long such a proof counts.

import { randomInt } from 'node:crypto';
import { MINUTE } from '#core/base/days';
import type { Player } from './player';
import { Refusal } from './refusal';
import type { World } from './world';

const CODE_HOLDS = 10 * MINUTE;
/** How long who has shown a right code counts as the owner. */
const PROOF_HOLDS = 15 * MINUTE;
/** Until another code can be sent, whoever asks: it puts out the one that the owner may be typing. */
const PAUSE = MINUTE;
/** Guesses at one code from one machine, so that nobody uses up those of the owner. */
const TRIES = 5;
/** From all machines together. */
const MOST_TRIES = 12;
/** For each machine that asks, so that nobody uses up those of the owner. */
const MOST_CODES_AN_HOUR = 10;

/** Codes for forgotten passwords are counted apart: anybody can ask for them, and must not use up the owner's. */
type Use = 'own' | 'forgotten';

interface Sent {
  to: string;
  code: string;
  /** The machines that have sent a guess, once for each. */
  tries: string[];
  /** The codes that were sent within the last hour, this one last, and the machines that have asked for them. */
  asked: { at: number; machine: string }[];
}

/** Not saved: they don't outlast a restart. */
const codes = { own: new WeakMap<Player, Sent>(), forgotten: new WeakMap<Player, Sent>() };

/**
 * Sends six digits to an address or a phone, and gives the time of sending. This server can reach neither, so it prints the
 * code instead.
 */
export function sendCode(player: Player, world: World, to: string, use: Use = 'own', machine = '') {
  const now = world.now();
  const last = codes[use].get(player);
  const asked = (last?.asked ?? []).filter(({ at }) => at > now - 60 * MINUTE);
  // no pause once the last code has been used: changing the phone takes one for the old and one for the new
  if (last?.code && now < last.asked.at(-1)!.at + PAUSE) throw new Refusal('account_codeSent');
  if (asked.filter((one) => one.machine === machine).length >= MOST_CODES_AN_HOUR)
    throw new Refusal('account_codesEnough');
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  codes[use].set(player, { to, code, tries: [], asked: [...asked, { at: now, machine }] });
  console.info(`code for ${to}: ${code} (player ${player.id}, good for ${CODE_HOLDS / MINUTE} minutes)`);
  return now;
}

/** Refuses a code that is wrong, too old, used, or was sent to another address. */
export function checkCode(player: Player, world: World, to: string, code: string, use: Use = 'own', machine = '') {
  const sent = codes[use].get(player);
  const isGood = sent?.code && world.now() < sent.asked.at(-1)!.at + CODE_HOLDS && sent.tries.length < MOST_TRIES;
  if (!isGood || sent.tries.filter((one) => one === machine).length >= TRIES) throw new Refusal('account_codeWrong');
  sent.tries.push(machine);
  if (sent.to !== to || sent.code !== code.trim()) throw new Refusal('account_codeWrong');
  sent.code = '';
}

/** When each player last proved who he is, by a password or by a code. It counts for that login only. */
const proofs = new WeakMap<Player, { at: number; login: number }>();

export function prove(player: Player, world: World) {
  proofs.set(player, { at: world.now(), login: player.logins });
}

/**
 * Refuses a player who has not proved lately who he is. To be called before anything changes that gives access to the account:
 * a password, an address, a trusted device.
 */
export function needProof(player: Player, world: World) {
  const proof = proofs.get(player);
  const holds = proof?.login === player.logins && world.now() < proof.at + PROOF_HOLDS;
  if (!holds) throw new Refusal('account_proveFirst');
}
