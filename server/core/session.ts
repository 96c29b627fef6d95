// One open socket: reads packets, answers requests, and tells the player what he has not asked for.
import type { WebSocket } from 'ws';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import { FBMessage, GAMECODE, LOGINCODE } from '#core/proto/FBMessage';
import { READYSUCC } from '#core/proto/MessageUtil';
import { type AnswerFields, type Command, encodeAnswer } from '#core/proto/messages';
import { answer } from './answer';
import type { Player } from './player';
import { type Language, Refusal } from './refusal';
import type { Place } from './table';
import { reported, type World } from './world';

/** Requests that come several times a second: what they change is saved a little later. */
const OFTEN = new Set<number>([
  ClientCmd.HEART,
  ClientCmd.GAMESERVER_SYNC,
  ClientCmd.GAMESERVER_FISHFIRE,
  ClientCmd.GAMESERVER_CATCH_FISH,
  ClientCmd.GAMESERVER_CATCH_SPE_FISH,
  ClientCmd.GAMESERVER_FISHCHANGE_CANNON,
  ClientCmd.CHANGE_SECONDCANNON_MUL,
]);

/** A client that sends more than this in a second is cut off. */
const FLOOD = 400;
/** The most bytes that may wait until a slow client reads them. */
const JAM = 4 << 20;
/** The most bytes of a client that may wait until the server answers them. */
const BACKLOG = 1 << 20;
/** The largest packet, in bytes, from somebody who has not logged in. */
const STRANGER = 4 << 10;

/** Somebody who has logged in. */
export type Admitted = Session & { player: Player };

export class Session {
  player?: Player;
  /** The language of the texts that the server writes. The client names it before the login. */
  language: Language = 'zh';
  /** The game server that the player has logged in to; 0 for the lobby. */
  serverId = 0;
  /** Where the player sits. */
  place?: Place;
  /** Of his login; empty before and after it. */
  private token = '';
  private work = Promise.resolve();
  /** Requests that are being answered, by web or by socket. News waits until they are done. */
  private inHand = 0;
  private later: (() => void)[] = [];
  /** Packets that have come in this second. */
  private received = 0;
  private second = 0;
  /** Bytes that have not been answered yet. */
  private backlog = 0;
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

  /** Tells the player something that he has not asked for. It never arrives before the answer to an earlier request. */
  push<C extends Command>(cmd: C, fields?: AnswerFields<C>, channel = GAMECODE) {
    const bytes = encodeAnswer(cmd, fields); // now, since the fields may change before it is sent
    if (this.inHand) this.later.push(() => this.write(cmd, channel, 0, bytes));
    else this.write(cmd, channel, 0, bytes);
  }

  /** Holds news back while a request is being answered. The result is called when that is done. */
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

  /** Calls back once the player's device has answered a ping: a connection can be dead without anybody having noticed. */
  whenThere(then: () => void) {
    if (this.hasHungUp) return;
    this.socket.once('pong', () => reported(then));
    this.socket.ping();
  }

  /** Ends the connection, and logs the player out. */
  close() {
    this.leave();
    this.socket.close();
  }

  /** The player has logged in on this connection. An older one of his ends, on which an answer may have got lost. */
  admit(player: Player, token: string) {
    const admitted = this as Admitted;
    if (this.player !== player) this.leave(); // somebody else may have played on this connection
    this.token = token;
    if (this.player === player) return admitted;
    const older = this.world.sessionOf(player);
    this.player = player;
    this.world.sessions.set(player.id, admitted);
    if (older && older !== this) older.dismiss();
    return admitted;
  }

  /** The account has been opened on another device, and this connection ends. */
  dismiss() {
    this.push(ClientCmd.ERROR_OR_EXCEPTION, {
      errorcode: ErrorCode.PLAYER_IS_OTHER_LOGIN,
      cmd: ClientCmd.GAME_LOGIN_LGOIN_SERVER,
      msg: new Refusal('login_otherDevice').in(this.language),
    });
    this.leave();
    // normally the client hangs up itself: if the server did, it would reconnect
    this.world.after(5000, () => this.close());
  }

  private leave() {
    const { player } = this;
    if (!player) return;
    this.world.tell((one) => one.goodbye?.(this as Admitted, this.world));
    this.player = undefined;
    this.token = ''; // what still arrives here is refused, but may be asked again on his next line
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
      this.world.warn(`dropped: ${(error as Error).message}`);
      return;
    }
    const { code, id, channel } = packet;
    const done = this.hold();
    try {
      const { world, token, player } = this;
      const ask = () => answer(world, code, packet.bytes, player, this.language, this);
      const isRare = !OFTEN.has(code);
      const reply = await (isRare ? world.replies.once({ token, player, cmd: code, id }, ask) : ask());
      if (isRare) world.answered(reply, this.player, this);
      if (this.hasHungUp) return this.leave(); // he has hung up while this was answered, and may have been seated by it
      if ('refusal' in reply) {
        const fields = { errorcode: reply.refusal.code, cmd: code, msg: reply.words };
        this.write(ClientCmd.ERROR_OR_EXCEPTION, channel, id, encodeAnswer(ClientCmd.ERROR_OR_EXCEPTION, fields));
      } else if (reply.body) {
        this.write(code, channel, id, reply.body);
      }
    } finally {
      done(); // also after an error, such as a full disk: else all later news would wait forever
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
    // late, but in order, as on a real socket
    const now = this.world.now();
    this.due = Math.max(this.due, now + low + Math.random() * (high - low));
    setTimeout(send, this.due - now);
  }
}
