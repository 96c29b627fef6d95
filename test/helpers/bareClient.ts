// A client without a game, which can send a real server anything, right or wrong.
import { expect } from 'vitest';
import { WebSocket } from 'ws';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FBMessage, GAMECODE } from '#core/proto/FBMessage';
import { MessageUtil } from '#core/proto/MessageUtil';
import { type Answer, type Command, decodeAnswer, encodeRequest, type RequestFields } from '#core/proto/messages';

/** Posts commands to the server, and listens on a socket. */
export class BareClient {
  token = '';
  /** The page that it stands for. Foreign ones count as another machine. */
  page?: string;
  readonly packets: FBMessage[] = [];
  private socket?: WebSocket;

  /** `port` is a function, since a server that has been restarted has another port. */
  constructor(private readonly port: () => number) {}

  /** Posts a command. If a number is given, the server takes all posts with it for the same request. */
  async post<C extends Command>(cmd: C, fields?: RequestFields<C>, requestId = '') {
    const response = await fetch(`http://localhost:${this.port()}/api/${cmd}`, {
      method: 'POST',
      headers: { token: this.token, 'request-id': requestId, ...(this.page && { origin: this.page }) },
      body: encodeRequest(cmd, fields),
    });
    if (response.headers.has('errMsg')) return { refused: await response.text() };
    return { answer: decodeAnswer(cmd, new Uint8Array(await response.arrayBuffer())) };
  }

  async visit(machineID: string) {
    const { answer } = await this.post(ClientCmd.USER_LOGIN, { loginType: 4, machineID, account: machineID });
    this.token = answer?.accessToken ?? '';
    return answer;
  }

  async connect() {
    const socket = new WebSocket(`ws://localhost:${this.port()}/socket`);
    this.socket = socket;
    socket.on('message', (data: Buffer) => this.packets.push(new FBMessage().readBuffer(data)));
    await new Promise((ready) => socket.once('open', ready));
    return this.ask(ClientCmd.GAME_LOGIN_LGOIN_SERVER, { token: this.token });
  }

  async ask<C extends Command>(cmd: C, fields?: RequestFields<C>): Promise<Answer<C> | { msg: string }> {
    const packet = MessageUtil.buildPbMessage(GAMECODE, cmd, -1, encodeRequest(cmd, fields));
    this.socket?.send(packet.getSendBuffer());
    const reply = await this.packet((one) => one.id === packet.id);
    return decodeAnswer(reply.code as C, reply.bytes);
  }

  async packet(matches: (packet: FBMessage) => boolean) {
    await expect.poll(() => this.packets.find(matches), { interval: 10 }).toBeTruthy();
    return this.packets.find(matches)!;
  }

  async pushed<C extends Command>(cmd: C) {
    const { bytes } = await this.packet(({ code, id }) => code === cmd && id === 0);
    return decodeAnswer(cmd, bytes);
  }

  hangUp() {
    this.socket?.close();
  }

  /**
   * Stops listening without closing the socket, like a phone that has changed its network: the server still believes it to be
   * open.
   */
  goDeaf() {
    this.socket?.pause();
  }

  send(bytes: Uint8Array) {
    this.socket?.send(bytes);
  }
}
