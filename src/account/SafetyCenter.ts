// The safety centre: from here, everything that opens the account can be changed.
import { Language } from '../base/Language';
import { MyCommonpent } from '../base/MyCommonpent';
import type { Node } from '../engine/node';
import { GameUtil } from '../player/GameUtil';
import { PlayerData } from '../player/PlayerData';
import { askPlayer } from '../popups/messageBox';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';

/** Who may have a trusted device. */
const TRUST_VIP = 3;
/** Its place among the account's settings. */
const LIMIT_PAGE = 1;

/**
 * Decides on loading which settings the player sees, and opens the view for the one that is
 * clicked. The four buttons are set only once, so a change of the account while this is open does
 * not show or hide them. Two ways have a further check at the click: a new binding may need a real
 * name first, and a trusted device needs a VIP level.
 */
export class SafetyCenter extends MyCommonpent {
  readonly loginPasswordBtn!: Node;
  readonly warehousePasswordBtn!: Node;
  readonly bindPhoneBtn!: Node;
  readonly limitBtn!: Node;

  override onLoad() {
    super.onLoad();
    this.loginPasswordBtn.active = PlayerData.checkChangePassword();
    // Needs both: the feature has to be on offer, and the account must already have a second
    // password that can be changed.
    this.warehousePasswordBtn.active = PlayerData.checkTwoPassword() && GameUtil.instance.mUserInfo.IsTwoPassword;
    this.bindPhoneBtn.active = PlayerData.checkBindPhone();
    this.limitBtn.active = PlayerData.checkMoneyLimit();
  }

  override start() {
    // The personal page gives way only once this view starts, and closing this view does not bring
    // it back.
    PopLayerManger.closeView(views.PersonalInformation);
  }

  ChangeLoginPasswordLayer() {
    PopLayerManger.popView(views.ChangeLoginPasswordLayer);
  }

  ChangeWarehousePasswordLayer() {
    PopLayerManger.popView(views.ChangeWarehousePasswordLayer);
  }

  ChangeBindPhoneLayer() {
    // Goes straight to the change if the real name is certified, or if the server does not ask for
    // one. Only a player who is not certified while the server insists gets as far as the question
    // below.
    if (PlayerData.checkRealNameCertify() || !PlayerData.checkServerControlRealNameCertify()) {
      PopLayerManger.popView(views.ChangeBindPhoneLayer);
      return;
    }
    const { isNicknameLogin } = GameUtil.instance.mUserInfo;
    // Accounts that log in by nickname have a real-name form of their own. It opens only if the
    // player agrees to the question.
    const form = isNicknameLogin ? views.realAuthLayer2 : views.realAuthLayer;
    askPlayer(Language.lang('realname_notyet'), () => PopLayerManger.popView(form));
  }

  TrustMachineLayer() {
    // The level itself counts: 3 opens the view, 2 gets the message. That message leads nowhere,
    // so its callback is empty.
    if (PlayerData.getVipLevel() >= TRUST_VIP) PopLayerManger.popView(views.TrustMachineLayer);
    else askPlayer(Language.lang('need_vip3'), () => {});
  }

  /** How much may be paid a day. */
  limitBtnClick() {
    // The second argument is handed to the view as its data and picks the page to open.
    PopLayerManger.popView(views.AccountSafetyCenter, LIMIT_PAGE);
  }

  closeBtnClick() {
    PopLayerManger.closeView(views.SafetyCenter);
  }
}
