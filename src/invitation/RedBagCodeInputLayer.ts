// Where a newcomer enters the code of the friend who has brought him.
import { Language } from '../base/Language';
import { MyComponent } from '../base/MyComponent';
import type { EditBox } from '../engine/editbox';
import { GameUtil } from '../player/GameUtil';
import { tellPlayer } from '../popups/messageBox';
import { popCongratulationsLayer } from '../popups/popRewards';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import { CODE_LENGTH, inviteCodeOf } from './inviteCode';
import { backToHub } from './RedBagLayer';

export class RedBagCodeInputLayer extends MyComponent {
  readonly editbox!: EditBox;

  async sureBtnClick() {
    const { text } = this.editbox;
    const wrong = faultOf(text);
    if (wrong) return void tellPlayer(Language.lang(wrong));
    const answer = await this.ask(ClientCmd.CODE_RED_PACK, { redPackCode: text });
    if (answer) popCongratulationsLayer(answer.rewards);
  }

  closeBtnClick() {
    backToHub(ViewConstantVals.RedBagCodeInputLayer);
  }
}

function faultOf(code: string) {
  const { userId } = GameUtil.instance.mUserInfo;
  if (!code) return 'redbag_input_empty';
  if (code === String(userId) || code === inviteCodeOf(userId)) return 'redbag_input_equal';
  return code.length === CODE_LENGTH ? undefined : 'redbag_input_error';
}
