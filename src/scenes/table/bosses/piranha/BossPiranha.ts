// The big piranha in the sea. It speaks in a speech bubble.
import { BUTTONS_REACH } from '#core/fish/openField';
import { fireStops } from '#core/popups/fireStops';
import type { Track } from '#engine/clips';
import { backOut, sineIn, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { clamp } from '#engine/geometry';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { glow, livingIn } from '#ui';
import { shower } from '#ui/table';
import { badgeAt } from '../../effects/badges';
import { CENTRE } from '../../effects/heights';
import { isOwn } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { FishTrack } from '../../sea/FishTrack';
import { type Finale, perform } from '../../sea/finales';
import { burstOn, lightBehind, looksRight } from '../../sea/fireworks';
import { Spotlight } from '../../sea/Spotlight';
import { Hunt, huntLeft } from './Hunt';
import { bigOne } from './seats';

declare module '#engine/events' {
  interface Payloads {
    hidePiranhaPopup: [];
  }
}

/** The upper rim of its head, from its middle: there it speaks. */
const HEAD = { ahead: 80, above: 118 };
/** How fast the bubble follows the head when the piranha turns round: such a part of the way in a second. */
const FOLLOWS = 8;

/** Over the whole sea, like a balloon without air. */
const FAR: Flight = {
  x: [
    [0.55, 0],
    [0.8, 210, sineOut],
    [1.05, 60],
    [1.3, -170],
    [1.6, 40],
    [1.9, 120],
  ],
  y: [
    [0.55, 0],
    [0.8, 60],
    [1.05, 190],
    [1.3, 90],
    [1.6, -60],
    [1.9, 40],
  ],
};

/** Only away from the badge of the neighbour who has caught it. `up`: 1 or -1. */
const aside = (up: number): Flight => ({
  x: [
    [0.55, 0],
    [0.8, 120, sineOut],
    [1.2, 60],
    [1.9, 150],
  ],
  y: [
    [0.55, 0],
    [0.8, up * 40],
    [1.2, up * 130],
    [1.9, up * 90],
  ],
});

type Flight = Pick<Track, 'x' | 'y'>;

/** The piranha swells, and flies around while the gold that it has eaten pours out. */
const deflating = (flight: Flight, swells: number): Finale => ({
  body: {
    scale: [
      [0, 1],
      [0.5, swells, backOut],
      [0.6, 0.9 * swells],
      [1.9, 0.12, sineIn],
    ],
    ...flight,
    angle: [
      [0, 0],
      [0.15, 10],
      [0.3, -10],
      [0.55, 0],
      [0.8, -60],
      [1.05, -190],
      [1.3, -330],
      [1.6, -520],
      [1.9, -760],
    ],
  },
  behind: () => [
    glow(260, '255,206,90', 1),
    new Node().add(shower({ what: 'coins', rate: 80, fountain: true, size: [0.4, 0.8] })),
  ],
  bursts: [[0.52, 170, 'gold']],
});

export class BossPiranha extends Fish {
  readonly popupNode!: Node;
  readonly popupLabel!: Label;
  private isOnStage = false;
  /** From its middle to its speech bubble. */
  private bubbleAt = 0;

  override makesEntrance() {
    return true;
  }

  /** Whether it still shows itself. Nobody should catch what he hasn't seen yet. */
  private get isComingUp() {
    return huntLeft(this.fishData) > 0;
  }

  /** Shots that were on their way pass through it, too. */
  override checkAttack() {
    return !this.isComingUp && super.checkAttack();
  }

  override subStart() {
    if (this.isComingUp) this.node.addComponent(new Hunt(this));
    bus.on('PiranhaPopup', this.speak, this);
    bus.on('hidePiranhaPopup', this.hush, this);
  }

  override update(dt: number) {
    this.takeStage();
    if (this.popupNode.active) this.holdBubble(FOLLOWS * dt);
  }

  /** Moves the speech bubble such a part of the way to the head, which has changed sides if the piranha has turned round. */
  private holdBubble(part: number) {
    const { x } = this.node;
    const head = looksRight(this) ? HEAD.ahead : -HEAD.ahead;
    this.bubbleAt += (head - this.bubbleAt) * Math.min(1, part);
    const edge = BUTTONS_REACH + this.popupNode.width / 2;
    this.popupNode.at(clamp(x + this.bubbleAt, edge, WIDTH - edge) - x, HEAD.above);
  }

  /** Gives the piranha the stage until it has bragged. Meanwhile, the players can't fire. */
  private takeStage() {
    const isFeared = !this.isDie && this.isComingUp;
    if (isFeared === this.isOnStage || !this.node.get(FishTrack)?.isAct) return;
    this.isOnStage = isFeared;
    if (isFeared) return this.comeUp();
    fireStops.release(this);
    if (!this.isDie) Spotlight.instance?.leave(this.node);
  }

  /** It shoots up in a whirl of green light. */
  private comeUp() {
    fireStops.hold(this, { secondsLeft: () => huntLeft(this.fishData) });
    Spotlight.instance?.enter(this.node);
    if (!bigOne.isAnnounced) bus.emit('bannerMissed', this.getFishId());
    bigOne.isAnnounced = false; // for the next one
    lightBehind(this, 420, 3, 'green');
    burstOn(this, { radius: 220, kind: 'water', isBehind: true });
    livingIn(this.fishNode, (it) => it.triumph?.(1.5));
  }

  private speak(words: string, seconds: number) {
    if (this.isDie) return;
    this.popupLabel.text = words;
    this.popupNode.active = true;
    this.holdBubble(1);
    this.unschedule(this.hush);
    this.scheduleOnce(this.hush, seconds);
  }

  private readonly hush = () => {
    this.popupNode.active = false;
  };

  override die() {
    bus.emit('hidePiranhaPopup');
    if (isOwn(this.caughtBy)) return perform(this, deflating(FAR, 1.4));
    const isBadgeAbove = badgeAt(this.caughtBy).y > CENTRE.y;
    perform(this, deflating(aside(isBadgeAbove ? -1 : 1), 1.1));
  }
}
