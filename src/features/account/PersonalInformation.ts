// The player's profile: his face and name, how far he has come, what he owns, and the ways to secure it.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { showFace } from '#core/base/webPictures';
import { ITEM } from '#core/items/ids';
import { copyToClipBoard } from '#core/phone/clipboard';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { type ViewEntry, ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { ProgressBar } from '#ui';
import { medal } from '#ui/prizes/honours';
import { boundWords } from './maskContact';

export class PersonalInformation extends MyComponent {
  readonly headIcon!: Sprite;
  readonly headIconBorder!: Sprite;
  /** The frames around the player's picture: the ordinary one, and that of players who have paid. */
  readonly headIconBorderSF!: readonly [Picture, Picture];
  readonly nicknameLabel!: Label;
  readonly userIdLabel!: Label;
  readonly levelLabel!: Label;
  readonly levelProgressBar!: ProgressBar;
  readonly expProLabel!: Label;
  readonly becomeVipNode!: Node;
  readonly vipLvLabel!: Label;
  /** The place for the shield that shows the VIP level. */
  readonly vipShield!: Node;
  readonly goldLabel!: Label;
  readonly diamondLabel!: Label;
  readonly ticketLabel!: Label;
  readonly bindPhoneNode!: Node;
  readonly boundNode!: Label;
  readonly setNickNameBtn!: Node;
  readonly safetyCenterNode!: Node;
  /** Stands in place of the name while the player has not chosen one. */
  readonly nameHint!: Node;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.REFRESH_HALL_INFO, this.refreshProperty);
    this.regEvent(ConstantVals.REFRESH_HEAD_ICON, this.loadFace);
    this.loadFace();
    this.refreshProperty();
  }

  override refreshProperty() {
    this.nicknameLabel.text = GameUtil.instance.mUserInfo.nickName;
    this.userIdLabel.text = `ID: ${PlayerData.userId}`;
    const hasPaidFrame = PlayerData.getServerTime() < PlayerData.getPayFaceEndTime();
    this.headIconBorder.picture = this.headIconBorderSF[hasPaidFrame ? 1 : 0];

    const [have, need] = [PlayerData.getCurLvExp(), PlayerData.getCurLvToNextLvExp()];
    this.levelLabel.text = `Lv. ${PlayerData.getLevel()}`;
    this.levelProgressBar.progress = have / need;
    this.expProLabel.text = `${have}/${need}`;

    this.goldLabel.text = PlayerData.getGold();
    this.diamondLabel.text = PlayerData.getDiamond();
    this.ticketLabel.text = PlayerData.getItemByKey(ITEM.ticket);
    this.showVip();
    this.showWays();
  }

  private showVip() {
    const level = PlayerData.getVipLevel();
    this.becomeVipNode.active = !level;
    this.vipLvLabel.text = level ? `VIP ${level}` : '';
    this.vipShield.clear();
    this.vipShield.put(medal(level, 58));
  }

  /** Shows the buttons for what the player has not done for his account yet. */
  private showWays() {
    const { isNicknameLogin, bindPhoneNum } = GameUtil.instance.mUserInfo;
    const canBind = PlayerData.checkBindPhone();
    this.setNickNameBtn.active = !isNicknameLogin;
    this.bindPhoneNode.active = canBind && !bindPhoneNum;
    this.boundNode.active = canBind && !!bindPhoneNum;
    this.boundNode.text = boundWords();
    const hasSafetyCenter = !!bindPhoneNum && PlayerData.checkSafetyCenter();
    this.nameHint.active = hasSafetyCenter && !isNicknameLogin;
    this.safetyCenterNode.active = hasSafetyCenter && isNicknameLogin;
  }

  private loadFace() {
    showFace(this.headIcon, PlayerData.userId, GameUtil.instance.mUserInfo.faceIconUrl);
  }

  changeHeadIcon() {
    PopLayerManager.popView(views.ChoosePhotoLayer);
  }

  copyUserId() {
    void copyToClipBoard(String(PlayerData.userId));
  }

  checkVipLevel() {
    PopLayerManager.popView(views.VipPrivilegeLayer);
  }

  /**
   * Opens the form for a name; where the server allows it, the one that also sets a password, with which the account opens on
   * any device.
   */
  setNickNameClick() {
    this.openAsOwner(PlayerData.checkNickOpen() ? views.SetAccountPassword : views.SetNickNameLayer);
  }

  bindPhoneNumLayer() {
    PopLayerManager.popView(views.BindPhoneNumLayer);
  }

  /** Spare: nothing uses it at present. */
  openBoundPhoneLayer() {
    PopLayerManager.popView(views.BoundPhoneLayer);
  }

  accountSafetyCenter() {
    const isBound = !!GameUtil.instance.mUserInfo.bindPhoneNum || !PlayerData.checkBindPhone();
    if (isBound) this.openAsOwner(views.SafetyCenter);
    else PopLayerManager.popView(views.BindPhoneNumLayer);
  }

  /** Opens a view that changes the account. If an address is bound, the player first has to enter a code that is sent there. */
  private openAsOwner(view: ViewEntry<undefined>) {
    const { bindPhoneNum, checkPhone } = GameUtil.instance.mUserInfo;
    if (!bindPhoneNum || checkPhone || !PlayerData.checkBindPhone()) PopLayerManager.popView(view);
    else PopLayerManager.popView(views.BindPhoneNumLayer1, view);
  }
}
