// The big piranha in the sea. It speaks in a speech bubble.
import { fireStops } from '#core/popups/fireStops';
import { backOut, sineIn, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { clamp } from '#engine/geometry';
import { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { glow, livingIn } from '#ui';
import { shower } from '#ui/table';
import { leftOf } from '../../sea/arrivals';
import { Fish } from '../../sea/Fish';
import { FishTrack } from '../../sea/FishTrack';
import { type Finale, perform } from '../../sea/finales';
import { burstOn, lightBehind } from '../../sea/fireworks';
import { Spotlight } from '../../sea/Spotlight';
import { Hunt } from './Hunt';
import { FEARED } from './PiranhaCountDown';
import { bigOne } from './seats';

declare module '#engine/events' {
  interface Payloads {
    hidePiranhaPopup: [];
  }
}

/** How far above or below the piranha its speech bubble is. */
const BUBBLE_AWAY = 162;
/** Where the middle of the bubble may be: clear of the buttons at the sides, and of the cannons and bars at the upper edge. */
const BUBBLE_AREA = { left: 275, right: 865, top: 490 };

/** The piranha swells, and flies around like a balloon without air while the gold that it has eaten pours out. */
const DEFLATING: Finale = {
  body: {
    scale: [
      [0, 1],
      [0.5, 1.4, backOut],
      [0.6, 1.25],
      [1.9, 0.12, sineIn],
    ],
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
};

export class BossPiranha extends Fish {
  readonly popupNode!: Node;
  readonly popupLabel!: Label;
  private isOnStage = false;

  override makesEntrance() {
    return true;
  }

  override subStart() {
    if (leftOf(this.fishData) > FEARED) this.node.addComponent(new Hunt(this));
    bus.on('PiranhaPopup', this.speak, this);
    bus.on('hidePiranhaPopup', this.hush, this);
  }

  /** Keeps the speech bubble readable: near the surface, it is below the piranha. */
  override update() {
    this.takeStage();
    if (!this.popupNode.active) return;
    const { x, y } = this.node;
    const { left, right, top } = BUBBLE_AREA;
    const isBelow = y + BUBBLE_AWAY > top;
    this.popupNode.at(clamp(x, left, right) - x, isBelow ? -BUBBLE_AWAY : BUBBLE_AWAY);
  }

  /** Gives the piranha the stage until it has bragged. Meanwhile, the players can't fire. */
  private takeStage() {
    const isFeared = !this.isDie && leftOf(this.fishData) > FEARED;
    if (isFeared === this.isOnStage || !this.node.get(FishTrack)?.isAct) return;
    this.isOnStage = isFeared;
    if (isFeared) return this.comeUp();
    fireStops.release(this);
    if (!this.isDie) Spotlight.instance?.leave(this.node);
  }

  /** It shoots up in a whirl of green light. */
  private comeUp() {
    fireStops.hold(this, true);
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
    this.unschedule(this.hush);
    this.scheduleOnce(this.hush, seconds);
  }

  private readonly hush = () => {
    this.popupNode.active = false;
  };

  override die() {
    bus.emit('hidePiranhaPopup');
    perform(this, DEFLATING);
  }
}
