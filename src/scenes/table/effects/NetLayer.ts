// Opens a net where a bullet hits, and shows a ripple where the player taps to fire.

import { ConstantVals } from '#core/base/ConstantVals';
import { poolManager } from '#core/base/poolManager';
import type { Node } from '#engine/node';
import type { Touch } from '#engine/touch';
import { netLook } from '#features/cannons/skins/skins';
import { leads } from '../rank';
import type { Fish } from '../sea/Fish';
import { FishNet, holds } from './FishNet';
import { ShowLayer } from './ShowLayer';

declare module '#engine/events' {
  interface Payloads {
    /** `fish` is the fish that was hit, if known; `isMine`: the player's own shot has hit it. */
    ADD_FISH_NET: [bullet: Node, angle: number, skin: number, fish?: Fish, isMine?: boolean];
    ADD_TOUCH_CIRCLE: [touch: Touch];
  }
}

const NET = 'game/table/BatteryNet/net';

/** How strong a neighbour's net is, compared with his bullet: one's own is told apart from it where all cannons are alike. */
const BESIDE_OWN = 0.7;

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
  override start() {
    this.regEvent(ConstantVals.ADD_FISH_NET, this.addNet);
    this.regEvent(ConstantVals.ADD_TOUCH_CIRCLE, (touch: Touch) => {
      void this.show('game/touchCircle', this.node.toLocal(touch.point));
    });
  }

  /** Opens a net for each head of the bullet. Its first three children are the heads; only those in use are active. */
  addNet(bullet: Node, angle: number, netType: number, fish?: Fish, isMine = false) {
    const all = bullet.children.slice(0, 3);
    const heads = all.filter((head) => head.active);
    const places = PLACES[heads.length];
    const points = places
      ? places.map(([head, x, y]) => all[head]!.toWorld(x, y))
      : heads.map((head) => head.toWorld(0, 0));
    const look = netLook(netType);
    const opacity = isMine ? bullet.opacity : bullet.opacity * BESIDE_OWN;
    // nets lie behind all fish; but behind who leads the eye there is deep water, and one's own would sink in it: it opens close
    // behind him or, where it can't hold him, upon him
    const front = isMine && fish && leads(fish.fishData.iFishType) && fish.node.parent;
    for (const point of points) {
      const net = poolManager.getNodeByRes(NET);
      if (!net) return;
      const { x, y } = this.node.toLocal(point);
      this.node.put(net.at(x, y, { angle, z: 0 }));
      if (front) front.adopt(net.place({ z: fish.node.zIndex + (holds(fish) ? -1 : 1) }));
      net.get(FishNet)!.fly(look, opacity, fish);
    }
  }
}
