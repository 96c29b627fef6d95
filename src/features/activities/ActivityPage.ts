// The base of every page that shows one activity. It asks the server for the stages, claims prizes, and asks again after
// whatever changes the stages.
import { MyComponent } from '#core/base/MyComponent';
import { popCongratulationsLayer, type RewardLook } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ALL_READY } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';

export type ActivityInfo = Answer<typeof ClientCmd.ACTIVITY_ONLY_INFO>;
export type Stage = ActivityInfo['ctivityBaseInfo'][number];

/** Claims all prizes that are ready. */
export const ALL = { type: ALL_READY } as const;
/** What to claim: the prize of a stage, by its `taskId`; where that is not enough, `str` tells which. */
export type Claim = { readonly stage: number; readonly str?: string } | typeof ALL;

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
    const info = await this.ask(ClientCmd.ACTIVITY_ONLY_INFO, { activityId }, { anew: true });
    if (info) this.show(info);
  }

  protected abstract show(info: ActivityInfo): void;

  /**
   * Claims a prize and shows it; `next` follows when the player has closed that. The page is drawn anew at once, also after a
   * refusal.
   */
  async claim(what: Claim, next?: () => void) {
    const done = ({ rewards }: Answer<ClientCmd.ACTIVITY_ONLY_REWARD>, isLate: boolean) => {
      popCongratulationsLayer(rewards, next, this.rewardLook);
      if (isLate && this.isValid) void this.refresh();
    };
    await this.ask(ClientCmd.ACTIVITY_ONLY_REWARD, { activityId: this.actCurId, ...what }, { done });
    await this.refresh();
  }
}
