// All about an item that another window names, such as what the forge takes.
import { Language } from '../base/Language';
import { MyCommonpent } from '../base/MyCommonpent';
import type { Node } from '../engine/node';
import type { Label } from '../engine/text/label';
import { PackManger } from '../items/PackManger';
import { dataOf } from '../popups/PopDataLayer';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import type { ItemCard } from './ItemCard';
import { countOf } from './owned';

interface Shown {
  readonly id: number | string;
  /** Nothing can be done with it from there. */
  readonly hideBtn?: boolean;
}

declare module '../popups/ViewConstantVals' {
  interface ViewData {
    bagItemLayer: Shown;
  }
}

export class BagItemLayer extends MyCommonpent {
  readonly card!: ItemCard;
  /** Stands where the card has its buttons otherwise. */
  readonly ownNode!: Node;
  readonly ownLabel!: Label;

  override onLoad() {
    super.onLoad();
    const { id, hideBtn } = dataOf<Shown>(this);
    const item = PackManger.getItem(id);
    if (item) this.card.show(item, !hideBtn);
    this.ownNode.active = !!hideBtn;
    this.refreshProperty();
  }

  override refreshProperty() {
    this.ownLabel.text = `${Language.lang('BagItemUseLayer_own')}: ${countOf(Number(dataOf<Shown>(this).id))}`;
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.bagItemLayer);
  }
}
