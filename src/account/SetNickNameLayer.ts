// Gives the account a name of its own, once.
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { MyComponent } from '../base/MyComponent';
import { isNickNameOk } from '../base/texts';
import type { EditBox } from '../engine/editbox';
import { bus } from '../engine/events';
import { GameUtil } from '../player/GameUtil';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import { proofEnded } from './ownAccount';

/**
 * Checks the name here, sends it to the server, and changes the local account only after the
 * server has accepted it. Then the hall is told to refresh, and the view closes once the player
 * has confirmed the message.
 */
export class SetNickNameLayer extends MyComponent {
  readonly editbox!: EditBox;

  async clickSureBtn() {
    const nickName = this.editbox.text;
    // An empty box gets its own message, so this test has to come before the general one. Both
    // return before anything is sent.
    if (!nickName) return void tellPlayer(Language.lang('pls_input_nickname'));
    if (!isNickNameOk(nickName)) return void tellPlayer(Language.lang('nickname_limit'));
    const answer = await this.ask(ClientCmd.SITE_NICKNAME_PORT, { nickName });
    // A missing answer and one without a `result` end alike: `proofEnded` takes over, and the name
    // stays as it was.
    if (!answer?.result) return proofEnded();
    // Both fields change together, before the hall is told, so whoever refreshes finds the new
    // name. `isNicknameLogin` also decides which real-name form the safety centre offers from now
    // on.
    Object.assign(GameUtil.instance.mUserInfo, { nickName, isNicknameLogin: true });
    bus.emit(ConstantVals.REFRESH_HALL_INFO);
    tellPlayer(Language.lang('setNickNameSuccess'), () => this.closeBtnClick());
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.SetNickNameLayer);
  }
}
