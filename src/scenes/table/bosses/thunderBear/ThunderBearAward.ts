// The thunder bear's prize game for points: lightning turns over seven cards, one after the other, and their sum grows.
import { formatNum } from '#core/base/amounts';
import { countDownFor } from '#core/player/countDown';
import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import { Button } from '#engine/button';
import { quadOut } from '#engine/ease';
import { call, delay, leave, rotateTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { countUp, livingIn, swell, wordsOf } from '#ui';
import type { Prize } from '../../effects/Prize';
import { HURRIES, isMeant } from '../hurry';
import { playClip, tellPointsWorth } from '../icePieces';
import { portionsOf, starsFor } from './portions';

/** Seconds until the cards turn by themselves. Nothing is left to choose: it is time enough to read what they are. */
const OPENS = 4;
/** Before that, a tap turns them after so many seconds: whoever still taps as he did at the bear would not see what he is dealt. */
const CLOSED = 1.5;
/** Each card turns faster than the one before, by this part of the first one's pace. */
const FASTER = 0.25;
/** Seconds from the last card until the others are told. */
const TOLD = 1;
/** Seconds for which the whole sum is read after that. */
const READ = 1;
/** He turns to the card that he strikes: so many degrees for each unit that it is away from the middle, in so many seconds. */
const LEANS = { by: 0.05, seconds: 0.15 };

export class ThunderBearAward extends BulletPause {
  /** The cards. They can be tapped, and have the clips "twinkle" and "turn". */
  readonly runNodes!: readonly Node[];
  readonly bear!: Node;
  readonly icons!: readonly Sprite[];
  readonly numlabels!: readonly Label[];
  /** Pictures for the portions: the last one has one star, the one before it two, and so on. */
  readonly iconFrames!: readonly Picture[];
  readonly sumLabel!: Label;
  /** The same with its star. */
  readonly starredSum!: Node;
  /** The sum. It replaces the invitation when the first card is turned. */
  readonly sumNode!: Node;
  /** Says that the sum is his when it is whole, and what the points are good for. */
  readonly wonLabel!: Node;
  /** What they are worth. */
  readonly worthLabel!: Label;
  readonly timeoutLabel!: Label;
  /** The rules. They stay until the sum is whole. */
  readonly tipsNode!: Node;
  readonly clickNode!: Node;
  /** Creates the lightning that strikes a card. */
  readonly bolt!: (card: Node) => Node;
  /** The points of each card. */
  private portions: number[] = [];
  private stopTimer?: () => void;
  private isDealt = false;
  private isRunning = false;
  /** How many times as fast the cards turn after a tap. */
  private rate = 1;
  private whenSeen = () => {};

  /** Deals the points to the cards. Resolves when the player has seen them all. */
  play(prize: Prize) {
    const points = prize.fish.fishStateItem.addIntegral;
    void tellPointsWorth(points, this.worthLabel);
    this.portions = portionsOf(points);
    this.runNodes.forEach((card, i) => void (card.active = i < this.portions.length));
    this.portions.forEach((portion, i) => {
      this.numlabels[i]!.text = portion;
      this.icons[i]!.picture = this.iconFrames.at(-starsFor(portion, points))!;
    });
    return new Promise<void>((seen) => {
      this.whenSeen = () => {
        prize.settle();
        this.scheduleOnce(() => seen(), READ);
      };
    });
  }

  override start() {
    this.scheduleOnce(() => (this.isDealt = true), CLOSED);
    this.node.on('watchstart', this.hurry, this);
    const write = (left: number) => wordsOf('bear_opensIn', [left]);
    this.stopTimer = countDownFor(this.timeoutLabel, OPENS, () => void this.run(), write);
  }

  // ── the cards ──

  tapped() {
    if (this.isDealt) void this.run();
  }

  /** Turns all cards: the player has tapped one, or the count-down is over. */
  private async run() {
    if (this.isRunning) return;
    this.isRunning = true;
    this.stopTimer?.();
    this.clickNode.active = this.timeoutLabel.active = false;
    for (const card of this.runNodes) card.get(Button)!.interactable = false;
    livingIn(this.bear, (it) => it.glare?.());
    let sum = 0;
    for (const [i, portion] of this.portions.entries()) {
      const card = this.runNodes[i]!;
      const pace = () => this.rate * (1 + i * FASTER);
      if (i) await playClip(card, 'twinkle', pace());
      this.strike(card);
      await playClip(card, 'turn', pace());
      sum += portion;
      this.showSum(sum);
    }
    this.bear.run(rotateTo(LEANS.seconds, 0));
    livingIn(this.bear, (it) => it.triumph?.());
    this.tipsNode.active = false;
    this.wonLabel.active = true;
    this.wonLabel.run(swell());
    this.scheduleOnce(() => this.whenSeen(), TOLD);
  }

  /** Another tap brings the sum sooner: there is nothing to miss, since all of it stays to be read. */
  private hurry() {
    if (this.isRunning && isMeant()) this.rate = HURRIES;
  }

  private strike(card: Node) {
    AudioManager.instance.playEffect('sound/ice/card_turn');
    this.node.put(this.bolt(card)).run(sequence(delay(0.4), leave()));
    const { x } = this.node.toLocal(card.toWorld(0, 0));
    this.bear.scaleX = x < 0 ? 1 : -1;
    this.bear.run(rotateTo(LEANS.seconds, -x * LEANS.by, quadOut));
  }

  private showSum(sum: number) {
    AudioManager.instance.playEffect('sound/ice/card_sum');
    this.sumNode.active = true;
    this.sumLabel.stop();
    this.sumLabel.run(
      sequence(
        countUp(sum, 0.3, formatNum),
        call(() => (this.sumLabel.text = formatNum(sum))),
      ),
    );
    this.starredSum.run(swell(1.15));
  }
}
