// Lets the player choose his name, which he can do once.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { isNickNameOk } from '#core/base/texts';
import { GameUtil } from '#core/player/GameUtil';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import { bus } from '#engine/events';
import { proofEnded } from './ownAccount';

export class SetNickNameLayer extends MyComponent {
  readonly editbox!: EditBox;

  async clickSureBtn() {
    const nickName = this.editbox.text;
    if (!nickName) return void tellPlayer(Language.lang('pls_input_nickname'));
    if (!isNickNameOk(nickName)) return void tellPlayer(Language.lang('nickname_limit'));
    const answer = await this.ask(ClientCmd.SITE_NICKNAME_PORT, { nickName });
    if (!answer?.result) return proofEnded(answer);
    Object.assign(GameUtil.instance.mUserInfo, { nickName, isNicknameLogin: true });
    bus.emit(ConstantVals.REFRESH_HALL_INFO);
    tellPlayer(Language.lang('setNickNameSuccess'), () => this.closeBtnClick());
  }
}
