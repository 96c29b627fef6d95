// The place of a view from the moment it is asked for. Closing the view before it has come cancels it.
import { Component } from '../engine/component';
import { bus } from '../engine/events';

export class BgLayerClose extends Component {
  constructor(
    readonly preName: string,
    private readonly onGone?: () => void,
  ) {
    super();
  }

  override onLoad() {
    bus.once(this.preName, this.cancel, this);
  }

  override onDestroy() {
    this.onGone?.();
  }

  private cancel() {
    if (!this.node.children.length) this.node.destroy();
  }
}
