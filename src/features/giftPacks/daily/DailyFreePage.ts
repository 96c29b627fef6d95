// The page of the free gift: the gold that everybody gets, and how much more each VIP level adds.
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';
import type { Label } from '#engine/text/label';
import type { DayGiftTable } from './dayGifts';

const FREE_GIFT = 1;

export class DailyFreePage extends Component {
  readonly basicLabel!: Label;
  readonly extraLabel!: Label;

  refresh(table: DayGiftTable) {
    const { awardMap_1: basic, awardMap_2: extra } = table[FREE_GIFT] ?? {};
    this.basicLabel.text = basic?.[ITEM.gold] ?? 0;
    this.extraLabel.text = `+${(extra?.[ITEM.gold] ?? 0) * Math.max(1, PlayerData.getVipLevel())}`;
  }

  vipBtnListener() {
    PopLayerManager.popView(ViewConstantVals.VipPrivilegeLayer);
  }
}
