// When each seat has used its skills: which still run, and which have to rest. Who gets up leaves them behind.
import type { Seat } from '../core/table';
import { type SkillRow, skillRow } from '../tables/skills';

/** Milliseconds that a client may be behind. */
const LATE = 2000;
/** Milliseconds that a client's clock may be ahead. */
const EARLY = 300;

const uses = new WeakMap<Seat, Map<string, number>>();
const usesOf = (seat: Seat) => uses.get(seat) ?? new Map<string, number>();

export const began = (seat: Seat, id: string, now: number) => void uses.set(seat, usesOf(seat).set(id, now));

/** Whether a skill is in use, with some time for shots that are still on their way. */
export const isRunning = (seat: Seat, id: string, now: number) =>
  now <= (usesOf(seat).get(id) ?? Number.NEGATIVE_INFINITY) + (skillRow(id)?.cd ?? 0) * 1000 + LATE;

/** Seconds for which a skill rests after the use of another, or of itself. */
function restAfter(used: SkillRow, { id, cd, gcd, skillGroup }: SkillRow) {
  if (used.id === id) return Math.max(cd, gcd);
  const isOfGroup = skillGroup > 0 && used.skillGroup === skillGroup;
  return isOfGroup ? used.gcd : 0;
}

export const isResting = (seat: Seat, skill: SkillRow, now: number) =>
  [...usesOf(seat)].some(([used, at]) => now < at + restAfter(skillRow(used)!, skill) * 1000 - EARLY);
