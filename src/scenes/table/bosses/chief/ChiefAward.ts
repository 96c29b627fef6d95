// The chief's prize game: a strip of prizes runs past behind seven buttons. Each press marks a column. Then the strip speeds
// up, slows down, and stops with the player's prizes in the marked columns. If he does not fire, the game fires for him.
import { getWan } from '#core/base/amounts';
import { PackManager } from '#core/items/PackManager';
import { BulletPause } from '#core/popups/BulletPause';
import type { Button } from '#engine/button';
import { backOut, easeOut } from '#engine/ease';
import { clamp, lerp } from '#engine/geometry';
import { delay, fadeOut, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { livingIn } from '#ui';
import type { Prize } from '../../effects/Prize';
import { timeToAim } from '../timeToAim';
import { COLUMNS, filler, type Piece, piecesOf } from './chiefPrizes';

/** A cell of the strip, which shows a prize. */
export interface Cell {
  readonly node: Node;
  /** Picture and number of the prize. At the end, they fly to the row of prizes. */
  readonly circle: Node;
  readonly picture: Sprite;
  readonly count: Label;
  readonly highlight: Node;
}

export interface FireButton {
  readonly button: Button;
  /** Marks its column when it has been pressed. */
  readonly mark: Node;
}

/** Distance between two columns. */
export const STEP = 100;
/** Number of cells: one more than columns, which is hidden as it goes back to the beginning. */
export const CELLS = COLUMNS + 1;
/** The strip runs from -EDGE to EDGE. */
export const EDGE = (CELLS * STEP) / 2;

/** Seconds of the entrance, in which nobody can fire yet. */
const ENTRANCE = 1;
/** Seconds to choose a column: the label counts down from here to 0. */
const TIME_TO_CHOOSE = 9;

/** Seconds of a tick, the unit for speeds. */
const TICK = 0.016;
/** Units a tick while the player chooses. */
const CALM = 2;
/** The same at most. */
const FASTEST = 42;
/** The same when the player's prizes appear. */
const SLOW = 7;
/** Seconds in which the strip then speeds up. */
const FASTER = 4;
/** Seconds for which it stays fast. */
const HOLDS = 3;
/** Seconds in which it slows down. */
const SLOWER = 3.5;

/** Seconds for which the chief cheers when the strip has stopped. */
const CHEERS = 1;
/** Seconds between two prizes that then swell. */
const SWELL_EVERY = 0.1;
/** Seconds until a prize that has swelled begins to fly to its row. */
const SEEN_IN_COLUMN = 2;
/** Seconds in which it flies. */
const FLIES = 0.7;
/** Seconds for which it then stands there. */
const SEEN_IN_ROW = 3;

function speedAt(seconds: number) {
  if (seconds < FASTER) return lerp(CALM, FASTEST, seconds / FASTER);
  return lerp(FASTEST, SLOW, clamp((seconds - FASTER - HOLDS) / SLOWER, 0, 1));
}

export class ChiefAward extends BulletPause {
  /** From left to right. */
  readonly nodeList!: Cell[];
  readonly firebtnNode!: readonly FireButton[];
  readonly leftLabel!: Label;
  /** How many prizes are still to pick. */
  readonly fireLabel!: Label;
  /** Everything that is shown only while the player can fire. */
  readonly showNode!: Node;
  readonly priceNode!: Node;
  readonly king!: Node;
  /** The strip in its frame, with buttons and marks. */
  readonly board!: Node;
  /** What the player wins, in the order of his shots. */
  private pieces: Piece[] = [];
  /** Columns that he has hit, in the same order. */
  private readonly chosen: number[] = [];
  /** The strip runs, and the player can fire. */
  private isRunning = false;
  /** Seconds since the last shot; undefined until then. */
  private spinning?: number;
  /** Seconds that the strip has not been moved for yet. */
  private owed = 0;
  /** Units a tick. */
  private speed = CALM;
  /** What the last cells still have to show, the rightmost one first. */
  private coming?: Piece[];
  /** Ends the game: its promise resolves. */
  private over = () => {};

  /** Resolves when the player has seen his prizes. */
  play({ fish }: Prize) {
    const { dropItems, fishScore } = fish.fishStateItem;
    this.pieces = piecesOf(
      dropItems.map(({ id, count }) => ({ id, count })),
      fishScore,
    );
    this.fireLabel.text = this.left;
    return new Promise<void>((over) => {
      this.over = over;
    });
  }

  override onLoad() {
    super.onLoad();
    for (const cell of this.nodeList) show(cell, filler());
    this.scheduleOnce(() => {
      this.isRunning = true;
      this.awaitShot();
    }, ENTRANCE);
  }

  private get left() {
    return this.pieces.length - this.chosen.length;
  }

  // ── the shots ──

  /** Gives the player time for his next shot, if he has one. */
  private awaitShot() {
    this.fireLabel.text = this.left;
    if (this.left) return timeToAim(this.leftLabel, TIME_TO_CHOOSE, () => this.fire(this.firstFree()));
    this.showNode.active = false;
    for (const { button } of this.firebtnNode) button.interactable = false;
    this.spinning = 0;
  }

  private firstFree = () => this.firebtnNode.findIndex((_, i) => !this.chosen.includes(i));

  fire(column: number) {
    if (!this.isRunning || !this.left || this.chosen.includes(column)) return;
    this.chosen.push(column);
    const { button, mark } = this.firebtnNode[column]!;
    button.interactable = false;
    mark.place({ active: true, scale: 2.4 }).run(scaleTo(0.3, 1, 1, backOut));
    this.awaitShot();
  }

  // ── the strip ──

  override update(dt: number) {
    if (this.spinning !== undefined && !this.coming) {
      this.spinning += dt;
      this.speed = speedAt(this.spinning);
      if (this.spinning >= FASTER + HOLDS + SLOWER) this.coming = this.lastPieces();
    }
    for (this.owed += dt; this.isRunning && this.owed >= TICK; this.owed -= TICK) this.move();
  }

  /** The prizes in their columns and other things in between, from right to left. */
  private lastPieces() {
    const columns = Array.from({ length: COLUMNS }, filler);
    this.chosen.forEach((column, i) => {
      columns[column] = this.pieces[i]!;
    });
    return columns.reverse();
  }

  private move() {
    const { nodeList, coming, speed } = this;
    for (const { node } of nodeList) node.x += speed;
    const last = nodeList.at(-1)!;
    if (last.node.x < EDGE) return;
    if (coming?.length === 0) return this.stop(last.node.x - EDGE);
    last.node.x -= 2 * EDGE;
    nodeList.unshift(nodeList.pop()!);
    show(last, coming?.shift() ?? filler());
    if (coming) this.speed = Math.max(1, coming.length);
  }

  /** All prizes have reached their columns, and may have gone a little too far. */
  private stop(tooFar: number) {
    this.isRunning = false;
    for (const { node } of this.nodeList) node.x -= tooFar;
    for (const { mark } of this.firebtnNode) mark.run(parallel(scaleTo(0.3, 0), fadeOut(0.3)));
    livingIn(this.king, (it) => it.triumph?.());
    this.scheduleOnce(() => this.gather(), CHEERS);
  }

  /** The prizes swell, and line up in the order of the shots, in place of the strip. */
  private gather() {
    const { priceNode, chosen } = this;
    chosen.forEach((column, i) => {
      const { circle, highlight } = this.nodeList[column]!;
      highlight.active = true;
      priceNode.adopt(circle);
      const x = (i - (chosen.length - 1) / 2) * STEP;
      const later = SWELL_EVERY * i;
      circle.run(sequence(delay(later), scaleTo(0.1, 1.5), scaleTo(0.4, 1)));
      circle.run(sequence(delay(later + SEEN_IN_COLUMN), moveTo(FLIES, x, 0, easeOut(0.8))));
    });
    this.board.run(sequence(delay(SEEN_IN_COLUMN), fadeOut(0.3)));
    const last = SWELL_EVERY * (chosen.length - 1);
    this.scheduleOnce(() => this.over(), last + SEEN_IN_COLUMN + FLIES + SEEN_IN_ROW);
  }
}

function show({ picture, count }: Cell, piece: Piece) {
  picture.picture = PackManager.loadPropSpriteFrame(piece.id);
  count.text = getWan(piece.count);
}
