// Dusk, ice and light that reach to the window's sides, whatever shape that takes meanwhile: no strip of day is left there.
import { Component } from '../../engine/component';
import { bus } from '../../engine/events';
import type { Node } from '../../engine/node';
import type { Picture } from '../../engine/picture';
import { HEIGHT, RESIZE, stage, WIDTH } from '../../engine/stage';
import { face } from '../basics';

class Covering extends Component {
  constructor(private readonly reach: number) {
    super();
  }

  override onLoad() {
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  /** Its light keeps its shape. */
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

/** From one side of the window to the other, whatever shape that takes meanwhile. */
export function spanning(node: Node) {
  node.addComponent(new Spanning());
  return node;
}

/** It can reach further than the window, by that factor. */
export function covering(picture: Picture, reach = 1) {
  const node = face(picture, [WIDTH, HEIGHT]);
  node.addComponent(new Covering(reach));
  return node;
}
