// The form in which the player writes to the makers of the game.

import { ConstantVals } from '#core/base/ConstantVals';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import { bus } from '#engine/events';

declare module '#engine/events' {
  interface Payloads {
    CUSTOMSERVER_BTN: [];
  }
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    /** True: the help window opens again when this one closes. */
    FileComplaintsNode: boolean | undefined;
  }
}

/** The most letters that the server keeps. */
export const LONGEST = 1000;

export class FileComplaints extends MyComponent {
  readonly complaints!: EditBox;

  async submitClick() {
    const { text } = this.complaints;
    // Trimming only serves this check: the text itself is sent with its outer spaces.
    if (!text.trim()) return void tellPlayer(Language.lang('emptyInput'));
    // Spreading counts code points, not UTF-16 units: an emoji that counts as 2 in text.length can
    // count as 1 here. Exactly 1000 still passes.
    if ([...text].length > LONGEST) return void tellPlayer(Language.lang('input_tooLong', '', [LONGEST]));
    const uid = PlayerData.userId;
    const sent = await this.ask(ClientCmd.USER_FEEDBACK, { uid, text, version: GlobalConfig.jsVersion });
    // Without an answer the form stays open and keeps its text. Otherwise it closes through the
    // callback of the message.
    if (sent) tellPlayer(Language.lang('CustomServer_Idea_seccess'), () => this.leave());
  }

  override closeBtnClick() {
    this.leave();
    if (dataOf(this)) PopLayerManager.popView(ViewConstantVals.CustomerServer);
  }

  /**
   * Emits the event on which an open help window chooses its questions tab again. It calls the
   * inherited closeBtnClick, not the override above, so that a form closed after sending doesn't
   * bring up the help window.
   */
  private leave() {
    bus.emit(ConstantVals.CUSTOMSERVER_BTN);
    super.closeBtnClick();
  }
}
