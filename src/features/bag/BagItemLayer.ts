// Shows everything about an item that another window names, such as a material of the forge.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { ItemCard } from './ItemCard';

interface Shown {
  readonly id: number | string;
  /** Shows no buttons: the player can only read about the item. */
  readonly hideBtn?: boolean;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    bagItemLayer: Shown;
  }
}

export class BagItemLayer extends MyComponent {
  readonly card!: ItemCard;
  /** The place for the item's card when it has no buttons. */
  readonly ownNode!: Node;
  readonly ownLabel!: Label;

  override onLoad() {
    super.onLoad();
    const { id, hideBtn } = dataOf<Shown>(this);
    const item = PackManager.getItem(id);
    if (item) this.card.show(item, !hideBtn);
    this.ownNode.active = !!hideBtn;
    this.refreshProperty();
  }

  override refreshProperty() {
    this.ownLabel.text = `${Language.lang('BagItemUseLayer_own')}: ${PlayerData.getCount(Number(dataOf<Shown>(this).id))}`;
  }
}
