// Moves a node into the free space that very wide phones have at both sides, once, at its start.
// Spare: nothing in the game uses it at present.
import { Component } from '#engine/component';
import { stage } from '#engine/stage';

/** From this ratio of width to height on, there is free space. */
const WIDE = 2;

abstract class Aside extends Component {
  /** Width of the free space, less `margin`; 0 on other phones. */
  protected room(margin: number) {
    return stage.frameWidth / stage.frameHeight >= WIDE ? stage.sideMargin - margin : 0;
  }
}

/** Moves the node to the left. */
export class HandleFit extends Aside {
  override start() {
    this.node.x -= this.room(40);
  }
}

/** Moves the node to the right. */
export class HandleFitR extends Aside {
  override start() {
    this.node.x += this.room(5);
  }
}
