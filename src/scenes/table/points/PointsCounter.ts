// The player's points, on the button of the points shop. Points that are still flying are not counted yet. When they
// land, the gain rises beside the button, and the number counts up.
import { formatNum, getWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { E_language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import { type Amounts, heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { call, delay, moveTo, sequence } from '#engine/motion';
import type { Label } from '#engine/text/label';
import { countUp, wordsOf } from '#ui';

/** Ten thousand, the unit of large numbers in Chinese. */
const WAN = 10_000;
/** A gain rises beside the button: other buttons are above and below. `x` is its right end. */
const GAIN = { x: -38, from: -16, to: 6 };
/** Seconds in which the number counts up while the points land. */
const COUNTS = 0.8;

export class PointsCounter extends MyComponent {
  readonly numLabel!: Label;
  readonly addNumLabel!: Label;
  /** What the number says, or counts up to. */
  private points?: number;

  override start() {
    this.regEvent(ConstantVals.RESERVE_ITEM_ADD, this.recvReserveAdd);
    this.regEvent(ConstantVals.RESERVE_ITEM_SUB, this.recvReserveSub);
    this.showPoints();
  }

  recvReserveAdd(amounts: Amounts) {
    if (amounts[ITEM.points]) this.showPoints();
  }

  recvReserveSub({ [ITEM.points]: landed }: Amounts) {
    if (!landed) return;
    const { addNumLabel } = this;
    addNumLabel.stop();
    addNumLabel.text = `+${formatNum(landed)}`;
    const empty = call(() => (addNumLabel.text = ''));
    addNumLabel.at(GAIN.x, GAIN.from).run(sequence(moveTo(1, GAIN.x, GAIN.to), delay(1), empty));
    this.showPoints(COUNTS);
  }

  override refreshProperty() {
    this.showPoints();
  }

  showPoints(seconds = 0) {
    const { numLabel, points: former } = this;
    const held = heldBack.amount(GameUtil.instance.myChairId, ITEM.points);
    const points = Math.max(0, PlayerData.getItemByKey(ITEM.points) - held);
    if (points === former) return; // it may still count
    this.points = points;
    numLabel.stop();
    if (seconds) numLabel.run(countUp(points, seconds, short, former));
    else numLabel.text = short(points);
  }
}

/** Shortens the number and always rounds down, so that the player never reads more than he can spend. */
function short(points: number) {
  if (points <= WAN) return points;
  if (i18nMgr.getLanguage() === E_language.en) return getWan(points);
  return `${Math.floor(points / WAN)}.${Math.floor((points % WAN) / 1000)}${wordsOf('dailyGiftLeftBtn_wan')}`;
}
