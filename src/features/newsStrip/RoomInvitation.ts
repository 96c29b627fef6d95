// Invites players at other tables to the warhead room, when its bosses have come out. A tap leads there; the invitation can
// also be ignored.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { tellRefusal } from '#core/rooms/refusals';
import { checkJoinRoom, Entry } from '#core/rooms/rooms';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import type { SystemMessageNode } from './SystemMessageNode';

/** Seconds for which the invitation is shown. */
const STAYS = 10;
/** Who has seen it for so many seconds has read it, and could tap it: once it has to go, it does not come back. */
const READ = 5;
/** Seconds for which there has been room before it comes: the player has read what he has won, and nothing follows. */
const SETTLES = 3;
/** Seconds for which it looks for such a moment: whoever went later would find the boss gone. */
const WAITS = 60;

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
  /** Whether the player has been invited, and has not read it yet. */
  private isDue = false;
  private invitedAt = 0;
  /** Seconds for which there has been room, and for which he has seen it. */
  private free = 0;
  private seen = 0;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW, ({ flags }) => {
      this.ignore();
      this.isDue = flags.some(({ roomType, show }) => roomType === GameTypeId.bomb && show);
      this.invitedAt = frame.time;
    });
  }

  override lateUpdate(dt: number) {
    if (!this.isDue) return;
    const { panel } = this;
    const hasRoom = panel.active && this.seen < READ ? !this.mustLeave() : this.hasRoom();
    this.free = hasRoom ? this.free + dt : 0;
    if (panel.active) this.seen += dt;
    if (this.seen >= STAYS || (!hasRoom && this.seen >= READ)) return this.ignore();
    if (!panel.active && frame.time > this.invitedAt + WAITS) return this.ignore();
    panel.active = this.news.isHeld = this.free >= SETTLES;
  }

  /** Until it has been read, it only makes room for a window, a game, a gun or a boss who has the stage. */
  private mustLeave() {
    return turns.isCovered || turns.isStaged();
  }

  /**
   * It comes when the news have gone, and hides from whatever else is shown, and from a boss. It also waits for the banner of
   * finished tasks: one such card at a time is enough.
   */
  private hasRoom() {
    if (this.news.messageBgNode.active || LoginManager.isGrowthTasksGameExists) return false;
    return turns.isFree && turns.isCalm && !turns.isLed() && !turns.isInTheWay(this.node);
  }

  ignore() {
    this.isDue = this.panel.active = this.news.isHeld = false;
    this.free = this.seen = 0;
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
