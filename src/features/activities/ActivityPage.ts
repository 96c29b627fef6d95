// A page that shows one activity: asks for its stages, claims, and asks anew after everything that changes them.
import { MyComponent } from '../../core/base/MyComponent';
import { popCongratulationsLayer, type RewardLook } from '../../core/popups/popRewards';
import { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';

export type ActivityInfo = Answer<typeof ClientCmd.ACTIVITY_ONLY_INFO>;
export type Stage = ActivityInfo['ctivityBaseInfo'][number];

/** What the server says of a prize. */
export enum Status {
  claimed = -1,
  ahead = 0,
  ready = 1,
}

/** One prize by its stage and what belongs to it, or of all that are ready. */
export type Claim = { readonly stage: number; readonly str?: string } | { readonly type: number };

export abstract class ActivityPage extends MyComponent {
  /** Which activity; whoever makes the page says so before it starts. */
  actCurId = 0;
  protected readonly rewardLook: RewardLook = {};

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.refresh()); // another day may have begun
  }

  protected async refresh() {
    const { actCurId: activityId } = this;
    if (!activityId) return;
    const info = await this.ask(ClientCmd.ACTIVITY_ONLY_INFO, { activityId }, { quiet: true });
    if (info) this.show(info);
  }

  protected abstract show(info: ActivityInfo): void;

  /** The player has looked at what a claim has brought. */
  protected seen(_what: Claim) {}

  /** Whatever comes of it, the page shows how things stand afterwards. */
  async claim(what: Claim) {
    const got = await this.ask(ClientCmd.ACTIVITY_ONLY_REWARD, { activityId: this.actCurId, ...what });
    if (got) popCongratulationsLayer(got.rewards, () => this.isValid && this.seen(what), this.rewardLook);
    await this.refresh();
  }
}
