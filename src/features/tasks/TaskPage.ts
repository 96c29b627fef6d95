// What both pages of the task window do: ask how far the player has come, claim for him one reward at a time, and let the
// claimed row slide out of the list.

import { MyComponent } from '../../core/base/MyComponent';
import { ask } from '../../core/net/requests';
import { ClientCmd } from '../../core/proto/ClientCmd';
import type { RedPointID } from '../../core/proto/RedPointID';
import { clearRedMark } from '../../core/redMarks/setRedMark';
import type { EventName } from '../../engine/events';
import { pause } from '../../engine/frame';
import { delay, moveBy, sequence } from '../../engine/motion';
import type { ListItem } from '../../ui/lists/ListView';
import type { ListViewCtrlAnim } from '../../ui/lists/ListViewCtrlAnim';
import { claimTask } from './claimTask';
import type { TaskConfRow } from './NewTaskConf';
import type { TaskReport } from './taskRows';

/** Seconds in which the claimed row leaves, those below close up, and all is at rest. */
const SLIDE = { leaves: 0.2, closes: 0.2, rests: 0.21 };

/** What every row of a page is drawn from. */
export interface TaskRows {
  readonly cellData: readonly TaskConfRow[];
  readonly claim: (row: TaskConfRow, cell: TaskCell) => void;
}

export type TaskCell = MyComponent & ListItem<TaskRows>;

export abstract class TaskPage<Cell extends TaskCell> extends MyComponent {
  protected abstract readonly list: ListViewCtrlAnim<Cell>;
  /** The red mark of its tab, and who tells that it has lit up. */
  protected abstract readonly mark: RedPointID;
  protected abstract readonly news: EventName;
  /** How the server calls its tasks. */
  mId = '';
  /** How far the claimed row slides, and the others close up. */
  protected abstract readonly slide: readonly [aside: number, up: number];
  private isClaiming = false;
  /** Counts what has been asked: only the last answer is drawn. */
  private turn = 0;

  override onLoad() {
    super.onLoad();
    this.regEvent(this.news, () => void this.reload());
  }

  /** Shows the page, with what the opener knows already, or else with news. */
  show(report?: TaskReport) {
    this.node.active = true;
    if (report) this.draw(report);
    else void this.reload();
  }

  /** Asks how far the player has come. A claim ends with that by itself. */
  async reload() {
    if (this.isClaiming) return;
    const report = await this.fetch();
    if (report && !this.isClaiming) this.draw(report);
  }

  private async fetch() {
    const turn = ++this.turn;
    const report = await this.alive(ask(ClientCmd.WEB_TASK_STATUS, { moduleId: this.mId }));
    return turn === this.turn ? report : null;
  }

  /** One at a time, for rows of the list and for chests. Whatever comes of it, the next one can be claimed afterwards. */
  protected readonly claim = async (row: TaskConfRow, cell?: TaskCell) => {
    if (this.isClaiming) return;
    this.isClaiming = true;
    const isClaimed = await this.alive(claimTask(row.id));
    if (cell && isClaimed) this.celebrate(cell);
    const [report] = isClaimed ? await Promise.all([this.fetch(), cell && this.slideOut(cell)]) : [];
    this.isClaiming = false;
    if (report) this.draw(report);
  };

  protected abstract draw(report: TaskReport): void;
  protected celebrate(_cell: TaskCell) {}

  /** Nothing is left to be claimed. */
  protected cancelBadge() {
    clearRedMark(this.mark);
  }

  /** The row leaves to the right, and those below close up. The list stands still meanwhile. */
  private async slideOut(claimed: TaskCell) {
    const { list } = this;
    const [aside, up] = this.slide;
    const places = list.items.map(({ node }) => [node, node.x, node.y] as const);
    list.stopScrolling();
    list.stopUpdate = list.locked = true;
    claimed.node.run(moveBy(SLIDE.leaves, aside, 0));
    for (const { node, itemID } of list.items) {
      if (itemID > claimed.itemID) node.run(sequence(delay(SLIDE.leaves), moveBy(SLIDE.closes, 0, up)));
    }
    await pause(SLIDE.leaves + SLIDE.closes + SLIDE.rests, this);
    for (const [node, x, y] of places) {
      node.stop();
      node.setPosition(x, y);
    }
    list.stopUpdate = list.locked = false;
  }
}
