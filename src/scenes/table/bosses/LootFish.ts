// Fish that carry coins: now and then one falls out, so that players notice them, and several fall with each hit.
import { isOwn } from '#core/player/GameUtil';
import { quadOut, sineIn } from '#engine/ease';
import { delay, fadeOut, leave, moveBy, parallel, rotateBy, sequence } from '#engine/motion';
import { platform } from '#engine/platform';
import { fountain, moneyPiece } from '../effects/winnings';
import { Fish } from '../sea/Fish';
import { FishTrack } from '../sea/FishTrack';
import { burstOn } from '../sea/fireworks';

/** Coins that fall at a hit. */
const HIT_COSTS = 4;
/** Least milliseconds between two hits that make coins fall. */
const LOSES_EVERY = 700;
/** Seconds between two coins that fall without a hit. */
const SLIPS_EVERY = 0.8;
/** Coins that fly out when the sack bursts. */
const SACK_HOLDS = 26;

export abstract class LootFish extends Fish {
  /** Place of the sack while the fish swims to the left. */
  protected abstract readonly sack: readonly [x: number, y: number];
  private lostAt = Number.NEGATIVE_INFINITY;

  override subStart() {
    this.schedule(this.slip, SLIPS_EVERY);
  }

  private readonly slip = () => {
    if (!this.node.get(FishTrack)?.isPaused()) this.loseCoin(1); // not while the fish is dying or frozen
  };

  override beAttack(isOwn: boolean) {
    super.beAttack(isOwn);
    const now = platform.ticks();
    if (this.isDie || now - this.lostAt < LOSES_EVERY) return;
    this.lostAt = now;
    for (let i = 0; i < HIT_COSTS; i++) this.loseCoin(i);
  }

  /** The explosion is behind the fish, at its sack. */
  override playFishExplode() {
    const [x, y] = this.sack;
    burstOn(this, { x: x * Math.sign(this.fishNode.scaleX), y, radius: 80, isBehind: true });
  }

  /**
   * The sack bursts, and its coins fly out. Of a neighbour's, a few fall as at a hit: his gold flies to his cannon, and what rained on the
   * player's own seat would pass for a win of his.
   */
  protected spill() {
    const { node, sack } = this;
    if (!isOwn(this.caughtBy)) {
      for (let i = 0; i < HIT_COSTS; i++) this.loseCoin(i);
      return;
    }
    const coins = fountain(0, [0.4, 0.7]);
    node.parent!.put(coins.node).at(node.x, node.y + sack[1], { z: node.zIndex - 1 });
    coins.burst(SACK_HOLDS);
    coins.node.run(sequence(delay(2.5), leave()));
  }

  /** They fall behind it, the later ones of a hit further away. */
  private loseCoin(i: number) {
    const { node, fishNode, sack } = this;
    const side = Math.sign(fishNode.scaleX);
    const coin = moneyPiece(26 + 4 * (i % 3)).at(node.x + sack[0] * side, node.y + sack[1], { z: node.zIndex });
    const aside = side * (20 + 34 * i);
    const falls = sequence(moveBy(0.22, aside * 0.4, 46 + 12 * (i % 2), quadOut), moveBy(0.6, aside, -210, sineIn));
    node.parent!.put(coin);
    coin.run(sequence(parallel(falls, rotateBy(0.82, 400), sequence(delay(0.6), fadeOut(0.22))), leave()));
  }
}
