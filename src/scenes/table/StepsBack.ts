// Behind a prize game, the table steps back: its words are white, and would shine through any dusk beside those of the game.
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { darkness } from '../../ui/table';

/** What is left of it in full dusk: a cannon that may still fire can be made out. */
const LEFT = 0.15;

export class StepsBack extends Component {
  private dark = 0;

  constructor(
    /** Where the games are. */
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
