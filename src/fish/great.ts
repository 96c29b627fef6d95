// Who is more than ordinary: bosses, one at a time, and special fish, which swim along with the others.
import { SPECIES } from './species';

const whoComes = (how?: 'along' | 'called') => SPECIES.filter(({ comes }) => comes === how).map(({ type }) => type);

/** They take turns in their rooms. */
export const BOSSES: readonly number[] = [16, 30, 40, 41, 42, 43, 58, 77, ...whoComes()];
/** Fish with a power or a prize game of their own. */
export const SPECIAL: readonly number[] = [53, 70, 204, ...whoComes('along')];

const bosses = new Set([...BOSSES, ...whoComes('called')]);
/** Also those that somebody has to call. */
export const isBoss = (type: number) => bosses.has(type);
export const isSpecial = (type: number) => SPECIAL.includes(type);
