// The thief in the sea. When he is caught, he is blown away into the distance, and a star twinkles where he disappears.
import { isOwn } from '#core/player/GameUtil';
import { quadOut, sineIn, sineInOut } from '#engine/ease';
import { call, fadeIn, fadeOut, leave, moveBy, parallel, rotateBy, scaleTo, sequence } from '#engine/motion';
import { WIDTH } from '#engine/stage';
import { end } from '../../sea/deaths';
import { farStar, lightBehind } from '../../sea/fireworks';
import { LootFish } from '../LootFish';

/** Seconds in which the hit throws him towards the player who has caught him, and how large he is then. */
const THROWN = { seconds: 0.25, to: 1.5 };
/** Seconds for which he tumbles to each side while his gold rains down. He is in sight until his winner's game begins. */
const TUMBLES = 0.57;
/** How far light reaches behind him if a neighbour has caught him: nobody else's sea becomes dark for him. */
const LIGHT = 460;
/** Seconds in which he flies away into the distance. */
const FLIES = 0.5;
/** How far he flies meanwhile. Whom a neighbour has caught stays where all others' numbers have made room for him, in his light. */
const AWAY = { mine: [230, 120], others: [0, 40] } as const;

export class FishThief extends LootFish {
  protected readonly sack = [46, 34] as const;
  override reaches = THROWN.to;

  override die() {
    this.spill();
    const { node } = this;
    const aside = node.x < WIDTH / 2 ? 1 : -1;
    const isMine = isOwn(this.caughtBy);
    const size = isMine ? THROWN.to : 1;
    const thrown = parallel(scaleTo(THROWN.seconds, size, size, quadOut), rotateBy(THROWN.seconds, aside * 24));
    const tumbles = [-50, 50].map((angle) => rotateBy(TUMBLES, aside * angle, sineInOut));
    if (!isMine) lightBehind(this, LIGHT, THROWN.seconds + 2 * TUMBLES + FLIES);
    const [across, up] = isMine ? AWAY.mine : AWAY.others;
    const flies = [
      moveBy(FLIES, aside * across, up, quadOut),
      scaleTo(FLIES, 0.05, 0.05, sineIn),
      rotateBy(FLIES, -900),
    ];
    end(this, thrown, ...tumbles, parallel(...flies), call(this.twinkle));
  }

  private readonly twinkle = () => {
    const { x, y, zIndex: z, parent } = this.node;
    const star = parent!.put(farStar());
    star.at(x, y, { z, scale: 0.1, opacity: 0 });
    const shines = parallel(fadeIn(0.1), scaleTo(0.18, 1, 1, quadOut), rotateBy(0.18, 45));
    star.run(sequence(shines, parallel(fadeOut(0.25), scaleTo(0.25, 0.1, 0.1, sineIn), rotateBy(0.25, 60)), leave()));
  };
}
