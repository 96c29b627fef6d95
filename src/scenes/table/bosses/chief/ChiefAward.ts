// The chief's prize game: prizes come past in seven columns. The player picks some of them, and each stops at once, at one of his
// prizes. If he does not pick, the game picks for him.
import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import type { Button } from '#engine/button';
import { backOut, sineInOut } from '#engine/ease';
import { fadeOut, fadeTo, jumpBy, moveBy, parallel, scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { livingIn, swell, wordsOf } from '#ui';
import { explosion } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { ChoiceTimer } from '../timeToChoose';
import { filler, type Piece, piecesOf } from './chiefPrizes';
import { type PrizeReel, STOPS } from './PrizeReel';

export interface Column {
  readonly reel: PrizeReel;
  /** The whole column. */
  readonly node: Node;
  /** Light around a prize that has been won. */
  readonly highlight: Node;
}

export interface FireButton {
  readonly button: Button;
  /** On the button that was hit. It disappears when the column has stopped. */
  readonly mark: Node;
}

/** Seconds of the entrance, in which nobody can fire yet. */
const ENTRANCE = 1;
/** The prizes change one column after the other, so many seconds apart. */
const WAVE = 0.14;
/** Seconds for which the prizes are read after the last column has stopped. Then the game ends. */
const READ = 2;
/** Seconds after which a tap ends it sooner: who has tapped in haste to stop a column still sees them all. */
const STANDS = 1;
/** Seconds in which the chief then comes to the middle. */
const COMES = 0.4;
/** Opacity of what stands in the columns that nobody has hit. */
const MISSED = 80;
/** Seconds for which he is glad of each prize, and how high he leaps. */
const CHEERS = { seconds: 1, high: 18 };

export class ChiefAward extends BulletPause {
  readonly nodeList!: readonly Column[];
  readonly firebtnNode!: readonly FireButton[];
  readonly leftLabel!: Label;
  /** What the player has to do, and how often. */
  readonly fireLabel!: Label;
  readonly sign!: Node;
  readonly king!: Node;
  /** What the player wins, in the order of his shots. */
  private pieces: Piece[] = [];
  /** Columns that he has hit, in the same order. */
  private readonly chosen: number[] = [];
  /** How many of them have stopped. */
  private stopped = 0;
  /** The entrance is over, and the player can fire. */
  private isOpen = false;
  /** The finished row has stood long enough for somebody in a hurry. */
  private isRead = false;
  private timer?: ChoiceTimer;
  /** Ends the game: its promise resolves. */
  private over = () => {};

  /** Resolves when the player has seen his prizes. */
  play({ fish }: Prize) {
    const { dropItems, fishScore } = fish.fishStateItem;
    this.pieces = piecesOf(
      dropItems.map(({ id, count }) => ({ id, count })),
      fishScore,
    );
    this.showLeft();
    return new Promise<void>((over) => {
      this.over = over;
    });
  }

  override onLoad() {
    super.onLoad();
    this.nodeList.forEach(({ reel }, i) => void reel.run(ENTRANCE + i * WAVE));
    this.scheduleOnce(() => {
      this.isOpen = true;
      this.awaitShot();
    }, ENTRANCE);
  }

  private get left() {
    return this.pieces.length - this.chosen.length;
  }

  /** All that he has won stands in the columns. */
  private get isDone() {
    return this.stopped === this.pieces.length;
  }

  private showLeft() {
    this.fireLabel.text = wordsOf('chief_pick', [this.left]);
  }

  /** Gives the player time for his next shot, if he has one. */
  private awaitShot() {
    if (!this.left) return this.putAway();
    this.showLeft();
    this.timer ??= new ChoiceTimer(this.leftLabel, () => this.fire(this.firstFree()));
    this.timer.start(this.firebtnNode.length - this.chosen.length);
  }

  private firstFree = () => this.firebtnNode.findIndex((_, i) => !this.chosen.includes(i));

  fire(column: number) {
    if (!this.left) return this.tap();
    if (!this.isOpen || this.chosen.includes(column)) return;
    this.timer?.stop();
    const prize = this.pieces[this.chosen.length]!;
    this.chosen.push(column);
    const { button, mark } = this.firebtnNode[column]!;
    button.interactable = false;
    mark.place({ active: true, scale: 1.6 }).run(scaleTo(STOPS, 1, 1, backOut));
    AudioManager.instance.playEffect(AudioManager.GUN_SHOT);
    void this.nodeList[column]!.reel.stopAt(prize).then(() => this.open(column));
    this.awaitShot();
  }

  /** After the last shot, only the prizes are left to look at, with the chief in the middle. The other columns stop in the dark. */
  private putAway() {
    this.sign.active = false;
    this.king.run(moveBy(COMES, -this.king.x, 0, sineInOut));
    for (const { button } of this.firebtnNode) {
      button.interactable = false;
      button.node.run(scaleTo(0.25, 0));
    }
    for (const [i, { reel }] of this.nodeList.entries()) {
      if (this.chosen.includes(i)) continue;
      void reel.stopAt(filler());
      reel.node.run(fadeTo(STOPS, MISSED));
    }
  }

  /** A column has stopped: what stands in it is the player's. */
  private open(column: number) {
    this.firebtnNode[column]!.mark.run(parallel(scaleTo(0.3, 0), fadeOut(0.3)));
    const { node, reel, highlight } = this.nodeList[column]!;
    node.put(explosion(70, 'gold'));
    highlight.active = true;
    reel.won().node.run(swell(1.35));
    AudioManager.instance.playEffect(AudioManager.CoinLightMove);
    this.stopped++;
    this.cheer();
    if (!this.isDone) return;
    this.scheduleOnce(() => void (this.isRead = true), STANDS);
    this.scheduleOnce(() => this.over(), READ);
  }

  /** The chief leaps for joy with the player: once for each prize, and until the end when all of them are there. */
  private cheer() {
    const { seconds, high } = CHEERS;
    livingIn(this.king, (it) => it.triumph?.(this.isDone ? undefined : seconds));
    this.king.run(this.isDone ? jumpBy(READ, 0, 0, high, 4) : jumpBy(seconds / 2, 0, 0, high));
  }

  /** Who has read his prizes need not wait for the sum. */
  tap() {
    if (this.isRead) this.over();
  }
}
