// Adds or removes the account's trusted device: while an account has one, nobody can log in to it on any other.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { boundWords } from './maskContact';
import { proofEnded } from './ownAccount';

/** What the player reads when the device has been added or removed, by the server's status. */
const SUCCESS: Record<number, string> = { 0: 'TrustPhone_Unbind_success', 1: 'TrustPhone_Bind_success' };

/** Tells the player whether the device is trusted now, then calls `close`. */
export function tellTrust(status: number, close: () => void) {
  const words = SUCCESS[status];
  if (!words) return;
  tellPlayer(Language.lang(words), () => {
    GameUtil.instance.mUserInfo.bindMachine = !!status;
    close();
  });
}

export class TrustMachineLayer extends MyComponent {
  readonly boundPhoneNumLabel!: Label;
  /** Two sets of buttons, one of which is shown: to add this device, or to remove it. */
  readonly bindNode!: Node;
  readonly unbindNode!: Node;

  override onLoad() {
    super.onLoad();
    const { bindMachine } = GameUtil.instance.mUserInfo;
    this.boundPhoneNumLabel.text = boundWords();
    this.bindNode.active = !bindMachine;
    this.unbindNode.active = bindMachine;
  }

  bindBtnClick() {
    void this.trust(1);
  }

  unBindBtnClick() {
    void this.trust(0);
  }

  private async trust(status: number) {
    const answer = await this.ask(ClientCmd.USER_BIND_MINCHINE, { status });
    if (answer) tellTrust(answer.status, () => this.closeBtnClick());
    else proofEnded(answer);
  }
}
