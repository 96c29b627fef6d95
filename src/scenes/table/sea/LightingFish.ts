// Marks a fish that takes all of its kind along: light goes round it. It lives beside the fish itself.
import { Component } from '../../../engine/component';
import { forever, rotateBy } from '../../../engine/motion';
import { glow } from '../../../ui';
import { landingRing } from '../../../ui/table';

const LIGHT = '120,225,255';
/** As wide as what can be hit. */
const SIZE = 124;
/** Seconds. */
const ROUND = 3;

export class LightingFish extends Component {
  override onLoad() {
    const ring = landingRing(SIZE, LIGHT);
    ring.run(forever(rotateBy(ROUND, 360)));
    this.node.add(glow(SIZE, LIGHT, 1).place({ z: -2 }), ring.place({ z: -1 }));
  }
}
