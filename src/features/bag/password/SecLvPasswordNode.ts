// The older page that sets the second password, confirmed with a code sent to a phone. Spare: nothing opens it at present.

import { Language } from '#core/base/Language';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { NewPasswordPage, type Proof } from '../../account/pages/NewPasswordPage';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    SetTwoPasswordLayer: undefined;
  }
}

export class SecLvPasswordNode extends NewPasswordPage {
  /**
   * Hands the request to `send`, which a subclass may replace. The flag, the message and the
   * closing sit in the callback, so they wait until `done` is called, not until the promise
   * settles.
   */
  protected async change(SecondPassword: string, proof: Proof) {
    await this.send({ SecondPassword, ...proof }, () => {
      GameUtil.instance.mUserInfo.IsTwoPassword = true;
      tellPlayer(Language.lang(this.success), () => {
        PopLayerManager.closeView(ViewConstantVals.AccountSafetyCenter);
        this.closeBtnClick();
      });
    });
  }

  /**
   * An override has to pass `done` on, as `SecLvPasswordChangeNode` does, or the flag stays unset
   * and the page stays open.
   */
  protected send(fields: Proof & { SecondPassword: string }, done: () => void): Promise<unknown> {
    return this.ask(ClientCmd.MODIFY_SECOND_PASSWORD, fields, { done });
  }

  /**
   * Read inside the callback, after `IsTwoPassword` has been set. Both checks must hold for
   * `houseStore_tip1`.
   */
  protected get success(): string {
    return PlayerData.checkTwoPassword() && PlayerData.checkSafetyCenter() ? 'houseStore_tip1' : 'houseStore_tip';
  }
}
