// Whether the task button is there: the server's switches open it, and the room or the guide may still keep it closed.

import { MyComponent } from '../../../core/base/MyComponent';
import { PlayerData } from '../../../core/player/PlayerData';
import type { Node } from '../../../engine/node';

export class BtnOpen extends MyComponent {
  private allowed = true;

  constructor(private readonly taskNode: Node) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.refreshProperty();
  }

  allow(allowed: boolean) {
    this.allowed = allowed;
    this.refreshProperty();
  }

  override refreshProperty() {
    this.taskNode.active = this.allowed && PlayerData.checkTaskOpen();
  }
}
