// All fish, as client and server know them. Each fish has a record: ordinary fish in `ordinary/`, bosses and special
// fish in the `species.ts` of their own folder. The tables beside this file are made from these records, so deleting a
// record removes its fish from the game.
import { refuseTwins } from '#engine/twins';
import type { PictureName } from '#ui/pictures';

/** The colour of a badge's disc. */
export type BadgeColour = 'blue' | 'violet' | 'red' | 'green' | 'ice' | 'gold';

/** What a fish can drop beside gold. */
export type Thing = 'diamonds' | 'tickets' | 'points' | 'spirits' | 'crystals' | 'warheads';

/** What a fish looks like. */
export interface Look {
  /** The figure in `src/ui`, in one of its colours: `shark`, `sharkGold`. */
  readonly skin: PictureName | 'twoHeadedDragon';
  /** Width in units. */
  readonly size: number;
  /** Colour of the light around the fish: "red,green,blue". Cheap small fish have none, golden fish and bosses do. */
  readonly glow?: string;
  /** Lightning of that colour flashes up around the fish. */
  readonly charge?: string;
  /** Type of the fish that is seen inside this one. */
  readonly holds?: number;
  /** How fast the fish moves its fins; 1 is usual. */
  readonly pace?: number;
  /** What the fish carries on its back. */
  readonly carries?: string;
}

/** True for all rooms where it lives, or their numbers (`GameTypeId`): "3 4 13". */
export type Rooms = true | string;

/**
 * Size of the explosion: none (0), small (1), medium (2) or large (3). One number holds for all rooms; three are for
 * ordinary rooms, the energy room and the glacier room.
 */
type Burst = 0 | 1 | 2 | 3;
type Bursts = Burst | readonly [ordinary: Burst, energy: Burst, glacier: Burst];

/**
 * The record of a fish.
 * Texts with a colon differ by room: "300-500: 2 3, 600: 4" is 300 to 500 in the rooms 2 and 3, and 600 in room 4.
 * Without a colon, they hold wherever the fish lives.
 */
export interface Species {
  readonly type: number;
  readonly look: Look;
  /** The multiple that the fish pays. It also says where the fish lives: in the rooms that are named here. */
  readonly pays: string;
  /** Fish with a higher rank are drawn above others, and are hit first. */
  readonly rank: string;
  /**
   * When the fish comes. Ordinary fish come always; special fish come along with them now and then; some fish only come
   * when something calls them. Without this, the fish is a boss: one of the room's bosses comes at a time.
   */
  readonly comes?: 'always' | 'along' | 'called';

  // ── in the water ──

  /** "small" or "large". Small fish swim below large ones, whatever their rank. */
  readonly layer?: string;
  /**
   * The fish never tilts, but is mirrored when it turns round: it is seen from the front or from above, or wears a
   * crown.
   */
  readonly isUpright?: Rooms;
  /** The fish isn't mirrored either: it always looks to the same side. */
  readonly looksOneWay?: true;
  /** The fish has a prefab of its own in these rooms. Everywhere else it uses the one of room 1. */
  readonly ownLook?: Rooms;
  /**
   * The fish is announced by a small banner at this height, with its figure, its name, and what one gets from it: the word
   * `fishWins_<type>`.
   */
  readonly banner?: string;
  /** Seconds of the entrance, before the fish follows its track. */
  readonly entrance?: number;
  /** The boss drives all other fish away, as soon as it is announced or so many seconds after its first frame. */
  readonly clears?: true | number;
  /** A bar counts down how long the boss stays. */
  readonly isCounted?: true;
  /**
   * The boss has a background of its own, which comes and goes with it; `roomSeas.ts` knows how it is painted. `code`
   * is its value in the event CHANGE_GAME_BG, if that is not the type. With `isSwept` a wave brings the background, as
   * in a tide. With `isTimed` the boss's own code changes it. With `isHeard` the wave sounds that takes it
   * away again; with `isVeiled` no wave comes, since his own show hides the change.
   */
  readonly sea?: {
    readonly background: string;
    readonly code?: number;
    readonly isSwept?: true;
    readonly isTimed?: true;
    readonly isHeard?: true;
    readonly isVeiled?: true;
  };
  /** What a tide does to the fish, if it does not drive it away. */
  readonly tide?: 'hides' | 'stays';
  /** The fish can't be frozen. */
  readonly isUnfrozen?: true;
  /** Layers of the shield that have to be broken first, and the least and the most that each layer pays. */
  readonly shield?: { readonly layers: number; readonly pays: readonly [number, number] };
  /** All tables of a room fight this boss together. */
  readonly isWorldBoss?: true;
  /** A sea bomb does not take this fish along, and the catcher's phone vibrates. */
  readonly isMighty?: true;
  /** The catcher's phone vibrates. */
  readonly shakes?: true;
  /** Hammers and lightning don't hit this fish. They don't hit fish that bring weapons (`paysShots`), either. */
  readonly isEvasive?: true;
  /** The fish counts for daily tasks that ask for bosses, or for golden fish. */
  readonly isWanted?: true;
  readonly isGolden?: true;
  /** A warhead can hit the fish. */
  readonly isTarget?: Rooms;

