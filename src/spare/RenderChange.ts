// Draws children of a node between its siblings: just before drawing, they move up to its parent, and keep their place,
// size and opacity.
// Spare: nothing in the game uses it at present.
import { Component } from '#engine/component';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';

interface Lifted {
  node: Node;
  zIndex: number;
  /** Place, size and opacity inside the node. */
  before?: Pick<Node, 'x' | 'y' | 'scaleX' | 'scaleY' | 'opacity' | 'zIndex'>;
}

export class RenderChange extends Component {
  private childrenList: Lifted[] = [];

  /** Sets the children, and the z-order of those that `config` names. */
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

  /** Puts the children back. If the node has been destroyed, they are destroyed, too. */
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

/** Does this for all current children of the node. */
export const registerRenderChange = (node: Node, config?: Readonly<Record<string, number>>) =>
  node.addComponent(new RenderChange()).init(node.children, config);
