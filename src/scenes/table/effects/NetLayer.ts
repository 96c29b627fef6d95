// Opens a net where a bullet hits, and shows a ripple where the player taps to fire.

import { ConstantVals } from '#core/base/ConstantVals';
import { poolManager } from '#core/base/poolManager';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import type { Touch } from '#engine/touch';
import { netLook } from '#features/cannons/skins/skins';
import { FishNet } from './FishNet';
import { ShowLayer } from './ShowLayer';

declare module '#engine/events' {
  interface Payloads {
    ADD_FISH_NET: [bullet: Node, angle: number, skin: number];
    ADD_TOUCH_CIRCLE: [touch: Touch];
  }
}

interface Net {
  readonly pos: Point;
  readonly angle: number;
  readonly netType: number;
}

const NET = 'game/table/BatteryNet/net';

/**
 * Where the nets of a bullet open, by the number of its heads: number of the head, and x and y from there. They overlap
 * a little. A single net opens at its head.
 */
const PLACES: Readonly<Record<number, readonly (readonly [head: number, x: number, y: number])[]>> = {
  2: [
    [0, 35, 0],
    [0, -35, 0],
  ],
  3: [
    [0, -13, -20],
    [1, 25, -20],
    [2, 0, 20],
  ],
};

export class NetLayer extends ShowLayer {
  /** Nets that wait: one opens per frame, however many bullets hit. */
  private readonly _workQueue: Net[] = [];

  override start() {
    this.regEvent(ConstantVals.ADD_FISH_NET, this.addNet);
    this.regEvent(ConstantVals.ADD_TOUCH_CIRCLE, (touch: Touch) => {
      void this.show('game/touchCircle', this.node.toLocal(touch.point));
    });
  }

  /** Adds a net for each head of the bullet. Its first three children are the heads; only those in use are active. */
  addNet(bullet: Node, angle: number, netType: number) {
    const all = bullet.children.slice(0, 3);
    const heads = all.filter((head) => head.active);
    const places = PLACES[heads.length];
    const points = places
      ? places.map(([head, x, y]) => all[head]!.toWorld(x, y))
      : heads.map((head) => head.toWorld(0, 0));
    for (const point of points) this._workQueue.push({ pos: this.node.toLocal(point), angle, netType });
  }

  override update() {
    const net = this._workQueue.shift();
    if (net) this.setNet(net);
  }

  private setNet({ pos, angle, netType }: Net) {
    const net = poolManager.getNodeByRes(NET);
    if (!net) return;
    this.node.put(net.at(pos.x, pos.y, { angle }));
    net.get(FishNet)!.fly(netLook(netType));
  }
}
