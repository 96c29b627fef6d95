// The message box: tells something, or asks and leads on. Several may be open, and each closes by itself.
import { Component } from '#engine/component';
import { guarded } from '#engine/frame';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { checkBox, setWords } from '#ui';
import { closeOwnView } from './BgLayer';
import { dataOf } from './PopDataLayer';

type Callback = (() => void) | null | undefined;

/** What an opener hands over; whatever is missing or empty counts as not set. */
export type TipsLayerData = readonly [
  text?: string | null,
  sure?: Callback,
  hideClose?: boolean | null,
  /** Also of the close button, unless both answers have words of their own: then the cross is none of them. */
  cancel?: Callback,
  /** Only the sure button. */
  single?: boolean | null,
  toggle?: {
    readonly label: string;
    readonly func: (isChecked: boolean) => void;
  } | null,
  /** What the buttons say in place of "OK" and "Cancel". */
  answers?: readonly [sure: string, cancel?: string] | null,
  /** Gems that a yes costs: they stand on its button. */
  price?: number,
];

/** A message with more letters than that is written from the left, any other in the middle. */
const ONE_LINE = 13;
/** Size of the letters in a message that is too long for the usual ones. */
const SMALLER = 21;
/** The same where even those don't fit. */
const SMALLEST = 18;

export class TipsLayer extends Component {
  readonly btnSure!: Node;
  readonly btnCancel!: Node;
  readonly sureLabel!: Label;
  readonly cancelLabel!: Label;
  /** In place of "OK". */
  readonly priceNode!: Node;
  readonly priceLabel!: Label;
  readonly btnClose!: Node;
  readonly label_content!: Label;
  readonly richtext_Content!: Label;
  sureCallBack: Callback;
  cancelCallBack: Callback;
  closeCallBack: Callback;
  /** Of the message. */
  private maxHeight = 122;

  override onLoad() {
    const [text, sure, hideClose, cancel, single, toggle, answers, price] =
      dataOf<TipsLayerData | undefined>(this) ?? [];
    this.sureCallBack = sure;
    this.cancelCallBack = cancel;
    this.closeCallBack = answers?.[1] ? undefined : cancel;
    if (toggle) {
      this.label_content.y = 50;
      this.maxHeight = 82;
      this.node.put(checkBox(toggle.label, toggle.func).at(0, -18, { name: 'toggleNode' }));
    }
    if (answers?.[0]) setWords(this.sureLabel, answers[0]);
    if (answers?.[1]) setWords(this.cancelLabel, answers[1]);
    if (price) {
      this.priceLabel.text = String(price);
      this.priceNode.active = true;
      this.sureLabel.active = false;
    }
    if (text) this.setContent(text);
    if (hideClose) this.btnClose.active = false;
    if (single) this.showSureOnly();
  }

  setContent(text: string, hideClose = false, single = false) {
    this.write(this.label_content, text);
    this.label_content.align = text.length > ONE_LINE ? 0 : 0.5;
    if (hideClose) this.btnClose.active = false;
    if (single) this.showSureOnly();
  }

  /** For a text with marks; names in it must have gone through `escapeMarks`. */
  setRichContent(text: string) {
    this.write(this.richtext_Content, text);
  }

  setCloseTime(seconds: number) {
    this.scheduleOnce(() => closeOwnView(this), seconds);
  }

  showSureOnly() {
    this.btnCancel.active = false;
    this.btnSure.x = 0;
  }

  sureBtnEvent() {
    closeOwnView(this, () => this.sureCallBack?.(), true);
  }

  cancelBtnEvent() {
    guarded(() => this.cancelCallBack?.());
    closeOwnView(this, undefined, true);
  }

  closeBtnEvent() {
    guarded(() => this.closeCallBack?.());
    closeOwnView(this, undefined, true);
  }

  private write(label: Label, text: string) {
    label.text = text;
    if (label.height > this.maxHeight) label.fontSize = SMALLER;
    if (label.height > this.maxHeight) label.fontSize = SMALLEST;
  }
}
