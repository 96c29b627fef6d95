// A great mouth with a small fish in its bubble. Whoever catches it also gets all others of that fish's kind.
import { backOut, quadOut, sineIn } from '#engine/ease';
import { frame } from '#engine/frame';
import { fadeOut, leave, moveBy, parallel, repeat, scaleTo, sequence } from '#engine/motion';
import { platform } from '#engine/platform';
import { moving } from '#ui';
import { landingRing } from '#ui/table';
import { shareOf } from '../../rank';
import { carry } from '../../resources/game/table/fishArt';
import { isOwn } from '../../sea/caught';
import { toAndFro } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { FishUtil } from '../../sea/FishUtil';
import { type Finale, perform } from '../../sea/finales';

/** Types of fish that may be inside. The time decides which one. */
const MAY_BE_INSIDE = [15, 5, 4, 56, 61, 2, 22] as const;

/** Seconds from the catch until it bursts. */
const BURSTS = 0.42;
/** Seconds from the catch until it has whirled away. */
const FLOWN = 1.2;
/** Who was in the bubble leaps out, a little larger, and is seen until the sum follows. A neighbour's is smaller. */
const LEAPS = { scale: 1.2, height: 46, seconds: 0.3, stays: 1.2 };

/** Its bubble bursts, and it whirls away like a balloon. Rings of light run over the sea. */
const BURSTING: Finale = {
  body: {
    angle: [
      [BURSTS, 0],
      [FLOWN, -900, sineIn],
    ],
    scale: [
      [0, 1],
      [0.1, 0.85, quadOut],
      [BURSTS, 1.45],
      [BURSTS + 0.1, 0.9],
      [FLOWN, 0.05, sineIn],
    ],
    x: [
      [BURSTS, 0],
      [FLOWN, 210, sineIn],
    ],
    y: [
      [BURSTS, 0],
      [FLOWN, 130, sineIn],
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
  bursts: [[BURSTS, 150, 'water']],
};

export class CatchAllFish extends Fish {
  override die() {
    perform(this, BURSTING);
    frame.after(BURSTS, () => this.free(), this.node);
  }

  /** The small fish leaps out of the bubble, and is caught, too. */
  private free() {
    const { node, fishNode } = this;
    const inside = fishNode.findBelow('inside');
    if (!inside || !node.parent) return;
    node.parent.adopt(inside);
    inside.zIndex = node.zIndex + 1;
    const { seconds, height, stays } = LEAPS;
    const scale = LEAPS.scale * shareOf(isOwn(this.caughtBy));
    const grows = scaleTo(seconds, inside.scaleX * scale, inside.scaleY * scale, backOut);
    const leaps = parallel(moveBy(seconds, 0, height, quadOut), grows);
    inside.run(sequence(leaps, repeat(3, toAndFro(stays / 12, 14)), fadeOut(0.2), leave()));
  }

  override subStart() {
    void this.fill(MAY_BE_INSIDE[platform.now() % MAY_BE_INSIDE.length]!);
  }

  /** The small fish is a child of the great one, so it moves and dies with it. */
  private async fill(type: number) {
    const inside = await this.alive(FishUtil.loadFish(type, 1));
    if (!inside) return FishUtil.removeFish(this.node);
    this.inside = type;
    carry(this.fishNode, type, inside);
  }
}
