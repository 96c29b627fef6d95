// The base of both forms that ask for the player's real name: the fields for his identity card, and what follows when they
// close.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { isIdNumber, isRealName } from '#core/base/texts';
import { backToLogin } from '#core/line/backToLogin';
import { LoginManager } from '#core/player/LoginManager';
import { tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { EditBox } from '#engine/editbox';
import { bus } from '#engine/events';
import type { WordButton } from '#ui';
import { tellSuccess } from './ownAccount';
import { askToLeave, realNameEnterGuest } from './realNameNotices';
import { type Identity, verifyIdentity } from './verifying';

export abstract class RealNameForm extends MyComponent {
  readonly nameInput!: EditBox;
  readonly IDInput!: EditBox;
  readonly sureBtn!: WordButton;

  /** Whether the player is logged out if he closes the form without giving his name. */
  private get loginOut() {
    return !!dataOf<boolean | undefined>(this);
  }

  /** What is wrong with the fields, as a key of the language tables; undefined if nothing is. */
  protected fault(): string | undefined {
    if (!isRealName(this.nameInput.text)) return 'name_limit';
    if (!this.IDInput.text) return 'pls_input_Id';
    return isIdNumber(this.IDInput.text) ? undefined : 'id_error';
  }

  protected async identity(): Promise<Identity> {
    return { realName: this.nameInput.text, idNumber: this.IDInput.text };
  }

  async sureBtnClick() {
    const fault = this.fault();
    if (fault) return void tellPlayer(Language.lang(fault));
    this.sureBtn.interactable = false;
    const answer = await this.alive(this.identity().then(verifyIdentity));
    this.sureBtn.interactable = true;
    if (!answer) return;
    if (answer.canGame === false) return void tellPlayer(Language.lang('realname_success'), backToLogin);
    tellSuccess('realname_success', answer.reward, () => {
      super.closeBtnClick();
      if (answer.canGame) bus.emit(ConstantVals.POPQUEUE_VIEW);
      this.leaveShop();
    });
  }

  override closeBtnClick() {
    if (this.loginOut) askToLeave(() => this.leave());
    else this.leave();
  }

  /** The player does not give his name: he goes on as a guest, or is logged out. */
  private leave() {
    super.closeBtnClick();
    LoginManager.realNameAuthData = null;
    if (this.loginOut) backToLogin();
    else realNameEnterGuest();
    this.leaveShop();
  }

  /** The form may have been opened by a purchase at the table, which has hidden the wardrobe of cannons: that comes back. */
  private leaveShop() {
    if (!PopLayerManager.getPopView(ViewConstantVals.ShopLayer)) bus.emit(ConstantVals.CLOSE_VIPPRIVILEGE);
  }
}
