// The base of a board activity's page: it shows the dates of the activity and its stages, first those whose prizes can be
// claimed.

import { Status } from '#core/base/status';
import { ClientCmd } from '#core/proto/ClientCmd';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Label } from '#engine/text/label';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { ActCellBase } from './ActCellBase';
import { type ActivityInfo, ActivityPage, type Stage } from './ActivityPage';
import { kindOf } from './activityKinds';
import { ACTIVITY_MARKS } from './activityMarks';

/** So many stages fill the page if their rows are high. */
const FEW = 3;

export class ActBase extends ActivityPage {
  readonly timeLabel!: Label;
  /** The lists of high rows and of low ones, of which one is shown. */
  readonly few!: ListViewCtrl<ActCellBase>;
  readonly many!: ListViewCtrl<ActCellBase>;
  activityType = 0;
  private isReady = false;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.HALL_MALL_PAY_SUCCESS, () => void this.refresh());
    // With the first prize to claim, the red mark lights up. The page may show that prize already, from another answer.
    this.regCmd(ClientCmd.REDPOINT_REFRESH, ({ id, redpoint }) => {
      if (id === ACTIVITY_MARKS[this.activityType] && redpoint?.show && !this.isReady) void this.refresh();
    });
  }

  override start() {
    void this.refresh();
  }

  protected show(info: ActivityInfo) {
    const kind = kindOf(this.activityType);
    const stages = info.ctivityBaseInfo.toSorted((a, b) => b.status - a.status);
    this.timeLabel.text = kind.dates(info);
    this.isReady = stages.some(({ status }) => status === Status.ready);
    const mark = ACTIVITY_MARKS[this.activityType];
    if (mark && !this.isReady) clearRedMark(mark);
    const refreshData = { stages, kind, claim: ({ taskId: stage }: Stage) => void this.claim({ stage }) };
    const isFew = stages.length <= FEW;
    this.few.node.active = isFew;
    this.many.node.active = !isFew;
    (isFew ? this.few : this.many).reloadData({ totalCount: stages.length, refreshData });
  }
}
