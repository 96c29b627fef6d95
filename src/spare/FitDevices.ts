// Keeps a node as wide as the visible part of the game. On wide phones, that is more than the field.
// Spare: nothing in the game uses it at present.
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { RESIZE, stage } from '#engine/stage';

export class FitDevices extends Component {
  override onLoad() {
    bus.on(RESIZE, this.resize, this);
    this.resize();
  }

  resize() {
    this.node.width = stage.visibleWidth;
  }
}
