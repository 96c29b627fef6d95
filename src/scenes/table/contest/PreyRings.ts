// Golden rings around fish that the chef still wants: in a full sea, some of the others have the same shape. One of each kind has a
// ring at a time, and nobody covers it.
import { LOOKS } from '#core/fish/looks';
import { isInOpenField } from '#core/fish/openField';
import { Component } from '#engine/component';
import { distance, HEIGHT, WIDTH } from '#engine/geometry';
import { Node } from '#engine/node';
import { moving, pulse } from '#ui';
import { goldenRing } from '#ui/table';
import { fishOf } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';

/** Of the layer that holds them. */
const NAME = 'preyRings';
/** Above all fish but who leads. */
const ABOVE = 280;
/** Width of a ring, as a part of its fish, and what it gets on top of that. */
const AROUND = 1.15;
const WIDER = 14;
const MIDDLE = { x: WIDTH / 2, y: HEIGHT / 2 };

export class PreyRings extends Component {
  /** Types of the fish that get a ring. */
  wanted: readonly number[] = [];
  private readonly rings = new Map<Node, Node>();

  override lateUpdate() {
    const prey = this.wanted.flatMap((type) => this.bestOf(type) ?? []);
    for (const [fish, ring] of this.rings) {
      if (prey.includes(fish)) continue;
      ring.destroy();
      this.rings.delete(fish);
    }
    for (const fish of prey) {
      if (!this.rings.has(fish)) this.rings.set(fish, this.node.put(ringFor(typeOf(fish))));
      this.rings.get(fish)!.at(fish.x, fish.y);
    }
  }

  /** Who has the ring keeps it while he can be hit; then whoever is nearest to the middle of the sea gets it. */
  private bestOf(type: number) {
    const kind = FishLayer.instance.fishArray.filter((fish) => typeOf(fish) === type);
    const [nearest] = kind.toSorted((one, other) => distance(one, MIDDLE) - distance(other, MIDDLE));
    return kind.find((fish) => this.rings.has(fish) && isInOpenField(fish.x, fish.y)) ?? nearest;
  }
}

const typeOf = (node: Node) => fishOf(node).fishData.iFishType;

const ringFor = (type: number) => moving(goldenRing(LOOKS[type]!.size * AROUND + WIDER), pulse(1.12, 0.9));

/** Puts the layer of the rings into the sea. */
export const preyRings = () =>
  FishLayer.instance.node.put(new Node().place({ name: NAME, z: ABOVE })).addComponent(new PreyRings());
