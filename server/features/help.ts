// What players write to those who make the game. It is kept with the accounts, the newest last.
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../core/feature';
import { Refusal } from '../core/refusal';

/** Letters of one message. */
const LONGEST = 1000;
/** Messages that are kept. */
const MOST_KEPT = 500;
/** Messages that one player may send a day. */
const A_DAY = 10;
/** Messages a day from all who are not logged in: they share one limit, so that nobody can crowd out the others. */
const A_DAY_FROM_STRANGERS = 100;

interface Feedback {
  /** -1: somebody who has not logged in. */
  readonly userId: number;
  readonly text: string;
  readonly version: string;
  readonly at: number;
}

export default feature({
  commands: {
    [ClientCmd.USER_FEEDBACK]: ({ world, player, body }) => {
      const text = [...body.text.trim()].slice(0, LONGEST).join('');
      if (!text) throw new Refusal('emptyInput');
      const today = (player ?? world.shared).today('feedbackSent', () => ({ count: 0 }));
      if (today.count >= (player ? A_DAY : A_DAY_FROM_STRANGERS)) throw new Refusal('feedback_enough');
      today.count++;
      const { messages } = world.shared.keep('feedback', () => ({ messages: [] as Feedback[] }));
      messages.push({ userId: player?.id ?? -1, text, version: body.version.slice(0, 20), at: world.now() });
      if (messages.length > MOST_KEPT) messages.shift();
      return undefined;
    },
  },
});
