// What the server says about signing in.
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

export type SignIn = Answer<typeof ClientCmd.SEVEN_SIGN_SHOW>;
export type Day = SignIn['sevenSign'][number];
export type Chest = SignIn['monthSign'][number];

/** The `Status` of the next day while a spin has multiplied its reward. */
export const MULTIPLIED = 2;

/**
 * How full the bar below the month's chests is, from 0 to 1. The chests stand at equal distances, no matter how many days lie
 * between them.
 */
export function monthlyProgress(signed: number, days: readonly number[]) {
  const passed = days.filter((day) => signed >= day).length;
  const next = days[passed];
  if (next === undefined) return 1;
  const last = days[passed - 1] ?? 0;
  return (passed + (signed - last) / (next - last)) / days.length;
}
