// The thief in the sea: each hit costs him coins. Caught, he leaps up, turns over and drops out of sight.
import { quadOut, sineIn } from '../../../engine/ease';
import { delay, fadeOut, leave, moveBy, parallel, rotateBy, sequence } from '../../../engine/motion';
import { platform } from '../../../engine/platform';
import { icon } from '../../../ui';
import { end } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

/** So many fall out of his sack, but no more for so many milliseconds. */
const [COINS, HOLDS] = [4, 700];
/** Where his sack is, in front of which he swims to the left. */
const SACK = [46, 34] as const;

export class FishThief extends Fish {
  private lostAt = Number.NEGATIVE_INFINITY;

  override beAttack(isOwn: boolean) {
    super.beAttack(isOwn);
    const now = platform.ticks();
    if (this.isDie || now - this.lostAt < HOLDS) return;
    this.lostAt = now;
    this.loseCoins();
  }

  private loseCoins() {
    const { node, fishNode } = this;
    const side = Math.sign(fishNode.scaleX);
    for (let i = 0; i < COINS; i++) {
      const coin = icon('coin', 26 + 4 * (i % 3)).at(node.x + SACK[0] * side, node.y + SACK[1], { z: node.zIndex });
      const aside = side * (26 + 34 * i) - 30;
      const falls = sequence(moveBy(0.22, aside * 0.4, 46 + 12 * (i % 2), quadOut), moveBy(0.6, aside, -210, sineIn));
      node.parent!.put(coin);
      coin.run(sequence(parallel(falls, rotateBy(0.82, 400), sequence(delay(0.6), fadeOut(0.22))), leave()));
    }
  }

  override die() {
    const leap = sequence(moveBy(0.3, 0, 90, quadOut), moveBy(0.8, 0, -320, sineIn));
    end(this, parallel(leap, rotateBy(1.1, 540), sequence(moveBy(0.7, 60, 0), fadeOut(0.4))));
  }
}
