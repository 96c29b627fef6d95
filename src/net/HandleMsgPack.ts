// The one road for everything that arrives: packets queue up, and each reaches the player's state first, then whoever
// asked for it, then all who have registered for its command.
import { bus } from '../engine/events';
import { platform } from '../engine/platform';
import { probed } from '../engine/probe';
import type { FBMessage } from '../mesgutil/FBMessage';
import { receiveData } from '../player/messages';
import { ClientCmd } from '../proto/ClientCmd';
import { type Answer, type Command, decodeAnswer, isCommand } from '../proto/messages';
import { recyMessage, waiting } from './pending';

/** Gets the message and the command's number; notices of the line itself carry no message. */
export type CmdHandler<C extends number> = (message: C extends Command ? Answer<C> : null, cmd: C) => void;

/** Milliseconds of each tick that packets may take while the page is shown, so that a backlog never stops the game. */
const BUDGET = 8;

export class HandleMsgPack {
  private static instance?: HandleMsgPack;

  /** The one dispatcher. */
  static getHandleMsgPack() {
    HandleMsgPack.instance ??= new HandleMsgPack();
    return HandleMsgPack.instance;
  }

  /** Handlers by command, by target; targets stand in the order in which they first registered. */
  private readonly regPacks = new Map<unknown, Map<number, CmdHandler<never>>>();
  /** What waits, oldest first. */
  private readonly msgPacks: FBMessage[] = [];
  private hidden = false;
  private atTable = () => false;

  /** Starts the pump. `atTable` tells whether the player is in a room: there, some balances come by other messages. */
  init(atTable: () => boolean) {
    this.atTable = atTable;
    platform.setInterval(() => this.drain(), 0);
    bus.on('app-hide', () => (this.hidden = true));
    bus.on('app-show', () => (this.hidden = false));
    probed.pending = waiting;
    probed.handlers = () => [...this.regPacks.values()].reduce((sum, handlers) => sum + handlers.size, bus.size);
  }

  /** One handler for each target and command: a second one replaces the first. It runs with the target as its `this`. */
  regCmd<C extends number>(target: unknown, cmd: C, callBack: CmdHandler<C>) {
    const handlers = this.regPacks.get(target) ?? new Map();
    this.regPacks.set(target, handlers.set(cmd, callBack));
  }

  popRegCmdForTarget(target: unknown) {
    this.regPacks.get(target)?.clear(); // also for a packet that is just being handed out
    this.regPacks.delete(target);
  }

  popRegCmdForTargetAndCmd(target: unknown, cmd: number) {
    this.regPacks.get(target)?.delete(cmd);
  }

  pushMsg(packet: FBMessage) {
    this.msgPacks.push(packet);
  }

  /**
   * Hands out what waits, in order. An answer ends the tick, so that whoever awaited it goes on before the next packet.
   * A hidden page ticks rarely: then time does not count.
   */
  private drain() {
    const end = platform.ticks() + BUDGET;
    while (this.msgPacks.length && !this.fire() && (this.hidden || platform.ticks() < end));
  }

  /** Hands out the oldest packet; true when it has answered somebody. A broken one is dropped, and the next one comes. */
  fire() {
    const packet = this.msgPacks.shift();
    if (!packet) return false;
    const { code, bytes } = packet;
    let answered = false;
    try {
      try {
        if (isCommand(code)) receiveData(code, bytes, this.atTable());
      } finally {
        answered = recyMessage(packet);
      }
      this.callHandlers(packet);
    } catch (error) {
      console.error(`${ClientCmd[code] ?? 'Packet'} (${code}) failed; those not yet reached do not get it`, error);
    }
    return answered;
  }

  private callHandlers({ code, bytes }: FBMessage) {
    let known = isCommand(code);
    for (const [target, handlers] of [...this.regPacks]) {
      const handler = handlers.get(code) as CmdHandler<number> | undefined;
      if (!handler) continue;
      known = true;
      // each gets a message of its own, to keep or to change
      handler.call(target, (isCommand(code) ? decodeAnswer(code, bytes) : null) as null, code);
    }
    if (!known) console.warn(`Unknown command ${code}: dropped`);
  }
}
