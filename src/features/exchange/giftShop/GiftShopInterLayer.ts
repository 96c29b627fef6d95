// The page for points: phone credit, and the warheads that the points shop of the glacier room sells, in the server's order. Here
// they can be bought from anywhere.
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { IntegralShopPrefab } from '../points/IntegralShopPrefab';
import { pointsGoodsFor } from '../points/pointsGoods';

export class GiftShopInterLayer extends MyComponent {
  readonly shelf!: Node;
  readonly cellPrefab!: Prefab<IntegralShopPrefab>;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.INTEGRAL_MALL_BUYGOODS, () => void this.refresh());
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.refresh()); // at midnight, all can be bought again
  }

  override start() {
    void this.refresh();
  }

  private async refresh() {
    const list = await this.ask(ClientCmd.INTEGRAL_MALL_INFO, undefined, { anew: true });
    if (!list) return;
    this.shelf.clear();
    const vip = PlayerData.getVipLevel();
    for (const goods of list.goods) this.shelf.put(this.cellPrefab()).show(pointsGoodsFor(goods, vip));
  }
}
