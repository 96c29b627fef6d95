// A letter that greets a returning player. A touch opens it, and then the window with his gifts follows.
import { StorageKeys } from '#core/base/StorageKeys';
import { tell } from '#core/net/requests';
import { closeOwnView } from '#core/popups/BgLayer';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { byAsking } from '#core/popups/ways';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import type { Button } from '#engine/button';
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';

const openGift = byAsking(ClientCmd.OLD_PLAYER_RETURN, ViewConstantVals.ComebackGiftLayer);

export class ComebackLetterLayer extends Component {
  /** Covers the whole screen, so that a touch anywhere opens the letter. */
  readonly bgBtn!: Button;
  /** The letter, with the clips in which it appears and opens. */
  readonly letterNode!: Animation;
  readonly hintNode!: Node;

  override onLoad() {
    this.bgBtn.interactable = this.hintNode.active = false;
    this.letterNode.on('finished', this.goOn, this);
  }

  private goOn(clip: string) {
    if (clip !== 'open') {
      this.bgBtn.interactable = this.hintNode.active = true;
      return;
    }
    openGift(); // opened first: whoever waits for the letter to close then waits for this window, too
    closeOwnView(this);
  }

  clickLetter() {
    this.bgBtn.interactable = this.hintNode.active = false;
    tell(ClientCmd.OLD_PLAYER_EMAILER);
    platform.storage.setItem(StorageKeys.IS_LETTER_OPENED, '1');
    AudioManager.instance.playEffect(AudioManager.WELCOME);
    this.letterNode.play('open');
  }
}
