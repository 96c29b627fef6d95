// The mermaid in the sea. Shells protect her until the last layer of her shield has broken; a sign tells what is left.

import type { ClientFish } from '#core/fish/FishDataTransfer';
import { AudioManager } from '#core/sound/AudioManager';
import { cubicOut } from '#engine/ease';
import { bus } from '#engine/events';
import { call, fadeOut, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { bubbleStream, swell } from '#ui';
import { burstOn, putBehind } from '../../sea/fireworks';
import { ClassicBoss } from '../ClassicBoss';
import { species } from './species';

/** Seconds in which the broken shield flies off. */
const FLIES_OFF = 0.9;
/** Her tint when the player's own shot has hit her. */
const HIT_TINT = 0xffc896;

export class BossMermaid extends ClassicBoss {
  protected override readonly coming = 'game/mermaid/mermaid_appear/mermaid_appear';
  readonly shields!: readonly Node[];
  /** The bubble, behind her. */
  readonly bubbleNode!: Node;
  readonly shieldIconNode!: Node;
  readonly shieldLabel!: Label;
  /** Flies apart when a layer breaks. */
  readonly brokenNode!: Node;

  override initParams(fish: ClientFish) {
    super.initParams(fish);
    this.setCurrentShield(fish.curShield);
  }

  override subStart() {
    super.subStart();
    AudioManager.instance.playEffect(AudioManager.mermaid_appears);
    bus.on(`beAttack${this.getFishId()}`, () => this.tint(HIT_TINT), this);
  }

  override die() {
    putBehind(
      this,
      [-90, 0, 90].map((x) => bubbleStream().at(x, -40, { scale: 2 })),
    );
    super.die();
  }

  override leave() {
    for (const sound of [AudioManager.mermaid_leaves, AudioManager.mermaid_chat_leaves]) {
      AudioManager.instance.playEffect(sound);
    }
    super.leave();
  }

  override loseLayer(left: number) {
    super.loseLayer(left);
    const { brokenNode, shields, shieldIconNode } = this;
    if (!left) shields.forEach(flyOff);
    this.tellShield(left);
    burstOn(this, { radius: 250, kind: 'water', isBehind: true });
    brokenNode.stop();
    brokenNode.place({ opacity: 255, scale: 1 }).run(parallel(scaleTo(0.45, 1.5, 1.5, cubicOut), fadeOut(0.45)));
    shieldIconNode.run(swell(1.5));
  }

  private setCurrentShield(left: number) {
    for (const layer of this.shields) layer.active = left > 0;
    this.tellShield(left);
  }

  private tellShield(left: number) {
    this.bubbleNode.active = left > 0;
    this.shieldIconNode.active = left > 0;
    this.shieldLabel.text = species.shield.pays[0] * left;
  }
}

/** The ring of a layer spreads, and takes its shell along. */
function flyOff(layer: Node) {
  const gone = call(() => (layer.active = false));
  layer.run(sequence(parallel(scaleTo(FLIES_OFF, 2, 2, cubicOut), fadeOut(FLIES_OFF)), gone));
}
