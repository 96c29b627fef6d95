// Asks before a spin costs gold. The player can choose not to be asked again.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { StorageKeys } from '#core/base/StorageKeys';
import { stored } from '#core/base/stored';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import type { Toggle } from '#engine/button';
import { platform } from '#engine/platform';
import type { Label } from '#engine/text/label';

/**
 * What the wheel hands to this window: the cost to show, and the function to run if the player
 * agrees.
 */
export interface SpinQuestion {
  readonly cost: number;
  readonly spin: () => void;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    VipTurnTableTipNode: SpinQuestion;
  }
}

const KEY = StorageKeys.VIPTURNTABLE_COST_TIP;

export class VipTurntableTip extends MyComponent {
  readonly t1!: Label;
  readonly checkToggle!: Toggle;

  override start() {
    this.t1.text = Language.lang('vipTips1', '', [dataOf<SpinQuestion>(this).cost]);
  }

  /** Called by the OK button. */
  sendTurnTableCommand() {
    if (this.checkToggle.isChecked) {
      // The entries of other players are copied first, since setItem replaces the whole record:
      // {"7":true} becomes {"7":true,"9":true} when player 9 ticks the box.
      const players = { ...stored<Record<string, boolean>>(KEY, {}), [PlayerData.userId]: true };
      platform.storage.setItem(KEY, JSON.stringify(players));
    }
    // Runs before the window closes, while its data is still at hand.
    dataOf<SpinQuestion>(this).spin();
    this.cancelBtnClick();
  }

  /**
   * Pressed by itself, this neither spins nor saves a ticked box; only the OK button does that.
   */
  cancelBtnClick() {
    this.closeBtnClick();
  }
}
