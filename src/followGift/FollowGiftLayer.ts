// A red envelope for those who follow the makers of the game: who doesn't yet is sent to the messenger, with the account to look
// for on his clipboard.
import { clearBadge } from '../badges/clearBadge';
import { ConstantVals } from '../base/ConstantVals';
import { GlobalConfig } from '../base/GlobalConfig';
import { MyComponent } from '../base/MyComponent';
import type { Animation } from '../engine/clips';
import { bus } from '../engine/events';
import { copyToClipBoard } from '../phone/clipboard';
import { MySdk } from '../phone/MySdk';
import { GameUtil } from '../player/GameUtil';
import { PopLayerManager } from '../popups/PopLayerManager';
import { popCongratulationsLayer } from '../popups/popRewards';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import { RedPointID } from '../proto/RedPointID';
import { setWords, type WordButton } from '../ui';

export class FollowGiftLayer extends MyComponent {
  /** The envelope; it appears once the server has said whether he follows. */
  readonly animNode!: Animation;
  readonly claimBtn!: WordButton;
  private isFollowing = false;

  override start() {
    this.animNode.node.active = false;
    void this.askStatus();
  }

  private async askStatus() {
    const answer = await this.ask(ClientCmd.WECHAT_BINDSTATUS);
    if (!answer) return;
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
    void copyToClipBoard(GlobalConfig.followAccount);
    MySdk.ins.getOpenUrlInBrowser(GlobalConfig.messengerUrl);
    this.animNode.once('finished', this.closeBtnClick, this);
    this.animNode.play('red_envelope_disappear');
  }

  private async claim() {
    const got = await this.ask(ClientCmd.WECHAT_RECV);
    if (!got) return;
    popCongratulationsLayer(got.rewards);
    clearBadge(RedPointID.RP_WEIXIN_BIND_RECV);
    GameUtil.instance.mUserInfo.IsWeChatPublic = false;
    bus.emit(ConstantVals.FOLLOW_GIFT_TAKEN);
    this.closeBtnClick();
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.followGiftLayer);
  }
}
