// Layers of figures that move by themselves, beside the poses: eyes blink, wheels turn, coins drop, lightning flickers. What is
// not to be seen becomes transparent: if it were hidden, PixiJS would have to sort anew all that it draws.
import type { Container } from 'pixi.js';
import { clamp } from '#engine/geometry';
import { isBlinking } from '../sea/living';
import type { Stance } from './Limbs';

/** A coin that falls out of a sack: for so many seconds, and so many pixels deep. */
const FALL = { seconds: 1.5, depth: 260 };

/** A coin that is thrown up: so many pixels high, in so many seconds, and once every so many. */
const LEAP = { height: 190, seconds: 0.75, every: 0.95 };

/** A note of a song, which rises and fades away. */
const NOTE = { seconds: 2.6, height: 170 };

/** It rises and rocks, and is silent at the end. */
const rise = (it: Container, time: number, { die = 0 }: Stance) => {
  const part = (time % NOTE.seconds) / NOTE.seconds;
  it.x -= 70 * part - 14 * Math.sin(part * 11);
  it.y -= NOTE.height * part;
  it.rotation = 0.3 * Math.sin(part * 11);
  it.alpha = Math.min(1, part * 7, (1 - part) * 2.2) * (1 - die);
};

/** From the first moment of a flinch almost to its end: a face that changed for less would only flicker. Who is caught is startled at once. */
const isHurt = ({ hit = 0, die = 0 }: Stance) => die > 0 || hit > 0.12;
/** It is glad for good, and doesn't only boast. */
const hasWon = ({ won = 0 }: Stance) => won > 0.35;
const areShut = (time: number, stance: Stance) => isHurt(stance) || isBlinking(time);

/** For pictures that take turns: it is seen as number `which` of so many, and `rate` times a second comes the next. */
const turnOf =
  (which: number, of: number, rate: number): Life =>
  (it, time) => {
    it.alpha = Math.floor(time * rate) % of === which ? 1 : 0;
  };

/** For three barrels that take turns: the next one is seen with each shot. */
const barrel =
  (which: number): Life =>
  (it, _, { shots = 0 }) => {
    it.alpha = shots % 3 === which ? 1 : 0;
  };

/** Changes a layer that has just been put where its pose wants it. */
type Life = (it: Container, time: number, stance: Stance) => void;

export const OWN_LIVES = {
  /** Closed eyes, and the lids of open ones. */
  shut(it, time, stance) {
    it.alpha = areShut(time, stance) ? 1 : 0;
  },
  open(it, time, stance) {
    it.alpha = areShut(time, stance) ? 0 : 1;
  },
  /** Another face for one who is hit: open-mouthed, with wide eyes, over which the lids close no more. */
  gasps(it, _, stance) {
    it.alpha = isHurt(stance) ? 1 : 0;
  },
  /** Another one for who laughs above the sum, but is proud before. */
  rejoices(it, _, stance) {
    it.alpha = hasWon(stance) ? 1 : 0;
  },
  /** The usual face, where those don't cover all of it. */
  calms(it, _, stance) {
    it.alpha = isHurt(stance) || hasWon(stance) ? 0 : 1;
  },
  /** Eyes for one who is caught. */
  startles(it, _, { die = 0 }) {
    it.alpha = die > 0 ? 1 : 0;
  },
  /** Eyes for one who has won, or boasts. Who is caught meanwhile has nothing to laugh about. */
  laughs(it, _, { win = 0, die = 0 }) {
    it.alpha = win > 0.35 && !die ? 1 : 0;
  },
  /** Eyes for one who is hit, or swallows. */
  squeezes(it, _, { hit = 0, gulp = 0, die = 0 }) {
    it.alpha = Math.max(die ? 0 : hit, gulp) > 0.35 ? 1 : 0;
  },
  /** What glows through another layer, the more the closer its figure is to bursting. */
  heats(it, _, { boil = 0 }) {
    it.alpha = Math.min(1, boil * 1.6);
  },
  /** The face of one who can hardly hold it in any longer. */
  puffs(it, _, { boil = 0 }) {
    it.alpha = boil > 0.2 ? 1 : 0;
  },
  blinks(it, time, stance) {
    it.alpha = isBlinking(time) && !isHurt(stance) && !stance.boil ? 1 : 0;
  },
  spins(it, time) {
    it.rotation += time * 0.9;
  },
  drops(it, time) {
    const part = (time % FALL.seconds) / FALL.seconds;
    it.y += FALL.depth * part * part;
    it.rotation += part * 2;
    it.alpha = Math.min(1, part * 8, (1 - part) * 3);
  },
  /** Whoever has won throws it up, again and again, and catches it. */
  leaps(it, time, { won = 0 }) {
    const part = clamp((time % LEAP.every) / LEAP.seconds, 0, 1);
    it.y -= LEAP.height * 4 * part * (1 - part) * won;
    it.rotation += Math.PI * 2 * part * won;
  },
  rises: rise,
  /** Like `rises`, half a song later. */
  follows(it, time, stance) {
    rise(it, time + NOTE.seconds / 2, stance);
  },
  flickers(it, time, { die = 0 }) {
    it.alpha = (Math.sin(time * 21) + Math.sin(time * 33) > -0.4 ? 1 : 0) * (1 - die);
  },
  glows(it, time, { die = 0 }) {
    it.alpha = (0.8 + 0.2 * Math.sin(time * 2.1)) * (1 - die);
  },
  /** A fountain, and what it carries: it dies down at the end. */
  rides(it, time, { die = 0 }) {
    it.y -= 7 * (1 + Math.sin(time * 5.3)) * (1 - die);
  },
  // pictures that take turns: of a drill, of a gun on a turtle's back
  first3: turnOf(0, 3, 14),
  second3: turnOf(1, 3, 14),
  third3: turnOf(2, 3, 14),
  first2: turnOf(0, 2, 14),
  second2: turnOf(1, 2, 14),
  // ── of cannons ──
  /** Seen for the moment of a shot. */
  flashes(it, _, { fire = 0 }) {
    it.alpha = fire > 0.55 ? 1 : 0;
  },
  barrel0: barrel(0),
  barrel1: barrel(1),
  barrel2: barrel(2),
  /** It burns lower and higher. */
  burns(it, time) {
    it.alpha = 0.75 + 0.25 * Math.sin(time * 17) * Math.sin(time * 7);
    it.rotation += 0.12 * Math.sin(time * 11);
  },
  turnsSlowly(it, time) {
    it.rotation += time * 0.52;
  },
} satisfies Record<string, Life>;

export type OwnLife = keyof typeof OWN_LIVES;
