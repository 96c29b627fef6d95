// The panel beside the player's own cannon that counts down to the relief. When the time is over, a tap takes the gold.

import { timeToClock } from '#core/base/amounts';
import { SECOND } from '#core/base/days';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { umCounter } from '#core/phone/counter';
import { PlayerData } from '#core/player/PlayerData';
import { ReliefData } from '#core/player/ReliefMgr';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ReliefState } from '#core/proto/enums';
import { Button } from '#engine/button';
import { delay, forever, jumpBy, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';

const COUNTED = ['', '一', '二', '三'];

/** How often the countdown is drawn, in seconds. It is short, so that the gold can be taken as soon as its time has come. */
const LOOK = 0.2;

export class RelieveTip extends MyComponent {
  readonly label_tip!: Label;
  /** The light behind the coin when the gold can be taken. */
  readonly light!: Node;
  readonly GoldCoin!: Node;
  /** Shown when the player has had all reliefs of the day. */
  readonly lightNode!: Node;
  /** The relief whose countdown the statistics have already counted. */
  private announced?: object;

  /** Shows the relief as the server has described it last. */
  refresh() {
    const { reliefFundInfo } = ReliefData.instance;
    const waits = reliefFundInfo.state === ReliefState.State_POCHAN;
    this.node.get(Button)!.interactable = waits;
    this.lightNode.active = !waits;
    if (waits) {
      if (this.announced !== reliefFundInfo) {
        umCounter('A_GetReliefTips', '新领取救济金倒计时弹窗');
      }
      this.announced = reliefFundInfo;
      this.schedule(this.tick, LOOK);
      this.tick();
    } else {
      this.unschedule(this.tick);
      this.showReady(false);
      this.label_tip.text = Language.lang('relieve_noTimes', '今日免费金币已领完，请明日再来！');
    }
  }

  widgetClickCallback() {
    const { daytimes } = ReliefData.instance.reliefFundInfo;
    if (COUNTED[daytimes]) {
      umCounter(`A_GetRelief${daytimes}`, `新玩家领取救济金第${COUNTED[daytimes]}次`);
    }
    void this.ask(ClientCmd.REQ_GET_RELIEFFUND);
  }

  private readonly tick = () => {
    const { begintime, endtime } = ReliefData.instance.reliefFundInfo;
    const now = Math.max(PlayerData.getServerTime(), begintime);
    const seconds = Math.ceil((endtime - now) / SECOND) - 1;
    const ready = seconds < 0;
    this.showReady(ready);
    this.label_tip.text = ready
      ? Language.lang('relieve_tip', '赶快点击领取免费金币吧!')
      : Language.lang('relieve_wait', '领取免费金币倒计时：') + timeToClock(seconds);
  };

  private showReady(ready: boolean) {
    if (ready === this.light.active) return;
    this.light.active = ready;
    this.GoldCoin.stop();
    this.GoldCoin.y = this.light.y;
    if (ready) this.GoldCoin.run(forever(sequence(jumpBy(0.5, 0, 0, 10), delay(0.5))));
  }
}
