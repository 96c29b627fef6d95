// The base of both pages of the task window. It asks the server for the player's progress, claims rewards one at a time, and
// lets a claimed row slide out of the list.

import { MyComponent } from '#core/base/MyComponent';
import { ask } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { RedPointID } from '#core/proto/RedPointID';
import type { EventName } from '#engine/events';
import { pause } from '#engine/frame';
import { delay, moveBy, sequence } from '#engine/motion';
import type { ListItem } from '#ui/lists/ListView';
import type { ListViewCtrlAnim } from '#ui/lists/ListViewCtrlAnim';
import { claimTask } from './claimTask';
import type { TaskConfRow } from './NewTaskConf';
import type { TaskReport } from './taskRows';

/** The seconds in which a claimed row slides out, in which those below it move up, and until the list is drawn anew. */
const SLIDE = { leaves: 0.2, closes: 0.2, rests: 0.21 };
/** So many rows at the end of a list are only drawn anew: too little would move up. */
const STILL = 4;

/** What each row is drawn from. */
export interface TaskRows {
  readonly cellData: readonly TaskConfRow[];
  readonly claim: (row: TaskConfRow, cell: TaskCell) => void;
}

export type TaskCell = MyComponent & ListItem<TaskRows>;

export abstract class TaskPage<Cell extends TaskCell> extends MyComponent {
  protected abstract readonly list: ListViewCtrlAnim<Cell>;
  /** The red mark of the page's tab, and the event that tells when it lights up: the first time, the page asks anew. */
  protected abstract readonly mark: RedPointID;
  protected abstract readonly news: EventName;
  /** The number of this kind of tasks in requests. */
  mId = '';
  /** How far a claimed row slides aside, and how far the others move up. */
  protected abstract readonly slide: readonly [aside: number, up: number];
  private isClaiming = false;
  /** Numbers the requests, so that only the answer to the latest one is drawn. */
  private turn = 0;

  override onLoad() {
    super.onLoad();
    this.regEventOnce(this.news, () => void this.reload());
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.reload()); // at midnight, a new day begins
  }

  /** Shows the page, with the progress that is known already, or after asking for it. */
  show(report?: TaskReport) {
    this.node.active = true;
    if (report) this.draw(report);
    else void this.reload();
  }

  /** Asks the server for the progress. While a reward is being claimed, that is not needed: the claim does it in the end. */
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

  /**
   * Claims the reward of a row or of a chest; further taps are ignored until that has ended. After a refusal, the next one can
   * be claimed, too.
   */
  protected readonly claim = async (row: TaskConfRow, cell?: TaskCell) => {
    if (this.isClaiming) return;
    this.isClaiming = true;
    const isClaimed = await this.alive(claimTask(row, () => void this.reload()));
    if (cell && isClaimed) this.celebrate(cell);
    const slides = cell && cell.itemID < this.list.totalCount - STILL;
    const [report] = isClaimed ? await Promise.all([this.fetch(), slides && this.slideOut(cell)]) : [];
    this.isClaiming = false;
    if (report) this.draw(report);
  };

  protected abstract draw(report: TaskReport): void;
  protected celebrate(_cell: TaskCell) {}

  /** Lets a claimed row slide out to the right, and those below move up. The list can't be scrolled meanwhile. */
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
