// The player's points, on the button of the points shop. Points that are still flying are not counted yet. When they
// land, the gain rises above the button.
import { cutWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { E_language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { ITEM } from '#core/items/ids';
import { type Amounts, shownCount } from '#core/player/heldBack';
import { call, delay, moveTo, sequence } from '#engine/motion';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';

/** Ten thousand, the unit of large numbers in Chinese. */
const WAN = 10_000;
/** Height above the button where a gain appears. */
const FROM = 52;
/** Height to which it rises. */
const TO = 82;

export class PointsCounter extends MyComponent {
  readonly numLabel!: Label;
  readonly addNumLabel!: Label;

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
    addNumLabel.text = `+${landed}`;
    const empty = call(() => (addNumLabel.text = ''));
    addNumLabel.at(0, FROM).run(sequence(moveTo(1, 0, TO), delay(1), empty));
    this.showPoints();
  }

  override refreshProperty() {
    this.showPoints();
  }

  showPoints() {
    this.numLabel.text = short(shownCount(ITEM.points));
  }
}

/** Shortens the number and always rounds down, so that the player never reads more than he can spend. */
function short(points: number) {
  if (points <= WAN) return points;
  if (i18nMgr.getLanguage() === E_language.en) return cutWan(points);
  return `${Math.floor(points / WAN)}.${Math.floor((points % WAN) / 1000)}${wordsOf('dailyGiftLeftBtn_wan')}`;
}
