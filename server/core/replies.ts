// What players have been answered. A line may break before the answer arrives: who asks once more by the same number gets it again,
// and nothing is done twice.
import { hash } from './accounts';
import type { Reply } from './answer';
import type { Player } from './player';

/** A request. A page has one token for as long as it lives, and numbers what it asks, on the web and on the socket alike. */
export interface Asked {
  readonly token: string;
  /** Nobody before the login, and after its end. */
  readonly player: Player | undefined;
  readonly cmd: number;
  /** 0 where there is none. */
  readonly id: number;
}

/** Answers that are remembered for each page. */
const MOST = 50;
const MOST_PAGES = 1000;
/** Answers that outlast a restart, for each player, since they have changed a balance. */
const MOST_WRITTEN = 5;

const writtenFor = (player: Player) =>
  player.keep('answered', () => ({ answers: [] as { id: string; answer: string }[] })).answers;

/** Tokens are written down as hashes only. */
const nameOf = ({ token, cmd, id }: Asked) => hash(`${token} ${cmd} ${id}`);

export class Replies {
  /** By token, then by command and number. */
  private readonly pages = new Map<string, Map<string, Promise<Reply>>>();

  /** What that request has been answered, or will be. */
  find(asked: Asked): Promise<Reply> | Reply | undefined {
    const { token, player, cmd, id } = asked;
    const lately = this.pages.get(token)?.get(`${cmd} ${id}`);
    if (lately || !player || !id) return lately;
    const name = nameOf(asked);
    const written = writtenFor(player).find((one) => one.id === name);
    return written && { body: Buffer.from(written.answer, 'base64') };
  }

  /** Answers it, unless that has been done. */
  async once(asked: Asked, answer: () => Promise<Reply>): Promise<Reply> {
    const known = this.find(asked);
    if (known) return known;
    const { player } = asked;
    if (!player || !asked.id) return answer();
    const { countedAt } = player;
    const answering = answer();
    this.remember(asked, answering);
    const reply = await answering;
    const hasPaid = player.countedAt !== countedAt; // no two changes of a balance share a time
    if (hasPaid && 'body' in reply && reply.body && !reply.isSecret) {
      const written = writtenFor(player);
      written.push({ id: nameOf(asked), answer: Buffer.from(reply.body).toString('base64') });
      written.splice(0, written.length - MOST_WRITTEN);
    }
    return reply;
  }

  private remember({ token, cmd, id }: Asked, reply: Promise<Reply>) {
    const answers = this.pages.get(token) ?? new Map<string, Promise<Reply>>();
    answers.set(`${cmd} ${id}`, reply);
    if (answers.size > MOST) dropFirst(answers);
    this.pages.delete(token); // whoever asks becomes the latest
    this.pages.set(token, answers);
    if (this.pages.size > MOST_PAGES) dropFirst(this.pages);
  }
}

const dropFirst = <Key>(map: Map<Key, unknown>) => map.delete(map.keys().next().value as Key);
