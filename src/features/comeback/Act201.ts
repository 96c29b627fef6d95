// A returning player's gifts, one for each day on which he plays.

import { Status } from '#core/base/status';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import { type ActivityInfo, ActivityPage } from '../activities/ActivityPage';
import type { GiftDay } from './GiftDay';

export class Act201 extends ActivityPage {
  readonly giftCells!: readonly GiftDay[];

  override start() {
    void this.refresh();
  }

  protected show({ ctivityBaseInfo: days }: ActivityInfo) {
    // Entries and cells are paired by position, so the first entry fills the cell of day 1, and a
    // cell without an entry is hidden.
    this.giftCells.forEach((cell, i) => {
      const day = days[i];
      cell.node.active = !!day;
      if (day) cell.show(day, () => void this.claim({ stage: day.taskId }));
    });
    // An empty list clears the mark as well, since no entry in it is ready.
    if (!days.some(({ status }) => status === Status.ready)) clearRedMark(RedPointID.RP_OLDPLAYER_LEIDENG);
  }
}
