// The server's own world: its clock, its chance, its accounts and who is here.

import { HOUR } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { seededRandom } from '#engine/seededRandom';
import { joined } from '#engine/twins';
import { Accounts } from './accounts';
import type { Reply } from './answer';
import { neverBack } from './clock';
import type { Feature, Form, Handlers, OwnHandlers, Page } from './feature';
import type { Options } from './options';
import type { Home, Player } from './player';
import type { Records } from './records';
import { Replies } from './replies';
import { Rooms } from './rooms';
import type { Admitted, Session } from './session';
import type { ProgressOf } from './taskCounts';

/** Lines an hour about what comes from outside. */
const MOST_LINES = 100;

export class World {
  readonly now: () => number;
  readonly accounts: Accounts;
  readonly rooms = new Rooms();
  readonly replies = new Replies();
  readonly sessions = new Map<number, Admitted>();
  readonly commands: Handlers;
  readonly requests: OwnHandlers;
  readonly pages: Readonly<Record<string, Page>>;
  readonly tables: Readonly<Record<string, object>>;
  readonly forms: Readonly<Record<string, Form>>;
  readonly taskLists: Readonly<Record<string, ProgressOf>>;
  /** What features remember of all players together. */
  readonly shared: Records;
  /** From 0 up to, but not including, 1; the same series for the same seed. */
  random: () => number;
  private readonly timers = new Set<NodeJS.Timeout>();
  private readonly fromOutside = { hour: 0, lines: 0 };
  /** Payments that `payAfter` has delayed. */
  private readonly debts = new Set<() => void>();

  constructor(
    readonly options: Options,
    readonly features: readonly Feature[],
    clock: () => number = Date.now,
  ) {
    this.now = neverBack(clock);
    this.random = seededRandom(options.seed ?? Math.floor(Math.random() * 2 ** 31));
    this.accounts = new Accounts(this);
    this.shared = this.accounts.shared;
    this.commands = answers(features, 'commands');
    this.requests = answers(features, 'requests');
    this.pages = answers(features, 'pages');
    this.tables = answers(features, 'tables');
    this.forms = answers(features, 'forms');
    this.taskLists = answers(features, 'taskLists');
    for (const one of features) one.start?.(this);
  }

  /** A whole number, both ends included. */
  dice(low: number, high: number) {
    return low + Math.floor(this.random() * (high - low + 1));
  }

  pick<T>(choices: readonly T[]): T {
    return choices[Math.floor(this.random() * choices.length)]!;
  }

  /** Calls all features. An error in one is reported, and the others are called all the same. */
  tell(each: (feature: Feature) => void) {
    for (const one of this.features) reported(() => each(one));
  }

  readonly heard: Home['heard'] = (player, deed, detail) =>
    this.tell(({ on }) => void on?.[deed]?.(player, detail, this));

  sessionOf(player: Player) {
    return this.sessions.get(player.id);
  }

  /** Before a player reads of his money, or gets what opens his account, it is on the disk. All else follows soon after. */
  answered(reply: Reply, player?: Player, session?: Session) {
    if (session?.player) this.tell((one) => one.answered?.(session as Admitted, this));
    const isSecret = 'isSecret' in reply && reply.isSecret;
    if (isSecret || (player && player.savedAt !== player.countedAt)) this.accounts.save();
  }

  /** Writes into the log what is odd about a request. Anybody can send one, so only the first ones of an hour are told. */
  warn(line: string) {
    const told = this.fromOutside;
    const hour = Math.floor(this.now() / HOUR);
    if (hour !== told.hour) Object.assign(told, { hour, lines: 0 });
    if (++told.lines <= MOST_LINES) console.warn(line);
    else if (told.lines === MOST_LINES + 1) console.warn('More of this is not written down until the next hour.');
  }

  /** Calls again and again until the server closes. Errors are reported. */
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

  /** Pays later what a player has won already: at the latest when the server closes. Calling the result pays at once. */
  payAfter(ms: number, fn: () => void) {
    const pay = () => {
      if (this.debts.delete(pay)) fn(); // only once
    };
    this.debts.add(pay);
    this.after(ms, pay);
    return pay;
  }

  /** Players leave their tables first, since some are paid for that. */
  close() {
    for (const session of [...this.sessions.values()]) session.close();
    for (const pay of this.debts) reported(pay);
    for (const timer of this.timers) clearTimeout(timer);
    this.accounts.close();
  }
}

/** The answers of all features, of one kind, in one table. */
const answers = <Kind extends 'commands' | 'requests' | 'pages' | 'tables' | 'forms' | 'taskLists'>(
  features: readonly Feature[],
  kind: Kind,
) =>
  joined(
    features.map((one) => [one.file ?? 'A feature', one[kind] ?? {}]),
    (name) => `answer ${ClientCmd[Number(name)] ?? name}`,
  ) as NonNullable<Feature[Kind]>;

export function reported(fn: () => void) {
  try {
    fn();
  } catch (error) {
    console.error(error);
  }
}
