// Requests that wait for their answers. Each one ends: by its answer, by a refusal, or by the time.
import { guarded } from '#engine/frame';
import { platform } from '#engine/platform';
import { ClientCmd } from '../proto/ClientCmd';
import type { FBMessage } from '../proto/FBMessage';
import { type Answer, type Command, commands, decodeAnswer, isCommand } from '../proto/messages';

/** Gets the answer, or null when the server refuses. */
export type Answered<C extends Command> = ((answer: Answer<C> | null) => void) | null;
/** Called once, instead, when no answer comes. */
export type Failed = (() => void) | null;

interface PendingRequest {
  cmd: Command;
  success: Answered<Command>;
  fail: Failed;
  /** When it was made, in ticks of the platform. */
  since: number;
  received: boolean;
}

/** Milliseconds after which an unanswered request has failed. */
const TIMEOUT = 10_000;
/** Milliseconds for which the server may add to an answer. */
const THROWTIME = 30_000;

/** By packet id. */
const messageMap = new Map<number, PendingRequest>();

/** Those that the player has seen fail, with what happens first if their answer still comes. */
const failed = new Map<number, (() => void) | undefined>();

/** Something may have happened that the server could not tell. */
let inDoubt = false;

/** The result tells whether that very request still waits: who asks again by its number begins another. */
export function registerMessage<C extends Command>(
  id: number,
  cmd: C,
  success: Answered<C> = null,
  fail: Failed = null,
) {
  failed.delete(id);
  const request = { cmd, success: success as Answered<Command>, fail, since: platform.ticks(), received: false };
  messageMap.set(id, request);
  return () => messageMap.get(id) === request && !request.received;
}

/** Whether somebody still waits for the answer to that request. */
export const isPending = (id: number) => messageMap.get(id)?.received === false;

/** Whether the player has seen it fail, and not asked again. */
export const hasFailed = (id: number) => failed.has(id);

/** Nobody misses its answer: a later one takes its place. */
export const forgive = (id: number) => void failed.delete(id);

/** Somebody wants the answer to a failed request all the same, however late it comes. The result tells whether he still does. */
export function awaitLate<C extends Command>(id: number, cmd: C, success: Answered<C>) {
  const takeLate = () => registerMessage(id, cmd, success);
  failed.set(id, takeLate);
  return () => failed.get(id) === takeLate;
}

/** An answer has come by the web: whether anybody takes it. Who has asked twice gets two at once, and takes the first. */
export function isWanted(id: number) {
  if (!isPending(id)) failed.get(id)?.();
  const request = messageMap.get(id);
  if (!request || request.received) return false;
  request.received = true;
  return true;
}

/**
 * Hands a packet to the request that it answers. A refusal, an answer to something else and a broken one all come as
 * null. True when somebody has been told.
 */
export function recvMessage({ id, code, bytes }: FBMessage) {
  if (!messageMap.has(id)) failed.get(id)?.();
  const request = messageMap.get(id);
  if (!request) return false;
  request.received = true;
  const { cmd, success } = request;
  if (!success) return false;
  const [, expected] = commands[cmd];
  const fits = isCommand(code) && commands[code][1] === expected;
  try {
    success(fits ? decodeAnswer(cmd, bytes) : null);
  } catch (error) {
    console.error(`The answer to ${ClientCmd[cmd]} (${cmd}) went wrong`, error);
    guarded(() => success(null));
  }
  return true;
}

/** The server has refused the request in another way than by a packet. */
export function refuseMessage(id: number) {
  const request = messageMap.get(id);
  messageMap.delete(id);
  guarded(() => request?.success?.(null));
}

/** There will be no answer; but the server may have done what it was asked. */
export function failMessage(id: number) {
  const request = messageMap.get(id);
  messageMap.delete(id);
  if (request?.fail) failed.set(id, undefined); // what nobody waits for, the game has asked by itself
  doubt();
  guarded(() => request?.fail?.());
}

/** Once a second: what has waited too long fails, what was answered long ago is forgotten. */
export function updateMes() {
  for (const [id, { since, received }] of [...messageMap]) {
    const waited = platform.ticks() - since;
    if (waited > TIMEOUT && !received) failMessage(id);
    else if (waited > THROWTIME) messageMap.delete(id);
  }
}

/** What the client knows of the player may be old from now on. */
export function doubt() {
  inDoubt = true;
}

/** Whether it may be old. Asking resets this: the caller has to fetch everything anew. */
export function takeDoubt() {
  const was = inDoubt;
  inDoubt = false;
  return was;
}

/** How many requests have no answer yet. */
export const waiting = () => [...messageMap.values()].filter((request) => !request.received).length;
