// Tells of finished growth tasks: in the hall by a small banner, at a table by the reward on the button of the tasks, since the sea
// belongs to the fish. A tap leads to the reward. It goes by itself.

import { MyComponent } from '#core/base/MyComponent';
import { LoginManager } from '#core/player/LoginManager';
import { mayAsk } from '#core/popups/asking';
import { turns } from '#core/popups/turns';
import { frame } from '#engine/frame';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { CustomBtn, wordsOf } from '#ui';
import type { GrowthTasksGameItem } from './GrowthTasksGameItem';
import type { TaskConfRow } from './NewTaskConf';
import { openTasks } from './openTasks';

/** Seconds for which it stays. */
const STAYS = 10;
/** The most tasks on the banner. */
const MOST = 3;
/** Where the banner stands in the hall: at the lower edge, in the gap before the large button. */
const IN_HALL = { x: 206, above: 4 } as const;
/** The button from which the tasks unfold. There is one at every table, and none in the hall. */
export const tasksButton = () => stage.scene?.findBelow('freeBtn');

export class GrowthTasksGame extends MyComponent {
  readonly touchNode!: Node;
  readonly mContent!: Layout;
  readonly itemNode!: Prefab<GrowthTasksGameItem>;
  /** Only the banner has room for it. */
  readonly countDownLabel?: Label;
  taskId = '';
  private readonly cameAt = frame.time;
  private readonly button = tasksButton();
  private left = STAYS;

  setData(rows: readonly TaskConfRow[]) {
    const [first] = rows;
    this.taskId = first?.id ?? '';
    for (const row of rows.slice(0, MOST)) {
      const item = this.itemNode();
      this.mContent.put(item);
      item.setItemData(row);
    }
    this.stand();
  }

  private stand() {
    const { node, button, touchNode } = this;
    if (!button) return void node.at(IN_HALL.x, IN_HALL.above + (node.height - stage.visibleHeight) / 2);
    const { x, y } = node.parent!.toLocal(button.toWorld(0, 0));
    node.at(x, y);
    // while the button lets taps through to the fish behind it, so does what lies on it
    touchNode.get(CustomBtn)!.takes = () => button.get(CustomBtn)?.takes() ?? true;
  }

  override start() {
    this.showLeft();
    this.schedule(() => {
      if (!this.touchNode.active) return; // if the banner can't be seen, its time doesn't run
      this.left--;
      this.showLeft();
      if (this.left <= 0) this.close();
    }, 1);
  }

  /** The banner is hidden while anything else is shown, and while a boss is in sight. On the button, it is as transparent as that. */
  override lateUpdate() {
    if (this.button) this.touchNode.opacity = this.button.opacity;
    const hasRoom = turns.isFree && turns.isCalm && !turns.isWatched(this.cameAt);
    const isUnfolded = this.button?.findBelow('taskNode')?.live; // the player is there already
    this.touchNode.active = hasRoom && !isUnfolded && !turns.isInTheWay(this.touchNode) && mayAsk(this);
  }

  isAsking() {
    return this.touchNode.live;
  }

  private showLeft() {
    if (this.countDownLabel) this.countDownLabel.text = `${wordsOf('task_banner')} (${this.left}s)`;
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
