// The waiting room of a match of eight: who waits here sees the others come, until the server calls all of them to their tables.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { tell } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { loginToGame } from '#core/rooms/roomEntry';
import { loginOut } from '#core/session/changeScene';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { type PrizePlace, showEightPrizes } from './eightPrizes';

/** The `result` of leaving. */
const DONE = 1;
/** Seconds that the player has to stay before he may leave. */
const STAYS = 3;
/** Seconds that he then waits for the server to answer. */
const LEAVES = 5;

export class ArenaEightWaitLayer extends MyComponent {
  readonly prizes!: readonly PrizePlace[];
  readonly countLabel!: Label;
  /** The faces of the players; each lights up when somebody has come. */
  readonly players!: readonly Node[];
  readonly closeBtn!: Node;

  override start() {
    // unless he is on his way to another table, and waits no longer for that reason
    this.regCmd(ClientCmd.GAME_MATCH_CANCEL, room.wish.ifWanted(this.recvData));
    this.regCmd(ClientCmd.GAME_MATCH_CHANGE_COUNT, () => this.refreshNumber());
    this.regCmd(ClientCmd.GAME_MATCH_BEGIN, () => this.recvStart());
    this.regCmd(ClientCmd.GAME_MATCH_INFO, (match) => showEightPrizes(this.prizes, match)); // it may come after this room
    showEightPrizes(this.prizes, PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_INFO));
    this.closeBtn.active = false;
    this.scheduleOnce(() => {
      this.closeBtn.active = true;
    }, STAYS);
    // shows who had come before this room opened
    this.refreshNumber();
    this.recvStart();
    // the player has changed his mind on the way here
    if (PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_CANCEL)?.result === DONE) this.closeBtnListener();
  }

  private refreshNumber() {
    const { count = 0 } = PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_CHANGE_COUNT) ?? {};
    this.countLabel.text = count;
    this.players.forEach((player, i) => {
      player.active = i < count;
    });
  }

  /** The server calls everybody to the table. Only the first call counts. */
  private recvStart() {
    const call = PlayerData.getDataByCmd(ClientCmd.GAME_MATCH_BEGIN);
    if (!call) return;
    this.unschedule(loginOut); // if the player was about to leave, it is too late
    PlayerData.registerData(ClientCmd.GAME_MATCH_BEGIN, true);
    const onFail = () => tellPlayer(Language.lang('enterRoom_fail'), loginOut);
    loginToGame(call.serverId, { markChat: true, onFail });
  }

  private recvData({ result }: Answer<ClientCmd.GAME_MATCH_CANCEL>) {
    if (result === DONE) loginOut();
  }

  /** Leaves the waiting room. If the match has begun, or begins before the server has answered, the player plays after all. */
  override closeBtnListener() {
    this.closeBtn.active = false;
    tell(ClientCmd.GAME_MATCH_CANCEL, {});
    if (!room.isLoggingInToGame) this.scheduleOnce(loginOut, LEAVES);
  }
}
