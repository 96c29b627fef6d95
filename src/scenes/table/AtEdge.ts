// For what stands at a side of the field: on wide phones, the edge of the window is further out, and fish would swim on both sides of it.
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { RESIZE, stage, WIDTH } from '#engine/stage';

/** How far beyond the field that edge is, clear of a notch. */
export const toEdge = () => Math.max(0, stage.sideMargin - stage.notch);

/** As much further out as that edge is. */
export const outwards = (x: number) => x + Math.sign(x - WIDTH / 2) * toEdge();

export class AtEdge extends Component {
  private home = 0;

  override onLoad() {
    this.home = this.node.x;
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    const { node, home } = this;
    const side = Math.sign(node.toWorld(0, 0).x - WIDTH / 2);
    node.x = home + side * toEdge();
  }
}
