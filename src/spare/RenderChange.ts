// Lets children of a node be drawn between its siblings: just before drawing, they move up to its parent, where they
// keep their place, size and opacity.
// Spare: nothing in the game uses it at present.
import { Component } from '../engine/component';
import { frame } from '../engine/frame';
import type { Node } from '../engine/node';

interface Lifted {
  node: Node;
  zIndex: number;
  /** How it stood among its own. */
  before?: Pick<Node, 'x' | 'y' | 'scaleX' | 'scaleY' | 'opacity' | 'zIndex'>;
}

export class RenderChange extends Component {
  private childrenList: Lifted[] = [];

  /** Which children, and the z-order of those that `config` names. */
  init(children: readonly Node[], config: Readonly<Record<string, number>> = {}) {
    this.childrenList = children.map((node) => ({ node, zIndex: config[node.name] ?? node.zIndex }));
  }

  override onEnable() {
    frame.beforeDraw(this.beforeDraw);
  }

  override onDisable() {
    frame.cancelBeforeDraw(this.beforeDraw);
    this.afterDraw();
  }

  private readonly beforeDraw = () => {
    const { node: container } = this;
    if (!container.parent) return;
    for (const one of this.childrenList) {
      const { node } = one;
      if (one.before || !node.isValid) continue;
      const { x, y, scaleX, scaleY, opacity, zIndex } = node;
      one.before = { x, y, scaleX, scaleY, opacity, zIndex };
      container.parent.adopt(node);
      node.setScale(scaleX * container.scaleX, scaleY * container.scaleY);
      node.opacity = (opacity * container.opacity) / 255;
      node.zIndex = one.zIndex;
    }
  };

  /** Puts every node back where it came from; without its container, it ends. */
  afterDraw() {
    for (const one of this.childrenList) {
      const { node, before } = one;
      one.before = undefined;
      if (!before || !node.isValid) continue;
      if (!this.node.isValid) node.destroy();
      else Object.assign(this.node.put(node), before);
    }
  }
}

/** Lifts all children that the node has now. */
export const registerRenderChange = (node: Node, config?: Readonly<Record<string, number>>) =>
  node.addComponent(new RenderChange()).init(node.children, config);
