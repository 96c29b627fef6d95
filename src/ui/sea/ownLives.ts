// Layers of figures that have a life of their own, beside the poses: wheels turn, coins drop, lightning flickers.

/** Added to where a layer is: down, as a part of the width of the figure, and radians; and how much of it is seen. */
interface Moment {
  readonly down?: number;
  readonly turn?: number;
  readonly alpha?: number;
}

/** Seconds in which coins fall out of a sack, and how far. */
const [FALLS, FAR] = [1.5, 0.5];

/** `time`: seconds; `die`: how far it is on its way to its end, up to 1. */
const OWN_LIVES = {
  spins: (time: number) => ({ turn: time * 0.9 }),
  drops: (time: number) => {
    const part = (time % FALLS) / FALLS;
    return { down: FAR * part * part, turn: part * 2, alpha: Math.min(1, part * 8, (1 - part) * 3) };
  },
  flickers: (time: number, die: number) => ({
    alpha: (Math.sin(time * 21) + Math.sin(time * 33) > -0.4 ? 1 : 0.15) * (1 - die),
  }),
  glows: (time: number, die: number) => ({ alpha: (0.8 + 0.2 * Math.sin(time * 2.1)) * (1 - die) }),
  /** On a fountain, which dies down at the end. */
  rides: (time: number, die: number) => ({ down: -0.012 * (1 + Math.sin(time * 5.3)) * (1 - die) }),
} satisfies Record<string, (time: number, die: number) => Moment>;

export type OwnLife = keyof typeof OWN_LIVES;

export const momentOf = (life: OwnLife, time: number, die: number): Moment => OWN_LIVES[life](time, die);
