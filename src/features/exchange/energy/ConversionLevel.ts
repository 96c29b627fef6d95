// One warhead with its price in magic stones, written in the direction of the exchange.
import { cutWan } from '#core/base/amounts';
import { PackManager } from '#core/items/PackManager';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

/** A row of the table "bomb". */
export interface BombRow {
  /** The id of the warhead. */
  readonly id: number;
  /** One of `EXCHANGED`; 0 for a warhead that is not exchanged. */
  readonly isExchange: number;
  /** How many magic stones it is worth. */
  readonly proportion: number;
}

interface Rate {
  readonly node: Node;
  readonly bombIcon: Sprite;
  readonly label_count: Label;
}

export class ConversionLevel extends Component {
  readonly bombToEssence!: Rate;
  readonly essenceToBomb!: Rate;

  show({ id, proportion }: BombRow, toStones: boolean) {
    this.bombToEssence.node.active = toStones;
    this.essenceToBomb.node.active = !toStones;
    for (const rate of [this.bombToEssence, this.essenceToBomb]) {
      rate.bombIcon.picture = PackManager.loadPropSpriteFrame(id);
      rate.label_count.text = cutWan(proportion);
    }
    return this;
  }
}
