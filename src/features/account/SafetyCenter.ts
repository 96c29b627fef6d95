// The safety centre: leads to all that protects the account, such as passwords and the trusted device.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { askPlayer, openBox } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import type { Node } from '#engine/node';

/** The VIP level from which a player may have a trusted device. */
const TRUST_VIP = 3;
/** The number of the page for the spending limit, among the account's settings. */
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
    else openBox({ text: Language.lang('need_vip3') });
  }

  /** Opens the page for the daily spending limit. */
  limitBtnClick() {
    PopLayerManager.popView(views.AccountSafetyCenter, LIMIT_PAGE);
  }
}
