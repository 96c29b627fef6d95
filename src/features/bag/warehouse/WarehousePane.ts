// The warehouse: what is in it, and what of the bag could go there.
import { Language } from '../../../core/base/Language';
import { ITEM } from '../../../core/items/ids';
import { PackManager } from '../../../core/items/PackManager';
import { umCounter } from '../../../core/phone/counter';
import { PlayerData } from '../../../core/player/PlayerData';
import { tellPlayer } from '../../../core/popups/messageBox';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import { Component } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Prefab } from '../../../engine/prefab';
import { fillGoods, type GoodsNode } from '../GoodsNode';
import { type Owned, ownedThat } from '../owned';

/** VIP level that may put things in, and the cannon that may take them out. */
const [VIP, CANNON] = [3, 100];

export class WarehousePane extends Component {
  /** What is in it, and what is in the bag. */
  readonly keptGoods!: Node;
  readonly bagGoods!: Node;
  /** Shown while there is nothing on that side. */
  readonly leftEmpty!: Node;
  readonly rightEmpty!: Node;
  readonly goodsPrefab!: Prefab<GoodsNode>;
  readonly openSafeBoxBtn!: Node;

  override onLoad() {
    this.openSafeBoxBtn.active = PlayerData.checkSafeBoxOpen();
  }

  /** Takes what the server says is in it. Gold cannot be put there any more, but whoever has done so gets it out. */
  showContents(contents: readonly Owned[]) {
    const kept = contents.filter(({ id }) => id === ITEM.gold || PackManager.getItem(id)?.storage);
    this.leftEmpty.active = !kept.length;
    fillGoods(this.keptGoods, this.goodsPrefab, kept, ({ id, count }) => {
      if (PlayerData.getUnLockedCannon() < CANNON) return void tellPlayer(Language.lang('WareHouseTakeTips'));
      PopLayerManager.popView(ViewConstantVals.AccessLayer, [id, -1, count]);
    });
  }

  /** The bag's side. */
  refresh() {
    const goods = ownedThat(({ storage }) => storage);
    this.rightEmpty.active = !goods.length;
    fillGoods(this.bagGoods, this.goodsPrefab, goods, ({ id, count }) => {
      if (PlayerData.getVipLevel() < VIP) return this.askForVip();
      PopLayerManager.popView(ViewConstantVals.AccessLayer, [id, 1, count]);
    });
  }

  private askForVip() {
    tellPlayer(Language.lang('storehouse_viplv_insufficient'), () =>
      umCounter('A_BagWareHouseVipLimitation', '新仓库贵族3等级提示确定'),
    );
  }
}
