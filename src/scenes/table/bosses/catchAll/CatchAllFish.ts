// A bubble with a small fish inside. Whoever catches it also gets all others of its kind.
import { backIn, quadOut, sineIn } from '#engine/ease';
import { platform } from '#engine/platform';
import { moving } from '#ui';
import { landingRing } from '#ui/table';
import { carry } from '../../resources/game/table/fishArt';
import { Fish } from '../../sea/Fish';
import { FishUtil } from '../../sea/FishUtil';
import { type Finale, perform } from '../../sea/finales';

/** Types of fish that may be inside. The time decides which one. */
const MAY_BE_INSIDE = [15, 5, 4, 56, 61, 2, 22] as const;

/** Seconds from the catch until the bubble bursts. */
const BURSTS = 0.42;
/** Seconds from the catch until nothing is left of it. Its sum follows. */
const GONE = 2.1;

/** The bubble swells and bursts. Rings of light run over the sea, to the other fish that are caught with it. */
const BURSTING: Finale = {
  body: {
    angle: [
      [0, 0],
      [BURSTS, -140],
      [GONE, -1100, sineIn],
    ],
    scale: [
      [0, 1],
      [0.1, 0.8, quadOut],
      [BURSTS, 1.5],
      [BURSTS + 0.12, 1.1],
      [GONE, 0.05, backIn],
    ],
  },
  behind: () =>
    [0, 0.14, 0.28].map((later) =>
      moving(
        landingRing(300, '150,230,255'),
        {
          scale: [
            [0, 0],
            [BURSTS + later, 0],
            [1.5, 5, quadOut],
          ],
          opacity: [
            [BURSTS + later, 1],
            [1.5, 0],
          ],
        },
        { loop: false },
      ),
    ),
  bursts: [[BURSTS, 120, 'ice']],
};

export class CatchAllFish extends Fish {
  override die() {
    perform(this, BURSTING);
  }

  override subStart() {
    void this.fill(MAY_BE_INSIDE[platform.now() % MAY_BE_INSIDE.length]!);
  }

  /** The small fish is a child of the bubble, so it moves and dies with it. */
  private async fill(type: number) {
    const inside = await this.alive(FishUtil.loadFish(type, 1));
    if (!inside) return FishUtil.removeFish(this.node);
    carry(this.fishNode, type, inside);
  }
}
