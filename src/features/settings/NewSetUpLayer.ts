// The settings. Each takes effect at once, and is kept on this device.

import { GlobalConfig } from '#core/base/GlobalConfig';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { createShakePhone } from '#core/player/createShakePhone';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { showWordTips } from '#core/popups/hints';
import { AudioManager } from '#core/sound/AudioManager';
import type { Toggle } from '#engine/button';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Label } from '#engine/text/label';
import type { PackageUpdater } from '../updates/PackageUpdater';

export class NewSetUpLayer extends MyComponent {
  readonly musicSwitch!: Toggle;
  readonly soundSwitch!: Toggle;
  /** For special effects that are seen; `soundSwitch` is for those that are heard. */
  readonly effectSwitch!: Toggle;
  readonly effectLabel!: Label;
  readonly effectTips!: Node;
  readonly shakeSwitch!: Toggle;
  readonly shakeRow!: Node;
  readonly shakeQuestionMark!: Node;
  readonly versionLabel!: Label;
  readonly updateNode!: Node;
  readonly cannotUpdateNode!: Node;
  /** Brings a newer app. Only phones have one. */
  private updater?: PackageUpdater;

  override onLoad() {
    super.onLoad();
    this.musicSwitch.isChecked = AudioManager.instance.bgMusicOpen;
    this.soundSwitch.isChecked = AudioManager.instance.effectOpen;
    this.effectSwitch.isChecked = LoginManager.checkEffectOpen;
    this.shakeSwitch.isChecked = LoginManager.checkShakeOpen;
    this.versionLabel.text = Language.lang('NewSetUp_des7', '', [`ver${GlobalConfig.resVersion}`]);
    showWordTips(this.effectTips, Language.lang('NewSetUp_des5'));
    showWordTips(this.shakeQuestionMark, Language.lang('NewSetUp_des6'));
    this.showMode();
    this.refreshProperty();
    if (platform.host) void this.findUpdater();
  }

  private async findUpdater() {
    const { PackageUpdater } = await this.alive(import('../updates/PackageUpdater'));
    this.updater = PackageUpdater.getInstance();
    this.refreshProperty();
  }

  /** The switch for vibration and the button for updates are shown only if the server allows them. */
  override refreshProperty() {
    this.shakeRow.active = PlayerData.checkShakeOptionOpen();
    const optional = !PlayerData.checkForceUpdateOpen();
    const isLatest = !!this.updater && Number(this.updater.updateMode) === 0;
    this.updateNode.active = optional && !isLatest;
    this.cannotUpdateNode.active = optional && isLatest;
  }

  musicListener(open: boolean) {
    AudioManager.instance.bgMusicOpen = open;
    click();
  }

  audioEffectListener(open: boolean) {
    AudioManager.instance.effectOpen = open;
    click();
  }

  effectListener(open: boolean) {
    LoginManager.checkEffectOpen = open;
    this.showMode();
    click();
  }

  shakeListener(open: boolean) {
    LoginManager.checkShakeOpen = open;
    createShakePhone(0.03);
    click();
  }

  /** Looks for a newer app. In a browser there is none, and nothing happens. */
  updateBtnListener() {
    const callback = () => this.isValid && this.refreshProperty();
    void this.updater?.checkPackageUpdate({ callback, grayUpdate: true, owner: this });
  }

  closeListener() {
    this.closeBtnClick();
  }

  private showMode() {
    const mode = LoginManager.checkEffectOpen ? 'NewSetUp_des8' : 'NewSetUp_des9';
    this.effectLabel.text = `(${Language.lang(mode)})`;
  }
}

const click = () => AudioManager.instance.playBtnEffect(0);
