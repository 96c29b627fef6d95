// The settings. Each takes effect at once, and is kept on this device.

import { ConstantVals } from '#core/base/ConstantVals';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { StorageKeys } from '#core/base/StorageKeys';
import { createShakePhone } from '#core/player/createShakePhone';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { showWordTips } from '#core/popups/hints';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import type { Toggle } from '#engine/button';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Slider } from '#engine/slider';
import type { Label } from '#engine/text/label';
import type { PackageUpdater } from '../updates/PackageUpdater';
import { askVersion } from '../updates/version';

declare module '#engine/events' {
  interface Payloads {
    SKILL_AUTO_FIRE: [use: 'on' | 'off'];
  }
}

export class NewSetUpLayer extends MyComponent {
  readonly musicSwitch!: Toggle;
  readonly musicSlider!: Slider;
  readonly soundSwitch!: Toggle;
  readonly soundSlider!: Slider;
  /** For special effects that are seen; `soundSwitch` is for those that are heard. */
  readonly effectSwitch!: Toggle;
  readonly effectLabel!: Label;
  readonly effectTips!: Node;
  readonly shakeSwitch!: Toggle;
  readonly shakeRow!: Node;
  readonly shakeQuestionMark!: Node;
  readonly autoFireSwitch!: Toggle;
  readonly versionLabel!: Label;
  readonly updateNode!: Node;
  readonly cannotUpdateNode!: Node;
  private isLatest = false;
  /** Brings a newer app. Only phones have one. */
  private updater?: PackageUpdater;

  override onLoad() {
    super.onLoad();
    const audio = AudioManager.instance;
    this.musicSwitch.isChecked = audio.bgMusicOpen;
    this.musicSlider.progress = audio.bgMusicVolume;
    this.soundSwitch.isChecked = audio.effectOpen;
    this.soundSlider.progress = audio.effectVolume;
    this.effectSwitch.isChecked = LoginManager.checkEffectOpen;
    this.shakeSwitch.isChecked = LoginManager.checkShakeOpen;
    this.autoFireSwitch.isChecked = GameUtil.instance.getSkillAutoFire() === 'on';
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
    if (this.updater) this.isLatest = Number(this.updater.updateMode) === 0;
    this.updateNode.active = optional && !this.isLatest;
    this.cannotUpdateNode.active = optional && this.isLatest;
  }

  musicListener(open: boolean) {
    AudioManager.instance.bgMusicOpen = open;
    click();
  }

  audioEffectListener(open: boolean) {
    AudioManager.instance.effectOpen = open;
    click();
  }

  /**
   * If the volume is at zero when the finger leaves the slider, the music stops. It begins again as soon as it can be heard.
   */
  setMusicVolume(volume: number) {
    const wasSilent = !AudioManager.instance.bgMusicVolume;
    AudioManager.instance.bgMusicVolume = volume;
    if (volume && wasSilent) AudioManager.recoveryBg();
  }

  setSoundVolume(volume: number) {
    AudioManager.instance.effectVolume = volume;
  }

  /** Stores both volumes, when the finger has left the slider. */
  keepVolumes() {
    const { bgMusicVolume, effectVolume } = AudioManager.instance;
    if (!bgMusicVolume) AudioManager.stopBg();
    platform.storage.setItem(StorageKeys.BG_MUSIC_VOLUME, String(bgMusicVolume));
    platform.storage.setItem(StorageKeys.GAME_EFFECT_VOLUME, String(effectVolume));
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

  autoFireListener(open: boolean) {
    const use = open ? 'on' : 'off';
    platform.storage.setItem(StorageKeys.SKILL_AUTO_FIRE, use);
    GameUtil.instance.setSkillAutoFire(use);
    bus.emit(ConstantVals.SKILL_AUTO_FIRE, use);
    click();
  }

  /** On a phone, looks for a newer app. In a browser, the page is loaded anew, which brings the newest version. */
  async updateBtnListener() {
    if (this.updater) {
      const callback = () => this.isValid && this.refreshProperty();
      return this.updater.checkPackageUpdate({ callback, grayUpdate: true });
    }
    const { door, desc } = await this.alive(askVersion());
    if (door === 'open' && isNewer(desc)) platform.reload();
    this.isLatest = true;
    this.refreshProperty();
  }

  closeListener() {
    PopLayerManager.closeView(ViewConstantVals.SetUpLayer);
  }

  private showMode() {
    const mode = LoginManager.checkEffectOpen ? 'NewSetUp_des8' : 'NewSetUp_des9';
    this.effectLabel.text = `(${Language.lang(mode)})`;
  }
}

const click = () => AudioManager.instance.playBtnEffect(0);

function isNewer(desc: string) {
  try {
    return JSON.parse(desc).jsVersion !== GlobalConfig.jsVersion;
  } catch {
    return false;
  }
}
