// The safety centre: from here, everything that opens the account can be changed.
import { Language } from '../../core/base/Language';
import { MyComponent } from '../../core/base/MyComponent';
import { GameUtil } from '../../core/player/GameUtil';
import { PlayerData } from '../../core/player/PlayerData';
import { askPlayer } from '../../core/popups/messageBox';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals as views } from '../../core/popups/ViewConstantVals';
import type { Node } from '../../engine/node';

/** Who may have a trusted device. */
const TRUST_VIP = 3;
/** Its place among the account's settings. */
const LIMIT_PAGE = 1;

export class SafetyCenter extends MyComponent {
  readonly loginPasswordBtn!: Node;
  readonly warehousePasswordBtn!: Node;
  readonly bindPhoneBtn!: Node;
  readonly limitBtn!: Node;

  override onLoad() {
    super.onLoad();
    this.loginPasswordBtn.active = PlayerData.checkChangePassword();
    this.warehousePasswordBtn.active = PlayerData.checkTwoPassword() && GameUtil.instance.mUserInfo.IsTwoPassword;
    this.bindPhoneBtn.active = PlayerData.checkBindPhone();
    this.limitBtn.active = PlayerData.checkMoneyLimit();
  }

  override start() {
    PopLayerManager.closeView(views.PersonalInformation);
  }

  ChangeLoginPasswordLayer() {
    PopLayerManager.popView(views.ChangeLoginPasswordLayer);
  }

  ChangeWarehousePasswordLayer() {
    PopLayerManager.popView(views.ChangeWarehousePasswordLayer);
  }

  ChangeBindPhoneLayer() {
    if (PlayerData.checkRealNameCertify() || !PlayerData.checkServerControlRealNameCertify()) {
      PopLayerManager.popView(views.ChangeBindPhoneLayer);
      return;
    }
    const { isNicknameLogin } = GameUtil.instance.mUserInfo;
    const form = isNicknameLogin ? views.realAuthLayer2 : views.realAuthLayer;
    const verify = () => void PopLayerManager.popView(form);
    askPlayer(Language.lang('realname_notyet'), ['realName_verify', verify], ['common_notNow']);
  }

  TrustMachineLayer() {
    if (PlayerData.getVipLevel() >= TRUST_VIP) PopLayerManager.popView(views.TrustMachineLayer);
    else askPlayer(Language.lang('need_vip3'), ['common_ok']);
  }

  /** How much may be paid a day. */
  limitBtnClick() {
    PopLayerManager.popView(views.AccountSafetyCenter, LIMIT_PAGE);
  }

  closeBtnClick() {
    PopLayerManager.closeView(views.SafetyCenter);
  }
}
