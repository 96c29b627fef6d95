// The base of the value packs' pages that show an activity. The window tells the page which one.
import { ActivityPage } from '../../activities/ActivityPage';

export abstract class ValuePage extends ActivityPage {
  protected override readonly rewardLook = { released: true };

  /** Only the first call counts. */
  setActivityInfo({ activityId }: { activityId: number }) {
    if (this.actCurId) return;
    this.actCurId = activityId;
    void this.refresh();
  }
}
