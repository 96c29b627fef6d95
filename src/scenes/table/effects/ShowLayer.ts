// A layer that shows things until their clips are over. Whoever waits for that is never stuck, even if a picture or a
// clip is missing.

import { MyComponent } from '#core/base/MyComponent';
import { poolManager } from '#core/base/poolManager';
import { turns } from '#core/popups/turns';
import { Animation } from '#engine/clips';
import { frame, pause } from '#engine/frame';
import { distance, type Point } from '#engine/geometry';
import type { Node, Placing } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import { CENTRE } from './heights';

/** Seconds after which an announcement is too old to be shown. */
const NEWS = 4;

/** With fewer seconds left, an announcement is not shown any more. */
const TOO_LATE = 1;

/** The least distance between two sparks, or rings around coins: in a shoal they would add up to a white cloud. */
const LIGHTS_APART = 80;

interface Show extends Placing {
  /** The parent of the new node; usually the layer itself. */
  readonly into?: Node;
  /** Called just before the node appears, to fill it in. */
  readonly prepare?: (node: Node) => void;
  /** Its clip has to be over after so many seconds: if it begins late, it plays faster. */
  readonly within?: number;
}

/** Plays everything in a node so many times as fast, or as much slower again. */
const hurry = (node: Node, rate: number) =>
  node.walk((one) => {
    const clips = one.get(Animation);
    if (clips) clips.speed *= rate;
  });

export class ShowLayer extends MyComponent {
  /** Where sparks and rings shine now. */
  private readonly lights = new Set<Point>();

  /**
   * Shows a prefab until its clip is over, and resolves to true then: at once to false if there is no such prefab or no time
   * left, and never if the scene has ended. Nodes from a pool go back there.
   */
  async show(path: string, { x, y }: Point, { into = this.node, prepare, within = Infinity, ...placing }: Show = {}) {
    const asked = frame.time;
    const node = poolManager.getNodeByRes(path) ?? (await this.create(path));
    if (!node) return false;
    const left = within - (frame.time - asked); // it may have taken a while to fetch it
    if (left < TOO_LATE) {
      poolManager.remove(node);
      return false;
    }
    prepare?.(node);
    into.put(node.at(x, y, placing));
    const animation = node.get(Animation);
    const length = animation?.clips[animation.current]?.length ?? 0;
    const rate = Math.max(1, length / left);
    if (rate > 1) hurry(node, rate);
    if (animation) await this.alive(animation.over());
    if (rate > 1) hurry(node, 1 / rate); // the next one who takes it from its pool may have time
    poolManager.remove(node);
    return true;
  }

  /** Shows a light there, unless another one shines beside it. */
  async shine(at: Point, show: () => Promise<unknown>) {
    if ([...this.lights].some((one) => distance(one, at) < LIGHTS_APART)) return;
    this.lights.add(at);
    await show();
    this.lights.delete(at);
  }

  /**
   * Shows a prefab as an announcement, in the middle of the sea unless `at` says otherwise. It waits for its turn, but
   * for `patience` seconds at most. True if it was shown.
   */
  announce(path: string, { at = CENTRE, ...look }: Show & { readonly at?: Readonly<Point> } = {}, patience = NEWS) {
    return turns.take(() => this.isValid && this.show(path, at, look), { patience });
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
