// The bosses of the warhead room are out: whoever plays elsewhere may go there at once, or ignore it.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { MyComponent } from '../base/MyComponent';
import { bus } from '../engine/events';
import type { Node } from '../engine/node';
import { LoginManager } from '../player/LoginManager';
import { PlayerData } from '../player/PlayerData';
import { GameTypeId } from '../player/roomKinds';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { turns } from '../popups/turns';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import { to, type Way } from '../popups/ways';
import { ClientCmd } from '../proto/ClientCmd';
import { checkJoinRoom } from '../rooms/rooms';
import type { SystemMessageNode } from './SystemMessageNode';

/** Seconds for which it stands. */
const STAYS = 20;

/** By the reason that the rules give: what is missing, and where it is to be had. */
const MISSING: Readonly<Record<number, readonly [words: string, way?: Way]>> = {
  [-7]: ['todayBomb_vipErr', to(views.VipPrivilegeLayer)],
  [-3]: ['todayBomb_unlockErr'],
  [-5]: ['todayBomb_goldErr', () => void PopLayerManager.popView(views.ShopLayer, 0)],
};

export class RoomInvitation extends MyComponent {
  readonly panel!: Node;
  /** They take turns: each waits until the other has gone. */
  readonly news!: SystemMessageNode;
  private isDue = false;
  private isOut = false;

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW, ({ flags }) => {
      this.isDue = flags.some(({ roomType, show }) => roomType === GameTypeId.bomb && show);
      if (!this.isDue) this.ignore();
    });
  }

  /** It hides from whatever is shown, and comes again after a fight. */
  override update() {
    if (!this.isOut && !this.isDue) return;
    const isFought = turns.isFighting() || turns.isHunting();
    if (this.isOut && isFought) {
      this.ignore();
      this.isDue = true;
    }
    this.panel.active = this.isOut && turns.isFree;
    if (!this.isDue || isFought || !turns.isIdle || this.news.messageBgNode.active) return;
    if (LoginManager.isGrowthTasksGameExists) return; // one after the other
    this.isDue = false;
    this.isOut = this.news.isHeld = true;
    this.scheduleOnce(this.ignore, STAYS);
  }

  ignore() {
    this.unschedule(this.ignore);
    this.panel.active = this.isOut = this.news.isHeld = false;
  }

  async go() {
    this.ignore();
    const { result } = await this.alive(checkJoinRoom(GameTypeId.bomb));
    const missing = MISSING[result];
    if (missing) return void tellPlayer(Language.lang(missing[0]), missing[1]);
    PlayerData.setLeaveType(PlayerData.ENUM_LEAVE.NORMAL_TO_BOMBMATCH_LEAVE);
    bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, GameTypeId.bomb);
  }
}
