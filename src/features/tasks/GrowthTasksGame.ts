// A banner that tells of finished growth tasks, in the hall and at a table. A tap leads to the reward. It goes after ten
// seconds.

import { MyComponent } from '#core/base/MyComponent';
import { LoginManager } from '#core/player/LoginManager';
import { room } from '#core/player/room';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { GrowthTasksGameItem } from './GrowthTasksGameItem';
import type { TaskConfRow } from './NewTaskConf';
import { openTasks } from './openTasks';

const STAYS = 10;
/** The most tasks on the banner. */
const MOST = 3;
/** Where the banner stands in the hall, whose buttons take its usual corner: at the lower edge, in the gap before the large button. */
const IN_HALL = { x: 206, above: 4 } as const;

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
    if (!room.checkInGame()) this.node.at(IN_HALL.x, IN_HALL.above + (this.node.height - stage.visibleHeight) / 2);
    for (const row of rows.slice(0, MOST)) {
      const item = this.itemNode();
      this.mContent.put(item);
      item.setItemData(row);
    }
  }

  override start() {
    this.showLeft();
    this.schedule(() => {
      this.left--;
      this.showLeft();
      if (this.left <= 0) this.close();
    }, 1);
  }

  private showLeft() {
    this.countDownLabel.text = `${wordsOf('task_banner')} ${this.left}s`;
  }

  tap() {
    openTasks(this.taskId);
    this.close();
  }

  private close() {
    this.node.destroy();
  }

  override onDestroy() {
    LoginManager.isGrowthTasksGameExists = false;
    super.onDestroy();
  }
}
