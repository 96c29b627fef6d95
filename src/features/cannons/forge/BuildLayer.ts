// The menu of the forge: it leads to the main cannon and to the second one. A red mark says that the player can pay for the
// next forging.

import { MyComponent } from '#core/base/MyComponent';
import { follow } from '#core/phone/counter';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals, type ViewEntry } from '#core/popups/ViewConstantVals';
import type { Node } from '#engine/node';
import type { Cannon } from '#ui/table';
import { cannonLook, loadSkins, lookOf } from '../skins/skins';
import { type CannonRow, canForgeSecondary, canPay, type SecondaryCannonRow } from './forgeState';

const { BuildMainLayer, BuildViceLayer } = ViewConstantVals;

export class BuildLayer extends MyComponent {
  readonly cannonNode!: Cannon;
  readonly viceCannonNode!: Cannon;
  readonly mainRedDot!: Node;
  readonly viceRedDot!: Node;

  override start() {
    void this.checkRedDot();
    this.refreshProperty();
  }

  /** Shows the red marks as they are when the menu opens; they don't change while it is open. */
  private async checkRedDot() {
    const [current, next, secondary] = await this.alive(
      Promise.all([
        PlayerData.getCurLockedCannonJson<CannonRow>(),
        PlayerData.getNextLockedCannonJson<CannonRow>(),
        PlayerData.getNextLockedSecondaryCannonJson<SecondaryCannonRow>(),
      ]),
    );
    this.mainRedDot.active = !!current && !!next && canPay(next);
    this.viceRedDot.active = canForgeSecondary(secondary);
  }

  override refreshProperty() {
    void this.showCannons();
  }

  private async showCannons() {
    const [, secondary] = await this.alive(
      Promise.all([loadSkins(), PlayerData.getCurLockedSecondaryCannonJson<SecondaryCannonRow>()]),
    );
    this.cannonNode.skin = cannonLook(PlayerData.getCurSkin());
    if (secondary?.picIcon) this.viceCannonNode.skin = lookOf(secondary.picIcon);
  }

  clickBtnListener() {
    this.closeBtnClick();
  }

  openMain() {
    follow([() => this.enter(BuildMainLayer), 'A_MainBuildBtnClick', '新主炮台按钮']);
  }

  openVice() {
    follow([() => this.enter(BuildViceLayer), 'A_ViceBuildBtnClick', '新副炮台按钮']);
  }

  private enter(forge: ViewEntry<undefined>) {
    this.closeBtnClick();
    PopLayerManager.popView(forge);
  }
}
