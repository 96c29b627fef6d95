// The older settings page: volumes, and switches that the newer one lacks. Spare: nothing opens it at present.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { StorageKeys } from '#core/base/StorageKeys';
import { GameUtil } from '#core/player/GameUtil';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { AudioManager } from '#core/sound/AudioManager';
import type { Toggle } from '#engine/button';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import type { Slider } from '#engine/slider';
import { SliderHelper } from './SliderHelper';

declare module '#engine/events' {
  interface Payloads {
    SKILL_AUTO_FIRE: [use: 'on' | 'off'];
  }
}

/**
 * Storage holds text, so numbers go in through String and come back through Number.
 */
const keep = (key: string, value: string | number) => platform.storage.setItem(key, String(value));
const onOrOff = (on: boolean) => (on ? 'on' : 'off');

/** What is kept on this device; at first, `fresh`. */
function kept(key: string, fresh: string) {
  // An empty text counts as missing and gives way to `fresh`. A volume of zero survives, since the
  // text '0' is not empty.
  const value = platform.storage.getItem(key) || fresh;
  // Written back at once, so that code which reads the key directly, as keepMusicVolume does,
  // finds a value before the player has changed anything.
  keep(key, value);
  return value;
}

/**
 * At the start, stored settings flow into the controls; after that, the handlers carry changes the
 * other way. Dragging a slider changes only AudioManager, and storage follows on release.
 */
export class SetUpLayer extends MyComponent {
  readonly bgMusicSlider!: Slider;
  readonly effectSlider!: Slider;
  readonly gameEffectToggle!: Toggle;
  readonly scrollNewsToggle!: Toggle;
  readonly delegateToggle!: Toggle;
  readonly skillAutoFireToggle!: Toggle;

  override start() {
    this.bgMusicSlider.progress = Number(kept(StorageKeys.BG_MUSIC_VOLUME, '0.5'));
    this.effectSlider.progress = Number(kept(StorageKeys.GAME_EFFECT_VOLUME, '0.5'));
    // The width of the fill is computed from the progress, so this has to follow the two lines
    // that set it.
    for (const { node } of [this.bgMusicSlider, this.effectSlider]) node.get(SliderHelper)?.bgWidthRefresh();
    this.gameEffectToggle.isChecked = kept(StorageKeys.GAME_EFFECT_STATUS, 'on') === 'on';
    this.scrollNewsToggle.isChecked = kept(StorageKeys.SCROLL_NEWS_STATUS, 'on') === 'on';
    this.delegateToggle.isChecked = kept(StorageKeys.SET_DELEGATE_STATUS, 'off') === 'on';
    this.skillAutoFireToggle.isChecked = kept(StorageKeys.SKILL_AUTO_FIRE, 'on') === 'on';
    this.bgMusicSlider.onRelease = () => this.keepMusicVolume();
    this.effectSlider.onRelease = () => keep(StorageKeys.GAME_EFFECT_VOLUME, AudioManager.instance.effectVolume);
  }

  /** Music at zero stops, and begins anew when it can be heard again. */
  private keepMusicVolume() {
    const { bgMusicVolume } = AudioManager.instance;
    if (!bgMusicVolume) AudioManager.stopBg();
    // Storage still holds the volume from before this drag, because the new one is written only
    // afterwards. Going from 0 to 0.4 finds '0' here and restarts the music; going from 0.4 to 0.7
    // finds '0.4' and lets it play on.
    if (!Number(platform.storage.getItem(StorageKeys.BG_MUSIC_VOLUME))) AudioManager.recoveryBg();
    keep(StorageKeys.BG_MUSIC_VOLUME, bgMusicVolume);
  }

  onBgSliderVEvent({ progress }: Slider) {
    AudioManager.instance.bgMusicVolume = progress;
  }

  onGameEffectSliderVEvent({ progress }: Slider) {
    AudioManager.instance.effectVolume = progress;
  }

  /** Holds from the next start on. */
  gameEffectToggleEvent(on: boolean) {
    keep(StorageKeys.GAME_EFFECT_STATUS, onOrOff(on));
  }

  scrollNewsToggleEvent(on: boolean) {
    keep(StorageKeys.SCROLL_NEWS_STATUS, onOrOff(on));
  }

  skillAutoFireToggleEvent(on: boolean) {
    const use = onOrOff(on);
    // The same word is stored for the next start, handed to GameUtil and announced on the bus.
    keep(StorageKeys.SKILL_AUTO_FIRE, use);
    GameUtil.instance.setSkillAutoFire(use);
    bus.emit(ConstantVals.SKILL_AUTO_FIRE, use);
  }

  /** Turns the proxy on or off. It only helps players whose connection often breaks, so they are asked first. */
  delegateToggleEvent(on: boolean) {
    if (!on) return keep(StorageKeys.SET_DELEGATE_STATUS, 'off');
    // The switch already shows on while the question is open, but nothing is stored until the
    // player agrees. Refusing just moves the switch back.
    const yes = () => {
      keep(StorageKeys.SET_DELEGATE_STATUS, 'on');
      tellPlayer(Language.lang('setup_delegate2'));
    };
    const no = () => {
      this.delegateToggle.isChecked = false;
    };
    askPlayer(Language.lang('setup_delegate'), ['settings_turnOn', yes], ['common_notNow', no]);
  }
}
