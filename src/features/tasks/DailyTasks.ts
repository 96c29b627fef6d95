// The page with the tasks of the day. Finished tasks add points, and the chests above the list open when there are enough of
// them.

import { ConstantVals } from '#core/base/ConstantVals';
import { PlayerData } from '#core/player/PlayerData';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Animation } from '#engine/clips';
import { call, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { flyHome, type ProgressBar } from '#ui';
import type { ListViewCtrlAnim } from '#ui/lists/ListViewCtrlAnim';
import { moduleEventClose, moduleEventTrigger } from '../guide/guideEvents';
import type { DailyTasksItem } from './DailyTasksItem';
import type { DailyTasksItemUp } from './DailyTasksItemUp';
import { NewTaskConf } from './NewTaskConf';
import { type TaskCell, TaskPage } from './TaskPage';
import { byStatus, isFinished, type TaskReport, takeReport } from './taskRows';

/** The guide's step that explains this page. */
const GUIDE = 10012;
/** The seconds in which the points of a task fly to the day's. */
const FLIGHT = 0.32;

export class DailyTasks extends TaskPage<DailyTasksItem> {
  readonly todayActivity!: Label;
  readonly progressBar!: ProgressBar;
  readonly activityNodes!: readonly DailyTasksItemUp[];
  readonly mScrollView!: ListViewCtrlAnim<DailyTasksItem>;
  /** A star that flies from a claimed task to the points, and makes them flash. */
  readonly arrowAnimNode!: Node;
  readonly flashNode!: Animation;
  protected readonly mark = RedPointID.RP_DAILY_TASK;
  protected readonly news = ConstantVals.REFRESH_DAILYTASKS_BY_REDPOINT;
  protected readonly slide = [850, 92] as const;
  private isFirstOpen = true;

  protected get list() {
    return this.mScrollView;
  }

  override onLoad() {
    super.onLoad();
    if (!PlayerData.checkModuleGuideById(GUIDE)) return;
    moduleEventTrigger({ id: GUIDE, goFunc: () => moduleEventClose(GUIDE) });
  }

  protected draw(report: TaskReport) {
    const { dynamicConfig: chests, dailyTaskInfos: tasks } = NewTaskConf;
    takeReport([...chests, ...tasks], report);
    this.drawChests();
    if (![...chests, ...tasks].some(isFinished)) clearRedMark(this.mark);

    const cellData = byStatus(tasks.filter(({ open }) => open === 1));
    const rows = { totalCount: cellData.length, refreshData: { cellData, claim: this.claim } };
    if (this.isFirstOpen) this.mScrollView.reloadData(rows);
    else this.mScrollView.updateData(rows);
    this.isFirstOpen = false;
  }

  /** Puts each chest where the bar ends when there are enough points for it. */
  private drawChests() {
    const chests = NewTaskConf.dynamicConfig;
    const { curVal: points = 0, number: most = 1 } = chests.at(-1) ?? {};
    this.todayActivity.text = points;
    this.progressBar.progress = points / most;
    this.activityNodes.forEach((slot, i) => {
      const row = chests[i];
      slot.node.active = !!row;
      if (!row) return;
      slot.node.x = this.progressBar.x + this.progressBar.width * (row.number / most - 0.5);
      slot.setData(row, this.claim);
    });
  }

  protected override celebrate(cell: TaskCell) {
    const { arrowAnimNode: arrow, flashNode } = this;
    const { x, y } = this.node.toLocal((cell as DailyTasksItem).arrowNode.toWorld(0, 0));
    arrow.place({ active: true, scale: 1 }).setPosition(x, y);
    arrow.run(
      sequence(
        flyHome(this.todayActivity, FLIGHT),
        call(() => {
          arrow.active = false;
          flashNode.play();
        }),
      ),
    );
  }
}
