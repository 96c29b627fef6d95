// Stops whoever only guesses: wrong passwords make the next try wait longer, and after too many wrong codes the day is over.
import type { Player } from './player';
import { Refusal } from './refusal';

/** Tries without a pause; from then on the pause doubles, up to some four minutes. */
const FREE = 4;
const LONGEST = 8;

export class Guesses {
  private readonly wrong = new WeakMap<Player, { count: number; until: number }>();

  /** Refuses who has to wait. A try counts as wrong until it is known to be right: of many at once, most would slip through. */
  begin(player: Player, now: number) {
    const guess = this.wrong.get(player) ?? { count: 0, until: 0 };
    if (now < guess.until) throw new Refusal('login_tooOften');
    const count = guess.count + 1;
    const pause = count > FREE ? 1000 * 2 ** Math.min(count - FREE, LONGEST) : 0;
    this.wrong.set(player, { count, until: now + pause });
  }

  /** He has it right. */
  forget(player: Player) {
    this.wrong.delete(player);
  }
}

/** Wrong codes a day. */
const MOST_CODES = 20;

/** What a code stands for. Whoever guesses is told nothing more that day, whatever kind of codes he has tried. */
export function lookUp<T>(player: Player, code: string, find: (code: string) => T | undefined) {
  const guesses = player.today('giftCodeGuesses', () => ({ wrong: 0 }));
  if (guesses.wrong >= MOST_CODES) throw new Refusal('giftCode_tooMany');
  const found = find(code);
  if (found) return found;
  guesses.wrong++;
  throw new Refusal('giftCode_wrong');
}
