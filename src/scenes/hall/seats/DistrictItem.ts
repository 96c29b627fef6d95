// A district of a room: its flag, and whether it is the chosen one.
import type { Button } from '../../../engine/button';
import { Component } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Sprite } from '../../../engine/sprite';
import type { Label } from '../../../engine/text/label';

export class DistrictItem extends Component {
  readonly districtFlag!: Sprite;
  readonly districtLabel!: Label;
  /** How full it is. */
  readonly crowdLabel!: Label;
  readonly districtBtn!: Button;
  /** How it looks when it is chosen, and when it is not. */
  readonly redNode!: Node;
  readonly blueNode!: Node;

  set chosen(chosen: boolean) {
    this.redNode.active = chosen;
    this.blueNode.active = !chosen;
    this.districtBtn.interactable = !chosen;
  }
}
