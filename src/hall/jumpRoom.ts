// Takes the player to another kind of room when somebody asks for it: from the hall by the usual way, from a table
// straight to the next one. It belongs on both scenes.
import { tell } from '../commonpopview/tips';
import { Language } from '../config/Language';
import { checkJoinRoom } from '../config/tools/rooms';
import { stage } from '../engine/stage';
import { LoginManger } from '../manager/LoginManger';
import { refusalOf } from '../manager/login/refusals';
import { ask } from '../net/requests';
import { ClientCmd } from '../proto/ClientCmd';
import { ConstantVals } from '../util/ConstantVals';
import { GameUtil } from '../util/GameUtil';
import { MyCommonpent } from '../util/MyCommonpent';
import { enterRoom } from './entering';

const { JUMP_ROOM_IN_ROOM, GAMESCENENAME, HALLSCENENAME } = ConstantVals;

/** Above all pop-ups. */
const say = (words: string, then?: () => void) => tell(words, then, stage.scene?.find('Canvas/errorNode'));

const toHall = () => void GameUtil.gotoScene(HALLSCENENAME);

export class jumpRoom extends MyCommonpent {
  /** A table is left once: a second wish comes too late. */
  private leaving = false;

  override onLoad() {
    super.onLoad();
    this.regEvent(JUMP_ROOM_IN_ROOM, this.jump);
  }

  /** The type of the room comes as a number or as text. */
  jump(type: number | string) {
    const room = Number(type);
    if (LoginManger.checkInGame()) void this.jumpFromTable(room);
    else void enterRoom(room);
  }

  private async jumpFromTable(room: number) {
    const isListed = LoginManger.roomListResp?.loginServerGameTypeItems.some(({ typeid }) => typeid === room);
    if (!isListed) return;
    const server = LoginManger.roomInfoResp?.serverRoomInfoItems.find(({ roomType }) => roomType === room);
    if (!server) return void say(Language.lang('enterRoomFail'));
    const joining = await this.alive(checkJoinRoom(room));
    if (joining.result !== 1) return void say(refusalOf(joining, server));
    if (this.leaving) return;
    this.leaving = true;
    const left = await this.alive(leaveRoom());
    if (!left) return void say(Language.lang('enterRoom_fail1'), toHall);
    const entered = await this.alive(enterServer(server.servierId));
    if (entered) void GameUtil.gotoScene(GAMESCENENAME);
    else say(Language.lang('enterRoom_fail'), toHall);
  }
}

/** From now on, what else is said to the table gets lost. */
function leaveRoom() {
  const left = ask(ClientCmd.GAME_LEAVE_ROOM);
  GameUtil.instance.netClose = true;
  return left;
}

/** True once the player has a seat there. */
const enterServer = (serverId: number) =>
  new Promise<boolean>((resolve) => {
    const failed = () => resolve(false);
    const sitDown = () => LoginManger.onlySitDown((seat) => resolve(!!seat), failed);
    LoginManger.onlyLoginToGame(serverId, (user) => (user ? sitDown() : failed()), failed);
  });
