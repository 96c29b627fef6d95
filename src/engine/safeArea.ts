// As large as the window, less what a notch or round corners take at either side: what is pinned to its edges can be seen.
import { Component } from './component';
import { bus } from './events';
import { RESIZE, stage } from './stage';

export class SafeArea extends Component {
  override onLoad() {
    bus.on(RESIZE, this.fit, this);
    this.fit();
  }

  private fit() {
    this.node.setSize(stage.visibleWidth - stage.notch * 2, stage.visibleHeight);
  }
}
