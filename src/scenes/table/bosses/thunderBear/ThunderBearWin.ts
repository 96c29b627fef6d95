// The thunder bear's points as a single sum, without the cards.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';

/** Seconds until the whole sum is shown. */
const ROLLS = 5.5;

export class ThunderBearWin extends Component {
  /** Creates the show, which counts up to a sum in so many seconds. */
  readonly feast!: (sum: number, seconds: number) => Node;

  init(points: number) {
    this.node.put(this.feast(points, ROLLS));
  }
}
