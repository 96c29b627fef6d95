// The window of the stand-in store, in which a developer chooses how a payment ends.

import { closeOwnView } from '#core/popups/BgLayer';
import { dataOf } from '#core/popups/PopDataLayer';
import { viewAt } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { HallMallRow } from './purchase';

/** The ways in which a payment at a phone's store can end. */
export type Payment = 'pay' | 'slow' | 'late' | 'refuse' | 'cancel';

interface Sale {
  readonly goods: HallMallRow;
  /** Called once, also if the window is closed in another way. */
  readonly decide: (how: Payment) => void;
}

export const storeCounter = viewAt<Sale>('hall/charge/storeCounter', { isHideBubble: true });

export class StoreCounter extends Component {
  readonly goodsLabel!: Label;
  readonly payLabel!: Label;
  private isDecided = false;

  override onLoad() {
    const { name = '', amount } = dataOf<Sale>(this).goods;
    this.goodsLabel.text = name;
    this.payLabel.text = wordsOf('store_pay', [`¥${amount}`]);
  }

  override onDestroy() {
    this.decide('cancel');
  }

  choose(how: Payment) {
    this.decide(how);
    closeOwnView(this);
  }

  private decide(how: Payment) {
    if (this.isDecided) return;
    this.isDecided = true;
    dataOf<Sale>(this).decide(how);
  }
}
