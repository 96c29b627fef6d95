// Fills the track of a slider up to its handle. Spare: only the older settings page has sliders.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { Slider } from '#engine/slider';

export class SliderHelper extends Component {
  readonly bgSprite!: Node;

  bgWidthRefresh() {
    this.bgSprite.width = this.node.get(Slider)!.progress * this.node.width;
  }
}
