// Sets a new password for a player who has forgotten his: he confirms it with a code, sent to the address or phone of the
// account.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { accountFault } from '#core/base/texts';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LoginType } from '#core/proto/enums';
import { changeLogins } from '#core/session/history';
import type { EditBox } from '#engine/editbox';
import type { CodeSender } from './CodeSender';

export class ForgetPassword extends MyComponent {
  readonly editbox_nickname!: EditBox;
  readonly editbox_newpassword!: EditBox;
  readonly editbox_passwordagain!: EditBox;
  readonly editbox_code!: EditBox;
  readonly sender!: CodeSender;

  private checkInput() {
    const { editbox_nickname: name, editbox_newpassword: password, editbox_passwordagain: again } = this;
    const fault = accountFault(name.text, password.text, again.text);
    if (fault) tellPlayer(Language.lang(fault));
    return !fault;
  }

  /** Sends a code. Also after a refusal, the player has to wait before he can ask for another one. */
  getVerifyCodeBtnClick() {
    if (!this.checkInput()) return;
    void this.ask(ClientCmd.USER_FPWD_SENDCODE_EMAIL, { nickname: this.editbox_nickname.text });
    this.sender.countFrom(PlayerData.getServerTime());
  }

  async resetPasswordBtnClick() {
    if (!this.checkInput()) return;
    const account = this.editbox_nickname.text;
    const newPwd = this.editbox_newpassword.text;
    const code = this.editbox_code.text;
    if (!code) return void tellPlayer(Language.lang('pd_emailTips2'));
    const done = () => {
      // this device had remembered the old password, which no longer works
      changeLogins((entry) => (entry.account ?? entry.nickName) === account, {
        loginType: String(LoginType.account),
        loginToken: undefined,
      });
      tellPlayer(Language.lang('reset_pwd_success'), () => this.closeBtnClick());
    };
    await this.ask(ClientCmd.USER_FPWD_CHECKCODE_EMAIL, { account, newPwd, code }, { done });
  }
}
