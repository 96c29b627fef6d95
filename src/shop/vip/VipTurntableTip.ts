// Asks whether a spin may cost its gold, until the player no longer wants to be asked.
import { ConstantVals } from '../../base/ConstantVals';
import { Language } from '../../base/Language';
import { stored } from '../../base/stored';
import type { Toggle } from '../../engine/button';
import { Component } from '../../engine/component';
import { platform } from '../../engine/platform';
import type { Label } from '../../engine/text/label';
import { PlayerData } from '../../player/PlayerData';
import { dataOf } from '../../popups/PopDataLayer';
import { PopLayerManager } from '../../popups/PopLayerManager';
import { ViewConstantVals } from '../../popups/ViewConstantVals';

export interface SpinQuestion {
  readonly cost: number;
  readonly spin: () => void;
}

/**
 * Ties the view's name to its data by declaration merging, so `ViewData` knows which shape this
 * popup is opened with.
 */
declare module '../../popups/ViewConstantVals' {
  interface ViewData {
    VipTurnTableTipNode: SpinQuestion;
  }
}

const KEY = ConstantVals.VIPTURNTABLE_COST_TIP;

export class VipTurntableTip extends Component {
  readonly t1!: Label;
  readonly checkToggle!: Toggle;

  override start() {
    this.t1.text = Language.lang('vipWheel_tip', '', [dataOf<SpinQuestion>(this).cost]);
  }

  /** The OK button. */
  sendTurnTableCommand() {
    // The tick counts only together with OK: cancelling closes the window without storing it.
    if (this.checkToggle.isChecked) {
      // One entry per user id, so players sharing this storage choose separately. Spreading the
      // stored record first keeps the others: with 7 stored, user 9 gives { 7: true, 9: true }.
      const players = { ...stored<Record<string, boolean>>(KEY, {}), [PlayerData.userId]: true };
      platform.storage.setItem(KEY, JSON.stringify(players));
    }
    // The spin starts before the window closes; if it throws, the window stays open.
    dataOf<SpinQuestion>(this).spin();
    this.cancelBtnClick();
  }

  cancelBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.VipTurnTableTipNode);
  }
}
