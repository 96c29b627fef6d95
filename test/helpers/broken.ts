// Packets as a broken line or a hostile stranger would send them.
import { FBMessage } from '../../src/core/proto/FBMessage';

/** All chance in tests that play at random: a run can be repeated, and another number plays another one. */
export const SEED = Number(process.env.SEED ?? 42);

/** A series of whole numbers below `sides` that repeats itself. */
export function dice(seed = SEED) {
  let last = seed;
  return (sides: number) => (last = (last * 48271) % 2147483647) % sides;
}

/** The nth way to spoil a packet that was good. */
export function spoil(good: Uint8Array, roll: ReturnType<typeof dice>): Uint8Array {
  const { code } = new FBMessage().readBuffer(good);
  const ways = [
    () => good.slice(0, roll(good.length)),
    () => good.map((byte, i) => (i > 13 && i < 18 ? roll(256) : byte)), // the length
    () => Object.assign(new FBMessage(), { code: 4000 + roll(9999) }).getSendBuffer(),
    () => Object.assign(new FBMessage(), { code, bytes: new Uint8Array([8, 255]) }).getSendBuffer(),
    () => Uint8Array.from({ length: roll(60) }, () => roll(256)),
  ];
  return ways[roll(ways.length)]!();
}
