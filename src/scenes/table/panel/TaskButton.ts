// Shows the task button if the server has opened that feature, and the room and the tour allow it.

import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import type { Node } from '#engine/node';

export class TaskButton extends MyComponent {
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
