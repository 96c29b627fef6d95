// The help window: common questions with their answers, and ways to contact the support.

import { ConstantVals } from '#core/base/ConstantVals';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Tab, WordButton } from '#ui';

/** The web form of the online support: the one that the build names, or our own, which is told the player's language. */
const form = () =>
  (import.meta.env.VITE_SERVICE_URL as string | undefined) ??
  `${GlobalConfig.web_url}/submitform-fishing/#${Language.name}`;
/** The seconds until the player can open the form again. */
const AGAIN = 2;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    CustomerServer: undefined;
  }
}

export class CustomerServer extends MyComponent {
  readonly AnswerNodes!: readonly Node[];
  readonly hideBtnNodes!: readonly Node[];
  /** The tabs: questions and feedback. */
  readonly leftBtnNodes!: readonly [Tab, Tab];
  readonly onlineBtn!: WordButton;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.CUSTOMSERVER_BTN, () => this.choose(0));
    this.choose(0);
  }

  private choose(chosen: 0 | 1) {
    this.leftBtnNodes.forEach((tab, i) => {
      tab.isChecked = i === chosen;
      tab.interactable = i !== chosen;
    });
  }

  fold(question: number) {
    const answer = this.AnswerNodes[question]!;
    answer.active = !answer.active;
    this.hideBtnNodes[question]!.scaleY *= -1;
  }

  feedbackClick() {
    this.choose(1);
    PopLayerManager.popView(ViewConstantVals.FileComplaintsNode);
  }

  onlineClick() {
    this.onlineBtn.interactable = false;
    this.scheduleOnce(() => {
      this.onlineBtn.interactable = true;
    }, AGAIN);
    bus.emit(ConstantVals.SHOW_WEBVIEW, encodeURI(form()));
  }
}
