// Blue rings around those who would be caught together with a fish.
import { Component } from '#engine/component';
import { fadeOut, fadeTo, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { landingRing } from '#ui/table';
import { fishOf } from './Fish';

const RING = { size: 124, colour: '120,225,255', scale: 0.92, opacity: 150 };
/** Seconds in which a ring appears and disappears. */
export const FADES = 0.3;
/** Seconds between two looks at who would go along. */
export const LOOKS_UP = 0.25;

export class Mates extends Component {
  private readonly rings = new Map<Node, Node>();

  constructor(private readonly companyNow: () => readonly Node[]) {
    super();
  }

  override onLoad() {
    this.schedule(this.look, LOOKS_UP);
  }

  override onDestroy() {
    for (const ring of this.rings.values()) if (ring.isValid) ring.destroy();
  }

  get marked() {
    return [...this.rings.keys()].filter(({ isValid }) => isValid);
  }

  private readonly look = () => {
    if (fishOf(this.node).isDie) return; // who is caught with it keeps his ring
    const company = this.companyNow();
    for (const [fish, ring] of this.rings) {
      if (company.includes(fish)) continue;
      this.rings.delete(fish);
      if (ring.isValid) ring.run(sequence(fadeOut(FADES), leave()));
    }
    for (const fish of company) {
      if (this.rings.has(fish)) continue;
      const ring = fish.put(landingRing(RING.size, RING.colour)).place({ scale: RING.scale, opacity: 0, z: -1 });
      ring.run(fadeTo(FADES, RING.opacity));
      this.rings.set(fish, ring);
    }
  };
}
