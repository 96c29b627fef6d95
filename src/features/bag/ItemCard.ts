// The card of an item: its picture, what it is for or what it holds, and buttons for what can be done with it.

import { Language } from '#core/base/Language';
import { contentsOf } from '#core/items/contentsOf';
import { PackManager } from '#core/items/PackManager';
import type { ItemRow } from '#core/items/Packs';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { GoodsNode } from './GoodsNode';
import { BagHandleType } from './itemDeals';
import { isLevelGift } from './owned';
import { useItem } from './useItem';

export class ItemCard extends Component {
  readonly goodsNameLabel!: Label;
  /** The picture and the description. */
  readonly about!: Node;
  readonly goodsSprite!: Sprite;
  readonly goodsDescLabel!: Label;
  readonly lvGiftNode!: Node;
  readonly lvGiftAwardNodes!: readonly GoodsNode[];
  readonly goodsBtnUse!: WordButton;
  readonly goodsBtnBuy!: WordButton;
  readonly goodsBtnSell!: WordButton;
  readonly goodsBtnResolve!: WordButton;
  readonly goodsBtnCompose!: WordButton;
  private item?: ItemRow;

  /** Shows an item, with its buttons or without any. */
  show(item: ItemRow, hasButtons = true) {
    this.item = item;
    const isGift = isLevelGift(item.id);
    this.goodsSprite.picture = PackManager.loadPropSpriteFrame(item.id);
    this.goodsNameLabel.text = isGift ? Language.lang('levelGiftpack') : PackManager.getItemName(item.id);
    this.goodsDescLabel.text = isGift ? '' : item.description;
    this.lvGiftNode.active = isGift;
    if (isGift) this.showContent(item);
    const isActive = hasButtons && !isGift;
    this.goodsBtnUse.node.active = isActive && !!(item.use || item.turn);
    this.goodsBtnBuy.node.active = isActive && !!item.buy;
    this.goodsBtnSell.node.active = isActive && !!item.sell;
    this.goodsBtnResolve.node.active = isActive && !!item.decompose;
    this.goodsBtnCompose.node.active = isActive && !!item.compose;
    const { goodsBtnUse, goodsBtnBuy, goodsBtnSell, goodsBtnResolve, goodsBtnCompose } = this;
    const buttons = [goodsBtnUse, goodsBtnBuy, goodsBtnSell, goodsBtnResolve, goodsBtnCompose];
    const isFull = isGift || buttons.some(({ node }) => node.active);
    // without buttons, half of the card would be empty: the rest is larger then
    this.about.at(0, isFull ? 0 : -20, { scale: isFull ? 1 : 1.2 });
  }

  /** What a level's pack holds. The pack of the next level is always in it, and shows its name in place of a count. */
  private showContent({ content }: ItemRow) {
    const inside = contentsOf(content).filter(({ itemId }) => PackManager.getItem(itemId));
    this.lvGiftAwardNodes.forEach((cell, i) => {
      const one = inside[i];
      cell.node.active = !!one;
      if (!one) return;
      cell.show({ id: one.itemId, count: one.count });
      if (isLevelGift(one.itemId)) cell.goodCount.text = PackManager.getItemName(one.itemId);
    });
  }

  openUseLayer() {
    if (this.item) void useItem(this.item);
  }

  openBuyLayer() {
    this.handle(BagHandleType.BUY);
  }

  openSellLayer() {
    this.handle(BagHandleType.SELL);
  }

  openResolveLayer() {
    this.handle(BagHandleType.RESOLVE);
  }

  openCompoundLayer() {
    this.handle(BagHandleType.COMPOSE);
  }

  private handle(type: BagHandleType) {
    if (this.item) PopLayerManager.popView(ViewConstantVals.BagItemUseLayer, { itemId: this.item.id, type });
  }
}