  // ── it is caught ──

  /**
   * The animation of its death: "spinning", "hurrying", "rolling", "rollingSlowly" or "melting". Without this, the fish tosses about.
   */
  readonly dies?: string;
  /**
   * A bullet first knocks the fish back. "50 FA: 1 2" means 50 units in the rooms 1 and 2; C: the fish then tosses
   * about; F: its fins move six times as fast; A: it turns parallel to the shot.
   */
  readonly knockedBack?: string;
  /** The coins start a little later, so that the player sees the fish die first. */
  readonly paysLate?: Rooms;
  /** The sound when the fish is caught, below "sound/". */
  readonly cry?: string;
  /** All sounds of the fish, below "sound/", if it has more than its cry, its explosion and its coins. */
  readonly sounds?: string;
  /** The fish makes sounds as soon as it comes, so they are loaded when the table opens. */
  readonly isHeardAtOnce?: true;
  /** Without this, the fish explodes with size 3 in ordinary rooms, and not at all in the others. */
  readonly bursts?: Bursts;
  /** A second, slow explosion: 1 is the small one, 2 the large one. */
  readonly burstsAgain?: 1 | 2;
  /** The badge above the catcher's seat shows the fish's name: the number of its picture, by rooms. */
  readonly hasName?: string;
  /** The badge is a small one without a name. */
  readonly hasSmallBadge?: true;
  /** Colour of the badge with the fish's figure. */
  readonly badge?: BadgeColour;
  /**
   * What the fish drops beside gold. `share`: its average worth, as a part of the fish's multiple. `kinds`: how many
   * kinds of items at most (1 if not given). `inPrize`: the fish's prize game shows it. Without `loot`, the fish drops
   * what is usual in its room.
   */
  readonly loot?: { readonly of?: Thing; readonly share: number; readonly kinds?: number; readonly inPrize?: true };
  /** The catcher wins a weapon instead of gold. What that brings depends on its shots, not on `pays`. */
  readonly paysShots?: 'gun' | 'drill' | 'hammer' | 'lightning';
  /** What the fish drops is a reward for its catcher, which the server announces separately. */
  readonly isAwarded?: true;
  /** The fish carries a hand of cards and pays what the hand is worth. These are the lowest and the highest hand. */
  readonly hands?: readonly [worst: number, best: number];
  /** How the prize is made, if it is not a single multiple. */
  readonly prize?: 'heap' | 'sunWheel' | 'coins';
  /** Milliseconds until each prize game ends if a robot has caught the boss, since no client reports the end. */
  readonly robotPlays?: readonly number[];
  /** The fish takes all others of its type along. */
  readonly isChained?: true;
  /** The fish sits before a seat and does not follow a track. */
  readonly isAtSeat?: true;
  /** The fields of two prize wheels. Their results are multiplied. */
  readonly wheels?: readonly [multiples: readonly number[], factors: readonly number[]];
}

type Files = Record<string, Readonly<Record<string, Species>>>;

const ordinary = import.meta.glob('./ordinary/*.ts', { eager: true }) as Files;
// The only import from a higher storey, on purpose: deleting a boss's folder then removes the boss's record, too.
const scripted = import.meta.glob('../../scenes/table/bosses/*/species.ts', { eager: true }) as Files;

const recordsIn = (files: Files) => Object.values(files).flatMap((file) => Object.values(file));

/** Fish with a folder of their own: bosses, and fish with a power or a prize game. */
export const SCRIPTED = recordsIn(scripted);
export const SPECIES = [...recordsIn(ordinary), ...SCRIPTED];
refuseTwins(
  Object.entries({ ...ordinary, ...scripted }).flatMap(([file, records]) =>
    Object.values(records).map(({ type }) => [file, type] as const),
  ),
  (type) => `are fish ${type}`,
);

/** By type: the field `name` of all records that have it. */
export const speciesWith = <Name extends keyof Species>(name: Name) =>
  Object.fromEntries(SPECIES.filter((one) => one[name] !== undefined).map((one) => [one.type, one[name]])) as Readonly<
    Record<number, NonNullable<Species[Name]>>
  >;

/** Types of the fish for which `is` is true. */
export const typesOf = (is: (one: Species) => unknown) => SPECIES.filter(is).map(({ type }) => type);

const whoComes = (how?: Species['comes']) => typesOf(({ comes }) => comes === how);

/** Bosses that come by themselves. In each room, they take turns. */
export const BOSSES: readonly number[] = whoComes();
/** Fish with a power or a prize game, which come along with ordinary fish. */
export const SPECIAL: readonly number[] = whoComes('along');

const bosses = new Set([...BOSSES, ...whoComes('called')]);
/** Includes bosses that only come when something calls them. */
export const isBoss = (type: number) => bosses.has(type);
export const isSpecial = (type: number) => SPECIAL.includes(type);
