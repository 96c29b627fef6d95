// The synthesiser: a voice is a few layers, each an oscillator or noise with its own fading, bend and filter.

/** Times are seconds, pitches half tones unless said otherwise. Every figure has a quiet default. */
export interface Layer {
  gain?: number;
  /** Pitch as a multiple of the note's. */
  ratio?: number;
  /** A pitch of its own in Hz, whatever the note. */
  hz?: number;
  attack?: number;
  /** Sounds on for this part of the note's length; otherwise it begins to fade at once. */
  held?: number;
  /** From full to inaudible. */
  decay?: number;
  /** Starts so far beside its pitch, and how long it takes to come home. */
  bend?: [by: number, seconds: number];
  vibrato?: [by: number, hz: number];
  /** Shakes the loudness: 0 not at all, 1 down to silence. */
  tremolo?: [depth: number, hz: number];
  /** From a pure tone (0) to a sharp one (1). */
  edge?: number;
  /** A second oscillator that colours the tone: its ratio, its strength, and when that has faded. */
  metal?: [ratio: number, strength: number, seconds: number];
  /** Noise in place of a tone. */
  noise?: boolean;
  /** Lets through what lies below or around a pitch that wanders, in Hz. */
  filter?: ['low' | 'band', from: number, to: number, seconds: number, sharpness?: number];
}

/** Samples between two looks at pitch, loudness and filter. */
const BLOCK = 32;
/** Steps of a whole turn in the table of sines. */
const SINES = 4096;
let sines: Float32Array | undefined;

/** Seconds for which a note of these layers can be heard. */
export function lasting(layers: Layer[], long: number) {
  return Math.max(...layers.map((l) => (l.attack ?? 0.002) + (l.held ?? 0) * long + (l.decay ?? 0.2)));
}

/** Adds one layer of one note to the samples. Equal calls give equal sounds. */
export function play(out: Float32Array, rate: number, layer: Layer, hz: number, long: number) {
  const { gain = 1, ratio = 1, attack = 0.002, decay = 0.2, edge = 0, noise = false } = layer;
  const [by, home] = layer.bend ?? [0, 1];
  const [sway, swaying] = layer.vibrato ?? [0, 1];
  const [shake, shaking] = layer.tremolo ?? [0, 1];
  const [metalRatio, strength, dulling] = layer.metal ?? [1, 0, 1];
  const [kind, from, to, wander, sharpness = 0.9] = layer.filter ?? ['', 0, 0, 1];
  const table = (sines ??= Float32Array.from({ length: SINES + 1 }, (_, i) => Math.sin((i / SINES) * 2 * Math.PI)));
  const sine = (turns: number) => {
    const place = (turns - Math.floor(turns)) * SINES;
    const whole = place | 0;
    const low = table[whole] as number;
    return low + ((table[whole + 1] as number) - low) * (place - whole);
  };

  const pitch = layer.hz ?? hz * ratio;
  const held = attack + (layer.held ?? 0) * long;
  const end = Math.min(out.length, Math.floor((held + decay) * rate));
  const band = kind === 'band';
  let turns = 0;
  let metalTurns = 0;
  let last = 0;
  let before = 0;
  let seed = 22222 + Math.round(pitch);
  let volume = 0;
  let a = 0; // the filter's two memories
  let b = 0;
  for (let start = 0; start < end; start += BLOCK) {
    const time = (start + BLOCK) / rate;
    const rise = Math.min(1, time / attack);
    const fade = time > held ? Math.exp((-6.9 * (time - held)) / decay) - 0.001 : 1;
    const tremble = shake ? 1 - shake * (0.5 - 0.5 * Math.cos(2 * Math.PI * shaking * time)) : 1;
    const target = start + BLOCK >= end ? 0 : gain * rise * rise * (3 - 2 * rise) * Math.max(0, fade) * tremble;
    const growth = (target - volume) / BLOCK;
    const off = by * Math.exp((-4 * time) / home) + sway * Math.sin(2 * Math.PI * swaying * time) * rise;
    const now = Math.min(pitch * 2 ** (off / 12), rate * 0.45);
    const turn = now / rate;
    const metalTurn = turn * metalRatio;
    const colour = strength ? strength * Math.exp((-4 * time) / dulling) : 0;
    const bite = (edge * 0.2 * Math.min(1, 2500 / now)) / 2;
    let g = 0;
    let damp = 1;
    let scale = 1;
    if (kind) {
      const cut = Math.min(to + (from - to) * Math.exp((-4 * time) / wander), rate * 0.42);
      g = Math.tan((Math.PI * cut) / rate);
      damp = 1 / sharpness;
      scale = 1 / (1 + g * (g + damp));
    }
    for (let i = start, stop = Math.min(start + BLOCK, end); i < stop; i++) {
      let value: number;
      if (noise) {
        seed = (Math.imul(seed, 1664525) + 1013904223) | 0;
        value = seed / 2147483648;
      } else {
        turns += turn;
        let at = turns + bite * (last + before);
        if (colour) {
          metalTurns += metalTurn;
          at += colour * sine(metalTurns) * 0.16;
        }
        before = last;
        value = last = sine(at);
      }
      if (kind) {
        const high = (value - (g + damp) * a - b) * scale;
        const middle = a + g * high;
        const low = b + g * middle;
        a = middle + g * high;
        b = low + g * middle;
        value = band ? middle * damp : low;
      }
      volume += growth;
      out[i] = (out[i] as number) + value * volume;
    }
  }
}
