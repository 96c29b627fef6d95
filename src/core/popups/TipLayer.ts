// A short notice with one button. Whoever gives that button something to do closes the notice himself.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { closeOwnView } from './BgLayer';
import { dataOf } from './PopDataLayer';

export interface Notice {
  readonly source: string;
  readonly hideCloseBtn?: boolean;
  readonly sureCallBack?: () => void;
}

export class TipLayer extends Component {
  readonly btnClose!: Node;
  readonly content!: Label;

  override onLoad() {
    const { source = '', hideCloseBtn } = this.notice;
    this.content.text = source;
    this.btnClose.active = !hideCloseBtn;
  }

  private get notice(): Partial<Notice> {
    return dataOf<Notice | undefined>(this) ?? {};
  }

  sureBtnEvent() {
    const { sureCallBack } = this.notice;
    if (sureCallBack) sureCallBack();
    else this.close();
  }

  close() {
    closeOwnView(this);
  }
}
