// The pane of the warehouse: its items at one side, those of the bag at the other.
import { Language } from '#core/base/Language';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { umCounter } from '#core/phone/counter';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { fillGoods, type GoodsNode } from '../GoodsNode';
import { type Owned, ownedThat } from '../owned';
import { Transfer, WAREHOUSE } from '../rules';

export class WarehousePane extends Component {
  /** The items in the warehouse, and those in the bag. */
  readonly keptGoods!: Node;
  readonly bagGoods!: Node;
  /** What is shown while a side has no items. */
  readonly leftEmpty!: Node;
  readonly rightEmpty!: Node;
  readonly goodsPrefab!: Prefab<GoodsNode>;
  readonly openSafeBoxBtn!: Node;

  override onLoad() {
    this.openSafeBoxBtn.active = PlayerData.checkSafeBoxOpen();
  }

  /**
   * Shows what the server says is in the warehouse. Gold can't be put there any more, but whoever still has some there can take
   * it out.
   */
  showContents(contents: readonly Owned[]) {
    const kept = contents.filter(({ id }) => id === ITEM.gold || PackManager.getItem(id)?.storage);
    this.leftEmpty.active = !kept.length;
    fillGoods(this.keptGoods, this.goodsPrefab, kept, ({ id, count }) => {
      if (PlayerData.getUnLockedCannon() < WAREHOUSE.cannon) return void tellPlayer(Language.lang('WareHouseTakeTips'));
      PopLayerManager.popView(ViewConstantVals.AccessLayer, [id, Transfer.takeOut, count]);
    });
  }

  /** Shows the bag's side. */
  refresh() {
    const goods = ownedThat(({ storage }) => storage);
    this.rightEmpty.active = !goods.length;
    fillGoods(this.bagGoods, this.goodsPrefab, goods, ({ id, count }) => {
      if (PlayerData.getVipLevel() < WAREHOUSE.vip) return this.askForVip();
      PopLayerManager.popView(ViewConstantVals.AccessLayer, [id, Transfer.putIn, count]);
    });
  }

  private askForVip() {
    tellPlayer(Language.lang('storehouse_viplv_insufficient'), () =>
      umCounter('A_BagWareHouseVipLimitation', '新仓库贵族3等级提示确定'),
    );
  }
}
