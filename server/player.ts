// One player: what is kept of him, and the only ways to change what he owns.

import type { ClientCmd } from '../src/proto/ClientCmd';
import type { AnswerFields } from '../src/proto/messages';
import { Refusal } from './refusal';

export const GOLD = 100001;
export const DIAMOND = 100002;

/** What survives a restart. */
export interface Saved {
  userId: number;
  nickName: string;
  /** Salted hash; players who came as visitors have none. */
  password?: string;
  /** Hashes of what logs the account in again without its password, by the device's hash. */
  loginTokens?: Record<string, string>;
  /** Hash of the device that a visitor plays on. */
  device?: string;
  faceIcon: string;
  created: number;
  /** Counts by item id; gold is an item, too. */
  items: Record<string, number>;
  topScore: number;
  exp: number;
  payAmountSum: number;
  payPointSum: number;
  unlockedCannon: number;
  curSkin: number;
  unlockedSecondaryCannon: number;
  curSecondarySkin: number;
  /** Each feature keeps its own things under its own name. */
  features: Record<string, unknown>;
}

/** The number of a day. Days begin where the players are: at midnight in China. */
export const dayOf = (now: number) => Math.floor((now + 8 * 3600_000) / 86400_000);

/** Changes by item id: positive is given, negative taken. */
export type Changes = Readonly<Record<number, number>>;

export type Treasure = NonNullable<AnswerFields<typeof ClientCmd.TREASURE_UPDATE_NOTIFY>>;

export class Player {
  /** When the balances changed last; no two changes share a time. */
  countedAt = Date.now();

  constructor(
    readonly saved: Saved,
    private readonly changed: () => void,
  ) {}

  get id() {
    return this.saved.userId;
  }
  get name() {
    return this.saved.nickName;
  }
  get gold() {
    return this.count(GOLD);
  }
  get diamond() {
    return this.count(DIAMOND);
  }

  count(item: number) {
    return this.saved.items[item] ?? 0;
  }

  /**
   * Gives and takes all at once, or nothing: a player who lacks something is refused. The result tells the client its
   * new balances; every answer that changes them carries it.
   */
  trade(changes: Changes): Treasure {
    const entries = Object.entries(changes).map(([item, change]) => [Number(item), Math.floor(change)] as const);
    for (const [item, change] of entries) {
      if (!Number.isSafeInteger(change)) throw new Error(`${this.id} cannot be given ${change} of ${item}`);
      if (this.count(item) + change < 0) throw new Refusal(LACKING[item] ?? 'common_notEnough');
    }
    for (const [item, change] of entries) this.saved.items[item] = this.count(item) + change;
    this.saved.topScore = Math.max(this.saved.topScore, this.gold);
    this.countedAt = Math.max(this.countedAt + 1, Date.now());
    this.touch();
    return this.treasure(entries.map(([item]) => item));
  }

  /** The gold and the counts of those items, as they are now. */
  treasure(items: readonly number[] = []): Treasure {
    return {
      uid: this.id,
      isSelf: 1,
      score: this.gold,
      toolsChange: items.filter((item) => item !== GOLD).map((id) => ({ id, count: this.count(id) })),
      countedAt: this.countedAt,
    };
  }

  /** What a feature keeps of this player; `fresh` makes it the first time. Changes are saved after `touch`. */
  keep<T extends object>(feature: string, fresh: () => T): T {
    this.saved.features[feature] ??= fresh();
    return this.saved.features[feature] as T;
  }

  /** The same, but it begins anew each day. */
  today<T extends object>(feature: string, fresh: () => T, now: number): T {
    const day = dayOf(now);
    const kept = this.keep(`${feature}@day`, () => ({ day, of: fresh() })) as { day: number; of: T };
    if (kept.day !== day) {
      kept.day = day;
      kept.of = fresh();
    }
    return kept.of;
  }

  touch() {
    this.changed();
  }
}

/** Which words tell that something is missing. */
const LACKING: Record<number, string> = { [GOLD]: 'common_goldNotEnough', [DIAMOND]: 'common_diamondNotEnough' };
