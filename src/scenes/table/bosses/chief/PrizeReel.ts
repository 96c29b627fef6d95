// A column of the chief's gallery. Prizes rush past, too fast to aim at one, until a shot hits the column: then they slow down, and it
// stops at what the player has won. What stands in the other columns in the end is dark: nobody takes it for his prize.

import { cutWan } from '#core/base/amounts';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { Component } from '#engine/component';
import { quadOut } from '#engine/ease';
import { lerp } from '#engine/geometry';
import { delay, during, forever, played, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { worthOf } from '../warheadShow';
import { filler, type Piece } from './chiefPrizes';

/** A prize on its way through a column: its picture, how many there are, and what they are worth. */
export interface Cell {
  readonly node: Node;
  readonly picture: Sprite;
  /** Gold has none: it is worth what it is. */
  readonly count: Label;
  readonly worth: Label;
}

/** From one prize to the next; no more of them is seen at a time. */
export const APART = 150;
/** So many prizes come past in a second. */
const RUSHES = 8;
/** Meanwhile each is drawn out so far, and so much of it is left. */
const BLURRED = { height: 1.5, opacity: 0.6 };
/** Seconds from the hit until the column stops. */
export const STOPS = 0.5;
/** Meanwhile two or three prizes come past: as fast as before at first. */
const PASSES = 3;

export class PrizeReel extends Component {
  /** One prize is seen, the other one follows it. */
  readonly cells!: readonly [Cell, Cell];
  /** How many prizes have come past. A part of one is on its way. */
  private passed = 0;
  /** What each cell shows: the number of its place on the strip. */
  private readonly shown = [-1, -1];
  /** Where the strip ends, and with what. */
  private end?: { readonly place: number; readonly prize: Piece };

  override onLoad() {
    this.show(0);
  }

  /** Prizes come past from so many seconds on. */
  run(after: number) {
    const rush = during(1, () => {
      const from = this.passed;
      return (part) => this.show(from + part * RUSHES, 1);
    });
    this.node.run(sequence(delay(after), forever(rush)));
  }

  /** Resolves when the prize stands in the column. */
  stopAt(prize: Piece) {
    const from = this.passed;
    const place = Math.floor(from) + PASSES;
    this.end = { place, prize };
    this.node.stop();
    this.show(from, 1);
    const drop = during(STOPS, () => (part) => this.show(lerp(from, place, part), 1 - part), quadOut);
    return played(this.node, drop);
  }

  /** The cell in which the column has stopped. */
  won() {
    return this.cells[Math.round(this.passed) % 2]!;
  }

  /** `blur`: from 0 to 1, by how fast they come past. */
  private show(passed: number, blur = 0) {
    this.passed = passed;
    const first = Math.floor(passed);
    for (const place of [first, first + 1]) {
      const cell = this.cells[place % 2]!;
      cell.node.y = (place - passed) * APART;
      cell.node.place({ scale: [1, lerp(1, BLURRED.height, blur)], opacity: 255 * lerp(1, BLURRED.opacity, blur) });
      if (this.shown[place % 2] === place) continue;
      this.shown[place % 2] = place;
      const prize = place === this.end?.place ? this.end.prize : filler();
      cell.picture.picture = PackManager.loadPropSpriteFrame(prize.id);
      const isGold = prize.id === ITEM.gold;
      cell.count.text = isGold ? '' : `×${prize.count}`;
      // rounded up, several prizes would seem to be more than their sum
      cell.worth.text = cutWan(isGold ? prize.count : worthOf(prize)) || '';
    }
  }
}
