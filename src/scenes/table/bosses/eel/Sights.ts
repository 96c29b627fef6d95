// While the player aims the eel's lightning, rings around those whom it will strike.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { landingRing } from '#ui/table';

const SIZE = 120;
/** The colour of the arrows between the eel and them. */
const COLOUR = '255,226,122';

export class Sights extends Component {
  private readonly rings: readonly Node[];

  constructor(
    /** How many it strikes at most. */
    most: number,
    private readonly prey: () => readonly Node[],
  ) {
    super();
    this.rings = Array.from({ length: most }, () => landingRing(SIZE, COLOUR));
  }

  override onLoad() {
    this.node.add(...this.rings);
  }

  override lateUpdate() {
    const prey = this.prey();
    for (const [i, ring] of this.rings.entries()) {
      const fish = prey[i];
      ring.active = !!fish;
      if (fish) ring.at(fish.x, fish.y);
    }
  }
}
