// Invites players at other tables to the warhead room, when its bosses have come out. A tap leads there; the invitation can
// also be ignored.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { tellRefusal } from '#core/rooms/refusals';
import { checkJoinRoom, Entry } from '#core/rooms/rooms';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { SystemMessageNode } from './SystemMessageNode';

/** The seconds for which the invitation is shown. */
const STAYS = 20;

/** What the player lacks to enter the room. */
const MISSING: Readonly<Record<number, string>> = {
  [Entry.vipTooLow]: 'todayBomb_vipErr',
  [Entry.cannonTooSmall]: 'todayBomb_unlockErr',
  [Entry.tooLittleGold]: 'todayBomb_goldErr',
};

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

  async go() {
    this.ignore();
    const { result } = await this.alive(checkJoinRoom(GameTypeId.bomb));
    const missing = MISSING[result];
    if (missing) return tellRefusal(result, Language.lang(missing));
    PlayerData.setLeaveType(PlayerData.ENUM_LEAVE.NORMAL_TO_BOMBMATCH_LEAVE);
    bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, GameTypeId.bomb);
  }
}
