// Dusk, ice and light that cover the whole window, also when it changes its shape: no strip stays uncovered at its sides.
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { HEIGHT, RESIZE, stage, WIDTH } from '#engine/stage';
import { face } from '../basics';

const coverings = new Set<Node>();

/** How dark it is where games and sums are shown, from 0 to 1. */
export const darkness = (where: Node) => Math.max(0, ...[...coverings].map((dusk) => shownOf(dusk, where)));

/** How much is seen of what lies somewhere in a node: all that is around it may fade. */
function shownOf(dusk: Node, within: Node) {
  let shown = 1;
  let one: Node | null | undefined = dusk;
  for (; one && one !== within; one = one.parent) shown *= one.opacity / 255;
  return one ? shown : 0;
}

class Covering extends Component {
  constructor(private readonly reach: number) {
    super();
  }

  override onLoad() {
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  override onEnable() {
    coverings.add(this.node);
  }

  override onDisable() {
    coverings.delete(this.node);
  }

  /** Grows alike both ways, so that round light stays round. */
  private fit() {
    const scale = this.reach * Math.max(1, stage.visibleWidth / WIDTH, stage.visibleHeight / HEIGHT);
    this.node.setSize(WIDTH * scale, HEIGHT * scale);
  }
}

/** Stretches what was made for the field. */
class Spanning extends Component {
  override onLoad() {
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    this.node.setScale(Math.max(1, stage.visibleWidth / WIDTH), 1);
  }
}

/** Keeps a node as wide as the window; its height stays. */
export function spanning(node: Node) {
  node.addComponent(new Spanning());
  return node;
}

/** A picture that covers the window. With a larger `reach`, it extends beyond it by that factor. */
export function covering(picture: Picture, reach = 1) {
  const node = face(picture, [WIDTH, HEIGHT]);
  node.addComponent(new Covering(reach));
  return node;
}
