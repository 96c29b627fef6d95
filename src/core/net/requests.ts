// The short way to the server: a command and its fields go out on the right road, the answer comes back as a promise.
import { wordsOf } from '#ui/letters';
import { notices } from '../base/notices';
import { GameUtil } from '../player/GameUtil';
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
type Recall = (cmd: Askable, id: number, isMissed: () => boolean) => Promise<unknown>;

/** The two clients enter themselves when they start: so the base of all components does not need the whole game. */
export const senders = {} as Record<Road, Send> & { json: GetJson; recall: Recall };

/** Sends; the answer, if there is one, goes to whoever has registered for it. */
export const tell: Send = (cmd, fields, success, fail, id) => senders[roads[cmd]](cmd, fields, success, fail, id);

/** The numbers of what can be done only once and has got no answer, by its words. */
const unanswered = new Map<string, number>();

/** How something is asked. */
export interface Asking<Got> {
  /** By the game itself and not by the player: he reads nothing of a silence. */
  readonly quiet?: boolean;
  /**
   * For what can be done only once, since it pays, claims, makes or uses something up: what follows when it has been done. It runs
   * also when nobody waits for the answer any more (`isLate`), since the player has seen it fail, or its window has closed.
   */
  readonly done?: (answer: Got, isLate: boolean) => unknown;
}

/**
 * Asks, and gives the answer, null after a refusal, whose words the player has read then, or undefined after a silence, of which
 * a brief notice tells him. Each question is a new wish. Only what can be done once keeps its number after a silence: who asks for
 * it again gets the answer that was lost. Components ask with their own `ask`, which also keeps a second tap from asking twice.
 */
export function ask<C extends Askable>(
  cmd: C,
  fields?: RequestFields<C>,
  { quiet = false, done }: Asking<Answer<C>> = {},
) {
  const question = `${cmd} ${JSON.stringify(fields ?? {})}`;
  const id = (done && unanswered.get(question)) ?? MessageUtil.newId();
  const { token } = GameUtil.instance;
  const forget = () => unanswered.get(question) === id && unanswered.delete(question);
  return new Promise<Answer<C> | null | undefined>((resolve) => {
    let isLate = false;
    let isDone = false; // who has asked twice gets two answers
    const answered = (answer: Answer<C> | null) => {
      forget();
      if (answer && !isDone) done?.(answer, isLate);
      isDone ||= !!answer;
      resolve(answer);
    };
    const silent = () => {
      isLate = true;
      resolve(undefined);
      if (quiet) forgive(id);
      else if (token === GameUtil.instance.token) notices.sayBriefly(wordsOf('http_errorTimeOut'), 'fail');
      if (!done) return;
      unanswered.set(question, id);
      const isMissed = awaitLate(id, cmd, answered);
      void senders.recall(cmd, id, isMissed).then(() => isMissed() && forget());
    };
    tell(cmd, fields, answered, silent, id);
  });
}

/** The same for a request that a feature has named itself; see `Requests`. */
export async function askFor<Name extends keyof Requests>(
  name: Name,
  fields: Asks<Name>,
  { done, ...how }: Asking<Gets<Name>> = {},
  by: typeof ask<ClientCmd.OWN_REQUEST> = ask,
): Promise<Gets<Name> | null | undefined> {
  const read = (answer: Answer<ClientCmd.OWN_REQUEST>): Gets<Name> => JSON.parse(answer.fields);
  const own = { name, fields: JSON.stringify(fields) };
  const answer = await by(ClientCmd.OWN_REQUEST, own, {
    ...how,
    done: done && ((got, isLate) => done(read(got), isLate)),
  });
  return answer && read(answer);
}
