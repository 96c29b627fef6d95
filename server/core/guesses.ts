// Makes guessing useless: each wrong password delays the next try, and too many wrong codes end a player's tries for the day.
import type { Player } from './player';
import { Refusal } from './refusal';

/** Tries without a delay. */
const FREE = 4;
/** After them, the delay doubles so many times: up to some four minutes. */
const DOUBLINGS = 8;

export class Guesses {
  private readonly wrong = new WeakMap<Player, Map<string, { count: number; until: number }>>();

  /**
   * To be called before a password is checked. A try counts as wrong until `forget`, so that many at once are counted, too. Each
   * who guesses is counted apart: strangers must not use up the owner's tries.
   */
  begin(player: Player, now: number, who = '') {
    const guesses = this.wrong.get(player) ?? new Map();
    this.wrong.set(player, guesses);
    const guess = guesses.get(who) ?? { count: 0, until: 0 };
    if (now < guess.until) throw new Refusal('login_tooOften');
    const count = guess.count + 1;
    const pause = count > FREE ? 1000 * 2 ** Math.min(count - FREE, DOUBLINGS) : 0;
    guesses.set(who, { count, until: now + pause });
  }

  /** The password was right. Others go on waiting. */
  forget(player: Player, who = '') {
    this.wrong.get(player)?.delete(who);
  }
}

/** Wrong codes a day. */
const MOST_CODES = 20;

/** Finds what a code stands for. After too many wrong codes of any kind, a player gets no answer until tomorrow. */
export function lookUp<T>(player: Player, code: string, find: (code: string) => T | undefined) {
  const guesses = player.today('giftCodeGuesses', () => ({ wrong: 0 }));
  if (guesses.wrong >= MOST_CODES) throw new Refusal('giftCode_tooMany');
  const found = find(code);
  if (found) return found;
  guesses.wrong++;
  throw new Refusal('giftCode_wrong');
}
