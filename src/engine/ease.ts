// Easings: how a movement spends its time. Each takes the part of the time that is over and gives the part of the way.

export type Ease = (t: number) => number;

const { cos, sin, PI } = Math;

export const linear: Ease = (t) => t;

export const sineIn: Ease = (t) => 1 - cos((t * PI) / 2);
export const sineOut: Ease = (t) => sin((t * PI) / 2);
export const sineInOut: Ease = (t) => (1 - cos(PI * t)) / 2;

const expoIn: Ease = (t) => (t === 0 ? 0 : 2 ** (10 * (t - 1)));
export const expoOut: Ease = (t) => (t === 1 ? 1 : 1 - 2 ** (-10 * t));
export const expoInOut: Ease = (t) => (t < 0.5 ? expoIn(2 * t) / 2 : (1 + expoOut(2 * t - 1)) / 2);

/** Starts slowly for a rate above 1, fast below it: t to the power of the rate. */
export const easeIn =
  (rate: number): Ease =>
  (t) =>
    t ** rate;
export const easeOut =
  (rate: number): Ease =>
  (t) =>
    t ** (1 / rate);

export const quadOut: Ease = (t) => t * (2 - t);
export const cubicOut: Ease = (t) => 1 - (1 - t) ** 3;

/** Goes a little too far and comes back. */
export const backOut: Ease = (t) => 1 + 2.70158 * (t - 1) ** 3 + 1.70158 * (t - 1) ** 2;
export const backIn: Ease = (t) => 2.70158 * t ** 3 - 1.70158 * t ** 2;

export const bounceOut: Ease = (t) => {
  for (const [until, middle, floor] of [
    [4 / 11, 0, 0],
    [8 / 11, 6 / 11, 0.75],
    [10 / 11, 9 / 11, 0.9375],
  ] as const) {
    if (t < until) return 7.5625 * (t - middle) ** 2 + floor;
  }
  return 7.5625 * (t - 10.5 / 11) ** 2 + 0.984375;
};

/** Swings around its goal; a longer period swings more slowly. */
export const elasticOut =
  (period = 0.3): Ease =>
  (t) =>
    t === 0 || t === 1 ? t : 2 ** (-10 * t) * sin(((t - period / 4) * 2 * PI) / period) + 1;

export const elasticInOut = (period = 0.45): Ease => {
  return (t) => {
    if (t === 0 || t === 1) return t;
    const from = t * 2 - 1;
    const swing = sin(((from - period / 4) * 2 * PI) / period);
    return from < 0 ? -0.5 * 2 ** (10 * from) * swing : 0.5 * 2 ** (-10 * from) * swing + 1;
  };
};
