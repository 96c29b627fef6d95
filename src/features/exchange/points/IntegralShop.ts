// The points shop of the glacier room: it sells warheads for the points that fish and bosses drop there.

import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import { ClientCmd } from '#core/proto/ClientCmd';
import { call, delay, fadeOut, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { type IntegralShopPrefab, ownPoints } from './IntegralShopPrefab';
import { listedFor } from './pointsGoods';

/** The seconds after which the explanation closes by itself. */
const READING = 5;

export class IntegralShop extends BulletPause {
  readonly cellPrefab!: Prefab<IntegralShopPrefab>;
  readonly pointsLabel!: Label;
  readonly layoutNode!: Node;
  readonly tipsNode!: Node;
  /** Lies below the explanation, so that the next touch closes it. */
  readonly maskLayer!: Node;

  override onLoad() {
    super.onLoad();
    this.refreshProperty();
    // heard here, since the window that has sent the order may be closed by now
    this.regCmd(ClientCmd.INTEGRAL_MALL_BUYGOODS, () => void this.refresh());
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.refresh()); // at midnight, all can be bought again
  }

  override start() {
    void this.refresh();
  }

  override refreshProperty() {
    this.pointsLabel.text = ownPoints();
  }

  private async refresh() {
    const list = await this.ask(ClientCmd.INTEGRAL_MALL_INFO, undefined, { anew: true });
    if (!list) return;
    this.layoutNode.clear();
    for (const goods of listedFor(list.goods, PlayerData.getVipLevel())) {
      this.layoutNode.put(this.cellPrefab()).show(goods);
    }
  }

  tipsBtnClick() {
    const { tipsNode, maskLayer } = this;
    tipsNode.stop();
    maskLayer.active = true;
    tipsNode.place({ active: true, opacity: 255 });
    tipsNode.run(
      sequence(
        delay(READING),
        fadeOut(0.3),
        call(() => this.maskLayerClick()),
      ),
    );
  }

  maskLayerClick() {
    this.tipsNode.stop();
    this.maskLayer.active = this.tipsNode.active = false;
  }
}
