// A page of the value packs: its window tells it which activity it shows.
import { ActivityPage } from '../../activities/ActivityPage';

export abstract class ValuePage extends ActivityPage {
  protected override readonly rewardLook = { released: true };

  /** The first one counts. */
  setActivityInfo({ activityId }: { activityId: number }) {
    if (this.actCurId) return;
    this.actCurId = activityId;
    void this.refresh();
  }
}
