// A gift for players who follow the game's makers in a messenger. Whoever doesn't yet is sent there, with the name of the
// account in his clipboard.

import { ConstantVals } from '#core/base/ConstantVals';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { MyComponent } from '#core/base/MyComponent';
import { copyToClipBoard } from '#core/phone/clipboard';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Animation } from '#engine/clips';
import { bus } from '#engine/events';
import { setWords, type WordButton } from '#ui';

export class FollowGiftLayer extends MyComponent {
  /** The red envelope. It is shown when the server has told whether the player follows. */
  readonly animNode!: Animation;
  readonly claimBtn!: WordButton;
  /**
   * Set once, from the answer at the start. A player who has just been sent to the messenger can
   * claim only when the window is opened anew.
   */
  private isFollowing = false;

  override start() {
    // Stays hidden if no answer comes, since askStatus then returns before showing it.
    this.animNode.node.active = false;
    void this.askStatus();
  }

  private async askStatus() {
    const answer = await this.ask(ClientCmd.WECHAT_BINDSTATUS);
    if (!answer) return;
    // Number makes 0 and '0' alike mean that the player doesn't follow yet.
    this.isFollowing = Number(answer.status) !== 0;
    setWords(this.claimBtn.label, this.isFollowing ? 'common_claim' : 'follow_go');
    this.animNode.node.active = true;
    this.animNode.play(this.isFollowing ? 'red_envelope_appear2' : 'red_envelope_appear1');
  }

  claimClick() {
    if (this.isFollowing) void this.claim();
    else this.follow();
  }

  private follow() {
    // Not awaited, so that the browser is opened within the same tap and doesn't wait for the
    // copy.
    void copyToClipBoard(GlobalConfig.followAccount);
    MySdk.ins.getOpenUrlInBrowser(GlobalConfig.messengerUrl);
    // Registered before the clip starts, so that its end can't be missed; the window closes only
    // then.
    this.animNode.once('finished', this.closeBtnClick, this);
    this.animNode.play('red_envelope_disappear');
  }

  private async claim() {
    const done = ({ rewards }: Answer<ClientCmd.WECHAT_RECV>) => {
      popCongratulationsLayer(rewards);
      clearRedMark(RedPointID.RP_WEIXIN_BIND_RECV);
      GameUtil.instance.mUserInfo.IsWeChatPublic = false;
      // Sent after the flag is cleared, so that listeners already find it false.
      bus.emit(ConstantVals.FOLLOW_GIFT_TAKEN);
      // The window may be gone when the answer comes. The rewards and the red mark are handled
      // regardless; only closing needs a window that still exists.
      if (this.isValid) this.closeBtnClick();
    };
    await this.ask(ClientCmd.WECHAT_RECV, undefined, { done });
  }
}
