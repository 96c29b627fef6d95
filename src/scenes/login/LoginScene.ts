// The first screen: one tap lets a new player in, another the one who was here last. It is enabled once the version is known.

import { ConstantVals } from '../../core/base/ConstantVals';
import { E_language, Language, type LanguageName } from '../../core/base/Language';
import { MyComponent } from '../../core/base/MyComponent';
import { i18nMgr } from '../../core/i18n/i18nMgr';
import { sceneEntered } from '../../core/line/lineCut';
import { checkIsAgree, fastLogin, httpLogin, pageLogin, thirdRegister } from '../../core/line/road';
import { umCounter } from '../../core/phone/counter';
import { MySdk } from '../../core/phone/MySdk';
import { getUrlAccount } from '../../core/phone/pageAccount';
import { GameUtil } from '../../core/player/GameUtil';
import { LoginManager } from '../../core/player/LoginManager';
import { PlayerData } from '../../core/player/PlayerData';
import { askPlayer } from '../../core/popups/messageBox';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { ConnectionManager } from '../../core/session/ConnectionManager';
import { loadScene } from '../../core/session/changeScene';
import { checkLoginRecord, type LoginHistoryEntry, readHistory } from '../../core/session/history';
import { AudioManager } from '../../core/sound/AudioManager';
import type { Toggle } from '../../engine/button';
import type { Node } from '../../engine/node';
import { platform } from '../../engine/platform';
import { resources } from '../../engine/resources';
import type { Label } from '../../engine/text/label';
import type { Touch } from '../../engine/touch';
import { setWords } from '../../ui';
import { channelButtons } from './channels';
import { whenOpen } from './checked';
import { requestLoginOpen } from './requestLoginOpen';

/** A channel says who plays; the game's own accounts are out of use. */
const CHANNEL_MODE = 2;

/** The hall first, then what must work there without the server: the way to other scenes, and the sign that the line is cut. */
const NEXT = [`scenes/${ConstantVals.HALLSCENENAME}`, 'scenes/Load', ViewConstantVals.reconnect.path];

async function fetchNext() {
  for (const path of NEXT) if (resources.has(path)) await resources.load(path);
}

export class LoginScene extends MyComponent {
  /** For those who play for the first time, and for the one who played last. */
  readonly firstNode!: Node;
  readonly accountNode!: Node;
  readonly nickLabel!: Label;
  readonly langMenu!: Node;
  /** The words of the one tap. */
  readonly oneTapLabel!: Label;
  /** The game's own accounts: by name, a new one, and one that was forgotten. */
  readonly ownWays!: readonly Node[];
  readonly btnLang!: Node;
  /** Where an update shows, and what it takes the place of. */
  readonly hotNode!: Node;
  readonly hotHideNode!: Node;
  readonly toggleButton!: Toggle;
  private firstItem?: LoginHistoryEntry;

  override onLoad() {
    super.onLoad();
    // a touch beside the open menu closes it, and does what it was meant for
    this.node.on('guardstart', ({ point }: Touch) => {
      const { langMenu } = this;
      const isBeside = !langMenu.contains(point) && !this.btnLang.contains(point);
      if (langMenu.active && isBeside) langMenu.active = false;
      return true;
    });
    const watch = ConnectionManager.instance;
    watch.currentSceneName = ConstantVals.LOGINSCENENAME;
    watch.isConnectingGame = watch.isConnectingLogin = watch.isTrying = false;
    LoginManager.initParams();
    LoginManager.sendLang(i18nMgr.getLanguage());
    GameUtil.instance.isFirstEnter = false;
    GameUtil.instance.isGameEntered = false;
    for (const way of this.ownWays) way.active = MySdk.ins.getLoginType() !== CHANNEL_MODE;
    // before the first login nobody knows, and who can't read this language needs it
    this.btnLang.active = !PlayerData.areSwitchesKnown() || PlayerData.checkLanguageOpen();
    this.handleBtnStatus();
    this.offerChannels(MySdk.ins.getLoginBtns());
    this.regEvent(ConstantVals.LOGIN_TO_HALL, this.enterHall);
    this.regEvent(ConstantVals.DELETE_LOGIN_RECORD, this.handleBtnStatus);
    this.scheduleOnce(fetchNext); // while the player looks around
    if (import.meta.env.DEV) void import('./CreatePlayer').then(({ offerPlayers }) => offerPlayers(this.node));
  }

