// The server's own world: its clock, its chance, its accounts and who is here.
import { Accounts } from './accounts';
import type { Feature, Handlers, Page } from './feature';
import type { Options } from './options';
import type { Player } from './player';
import { Rooms } from './rooms/rooms';
import type { Session } from './session';

export class World {
  readonly accounts: Accounts;
  readonly rooms = new Rooms();
  readonly sessions = new Map<number, Session>();
  readonly commands: Handlers;
  readonly pages: Readonly<Record<string, Page>>;
  private readonly timers = new Set<NodeJS.Timeout>();
  private chance: number;

  constructor(
    readonly options: Options,
    readonly features: readonly Feature[],
    readonly now: () => number = Date.now,
  ) {
    this.chance = options.seed ?? Math.floor(Math.random() * 2 ** 31);
    this.accounts = new Accounts(this);
    this.commands = Object.assign({}, ...features.map((feature) => feature.commands));
    // strangers choose the name: none may be found that no feature gave
    this.pages = Object.assign(Object.create(null), ...features.map((feature) => feature.pages));
    for (const one of features) one.start?.(this);
  }

  /** From 0 up to, but not including, 1; the same series for the same seed. */
  random() {
    this.chance = (this.chance + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.chance ^ (this.chance >>> 15), 1 | this.chance);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  }

  /** A whole number, both ends included. */
  dice(low: number, high: number) {
    return low + Math.floor(this.random() * (high - low + 1));
  }

  pick<T>(choices: readonly T[]): T {
    return choices[Math.floor(this.random() * choices.length)]!;
  }

  sessionOf(player: Player) {
    return this.sessions.get(player.id);
  }

  /** Until the server closes. An error is reported and the next turn comes. */
  every(ms: number, fn: () => void) {
    this.timers.add(setInterval(() => reported(fn), ms));
  }

  after(ms: number, fn: () => void) {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      reported(fn);
    }, ms);
    this.timers.add(timer);
  }

  close() {
    for (const timer of this.timers) clearTimeout(timer);
    for (const session of [...this.sessions.values()]) session.close();
    this.accounts.save();
  }
}

export function reported(fn: () => void) {
  try {
    fn();
  } catch (error) {
    console.error(error);
  }
}
