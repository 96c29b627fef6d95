// The one road for everything that arrives: packets queue up, and each reaches the player's state first, then whoever
// asked for it, then all who have registered for its command.
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { probed } from '#engine/probe';
import { ClientCmd } from '../proto/ClientCmd';
import { type FBMessage, LOCAL } from '../proto/FBMessage';
import { type Answer, type Command, decodeAnswer, isCommand } from '../proto/messages';
import { recvMessage, waiting } from './pending';

/** Gets the message and the command's number; notices of the line itself carry no message. */
export type CmdHandler<C extends number> = (message: C extends Command ? Answer<C> : null, cmd: C) => void;

/** Takes each packet before anybody handles it. */
type First = (cmd: Command, body: Uint8Array) => void;

/** Milliseconds that packets may take at a time, so that a backlog never stops the game. */
const BUDGET = 8;

export class HandleMsgPack {
  private static instance?: HandleMsgPack;

  /** The one dispatcher. */
  static getHandleMsgPack() {
    HandleMsgPack.instance ??= new HandleMsgPack();
    return HandleMsgPack.instance;
  }

  /** Handlers by command and target; who has registered first is called first. */
  private readonly regPacks = new Map<number, Map<unknown, CmdHandler<never>>>();
  /** What waits, oldest first, after those that have been taken. */
  private msgPacks: FBMessage[] = [];
  private taken = 0;
  private hidden = false;
  private draining = false;
  private first: First = () => {};

  /** Starts the pump. */
  init(first: First) {
    this.first = first;
    platform.setInterval(() => this.drain(), 0);
    bus.on('app-hide', () => (this.hidden = true));
    bus.on('app-show', () => (this.hidden = false));
    probed.pending = waiting;
    probed.handlers = () => {
      let count = bus.size;
      for (const handlers of this.regPacks.values()) count += handlers.size;
      return count;
    };
  }

  /** One handler for each target and command: a second one replaces the first. It runs with the target as its `this`. */
  regCmd<C extends number>(target: unknown, cmd: C, callBack: CmdHandler<C>) {
    const handlers = this.regPacks.get(cmd) ?? new Map();
    const replaced = handlers.get(target);
    if (replaced && replaced !== callBack)
      console.warn(`${ClientCmd[cmd]} (${cmd}) goes to the second handler only`, target);
    this.regPacks.set(cmd, handlers.set(target, callBack));
  }

  popRegCmdForTarget(target: unknown) {
    for (const handlers of this.regPacks.values()) handlers.delete(target);
  }

  /** Spare: nothing uses it at present. */
  popRegCmdForCmd(cmd: number) {
    this.regPacks.get(cmd)?.clear();
  }

  popRegCmdForTargetAndCmd(target: unknown, cmd: number) {
    this.regPacks.get(cmd)?.delete(target);
  }

  pushMsg(packet: FBMessage) {
    this.msgPacks.push(packet);
    if (this.hidden) this.drain(); // the timers of a hidden page may come once a minute
  }

  /** Hands out what waits, in order. An answer ends the turn: whoever awaited it goes on before the next packet. */
  private drain() {
    if (this.draining) return;
    this.draining = true;
    const end = platform.ticks() + BUDGET;
    let answered = false;
    while (this.msgPacks.length && !answered && platform.ticks() < end) answered = this.fire();
    this.draining = false;
  }

  /** Clears up only when all are taken: a long queue that moves up for each packet takes longer than the packets. */
  private take() {
    const packet = this.msgPacks[this.taken++];
    if (this.taken >= this.msgPacks.length) {
      this.msgPacks = [];
      this.taken = 0;
    }
    return packet;
  }

  /** Hands out the oldest packet; true when somebody has awaited it. A broken one is dropped, and the next one comes. */
  fire() {
    const packet = this.take();
    if (!packet) return false;
    const { code, bytes } = packet;
    let answered = false;
    try {
      try {
        if (isCommand(code)) this.first(code, bytes);
      } finally {
        answered = recvMessage(packet); // whoever waits for the answer hears of it in any case
      }
      this.callHandlers(packet);
    } catch (error) {
      console.error(`${ClientCmd[code] ?? 'Packet'} (${code}) failed before anybody could handle it`, error);
    }
    return answered;
  }

  private callHandlers({ code, bytes, channel }: FBMessage) {
    const handlers = this.regPacks.get(code);
    if (!handlers && !isCommand(code) && channel !== LOCAL) console.warn(`Unknown command ${code}: dropped`);
    for (const target of [...(handlers?.keys() ?? [])]) {
      const handler = handlers!.get(target) as CmdHandler<number> | undefined; // one before it may have removed it
      try {
        // each gets a message of its own, to keep or to change
        handler?.call(target, (isCommand(code) ? decodeAnswer(code, bytes) : null) as null, code);
      } catch (error) {
        console.error(`A handler of ${ClientCmd[code] ?? 'command'} (${code}) failed; the others go on`, error);
      }
    }
  }
}
