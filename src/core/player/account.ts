// What belongs to one account. All of it goes at once when another one logs in; a new line for the same one changes
// nothing.
import type { TreasureUpdate } from '../proto/schema';

/** What the server says about the player himself: wherever in a message one of these stands, it is his own. */
export const PROPERTIES = {
  /** The cannon's highest multiple. */
  unlockedCannon: 0,
  /** How the cannon looks. */
  curSkin: 0,
  /** The highest multiple of the second cannon, that of the energy room. */
  unlockedSecondaryCannon: 0,
  /** How the second cannon looks. */
  curSecondarySkin: 0,
  level: 0,
  curLevel: 0,
  curExp: 0,
  curTotalExp: 0,
  vipLevel: 0,
  vipExp: 0,
  payAmountSum: 0,
  payPointSum: 0,
  /** Paid today. */
  nowPayMoney: 0,
  /** The most that may be paid on one day. */
  LimitMoneyOfDay: 0,
  /** True once the player has paid. */
  IsFirstRecharge: false,
  /** Days left of the monthly card. */
  timeOfNoble: 0,
  /** When the paid frame around the face ends, in milliseconds. */
  payFaceEndTime: 0,
  realNameCertify: false,
  /** Seconds left of the lucky star's offer. */
  luckyTime: 0,
  /** Seconds left of the gifts for those who come back. */
  returnGiftTime: 0,
};
export type Properties = typeof PROPERTIES;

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

/** What others keep of the player, and have to forget when another one logs in. */
const forgetting: (() => void)[] = [];
export const onOtherPlayer = (forget: () => void) => void forgetting.push(forget);

export function enterAccount(userId: number) {
  if (userId === account.userId) return;
  account = blank(userId);
  for (const forget of forgetting) forget();
}
