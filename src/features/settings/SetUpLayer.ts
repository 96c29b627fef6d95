// Two settings that only the older page has. They are kept on this device.

import { Language } from '#core/base/Language';
import { StorageKeys } from '#core/base/StorageKeys';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { Toggle } from '#engine/button';
import { Component } from '#engine/component';
import { platform } from '#engine/platform';

const { SCROLL_NEWS_STATUS, SET_DELEGATE_STATUS } = StorageKeys;

const keep = (key: string, on: boolean) => platform.storage.setItem(key, on ? 'on' : 'off');
const isOn = (key: string, atFirst: 'on' | 'off') => (platform.storage.getItem(key) || atFirst) === 'on';

export class SetUpLayer extends Component {
  readonly scrollNewsToggle!: Toggle;
  readonly delegateToggle!: Toggle;

  override onLoad() {
    this.scrollNewsToggle.isChecked = isOn(SCROLL_NEWS_STATUS, 'on');
    this.delegateToggle.isChecked = isOn(SET_DELEGATE_STATUS, 'off');
  }

  scrollNewsToggleEvent(on: boolean) {
    keep(SCROLL_NEWS_STATUS, on);
  }

  /** Turns the proxy on or off. It only helps players whose connection often breaks, so they are asked first. */
  delegateToggleEvent(on: boolean) {
    if (!on) return keep(SET_DELEGATE_STATUS, false);
    const yes = () => {
      keep(SET_DELEGATE_STATUS, true);
      tellPlayer(Language.lang('setup_delegate2'));
    };
    const no = () => {
      this.delegateToggle.isChecked = false;
    };
    askPlayer(Language.lang('setup_delegate'), ['settings_turnOn', yes], ['common_notNow', no]);
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.SetUpLayer);
  }
}
