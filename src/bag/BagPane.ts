// The bag itself: everything in it, and beside it the chosen item with what can be done with it.
import { splitStringToArray } from '../base/MathUtil';
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import type { Prefab } from '../engine/prefab';
import type { Sprite } from '../engine/sprite';
import type { Label } from '../engine/text/label';
import { PackManger } from '../items/PackManger';
import type { ItemRow } from '../items/Packs';
import { PlayerData } from '../player/PlayerData';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { setWords, type WordButton } from '../ui';
import { fillGoods, type GoodsNode } from './GoodsNode';
import { BagHandleType } from './itemDeals';
import { bagItems, isLevelGift } from './owned';
import { useItem } from './useItem';

/** Cells that are there even in an empty bag. */
const LEAST = 12;

/**
 * refresh rebuilds the cells and then goes through choose, which lights one cell and has describe
 * fill the side with the details. The buttons act on the chosen id, not on a cell, so they outlast
 * a rebuild of the list.
 */
export class BagPane extends Component {
  readonly goodsLayout!: Node;
  readonly goodsPre!: Prefab<GoodsNode>;

  // the chosen item
  readonly goodsNameLabel!: Label;
  readonly goodsSprite!: Sprite;
  readonly goodsDescLabel!: Label;
  readonly lvGiftNode!: Node;
  readonly lvGiftAwardNodes!: readonly GoodsNode[];
  readonly goodsBtnUse!: WordButton;
  readonly goodsBtnBuy!: WordButton;
  readonly goodsBtnSell!: WordButton;
  readonly goodsBtnResolve!: WordButton;
  /**
   * Holds the cells of real items by item id; the blank cells that fill up the list are not in it.
   */
  private cells = new Map<number, GoodsNode>();
  /**
   * 0 means that nothing has been chosen yet, so no item may have that id.
   */
  private chosen = 0;

  refresh() {
    const goods = bagItems();
    const news = PlayerData.getRedItem();
    const cells = fillGoods(this.goodsLayout, this.goodsPre, goods, ({ id }) => this.choose(id), LEAST);
    // fillGoods returns cells for the goods alone and in their order, so the index pairs them.
    // With 5 goods, 7 blank cells follow to make up 12, and those are not returned.
    this.cells = new Map(goods.map(({ id }, i) => [id, cells[i]!]));
    for (const [id, cell] of this.cells) {
      cell.redDot.active = news.has(String(id));
      // This has to come after fillGoods, which has written the count into the same label.
      if (isLevelGift(id)) cell.goodCount.text = PackManger.getItemName(id);
    }
    const first = goods[0]?.id;
    // An earlier choice survives a refresh; otherwise the first item is taken. With an empty bag
    // and no choice, the details are left alone.
    if (this.chosen || first) this.choose(this.chosen || first!);
  }

  private choose(id: number) {
    this.chosen = id;
    for (const [other, { lightLoop, redDot }] of this.cells) {
      lightLoop.active = other === id;
      // Only the dot on this cell goes out. The next refresh sets the dots from the news again,
      // before it repeats the choice.
      if (other === id) redDot.active = false;
    }
    const item = PackManger.getItem(id);
    // The details change only for an item that is both in the item table and among the cells.
    if (item && this.cells.has(id)) this.describe(item);
  }

  private describe(item: ItemRow) {
    const isGift = isLevelGift(item.id);
    this.goodsSprite.picture = PackManger.loadPropSpriteFrame(item.id);
    if (isGift) setWords(this.goodsNameLabel, 'levelGiftpack');
    else this.goodsNameLabel.text = PackManger.getItemName(item.id);
    this.goodsDescLabel.text = isGift ? '' : item.description;
    // A level gift shows its content in place of a description, and all four buttons are hidden
    // for it.
    this.lvGiftNode.active = isGift;
    if (isGift) this.showContent(item);
    this.goodsBtnUse.node.active = !isGift && !!(item.use || item.turn);
    this.goodsBtnBuy.node.active = !isGift && !!item.buy;
    this.goodsBtnSell.node.active = !isGift && !!item.sell;
    this.goodsBtnResolve.node.active = !isGift && !!item.decompose;
  }

  /** A pack holds the next level's pack, too: that one shows its name in place of a count. */
  private showContent({ content }: ItemRow) {
    // Unknown items are dropped before the cells are dealt out, so no gap is left: if the second
    // of three is unknown, the third moves into the second cell.
    const inside = splitStringToArray(content, ';', ',').filter(({ itemId }) => PackManger.getItem(itemId));
    // The number of cells is fixed. Those left over are hidden, and content beyond the last cell
    // is not shown.
    this.lvGiftAwardNodes.forEach((cell, i) => {
      const one = inside[i];
      cell.node.active = !!one;
      if (!one) return;
      cell.show({ id: one.itemId, count: one.count });
      if (isLevelGift(one.itemId)) cell.goodCount.text = PackManger.getItemName(one.itemId);
    });
  }

  // ── buttons ──

  openUseLayer() {
    const item = PackManger.getItem(this.chosen);
    if (item) void useItem(item);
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

  private handle(type: BagHandleType) {
    // The window gets the id as it is at the tap, so a later choice in the bag does not change
    // what it deals with.
    PopLayerManger.popView(ViewConstantVals.BagItemUseLayer, { itemId: this.chosen, type });
  }
}
