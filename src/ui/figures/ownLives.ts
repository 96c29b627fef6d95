// Layers of figures that have a life of their own, beside the poses: eyes blink, wheels turn, coins drop, lightning flickers.

/** Added to where a layer is: pixels down, and radians; and how much of it is seen. */
interface Change {
  readonly down?: number;
  readonly turn?: number;
  readonly alpha?: number;
}

/** How far it is in each pose, and what else counts. */
type Held = Readonly<Record<string, number>>;

/** Seconds between two blinks, and how long each takes. */
const [BLINKS_EVERY, BLINK] = [3.7, 0.13];
/** Seconds in which coins fall out of a sack, and how many pixels. */
const [FALLS, FAR] = [1.5, 260];

const areShut = (time: number, { hit = 0, die = 0 }: Held) =>
  die > 0.2 || hit > 0.35 || time % BLINKS_EVERY > BLINKS_EVERY - BLINK;

/** It takes turns with so many others, so many times a second. */
const turnOf = (which: number, of: number, rate: number) => (time: number) => ({
  alpha: Math.floor(time * rate) % of === which ? 1 : 0,
});

const OWN_LIVES = {
  /** Closed eyes, and the lids of open ones. */
  shut: (time: number, held: Held) => ({ alpha: areShut(time, held) ? 1 : 0 }),
  open: (time: number, held: Held) => ({ alpha: areShut(time, held) ? 0 : 1 }),
  spins: (time: number) => ({ turn: time * 0.9 }),
  drops: (time: number) => {
    const part = (time % FALLS) / FALLS;
    return { down: FAR * part * part, turn: part * 2, alpha: Math.min(1, part * 8, (1 - part) * 3) };
  },
  flickers: (time: number, { die = 0 }: Held) => ({
    alpha: (Math.sin(time * 21) + Math.sin(time * 33) > -0.4 ? 1 : 0.15) * (1 - die),
  }),
  glows: (time: number, { die = 0 }: Held) => ({ alpha: (0.8 + 0.2 * Math.sin(time * 2.1)) * (1 - die) }),
  /** On a fountain, which dies down at the end. */
  rides: (time: number, { die = 0 }: Held) => ({ down: -7 * (1 + Math.sin(time * 5.3)) * (1 - die) }),
  /** Hats and crowns, in an arc, after the blow that ends it: `dead` counts the seconds. */
  fliesOff: (_: number, { dead = 0 }: Held) => ({ down: dead * (190 * dead - 330), turn: dead * 3 }),
  // pictures that take turns: of a drill, of a gun on a turtle's back
  first3: turnOf(0, 3, 14),
  second3: turnOf(1, 3, 14),
  third3: turnOf(2, 3, 14),
  first2: turnOf(0, 2, 14),
  second2: turnOf(1, 2, 14),
  // ── of cannons ──
  /** Seen for the moment of a shot. */
  flashes: (_: number, { fire = 0 }: Held) => ({ alpha: fire > 0.55 ? 1 : 0 }),
  // one barrel further with each shot
  barrel0: (_: number, { shots = 0 }: Held) => ({ alpha: shots % 3 === 0 ? 1 : 0 }),
  barrel1: (_: number, { shots = 0 }: Held) => ({ alpha: shots % 3 === 1 ? 1 : 0 }),
  barrel2: (_: number, { shots = 0 }: Held) => ({ alpha: shots % 3 === 2 ? 1 : 0 }),
  /** It burns lower and higher. */
  burns: (time: number) => ({
    alpha: 0.75 + 0.25 * Math.sin(time * 17) * Math.sin(time * 7),
    turn: 0.12 * Math.sin(time * 11),
  }),
  turnsSlowly: (time: number) => ({ turn: time * 0.52 }),
} satisfies Record<string, (time: number, held: Held) => Change>;

export type OwnLife = keyof typeof OWN_LIVES;

export const momentOf = (life: OwnLife, time: number, held: Held): Change => OWN_LIVES[life](time, held);
