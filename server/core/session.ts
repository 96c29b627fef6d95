// One open socket: reads packets, answers each request once, and pushes what nobody asked for.
import type { WebSocket } from 'ws';
import { ClientCmd } from '../../src/core/proto/ClientCmd';
import { ErrorCode } from '../../src/core/proto/ErrorCode';
import { FBMessage, GAMECODE, LOGINCODE } from '../../src/core/proto/FBMessage';
import { READYSUCC } from '../../src/core/proto/MessageUtil';
import { type AnswerFields, type Command, encodeAnswer } from '../../src/core/proto/messages';
import { answer } from './answer';
import type { Player } from './player';
import { type Language, Refusal } from './refusal';
import type { Place } from './table';
import type { World } from './world';

/** Asked several times a second: what they change is written down a little later. */
const OFTEN = new Set<number>([
  ClientCmd.HEART,
  ClientCmd.GAMESERVER_SYNC,
  ClientCmd.GAMESERVER_FISHFIRE,
  ClientCmd.GAMESERVER_CATCH_FISH,
  ClientCmd.GAMESERVER_CATCH_SPE_FISH,
]);

/** A client that sends more than this in a second is cut off. */
const FLOOD = 400;
/** Bytes that may wait for a client who does not read, and those of his own that wait for their answer. */
const JAM = 4 << 20;
const BACKLOG = 1 << 20;
/** Who has not logged in yet needs no larger packet than this. */
const STRANGER = 4 << 10;

export class Session {
  player?: Player;
  /** Of the texts that the server writes; the client names it before anyone has logged in. */
  language: Language = 'zh';
  /** The game server that the player has logged in to; 0 for the lobby. */
  serverId = 0;
  /** Where the player sits. */
  seat?: Place;
  private work = Promise.resolve();
  /** Requests in hand, on either road; what is told meanwhile waits until they have been answered. */
  private inHand = 0;
  private later: (() => void)[] = [];
  private received = 0;
  private backlog = 0;
  private second = 0;
  /** When the last of the delayed packets goes out. */
  private due = 0;

  constructor(
    private readonly socket: WebSocket,
    private readonly world: World,
  ) {
    // one after the other: answers keep the order of their requests
    socket.on('message', (data: Buffer) => {
      this.backlog += data.length;
      if (this.floods() || this.backlog > (this.player ? BACKLOG : STRANGER)) return socket.terminate();
      this.work = this.work
        .then(() => this.receive(data))
        .catch(console.error)
        .then(() => void (this.backlog -= data.length));
    });
    socket.on('error', () => socket.terminate());
    socket.on('close', () => this.leave());
    this.write(READYSUCC, LOGINCODE, 0, new Uint8Array());
  }

  /** Tells the player something that he did not ask for. It never overtakes the answer to what he has asked. */
  push<C extends Command>(cmd: C, fields?: AnswerFields<C>, channel = GAMECODE) {
    const bytes = encodeAnswer(cmd, fields); // as it is now
    if (this.inHand) this.later.push(() => this.write(cmd, channel, 0, bytes));
    else this.write(cmd, channel, 0, bytes);
  }

  /** A request is in hand until the result is called. */
  hold() {
    let isHeld = true;
    this.inHand++;
    return () => {
      if (!isHeld) return;
      isHeld = false;
      if (--this.inHand) return;
      const { later } = this;
      this.later = [];
      for (const write of later) write();
    };
  }

  /** Calls back once his device answers: a line can be cut without a word, and nobody hears what is said then. */
  whenThere(then: () => void) {
    if (this.hasHungUp) return;
    this.socket.once('pong', then);
    this.socket.ping();
  }

  /** The player gets up, and the line ends. */
  close() {
    this.leave();
    this.socket.close();
  }

  /** The token was right: from now on this is the player's line, and an older one ends. */
  admit(player: Player) {
    if (this.player === player) return;
    this.leave(); // whoever has played on this line until now
    const older = this.world.sessionOf(player);
    this.player = player;
    this.world.sessions.set(player.id, this);
    if (older && older !== this) older.dismiss();
  }

  /** The account has been opened elsewhere, and belongs there now. */
  dismiss() {
    this.push(ClientCmd.ERROR_OR_EXCEPTION, {
      errorcode: ErrorCode.PLAYER_IS_OTHER_LOGIN,
      cmd: ClientCmd.GAME_LOGIN_LGOIN_SERVER,
      msg: new Refusal('login_otherDevice').in(this.language),
    });
    this.leave();
    // the client hangs up itself; a line cut by the server would make it come back
    this.world.after(5000, () => this.close());
  }

  private leave() {
    const { player } = this;
    if (!player) return;
    this.world.tell((one) => one.goodbye?.(this, this.world));
    this.player = undefined;
    if (this.world.sessions.get(player.id) === this) this.world.sessions.delete(player.id);
  }

  private get hasHungUp() {
    return this.socket.readyState !== this.socket.OPEN;
  }

  private async receive(data: Buffer) {
    if (this.hasHungUp) return;
    let packet: FBMessage;
    try {
      packet = new FBMessage().readBuffer(data);
    } catch (error) {
      console.warn(`dropped: ${(error as Error).message}`);
      return;
    }
    const { code, id, channel } = packet;
    const answered = this.hold();
    try {
      const reply = await answer(this.world, code, packet.bytes, this.player, this.language, this);
      if (!OFTEN.has(code)) this.world.accounts.settle();
      if (this.hasHungUp) return this.leave(); // nobody may sit where he has been let in meanwhile
      if ('refusal' in reply) {
        const fields = { errorcode: reply.refusal.code, cmd: code, msg: reply.words };
        this.write(ClientCmd.ERROR_OR_EXCEPTION, channel, id, encodeAnswer(ClientCmd.ERROR_OR_EXCEPTION, fields));
      } else if (reply.body) {
        this.write(code, channel, id, reply.body);
      }
    } finally {
      answered(); // also when the disk is full: the next news has to come through
    }
  }

  private floods() {
    const second = Math.floor(this.world.now() / 1000);
    if (second !== this.second) this.received = 0;
    this.second = second;
    return ++this.received > FLOOD;
  }

  private write(code: number, channel: number, id: number, bytes: Uint8Array) {
    const { faults } = this.world.options;
    const packet = new FBMessage();
    Object.assign(packet, { code, channel, id, bytes, userId: this.player?.id ?? -1 });
    const send = () => {
      if (this.hasHungUp) return;
      if (this.socket.bufferedAmount > JAM) return this.socket.terminate();
      this.socket.send(packet.getSendBuffer());
      if (faults.cut && Math.random() < faults.cut) this.socket.terminate();
    };
    if (faults.drop && code !== READYSUCC && Math.random() < faults.drop) return;
    const [low, high] = faults.delay;
    if (!high) return send();
    // late, but never out of order: a socket does not overtake itself
    this.due = Math.max(this.due, Date.now() + low + Math.random() * (high - low));
    setTimeout(send, this.due - Date.now());
  }
}
