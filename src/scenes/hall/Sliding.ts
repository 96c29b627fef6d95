// Lets a part of the hall slide in from an edge of the screen, and out again.
import { Component } from '#engine/component';
import { expoOut } from '#engine/ease';
import { fadeTo, hide, moveTo, parallel, sequence } from '#engine/motion';
import { type Item, nodeOf } from '#engine/node';

/** Seconds in which a part slides in. */
const COMES = 0.5;
/** Seconds in which it slides out. */
const LEAVES = 0.25;
/** The tag of this motion, so that stopping it doesn't stop others of the same node. */
const SLIDE = 31;

export class Sliding extends Component {
  private readonly home: readonly [x: number, y: number];
  private here = false;
  private careful = true;

  /** The node is hidden at first, so far from its place. */
  constructor(
    item: Item,
    private readonly away: readonly [x: number, y: number],
  ) {
    super();
    const node = nodeOf(item);
    this.home = [node.x, node.y];
    node.at(node.x + away[0], node.y + away[1], { active: false, opacity: 0 });
    node.addComponent(this);
  }

  /** While the part slides in, it takes no touches if `careful` is set: a second tap may be meant for what was there before. */
  override onLoad() {
    this.node.on('guardstart', () => !this.careful || !this.node.moves(SLIDE), this);
  }

  /** Shows or hides the part. Without `careful`, it can be touched while it slides in. */
  show(shown: boolean, careful = true) {
    if (shown === this.here) return;
    this.here = shown;
    this.careful = careful;
    const { node } = this;
    const [x, y] = this.home;
    node.stop(SLIDE);
    if (shown) {
      node.active = true;
      node.run(parallel(moveTo(COMES, x, y, expoOut), fadeTo(COMES / 2, 255)), SLIDE);
    } else {
      const [aside, up] = this.away;
      node.run(sequence(parallel(moveTo(LEAVES, x + aside, y + up), fadeTo(LEAVES, 0)), hide()), SLIDE);
    }
  }
}
