// A page of the value packs: asks for its activity, claims, and asks anew after everything that changes it.
import { MyCommonpent } from '../../base/MyCommonpent';
import { popCongratulationsLayer } from '../../popups/popRewards';
import { ClientCmd } from '../../proto/ClientCmd';
import type { Answer } from '../../proto/messages';

export type ActivityInfo = Answer<typeof ClientCmd.ACTIVITY_ONLY_INFO>;
export type Stage = ActivityInfo['ctivityBaseInfo'][number];

/** What the server says of a prize. */
export enum Status {
  claimed = -1,
  ahead = 0,
  ready = 1,
}

/** One prize by its stage and what belongs to it, or of all that are ready. */
type Claim = { readonly stage: number; readonly str?: string } | { readonly type: number };

export abstract class ActivityPage extends MyCommonpent {
  private activityId = 0;

  /** The first one counts. */
  setActivityInfo({ activityId }: { activityId: number }) {
    if (this.activityId) return;
    this.activityId = activityId;
    void this.refresh();
  }

  protected async refresh() {
    const { activityId } = this;
    if (!activityId) return;
    const info = await this.ask(ClientCmd.ACTIVITY_ONLY_INFO, { activityId }, { quiet: true });
    if (info) this.show(info);
  }

  protected abstract show(info: ActivityInfo): void;

  /** Whatever comes of it, the page shows how things stand afterwards. */
  async claim(what: Claim) {
    const got = await this.ask(ClientCmd.ACTIVITY_ONLY_REWARD, { activityId: this.activityId, ...what });
    if (got) popCongratulationsLayer(got.rewards, null, { released: true });
    await this.refresh();
  }
}
