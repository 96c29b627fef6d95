// While the player aims the eel's lightning, rings around those whom it will strike.
import { Component } from '#engine/component';
import { landingRing } from '#ui/table';
import { onLine, STRUCK } from './eelPrey';

const SIZE = 120;
/** The colour of the arrows between the eel and them. */
const COLOUR = '255,226,122';

export class Sights extends Component {
  private readonly rings = Array.from({ length: STRUCK }, () => landingRing(SIZE, COLOUR));

  /** `aim`: the angle of its line. */
  constructor(private readonly aim: () => number) {
    super();
  }

  override onLoad() {
    this.node.add(...this.rings);
  }

  override lateUpdate() {
    const prey = onLine(this.aim());
    for (const [i, ring] of this.rings.entries()) {
      const fish = prey[i];
      ring.active = !!fish;
      if (fish) ring.at(fish.x, fish.y);
    }
  }
}
