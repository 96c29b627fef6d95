// Measures the road from the socket to the player's state with what a busy table sends.

import { WebSocketUtil } from '#core/line/WebSocketUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { tell } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FBMessage, GAMECODE } from '#core/proto/FBMessage';
import { platform, type Socket } from '#engine/platform';
import { traffic } from './traffic';

/** Packets that wait when a player comes back to the page. */
const MISSED = 600;
const ROUNDS = 5;

export async function measureLink() {
  const socket = { readyState: 1, send() {}, close() {} } as unknown as Socket;
  let longest = 0;
  platform.socket = () => socket;
  platform.setInterval = (fn, ms) =>
    setInterval(() => {
      const from = performance.now();
      fn();
      longest = Math.max(longest, performance.now() - from);
    }, ms);
  console.debug = () => {}; // whoever drives this page listens to the console, which costs more than the packets
  WebSocketUtil.init();
  WebSocketUtil.closeConnection(); // the hall has had a line of its own
  tell(ClientCmd.LANGUAGE_CODE);

  const packets = traffic(MISSED).map(({ cmd: code, bytes }) =>
    Object.assign(new FBMessage(), { code, channel: GAMECODE, bytes }).getSendBuffer(),
  );
  let left = 0;
  let done = () => {};
  const dispatcher = HandleMsgPack.getHandleMsgPack();
  for (const cmd of new Set(traffic(2).map(({ cmd }) => cmd)))
    dispatcher.regCmd(measureLink, cmd, () => --left || done());
  const arrive = () => {
    left = packets.length;
    for (const packet of packets) socket.onmessage!({ data: packet.buffer });
  };

  let fastest = Number.POSITIVE_INFINITY;
  for (let round = 0; round < ROUNDS; round++) {
    const from = performance.now();
    arrive();
    while (left) dispatcher.fire();
    fastest = Math.min(fastest, performance.now() - from);
  }

  longest = 0;
  arrive();
  const from = performance.now();
  await new Promise<void>((resolve) => (done = resolve));
  return {
    packets: packets.length,
    second: (1000 * packets.length) / fastest,
    caughtUp: performance.now() - from,
    longest,
  };
}
