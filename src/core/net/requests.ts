// The short way to the server: a command and its fields go out on the right road, the answer comes back as a promise.
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer, Asks, Gets, RequestFields, Requests } from '../proto/messages';
import type { Answered, Failed } from './pending';
import { type Askable, type Road, roads } from './roads';

type Send = <C extends Askable>(cmd: C, fields?: RequestFields<C>, success?: Answered<C>, fail?: Failed) => void;

/** Gets JSON from below the root of the web commands. */
type GetJson = <Json>(path: string, query: Record<string, string>, got: (json: Json) => void, failed: Failed) => void;

/** The two clients enter themselves when they start: so the base of all components does not need the whole game. */
export const senders = {} as Record<Road, Send> & { json: GetJson };

/** Sends; the answer, if there is one, goes to whoever has registered for it. */
export const tell: Send = (cmd, fields, success, fail) => senders[roads[cmd]](cmd, fields, success, fail);

/**
 * Asks, and gives the answer, or null when the server refuses or does not answer in time. The player has then read the
 * server's words. Components ask with their own `ask`, which also keeps a second tap from asking twice.
 */
export const ask = <C extends Askable>(cmd: C, fields?: RequestFields<C>): Promise<Answer<C> | null> =>
  new Promise((resolve) => tell(cmd, fields, resolve, () => resolve(null)));

/** The same for a request that a feature has named itself; see `Requests`. */
export async function askFor<Name extends keyof Requests>(
  name: Name,
  fields: Asks<Name>,
  by: typeof ask<ClientCmd.OWN_REQUEST> = ask,
): Promise<Gets<Name> | null> {
  const answer = await by(ClientCmd.OWN_REQUEST, { name, fields: JSON.stringify(fields) });
  return answer && JSON.parse(answer.fields);
}
