// A ring of light around a fish that stands out: it takes others along when it is caught, or somebody's lamp has called it.
import { Component } from '#engine/component';
import { forever, rotateBy } from '#engine/motion';
import { glow } from '#ui';
import { landingRing } from '#ui/table';

/** Colour around a fish that takes others along. */
const BLUE = '120,225,255';
/** Its ring is as wide as the circle that can be hit. */
const SIZE = 124;
/** Colour around a fish that a lamp has called. */
const GOLD = '255,214,90';
/** Width of its ring, in parts of its own: such fish are large. */
const AROUND = 1.1;
/** Seconds in which a ring turns once. */
const ROUND = 3;

export class LightingFish extends Component {
  constructor(private readonly isCalled = false) {
    super();
  }

  override onLoad() {
    const [size, light] = this.isCalled ? [this.node.width * AROUND, GOLD] : [SIZE, BLUE];
    const ring = landingRing(size, light);
    ring.run(forever(rotateBy(ROUND, 360)));
    this.node.add(glow(size, light, 1).place({ z: -2 }), ring.place({ z: -1 }));
  }
}
