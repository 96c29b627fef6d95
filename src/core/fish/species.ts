// Bosses and special fish, as client and server both know them. Each brings its record in the `species.ts` of its folder; the
// tables beside this file add what it says to their rows of ordinary fish. Who deletes the folder has taken it out of them all.
import { refuseTwins } from '../../engine/twins';
import type { Look } from './looks';

/** The field of a badge. */
export type BadgeColour = 'blue' | 'violet' | 'red' | 'green' | 'ice' | 'gold';

/** What can fall beside gold. */
export type Thing = 'diamonds' | 'tickets' | 'points' | 'spirits' | 'crystals' | 'warheads';

export interface Species {
  readonly type: number;
  readonly look: Look;
  /**
   * The multiple that it pays, and its rank, in the rooms where it lives (`GameTypeId`): "300-500: 2 3", "33: 2 3". The higher
   * rank is drawn above the others and takes their bullets.
   */
  readonly pays: string;
  readonly rank: string;
  /** Along with ordinary fish, or only when something calls it; if not named, it takes its turn among the bosses of the room. */
  readonly comes?: 'along' | 'called';
  /** A small banner with its figure and its name says that it comes. */
  readonly hasBanner?: true;
  /** Nothing goes before it: its entrance says who comes, or everybody knows. */
  readonly isUnannounced?: true;
  /** Seconds of a show before it swims. */
  readonly entrance?: number;
  /**
   * It wants the sea for itself: whoever was there before withdraws so many seconds after it has come into sight. Below 0,
   * that is before: a wave that brings its own sea takes one and a half.
   */
  readonly clears?: number;
  /** A bar with its figure counts how long it stays: it takes its leave while it can still be seen. */
  readonly isCounted?: true;
  /** What a tide does to it, if it does not sweep it away. */
  readonly tide?: 'hides' | 'stays';
  /** No ice holds it. */
  readonly isUnfrozen?: true;
  /** Layers that have to break first, and the least and the most that each of them pays. */
  readonly shield?: { readonly layers: number; readonly pays: readonly [number, number] };
  /** A whole room wears it down. */
  readonly isWorldBoss?: true;
  /** A bomb fish does not take it along, and the phone of whoever catches it shakes. */
  readonly isMighty?: true;
  /** Drills, hammers and lightning pass it, as they pass those that bring them. */
  readonly isEvasive?: true;
  /** It counts when a task of the day asks for a boss. */
  readonly isWanted?: true;
  /** How it dies; as a rule, it tosses about. */
  readonly dies?: 'spinning' | 'hurrying' | 'rolling';
  /** How far a bullet knocks it back first, and how, in which rooms: as `endsOfFish.ts` writes it. */
  readonly knockedBack?: string;
  /** What is heard when it is caught, below "sound/". */
  readonly cry?: string;
  /** It sings as soon as it is there: its sounds are ready when the table opens. */
  readonly isHeardAtOnce?: true;
  /** It bursts: 1 is a small explosion, 3 a great one. In rooms with explosions of their own, only who says so does. */
  readonly bursts?: 1 | 2 | 3;
  /** The colour of the badge with its figure, over the seat that has won something of it. */
  readonly badge?: BadgeColour;
  /**
   * What falls from it beside its gold, worth on average that share of its multiple, and of so many kinds at most (one, if not
   * named). `inPrize`: its own prize game shows it. If nothing is said, it lets fall what its room promises.
   */
  readonly loot?: { readonly of?: Thing; readonly share: number; readonly kinds?: number; readonly inPrize?: true };
  /** Its catcher wins these shots in place of gold: what they bring depends on him, whatever number stands in `pays`. */
  readonly paysShots?: 'gun' | 'drill' | 'hammer' | 'lightning';
  /** What falls from it is an award for its catcher, and is told to the table by itself. */
  readonly isAwarded?: true;
  /** It carries a hand of cards, the worst and the best that it can be, and pays what that is worth. */
  readonly hands?: readonly [worst: number, best: number];
  /** How its prize is made up, if not of one number. */
  readonly prize?: 'heap' | 'sunWheel' | 'coins';
  /** Milliseconds until each of its games is over where a robot has caught it: it has no player who would say so. */
  readonly robotPlays?: readonly number[];
  /** It takes all others of its kind along. */
  readonly isChained?: true;
  /** It sits before a seat, and not on a track. */
  readonly isAtSeat?: true;
  /** The fields of two wheels, whose numbers are multiplied for its prize. */
  readonly wheels?: readonly [multiples: readonly number[], factors: readonly number[]];
}

// The one look upwards, and it is meant: whoever deletes a boss's folder has taken his record out, too.
const files = import.meta.glob('../../scenes/table/bosses/*/species.ts', { eager: true }) as Record<
  string,
  Readonly<Record<string, Species>>
>;

export const SPECIES = Object.values(files).flatMap((file) => Object.values(file));
refuseTwins(
  Object.entries(files).flatMap(([file, records]) => Object.values(records).map(({ type }) => [file, type] as const)),
  (type) => `are fish ${type}`,
);

/** By type, what the records say under that name; those that say nothing are left out. */
export const speciesWith = <Name extends keyof Species>(name: Name) =>
  Object.fromEntries(SPECIES.filter((one) => one[name] !== undefined).map((one) => [one.type, one[name]])) as Readonly<
    Record<number, NonNullable<Species[Name]>>
  >;

/** The types of those whose record says so. */
export const typesOf = (is: (one: Species) => unknown) => SPECIES.filter(is).map(({ type }) => type);

const whoComes = (how?: 'along' | 'called') => typesOf(({ comes }) => comes === how);

/** They take turns in their rooms. */
export const BOSSES: readonly number[] = [16, 30, 40, 41, 42, 43, 58, 77, ...whoComes()];
/** Fish with a power or a prize game of their own. */
export const SPECIAL: readonly number[] = [53, 70, 204, ...whoComes('along')];

const bosses = new Set([...BOSSES, ...whoComes('called')]);
/** Also those that somebody has to call. */
export const isBoss = (type: number) => bosses.has(type);
export const isSpecial = (type: number) => SPECIAL.includes(type);
