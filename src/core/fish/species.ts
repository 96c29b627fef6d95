// All fish, as client and server both know them. Each has a record: an ordinary one in `ordinary/`, a boss or another one with a
// script of its own in the `species.ts` of its folder. The tables beside this file are made from the records, so whoever
// deletes one has taken its fish out of the game.
import { refuseTwins } from '../../engine/twins';

/** The field of a badge. */
export type BadgeColour = 'blue' | 'violet' | 'red' | 'green' | 'ice' | 'gold';

/** What can fall beside gold. */
export type Thing = 'diamonds' | 'tickets' | 'points' | 'spirits' | 'crystals' | 'warheads';

/** What it looks like. The look (`src/ui`) knows the figures; small ones that pay little are plain, the golden ones glow. */
export interface Look {
  /** A figure by name, in one of its colours: `shark`, `sharkGold`. */
  readonly skin: string;
  /** Width in units. */
  readonly size: number;
  /** Light around it, "red,green,blue". */
  readonly glow?: string;
  /** Small ones that swim along. */
  readonly company?: number;
  /** Has a fish of that type inside it, which may be another one in the sea. */
  readonly holds?: number;
  /** Speed of its strokes. */
  readonly pace?: number;
  /** Something on its back. */
  readonly carries?: string;
}

/** True for all rooms where it lives, or their numbers (`GameTypeId`): "3 4 13". */
export type Rooms = true | string;

/**
 * A small explosion, a larger one, a great one, or none (0): in all rooms, or one each for ordinary rooms, the energy room and the
 * glacier room.
 */
type Burst = 0 | 1 | 2 | 3;
type Bursts = Burst | readonly [ordinary: Burst, energy: Burst, glacier: Burst];

/**
 * Texts with a colon say what holds in which rooms: "300-500: 2 3, 600: 4" is 300 to 500 in the rooms 2 and 3 and 600 in room 4.
 * Without a colon, it is the same wherever the fish lives.
 */
export interface Species {
  readonly type: number;
  readonly look: Look;
  /** The multiple that it pays. It lives in the rooms that stand here. */
  readonly pays: string;
  /** The higher one is drawn above the others and takes their bullets. */
  readonly rank: string;
  /**
   * An ordinary fish comes always; one with a power or a prize of its own comes along with them, now and then; some come only when
   * something calls them. If nothing is said, it is a boss, and takes its turn among those of the room.
   */
  readonly comes?: 'always' | 'along' | 'called';

  // ── in the water ──

  /** Small fish swim below large ones, whatever their rank. */
  readonly layer?: string;
  /** It never tilts, it only turns round: it is seen from the front or from above, or carries a crown. */
  readonly isUpright?: Rooms;
  /** It has a prefab of its own there; everywhere else, it is built like the one of the first room. */
  readonly ownLook?: Rooms;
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
  /** While it is there, no golden fish comes out of a lamp. */
  readonly stopsLamps?: true;
  /** A bar with its figure counts how long it stays: it takes its leave while it can still be seen. */
  readonly isCounted?: true;
  /**
   * It has a sea of its own, which comes and goes with it: the name of a background, to which `roomSeas.ts` gives its light.
   * `code` is what the event CHANGE_GAME_BG calls it, if not by its type; `isSwept`: the new sea lies behind a wave, as after a
   * tide; `isTimed`: its own script says when it comes.
   */
  readonly sea?: {
    readonly background: string;
    readonly code?: number;
    readonly isSwept?: true;
    readonly isTimed?: true;
  };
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
  /** Only the phone shakes. */
  readonly shakes?: true;
  /** Drills, hammers and lightning pass it, as they pass those that bring them. */
  readonly isEvasive?: true;
  /** It counts when a task of the day asks for a boss, or for a golden fish. */
  readonly isWanted?: true;
  readonly isGolden?: true;
  /** A warhead can be aimed at it. */
  readonly isTarget?: Rooms;

  // ── it is caught ──

  /** "spinning", "hurrying", "rolling" or "melting"; as a rule, it is "tossing" about. */
  readonly dies?: string;
  /**
   * A bullet knocks it back first, so far: "50 FA: 1 2". C: it tosses about; F: its strokes are six times as fast; A: it turns
   * along the shot.
   */
  readonly knockedBack?: string;
  /** Its coins set off a little later: first it is seen dying. */
  readonly paysLate?: Rooms;
  /** What is heard when it is caught, below "sound/". */
  readonly cry?: string;
  /** All that it is heard with, if that is more than its cry, its explosion and its coins: clips below "sound/". */
  readonly sounds?: string;
  /** It sings as soon as it is there: its sounds are ready when the table opens. */
  readonly isHeardAtOnce?: true;
  /** If nothing is said, it bursts greatly in ordinary rooms and not at all in the others. */
  readonly bursts?: Bursts;
  /** It bursts a second time, slowly: 1 is the small way, 2 the large one. */
  readonly burstsAgain?: 1 | 2;
  /** The badge over its catcher's seat shows its name, or is a small one without it. */
  readonly hasName?: Rooms;
  readonly hasSmallBadge?: true;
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

type Files = Record<string, Readonly<Record<string, Species>>>;

const ordinary = import.meta.glob('./ordinary/*.ts', { eager: true }) as Files;
// The one look upwards, and it is meant: whoever deletes a boss's folder has taken his record out, too.
const scripted = import.meta.glob('../../scenes/table/bosses/*/species.ts', { eager: true }) as Files;

const recordsIn = (files: Files) => Object.values(files).flatMap((file) => Object.values(file));

/** Those with a folder of their own: bosses, and fish with a power or a prize game. */
export const SCRIPTED = recordsIn(scripted);
export const SPECIES = [...recordsIn(ordinary), ...SCRIPTED];
refuseTwins(
  Object.entries({ ...ordinary, ...scripted }).flatMap(([file, records]) =>
    Object.values(records).map(({ type }) => [file, type] as const),
  ),
  (type) => `are fish ${type}`,
);

/** By type, what the records say under that name; those that say nothing are left out. */
export const speciesWith = <Name extends keyof Species>(name: Name) =>
  Object.fromEntries(SPECIES.filter((one) => one[name] !== undefined).map((one) => [one.type, one[name]])) as Readonly<
    Record<number, NonNullable<Species[Name]>>
  >;

/** The types of those whose record says so. */
export const typesOf = (is: (one: Species) => unknown) => SPECIES.filter(is).map(({ type }) => type);

const whoComes = (how?: Species['comes']) => typesOf(({ comes }) => comes === how);

/** They take turns in their rooms. */
export const BOSSES: readonly number[] = whoComes();
/** Fish with a power or a prize game of their own. */
export const SPECIAL: readonly number[] = whoComes('along');

const bosses = new Set([...BOSSES, ...whoComes('called')]);
/** Also those that somebody has to call. */
export const isBoss = (type: number) => bosses.has(type);
export const isSpecial = (type: number) => SPECIAL.includes(type);
