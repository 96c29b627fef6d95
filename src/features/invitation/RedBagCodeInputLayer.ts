// A newcomer enters the code of the friend who has invited him.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { EditBox } from '#engine/editbox';
import { CODE_LENGTH, inviteCodeOf } from './inviteCode';
import { backToHub } from './RedBagLayer';

export class RedBagCodeInputLayer extends MyComponent {
  readonly editbox!: EditBox;

  sureBtnClick() {
    const { text } = this.editbox;
    // A fault is a language key, so a bad code is explained here and never reaches the server.
    const wrong = faultOf(text);
    if (wrong) return void tellPlayer(Language.lang(wrong));
    const done = ({ rewards }: Answer<ClientCmd.CODE_RED_PACK>) => popCongratulationsLayer(rewards);
    void this.ask(ClientCmd.CODE_RED_PACK, { redPackCode: text }, { done });
  }

  override closeBtnClick() {
    backToHub(this);
  }
}

/**
 * Gives the key of the first fault found, or undefined for a code that may be sent.
 */
function faultOf(code: string) {
  const { userId } = PlayerData;
  if (!code) return 'redbag_input_empty';
  // Both spellings are the player's own: number 123 matches 123 and 00000123. This comes before
  // the length check, which would otherwise report the short form as a mere error.
  if (code === String(userId) || code === inviteCodeOf(userId)) return 'redbag_input_equal';
  return code.length === CODE_LENGTH ? undefined : 'redbag_input_error';
}
