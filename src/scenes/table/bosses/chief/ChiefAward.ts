// The chief's prize game: prizes come past in seven columns, with a cannon below each. A shot stops its column at one of the
// player's prizes. If he does not fire, the game fires for him.
import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import type { Button } from '#engine/button';
import { backOut, easeOut, quadOut } from '#engine/ease';
import { delay, fadeOut, forever, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { livingIn, swell, wordsOf } from '#ui';
import { explosion } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { timeToPick } from '../timeToChoose';
import { type Piece, piecesOf } from './chiefPrizes';
import type { PrizeReel } from './PrizeReel';

export interface Column {
  readonly reel: PrizeReel;
  /** The whole column, which trembles when it is hit. */
  readonly node: Node;
  /** Light around a prize that has been won. */
  readonly highlight: Node;
}

export interface FireButton {
  readonly button: Button;
  /** Where the shot has hit. It disappears when the column has stopped. */
  readonly mark: Node;
}

/** Distance between the middles of two columns. */
export const STEP = 100;
/** Seconds of the entrance, in which nobody can fire yet. */
const ENTRANCE = 1;
/** Seconds to choose a column. After that, the game fires. */
const TIME_TO_CHOOSE = 10;
/** The prizes change one column after the other, so many seconds apart. */
const WAVE = 0.14;
/** How far a column sinks when it is hit. */
const SINKS = 14;
/** Seconds for which the prizes stay in their columns after the last one has stopped. */
const SEEN_IN_COLUMNS = 1.2;
/** Seconds until all prizes are in a row. From then on, a tap ends the game. */
const ROW_STANDS = 1.6;
/** Seconds until the player has read them, and the game ends by itself. */
const ROW_READ = 4.6;
/** Size of a prize in that row, compared with the columns. */
const LARGEST_IN_ROW = 1.7;
/** The whole row is at most as wide as so many columns. */
const WIDEST_ROW = 8;

export class ChiefAward extends BulletPause {
  readonly nodeList!: readonly Column[];
  readonly firebtnNode!: readonly FireButton[];
  readonly leftLabel!: Label;
  readonly fireLabel!: Label;
  readonly priceNode!: Node;
  /** The rules, shown while the player can still fire. */
  readonly rule!: Node;
  readonly king!: Node;
  /** The columns in their frame, with buttons and marks. */
  readonly board!: Node;
  /** What the player wins, in the order of his shots. */
  private pieces: Piece[] = [];
  /** Columns that he has hit, in the same order. */
  private readonly chosen: number[] = [];
  /** How many of them have stopped. */
  private stopped = 0;
  /** The entrance is over, and the player can fire. */
  private isOpen = false;
  /** The prizes stand in a row, and a tap ends the game. */
  private isInRow = false;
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

  private showLeft() {
    this.fireLabel.text = wordsOf('chief_shots', [this.left]);
  }

  /** Gives the player time for his next shot, if he has one. */
  private awaitShot() {
    this.showLeft();
    if (this.left) timeToPick(this.leftLabel, TIME_TO_CHOOSE, () => this.fire(this.firstFree()));
    else this.putAway();
  }

  private firstFree = () => this.firebtnNode.findIndex((_, i) => !this.chosen.includes(i));

  fire(column: number) {
    if (!this.isOpen || !this.left || this.chosen.includes(column)) return;
    const prize = this.pieces[this.chosen.length]!;
    this.chosen.push(column);
    const { button, mark } = this.firebtnNode[column]!;
    button.interactable = false;
    mark.place({ active: true, scale: 2.4 }).run(scaleTo(0.3, 1, 1, backOut));
    const { node, reel } = this.nodeList[column]!;
    node.put(explosion(70, 'gold'));
    node.run(sequence(moveTo(0.05, node.x, node.y - SINKS, quadOut), moveTo(0.3, node.x, node.y, backOut)));
    AudioManager.instance.playEffect(AudioManager.GUN_SHOT);
    void reel.stopAt(prize).then(() => this.open(column));
    this.awaitShot();
  }

  /** After the last shot, only the prizes are left to look at. */
  private putAway() {
    this.leftLabel.active = this.fireLabel.active = this.rule.active = false;
    for (const { button } of this.firebtnNode) {
      button.interactable = false;
      button.node.run(scaleTo(0.25, 0));
    }
  }

  /** A column has stopped: what stands in it is the player's. */
  private open(column: number) {
    this.firebtnNode[column]!.mark.run(parallel(scaleTo(0.3, 0), fadeOut(0.3)));
    const { reel, highlight } = this.nodeList[column]!;
    highlight.active = true;
    reel.won().node.run(swell(1.35));
    AudioManager.instance.playEffect(AudioManager.CoinLightMove);
    livingIn(this.king, (it) => it.triumph?.());
    if (++this.stopped === this.pieces.length) this.scheduleOnce(() => this.gather(), SEEN_IN_COLUMNS);
  }

  /** The prizes line up in the order of the shots, in place of the columns. */
  private gather() {
    const { priceNode, chosen } = this;
    const size = Math.min(LARGEST_IN_ROW, WIDEST_ROW / chosen.length);
    this.board.run(fadeOut(0.3));
    livingIn(this.king, (it) => it.triumph?.());
    chosen.forEach((column, i) => {
      const { node } = this.nodeList[column]!.reel.won();
      node.stop();
      priceNode.adopt(node);
      const x = (i - (chosen.length - 1) / 2) * STEP * size;
      const home = parallel(moveTo(0.7, x, 0, easeOut(0.8)), scaleTo(0.7, size));
      const hop = sequence(scaleTo(0.1, size * 1.2), scaleTo(0.3, size, size, backOut), delay(0.1 * chosen.length));
      node.run(sequence(delay(0.1 * i), home, forever(hop)));
    });
    this.scheduleOnce(() => void (this.isInRow = true), ROW_STANDS);
    this.scheduleOnce(() => this.over(), ROW_READ);
  }

  /** Who has read his prizes need not wait for the sum. */
  tap() {
    if (this.isInRow) this.over();
  }
}
