// A card of the prize pool, as the others at the table see it.
import { Component } from '../../../engine/component';
import type { Sprite } from '../../../engine/sprite';
import type { Label } from '../../../engine/text/label';

export class LotteryCard extends Component {
  readonly icon!: Sprite;
  readonly num!: Label;
  readonly itemName!: Label;
}
