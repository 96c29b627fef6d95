// The first thing at the start of the game: it asks the version service where the servers are, updates the game on phones, and
// then lets the player log in.

import { GlobalConfig } from '#core/base/GlobalConfig';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { StorageKeys } from '#core/base/StorageKeys';
import type { I18nRichText } from '#core/i18n/localized';
import { MySdk } from '#core/phone/MySdk';
import { LoginManager } from '#core/player/LoginManager';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import type { Toggle } from '#engine/button';
import type { Component } from '#engine/component';
import { onKey } from '#engine/keys';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Label } from '#engine/text/label';
import { askVersion, takeAddresses } from './version';

interface Parts {
  /** The login, which is switched off until the version is known. */
  login: Component;
  /** Nodes that are shown until then, and others that are shown afterwards. */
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

  /** This has to run before the first frame: on a slow device, the player may tap before the second one. */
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

  /** Asks the version service. If the servers are closed for maintenance, the player reads it only when he wants to log in. */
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
    // a browser's page may be unable to close itself, so there the player can only try again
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

/** Whether the player accepts the agreement: true until he has taken that back. */
function readAgreement() {
  const stored = platform.storage.getItem(StorageKeys.IS_AGREEMENT);
  if (stored && stored !== '1') return false;
  platform.storage.setItem(StorageKeys.IS_AGREEMENT, '1');
  return true;
}
