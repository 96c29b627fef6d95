// Takes the player to another kind of room when somebody asks for it: from the hall by the usual way, from a table
// straight to the next one. It belongs on both scenes.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { MyComponent } from '../base/MyComponent';
import { errorNode } from '../line/errors';
import { room } from '../player/room';
import { tellPlayer } from '../popups/messageBox';
import { changeRoom } from './changeRoom';
import { enterRoom } from './entering';
import { refuseRoom } from './refusals';
import { checkJoinRoom, Entry } from './rooms';

declare module '#engine/events' {
  interface Payloads {
    JUMP_ROOM_IN_ROOM: [type: number | string, forEnvelopes?: boolean];
  }
}

/** Above all pop-ups. */
const say = (words: string) => void tellPlayer(words, undefined, errorNode());

export class JumpRoom extends MyComponent {
  /** A table is left once: a second wish comes too late. */
  private leaving = false;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.JUMP_ROOM_IN_ROOM, this.jump);
  }

  /** The type of the room comes as a number or as text. */
  jump(type: number | string, forEnvelopes = false) {
    const roomType = Number(type);
    if (room.checkInGame()) void this.jumpFromTable(roomType, forEnvelopes);
    else void enterRoom(roomType);
  }

  private async jumpFromTable(roomType: number, forEnvelopes: boolean) {
    const isListed = room.roomListResp?.loginServerGameTypeItems.some(({ typeid }) => typeid === roomType);
    if (!isListed) return;
    const server = room.roomInfoResp?.serverRoomInfoItems.find((one) => one.roomType === roomType);
    if (!server) return say(Language.lang('enterRoomFail'));
    const joining = await this.alive(checkJoinRoom(roomType));
    if (joining.result !== Entry.free) return refuseRoom(joining, server, forEnvelopes, errorNode());
    if (this.leaving) return;
    this.leaving = true;
    void changeRoom(server.servierId);
  }
}
