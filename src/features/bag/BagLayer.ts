// The bag's window, with three panes: the bag, the warehouse behind a second password, and the safe box.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { tell } from '#core/net/requests';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { BagPane } from './BagPane';
import { Password, SAFE_BOX, Transfer } from './rules';
import type { SafeBoxPane } from './safeBox/SafeBoxPane';
import { teach } from './teach';
import type { WarehousePane } from './warehouse/WarehousePane';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    BagLayer: undefined;
  }
}

/**
 * The numbers are positions in `panes`, so both must keep the same order.
 */
const TAB = { bag: 0, warehouse: 1, safeBox: 2 } as const;
/** The steps of the guide that explain this window. */
const GUIDE = { bag: 10000, warehouse: 10009, safeBox: 10010, voucher: 10011 } as const;

/**
 * One pane is active at a time, and `curLayerNum` tells which. Every change goes through `show`,
 * which sets the number, switches the nodes and refreshes the new pane. Answers from the server
 * about the warehouse are handled by the commands registered in `onLoad`, whichever call caused
 * them.
 */
export class BagLayer extends MyComponent {
  readonly bagLNode!: BagPane;
  readonly wareHouseNode!: WarehousePane;
  readonly safeBoxNode!: SafeBoxPane;
  private curLayerNum: number = TAB.bag;

  private get panes() {
    return [this.bagLNode, this.wareHouseNode, this.safeBoxNode] as const;
  }

  override onLoad() {
    super.onLoad();
    teach(GUIDE.bag);
    // Opening the warehouse hangs on this answer and not on the call that asked, so a request made
    // elsewhere, such as after the password is typed, can lead there too.
    this.regCmd(ClientCmd.READ_ITEMS_STORANGE, (answer) => this.enterWarehouse(answer));
    this.regCmd(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, ({ item }) => this.wareHouseNode.showContents(item));
    // if the player takes back one of his own safe boxes, its content is in the warehouse now
    this.regCmd(ClientCmd.REQ_SECURITYBOX_FETCH, () =>
      tell(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, { type: Transfer.none }),
    );
    // Shows the bag with the items known so far; `startFinish` then fetches the current ones and
    // refreshes.
    this.show(TAB.bag);
  }

  async startFinish() {
    const bag = await this.ask(ClientCmd.BACKPACK_INFORMATION_DISPLAY);
    // Without an answer the items known so far stay on show.
    if (!bag) return;
    PlayerData.initItem(bag);
    this.refreshProperty();
  }

  /**
   * Refreshes only the pane on show. The hidden ones catch up when `show` turns to them.
   */
  override refreshProperty() {
    this.panes[this.curLayerNum]!.refresh();
  }

  private show(layer: number) {
    // Has to be set before the refresh below, which picks the pane by this number.
    this.curLayerNum = layer;
    this.panes.forEach(({ node }, i) => {
      node.active = i === layer;
    });
    this.refreshProperty();
  }

  // ── the warehouse ──

  async openWareHouse() {
    const { mUserInfo } = GameUtil.instance;
    if (mUserInfo.userSecPwdString) {
      const answer = await this.ask(ClientCmd.READ_ITEMS_STORANGE, { passWord: mUserInfo.userSecPwdString, type: 0 });
      // Only a wrong password goes on to the windows below. An accepted one is dealt with by
      // `enterWarehouse`, and a missing answer also ends here, with the password still remembered.
      if (answer?.retCode !== Password.wrong) return;
      mUserInfo.userSecPwdString = null; // the player has changed his password on another device
    }
    if (mUserInfo.IsTwoPassword) PopLayerManager.popView(views.InputSecPasswordLayer);
    else {
      const set = () => void PopLayerManager.popView(views.SetSecPasswordLayer);
      askPlayer(Language.lang('BagLayerHavenotSecPassword'), ['warehouse_setPassword', set], ['common_notNow']);
    }
  }

  /**
   * Runs for each answer to the reading of the warehouse. A refused password changes nothing here,
   * while an accepted one always updates the contents, even if the pane is not switched.
   */
  private enterWarehouse({ retCode, item }: Answer<ClientCmd.READ_ITEMS_STORANGE>) {
    if (retCode !== Password.accepted) return;
    this.wareHouseNode.showContents(item);
    // Only a player who is still in the bag is moved, so a repeated answer neither counts another
    // opening nor pulls him out of the safe box.
    if (this.curLayerNum !== TAB.bag) return; // the warehouse is shown already
    umCounter('A_BagOpenWareHouse', '新背包打开仓库点击');
    this.show(TAB.warehouse);
    teach(GUIDE.warehouse);
  }

  closeWareHouse() {
    this.show(TAB.bag);
  }

  // ── the safe box ──

  openSafeBox() {
    // Below this level the pane does not open. The counter goes along as a callback of the message
    // and is not called at this point.
    if (PlayerData.getVipLevel() < SAFE_BOX.vip) {
      const counted = () => umCounter('A_BagSafeBoxVipLimitation', '新保险箱贵族5等级提示确定');
      return void tellPlayer(Language.lang('OpenSafeBoxNeedVip'), counted);
    }
    umCounter('A_BagOpenSafeBox', '新背包打开保险箱');
    // Clears the pane before it is shown, so nothing from an earlier visit appears in it.
    this.safeBoxNode.empty();
    this.show(TAB.safeBox);
    // The voucher's step is passed as a follow-up to the safe box's step, so the two are not
    // started together.
    teach(GUIDE.safeBox, () => teach(GUIDE.voucher));
  }

  /**
   * Leads back to the warehouse, not to the bag, which is one more step away through
   * `closeWareHouse`.
   */
  closeSafeBox() {
    this.show(TAB.warehouse);
  }

  override closeBtnClick() {
    umCounter('A_BackpackLayerClose', '新点击背包关闭按钮');
    // Resets the items in `PlayerData` before the window closes; the next `startFinish` loads them
    // again through `initItem`.
    PlayerData.resetItem();
    super.closeBtnClick();
  }
}
