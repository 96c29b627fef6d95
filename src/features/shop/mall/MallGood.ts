// A cell of the mall with its goods, what comes on top for nothing, and the price. A tap anywhere buys them.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';

export class MallGood extends Component {
  /** The place for the picture of the goods. */
  readonly goodSprite!: Node;
  readonly label_name!: Label;
  readonly label_cost!: Label;
  /** The golden frame for the player's picture that comes with the goods, and how long it lasts. */
  readonly headIconFrame!: Node;
  readonly label_duration!: Label;
  readonly tag_double!: Node;
  readonly tag_present!: Node;
  readonly label_present!: Label;
  onBuy?: () => void;
}
