// Broken packets, as a bad connection or an attacker would send them, and the seed for tests that play at random.
import { FBMessage } from '#core/proto/FBMessage';

/** The seed for all random numbers. The same seed gives the same run; `SEED=7` in the environment gives another one. */
export const SEED = Number(process.env.SEED ?? 42);

/** A function that gives random whole numbers below `sides`, the same ones for the same seed. */
export function dice(seed = SEED) {
  let last = seed;
  return (sides: number) => (last = (last * 48271) % 2147483647) % sides;
}

/** Breaks a good packet; `roll` decides how. */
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
