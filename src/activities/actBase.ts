// The page of an activity on the board: its dates, and its stages with those on top that can be claimed.
import { clearBadge } from '../badges/clearBadge';
import type { Label } from '../engine/text/label';
import type { ListViewCtrl } from '../ui/lists/ListViewCtrl';
import { type ActivityInfo, ActivityPage, type Stage, Status } from './ActivityPage';
import type { actCellBase } from './actCellBase';
import { kindOf } from './activityKinds';

export class actBase extends ActivityPage {
  readonly timeLabel!: Label;
  readonly scrolViewNode!: ListViewCtrl<actCellBase>;
  activityType = 0;

  override start() {
    void this.refresh();
  }

  protected show(info: ActivityInfo) {
    const kind = kindOf(this.activityType);
    const stages = info.ctivityBaseInfo.toSorted((a, b) => b.status - a.status);
    this.timeLabel.text = kind.dates(info);
    if (kind.badge && !stages.some(({ status }) => status === Status.ready)) clearBadge(kind.badge);
    const refreshData = { stages, kind, claim: ({ taskId: stage }: Stage) => void this.claim({ stage }) };
    this.scrolViewNode.reloadData({ totalCount: stages.length, refreshData });
  }
}
