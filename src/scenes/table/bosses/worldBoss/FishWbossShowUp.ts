// A small banner that says which world boss has come.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';

export class FishWbossShowUp extends Component {
  /** For the sea god, and for the pirate ship. */
  readonly cards!: readonly Node[];

  setContent(index: number) {
    this.cards.forEach((card, i) => void (card.active = i === index));
  }
}
