// A cell of the mall: what is sold, what comes on top, and the price. A tap anywhere buys.
import { Component } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';

export class MallGood extends Component {
  /** Takes the picture of the goods. */
  readonly goodSprite!: Node;
  readonly label_name!: Label;
  readonly label_cost!: Label;
  /** The frame for the player's picture that comes with it, and how long it lasts. */
  readonly headIconFrame!: Node;
  readonly label_duration!: Label;
  readonly tag_double!: Node;
  readonly tag_present!: Node;
  readonly label_present!: Label;
  onBuy?: () => void;
}
