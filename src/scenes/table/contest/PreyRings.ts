// Golden rings behind the fish that the chef still wants: in a full sea, some of the others have the same shape.
import { LOOKS } from '#core/fish/looks';
import { Component } from '#engine/component';
import { Node } from '#engine/node';
import { landingRing } from '#ui/table';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';

/** Behind all fish. */
const BACK = -1;
/** Width of a ring, as a part of its fish. */
const AROUND = 1.25;

export class PreyRings extends Component {
  /** Types of the fish that get a ring. */
  wanted: readonly number[] = [];

  override lateUpdate() {
    const prey = FishLayer.instance.fishArray.filter((node) => this.wanted.includes(typeOf(node)));
    const rings = this.node.children;
    while (rings.length < prey.length) this.node.put(landingRing(1));
    rings.forEach((ring, i) => {
      const fish = prey[i];
      ring.active = !!fish;
      if (!fish) return;
      const size = LOOKS[typeOf(fish)]!.size * AROUND;
      ring.at(fish.x, fish.y).setSize(size, size);
    });
  }
}

const typeOf = (node: Node) => node.get(Fish)!.fishData.iFishType;

/** Puts the layer of the rings into the sea. */
export const preyRings = () =>
  FishLayer.instance.node.put(new Node().place({ name: 'preyRings', z: BACK })).addComponent(new PreyRings());
