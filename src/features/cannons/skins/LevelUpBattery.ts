// The wardrobe: all skins for the player's cannon in a row, beginning at the one that it wears.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { getJsonByFileName } from '#core/base/tables';
import { tell } from '#core/net/requests';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { SkinStatus } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { elasticOut } from '#engine/ease';
import { call, delay, scaleTo, sequence } from '#engine/motion';
import type { ListViewCtrlHorizontal } from '#ui/lists/ListViewCtrlHorizontal';
import type { LevelUpBatteryItem, Skin, SkinTable } from './LevelUpBatteryItem';

const { GAMESERVER_CANNON_SKIN_LIST, GAMESERVER_CANNON_SKIN_USE } = ClientCmd;

/** How the wardrobe comes back when the window of the VIP privileges has closed. */
const RETURN = { after: 0.2, seconds: 0.6, swing: elasticOut(0.8) };

export class LevelUpBattery extends MyComponent {
  readonly scrollView!: ListViewCtrlHorizontal<LevelUpBatteryItem>;

  private jsonData: Skin[] = [];
  /** True while the window of the VIP privileges stands in place of the wardrobe. */
  private hiding = false;
  /** Whether the next list scrolls to the skin that the cannon wears. Later lists leave the scroll position as it is. */
  private reload = true;

  override start() {
    this.regCmd(GAMESERVER_CANNON_SKIN_LIST, this.recycleJson);
    this.regCmd(GAMESERVER_CANNON_SKIN_USE, this.recycleChangeBattery);
    this.regEvent(ConstantVals.BATTERY_LEVELUP_LISTENER_CLOSE_VIPPRIVILEGE, this.listenerVIP);
    this.regEvent(ConstantVals.CLOSE_VIPPRIVILEGE, this.listenerVIPClose);
    this.regEvent(ConstantVals.RESOURCE_LOADING_SHOW_REFRESH, this.listenerVIPMissing);
    tell(GAMESERVER_CANNON_SKIN_LIST);
    AudioManager.instance.playOnlyOnceAudio(AudioManager.GUIDE_CHANGE_BATTERY);
  }

  /** Receives the list. */
  private recycleJson({ items }: Answer<ClientCmd.GAMESERVER_CANNON_SKIN_LIST>) {
    this.jsonData = [...items].sort((a, b) => a.skinId - b.skinId);
    void this.refreshItem(this.reload);
  }

  /** Receives which skin the cannon wears now. */
  private recycleChangeBattery({ curSkin }: Answer<ClientCmd.GAMESERVER_CANNON_SKIN_USE>) {
    for (const skin of this.jsonData) {
      if (skin.skinId === curSkin) skin.status = SkinStatus.worn;
      else if (skin.status === SkinStatus.worn) skin.status = SkinStatus.owned;
    }
    void this.refreshItem(false);
  }

  private async refreshItem(reload = true) {
    const jsonItem = await this.alive(getJsonByFileName<SkinTable>('cannon_skin_list'));
    if (!jsonItem) return;
    const { jsonData, scrollView } = this;
    const list = { totalCount: jsonData.length, refreshData: { jsonData, jsonItem } };
    const worn = jsonData.findLastIndex(({ status }) => status === SkinStatus.worn);
    if (reload) scrollView.reloadData({ ...list, index: Math.max(0, worn) });
    else scrollView.updateData(list);
  }

  // ── the VIP privileges take its place ──

  private listenerVIP() {
    this.hiding = true;
    this.node.stop();
    this.node.place({ scale: 0, active: false });
  }

  private listenerVIPClose() {
    if (!this.hiding) return;
    this.hiding = false;
    this.node.active = true;
    const { after, seconds, swing } = RETURN;
    this.node.run(
      sequence(
        delay(after),
        scaleTo(seconds, 1, 1, swing),
        call(() => this.askAgain()),
      ),
    );
  }

  /** If the VIP privileges can't be loaded, no window ever closes, and the wardrobe comes back at once. */
  private listenerVIPMissing() {
    if (!PopLayerManager.getPopView(ViewConstantVals.VipPrivilegeLayer)) this.listenerVIPClose();
  }

  /** Asks for the list of skins again: the player may have bought a VIP level, which brings skins. */
  private askAgain() {
    this.reload = false;
    tell(GAMESERVER_CANNON_SKIN_LIST);
  }
}
