// A ring of light around a fish that stands out: it takes others along when it is caught, or somebody's lamp has called it.
import { Component } from '#engine/component';
import { forever, rotateBy } from '#engine/motion';
import { glow } from '#ui';
import { landingRing } from '#ui/table';

const BLUE = '120,225,255';
const GOLD = '255,214,90';
/** As wide as the circle that can be hit. */
const SIZE = 124;
/** Around a called fish, which is large: in parts of its width. */
const AROUND = 1.1;
/** Seconds of one turn. */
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
