// Binds the account to a phone instead of the address that it had.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { isPhoneNumber } from '#core/base/texts';
import { GameUtil } from '#core/player/GameUtil';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { EditBox } from '#engine/editbox';
import { bus } from '#engine/events';
import type { CodeSender } from './CodeSender';
import { proofEnded } from './ownAccount';

/**
 * Works in two steps: a code is sent to the new number, then number and code go to the server
 * together. Each step reads the number from the box and checks it anew, since it may have been
 * edited in between.
 */
export class ChangeBindPhoneLayer extends MyComponent {
  readonly editbox_new_phonenum!: EditBox;
  readonly editbox_new_code!: EditBox;
  readonly sender!: CodeSender;

  getVerifyCodeBtnClick() {
    const phoneNumber = this.editbox_new_phonenum.text;
    if (!isPhoneNumber(phoneNumber)) return void tellPlayer(Language.lang('phone_number_length_error'));
    // The sender gets the request already under way: it locks its button and counts down at once,
    // and frees the button again if the answer brings no time.
    void this.sender.send(this.ask(ClientCmd.SEND_PHONE_CODE, { phoneNumber }));
  }

  async setNewBindBtnClick() {
    const [phone, code] = [this.editbox_new_phonenum.text, this.editbox_new_code.text];
    if (!isPhoneNumber(phone)) return void tellPlayer(Language.lang('phone_number_length_error'));
    const done = (bound: Answer<ClientCmd.CHECK_REVISE_BIND>) => {
      // Must be set before the event goes out, because listeners such as the profile read the
      // binding from `mUserInfo` again. The number is taken from the answer, not from the box.
      GameUtil.instance.mUserInfo.bindPhoneNum = bound.phone;
      bus.emit(ConstantVals.REFRESH_HALL_INFO);
      tellPlayer(Language.lang('ChangeBind_success'), () => {
        if (!this.isValid) return; // he has gone elsewhere meanwhile
        PopLayerManager.closeView(ViewConstantVals.SafetyCenter);
        this.closeBtnClick();
      });
    };
    const answer = await this.ask(ClientCmd.CHECK_REVISE_BIND, { phone, code }, { done });
    // `done` deals with success; without an answer, the empty value itself is passed on.
    if (!answer) proofEnded(answer);
  }
}
