// Asks for the second password, which opens the warehouse.
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import type { Node } from '#engine/node';
import type { WordButton } from '#ui';
import { Password } from '../rules';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    InputSecPasswordLayer: undefined;
    SetSecPasswordLayer: undefined;
  }
}

export class InputSecPasswordLayer extends MyComponent {
  readonly editBox!: EditBox;
  readonly sureBtn!: WordButton;
  /** The field with its button, and the buttons that take their place after a wrong password. */
  readonly inputNode!: Node;
  readonly errorNode!: Node;

  /** Sends the password. The bag's window hears the answer, too, and opens the warehouse. */
  async sureBtnClick() {
    const passWord = this.editBox.text;
    this.sureBtn.interactable = false;
    const answer = await this.ask(ClientCmd.READ_ITEMS_STORANGE, { passWord, type: 0 });
    this.sureBtn.interactable = true;
    if (answer?.retCode === Password.wrong) this.show(true);
    if (answer?.retCode !== Password.accepted) return;
    GameUtil.instance.mUserInfo.userSecPwdString = passWord;
    this.closeBtnClick();
  }

  tryAgainBtnClick() {
    this.editBox.text = '';
    this.show(false);
  }

  private show(isWrong: boolean) {
    this.inputNode.active = !isWrong;
    this.errorNode.active = isWrong;
  }
}
