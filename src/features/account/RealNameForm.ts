// What the two forms for a real name share: the card's fields, and where they lead when they close.

import { ConstantVals } from '../../core/base/ConstantVals';
import { Language } from '../../core/base/Language';
import { MyComponent } from '../../core/base/MyComponent';
import { isIdNumber, isRealName } from '../../core/base/texts';
import { backToLogin } from '../../core/line/backToLogin';
import { LoginManager } from '../../core/player/LoginManager';
import { tellPlayer } from '../../core/popups/messageBox';
import { dataOf } from '../../core/popups/PopDataLayer';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals, type ViewEntry } from '../../core/popups/ViewConstantVals';
import type { EditBox } from '../../engine/editbox';
import { bus } from '../../engine/events';
import type { WordButton } from '../../ui';
import { tellSuccess } from './ownAccount';
import { realNameEnterGuest } from './realNameNotices';
import { type Identity, verifyIdentity } from './verifying';

export abstract class RealNameForm extends MyComponent {
  readonly nameInput!: EditBox;
  readonly IDInput!: EditBox;
  readonly sureBtn!: WordButton;
  protected abstract readonly view: ViewEntry;

  /** Whoever declines may not go on playing. */
  private get loginOut() {
    return !!dataOf<boolean | undefined>(this);
  }

  /** What is wrong with the fields, as a key of the language tables. */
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
      PopLayerManager.closeView(this.view);
      if (answer.canGame) bus.emit(ConstantVals.POPQUEUE_VIEW);
      this.leaveShop();
    });
  }

  /** Goes on as a guest, if that is possible. */
  closeBtnClick() {
    PopLayerManager.closeView(this.view);
    LoginManager.realNameAuthData = null;
    if (this.loginOut) backToLogin();
    else realNameEnterGuest();
    this.leaveShop();
  }

  /** The table's panel for cannons comes back after a purchase that has led here. */
  private leaveShop() {
    if (!PopLayerManager.getPopView(ViewConstantVals.ShopLayer)) bus.emit(ConstantVals.CLOSE_VIPPRIVILEGE);
  }
}
