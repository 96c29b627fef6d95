// The chief's prize game: a strip of prizes runs past behind seven cannons. Each shot marks a column. Then the chief
// drives the strip on with his club; it slows down, and stops with the player's prizes in the marked columns. If the
// player does not fire, the game fires for him.
import { getWan } from '#core/base/amounts';
import { PackManager } from '#core/items/PackManager';
import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import type { Button } from '#engine/button';
import { backOut, easeOut, sineIn } from '#engine/ease';
import { clamp } from '#engine/geometry';
import { delay, fadeOut, forever, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { BLOW, livingIn, wordsOf } from '#ui';
import { explosion } from '#ui/table';
import type { Prize } from '../../effects/prizeRoad';
import { timeToPick } from '../timeToChoose';
import { COLUMNS, filler, type Piece, piecesOf } from './chiefPrizes';

/** A cell of the strip, which shows a prize. */
export interface Cell {
  readonly node: Node;
  /** Picture and number of the prize; at the end, they fly to the row of prizes. */
  readonly circle: Node;
  readonly picture: Sprite;
  readonly count: Label;
  readonly highlight: Node;
}

export interface FireButton {
  readonly button: Button;
  /** Marks a column that was hit. The prizes go on running past in it until the strip stops. */
  readonly mark: Node;
}

/** Number of cells: the columns, and one more at each side, which is half visible. */
export const CELLS = COLUMNS + 2;
/** Distance between the middles of two cells, and of two columns. */
export const STEP = 100;
/** The strip runs from -EDGE to EDGE. Both ends are hidden, so nobody sees a cell change. */
export const EDGE = (CELLS * STEP) / 2;
/** Seconds of a tick, the unit for speeds. */
const TICK = 0.016;
/** Seconds of the entrance, in which nobody can fire yet. */
const ENTRANCE = 1;
/** Seconds to choose a column. After that, the game fires. */
const TIME_TO_CHOOSE = 10;
/** Speeds of the strip, in units a tick. */
const SPEED = { whileChoosing: 2, fastest: 42, whenPrizesCome: 7 };
/** Seconds of the run after the last shot. The strip slows down for long, so that its prizes can soon be told apart. */
const RUN = { speedsUp: 3, staysFast: 1, slowsDown: 6.5 };
const RUN_SECONDS = RUN.speedsUp + RUN.staysFast + RUN.slowsDown;
/** Seconds between two blows with which the chief drives the strip on. */
const BLOWS_EVERY = 1.5;
/** Where his club hits the frame. */
const BLOW_HITS = [-96, 78] as const;
/** How far the frame sinks under a blow. */
const BLOW_SINKS = 12;
/** From this speed on, the prizes are only streaks. */
const BLURS_FROM = 12;
/** With so much more speed, a streak is twice as wide as its prize. */
const BLUR_DOUBLES = 14;
/** While the strip runs after the last shot, the player comes nearer: everything gets larger and lower. */
const NEAR = { scale: 1.14, y: -44 };
/** Seconds in which the cannons disappear after the last shot. */
const PUT_AWAY = 0.25;
/** Seconds between two columns that open. */
const OPENS_EVERY = 0.25;
/** Seconds in which a column opens. */
const OPENS = 0.3;
/** Seconds for which the prizes stay in their columns after the last one has opened. */
const SEEN_IN_COLUMNS = 1.2;
/** Seconds until all prizes are in a row and the player has read them. */
const ROW_READ = 4.6;
/** Size of a prize in that row, compared with the strip. */
const LARGEST_IN_ROW = 1.7;
/** The whole row is at most as wide as so many columns. */
const WIDEST_ROW = 8;

/** Speed of the strip so many seconds after the last shot. */
function speedAt(seconds: number) {
  const { whileChoosing, fastest, whenPrizesCome } = SPEED;
  if (seconds < RUN.speedsUp) return whileChoosing + (fastest - whileChoosing) * (seconds / RUN.speedsUp) ** 3;
  const left = clamp((RUN_SECONDS - seconds) / RUN.slowsDown, 0, 1); // stays 1 while the strip is fast
  return whenPrizesCome + (fastest - whenPrizesCome) * left ** 3;
}

export class ChiefAward extends BulletPause {
  readonly nodeList!: readonly Cell[];
  readonly firebtnNode!: readonly FireButton[];
  readonly leftLabel!: Label;
  readonly fireLabel!: Label;
  readonly priceNode!: Node;
  /** The rules, shown while the player can still fire. */
  readonly rule!: Node;
  readonly king!: Node;
  /** The strip in its frame, with buttons and marks. */
  readonly board!: Node;
  /** The board and the chief. */
  readonly gallery!: Node;
  /** What the player wins, in the order of his shots. */
  private pieces: Piece[] = [];
  /** Columns that he has hit, in the same order. */
  private readonly chosen: number[] = [];
  /** The entrance is over: the strip runs, and the player can fire. */
  private isOpen = false;
  /** Ends the game: its promise resolves. */
  private over = () => {};
  /** Seconds that the strip has not been moved for yet. */
  private owed = 0;
  /** Seconds since the last shot; below 0 until then. */
  private spinning = -1;
  /** What the last cells still have to show, the rightmost one first. */
  private coming?: Piece[];
  /** Cells that already show it, from left to right. */
  private lastCells: Cell[] = [];
  /** Units a tick. */
  private speed = SPEED.whileChoosing;
  private hasStopped = false;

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
    for (const cell of this.nodeList) show(cell, filler());
    this.scheduleOnce(() => {
      this.isOpen = true;
      this.awaitShot();
    }, ENTRANCE);
  }

  private get left() {
    return this.pieces.length - this.chosen.length;
  }

  private showLeft() {
    this.fireLabel.text = wordsOf('boss_leftPicks', [this.left]);
  }

  /** Gives the player time for his next shot, if he has one. */
  private awaitShot() {
    this.showLeft();
    if (!this.left) return this.runStrip();
    timeToPick(this.leftLabel, TIME_TO_CHOOSE, () => this.fire(this.firstFree()));
  }

  private firstFree = () => this.firebtnNode.findIndex((_, i) => !this.chosen.includes(i));

  fire(column: number) {
    if (!this.isOpen || !this.left || this.chosen.includes(column)) return;
    this.chosen.push(column);
    const { button, mark } = this.firebtnNode[column]!;
    button.interactable = false;
    this.cheer();
    mark.place({ active: true, scale: 2.4 }).run(scaleTo(0.3, 1, 1, backOut));
    AudioManager.instance.playEffect(AudioManager.CoinLightMove);
    this.awaitShot();
  }

  /** After the last shot, the buttons go, and the strip runs faster and faster. */
  private runStrip() {
    this.leftLabel.active = this.fireLabel.active = this.rule.active = false;
    for (const { button } of this.firebtnNode) {
      button.interactable = false;
      button.node.run(scaleTo(PUT_AWAY, 0));
    }
    this.drive();
    this.schedule(this.drive, BLOWS_EVERY);
    this.gallery.run(parallel(scaleTo(RUN_SECONDS, NEAR.scale), moveTo(RUN_SECONDS, 0, NEAR.y)));
    this.spinning = 0;
  }

  /** The chief hits the frame with his club. */
  private readonly drive = () => {
    livingIn(this.king, (it) => it.strike?.());
    this.scheduleOnce(() => {
      this.board.put(explosion(64, 'gold').at(...BLOW_HITS));
      this.board.run(sequence(moveTo(0.05, 0, -BLOW_SINKS), moveTo(0.3, 0, 0, backOut)));
    }, BLOW);
  };

  private readonly cheer = () => livingIn(this.king, (it) => it.triumph?.());

  override update(dt: number) {
    if (!this.isOpen || this.hasStopped) return;
    if (this.spinning >= 0 && !this.coming) {
      this.spinning += dt;
      this.speed = speedAt(this.spinning);
      if (this.spinning >= RUN_SECONDS) this.bringPrizes();
    }
    this.owed += Math.min(dt, 0.25);
    for (; this.owed >= TICK && !this.hasStopped; this.owed -= TICK) this.move();
  }

  /** The strip is slow enough: the cells that come in now are the last ones, and show the prizes. */
  private bringPrizes() {
    this.unschedule(this.drive);
    this.coming = this.lastPieces();
  }

  /**
   * What the last cells show, from right to left: the prizes in their columns, other things in between, and one more at
   * the left edge.
   */
  private lastPieces() {
    const columns = Array.from({ length: COLUMNS }, filler);
    this.chosen.forEach((column, i) => {
      columns[column] = this.pieces[i]!;
    });
    return [filler(), ...columns].reverse();
  }

  /** Moves the strip by one tick. What leaves at the right comes in again at the left, with another prize. */
  private move() {
    const blur = Math.max(0, this.speed - BLURS_FROM) / BLUR_DOUBLES;
    for (const cell of this.nodeList) {
      cell.node.x += this.speed;
      cell.circle.place({ scale: [1 + blur, 1], opacity: 255 / (1 + blur * 0.4) });
      if (cell.node.x < EDGE) continue;
      cell.node.x -= 2 * EDGE;
      show(cell, this.coming?.shift() ?? filler());
      if (!this.coming) continue;
      this.lastCells.unshift(cell);
      this.speed = Math.max(1, this.coming.length); // slower with each cell
    }
    const tooFar = (this.lastCells[0]?.node.x ?? 0) - (STEP / 2 - EDGE);
    if (this.coming?.length === 0 && tooFar >= 0) this.stop(tooFar);
  }

  /** All cells have reached their columns, and may have gone a little too far. */
  private stop(tooFar: number) {
    this.hasStopped = true;
    this.gallery.run(parallel(scaleTo(SEEN_IN_COLUMNS, 1), moveTo(SEEN_IN_COLUMNS, 0, 0)));
    this.cheer();
    this.lastCells.shift(); // the one at the left edge
    for (const { node } of this.nodeList) node.x = Math.round((node.x - tooFar) / STEP) * STEP;
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    this.chosen.forEach((column, i) => this.scheduleOnce(() => this.open(column), i * OPENS_EVERY));
    this.scheduleOnce(() => this.gather(), this.chosen.length * OPENS_EVERY + SEEN_IN_COLUMNS);
  }

  private open(column: number) {
    this.firebtnNode[column]!.mark.run(parallel(scaleTo(OPENS, 1, 0, sineIn), fadeOut(OPENS)));
    this.lastCells[column]!.highlight.active = true;
    AudioManager.instance.playEffect(AudioManager.CoinLightMove);
  }

  /** The prizes line up in the order of the shots, in place of the strip. */
  private gather() {
    const { priceNode, chosen } = this;
    const size = Math.min(LARGEST_IN_ROW, WIDEST_ROW / chosen.length);
    this.board.run(fadeOut(0.3));
    this.cheer();
    chosen.forEach((column, i) => {
      const { circle, highlight } = this.lastCells[column]!;
      highlight.active = false;
      priceNode.adopt(circle);
      const x = (i - (chosen.length - 1) / 2) * STEP * size;
      const home = parallel(moveTo(0.7, x, 0, easeOut(0.8)), scaleTo(0.7, size));
      const hop = sequence(scaleTo(0.1, size * 1.2), scaleTo(0.3, size, size, backOut), delay(0.1 * chosen.length));
      circle.run(sequence(delay(0.1 * i), scaleTo(0.1, 1.5), scaleTo(0.4, 1), home, forever(hop)));
    });
    this.scheduleOnce(() => this.over(), ROW_READ);
  }
}

function show({ picture, count }: Cell, piece: Piece) {
  picture.picture = PackManager.loadPropSpriteFrame(piece.id);
  count.text = getWan(piece.count);
}
