// The bar with the health of a world boss, and with the damage that players have just done.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { fadeOut, leave, moveBy, parallel, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { type ProgressBar, text } from '#ui';
import { belowBars } from '../../effects/BossCountDownBar';
import { CENTRE } from '../../effects/heights';

/** Seconds from the number for the damage to the shield to the one for the damage to the boss itself. */
const SECOND_NUMBER_AFTER = 0.5;

export class BossProgressBar extends MyComponent {
  readonly mProgressBar!: ProgressBar;
  /** One icon for each world boss. */
  readonly icons!: readonly Node[];
  readonly progressLabel!: Label;
  /** Numbers for damage start here. */
  readonly tailNode!: Node;
  totalBlood = 0;
  private key = 0;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.UPDATE_BOSS_PROGRESSBAR, (current, total, damage, ofShield, boss) => {
      if (boss === this.key) this.updateProgress(current, total, damage, ofShield);
    });
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, () => this.node.destroy());
  }

  override lateUpdate() {
    this.node.y = CENTRE.y - belowBars();
  }

  /** Sets the icon, and the id of the boss that the bar belongs to. */
  setIcon(kind: number, key: number) {
    this.key = key;
    this.regEvent(`${ConstantVals.REMOVE_BOSS_PROGRESSBAR}${key}`, () => this.node.destroy());
    this.icons.forEach((icon, i) => (icon.active = i === kind));
  }

  /** `total` is the boss's full health. Without it, the last known one counts. */
  updateProgress(current: number, total = this.totalBlood, damage = 0, ofShield = 0) {
    if (ofShield > 0) {
      this.playDamageAnim(ofShield);
      if (damage > ofShield) this.scheduleOnce(() => this.playDamageAnim(damage - ofShield), SECOND_NUMBER_AFTER);
    } else if (damage > 0) this.playDamageAnim(damage);
    this.totalBlood = total;
    const left = Math.max(0, current);
    this.progressLabel.text = `${left}/${total}`;
    this.mProgressBar.progress = left / total;
    this.tailNode.x = (this.mProgressBar.progress - 0.5) * this.mProgressBar.width;
  }

  private playDamageAnim(amount: number) {
    const label = this.tailNode.put(text(`-${amount}`, 24, { style: 'bigWin' }).at(0, -50));
    label.run(sequence(parallel(moveBy(0.9, 0, -34), fadeOut(0.9)), leave()));
  }
}

declare module '#engine/events' {
  interface Payloads {
    UPDATE_BOSS_PROGRESSBAR: [current: number, total?: number, damage?: number, ofShield?: number, boss?: number];
    [fish: `REMOVE_BOSS_PROGRESSBAR${string}`]: [];
  }
}
