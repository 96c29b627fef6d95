// The short way to the server: a command and its fields go out on the right road, the answer comes back as a promise.
import { platform } from '#engine/platform';
import { wordsOf } from '#ui/letters';
import { notices } from '../base/notices';
import { ClientCmd } from '../proto/ClientCmd';
import { MessageUtil } from '../proto/MessageUtil';
import type { Answer, Asks, Gets, RequestFields, Requests } from '../proto/messages';
import { type Answered, awaitLate, type Failed, forgive } from './pending';
import { type Askable, type Road, roads } from './roads';

type Send = <C extends Askable>(
  cmd: C,
  fields?: RequestFields<C>,
  success?: Answered<C>,
  fail?: Failed,
  id?: number,
) => void;

/** Gets JSON from below the root of the web commands. */
type GetJson = <Json>(path: string, query: Record<string, string>, got: (json: Json) => void, failed: Failed) => void;

/** Asks what a failed request has brought, for as long as its answer is missed. */
type Recall = (cmd: Askable, id: number, isMissed: () => boolean) => unknown;

/** The two clients enter themselves when they start: so the base of all components does not need the whole game. */
export const senders = {} as Record<Road, Send> & { json: GetJson; recall: Recall };

/** Sends; the answer, if there is one, goes to whoever has registered for it. */
export const tell: Send = (cmd, fields, success, fail, id) => senders[roads[cmd]](cmd, fields, success, fail, id);

/** Milliseconds for which a question that got no answer is remembered. */
const REMEMBERED = 60_000;

/** The numbers of such questions, by their words. */
const unanswered = new Map<string, { id: number; since: number }>();

/** How something is asked. */
export interface Asking<Got> {
  /** A list, which may have changed: never the answer to an earlier question. */
  readonly anew?: boolean;
  /** The same, by the game itself and not by the player: he reads nothing of a silence. */
  readonly quiet?: boolean;
  /** Tells the player what he has got, also when the answer comes late. */
  readonly won?: (answer: Got) => unknown;
}

/**
 * Asks, and gives the answer, null after a refusal, whose words the player has read then, or undefined after a silence, of which
 * a brief notice tells him. Who then asks the very same again does so by the same number: the server counts it once, and gives
 * the answer that was lost. Components ask with their own `ask`, which also keeps a second tap from asking twice.
 */
export function ask<C extends Askable>(
  cmd: C,
  fields?: RequestFields<C>,
  { quiet = false, anew = quiet, won }: Asking<Answer<C>> = {},
) {
  const question = `${cmd} ${JSON.stringify(fields ?? {})}`;
  const former = anew ? undefined : unanswered.get(question);
  const isFresh = former && platform.ticks() - former.since < REMEMBERED;
  const id = isFresh ? former.id : MessageUtil.newId();
  unanswered.delete(question);
  return new Promise<Answer<C> | null | undefined>((resolve) => {
    let isTold = false; // who has asked twice gets two answers
    const answered = (answer: Answer<C> | null) => {
      if (answer && !isTold) won?.(answer);
      isTold ||= !!answer;
      resolve(answer);
    };
    const silent = () => {
      resolve(undefined);
      if (!quiet) notices.sayBriefly(wordsOf('http_errorTimeOut'), 'fail');
      if (anew) return forgive(id);
      unanswered.set(question, { id, since: platform.ticks() });
      if (!won) return;
      const isMissed = awaitLate(id, cmd, (answer) => {
        unanswered.delete(question);
        answered(answer);
      });
      senders.recall(cmd, id, isMissed);
    };
    tell(cmd, fields, answered, silent, id);
  });
}

/** The same for a request that a feature has named itself; see `Requests`. */
export async function askFor<Name extends keyof Requests>(
  name: Name,
  fields: Asks<Name>,
  by: typeof ask<ClientCmd.OWN_REQUEST> = ask,
): Promise<Gets<Name> | null | undefined> {
  const answer = await by(ClientCmd.OWN_REQUEST, { name, fields: JSON.stringify(fields) });
  return answer && JSON.parse(answer.fields);
}
