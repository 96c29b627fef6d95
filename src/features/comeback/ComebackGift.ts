// The window for returning players. Each of their activities has a tab, and the time that is left for them counts down.

import { toFixed2 } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { countDownTo } from '#core/player/countDown';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bring } from '#engine/bring';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { type Tab, wordsOf } from '#ui';
import type { ActivityPage } from '../activities/ActivityPage';

type Activities = Answer<ClientCmd.OLD_PLAYER_RETURN>;
type Activity = Activities['LoginQueryActivity'][number];

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ComebackGiftLayer: Activities;
  }
}

// seconds
const DAY = 86400;
const HOUR = 3600;
const MINUTE = 60;

/** A time as days, hours and minutes. */
export function timeLeft(seconds: number) {
  const days = Math.floor(seconds / DAY);
  const hours = Math.floor((seconds % DAY) / HOUR);
  const minutes = Math.floor((seconds % HOUR) / MINUTE);
  return wordsOf('comeback_time', [days, toFixed2(hours), toFixed2(minutes)]);
}

export class ComebackGift extends MyComponent {
  readonly leftTimeLabel!: Label;
  /** The tabs, by the type of the activity. A tab is hidden if the server doesn't send its activity. */
  readonly leftBtns!: Readonly<Record<number, Tab>>;
  readonly actNode!: Node;
  private chosen?: Activity;

  override onLoad() {
    super.onLoad();
    for (const { node } of Object.values(this.leftBtns)) node.active = false;
    const activities = dataOf<Activities>(this).LoginQueryActivity.filter(
      ({ activityType: type }) => this.leftBtns[type],
    );
    for (const activity of activities) this.addActivityBtn(activity);
    if (activities[0]) void this.clickActBtn(activities[0]);
  }

  override start() {
    const ends = PlayerData.getServerTime() + PlayerData.getReturnGiftTime() * 1000;
    countDownTo(this.leftTimeLabel, ends, () => this.end(), timeLeft);
  }

  /** The time is over: this window closes, and its button in the hall disappears. */
  private end() {
    this.closeBtnClick();
    PlayerData.decode({ returnGiftTime: 0 });
  }

  private addActivityBtn(activity: Activity) {
    const tab = this.leftBtns[activity.activityType]!;
    tab.node.active = true;
    tab.onClick = () => void this.clickActBtn(activity);
  }

  private async clickActBtn(activity: Activity) {
    const { activityId, activityType: type } = activity;
    this.chosen = activity;
    this.leftBtns[type]!.isChecked = true;
    this.actNode.clear();
    await bring<ActivityPage>(`hall/activity/act${type}/ActNode${type}`, this.actNode, {
      // the player may have chosen another tab meanwhile, and even this one again
      isWanted: () => this.chosen === activity && !this.actNode.children.length,
      prepare: (page) => void (page.actCurId = activityId),
    });
  }
}
