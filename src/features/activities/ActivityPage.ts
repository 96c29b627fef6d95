// The base of every page that shows one activity. It asks the server for the stages, claims prizes, and asks again after
// whatever changes the stages.
import { MyComponent } from '#core/base/MyComponent';
import { popCongratulationsLayer, type RewardLook } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

export type ActivityInfo = Answer<typeof ClientCmd.ACTIVITY_ONLY_INFO>;
export type Stage = ActivityInfo['ctivityBaseInfo'][number];

/** What to claim: one prize, by the number of its stage, or all that are ready. */
export type Claim = { readonly stage: number; readonly str?: string } | { readonly type: number };

export abstract class ActivityPage extends MyComponent {
  /** The id of the activity. Whoever makes the page sets it before the page starts. */
  actCurId = 0;
  protected readonly rewardLook: RewardLook = {};

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.refresh()); // at midnight, the stages may have changed
  }

  protected async refresh() {
    const { actCurId: activityId } = this;
    if (!activityId) return;
    const info = await this.ask(ClientCmd.ACTIVITY_ONLY_INFO, { activityId }, { quiet: true });
    if (info) this.show(info);
  }

  protected abstract show(info: ActivityInfo): void;

  /** Called when the player has closed the pop-up with the prizes of a claim. */
  protected seen(_what: Claim) {}

  /** Claims a prize and shows it; then the page is drawn anew, also after a refusal. */
  async claim(what: Claim) {
    const got = await this.ask(ClientCmd.ACTIVITY_ONLY_REWARD, { activityId: this.actCurId, ...what });
    if (got) popCongratulationsLayer(got.rewards, () => this.isValid && this.seen(what), this.rewardLook);
    await this.refresh();
  }
}
