// Golden rings behind the fish that the chef still wants: in a full sea, some of the others have the same shape.
import { LOOKS } from '#core/fish/looks';
import { Component } from '#engine/component';
import { Node } from '#engine/node';
import { disc } from '#ui';
import { fishOf } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';

/** Of the layer that holds them. */
const NAME = 'preyRings';
/** Behind all fish. */
const BACK = -1;
/** Width of a ring, as a part of its fish. */
const AROUND = 1.2;
const GOLD = ['rgba(255,226,122,.35)', '#ffc02e', 4] as const;

export class PreyRings extends Component {
  /** Types of the fish that get a ring. */
  wanted: readonly number[] = [];
  private readonly rings = new Map<Node, Node>();

  override lateUpdate() {
    const prey = FishLayer.instance.fishArray.filter((node) => this.wanted.includes(typeOf(node)));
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
}

const typeOf = (node: Node) => fishOf(node).fishData.iFishType;

const ringFor = (type: number) => disc(LOOKS[type]!.size * AROUND, ...GOLD);

/** Whether the chef still wants fish of that type. */
export const isWantedByChef = (type: number) =>
  !!FishLayer.instance.node.find(NAME)?.get(PreyRings)?.wanted.includes(type);

/** Puts the layer of the rings into the sea. */
export const preyRings = () =>
  FishLayer.instance.node.put(new Node().place({ name: NAME, z: BACK })).addComponent(new PreyRings());
