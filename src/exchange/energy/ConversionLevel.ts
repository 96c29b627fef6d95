// What one warhead is worth, written in the direction of the exchange.
import { cutWan } from '../../base/amounts';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Sprite } from '../../engine/sprite';
import type { Label } from '../../engine/text/label';
import { PackManger } from '../../items/PackManger';

/** A row of the table "bomb". */
export interface BombRow {
  /** The warhead. */
  readonly id: number;
  /** 1: both ways; 2: only to magic stones; anything else: not at all. */
  readonly isExchange: number;
  /** Magic stones for one. */
  readonly proportion: number;
}

interface Rate {
  readonly node: Node;
  readonly bombIcon: Sprite;
  readonly label_count: Label;
}

export class ConversionLevel extends Component {
  readonly bombToMj!: Rate;
  readonly mjToBomb!: Rate;

  show({ id, proportion }: BombRow, toStones: boolean) {
    for (const rate of [this.bombToMj, this.mjToBomb]) {
      rate.node.active = toStones === (rate === this.bombToMj);
      rate.bombIcon.picture = PackManger.loadPropSpriteFrame(id);
      rate.label_count.text = cutWan(proportion);
    }
    return this;
  }
}