  override start() {
    if (platform.host) platform.host.keepScreenOn();
    else requestLoginOpen(); // whether there is an app: it matters where none is installed
    MySdk.ins.reportData('Splash_Screen', 'LoginScene', '1');
    umCounter('A_LoginScene', '新进入登录界面');
    AudioManager.instance.playHallBg();
  }

  override onDestroy() {
    PopLayerManager.closeToast();
    super.onDestroy();
  }

  /** Offers the account that was here last, if there is one. */
  private handleBtnStatus() {
    const isKnown = MySdk.ins.getLoginType() === CHANNEL_MODE || !!getUrlAccount(); // from outside
    if (isKnown) setWords(this.oneTapLabel, 'login_start'); // he is no guest
    this.firstItem = isKnown ? undefined : readHistory()[0];
    this.nickLabel.text = this.firstItem?.nickName ?? '';
    this.firstNode.active = !this.firstItem;
    this.accountNode.active = !!this.firstItem;
  }

  /** Outside channels take the place of the visitor's button. */
  private offerChannels(channels: readonly string[]) {
    if (!channels.length) return;
    this.firstNode.find('button_fastLogin')!.active = false;
    this.firstNode.put(channelButtons(channels));
  }

  // ── ways in ──

  /** One tap for a new player. */
  fastLogin() {
    const page = getUrlAccount();
    if (MySdk.ins.getLoginType() === CHANNEL_MODE) whenOpen(() => thirdRegister());
    else whenOpen(async () => (page ? pageLogin(page) : httpLogin(await MySdk.ins.getUUID())));
  }

  /** One tap for the one who was here last. */
  startGameClick() {
    const { firstItem } = this;
    if (firstItem) whenOpen(() => fastLogin(firstItem));
  }

  nickLoginClick() {
    const mayLogIn = checkIsAgree() && checkLoginRecord();
    if (mayLogIn) PopLayerManager.popView(ViewConstantVals.NickNameLoginLayer);
    return mayLogIn;
  }

  /** For a new password, and behind that, the form where it is used. */
  findClick() {
    if (this.nickLoginClick()) PopLayerManager.popView(ViewConstantVals.ForgetPassword);
  }

  registerClick() {
    if (checkIsAgree() && checkLoginRecord()) {
      PopLayerManager.popView(ViewConstantVals.CreateAccountLayer);
    }
  }

  switchBtnClick() {
    PopLayerManager.popView(ViewConstantVals.SwitchAccountLayer);
  }

  private async enterHall() {
    PlayerData.setLoginToHall(true);
    void fetchNext();
    const entered = await loadScene(ConstantVals.HALLSCENENAME, () => {
      sceneEntered(ConstantVals.HALLSCENENAME);
    });
    if (entered || !this.isValid) return;
    PopLayerManager.closeToast();
    askPlayer(Language.lang('LoadingError'), ['common_retry', () => this.enterHall()]);
  }

  // ── agreement, language, help ──

  radioButtonClicked(isChecked: boolean) {
    LoginManager.isAgree = isChecked;
    platform.storage.setItem(ConstantVals.IS_AGREEMENT, isChecked ? '1' : '0');
  }

  showAgreement() {
    PopLayerManager.popView(ViewConstantVals.UserProtocol);
  }

  btnLangMenu() {
    this.langMenu.active = !this.langMenu.active;
  }

  /** A phone fetches the newest words first, unless it is still busy with the game itself. */
  async btnChoseLang(language: E_language) {
    this.langMenu.active = false;
    if (!platform.host || !this.enabled || language === E_language.zh) return this.speak(language);
    const { SubpackageMgr } = await this.alive(import('../../features/updates/SubpackageMgr'));
    const { hotNode, hotHideNode, btnLang } = this;
    const parts = { hotNode, hotHideNode: [hotHideNode, btnLang] };
    const packs = this.node.get(SubpackageMgr) ?? this.node.addComponent(new SubpackageMgr(parts));
    packs.subHotUpdate(`lang${E_language[language]}`, () => this.speak(language));
  }

  private speak(language: E_language) {
    i18nMgr.setLanguage(E_language[language] as LanguageName);
    platform.storage.setItem(ConstantVals.SET_LANGUAGE, String(language));
    LoginManager.sendLang(language);
  }

  connectService() {
    PopLayerManager.popView(ViewConstantVals.CustomerServer);
  }

  exitBtnClick() {
    MySdk.ins.endGame();
  }
}
