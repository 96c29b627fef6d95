// The older way to a second password: a phone confirms it with a code.

import { Language } from '../../../core/base/Language';
import { passwordFault } from '../../../core/base/texts';
import { GameUtil } from '../../../core/player/GameUtil';
import { PlayerData } from '../../../core/player/PlayerData';
import { tellPlayer } from '../../../core/popups/messageBox';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals as views } from '../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { EditBox } from '../../../engine/editbox';
import type { WordButton } from '../../../ui';
import type { CodeSender } from '../../account/CodeSender';
import { CodePage, closeSettings } from '../../account/pages/CodePage';

declare module '../../../core/popups/ViewConstantVals' {
  interface ViewData {
    SetTwoPasswordLayer: undefined;
  }
}

export class SecLvPasswordNode extends CodePage {
  readonly editbox_newpassword!: EditBox;
  readonly editbox_passwordagain!: EditBox;
  readonly editbox_phonenum!: EditBox;
  readonly editbox_code!: EditBox;
  readonly sender!: CodeSender;
  readonly sureBtn!: WordButton;

  getVerifyCodeBtnClick() {
    this.sendCode(this.editbox_phonenum, this.sender);
  }

  async changePasswordBtnClick() {
    const SecondPassword = this.editbox_newpassword.text;
    const fault = passwordFault(SecondPassword, this.editbox_passwordagain.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    this.sureBtn.interactable = false;
    const proof = { phoneNumber: this.editbox_phonenum.text, code: this.editbox_code.text };
    const answer = await this.send({ SecondPassword, ...proof });
    this.sureBtn.interactable = true;
    if (!answer) return;
    GameUtil.instance.mUserInfo.IsTwoPassword = true;
    tellPlayer(Language.lang(this.success), () => {
      closeSettings();
      this.closeBtnClick();
    });
  }

  protected send(fields: { SecondPassword: string; phoneNumber: string; code: string }) {
    return this.ask(ClientCmd.MODIFY_SECOND_PASSWORD, fields);
  }

  protected get success(): string {
    return PlayerData.checkTwoPassword() && PlayerData.checkSafetyCenter() ? 'houseStore_tip1' : 'houseStore_tip';
  }

  closeBtnClick() {
    PopLayerManager.closeView(views.SetTwoPasswordLayer);
  }
}
