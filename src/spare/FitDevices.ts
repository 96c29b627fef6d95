// Keeps a node as wide as the window shows the game: wide phones show more than the field at both sides.
// Spare: nothing in the game uses it at present.
import { Component } from '../engine/component';
import { bus } from '../engine/events';
import { RESIZE, stage } from '../engine/stage';

export class FitDevices extends Component {
  override onLoad() {
    bus.on(RESIZE, this.resize, this);
    this.resize();
  }

  resize() {
    this.node.width = stage.visibleWidth;
  }
}
