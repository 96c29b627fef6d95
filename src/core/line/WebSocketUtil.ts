// The one connection to the lobby and the tables. It opens with the first thing that is sent, and again after a cut.

import { bus } from '#engine/events';
import { platform, type Socket } from '#engine/platform';
import { ConstantVals } from '../base/ConstantVals';
import { HOUR, SECOND } from '../base/days';
import { GlobalConfig } from '../base/GlobalConfig';
import { StorageKeys } from '../base/StorageKeys';
import { HandleMsgPack } from '../net/HandleMsgPack';
import { type Answered, doubt, type Failed, isPending, registerMessage, takeDoubt, updateMes } from '../net/pending';
import { senders, tell } from '../net/requests';
import { GameUtil } from '../player/GameUtil';
import { receiveData } from '../player/incoming';
import { LoginManager } from '../player/LoginManager';
import { PlayerData } from '../player/PlayerData';
import { room } from '../player/room';
import { ClientCmd } from '../proto/ClientCmd';
import { CLOSEGAMECODE, type FBMessage, GAMECODE, LOCAL, LOGINCODE } from '../proto/FBMessage';
import { CLOSECODE, ERRORCODE, MessageUtil, OPENSUCC, READYSUCC } from '../proto/MessageUtil';
import { type Answer, type Command, encodeRequest, type RequestFields } from '../proto/messages';
import { ConnectionManager } from '../session/ConnectionManager';
import { isAnybodyThere } from './knock';
import { report } from './report';

declare module '#engine/events' {
  interface Payloads {
    simulatorCutDown: [];
    GAME_EVENT_HIDE: [];
    GAME_EVENT_SHOW: [];
    UPDATE_WBOSS_FRAME: [];
  }
}

// states of a socket, as browsers count them
const CONNECTING = 0;
const OPEN = 1;

/** What a close can say to the server. */
const PLAYER_LEFT = 3006;

/** Between two signs of life that the client sends. */
const HEARTBEAT = 10 * SECOND;
/** After so many heartbeats without a sound from the server, the connection counts as cut. */
const MOST_SILENT = 3;
/** What has not opened by then never will: its first packets are lost, and are sent again ever more rarely. */
const OPENS_WITHIN = 15 * SECOND;
/** The chat of the tables is forgotten after a longer absence. */
const CHAT_KEPT = 2 * HOUR;

/** A connection. A former one may still be closing while the next one is open: it must not touch what is shared. */
interface Line {
  socket: Socket;
  opened: boolean;
  /** The server has said that it is. */
  ready: boolean;
  /** The next close is the client's own doing. */
  ownClose: boolean;
  /** Heartbeats since the server was last heard. */
  silent: number;
  /** When it was asked for. */
  since: number;
}

export class WebSocketUtil {
  static WEBSOCKETURL = GlobalConfig.socket_url;
  private static readonly client = new WebSocketUtil();

  /** The one client. */
  static getWebSocketUtil() {
    return WebSocketUtil.client;
  }

  /** The page is back, and the server's clock is not known anew yet. */
  isReqHeartOnce = false;
  private line?: Line;
  /** What waits for the server to be ready, oldest first. */
  private waiting: FBMessage[] = [];
  private heartbeat: unknown;
  /** The last connection did not even open. */
  private isUnreachable = false;
  private isKnocking = false;

  /** Starts the dispatcher, too. */
  static init() {
    const { client } = WebSocketUtil;
    senders.login = WebSocketUtil.sendLoginMsg;
    senders.game = (cmd, fields, success, fail, id) => WebSocketUtil.sendGameMsg(cmd, fields, success, fail, false, id);
    const dispatcher = HandleMsgPack.getHandleMsgPack();
    dispatcher.init((cmd, body) => receiveData(cmd, body, room.checkInGame()));
    dispatcher.regCmd(client, READYSUCC, client.sendWaiting);
    dispatcher.regCmd(client, ClientCmd.HEART, recvHeart);
    dispatcher.regCmd(client, CLOSEGAMECODE, () => console.info('游戏连接断开了'));
    bus.on('app-hide', client.hide, client);
    bus.on('app-show', client.show, client);
    bus.on('simulatorCutDown', () => client.line?.socket.close()); // Spare: nobody asks for it
    platform.setInterval(() => client.everySecond(), SECOND);
  }

  /** The page is hidden. Spare: nothing uses it at present. */
  get isBackGround() {
    return LoginManager.isBackground;
  }

  // ── sending ──

  /** Sends to the lobby. */
  static sendLoginMsg<C extends Command>(
    cmd: C,
    fields?: RequestFields<C>,
    success?: Answered<C>,
    fail?: Failed,
    id?: number,
  ) {
    const packet = build(LOGINCODE, cmd, fields, success, fail, id);
    WebSocketUtil.client.sendMessageNow(packet);
  }

