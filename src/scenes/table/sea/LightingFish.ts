// A ring of light around a fish that takes others along when it is caught.
import { Component } from '#engine/component';
import { forever, rotateBy } from '#engine/motion';
import { glow } from '#ui';
import { landingRing } from '#ui/table';

/** Colour of the ring. */
const BLUE = '120,225,255';
/** It is as wide as the circle that can be hit. */
const SIZE = 124;
/** Seconds in which it turns once. */
const ROUND = 3;

export class LightingFish extends Component {
  override onLoad() {
    const ring = landingRing(SIZE, BLUE);
    ring.run(forever(rotateBy(ROUND, 360)));
    this.node.add(glow(SIZE, BLUE, 1).place({ z: -2 }), ring.place({ z: -1 }));
  }
}
