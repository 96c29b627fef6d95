// A mobile line between a browser and a server: slow, and far. Whatever the browser fetches goes through it, also from its workers.
import { connect, createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';

/** Bytes a millisecond that reach the phone. */
const DOWN = 200;
/** Bytes a millisecond that leave it. */
const UP = 100;
/** Milliseconds. */
const ROUND_TRIP = 150;

/** Opens it to a port of this machine. `carried` counts the files and bytes that have come through. */
export async function mobileLine(port) {
  const carried = { files: 0, bytes: 0 };
  const carry = async (from, to, way) => {
    // one piece of each connection at a time, so that all get their share
    for await (const piece of from) {
      way.freeAt = Math.max(way.freeAt, performance.now()) + piece.length / way.speed;
      await wait(way.freeAt - performance.now());
      way.count(piece);
      setTimeout(() => to.write(piece), ROUND_TRIP / 2);
    }
    setTimeout(() => to.end(), ROUND_TRIP / 2);
  };
  const up = { speed: UP, freeAt: 0, count: (piece) => (carried.files += /^(GET|POST) /.test(piece.subarray(0, 5))) };
  const down = { speed: DOWN, freeAt: 0, count: (piece) => (carried.bytes += piece.length) };
  const line = createServer((browser) => {
    const server = connect(port);
    const hangUp = () => [browser, server].forEach((socket) => socket.destroy());
    carry(browser, server, up).catch(hangUp);
    carry(server, browser, down).catch(hangUp);
  });
  await new Promise((ready) => line.listen(0, 'localhost', ready));
  return { carried, port: line.address().port, close: () => line.close() };
}
