// How loud something sounds to people, in LUFS: the heights count more than the bass (ITU-R BS.1770), silence does not count.
import { RATE } from './loudspeaker';

type Sides = readonly Float32Array[];

/** Samples between two looks: ten a second. */
const STEP = RATE / 10;
/** Steps of a moment, which tells what strikes. */
const MOMENT = 4;
/** Steps of a passage, which tells what stays in mind. */
const PASSAGE = 30;
/** Whatever is quieter does not count. */
const SILENCE = -70;

/** A filter of two poles at a pitch, as a curve over the samples. */
type Filter = readonly [b0: number, b1: number, b2: number, a1: number, a2: number];

function filter(kind: 'high' | 'shelf', hz: number, sharpness: number, decibels = 0): Filter {
  const k = Math.tan((Math.PI * hz) / RATE);
  const a0 = 1 + k / sharpness + k * k;
  const poles = [(2 * (k * k - 1)) / a0, (1 - k / sharpness + k * k) / a0] as const;
  if (kind === 'high') return [1 / a0, -2 / a0, 1 / a0, ...poles];
  const top = 10 ** (decibels / 20);
  const middle = top ** 0.4996667741545416;
  const [low, high] = [(middle * k) / sharpness, top + k * k];
  return [(high + low) / a0, (2 * (k * k - top)) / a0, (high - low) / a0, ...poles];
}

const EAR = [
  filter('shelf', 1681.974450955533, 0.7071752369554196, 3.999843853973347),
  filter('high', 38.13547087602444, 0.5003270373238773),
];
/** A phone's speaker moves no air below 400 Hz. */
const PHONE = [filter('high', 400, 0.5412), filter('high', 400, 1.3066)];

function through(side: Float32Array, filters: readonly Filter[]) {
  const out = Float64Array.from(side);
  for (const [b0, b1, b2, a1, a2] of filters) {
    let a = 0; // what it remembers
    let b = 0;
    for (let i = 0; i < out.length; i++) {
      const x = out[i]!;
      const y = b0 * x + a;
      a = b1 * x - a1 * y + b;
      b = b2 * x - a2 * y;
      out[i] = y;
    }
  }
  return out;
}

const loud = (power: number) => -0.691 + 10 * Math.log10(power + 1e-12);
const mean = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

export interface Loudness {
  /** Of the whole, silence left out. */
  readonly whole: number;
  /** Of the loudest 0.4 seconds. */
  readonly peak: number;
  /** From the quiet passages to the loud ones: three seconds each, or in a short scene its moments. */
  readonly range: number;
}

export function loudness(sides: Sides, onPhone = false): Loudness {
  const filtered = sides.map((side) => through(side, onPhone ? [...PHONE, ...EAR] : EAR));
  const steps = Array.from({ length: Math.floor(sides[0]!.length / STEP) }, (_, step) => {
    let sum = 0;
    for (const side of filtered) for (let i = step * STEP; i < (step + 1) * STEP; i++) sum += side[i]! ** 2;
    return sum / STEP;
  });
  /** Power over so many steps, from each of them on. */
  const windows = (size: number) =>
    steps.slice(0, Math.max(1, steps.length - size + 1)).map((_, i) => mean(steps.slice(i, i + size)));
  /** Only what is not much quieter than the whole. */
  const gated = (powers: number[], below: number) => {
    const sounding = powers.filter((power) => loud(power) > SILENCE);
    const gate = loud(mean(sounding)) - below;
    return sounding.filter((power) => loud(power) > gate);
  };
  const moments = windows(MOMENT);
  const passages = gated(steps.length < 10 * PASSAGE ? moments : windows(PASSAGE), 20).sort((a, b) => a - b);
  const at = (part: number) => loud(passages[Math.round(part * (passages.length - 1))] ?? 0);
  return { whole: loud(mean(gated(moments, 10))), peak: loud(Math.max(...moments)), range: at(0.95) - at(0.1) };
}
