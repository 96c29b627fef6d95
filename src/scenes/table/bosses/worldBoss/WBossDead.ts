// A board that says how the visit of a world boss has ended.
import { Component } from '../../../../engine/component';
import type { Node } from '../../../../engine/node';

export class WBossDead extends Component {
  /** The god of the sea has got away, or is beaten; the pirate ship has got away, or is beaten. */
  readonly frames!: readonly Node[];

  setContent(kind: number) {
    this.frames.forEach((board, i) => void (board.active = i === kind));
  }
}
