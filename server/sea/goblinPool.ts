// The goblin's pool: all who play in his room see it grow, and whoever catches him may win a part of it.
import { speciesWith } from '#core/fish/species';
import type { Options } from '../core/options';
import type { Records } from '../core/records';

export const GOBLIN = 209;

/** What the pool pays on average for each goblin, as a part of what he pays himself. */
export const POOL_SHARE = speciesWith('loot')[GOBLIN]?.share ?? 0;
/** It never holds less. */
const LEAST = 110_000_000;
/** The parts of the pool that can be won. The greater one is, the rarer. */
const PARTS = [0.002, 0.01, 0.1, 1];
/** A shot of that cost wins such a part as a whole, cheaper ones less of it. */
const DEAREST = 10_000;

/** What the pool needs of the server. */
interface Home {
  readonly shared: Records;
  readonly options: Options;
  random(): number;
}

export const poolOf = ({ shared }: Pick<Home, 'shared'>) => shared.keep('goblinPool', () => ({ gold: LEAST }));

/** Which part somebody wins with a chance from 0 to 1; 0 is none. */
export function partWon(pool: number, multiple: number, chance: number) {
  let left = chance;
  for (const part of PARTS) {
    left -= (POOL_SHARE * multiple * DEAREST) / (PARTS.length * pool * part);
    if (left < 0) return part;
  }
  return 0;
}

/** A goblin has been caught: gives the gold that comes out of the pool, which is mostly none. */
export function winFromPool(world: Home, cost: number, multiple: number) {
  const pool = poolOf(world);
  const part = world.options.luck === 1 ? PARTS[1]! : partWon(pool.gold, multiple, world.random());
  const count = Math.round((pool.gold * part * cost) / DEAREST);
  pool.gold = Math.max(LEAST, pool.gold - count);
  return count;
}
