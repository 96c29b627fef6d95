// Fades the texts of the table behind a prize game. They are white, and would still be readable through the dark layer.
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { darkness } from '../../ui/table';

/** How much of the opacity is left when it is darkest, so that a cannon can still be seen. */
const LEFT = 0.15;

export class StepsBack extends Component {
  private dark = 0;

  constructor(
    /** Contains the prize games. */
    private readonly games: Node,
    private readonly nodes: readonly Node[],
  ) {
    super();
  }

  override lateUpdate() {
    const dark = darkness(this.games);
    if (dark === this.dark) return;
    this.dark = dark;
    for (const node of this.nodes) node.opacity = 255 * (1 - dark * (1 - LEFT));
  }
}
