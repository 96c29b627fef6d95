// Everything outside the game that a test has to control: the clock, the socket and the web.
import { vi } from 'vitest';
import type { ClientCmd } from '#core/proto/ClientCmd';
import { FBMessage, GAMECODE } from '#core/proto/FBMessage';
import { READYSUCC } from '#core/proto/MessageUtil';
import { type AnswerFields, type Command, encodeAnswer } from '#core/proto/messages';
import { platform, type Socket } from '#engine/platform';

/** The least delay of a timer in browsers, in milliseconds. */
const AT_ONCE = 4;

const timers = new Map<number, { fn: () => void; every: number; due: number }>();
let lastTimer = 0;

/** Waits until all promises have gone on that don't depend on the clock. */
export const settle = () => new Promise((resolve) => setImmediate(resolve));

export const clock = {
  now: 0,

  /** Lets so many milliseconds pass, and calls each timer when it is due. */
  async pass(ms: number) {
    const end = clock.now + ms;
    for (;;) {
      await settle();
      const next = [...timers.values()].sort((a, b) => a.due - b.due)[0];
      if (!next || next.due > end) break;
      clock.now = next.due;
      next.due += next.every;
      next.fn();
    }
    clock.now = end;
  },
};

export class FakeSocket implements Socket {
  binaryType = '';
  readyState = 0;
  onopen: Socket['onopen'] = null;
  onclose: Socket['onclose'] = null;
  onerror: Socket['onerror'] = null;
  onmessage: Socket['onmessage'] = null;
  readonly sent: FBMessage[] = [];

  constructor(readonly url: string) {}

  send(data: Uint8Array) {
    this.sent.push(new FBMessage().readBuffer(data));
  }

  /**
   * As in a browser, the game is told that the socket has closed only when the other side has answered, which the test does.
   */
  close() {
    this.readyState = 2;
  }

  open(ready = true) {
    this.readyState = 1;
    this.onopen?.();
    if (ready) this.notice(READYSUCC);
  }

  end(code = 1006) {
    this.readyState = 3;
    this.onclose?.({ code, reason: '', wasClean: false });
  }

  get commands() {
    return this.sent.map((packet) => packet.code);
  }

  notice(code: number) {
    this.raw(Object.assign(new FBMessage(), { code }).getSendBuffer());
  }

  /** Answers the request with that number. With 0, it is a message that the game has not asked for. */
  tell<C extends Command>(cmd: C, fields?: AnswerFields<C>, id = 0) {
    const packet = Object.assign(new FBMessage(), {
      channel: GAMECODE,
      code: cmd,
      id,
      bytes: encodeAnswer(cmd, fields),
    });
    this.raw(packet.getSendBuffer());
  }

  /** Answers the latest request with that command. */
  answer<C extends Command>(cmd: C, fields?: AnswerFields<C>) {
    this.tell(cmd, fields, this.sent.findLast((packet) => packet.code === cmd)!.id);
  }

  raw(bytes: Uint8Array) {
    this.onmessage?.({ data: bytes.slice().buffer as ArrayBuffer });
  }
}

export const sockets: FakeSocket[] = [];
export const line = () => sockets[sockets.length - 1]!;

interface WebCall {
  readonly url: string;
  readonly options?: RequestInit;
  reply(body: BodyInit | null, init?: ResponseInit): Promise<unknown>;
  break(): Promise<unknown>;
}

export const calls: WebCall[] = [];

/** The latest request to the web whose address contains `path`, if it still waits for an answer. */
export const called = (path: string) => calls.findLast((call) => call.url.includes(`/${path}`))!;

/** Answers the latest request with that command that went over the web. */
export const webAnswer = <C extends Command>(cmd: C, fields?: AnswerFields<C>) =>
  called(`${cmd satisfies ClientCmd}`).reply(encodeAnswer(cmd, fields) as Uint8Array<ArrayBuffer>);

export function holdOutside() {
  platform.ticks = () => clock.now;
  platform.now = () => Date.UTC(2026, 11, 23, 12) + clock.now;
  platform.setInterval = (fn, ms) => {
    const every = Math.max(ms, AT_ONCE);
    timers.set(++lastTimer, { fn, every, due: clock.now + every });
    return lastTimer;
  };
  platform.clearInterval = (timer) => void timers.delete(timer as number);
  platform.socket = (url) => {
    const socket = new FakeSocket(url);
    sockets.push(socket);
    return socket;
  };
  platform.fetch = (url, options) =>
    new Promise((resolve, reject) => {
      const fail = () => reject(new TypeError('fetch failed'));
      options?.signal?.addEventListener('abort', fail);
      calls.push({
        url,
        options,
        reply: (body, init) =>
          settle()
            .then(() => resolve(new Response(body, init)))
            .then(settle),
        break: () => settle().then(fail).then(settle),
      });
    });
  for (const level of ['debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
}
