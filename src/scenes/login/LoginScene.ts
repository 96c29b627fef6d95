// The first screen. A newcomer logs in with one tap, and so does the player who was here last. It is enabled when the version
// of the game is known.

import { ConstantVals } from '#core/base/ConstantVals';
import { E_language, Language, type LanguageName } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { notices } from '#core/base/notices';
import { StorageKeys } from '#core/base/StorageKeys';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { sceneEntered } from '#core/line/lineCut';
import { checkIsAgree, fastLogin, httpLogin, pageLogin, thirdRegister } from '#core/line/road';
import { umCounter } from '#core/phone/counter';
import { MySdk } from '#core/phone/MySdk';
import { getUrlAccount } from '#core/phone/pageAccount';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { askPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ConnectionManager } from '#core/session/ConnectionManager';
import { loadScene } from '#core/session/changeScene';
import { checkLoginRecord, type LoginHistoryEntry, readHistory } from '#core/session/history';
import { AudioManager } from '#core/sound/AudioManager';
import type { Toggle } from '#engine/button';
import { cameFrom, isOutdated } from '#engine/newBuild';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';
import type { Label } from '#engine/text/label';
import type { Touch } from '#engine/touch';
import { setWords } from '#ui';
import { channelButtons } from './channels';
import { whenOpen } from './checked';
import { requestLoginOpen } from './requestLoginOpen';

/**
 * The login type for games that run inside another service: that one says who plays, and the game's own accounts can't be used.
 */
const CHANNEL_MODE = 2;

/** What is loaded while the player is still here: the hall, and two views that must open without the server. */
const NEXT = [`scenes/${ConstantVals.HALLSCENENAME}`, 'scenes/Load', ViewConstantVals.reconnect.path];

async function fetchNext() {
  for (const path of NEXT) if (resources.has(path)) await resources.load(path);
}

export class LoginScene extends MyComponent {
  /** The buttons for newcomers, and those for the player who was here last. */
  readonly firstNode!: Node;
  readonly accountNode!: Node;
  readonly nickLabel!: Label;
  readonly langMenu!: Node;
  /** The words on the button that logs in with one tap. */
  readonly oneTapLabel!: Label;
  /** The buttons for the game's own accounts: to log in by name, to make a new one, and to find a forgotten one. */
  readonly ownWays!: readonly Node[];
  readonly btnLang!: Node;
  /** Where the progress of an update is shown, and what is hidden meanwhile. */
  readonly hotNode!: Node;
  readonly hotHideNode!: Node;
  readonly toggleButton!: Toggle;
  private firstItem?: LoginHistoryEntry;

  override onLoad() {
    super.onLoad();
    // a touch beside the open list of languages closes it, and still reaches what it has hit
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
    // before the first login it isn't known whether languages can be chosen, and a player who can't read this one needs the
    // button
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
    else requestLoginOpen(); // in a browser, asks whether the game can be installed as an app
    MySdk.ins.reportData('Splash_Screen', 'LoginScene', '1');
    umCounter('A_LoginScene', '新进入登录界面');
    AudioManager.instance.playHallBg();
    if ((cameFrom() || ConstantVals.LOGINSCENENAME) !== ConstantVals.LOGINSCENENAME) this.comeBack();
  }

  /** The page has come back, for a new build or a graphics card: who was further than here gets to the hall without a tap. */
  private comeBack() {
    if (this.firstItem) this.startGameClick();
    else this.fastLogin();
  }

  override onDestroy() {
    notices.closeToast();
    AudioManager.instance.stopBg();
    super.onDestroy();
  }

  /** Shows the account that was here last; if there is none, the buttons for newcomers. */
  private handleBtnStatus() {
    const isKnown = MySdk.ins.getLoginType() === CHANNEL_MODE || !!getUrlAccount(); // another service says who plays
    if (isKnown) setWords(this.oneTapLabel, 'login_start'); // so the button doesn't speak of a guest
    this.firstItem = isKnown ? undefined : readHistory()[0];
    this.nickLabel.text = this.firstItem?.nickName ?? '';
    this.firstNode.active = !this.firstItem;
    this.accountNode.active = !!this.firstItem;
  }

  /** If the phone's app offers outside channels to log in with, their buttons replace that for guests. */
  private offerChannels(channels: readonly string[]) {
    const buttons = channelButtons(channels);
    if (!buttons) return;
    this.firstNode.find('button_fastLogin')!.active = false;
    this.firstNode.put(buttons);
  }

  // ── ways in ──

  /** Logs a newcomer in with one tap. */
  fastLogin() {
    const page = getUrlAccount();
    if (MySdk.ins.getLoginType() === CHANNEL_MODE) whenOpen(() => thirdRegister());
    else if (page) whenOpen(() => pageLogin(page));
    else whenOpen(async () => httpLogin(await MySdk.ins.getUUID()));
  }

  /** Logs in the player who was here last. */
  startGameClick() {
    const { firstItem } = this;
    if (firstItem) whenOpen(() => fastLogin(firstItem));
  }

  nickLoginClick() {
    if (checkIsAgree() && checkLoginRecord()) PopLayerManager.popView(ViewConstantVals.NickNameLoginLayer);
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
    notices.closeToast();
    if (await isOutdated()) return; // the page comes back by itself, unless a box is open
    askPlayer(Language.lang('LoadingError'), ['loading_reload', platform.reload]);
  }

  // ── agreement, language, help ──

  radioButtonClicked(isChecked: boolean) {
    LoginManager.isAgree = isChecked;
    platform.storage.setItem(StorageKeys.IS_AGREEMENT, isChecked ? '1' : '0');
  }

  showAgreement() {
    PopLayerManager.popView(ViewConstantVals.UserProtocol);
  }

  btnLangMenu() {
    this.langMenu.active = !this.langMenu.active;
  }

  /** Changes the language. On a phone, its newest words are downloaded first, unless the game itself is still being updated. */
  async btnChoseLang(language: E_language) {
    this.langMenu.active = false;
    if (!platform.host || !this.enabled || language === E_language.zh) return this.speak(language);
    const { SubpackageMgr } = await this.alive(import('#features/updates/SubpackageMgr'));
    const { hotNode, hotHideNode, btnLang } = this;
    const parts = { hotNode, hotHideNode: [hotHideNode, btnLang] };
    const packs = this.node.get(SubpackageMgr) ?? this.node.addComponent(new SubpackageMgr(parts));
    packs.subHotUpdate(`lang${E_language[language]}`, () => this.speak(language));
  }

  private async speak(language: E_language) {
    platform.storage.setItem(StorageKeys.SET_LANGUAGE, String(language));
    await i18nMgr.setLanguage(E_language[language] as LanguageName);
    LoginManager.sendLang(i18nMgr.getLanguage()); // the former one, if its words could not be had
  }

  connectService() {
    PopLayerManager.popView(ViewConstantVals.CustomerServer);
  }

  exitBtnClick() {
    MySdk.ins.endGame();
  }
}
