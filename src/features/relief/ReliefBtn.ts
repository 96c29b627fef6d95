// The hall's button for the relief: free gold for a player who has none left. It can be taken after a waiting time.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { umCounter } from '#core/phone/counter';
import { countDownTo } from '#core/player/countDown';
import { PlayerData } from '#core/player/PlayerData';
import { ReliefData } from '#core/player/ReliefMgr';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ReliefState } from '#core/proto/enums';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { CustomBtn } from '#ui';

enum BtnState {
  Invisible,
  Wait,
  Ready,
}

export class ReliefBtn extends MyComponent {
  readonly light_node!: Node;
  readonly sprite_btn!: CustomBtn;
  readonly label_time!: Label;
  /** The looks of the button: while the relief can be taken, and while the player waits. */
  readonly spF_btn!: readonly [Node, Node];
  btnState = BtnState.Invisible;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.RET_GET_RELIEFFUND, ({ awardScore }) => this.claimed(awardScore));
    this.regCmd(ClientCmd.SYNC_RELIEFFUND_INFO, () => this.look());
    this.turn(BtnState.Invisible);
  }

  override start() {
    this.look();
  }

  /** Hides the button as soon as the player has gold again, wherever it comes from. */
  override update() {
    if (this.btnState !== BtnState.Invisible && PlayerData.getGold() > 0) this.turn(BtnState.Invisible);
  }

  private look() {
    const { state, endtime } = ReliefData.instance.reliefFundInfo;
    if (state !== ReliefState.State_POCHAN || PlayerData.getGold() > 0) return this.turn(BtnState.Invisible);
    this.turn(BtnState.Wait);
    countDownTo(this.label_time, endtime, () => this.btnState === BtnState.Wait && this.turn(BtnState.Ready));
  }

  private turn(state: BtnState) {
    this.btnState = state;
    const isReady = state === BtnState.Ready;
    this.node.opacity = state === BtnState.Invisible ? 0 : 255;
    this.sprite_btn.interactable = this.light_node.active = isReady;
    this.label_time.active = !isReady;
    this.spF_btn[0].active = isReady;
    this.spF_btn[1].active = !isReady;
  }

  click() {
    void this.ask(ClientCmd.REQ_GET_RELIEFFUND);
  }

  private claimed(awardScore: number) {
    umCounter('A_GetReliefSuccess', '新恭喜您成功领取提示次数');
    bus.emit(ConstantVals.RELIEF_SUCCESS, awardScore);
    ReliefData.instance.reliefFundInfo.state = ReliefState.State_RERICH;
    this.turn(BtnState.Invisible);
  }
}
