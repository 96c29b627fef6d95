// The offer for the first purchase: the player can buy one of two packs, once.

import { getJsonByFileName } from '#core/base/tables';
import { tell } from '#core/net/requests';
import { umCounter } from '#core/phone/counter';
import { PlayerData } from '#core/player/PlayerData';
import { closeOwnView } from '#core/popups/BgLayer';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import type { PropPrefab } from '#core/popups/PropPrefab';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import { AudioManager } from '#core/sound/AudioManager';
import type { Layout } from '#engine/layout';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { showContents } from './contents';
import { type HallMallRow, priceOf, realPay } from './purchase';

/** What follows when the player closes the offer: the mall opens at this tab, or `call` runs. */
type After = number | { readonly call: () => void } | undefined;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    firstChargeLayer: After;
  }
}

/** The parts of one pack. */
export interface FirstPack {
  readonly id: 'SC_01' | 'SC_02';
  readonly contents: Layout;
  /** The name of the cannon in the pack. */
  readonly cannonLabel: Label;
}

export class NewFirstCharge extends BulletPause {
  /** The prices of the packs. */
  readonly firstCharge1Lb!: Label;
  readonly firstCharge2Lb!: Label;
  readonly packs!: readonly FirstPack[];
  readonly itemPrefab!: Prefab<PropPrefab>;

  override onLoad() {
    super.onLoad();
    umCounter('A_FirstRechargeLayerOpen', '首充礼包弹出次数');
    AudioManager.instance.playOnlyOnceAudio(AudioManager.GUIDE_FIRST_RECHARGE);
    this.markSeen();
    void this.showPacks();
  }

  /** The offer is news once; the server remembers that. */
  private markSeen() {
    const id = RedPointID.RP_RECHARGE_1BY2;
    if (PlayerData.getRedDataById(id)?.show) tell(ClientCmd.REDPOINT_CANCEL_SHOW, { id });
    clearRedMark(id);
  }

  private async showPacks() {
    const goods = await this.alive(getJsonByFileName<Record<string, HallMallRow>>('hall_mall'));
    for (const { id, contents, cannonLabel } of this.packs) {
      const row = goods?.[id];
      const price = id === 'SC_01' ? this.firstCharge1Lb : this.firstCharge2Lb;
      price.text = priceOf(row);
      showContents(contents, this.itemPrefab, row?.content);
      cannonLabel.text = row?.cannon ? wordsOf('firstCharge_cannon', [row.cannon]) : (row?.name ?? '');
    }
  }

  pay(product: FirstPack['id']) {
    realPay(product);
  }

  override closeBtnListener() {
    const after = dataOf<After>(this);
    closeOwnView(this, () => {
      if (typeof after === 'object') after.call();
      else PopLayerManager.popView(ViewConstantVals.ShopLayer, after);
    });
  }
}
