// The balance panel of a seat, with two numbers. The player's own panel shows his balances, less winnings that are
// still flying. The panel of another seat shows what the server said last, less prizes that are still being played for.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import type { ChairInfo, Treasure } from '#core/player/account';
import { GameUtil } from '#core/player/GameUtil';
import { type Amounts, heldBack, shownCount } from '#core/player/heldBack';
import { bus } from '#engine/events';
import { delay, fadeTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { probeLabel } from '#engine/probe';
import type { Label } from '#engine/text/label';
import type { Seat } from './SeatLayer';

declare module '#engine/events' {
  interface Payloads {
    UPDATE_VIEW_SCORE: [gold: number];
  }
}

/** A number on the panel: the item, its name in the server's values, its label and the light behind it. */
interface Entry {
  readonly item: number;
  readonly key: 'gold' | 'magicStone' | 'diamond';
  readonly label: Label;
  readonly light: Node;
  /** Opacity of the light at its brightest. */
  readonly shine: number;
}

export abstract class SeatPanel extends MyComponent {
  readonly goldLabel!: Label;
  readonly diamondLabel!: Label;
  readonly lightNode!: Node;
  readonly lightNode1!: Node;
  /** Marks the player's own seat. */
  readonly ownGround!: Node;
  chairId = -1;
  playerInfo?: Seat;
  /** Balances of another seat, by item. */
  private readonly others: Record<number, number> = {};

  /** The currency of the room. */
  protected abstract readonly coin: Pick<Entry, 'item' | 'key'>;
  /** Gains flash at the other seats, too. */
  protected readonly showsAllGains: boolean = false;

  private get entries(): readonly Entry[] {
    return [
      { ...this.coin, label: this.goldLabel, light: this.lightNode, shine: 255 },
      { item: ITEM.diamond, key: 'diamond', label: this.diamondLabel, light: this.lightNode1, shine: 150 },
    ];
  }

  private get isOwn() {
    return this.chairId === GameUtil.instance.myChairId;
  }

  /** Called once, with the player of the seat. */
  initPlayerPanel(chair: number, seat: Seat) {
    this.chairId = chair;
    this.playerInfo = seat;
    this.ownGround.active = this.isOwn;
    this.others[this.coin.item] = this.coin.key === 'gold' ? (seat.userInfo?.userScore ?? 0) : seat.magicStone;
    this.others[ITEM.diamond] = seat.diamond;
    this.regEvent(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chair}`, this.takeValues);
    if (this.isOwn) {
      this.regEvent(ConstantVals.RESERVE_ITEM_ADD, () => this.refresh());
      this.regEvent(ConstantVals.RESERVE_ITEM_SUB, this.release);
      probeLabel('shownGold', this.goldLabel);
    } else {
      const ofSeat = (act: (amounts: Amounts) => void) => (other: number, amounts: Amounts) =>
        other === chair && act.call(this, amounts);
      this.regEvent(ConstantVals.RESERVE_ITEM_OTHER_ADD, ofSeat(this.refresh));
      this.regEvent(ConstantVals.RESERVE_ITEM_OTHER_SUB, ofSeat(this.release));
      this.regEvent(ConstantVals.REFRESH_PLAYER_TREASURE_BYUUID, this.takeTreasure);
    }
    this.refresh();
  }

  override refreshProperty() {
    if (this.isOwn) this.refresh();
  }

  private refresh() {
    for (const { item, label } of this.entries) {
      label.text = this.isOwn
        ? shownCount(item)
        : Math.max(0, (this.others[item] ?? 0) - heldBack.amount(this.chairId, item));
    }
    if (this.isOwn) bus.emit(ConstantVals.UPDATE_VIEW_SCORE, Number(this.goldLabel.text));
  }

  /** Winnings have landed. */
  private release(amounts: Amounts) {
    this.refresh();
    if (!this.isOwn && !this.showsAllGains) return;
    for (const { item, label, light, shine } of this.entries) if (amounts[item]) showGain(label, light, shine);
  }

  private takeValues(values: ChairInfo) {
    for (const { item, key } of this.entries) if (values[key] !== undefined) this.others[item] = values[key];
    this.refresh();
  }

  /** News about any player. The player's own balances are in `PlayerData` already. */
  private takeTreasure({ uid, score, toolsChange }: Treasure) {
    if (uid !== this.playerInfo?.userInfo?.userId) return;
    this.others[ITEM.gold] = score;
    for (const { id, count } of toolsChange) this.others[id] = count;
    this.refresh();
  }
}

/** The number grows for a moment, and a light flashes behind it. */
export function showGain(label: Label, light: Node, shine: number) {
  label.stop();
  label.scale = 1;
  // long numbers grow less, or they would reach beyond the edge of the screen
  const grown = 1 + 0.5 * Math.min(1, 60 / label.width);
  label.run(sequence(scaleTo(0.15, grown), delay(0.1), scaleTo(0.1, 1)));
  light.stop();
  light.opacity = 0;
  light.run(sequence(fadeTo(0.15, shine), delay(0.25), fadeTo(0.2, 0)));
}
