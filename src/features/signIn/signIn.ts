// What the server says of signing in, as the parts of its window read it.
import type { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';

export type SignIn = Answer<typeof ClientCmd.SEVEN_SIGN_SHOW>;
export type Day = SignIn['sevenSign'][number];
export type Chest = SignIn['monthSign'][number];

export enum Status {
  claimed = -1,
  /** Of the gold for nobles: not for this player. */
  ahead = 0,
  ready = 1,
  /** Tomorrow's reward has been multiplied. */
  multiplied = 2,
}

/** How full the bar of the month is: each chest sits at an equal part of it, whatever its day. */
export function monthlyProgress(signed: number, days: readonly number[]) {
  const passed = days.filter((day) => signed >= day).length;
  const next = days[passed];
  if (next === undefined) return 1;
  const last = days[passed - 1] ?? 0;
  return (passed + (signed - last) / (next - last)) / days.length;
}
