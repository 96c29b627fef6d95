// The help window: common questions with their answers, and ways to contact the support.

import { ConstantVals } from '#core/base/ConstantVals';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { ScrollView } from '#engine/scroll';
import type { Tab, WordButton } from '#ui';

/** The web form of the online support: the one that the build names, or our own, which is told the player's language. */
const form = () =>
  (import.meta.env.VITE_SERVICE_URL as string | undefined) ||
  `${GlobalConfig.web_url}/submitform-fishing/#${Language.name}`;
/** The seconds until the player can open the form again. */
const AGAIN = 2;
/** The seconds in which the list goes on to an answer that would unfold below its edge. */
const SCROLLS = 0.3;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    CustomerServer: undefined;
  }
}

export class CustomerServer extends MyComponent {
  readonly AnswerNodes!: readonly Node[];
  readonly hideBtnNodes!: readonly Node[];
  readonly list!: ScrollView;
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
    if (!answer.active) return;
    answer.parent!.arrangeNow(); // only then it has a place
    const below = this.list.node.worldBox.y - answer.worldBox.y;
    if (below > 0) this.list.scrollTo(this.list.offset + below, SCROLLS);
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
