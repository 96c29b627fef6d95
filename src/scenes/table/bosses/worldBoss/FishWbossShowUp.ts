// A card with the face, the name and the greeting of a world boss.
import { Component } from '../../../../engine/component';
import type { Node } from '../../../../engine/node';

export class FishWbossShowUp extends Component {
  /** The god of the sea, and the pirate ship. */
  readonly cards!: readonly Node[];

  setContent(index: number) {
    this.cards.forEach((card, i) => void (card.active = i === index));
  }
}
