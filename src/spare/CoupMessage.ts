// Catches the next message of a command for somebody who is not ready for it yet.
// Spare: nothing in the game uses it at present.
import { HandleMsgPack } from '../core/net/HandleMsgPack';
import type { Answer, Command } from '../core/proto/messages';

class Catcher {
  private readonly caught = new Map<Command, unknown>();

  /** Waits for one message of that command. */
  register(cmd: Command) {
    HandleMsgPack.getHandleMsgPack().regCmd(this, cmd, this.listener);
  }

  private listener(message: unknown, cmd: Command) {
    this.caught.set(cmd, message);
    HandleMsgPack.getHandleMsgPack().popRegCmdForTargetAndCmd(this, cmd);
  }

  /** What was caught, if anything. Unless told to keep it, this is the end of the waiting. */
  get<C extends Command>(cmd: C, remove = true) {
    const message = this.caught.get(cmd) as Answer<C> | undefined;
    if (remove) this.delete(cmd);
    return message;
  }

  delete(cmd: Command) {
    this.caught.delete(cmd);
    HandleMsgPack.getHandleMsgPack().popRegCmdForTargetAndCmd(this, cmd);
  }
}

export const CoupMessage = { instance: new Catcher() };
