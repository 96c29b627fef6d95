// A small banner that says how the fight against a world boss has ended.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';

export class WBossDead extends Component {
  /** The sea god has escaped, or is beaten; the pirate ship has escaped, or is beaten. */
  readonly frames!: readonly Node[];

  setContent(kind: number) {
    this.frames.forEach((board, i) => void (board.active = i === kind));
  }
}
