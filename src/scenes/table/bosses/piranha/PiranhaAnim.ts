// A small piranha snaps at the gold of its seat, again and again. Each client reports the bites at its own seat, and
// the server decides whether one takes gold.

import { LOOKS } from '#core/fish/looks';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { Component } from '#engine/component';
import { type Ease, sineIn, sineInOut, sineOut } from '#engine/ease';
import { DEGREE, lerp } from '#engine/geometry';
import { call, during, parallel, sequence } from '#engine/motion';
import type { Fish } from '../../sea/Fish';
import { burstOn } from '../../sea/fireworks';
import { COIN_HOPS, COIN_SWIMS } from './PiranhaGold';
import { sizeAt, toCannon } from './seats';
import { goldenPiranha } from './species';

/** Seconds between two bites. */
const BITES_EVERY = { usual: 7, golden: 17 };
/** Seconds until the first bite of one that has no gold yet. */
const FIRST_BITE = 2;
/** Which part of its way to the cannon the piranha draws back before a bite, and for how many seconds: all see what is coming. */
const DRAWS_BACK = { part: 0.4, seconds: 0.4 };
/** How far from the cannon its jaws meet it, and the seconds until they do. */
const SNAPS = { before: 122, seconds: 0.14 };
/** How many times as large it is meanwhile at the player's own seat: the eye finds it among all others. */
const SWELLS = 1.45;
/** How it tugs at the cannon: for how many seconds if it gets nothing, how often in a second, and which part of its way. */
const TUGS = { seconds: 0.5, rate: 6, part: 0.2 };
/** Seconds in which it swims back to its place. */
const SWIMS_BACK = 0.6;
/** The part of its width that its body has, without its fins. */
const BODY = 0.8;
/** How far its jaws are from its middle, and the radius of the splash around them. */
const JAWS = { ahead: 40, splash: 46 };

export class PiranhaAnim extends Component {
  /** How much it thinks of biting: at 0 it is at rest, at 1 it is at the cannon. */
  greed = 0;
  /** How far it is on its way: at 0 at its place, at 1 at the cannon. */
  private leap = 0;

  constructor(private readonly fish: Fish) {
    super();
  }

  private get isGolden() {
    return this.fish.fishData.iFishType === goldenPiranha.type;
  }

  /** One that has just got gold is still at the cannon, from its first frame on. */
  override onLoad() {
    if (this.isGolden) this.leap = this.greed = 1;
  }

  override start() {
    if (this.isGolden) {
      this.swimOff();
      return this.schedule(this.bite, BITES_EVERY.golden);
    }
    this.schedule(this.bite, BITES_EVERY.usual, undefined, FIRST_BITE);
  }

  /** It dies, or will in a moment, since the big one has been caught. */
  private get isDoomed() {
    return this.fish.isDie || this.fish.isBigPiranhaDie;
  }

  private readonly bite = () => {
    if (this.isDoomed) return;
    this.node.run(
      sequence(
        parallel(this.leapTo(DRAWS_BACK.seconds, -DRAWS_BACK.part, sineOut), this.grow(DRAWS_BACK.seconds, 1)),
        this.leapTo(SNAPS.seconds, 1, sineIn),
        call(() => this.animEnd()),
        this.tug(TUGS.seconds),
        this.swimBack(SWIMS_BACK),
      ),
    );
  };

  /** It has just got gold: it tears that out of the cannon, and swims to its place together with the coin. */
  private swimOff() {
    this.node.run(sequence(this.tug(COIN_HOPS), this.swimBack(COIN_SWIMS)));
  }

  private swimBack(seconds: number) {
    return parallel(this.leapTo(seconds, 0, sineInOut), this.grow(seconds, 0));
  }

  /** How many times as large as usual it is. */
  get size() {
    const swells = this.fish.stepsBack() ? 1 : SWELLS;
    return sizeAt(this.fish.fishData.position) * lerp(1, swells, this.greed);
  }

  private grow(seconds: number, to: number) {
    return during(seconds, () => {
      const from = this.greed;
      return (part) => {
        this.greed = lerp(from, to, part);
      };
    });
  }

  private leapTo(seconds: number, to: number, ease: Ease) {
    const begin = () => {
      const from = this.leap;
      return (part: number) => {
        this.leap = lerp(from, to, part);
      };
    };
    return during(seconds, begin, ease);
  }

  private tug(seconds: number) {
    return during(seconds, () => (part) => {
      this.leap = 1 - Math.abs(Math.sin(part * seconds * TUGS.rate * Math.PI)) * TUGS.part;
    });
  }

  /** Where it is now, from its place. `further`: so much closer to the cannon. */
  placeNow(further = 0) {
    return this.placeAt(this.leap, further);
  }

  private placeAt(leap: number, further = 0) {
    const { angle, length } = toCannon(this.fish);
    const distance = leap * (length - SNAPS.before) + further;
    return [distance * Math.cos(angle * DEGREE), distance * Math.sin(angle * DEGREE)] as const;
  }

  /** What it covers from where it draws back to the cannon: the middle and the size of that. */
  wayOfBite() {
    const [[x, y], [toX, toY]] = [this.placeAt(-DRAWS_BACK.part), this.placeAt(1)];
    const body = LOOKS[this.fish.fishData.iFishType]!.size * SWELLS * BODY;
    return {
      x: (x + toX) / 2,
      y: (y + toY) / 2,
      width: Math.abs(toX - x) + body,
      height: Math.abs(toY - y) + body,
    };
  }

  animEnd() {
    if (this.isDoomed || this.fish.stepsBack()) return;
    const [x, y] = this.placeNow(JAWS.ahead);
    burstOn(this.fish, { x, y, radius: JAWS.splash, kind: 'water' });
    const { iMainID: fishId } = this.fish.fishData;
    tell(ClientCmd.FISH_ATTACK_PLAYER, { fishId, userId: GameUtil.instance.userInfo.userId });
    AudioManager.instance.playEffect(AudioManager.PIRANHA_BITE_GOLD);
  }
}
