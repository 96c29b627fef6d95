// The thunder bear's points as one great sum, in place of its cards.
import { Component } from '../../../../engine/component';
import type { Node } from '../../../../engine/node';

/** Until the whole sum is there. */
const ROLLS = 5.5;

export class ThunderBearWin extends Component {
  /** Counts up to a sum in so many seconds. */
  readonly feast!: (sum: number, seconds: number) => Node;

  init(points: number) {
    this.node.put(this.feast(points, ROLLS));
  }
}
