// Who is a boss. The prefabs bring them together, since a boss's class needs the whole sea to be there before it.
import type { Boss } from './Boss';

const known = new Map<number, Boss>();

/** From now on they can come. */
export function meetBosses(bosses: readonly Boss[]) {
  for (const boss of bosses) known.set(boss.type, boss);
}

export const bossOf = (type: number) => known.get(type);
export const allBosses = () => [...known.values()];
