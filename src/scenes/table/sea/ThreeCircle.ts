// Three rings that circle around a large boss. The boss's clip calls these methods to put a ring in front of the boss
// or behind it.
import { Component } from '#engine/component';
import { fadeOut } from '#engine/motion';
import type { Node } from '#engine/node';

/** Height (z) of the boss among its rings. */
const BODY = 10;

export class ThreeCircle extends Component {
  constructor(
    private readonly fishNode: Node,
    private readonly circles: readonly Node[],
  ) {
    super();
  }

  override start() {
    this.fishNode.zIndex = BODY;
    for (const circle of this.circles) circle.zIndex = BODY + 1;
  }

  /** The boss dies, and its rings don't outlast it. */
  fade() {
    for (const circle of this.circles) circle.run(fadeOut(0.3));
  }

  deep0 = () => this.pass(0, -1);
  deep1 = () => this.pass(1, -1);
  deep2 = () => this.pass(2, -1);
  up0 = () => this.pass(0, 1);
  up1 = () => this.pass(1, 1);
  up2 = () => this.pass(2, 1);

  private pass(circle: number, side: 1 | -1) {
    const ring = this.circles[circle];
    if (ring) ring.zIndex = BODY + side;
  }
}
