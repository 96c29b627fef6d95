// The bar with the health of a world boss, and with the damage that players have just done.
import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { delay, fadeOut, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { type ProgressBar, swell, text } from '#ui';
import { belowBars } from '../../effects/BossCountDownBar';
import { CENTRE } from '../../effects/heights';
import { LeavesStage } from '../../StepsBack';
import { GoldTask } from '../../taskBar/GoldTask';

/** Seconds from the number for the damage to the shield to the one for the damage to the boss itself. */
const SECOND_NUMBER_AFTER = 0.5;
/** How far below the panel of a bounty it stands. */
const BELOW_BOUNTY = 8;

export class BossProgressBar extends MyComponent {
  readonly plate!: Node;
  readonly mProgressBar!: ProgressBar;
  /** One icon for each world boss. */
  readonly icons!: readonly Node[];
  readonly progressLabel!: Label;
  /** Where the bar ends now: numbers for damage stand below it. */
  readonly tailNode!: Node;
  totalBlood = 0;
  private key = 0;
  private bounty?: Node;

  override onLoad() {
    super.onLoad();
    this.node.addComponent(new LeavesStage());
    this.bounty = stage.scene?.getBelow(GoldTask)?.panel;
    this.regEvent(ConstantVals.UPDATE_BOSS_PROGRESSBAR, (current, total, damage, ofShield, boss) => {
      if (boss === this.key) this.updateProgress(current, total, damage, ofShield);
    });
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, () => this.node.destroy());
  }

  /** Below all that stands at the upper edge. */
  override lateUpdate() {
    const { node, plate, bounty } = this;
    node.y = CENTRE.y - belowBars();
    if (!bounty?.live) return;
    const { y, height } = plate.worldBox;
    node.y -= Math.max(0, y + height + BELOW_BOUNTY - bounty.worldBox.y);
  }

  /** Sets the icon, and the id of the boss that the bar belongs to. */
  setIcon(kind: number, key: number) {
    this.key = key;
    this.regEvent(`${ConstantVals.REMOVE_BOSS_PROGRESSBAR}${key}`, () => this.node.destroy());
    this.icons.forEach((icon, i) => (icon.active = i === kind));
  }

  /** `total` is the boss's full health. Without it, the last known one counts. */
  updateProgress(current: number, total = this.totalBlood, damage = 0, ofShield = 0) {
    this.showDamage(damage, ofShield);
    this.totalBlood = total;
    const left = Math.max(0, current);
    this.progressLabel.text = `${formatNum(left)}/${formatNum(total)}`;
    this.mProgressBar.progress = left / total;
    this.tailNode.x = (this.mProgressBar.progress - 0.5) * this.mProgressBar.width;
  }

  /** The damage to the shield and that to the boss himself have a number each. */
  private showDamage(damage: number, ofShield: number) {
    const ofBoss = damage - Math.max(0, ofShield);
    if (ofShield > 0) this.playDamageAnim(ofShield);
    if (ofBoss <= 0) return;
    if (ofShield > 0) this.scheduleOnce(() => this.playDamageAnim(ofBoss), SECOND_NUMBER_AFTER);
    else this.playDamageAnim(ofBoss);
  }

  private playDamageAnim(amount: number) {
    this.tailNode.clear(); // two at once would cover each other
    const label = this.tailNode.put(text(`-${formatNum(amount)}`, 24, { style: 'white' }).at(0, -37));
    label.run(sequence(swell(1.15), delay(0.6), fadeOut(0.2), leave()));
  }
}

declare module '#engine/events' {
  interface Payloads {
    UPDATE_BOSS_PROGRESSBAR: [current: number, total?: number, damage?: number, ofShield?: number, boss?: number];
    [fish: `REMOVE_BOSS_PROGRESSBAR${string}`]: [];
  }
}
