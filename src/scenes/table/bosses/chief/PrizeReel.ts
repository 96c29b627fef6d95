// A column of the chief's gallery. Prizes come past from above, each whole for a while, until a shot hits the column: then it
// whirls, and stops at what the player has won.

import { getWan } from '#core/base/amounts';
import { PackManager } from '#core/items/PackManager';
import { Component } from '#engine/component';
import { cubicOut, sineInOut } from '#engine/ease';
import { lerp } from '#engine/geometry';
import { delay, during, forever, played, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { filler, type Piece } from './chiefPrizes';

/** A prize on its way through a column: its picture and its number. */
export interface Cell {
  readonly node: Node;
  readonly picture: Sprite;
  readonly count: Label;
}

/** From one prize to the next; no more of them is seen at a time. */
export const APART = 150;
/** Seconds for which a prize stands still. */
const RESTS = 1;
/** Seconds in which the next one takes its place. */
const CHANGES = 0.35;
/** Seconds from the hit until the column stops. */
export const STOPS = 1.1;
/** How many prizes whirl past meanwhile. */
const WHIRLS_PAST = 9;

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
    const next = during(
      CHANGES,
      () => {
        const from = Math.floor(this.passed);
        return (part) => this.show(from + part);
      },
      sineInOut,
    );
    this.node.run(sequence(delay(after), forever(sequence(next, delay(RESTS)))));
  }

  /** Resolves when the prize stands in the column. */
  stopAt(prize: Piece) {
    const from = this.passed;
    const place = Math.ceil(from) + WHIRLS_PAST;
    this.end = { place, prize };
    this.node.stop();
    const whirl = during(STOPS, () => (part) => this.show(lerp(from, place, part)), cubicOut);
    return played(this.node, whirl);
  }

  /** The cell in which the column has stopped. */
  won() {
    return this.cells[Math.round(this.passed) % 2]!;
  }

  private show(passed: number) {
    this.passed = passed;
    const first = Math.floor(passed);
    for (const place of [first, first + 1]) {
      const cell = this.cells[place % 2]!;
      cell.node.y = (place - passed) * APART;
      if (this.shown[place % 2] === place) continue;
      this.shown[place % 2] = place;
      const { id, count } = place === this.end?.place ? this.end.prize : filler();
      cell.picture.picture = PackManager.loadPropSpriteFrame(id);
      cell.count.text = getWan(count);
    }
  }
}
