// A returning player's tasks, with three chests that open when enough of them are done.

import { Status } from '#core/base/status';
import { contentsOf } from '#core/items/contentsOf';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { ActCellBase } from '../activities/ActCellBase';
import { type ActivityInfo, ActivityPage, type Stage } from '../activities/ActivityPage';
import { jumpToSceneOrUI } from '../tasks/jumpTo';
import { NewTaskConf, type TaskConfRow } from '../tasks/NewTaskConf';
import type { MilestoneChest } from './MilestoneChest';

const CHESTS = ['HG_10006', 'HG_10007', 'HG_10008'];

/** Joins the task's row in the table with the progress that the server reports. */
const stageOf = ({ describes, number, awards }: TaskConfRow, stage: Stage): Stage => ({
  ...stage,
  text: describes,
  totalVal: number,
  awards: contentsOf(awards).map(({ itemId: id, count }) => ({ id, count }) as Stage['awards'][number]),
});

export class Act202 extends ActivityPage {
  readonly layoutNode!: ListViewCtrl<ActCellBase>;
  readonly activityNode!: readonly MilestoneChest[];
  /** The task that has been claimed last. */
  private stageNum = '';

  override start() {
    void this.refresh();
  }

  protected show({ ctivityBaseInfo }: ActivityInfo) {
    const rows = NewTaskConf.data;
    // A stage whose type has no row in the table is dropped here, so the list, the chests and the
    // `rows[type]!` in `go` meet only types that have a row.
    const known = ctivityBaseInfo.flatMap((stage) => {
      const row = rows[stage.type];
      return row ? stageOf(row, stage) : [];
    });
    // CHESTS only tells chests from tasks. The chests keep the order in which the server sends
    // them, and that order decides which cell each one fills.
    const chests = known.filter(({ type }) => CHESTS.includes(type));
    // Higher status values come first; the sort is stable, so tasks of equal status stay in the
    // server's order.
    const stages = known.filter(({ type }) => !CHESTS.includes(type)).toSorted((a, b) => b.status - a.status);
    // A task is claimed by its type, sent as `str`, with -1 in place of a stage number. The
    // refresh afterwards fetches the new states.
    const claimAny = ({ type }: Stage) => void this.claim({ stage: -1, str: type }, () => void this.refresh());
    // The type is noted before the request, so that the redraw after it can pass it to the list as
    // `stageNum`. Chests call `claimAny` directly and leave it unchanged.
    const claim = (stage: Stage) => {
      this.stageNum = stage.type;
      claimAny(stage);
    };
    const go = ({ type }: Stage) => jumpToSceneOrUI(rows[type]!.tasktype, ViewConstantVals.ComebackGiftLayer, type);
    this.layoutNode.reloadData({
      totalCount: stages.length,
      refreshData: { stages, claim, stageNum: this.stageNum, kind: { go, write: String } },
    });
    this.activityNode.forEach((cell, i) => {
      const chest = chests[i];
      cell.node.active = !!chest;
      if (chest) cell.show(chest, () => claimAny(chest));
    });
    if (!known.some(({ status }) => status === Status.ready)) clearRedMark(RedPointID.RP_OLDPLAYER_PRITASK);
  }
}
