// Invites players at other tables to the warhead room, when its bosses have come out: for a while, there is one more button at the
// side. Who taps it reads what can be won there, and may go.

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
import { frame } from '#engine/frame';
import { call, delay, fadeTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';

/** Seconds for which the button stays. */
const STAYS = 60;
/** Seconds for which the sign is unfolded, and in which it fades, in and out. */
const SIGN = { stays: 4, fades: 0.15 };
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

const HIDE = call((node) => void node.place({ active: false }));

export class RoomInvitation extends MyComponent {
  readonly button!: Node;
  readonly sign!: Node;
  /** Whether the player has been invited, and has not seen it yet. */
  private isDue = false;
  private invitedAt = 0;
  /** Seconds for which there has been room. */
  private free = 0;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW, ({ flags }) => {
      this.hide();
      this.isDue = flags.some(({ roomType, show }) => roomType === GameTypeId.bomb && show);
      this.invitedAt = frame.time;
      this.free = 0;
    });
  }

  override lateUpdate(dt: number) {
    if (!this.isDue) return;
    this.free = this.hasRoom() ? this.free + dt : 0;
    if (this.free >= SETTLES) this.invite();
    else if (frame.time > this.invitedAt + WAITS) this.isDue = false;
  }

  private hasRoom() {
    return turns.isFree && turns.isCalm && turns.leader() !== 'boss' && !turns.isInTheWay(this.button);
  }

  private invite() {
    const { button } = this;
    this.isDue = false;
    button.stop();
    button.place({ active: true }).run(sequence(delay(STAYS), HIDE));
  }

  unfold() {
    const { sign } = this;
    const { stays, fades } = SIGN;
    sign.stop();
    sign.place({ active: true }).run(sequence(fadeTo(fades, 255), delay(stays), fadeTo(fades, 0), HIDE));
  }

  private hide() {
    this.button.active = this.sign.active = false;
  }

  async go() {
    this.hide();
    const { result } = await this.alive(checkJoinRoom(GameTypeId.bomb));
    const missing = MISSING[result];
    if (missing) return tellRefusal(result, Language.lang(missing));
    PlayerData.setLeaveType(PlayerData.ENUM_LEAVE.NORMAL_TO_BOMBMATCH_LEAVE);
    bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, GameTypeId.bomb);
  }
}
