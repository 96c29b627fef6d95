// While the players can't fire yet, the big piranha hunts small fish. They are only pictures: the server knows nothing of them.

import { random } from '#core/base/chance';
import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';
import { sineIn, sineInOut, sineOut } from '#engine/ease';
import { call, delay, leave, moveBy, moveTo, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { livingIn } from '#ui';
import { explosion } from '#ui/table';
import { fishArt } from '../../resources/game/table/fishArt';
import { leftOf } from '../../sea/arrivals';
import type { Fish } from '../../sea/Fish';
import { looksRight } from '../../sea/fireworks';
import { SPOKEN } from './PiranhaCountDown';

/** Types of the small fish, and their width. */
const PREY = [2, 4, 5, 15];
const SIZE = 78;
/** Seconds from one small fish to the next, and until the piranha bites each of them. */
const EVERY = 1.15;
const CHASED = 0.95;
/** Distances from the piranha's middle: where a small fish appears, and the piranha's jaws. */
const AHEAD = 430;
const JAWS = 120;
/** Distance and seconds of the piranha's lunge. */
const DARTS = 70;
const DART = 0.16;

export class Hunt extends Component {
  private count = 0;

  constructor(private readonly fish: Fish) {
    super();
  }

  override start() {
    this.schedule(this.chase, EVERY);
  }

  private readonly chase = () => {
    const { fish, node } = this;
    if (fish.isDie || leftOf(fish.fishData) <= SPOKEN) return this.unschedule(this.chase);
    const prey = fishArt(PREY[this.count++ % PREY.length]!, SIZE);
    if (!prey) return;
    const side = looksRight(fish) ? 1 : -1;
    const height = random(-90, 90);
    livingIn(prey, (it) => {
      it.pace *= 4;
    });
    node.put(prey.at(side * AHEAD, height, { scale: 0.2, z: 1 }));
    prey.scaleX = -side * 0.2;
    const flees = parallel(
      moveTo(CHASED, side * (JAWS + DARTS), 0, sineIn),
      sequence(scaleTo(0.2, -side, 1, sineOut), rotateBy(0.2, 14), rotateBy(0.25, -28), rotateBy(0.2, 20)),
    );
    prey.run(
      sequence(
        flees,
        call(() => this.snap(side)),
        leave(),
      ),
    );
    fish.fishNode.run(
      sequence(delay(CHASED - DART), moveBy(DART, side * DARTS, 0, sineIn), moveBy(0.4, -side * DARTS, 0, sineInOut)),
    );
  };

  private snap(side: number) {
    const { fish, node } = this;
    if (looksRight(fish) !== side > 0) return; // it has turned round meanwhile, and the small fish has got away
    node.put(explosion(62, 'water')).at(side * (JAWS + DARTS), 0, { z: 2 });
    livingIn(fish.fishNode, (it) => it.triumph?.(0.5));
    AudioManager.instance.playEffect(AudioManager.PIRANHA_BITE_GOLD);
  }
}
