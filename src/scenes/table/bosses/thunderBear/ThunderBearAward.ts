// The thunder bear's prize game for points: lightning turns over seven cards, one after the other, and their sum grows.
import { randomArray } from '#core/base/chance';
import { countDownFor } from '#core/player/countDown';
import { BulletPause } from '#core/popups/BulletPause';
import { Button } from '#engine/button';
import { call, delay, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { countUp, swell } from '#ui';
import type { Prize } from '../../effects/Prize';
import { playClip } from '../icePieces';
import { portionsOf } from './portions';

/** Seconds from the start until the rules are shown. */
const RULES_AFTER = 1.5;
/** Seconds for which they stay open. */
const RULES_STAY = 3;
/** Seconds from the start until the count-down begins. */
const COUNTS_AFTER = 5;
/** Seconds of the count-down. After that, the cards turn by themselves. */
const COUNTS_FROM = 9;
/** Seconds for which the sum is shown. */
const READ = 1;

export class ThunderBearAward extends BulletPause {
  /** The cards, with the clips "twinkle" and "turn". The first one can be tapped. */
  readonly runNodes!: readonly Node[];
  readonly icons!: readonly Sprite[];
  readonly numlabels!: readonly Label[];
  /** Pictures for the portions, the one for the largest portion first. */
  readonly iconFrames!: readonly Picture[];
  readonly sumLabel!: Label;
  readonly timeoutLabel!: Label;
  /** The rules. */
  readonly tipsNode!: Node;
  readonly clickNode!: Node;
  /** Creates the lightning that strikes a card. */
  readonly bolt!: (card: Node) => Node;
  /** The points of each card. */
  private portions: number[] = [];
  private isRunning = false;
  private whenSeen = () => {};

  /** Deals the points to the cards. Resolves when the player has seen them all. */
  play({ fish }: Prize) {
    const sorted = portionsOf(fish.fishStateItem.addIntegral);
    this.portions = randomArray([...sorted]);
    this.runNodes.forEach((card, i) => void (card.active = i < this.portions.length));
    this.portions.forEach((portion, i) => {
      this.numlabels[i]!.text = portion;
      this.icons[i]!.picture = this.iconFrames[sorted.lastIndexOf(portion)]!; // equal portions have the same one
    });
    return new Promise<void>((seen) => {
      this.whenSeen = seen;
    });
  }

  override start() {
    this.scheduleOnce(this.showTips, RULES_AFTER);
    this.scheduleOnce(() => {
      if (this.isRunning) return;
      this.timeoutLabel.active = true;
      countDownFor(this.timeoutLabel, COUNTS_FROM, () => void this.run());
    }, COUNTS_AFTER);
  }

  // ── the rules ──

  /** Shows the rules for a while, or hides them. */
  showTips() {
    if (this.tipsNode.active) return this.closeTips();
    this.tipsNode.active = true;
    this.scheduleOnce(this.closeTips, RULES_STAY);
  }

  closeTips() {
    this.unschedule(this.closeTips);
    this.tipsNode.active = false;
  }

  // ── the cards ──

  /** Turns all cards: the player has tapped the first one, or the count-down is over. */
  async run() {
    if (this.isRunning) return;
    this.isRunning = true;
    this.unschedule(this.showTips);
    this.closeTips();
    this.clickNode.active = this.timeoutLabel.active = false;
    this.runNodes[0]!.get(Button)!.interactable = false;
    let sum = 0;
    for (const [i, portion] of this.portions.entries()) {
      const card = this.runNodes[i]!;
      if (i) await playClip(card, 'twinkle');
      this.strike(card);
      await playClip(card, 'turn');
      sum += portion;
      this.showSum(sum);
    }
    this.scheduleOnce(() => this.whenSeen(), READ);
  }

  private strike(card: Node) {
    this.node.put(this.bolt(card)).run(sequence(delay(0.4), leave()));
  }

  private showSum(sum: number) {
    this.sumLabel.stop();
    this.sumLabel.run(
      sequence(
        countUp(sum, 0.3),
        call(() => (this.sumLabel.text = sum)),
      ),
    );
    this.sumLabel.run(swell());
  }
}
