// The records of all bosses. The prefabs register them at the start: a direct import would be circular, since the
// classes of bosses need the whole sea.
import type { Boss } from './Boss';

const known = new Map<number, Boss>();

/** Registers bosses. */
export function meetBosses(bosses: readonly Boss[]) {
  for (const boss of bosses) known.set(boss.type, boss);
}

export const bossOf = (type: number) => known.get(type);
export const allBosses = () => [...known.values()];
