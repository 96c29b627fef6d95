// Opens the order form that belongs to the chosen goods.

import { MyComponent } from '#core/base/MyComponent';
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { dataOf } from '#core/popups/PopDataLayer';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { GiftForm } from './GiftForm';
import { formOf } from './giftRows';
import type { GiftRows, GoodsInfo } from './gifts';

interface ExchangeDialogData {
  readonly data: GoodsInfo;
  /** Rows of the goods table; the chosen goods are among them. */
  readonly json: readonly GiftMallRow[] | GiftRows;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    GiftShopExchangeLayer: ExchangeDialogData;
  }
}

export class GiftShopExchangeLayer extends MyComponent {
  readonly formNode!: Node;
  /** The forms, by how the goods come. */
  readonly forms!: Readonly<Record<number, Prefab<GiftForm>>>;

  override onLoad() {
    super.onLoad();
    const { data, json = [] } = dataOf<Partial<ExchangeDialogData> | undefined>(this) ?? {};
    const row = Object.values(json).find(({ goodsIndex }) => goodsIndex === data?.goodsIndex);
    if (!data || !row) return this.closeBtnListener();
    const create = this.forms[formOf(row) ?? 0];
    if (!create) return;
    const form = create();
    this.formNode.put(form);
    form.refresh({ json: row, data });
  }
}