  /**
   * Tells a new connection which language the player reads. It is a command for tables, but goes out at once, before any login.
   */
  static sendLanguage(code: number) {
    WebSocketUtil.client.sendMessageNow(build(GAMECODE, ClientCmd.LANGUAGE_CODE, { languageCode: String(code) }));
  }

  /**
   * Sends to the table. While a scene change is under way, and after a match, only what is forced goes out; the rest fails in
   * time. Who gets up is always heard: nobody else could have his seat, and he would wait for what he has won there.
   */
  static sendGameMsg<C extends Command>(
    cmd: C,
    fields?: RequestFields<C>,
    success?: Answered<C>,
    fail?: Failed,
    force = false,
    id?: number,
  ) {
    const { client } = WebSocketUtil;
    const packet = build(GAMECODE, cmd, fields, success, fail, id);
    const isForced = force || cmd === ClientCmd.GAME_LEAVE_ROOM;
    if (!GameUtil.instance.netClose || (isForced && client.checkOpen())) client.sendMessageNow(packet);
  }

  checkOpen() {
    return this.line?.socket.readyState === OPEN;
  }

  /** Whether a command has still to go out. */
  static waits(cmd: Command) {
    return WebSocketUtil.client.waiting.some(({ code }) => code === cmd);
  }

  /** Forgets what waits for a connection. */
  static clearLoginReadCmd() {
    WebSocketUtil.client.waiting = [];
  }

  private sendMessageNow(packet: FBMessage) {
    // nothing overtakes what waits: the server knows nobody whose login has not come first
    if (this.checkOpen() && this.line?.ready && !this.waiting.length) return this.write(packet);
    console.debug('预备发送数据命令号:', packet.code);
    this.waiting.push(packet);
    if (!this.line || this.line.ownClose) void this.reach(); // one that is being cut has to be told first: the login opens the next
  }

  private write(packet: FBMessage) {
    console.debug('发送数据命令号:', packet.code, ClientCmd[packet.code], packet.id);
    this.line?.socket.send(packet.getSendBuffer());
  }

  /** The server is ready. What has failed meanwhile does not go out any more: the player has been told so. */
  private sendWaiting() {
    if (!this.line?.ready) return; // that was a former line
    const packets = this.waiting;
    this.waiting = [];
    for (const packet of packets) if (isPending(packet.id)) this.sendMessageNow(packet);
  }

  // ── the connection ──

  /** Ends the connection, and with it all messages to the table until the next login. */
  static closeSocket() {
    GameUtil.instance.netClose = true;
    WebSocketUtil.client.hangUp();
  }

  /** Ends only the connection, and tells the server that the player wants it so. Spare: nothing uses it at present. */
  static closeConnection() {
    WebSocketUtil.client.hangUp(PLAYER_LEFT, '客户端主动断开');
  }

  /** For good: nothing waits any more, and nobody tries to come back. */
  private hangUp(code?: number, reason?: string) {
    ConnectionManager.stopAllWatch();
    this.waiting = [];
    this.isUnreachable = false;
    if (!this.line) return;
    this.line.ownClose = true;
    this.line.socket.close(code, reason);
  }

  /** Opens a connection; after one that has failed, only when somebody is there. */
  private async reach() {
    if (!this.isUnreachable) return this.connect();
    if (this.isKnocking) return;
    this.isKnocking = true;
    const isThere = await isAnybodyThere();
    this.isKnocking = false;
    if (isThere && !this.line && this.isAwaited) this.connect();
  }

  private get isAwaited() {
    return this.waiting.some(({ id }) => isPending(id));
  }

  private connect() {
    ConnectionManager.startAllWatch();
    let socket: Socket;
    try {
      socket = platform.socket(WebSocketUtil.WEBSOCKETURL);
    } catch (error) {
      console.error('The address of the socket server is none', error);
      return;
    }
    const line: Line = { socket, opened: false, ready: false, ownClose: false, silent: 0, since: platform.ticks() };
    this.line = line;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => line === this.line && this.opened(line);
    socket.onmessage = ({ data }) => line === this.line && this.receive(line, data);
    socket.onerror = () => line === this.line && this.notify(ERRORCODE);
    socket.onclose = (event) => this.closed(line, event);
  }

  private opened(line: Line) {
    console.info('连接已经打开');
    line.opened = true;
    this.notify(OPENSUCC);
    this.startHeartbeat(line);
  }

