// Moves a node out into the free space that very wide phones have at both sides. It does so once, at its start.
// Spare: nothing in the game uses it at present.
import { Component } from '../engine/component';
import { stage } from '../engine/stage';

/** Width over height from which on there is room. */
const WIDE = 2;

abstract class Aside extends Component {
  /** How far out the free space reaches for a node that stays `margin` away from its end. */
  protected room(margin: number) {
    return stage.frameWidth / stage.frameHeight >= WIDE ? stage.sideMargin - margin : 0;
  }
}

/** To the left. */
export class HandleFit extends Aside {
  override start() {
    this.node.x -= this.room(40);
  }
}

/** To the right. */
export class HandleFitR extends Aside {
  override start() {
    this.node.x += this.room(5);
  }
}
