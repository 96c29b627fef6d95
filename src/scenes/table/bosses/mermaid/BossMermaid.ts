// The mermaid in the sea. Shells protect her; each layer of the shield that breaks takes one shell away.

import type { ClientFish } from '../../../../core/fish/FishDataTransfer';
import { AudioManager } from '../../../../core/sound/AudioManager';
import { cubicOut } from '../../../../engine/ease';
import { fadeOut, parallel, scaleTo } from '../../../../engine/motion';
import type { Node } from '../../../../engine/node';
import type { Label } from '../../../../engine/text/label';
import { bubbleStream, swell } from '../../../../ui';
import { putBehind } from '../../sea/fireworks';
import { ClassicBoss } from '../ClassicBoss';

/** What a layer pays, as a multiple of the shot. */
const LAYER = 20;

export class BossMermaid extends ClassicBoss {
  /** From the layer that breaks last to the one that breaks first. */
  readonly shields!: readonly Node[];
  readonly shieldIconNode!: Node;
  readonly shieldLabel!: Label;
  /** Flies apart when a layer breaks. */
  readonly brokenNode!: Node;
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

  override loseLayer(left: number) {
    super.loseLayer(left);
    this.setCurrentShield(left);
    const { brokenNode, shieldIconNode } = this;
    brokenNode.stop();
    brokenNode.place({ opacity: 255, scale: 1 }).run(parallel(scaleTo(0.45, 1.5, 1.5, cubicOut), fadeOut(0.45)));
    shieldIconNode.run(swell(1.3));
  }

  private setCurrentShield(left: number) {
    this.shields.forEach((layer, i) => void (layer.active = i < left));
    this.shieldIconNode.active = left > 0;
    this.shieldLabel.text = LAYER * left;
  }
}
