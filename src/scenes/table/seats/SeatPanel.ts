// The balance panel of a seat: two numbers. The own one follows the player's state, less what still has to land; another
// seat's shows what the server said last, less the prizes that are still being played there.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { ITEM } from '../../../core/items/ids';
import type { ChairInfo, Treasure } from '../../../core/player/account';
import { GameUtil } from '../../../core/player/GameUtil';
import { type Amounts, heldBack } from '../../../core/player/heldBack';
import { PlayerData } from '../../../core/player/PlayerData';
import { bus } from '../../../engine/events';
import { delay, fadeTo, scaleTo, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import { probeLabel } from '../../../engine/probe';
import type { Label } from '../../../engine/text/label';
import type { Seat } from './SeatLayer';

declare module '../../../engine/events' {
  interface Payloads {
    UPDATE_VIEW_SCORE: [gold: number];
  }
}

/** A number of the panel: the item, its name in a seat's values, its label and the light behind it. */
interface Entry {
  readonly item: number;
  readonly key: 'gold' | 'magicStone' | 'diamond';
  readonly label: Label;
  readonly light: Node;
  /** How bright the light becomes. */
  readonly shine: number;
}

/** Seconds in which a gain is counted into the balance. */
export const COUNTS = 0.6;

export abstract class SeatPanel extends MyComponent {
  readonly goldLabel!: Label;
  readonly diamondLabel!: Label;
  readonly lightNode!: Node;
  readonly lightNode1!: Node;
  /** Marks the own seat. */
  readonly ownGround!: Node;
  chairId = -1;
  playerInfo?: Seat;
  /** What another seat has, by item. */
  private readonly others: Record<number, number> = {};
  /** What has landed but is not counted in yet, by item, and the seconds until it is. */
  private readonly counting: Record<number, number> = {};
  private countingFor = 0;

  /** What the room is played with. */
  protected abstract readonly coin: Pick<Entry, 'item' | 'key'>;
  /** Whether numbers of other seats pulse, too. */
  protected readonly alwaysPulses: boolean = false;

  private get entries(): readonly Entry[] {
    return [
      { ...this.coin, label: this.goldLabel, light: this.lightNode, shine: 255 },
      { item: ITEM.diamond, key: 'diamond', label: this.diamondLabel, light: this.lightNode1, shine: 150 },
    ];
  }

  private get isOwn() {
    return this.chairId === GameUtil.instance.myChairId;
  }

  /** Called once, with the player who sits there. */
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
      label.text = Math.max(0, this.balance(item) - this.held(item) - Math.round(this.counting[item] ?? 0));
    }
    if (this.isOwn) bus.emit(ConstantVals.UPDATE_VIEW_SCORE, Number(this.goldLabel.text));
  }

  private balance(item: number) {
    if (!this.isOwn) return this.others[item] ?? 0;
    return item === ITEM.gold ? PlayerData.getGold() : PlayerData.getItemByKey(item);
  }

  private held(item: number) {
    return heldBack.amount(this.chairId, item);
  }

  /** What has landed is counted in before the player's eyes. */
  override update(dt: number) {
    if (!this.countingFor) return;
    const part = Math.min(1, dt / this.countingFor);
    this.countingFor = part < 1 ? this.countingFor - dt : 0;
    for (const item in this.counting) this.counting[item]! *= 1 - part;
    this.refresh();
  }

  /** Something has landed. */
  private release(amounts: Amounts) {
    if (this.isOwn) {
      for (const { item } of this.entries) this.counting[item] = (this.counting[item] ?? 0) + (amounts[item] ?? 0);
      this.countingFor = COUNTS;
    }
    this.refresh();
    if (!this.isOwn && !this.alwaysPulses) return;
    for (const { item, label, light, shine } of this.entries) if (amounts[item]) showGain(label, light, shine);
  }

  private takeValues(values: ChairInfo) {
    for (const { item, key } of this.entries) if (values[key] !== undefined) this.others[item] = values[key];
    this.refresh();
  }

  /** News about any player; those of the own one are in his state already. */
  private takeTreasure({ uid, score, toolsChange }: Treasure) {
    if (uid !== this.playerInfo?.userInfo?.userId) return;
    this.others[ITEM.gold] = score;
    for (const { id, count } of toolsChange) this.others[id] = count;
    this.refresh();
  }
}

/** The balance swells, and light flashes up behind it. */
export function showGain(label: Label, light: Node, shine: number) {
  label.stop();
  label.scale = 1;
  // long numbers would reach beyond the edge of the screen
  const grown = 1 + 0.5 * Math.min(1, 60 / label.width);
  label.run(sequence(scaleTo(0.15, grown), delay(0.1), scaleTo(0.1, 1)));
  light.stop();
  light.opacity = 0;
  light.run(sequence(fadeTo(0.15, shine), delay(0.25), fadeTo(0.2, 0)));
}
