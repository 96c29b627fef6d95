// The thief in the sea. When he is caught, he is blown away into the distance, and a star twinkles where he disappears.
import { quadOut, sineIn, sineInOut } from '#engine/ease';
import { call, fadeIn, fadeOut, leave, moveBy, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { glow, sparkle } from '#ui';
import { end, halt } from '../../sea/deaths';
import { LootFish } from '../LootFish';

/** Seconds in which the hit throws him towards the player. */
const THROWN = 0.25;
/** Seconds for which he tumbles there while his gold rains down. */
const TUMBLES = 0.45;
/** Seconds in which he flies away into the distance. */
const FLIES = 0.5;

export class FishThief extends LootFish {
  protected readonly sack = 34;

  override deadAnimation() {
    halt(this);
    this.spill();
    const { node } = this;
    const aside = node.x < WIDTH / 2 ? 1 : -1;
    const thrown = parallel(scaleTo(THROWN, 1.5, 1.5, quadOut), rotateBy(THROWN, aside * 24));
    const tumbles = parallel(scaleTo(TUMBLES, 1.6), rotateBy(TUMBLES, aside * -50, sineInOut));
    const flies = [moveBy(FLIES, aside * 230, 120, quadOut), scaleTo(FLIES, 0.05, 0.05, sineIn), rotateBy(FLIES, -900)];
    end(this, thrown, tumbles, parallel(...flies), call(this.twinkle));
  }

  private readonly twinkle = () => {
    const { x, y, zIndex: z, parent } = this.node;
    const star = parent!.put(new Node().add(glow(110, '255,226,130', 1), sparkle(70)));
    star.at(x, y, { z, scale: 0.1, opacity: 0 });
    const shines = parallel(fadeIn(0.1), scaleTo(0.18, 1, 1, quadOut), rotateBy(0.18, 45));
    star.run(sequence(shines, parallel(fadeOut(0.25), scaleTo(0.25, 0.1, 0.1, sineIn), rotateBy(0.25, 60)), leave()));
  };
}
