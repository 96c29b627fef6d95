// Keeps the next message of a command for code that can't handle it yet.
// Spare: nothing in the game uses it at present.
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import type { Answer, Command } from '#core/proto/messages';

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

  /** The message, if it has come. With `remove`, it is then forgotten, and no longer waited for. */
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
