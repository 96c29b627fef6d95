// While the players can't fire yet, the big piranha hunts small fish. They are only pictures: the server knows nothing of them.

import { random } from '#core/base/chance';
import type { ClientFish } from '#core/fish/FishDataTransfer';
import { isInOpenField } from '#core/fish/openField';
import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';
import { sineIn, sineInOut, sineOut } from '#engine/ease';
import { call, delay, leave, moveBy, moveTo, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { face, livingIn } from '#ui';
import { bubbleFace } from '#ui/sea/water';
import { fishArt } from '../../resources/game/table/fishArt';
import { leftOf } from '../../sea/arrivals';
import type { Fish } from '../../sea/Fish';
import { looksRight } from '../../sea/fireworks';
import { piranha } from './species';

/** Types of the small fish. */
const PREY = [2, 4, 5, 15];
/** Width of a small fish. */
const PREY_SIZE = 78;
/** Seconds from one small fish to the next. */
const CHASES_EVERY = 1.15;
/** Seconds from the appearance of a small fish to the bite. */
const CHASE = 0.95;
/** How far in front of the piranha's middle a small fish appears. */
const AHEAD = 430;
/** From the piranha's middle to its jaws. */
const JAWS = 120;
/** What escapes from them with a bite. No light: he would seem to spit it. */
const BUBBLES = { count: 8, least: 10, most: 26, reach: 70, seconds: 0.8 };
/** The piranha's leap forward as it bites. */
const LUNGE = { distance: 70, seconds: 0.16 };

/** Seconds until it has shown itself, and players can fire. */
export const huntLeft = (fish: ClientFish) => leftOf(fish) - fish.lifeTime + piranha.holdsFire;

export class Hunt extends Component {
  private count = 0;

  constructor(private readonly fish: Fish) {
    super();
  }

  override start() {
    this.schedule(this.chase, CHASES_EVERY);
  }

  private readonly chase = () => {
    const { fish, node } = this;
    if (fish.isDie || huntLeft(fish.fishData) <= 0) return this.unschedule(this.chase);
    const side = looksRight(fish) ? 1 : -1;
    if (!isInOpenField(node.x + side * AHEAD, node.y)) return; // it would bite behind the buttons at the side
    const prey = fishArt(PREY[this.count++ % PREY.length]!, PREY_SIZE);
    if (!prey) return;
    const height = random(-90, 90);
    livingIn(prey, (it) => {
      it.pace *= 4;
    });
    node.put(prey.at(side * AHEAD, height, { scale: 0.2, z: 1 }));
    prey.scaleX = -side * 0.2;
    const flees = parallel(
      moveTo(CHASE, side * (JAWS + LUNGE.distance), 0, sineIn),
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
      sequence(
        delay(CHASE - LUNGE.seconds),
        moveBy(LUNGE.seconds, side * LUNGE.distance, 0, sineIn),
        moveBy(0.4, -side * LUNGE.distance, 0, sineInOut),
      ),
    );
  };

  private snap(side: number) {
    const { fish } = this;
    if (looksRight(fish) !== side > 0) return; // it has turned round meanwhile, and the small fish has got away
    for (let i = 0; i < BUBBLES.count; i++) this.bubble(side * (JAWS + LUNGE.distance));
    livingIn(fish.fishNode, (it) => it.triumph?.(0.5));
    AudioManager.instance.playEffect(AudioManager.PIRANHA_BITE_GOLD);
  }

  private bubble(x: number) {
    const { least, most, reach, seconds } = BUBBLES;
    const size = random(least, most);
    const bubble = this.node.put(face(bubbleFace(), [size, size])).at(x, random(-30, 30), { z: 2 });
    const rises = moveBy(seconds, random(-reach, reach), random(0, reach), sineOut);
    bubble.run(sequence(parallel(rises, scaleTo(seconds, 0, 0, sineIn)), leave()));
  }
}
