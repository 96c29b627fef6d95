import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';

/** For words about a boss: they go when a prize game or a window hides the sea, since white letters would be read through it. */
export class OfStage extends Component {
  override update() {
    if (turns.isSeaHidden) this.node.destroy();
  }
}
