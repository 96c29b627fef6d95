// A layer that shows things until their clips are over. Whoever waits for that is never stuck, even if a picture or a
// clip is missing.

import { MyComponent } from '#core/base/MyComponent';
import { poolManager } from '#core/base/poolManager';
import { Animation } from '#engine/clips';
import { pause } from '#engine/frame';
import type { Point } from '#engine/geometry';
import type { Node, Placing } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';

interface Show extends Placing {
  /** The parent of the new node; usually the layer itself. */
  readonly into?: Node;
  /** Called just before the node appears, to fill it in. */
  readonly prepare?: (node: Node) => void;
}

export class ShowLayer extends MyComponent {
  /**
   * Shows a prefab until its clip is over, and resolves then: at once if there is no such prefab, and never if the
   * scene has ended. Nodes from a pool go back there.
   */
  async show(path: string, { x, y }: Point, { into = this.node, prepare, ...placing }: Show = {}) {
    const node = poolManager.getNodeByRes(path) ?? (await this.create(path));
    if (!node) return;
    prepare?.(node);
    into.put(node.at(x, y, placing));
    const animation = node.get(Animation);
    if (animation) await this.alive(animation.over());
    poolManager.remove(node);
  }

  /** A new node from a prefab, or null if there is no such prefab. */
  async create(path: string): Promise<Node | null> {
    const make = await this.alive(resources.load<Prefab>(path));
    return make ? make().node : null;
  }

  /** Resolves after so many seconds, unless the scene has ended. */
  pause(seconds: number) {
    return pause(seconds, this);
  }
}
