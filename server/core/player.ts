// One player: what is saved of him, and the only ways to change what he owns.

import { ITEM } from '#core/items/ids';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { AnswerFields } from '#core/proto/messages';
import { changes, type Items } from '../tables/amounts';
import { Records } from './records';
import { Refusal } from './refusal';

/** What survives a restart. */
export interface Saved {
  userId: number;
  nickName: string;
  /** Salted hash; players who came as visitors have none. */
  password?: string;
  /** Hashes of the tokens that log in without the password, by the hash of their device. */
  loginTokens?: Record<string, string[]>;
  /** Hash of the device that the account was opened on. Until there is a password, that device alone logs in. */
  device?: string;
  /** Hashes of the device of the last login, and of the only one that may log in. */
  playsOn?: string;
  trusted?: string;
  logins?: number;
  faceIcon: string;
  created: number;
  /** Counts by item id; gold is an item, too. */
  items: Record<string, number>;
  /** What he owns beyond the greatest balance that can be counted exactly. */
  surplus?: Record<string, number>;
  topScore: number;
  exp: number;
  payAmountSum: number;
  payPointSum: number;
  unlockedCannon: number;
  curSkin: number;
  unlockedSecondaryCannon: number;
  curSecondarySkin: number;
  /** When the balances changed last. */
  countedAt?: number;
  /** Each feature keeps its own things under its own name. */
  features: Record<string, unknown>;
}

/** Changes by item id: positive is given, negative taken. */
export type Changes = Readonly<Record<number, number>>;

export type Treasure = NonNullable<AnswerFields<typeof ClientCmd.TREASURE_UPDATE_NOTIFY>>;

/** What players do, for features that count it. The code that decides that something has happened tells it once, by `did`. */
export interface Deeds {
  caught: { readonly room: number; readonly fishType: number; readonly multiple: number; readonly score: number };
  /** A shot that was paid for. */
  fired: { readonly cost: number };
  usedSkill: { readonly skill: string };
  /** He has ordered it. */
  bought: { readonly product: string };
  /** It has arrived. */
  paid: { readonly yuan: number; readonly product: string };
  /** `trade` tells it. `count` is below 0 when he has a price back. */
  spent: { readonly item: number; readonly count: number };
  signedIn: { readonly day: number };
  tookFreeGift: object;
  /** `stage` is that of the prize pool, from 1 plain to 6 supreme; other lotteries have none, 0. */
  drewLottery: { readonly stage: number };
  finishedContest: { readonly room: number; readonly rank: number; readonly score: number };
  finishedTask: { readonly taskId: string };
}

export type Deed = keyof Deeds;

/** What a player needs of the server around him. */
export interface Home {
  readonly now: () => number;
  readonly heard: <D extends Deed>(player: Player, deed: D, detail: Deeds[D]) => void;
  /** He has been given something. At a table, the answer alone would not update his balance. */
  readonly given: (player: Player, treasure: Treasure) => void;
}

export class Player extends Records {
  /** When the balances changed last; no two changes share a time. */
  countedAt: number;
  /** That time, as it is on the disk. */
  savedAt = 0;

  constructor(
    readonly saved: Saved,
    private readonly home: Home,
  ) {
    super(saved.features, home.now);
    // a clock that was set back meanwhile must not make new balances look old
    this.countedAt = Math.max(home.now(), (saved.countedAt ?? 0) + 1);
  }

  get id() {
    return this.saved.userId;
  }
  get name() {
    return this.saved.nickName;
  }
  /** How often he has logged in. A proof of who he is counts for one login, and is told apart by this. */
  get logins() {
    return this.saved.logins ?? 0;
  }
  get gold() {
    return this.count(ITEM.gold);
  }
  get diamond() {
    return this.count(ITEM.diamond);
  }

  count(item: number) {
    return this.saved.items[item] ?? 0;
  }

  /**
   * Gives and takes items, all of them or none: refuses if the player lacks one. The result has the new balances; an answer
   * that changes some has to carry it.
   */
  trade(changes: Changes): Treasure {
    const entries = Object.entries(changes).map(([item, change]) => [Number(item), Math.floor(change)] as const);
    for (const [item, change] of entries) {
      if (!Number.isSafeInteger(change)) throw new Error(`${this.id} cannot be given ${change} of ${item}`);
      if (this.count(item) + change < 0) throw new Refusal(LACKING[item] ?? 'common_notEnough');
    }
    for (const [item, change] of entries) this.put(item, change);
    this.saved.topScore = Math.max(this.saved.topScore, this.gold);
    this.countedAt = this.saved.countedAt = Math.max(this.countedAt + 1, this.home.now());
    for (const [item, change] of entries) if (change < 0) this.did('spent', { item, count: -change });
    return this.treasure(entries.map(([item]) => item));
  }

  /** Changes a balance. What would make it too large to count is kept apart, and added as soon as some is spent. */
  private put(item: number, change: number) {
    const { items, surplus = {} } = this.saved;
    const keptApart = surplus[item] ?? 0;
    const all = BigInt(this.count(item)) + BigInt(keptApart) + BigInt(change);
    const counted = all < MOST ? Number(all) : MOST;
    const left = Number(all - BigInt(counted));
    items[item] = counted;
    if (left !== keptApart) this.saved.surplus = { ...surplus, [item]: left };
  }

  /** Hands out rewards so that they always show on his screen. The result goes into the answer, if there is one. */
  give(rewards: Items) {
    const treasure = this.trade(changes(rewards));
    this.home.given(this, treasure);
    return treasure;
  }

  /** Gives a price back, for what he has not got after all: it has not been spent. */
  giveBack(price: Items) {
    this.give(price);
    for (const [item, count] of price) this.did('spent', { item, count: -count });
  }

  /** Tells all features what the player has done. */
  did<D extends Deed>(deed: D, detail: Deeds[D]) {
    this.home.heard(this, deed, detail);
  }

  /** The gold and the counts of those items, as they are now. */
  treasure(items: readonly number[] = []): Treasure {
    return {
      uid: this.id,
      isSelf: 1,
      score: this.gold,
      toolsChange: items.filter((item) => item !== ITEM.gold).map((id) => ({ id, count: this.count(id) })),
      countedAt: this.countedAt,
    };
  }
}

/** Greater numbers are no longer exact. */
const MOST = Number.MAX_SAFE_INTEGER;

/** The words that refuse who has too little of an item. */
const LACKING: Record<number, string> = {
  [ITEM.gold]: 'common_goldNotEnough',
  [ITEM.diamond]: 'common_diamondNotEnough',
};
