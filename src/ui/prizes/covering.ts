// Dusk, ice and light that cover the whole window, also when it changes its shape: no strip stays uncovered at its sides.
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { HEIGHT, RESIZE, stage, WIDTH } from '#engine/stage';
import { face } from '../basics';

class Covering extends Component {
  constructor(private readonly reach: number) {
    super();
  }

  override onLoad() {
    bus.on(RESIZE, this.fit, this);
    this.fit();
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
