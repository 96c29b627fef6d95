// The mermaid in the sea. Shells protect her; each layer of the shield that breaks takes one shell away.

import type { ClientFish } from '#core/fish/FishDataTransfer';
import { AudioManager } from '#core/sound/AudioManager';
import { cubicOut } from '#engine/ease';
import { call, fadeOut, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { HEIGHT } from '#engine/stage';
import { bubbleStream } from '#ui';
import { heightOfBars } from '../../effects/BossCountDownBar';
import { CENTRE } from '../../effects/heights';
import { isBehindPanel } from '../../effects/places';
import { FishTrack } from '../../sea/FishTrack';
import { burstOn, putBehind } from '../../sea/fireworks';
import { ClassicBoss } from '../ClassicBoss';

/** Seconds from her catch until she has turned into foam, and her game begins. */
export const DIES = 2;
/** How far below her bar the middle of the sign is. */
const SIGN_BELOW = 26;
/** Seconds in which a broken layer flies off. */
const FLIES_OFF = 0.9;

export class BossMermaid extends ClassicBoss {
  /** From the layer that breaks last to the one that breaks first. */
  readonly shields!: readonly Node[];
  /** The bubble, behind her. */
  readonly bubbleNode!: Node;
  /** Says what a broken shell pays. */
  readonly shieldIconNode!: Node;
  /** Flies apart when a layer breaks. */
  readonly brokenNode!: Node;
  /** No shell is broken yet. */
  private isWhole = false;
  protected override readonly comingSound = AudioManager.mermaid_appears;
  protected override readonly cries = [AudioManager.mermaid_hit_0, AudioManager.mermaid_hit_1];

  override initParams(fish: ClientFish) {
    super.initParams(fish);
    this.setCurrentShield(fish.curShield);
  }

  override die() {
    putBehind(
      this,
      [-90, 0, 90].map((x) => bubbleStream().at(x, -40, { scale: 2 })),
    );
    super.die();
  }

  override loseLayer(left: number, chairId: number) {
    super.loseLayer(left, chairId);
    this.isWhole = false;
    const { brokenNode, shields } = this;
    for (const layer of shields.slice(left)) if (layer.active) flyOff(layer);
    this.bubbleNode.active = left > 0;
    burstOn(this, { radius: 250, kind: 'water', isBehind: true });
    brokenNode.stop();
    brokenNode.place({ opacity: 255, scale: 1 }).run(parallel(scaleTo(0.45, 1.5, 1.5, cubicOut), fadeOut(0.45)));
  }

  /** What to do is said below her bar, wherever she swims: once she has come down from above her name, until the first shell is broken. */
  override lateUpdate() {
    super.lateUpdate();
    const { shieldIconNode: sign, node } = this;
    const { x, y } = node.toLocal({ x: CENTRE.x, y: HEIGHT - heightOfBars() - SIGN_BELOW });
    sign.at(x, y);
    sign.active = this.isWhole && this.checkAttack() && !node.get(FishTrack)!.rise && !isBehindPanel(sign);
  }

  private setCurrentShield(left: number) {
    this.isWhole = left === this.shields.length;
    this.shields.forEach((layer, i) => void (layer.active = i < left));
    this.bubbleNode.active = left > 0;
  }
}

/** The ring of a broken layer spreads, and takes its shell along. */
function flyOff(layer: Node) {
  const gone = call(() => (layer.active = false));
  layer.run(sequence(parallel(scaleTo(FLIES_OFF, 2, 2, cubicOut), fadeOut(FLIES_OFF)), gone));
}
