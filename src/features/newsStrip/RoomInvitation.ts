// Invites players at other tables to the warhead room, when its bosses have come out. A tap leads there; the invitation can
// also be ignored.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { openBox } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { MALL, to, type Way } from '#core/popups/ways';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { SystemMessageNode } from './SystemMessageNode';

/** The seconds for which the invitation is shown. */
const STAYS = 20;

/** What the room asks for. */
const LEAST = { vip: 3, cannon: 1000, gold: 50_000 };

const refuse = (words: string, yes?: Way) =>
  void openBox({ text: Language.lang(words), yes, isSingle: true, hasCross: true });

export class RoomInvitation extends MyComponent {
  readonly panel!: Node;
  /** The news strip. The invitation and the news are never shown at the same time. */
  readonly news!: SystemMessageNode;
  private isDue = false;
  /** True from when the invitation comes until it is answered or its time is over, also while something covers it. */
  private isInviting = false;
  /** Seconds for which it can still be seen. */
  private left = 0;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW, ({ flags }) => {
      this.isDue = flags.some(({ roomType, show }) => roomType === GameTypeId.bomb && show);
      if (!this.isDue) this.ignore();
    });
  }

  /** It comes when the news have gone, and hides from whatever fills the screen. */
  override lateUpdate(dt: number) {
    if (this.isDue && !this.news.messageBgNode.active) {
      this.isDue = false;
      this.isInviting = this.news.isHeld = true;
      this.left = STAYS;
    }
    this.panel.active = this.isInviting && !turns.isCovered;
    if (this.panel.active) this.left -= dt;
    if (this.isInviting && this.left <= 0) this.ignore();
  }

  ignore() {
    this.panel.active = this.isInviting = this.news.isHeld = false;
  }

  go() {
    this.ignore();
    if (PlayerData.getVipLevel() < LEAST.vip) return refuse('todayBomb_vipErr', to(views.VipPrivilegeLayer));
    if (PlayerData.getUnLockedCannon() < LEAST.cannon) return refuse('todayBomb_unlockErr');
    if (PlayerData.getGold() < LEAST.gold) {
      return refuse('todayBomb_goldErr', () => void PopLayerManager.popView(views.ShopLayer, MALL.gold));
    }
    if (room.checkArena() || room.checkBombGame()) return;
    PlayerData.setLeaveType(PlayerData.ENUM_LEAVE.NORMAL_TO_BOMBMATCH_LEAVE);
    bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, GameTypeId.bomb);
  }
}
