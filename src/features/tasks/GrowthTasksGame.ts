// A banner that tells of finished growth tasks, in the hall and at a table. A tap leads to the reward. It waits for whatever fills
// the screen, and goes after ten seconds.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { LoginManager } from '#core/player/LoginManager';
import { turns } from '#core/popups/turns';
import { bus } from '#engine/events';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { GrowthTasksGameItem } from './GrowthTasksGameItem';
import type { TaskConfRow } from './NewTaskConf';
import { openTasks } from './openTasks';

declare module '#engine/events' {
  interface Payloads {
    PUSH_TASK_SET_TASKID: [taskId: string];
    SHOW_NEXT_PUSH_TASKLAYER: [];
  }
}

const STAYS = 10;
/** The most tasks on the banner. */
const MOST = 3;
/** How much each further task adds to its height, and how far it moves up if there are several. */
const MORE = { height: 76, up: 50 };

export class GrowthTasksGame extends MyComponent {
  readonly touchNode!: Node;
  readonly mContent!: Layout;
  readonly itemNode!: Prefab<GrowthTasksGameItem>;
  readonly countDownLabel!: Label;
  taskId = '';
  private left = STAYS;

  setData(rows: readonly TaskConfRow[]) {
    const [first] = rows;
    this.taskId = first?.id ?? '';
    if (rows.length > 1) {
      this.touchNode.height += MORE.height * (rows.length - 1);
      this.node.y += MORE.up;
    }
    for (const row of rows.slice(0, MOST)) {
      const item = this.itemNode();
      this.mContent.put(item);
      item.setItemData(row);
    }
  }

  override start() {
    this.showLeft(`${STAYS}s`);
    this.schedule(() => {
      if (turns.isCovered) return;
      this.left--;
      this.showLeft(this.left);
      if (this.left > 0) return;
      bus.emit(ConstantVals.SHOW_NEXT_PUSH_TASKLAYER); // Spare: nobody listens
      this.closeViewAndGetAward();
    }, 1);
  }

  override update() {
    this.touchNode.active = !turns.isCovered;
  }

  private showLeft(left: number | string) {
    this.countDownLabel.text = wordsOf('task_banner', [left]);
  }

  tap() {
    bus.emit(ConstantVals.PUSH_TASK_SET_TASKID, this.taskId);
    openTasks();
    this.closeViewAndGetAward();
  }

  /** The award is claimed in the task window. */
  closeViewAndGetAward() {
    this.node.destroy();
  }

  override onDestroy() {
    LoginManager.isGrowthTasksGameExists = false;
    super.onDestroy();
  }
}
