// The start of the game: learns which version the servers speak and where they are, and then opens the login.

import { ConstantVals } from '../../core/base/ConstantVals';
import { GlobalConfig } from '../../core/base/GlobalConfig';
import { Language } from '../../core/base/Language';
import { MyComponent } from '../../core/base/MyComponent';
import type { I18nRichText } from '../../core/i18n/localized';
import { MySdk } from '../../core/phone/MySdk';
import { LoginManager } from '../../core/player/LoginManager';
import { askPlayer, tellPlayer } from '../../core/popups/messageBox';
import type { Toggle } from '../../engine/button';
import type { Component } from '../../engine/component';
import { onKey } from '../../engine/keys';
import type { Node } from '../../engine/node';
import { platform } from '../../engine/platform';
import type { Label } from '../../engine/text/label';
import { askVersion, takeAddresses } from './version';

interface Parts {
  /** Sleeps until the version is known. */
  login: Component;
  /** Shown meanwhile, and shown from then on. */
  hotNode: Node;
  hotHideNode: Node;
  toggleButton: Toggle;
  version: I18nRichText;
  channelLabel: Label;
}

export class HotUpdateControl extends MyComponent {
  constructor(private readonly parts: Parts) {
    super();
    parts.login.enabled = false;
  }

  /** At once: on a slow device, a tap may come before the second frame. */
  override onLoad() {
    super.onLoad();
    const { toggleButton, channelLabel, version } = this.parts;
    toggleButton.isChecked = LoginManager.isAgree = readAgreement();
    const controlVersion = MySdk.ins.getControlVersion();
    const channelId = MySdk.ins.getSpreadId();
    Object.assign(GlobalConfig, {
      version: controlVersion,
      resVersion: controlVersion,
      nick_prefix: MySdk.ins.getNickNameFix(),
      channelId,
      channelName: String(channelId),
    });
    channelLabel.text = channelId;
    version.init('login_version', [controlVersion]);
    if (platform.host?.system === 'Android') onKey('Escape', () => MySdk.ins.endGame(), this); // the phone's back key
    void this.httpHotUpdate();
  }

  /** Maintenance shows when the player wants to log in. */
  private async httpHotUpdate() {
    this.show(false);
    const { door, desc, isSettled } = await this.alive(askVersion());
    if (door === 'unreachable' || !takeAddresses(desc)) return this.askAgain();
    if (isSettled || !platform.host) return this.show(true);
    const { updateApp } = await this.alive(import('./appUpdate'));
    updateApp(this.parts.hotNode, this.parts.version, () => this.show(true));
  }

  private askAgain() {
    const again = ['common_retry', () => void this.httpHotUpdate()] as const;
    const words = Language.lang('hotUpdate_error1');
    // the page of a browser may be unable to end itself: there, trying again is all that is left
    if (MySdk.ins.sdk) askPlayer(words, again, ['login_quit', () => MySdk.ins.endGame()]);
    else tellPlayer(words, again);
  }

  private show(open: boolean) {
    const { login, hotNode, hotHideNode } = this.parts;
    login.enabled = open;
    hotNode.active = !open;
    hotHideNode.active = open;
  }
}

/** The agreement counts as accepted until the player takes that back. */
function readAgreement() {
  const stored = platform.storage.getItem(ConstantVals.IS_AGREEMENT);
  if (stored && stored !== '1') return false;
  platform.storage.setItem(ConstantVals.IS_AGREEMENT, '1');
  return true;
}