  /** Nothing is handled here: all that arrives takes its turn. */
  private receive(line: Line, data: ArrayBuffer) {
    line.silent = 0;
    const packet = MessageUtil.buildPbMessageForNoData();
    try {
      packet.readBuffer(data);
    } catch (error) {
      console.error('Dropped a broken packet:', (error as Error).message);
      return;
    }
    if (packet.code === READYSUCC) line.ready = true;
    console.debug('数据接收:', packet.code, ClientCmd[packet.code], packet.id);
    HandleMsgPack.getHandleMsgPack().pushMsg(packet);
  }

  private closed(line: Line, { code, reason, wasClean }: { code: number; reason: string; wasClean: boolean }) {
    console.info('socket onclose', line.ownClose, code);
    report({ socketClose: true, code, reason, wasClean, channelId: GlobalConfig.channelId });
    if (line !== this.line) return;
    this.line = undefined;
    this.isUnreachable = !line.opened && !line.ownClose;
    this.closeHeartbeat();
    if (line.ownClose) return;
    doubt(); // nobody knows what was on its way
    this.notify(CLOSECODE);
  }

  private notify(notice: number) {
    HandleMsgPack.getHandleMsgPack().pushMsg(MessageUtil.buildPbMessage(LOCAL, notice, -1));
  }

  // ── time ──

  private startHeartbeat(line: Line) {
    const { storage } = platform;
    const last = Number(storage.getItem(StorageKeys.PLAYERLOGINOUTTIME));
    if (last && platform.now() - last >= CHAT_KEPT) storage.removeItem(StorageKeys.PLAYERCHATRECORD);
    this.closeHeartbeat();
    this.heartbeat = platform.setInterval(() => {
      if (line.silent >= MOST_SILENT) return this.giveUp(line);
      this.reqHeart();
      storage.setItem(StorageKeys.PLAYERLOGINOUTTIME, String(platform.now()));
    }, HEARTBEAT);
  }

  private closeHeartbeat() {
    platform.clearInterval(this.heartbeat);
  }

  /** The server's answer sets the clock. */
  private reqHeart() {
    if (!this.line || !this.checkOpen()) return;
    this.line.silent++;
    this.write(MessageUtil.buildPbMessage(LOGINCODE, ClientCmd.HEART, -1));
  }

  /** A dead connection may take minutes to close: it is replaced at once. */
  private giveUp(line: Line) {
    console.warn('The server is silent: the connection counts as cut');
    line.socket.onclose = null;
    line.socket.close();
    this.closed(line, { code: 0, reason: 'silent', wasClean: false });
  }

  /** By a timer of the page, not of the game: requests end even while nothing is drawn. */
  private everySecond() {
    updateMes();
    const { line } = this;
    if (line?.socket.readyState === CONNECTING && platform.ticks() - line.since >= OPENS_WITHIN) this.giveUp(line);
    // the server could not be reached: it is tried again for as long as a request waits
    if (!this.line && this.isAwaited) void this.reach();
    if (this.checkOpen() && isLoggedIn() && takeDoubt()) tell(ClientCmd.USER_PROFILE_DISPLAY);
  }

  private hide() {
    LoginManager.isBackground = true;
    bus.emit(ConstantVals.GAME_EVENT_HIDE);
  }

  private show() {
    LoginManager.isBackground = false;
    bus.emit(ConstantVals.GAME_EVENT_SHOW);
    this.isReqHeartOnce = true;
    this.reqHeart();
  }
}

function recvHeart({ now }: Answer<ClientCmd.HEART>) {
  PlayerData.setServerTime(now);
  const socket = WebSocketUtil.getWebSocketUtil();
  if (!socket.isReqHeartOnce) return;
  // back from the background: now the clock is right again
  bus.emit(ConstantVals.GAME_EVENT_SHOW);
  bus.emit(ConstantVals.UPDATE_WBOSS_FRAME); // Spare: nobody listens
  socket.isReqHeartOnce = false;
}

/** Past the Login scene, and not on the way back to the server after a cut. */
function isLoggedIn() {
  const { isTrying, currentSceneName } = ConnectionManager.instance;
  return !!GameUtil.instance.token && !isTrying && currentSceneName !== ConstantVals.LOGINSCENENAME;
}

/** A packet whose answer is waited for. */
function build<C extends Command>(
  channel: number,
  cmd: C,
  fields?: RequestFields<C>,
  success?: Answered<C>,
  fail?: Failed,
  id?: number,
) {
  const { userId } = GameUtil.instance.mUserInfo;
  const packet = MessageUtil.buildPbMessage(channel, cmd, userId, encodeRequest(cmd, fields), id);
  registerMessage(packet.id, cmd, success, fail);
  return packet;
}
