// What belongs to one account. All of it goes at once when another one logs in; a new line for the same one changes
// nothing.
import type { TreasureUpdate } from '../proto/schema';

/** What the server says about the player himself, wherever in a message it stands. */
export interface Properties {
  /** The cannon's highest multiple. */
  unlockedCannon: number;
  /** How the cannon looks. */
  curSkin: number;
  /** The highest multiple of the second cannon, that of the energy room. */
  unlockedSecondaryCannon: number;
  /** How the second cannon looks. */
  curSecondarySkin: number;
  level: number;
  curLevel: number;
  curExp: number;
  curTotalExp: number;
  vipLevel: number;
  vipExp: number;
  payAmountSum: number;
  payPointSum: number;
  /** Paid today. */
  nowPayMoney: number;
  /** The most that may be paid on one day. */
  LimitMoneyOfDay: number;
  /** True once the player has paid. */
  IsFirstRecharge: boolean;
  /** Days left of the monthly card. */
  timeOfNoble: number;
  /** When the paid frame around the face ends, in milliseconds. */
  payFaceEndTime: number;
  realNameCertify: boolean;
  /** Seconds left of the lucky star's offer. */
  luckyTime: number;
  /** Seconds left of the gifts for those who come back. */
  returnGiftTime: number;
}

/** What `refreshProperty` is told. */
export type Changes = Partial<Properties> & {
  TreasureUpdate?: Treasure;
  /** Present when the feature switches have changed. */
  systemConfItems?: unknown;
};

/** A balance: from the server, or made by the game for a shot or a catch. */
export type Treasure = Pick<TreasureUpdate, 'score' | 'toolsChange'> & Partial<TreasureUpdate>;

export interface Item {
  id: number;
  count: number;
}

export interface RedPoint {
  id: number;
  show: boolean;
  para?: string;
}

/** What is kept about a seat of the table. */
export interface ChairInfo {
  gold?: number;
  diamond?: number;
  integral?: number;
  bulletCount?: number;
  magicStone?: number;
  [more: string]: unknown;
}

const blank = (userId: number) => ({
  userId,
  data: { score: 0, topScore: 0 } as Partial<Properties> & { score: number; topScore: number; [more: string]: unknown },
  items: {} as Record<string, Item>,
  /** When the server counted each balance, by item. */
  countedAt: {} as Record<string, number>,
  /** Counts of the items when the player last looked into the bag. */
  seenItems: undefined as Record<string, number> | undefined,
  /** The last message of each command that somebody wants kept. */
  messages: new Map<number, unknown>(),
  chairs: new Map<number, ChairInfo>(),
  redPoints: new Map<number, RedPoint>(),
  popUps: {} as Record<number, { stateId: number; showFlag: boolean }>,
  guide: undefined as { id: number | string } | undefined,
  /** Finished guides of features, joined by "|"; "-1" when all are. */
  moduleData: '',
  /** Finished guides that something has set off, likewise. */
  triggerData: '',
  /** How the player left the last room: one of `ENUM_LEAVE`. */
  leaveType: 0,
  matchData: undefined as unknown,
  loginToHall: false,
});

export let account = blank(-1);

export function enterAccount(userId: number) {
  if (userId !== account.userId) account = blank(userId);
}
