// The big piranha in the sea. It speaks in a speech bubble.

import { BUTTONS_REACH } from '#core/fish/openField';
import { isOwn } from '#core/player/GameUtil';
import { fireStops } from '#core/popups/fireStops';
import type { FishStateItem } from '#core/proto/schema';
import type { Key, Track } from '#engine/clips';
import { backOut, sineIn, sineInOut, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { clamp, type Point } from '#engine/geometry';
import { delay, fadeIn, moveTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { glow, livingIn } from '#ui';
import { shower } from '#ui/table';
import { CENTRE } from '../../effects/heights';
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
const HEAD = { ahead: 80, above: 132 };
/** How fast the bubble follows the head when the piranha turns round: such a part of the way in a second. */
const FOLLOWS = 8;

/** Seconds after which he speaks: his name, which stands there, has gone by then. */
const NAME_GOES = 0.15;

/** Where he ends whom the player has caught: his sum takes him from there. */
const ENDS: Readonly<Point> = { x: CENTRE.x, y: 384 };
/** Seconds from the catch until he shoots off there, and until he is there. */
const SHOOTS_OFF = 0.35;
const ARRIVES = 1.6;
/** Seconds after which he goes if no sum has come. */
const WAITS = 8;

/** Seconds in which it shoots up out of the deep: its name appears at the same time. */
const SHOOTS_UP = 0.4;

/** So many coins a second pour out of him for every time that his sum is ten times as large as this one. */
const COINS = { rate: 26, from: 1000 };

type Flight = Pick<Track, 'y' | 'scale'>;

/** How large he is then. */
const SWELLS = 1.2;

/** Up and down, like a balloon without a knot. He stays large and whole, and reels until his sum takes him. */
const LOOPS: Flight = {
  y: [
    [SHOOTS_OFF, 0],
    [0.7, 0],
    [1.1, 40],
    [1.35, 20],
    [ARRIVES, 0],
  ],
  scale: [
    [0, 1],
    [SHOOTS_OFF, SWELLS, backOut],
    [ARRIVES, 1],
    [WAITS - 0.2, 1],
    [WAITS, 0, sineIn],
  ],
};

/** On the spot, beside the badge of the neighbour who has caught him: the sea belongs to those who go on playing. */
const BESIDE_BADGE: Flight = {
  y: [
    [0.55, 0],
    [0.8, 20],
    [1.2, -10],
    [1.7, 20],
  ],
  scale: [
    [0, 1],
    [0.5, 1.1, backOut],
    [0.75, 0.8, sineOut], // upright, he is higher than the room beside the badge
    [1.6, 0.8],
    [1.75, 0.95, sineOut],
    [1.9, 0, sineIn],
  ],
};

/** How he reels in the end. */
const REELS = Array.from({ length: (WAITS - ARRIVES) / 0.4 }, (_, i): Key => [ARRIVES + i * 0.4, i % 2 ? -728 : -712]);

/** The piranha swells, and flies around while the gold that it has eaten pours out: `coins` a second. */
const deflating = (flight: Flight, burst: NonNullable<Finale['bursts']>[number], coins = 0): Finale => ({
  body: {
    ...flight,
    angle: [
      [0, 0],
      [0.15, 10],
      [0.3, -10],
      [0.55, 0],
      [0.8, -120],
      [1.1, -350],
      [1.35, -560],
      ...REELS.filter(([time]) => time <= flight.scale!.at(-1)![0]),
    ],
  },
  behind: () => [
    glow(260, '255,206,90', 1),
    ...(coins ? [new Node().add(shower({ what: 'coins', rate: coins, fountain: true, size: [0.4, 0.8] }))] : []),
  ],
  bursts: [burst],
});

export class BossPiranha extends Fish {
  readonly popupNode!: Node;
  readonly popupLabel!: Label;
  override reaches = SWELLS;
  private isOnStage = false;
  /** Seconds since it has come up. */
  private up = 0;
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
    bigOne.body = this.node;
    if (this.isComingUp) this.node.addComponent(new Hunt(this));
    bus.on('PiranhaPopup', this.speak, this);
    bus.on('hidePiranhaPopup', this.hush, this);
  }

  override update() {
    this.takeStage();
  }

  /** After the piranha has swum on: on a slow device, that is a long way. */
  override lateUpdate(dt: number) {
    if (this.isOnStage) this.shootUp(dt);
    if (this.popupNode.active) this.holdBubble(FOLLOWS * dt);
  }

  /** It doesn't grow out of the haze like others: whoever reads its name sees it. */
  private shootUp(dt: number) {
    this.up += dt;
    const part = Math.min(1, this.up / SHOOTS_UP);
    this.node.place({ opacity: 255 * part, scale: backOut(part) });
  }

  /**
   * Moves the speech bubble such a part of the way to the head, which has changed sides if the piranha has turned round. It hangs beside him
   * in the sea: his kids swim in front of him, but not of what he says.
   */
  private holdBubble(part: number) {
    const { x, y, parent } = this.node;
    if (parent && this.popupNode.parent !== parent) parent.put(this.popupNode);
    const head = looksRight(this) ? HEAD.ahead : -HEAD.ahead;
    this.bubbleAt += (head - this.bubbleAt) * Math.min(1, part);
    const edge = BUTTONS_REACH + this.popupNode.width / 2;
    this.popupNode.at(clamp(x + this.bubbleAt, edge, WIDTH - edge), y + HEAD.above);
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
    this.popupNode.stop();
    this.popupNode.opacity = 255;
    bus.emit('titleComes', this.popupNode); // his name has been read
    this.popupNode.place({ opacity: 0 }).run(sequence(delay(NAME_GOES), fadeIn(0.1)));
    this.unschedule(this.hush);
    this.scheduleOnce(this.hush, seconds);
  }

  private readonly hush = () => {
    this.popupNode.active = false;
    this.node.adopt(this.popupNode);
  };

  override onDestroy() {
    this.popupNode.destroy();
    super.onDestroy();
  }

  override die(state?: FishStateItem) {
    bus.emit('hidePiranhaPopup');
    if (isOwn(this.caughtBy)) {
      this.node.run(sequence(delay(SHOOTS_OFF), moveTo(ARRIVES - SHOOTS_OFF, ENDS.x, ENDS.y, sineInOut)));
      const coins = COINS.rate * Math.log10(Math.max(1, (state?.fishScore ?? 0) / COINS.from));
      return perform(this, deflating(LOOPS, [0.52, 170, 'gold'], coins));
    }
    perform(this, deflating(BESIDE_BADGE, [1.7, 70, 'gold'])); // his coins fly to the seat that has caught him
  }
}
