// The button of a district, with its flag, which tells how full it is.
import type { Button } from '#engine/button';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

export class DistrictItem extends Component {
  readonly districtFlag!: Sprite;
  /** Its number, in each of the two looks. */
  readonly districtNumB!: Label;
  readonly districtNumR!: Label;
  readonly districtBtn!: Button;
  /** The looks of the button: chosen, and not chosen. */
  readonly redNode!: Node;
  readonly blueNode!: Node;

  set chosen(chosen: boolean) {
    this.redNode.active = chosen;
    this.blueNode.active = !chosen;
    this.districtBtn.interactable = !chosen;
  }
}
