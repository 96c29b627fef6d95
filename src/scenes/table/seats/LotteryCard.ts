// A card that another player has drawn from the prize pool.
import { Component } from '#engine/component';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

export class LotteryCard extends Component {
  readonly icon!: Sprite;
  readonly num!: Label;
  readonly itemName!: Label;
}
