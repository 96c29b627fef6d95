// The button that asks for a code. Then it counts the seconds until another one can be had.

import { Language } from '../../core/base/Language';
import { countDownTo } from '../../core/player/countDown';
import { PlayerData } from '../../core/player/PlayerData';
import { tellPlayer } from '../../core/popups/messageBox';
import { Component } from '../../engine/component';
import type { Label } from '../../engine/text/label';
import type { WordButton } from '../../ui';

/** Milliseconds between two codes. */
const PAUSE = 60_000;

export class CodeSender extends Component {
  constructor(
    readonly getCodeBtn: WordButton,
    readonly countDownLabel: Label,
  ) {
    super();
  }

  /** `asked` gives the server's time at which the code went out; none did when it is null or 0. */
  async send(asked: Promise<{ result: number } | null>) {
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
