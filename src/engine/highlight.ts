// Draws nodes above what lies on them, as above what dims the rest of the screen, while they stay where they are.
import { RenderLayer } from 'pixi.js';
import { Node } from './node';

/** Whatever is lifted is drawn at this node's place in the order; touches still find it where it is. */
export class Highlights extends Node {
  private readonly layer = new RenderLayer();

  constructor() {
    super();
    this.view.addChild(this.layer);
  }

  lift(...nodes: Node[]) {
    for (const node of nodes) this.layer.attach(node.view);
  }

  lower(...nodes: Node[]) {
    for (const node of nodes) if (node.isValid) this.layer.detach(node.view);
  }
}
