// A layer that shows things for as long as their clips last. Whoever waits for one goes on in any case, so that nothing at the
// table ever hangs on art.

import { MyComponent } from '../../../core/base/MyComponent';
import { poolManager } from '../../../core/base/poolManager';
import { turns } from '../../../core/popups/turns';
import { Animation } from '../../../engine/clips';
import { pause } from '../../../engine/frame';
import type { Point } from '../../../engine/geometry';
import type { Node, Placing } from '../../../engine/node';
import type { Prefab } from '../../../engine/prefab';
import { resources } from '../../../engine/resources';
import { CENTRE } from './heights';

/** Seconds after which news is old. */
const NEWS = 4;

interface Show extends Placing {
  /** What it is put into: the layer itself, unless told otherwise. */
  readonly into?: Node;
  /** Fills it with what it has to say, just before it appears. */
  readonly prepare?: (node: Node) => void;
}

export class ShowLayer extends MyComponent {
  /**
   * Shows the prefab of that path until its clip is over, and goes on then: at once when there is none, never when the
   * scene has ended. What comes from a pool goes back there.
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

  /**
   * Says something that nobody has asked for, in the middle of the sea unless told otherwise: when its turn comes, if it
   * comes within so many seconds. True when it has been seen.
   */
  announce(path: string, { at = CENTRE, ...look }: Show & { readonly at?: Readonly<Point> } = {}, patience = NEWS) {
    return turns.take(() => this.isValid && this.show(path, at, look), { patience });
  }

  /** A new node from the prefab of that path; null where there is none. */
  async create(path: string): Promise<Node | null> {
    const make = await this.alive(resources.load<Prefab>(path));
    return make ? make().node : null;
  }

  /** Goes on after so many seconds, unless the scene has ended. */
  pause(seconds: number) {
    return pause(seconds, this);
  }
}
