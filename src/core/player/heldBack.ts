// What a seat has been given but does not show yet, because its coins still fly or its prize is still being played. A
// balance shows what the server says, less what is held back here.
//
// Whoever announces a gain holds it back and releases it when it has landed:
//   const prize = heldBack.hold(chair, { 100001: 300 });   …   prize.release();
// The events RESERVE_ITEM_ADD and _SUB (own seat) and RESERVE_ITEM_OTHER_ADD and _SUB (chair first) do the same with plain
// amounts; they are also how everybody hears of every change, once this ledger is up to date.
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { probed } from '#engine/probe';
import { ConstantVals } from '../base/ConstantVals';
import { ITEM } from '../items/ids';
import { GameUtil, isOwn } from './GameUtil';
import { items } from './items';

declare module '#engine/events' {
  interface Payloads {
    [ConstantVals.RESERVE_ITEM_ADD]: [amounts: Amounts];
    [ConstantVals.RESERVE_ITEM_SUB]: [amounts: Amounts];
    RESERVE_ITEM_OTHER_ADD: [chair: number, amounts: Amounts];
    RESERVE_ITEM_OTHER_SUB: [chair: number, amounts: Amounts];
  }
}

/** By item id. */
export type Amounts = Readonly<Record<string, number>>;

/** No flight and no prize lasts so long: what is still held then has been forgotten. Seconds. */
const LONGEST = 180;

const OWN = -1;
/** The own seat is the same wherever it stands. */
const seatOf = (chair: number) => (isOwn(chair) ? OWN : chair);

const { RESERVE_ITEM_ADD, RESERVE_ITEM_SUB, RESERVE_ITEM_OTHER_ADD, RESERVE_ITEM_OTHER_SUB } = ConstantVals;

/** Amounts that wait to be shown. */
export class Hold {
  private readonly left: Record<string, number>;
  /** Ends the watch over it. */
  readonly forget: () => void;

  constructor(
    private readonly ledger: HeldBack,
    readonly seat: number,
    amounts: Amounts,
    /** Held by an event, and released by one. */
    readonly isPlain = false,
  ) {
    this.left = { ...amounts };
    this.forget = frame.after(LONGEST, () => {
      console.warn('Held back for too long:', this.left);
      this.release();
    });
  }

  amount(item: number | string) {
    return this.left[item] ?? 0;
  }

  /** Shows it, or a part of it, and never more than is left. */
  release(part: Amounts = this.left) {
    const released = this.take(part);
    if (Object.keys(released).length) this.ledger.tell(false, this.seat, released);
  }

  /** Takes off what is there of these amounts, without a word. */
  take(part: Amounts) {
    const taken: Record<string, number> = {};
    for (const [item, wanted] of Object.entries(part)) {
      const amount = Math.min(wanted, this.amount(item));
      if (amount <= 0) continue;
      taken[item] = amount;
      this.left[item] = this.amount(item) - amount;
    }
    if (Object.values(this.left).every((amount) => amount <= 0)) this.ledger.close(this);
    return taken;
  }
}

export class HeldBack {
  private readonly holds = new Set<Hold>();
  /** True while the ledger itself tells of a change: it hears its own events, too, and must not count them again. */
  private telling = false;

  /** To be called before any screen listens, so that the ledger is up to date before screens are told. */
  init() {
    bus.on(RESERVE_ITEM_ADD, (amounts: Amounts) => this.add(OWN, amounts), this);
    bus.on(RESERVE_ITEM_SUB, (amounts: Amounts) => this.subtract(OWN, amounts), this);
    bus.on(RESERVE_ITEM_OTHER_ADD, (chair: number, amounts: Amounts) => this.add(seatOf(chair), amounts), this);
    bus.on(RESERVE_ITEM_OTHER_SUB, (chair: number, amounts: Amounts) => this.subtract(seatOf(chair), amounts), this);
    probed.heldBack = () => this.amount(GameUtil.instance.myChairId, ITEM.gold);
  }

  /** Keeps amounts out of what that seat shows, until they are released. */
  hold(chair: number, amounts: Amounts): Hold {
    const hold = this.open(seatOf(chair), amounts);
    this.tell(true, hold.seat, amounts);
    return hold;
  }

  /** How much of an item a seat does not show yet. */
  amount(chair: number, item: number | string) {
    const seat = seatOf(chair);
    let sum = 0;
    for (const hold of this.holds) if (hold.seat === seat) sum += hold.amount(item);
    return sum;
  }

  /** The scene ends, and with it everything that would have shown them; or only that seat's player has left. */
  releaseAll(chair?: number) {
    for (const hold of [...this.holds]) if (chair === undefined || hold.seat === seatOf(chair)) hold.release();
  }

  /** For holds alone. */
  close(hold: Hold) {
    hold.forget();
    this.holds.delete(hold);
  }

  /** For holds alone. */
  tell(held: boolean, seat: number, amounts: Amounts) {
    this.telling = true;
    try {
      if (seat === OWN) bus.emit(held ? RESERVE_ITEM_ADD : RESERVE_ITEM_SUB, amounts);
      else bus.emit(held ? RESERVE_ITEM_OTHER_ADD : RESERVE_ITEM_OTHER_SUB, seat, amounts);
    } finally {
      this.telling = false;
    }
  }

  private open(seat: number, amounts: Amounts, isPlain = false) {
    const hold = new Hold(this, seat, amounts, isPlain);
    this.holds.add(hold);
    return hold;
  }

  private add(seat: number, amounts: Amounts) {
    if (!this.telling) this.open(seat, amounts, true);
  }

  /** The oldest first. What nobody has held back cannot be released: it is shown already. */
  private subtract(seat: number, amounts: Amounts) {
    if (this.telling) return;
    const left: Record<string, number> = { ...amounts };
    for (const hold of [...this.holds]) {
      if (!hold.isPlain || hold.seat !== seat) continue;
      for (const [item, amount] of Object.entries(hold.take(left))) left[item]! -= amount;
    }
  }
}

export const heldBack = new HeldBack();

/** What the player sees of an item, or of his gold: what he has, without what is still on its way to him. */
export const shownCount = (item: number) =>
  Math.max(0, items.getCount(item) - heldBack.amount(GameUtil.instance.myChairId, item));
