// The button that has a code sent. Afterwards it counts down the seconds until another code can be asked for.

import { MINUTE } from '#core/base/days';
import { Language } from '#core/base/Language';
import { countDownTo } from '#core/player/countDown';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { Component } from '#engine/component';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';

/** Milliseconds between two codes. */
const PAUSE = MINUTE;

export class CodeSender extends Component {
  constructor(
    readonly getCodeBtn: WordButton,
    readonly countDownLabel: Label,
  ) {
    super();
  }

  /**
   * `asked` is the request for a code. Its answer is the server's time at which the code was sent, or null or 0 if none was.
   */
  async send(asked: Promise<{ result: number } | null | undefined>) {
    this.countFrom(PlayerData.getServerTime());
    const answer = await this.alive(asked);
    if (answer?.result) return this.countFrom(answer.result);
    this.stop();
    if (answer) tellPlayer(Language.lang('VerifyCode_error'));
  }

  countFrom(time: number) {
    this.show(true);
    countDownTo(
      this.countDownLabel,
      time + PAUSE,
      () => this.show(false),
      (seconds) => `${seconds}s`,
    );
  }

  private stop() {
    countDownTo(this.countDownLabel, 0);
    this.show(false);
  }

  private show(isCounting: boolean) {
    this.getCodeBtn.interactable = !isCounting;
    this.getCodeBtn.label.active = !isCounting;
    this.countDownLabel.active = isCounting;
  }
}
