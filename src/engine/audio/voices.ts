// The instruments, creatures and noises that all sounds are composed of: `bell('1 3 5', { step: 0.08 })`.
import type { How, Part, Voice } from './clip';
import type { Layer } from './synth';

/**
 * Builds the library of sound recipes as plain data; no samples are computed here. `voice` binds a
 * set of layers once and returns a function that pairs them with notes and settings, so the
 * example above gives a part holding `step`, the bell's layers and the notes '1 3 5'. Layers and
 * notes are written after the caller's settings, which therefore cannot replace them. Parts from
 * one instrument share the same layer objects, so changing them in one part changes the others
 * too. The recipes are built on import, so the helpers and tables they use must stand above them.
 */
const voice =
  (layers: Voice) =>
  (notes = '1', how: How = {}): Part => ({ ...how, voice: layers, notes });

// Struck and plucked
export const bell = voice([
  { ratio: 2, decay: 1.1, gain: 0.5 },
  { ratio: 4.02, decay: 0.6, gain: 0.22 },
  { ratio: 5.98, decay: 0.3, gain: 0.1 },
]);
/**
 * The ratios 4 and 4.03 are less than one percent apart, so the two tones shimmer against each
 * other; making them equal would lose that.
 */
export const glass = voice([
  { ratio: 4, decay: 0.9, gain: 0.4, attack: 0.004 },
  { ratio: 4.03, decay: 0.7, gain: 0.25, attack: 0.004 },
  { ratio: 11.1, decay: 0.18, gain: 0.08 },
]);
export const coin = voice([
  { ratio: 8, decay: 0.32, gain: 0.32, attack: 0.003 },
  { ratio: 12.04, decay: 0.2, gain: 0.16, attack: 0.003 },
  { ratio: 19.3, decay: 0.07, gain: 0.06 },
]);
/**
 * The higher a layer lies, the sooner it dies: 0.55, then 0.11, then 0.035. That leaves a bright
 * knock at the start and a plain tone after it.
 */
export const marimba = voice([
  { decay: 0.55, gain: 0.7, attack: 0.003 },
  { ratio: 3.93, decay: 0.11, gain: 0.2 },
  { ratio: 9.4, decay: 0.035, gain: 0.08 },
]);
export const kalimba = voice([
  { decay: 0.9, gain: 0.6, attack: 0.003 },
  { ratio: 2, decay: 0.4, gain: 0.16 },
  { ratio: 5.42, decay: 0.08, gain: 0.12 },
]);
export const steel = voice([
  { decay: 0.7, gain: 0.5, metal: [2, 1.6, 0.25], attack: 0.004 },
  { ratio: 2.005, decay: 0.45, gain: 0.25, attack: 0.004 },
]);
/**
 * The filter closes from 5200 to 500 within 0.22, well inside the decay of 0.7, so the note turns
 * dull before it fades.
 */
export const pluck = voice([
  { edge: 0.85, decay: 0.7, gain: 0.63, filter: ['low', 5200, 500, 0.22] },
  { ratio: 2.003, decay: 0.35, gain: 0.16 },
]);
export const pizz = voice([{ edge: 0.7, decay: 0.24, gain: 0.91, filter: ['low', 2600, 400, 0.1], attack: 0.004 }]);
export const piano = voice([
  { decay: 1.3, gain: 0.5, edge: 0.35, metal: [1, 0.9, 0.3] },
  { ratio: 2.002, decay: 0.6, gain: 0.16 },
]);

// Blown, bowed and sung
export const flute = voice([
  { held: 1, attack: 0.05, decay: 0.14, gain: 0.36, edge: 0.1, vibrato: [0.18, 5.2] },
  { ratio: 2, held: 1, attack: 0.07, decay: 0.1, gain: 0.06 },
  { noise: true, held: 1, attack: 0.03, decay: 0.08, gain: 0.03, filter: ['band', 2400, 1900, 0.2, 2] },
]);
export const whistle = voice([{ ratio: 4, held: 1, attack: 0.03, decay: 0.1, gain: 0.34, vibrato: [0.3, 6] }]);
export const reed = voice([
  { held: 1, attack: 0.03, decay: 0.1, gain: 0.5, edge: 0.8, vibrato: [0.2, 5], filter: ['band', 900, 1300, 0.2, 0.8] },
]);
/**
 * Here the filters open, from 500 up to 3000 and 2300, where a plucked sound closes them. The
 * second layer is slightly detuned and slower in both attack and filter, so the two do not move as
 * one.
 */
export const brass = voice([
  { held: 1, attack: 0.025, decay: 0.16, gain: 0.5, edge: 1, filter: ['low', 500, 3000, 0.12] },
  { ratio: 1.004, held: 1, attack: 0.035, decay: 0.14, gain: 0.35, edge: 0.9, filter: ['low', 500, 2300, 0.16] },
]);
export const strings = voice([
  { held: 1, attack: 0.12, decay: 0.35, gain: 0.32, edge: 0.9, vibrato: [0.08, 4.7], filter: ['low', 900, 2100, 0.4] },
  { ratio: 1.006, held: 1, attack: 0.16, decay: 0.35, gain: 0.32, edge: 0.9, filter: ['low', 900, 1900, 0.4] },
]);
export const pad = voice([
  { held: 1, attack: 0.3, decay: 0.7, gain: 0.4, edge: 0.3 },
  { ratio: 1.005, held: 1, attack: 0.35, decay: 0.7, gain: 0.35, edge: 0.45 },
]);
/**
 * Two bands, around 700 and 1100, shape the tone like an open mouth. Only the first layer has
 * vibrato, so the second stays steady beneath it.
 */
export const choir = voice([
  {
    held: 1,
    attack: 0.14,
    decay: 0.4,
    gain: 0.72,
    edge: 0.9,
    vibrato: [0.16, 5],
    filter: ['band', 650, 750, 0.3, 2.2],
  },
  { ratio: 1.004, held: 1, attack: 0.18, decay: 0.4, gain: 0.48, edge: 0.9, filter: ['band', 1050, 1150, 0.3, 4] },
]);
/**
 * Unlike the rest of this group, neither layer sets `held`.
 */
export const bass = voice([
  { ratio: 0.5, decay: 0.7, gain: 0.3, edge: 0.4, attack: 0.006 },
  { ratio: 1.003, decay: 0.45, gain: 0.3, edge: 1, attack: 0.004, filter: ['low', 3200, 900, 0.15, 1.3] },
]);
export const synth = voice([{ held: 1, decay: 0.12, gain: 0.5, edge: 1, filter: ['low', 4200, 900, 0.14, 1.6] }]);

// Water: a ringing hollow, and the wet noise of its skin
export const bubble = voice([
  { ratio: 2, bend: [-15, 0.16], attack: 0.008, decay: 0.2, gain: 0.65 },
  { ratio: 4.1, bend: [-15, 0.13], attack: 0.01, decay: 0.1, gain: 0.16 },
  { noise: true, attack: 0.004, decay: 0.08, gain: 0.45, filter: ['band', 1400, 3000, 0.05, 2] },
]);
export const drop = voice([
  { ratio: 4, bend: [-9, 0.07], attack: 0.003, decay: 0.16, gain: 0.6 },
  { ratio: 2, bend: [5, 0.03], decay: 0.05, gain: 0.3 },
  { noise: true, attack: 0.003, decay: 0.07, gain: 0.5, filter: ['band', 4200, 2200, 0.04, 1.6] },
]);
export const pop = voice([
  { ratio: 2, bend: [10, 0.04], attack: 0.004, decay: 0.09, gain: 0.75 },
  { noise: true, attack: 0.002, decay: 0.045, gain: 0.5, filter: ['band', 2400, 1100, 0.03, 1.4] },
]);
export const splash = voice([
  { noise: true, attack: 0.012, decay: 0.6, gain: 0.6, filter: ['band', 3600, 900, 0.35, 0.8] },
  { noise: true, attack: 0.05, decay: 0.9, gain: 0.2, filter: ['low', 1200, 300, 0.5], tremolo: [0.6, 17] },
]);

// Air, blows and sparks. What is heavy has parts between 400 Hz and 3 kHz, too: a phone plays nothing below.
export const whoosh = voice([
  { noise: true, attack: 0.14, decay: 0.4, gain: 0.8, filter: ['band', 350, 2600, 0.35, 1.6] },
]);
export const fall = voice([
  { noise: true, attack: 0.05, decay: 0.5, gain: 0.7, filter: ['band', 3200, 300, 0.5, 1.6] },
]);
/** A cannon's shot: the crack of the barrel, the body of the blow, and the breath that follows. */
export const shot = voice([
  { noise: true, attack: 0.001, decay: 0.07, gain: 1, filter: ['band', 2800, 900, 0.04, 0.8] },
  { ratio: 0.8, bend: [15, 0.03], decay: 0.1, gain: 0.7, edge: 0.5, metal: [1.47, 2, 0.05] },
  { noise: true, attack: 0.006, decay: 0.2, gain: 0.5, filter: ['low', 1500, 350, 0.08] },
]);
/**
 * The lowest layer, at a ratio of 0.25, carries the weight. The layer at 1.7 and the noise between
 * 1600 and 600 are there for small speakers, so keep them when changing the low end.
 */
export const thump = voice([
  { ratio: 0.25, bend: [22, 0.07], attack: 0.003, decay: 0.3, gain: 0.5, edge: 0.3 },
  { ratio: 1.7, bend: [13, 0.05], attack: 0.003, decay: 0.13, gain: 0.4, edge: 0.5 },
  { noise: true, decay: 0.09, gain: 0.5, filter: ['band', 1600, 600, 0.05, 0.8] },
]);
/**
 * The noise comes in stages: a burst with an attack of 0.002, a darker tail that decays over 1.1,
 * and a rumble that swells in over 0.08. The first has a gain of 1.3, so gains in these tables are
 * not kept to 1.
 */
export const boom = voice([
  { ratio: 0.22, bend: [20, 0.16], attack: 0.004, decay: 0.7, gain: 0.45, edge: 0.4 },
  { noise: true, attack: 0.002, decay: 0.5, gain: 1.3, filter: ['band', 2400, 700, 0.2, 0.6] },
  { noise: true, attack: 0.004, decay: 1.1, gain: 0.7, filter: ['low', 2400, 250, 0.4] },
  { noise: true, attack: 0.08, decay: 0.9, gain: 0.5, filter: ['band', 1300, 900, 0.5, 1.2], tremolo: [0.9, 23] },
]);
export const crack = voice([{ noise: true, decay: 0.1, gain: 0.8, filter: ['band', 2600, 1300, 0.05, 1.1] }]);
export const stone = voice([
  { noise: true, decay: 0.16, gain: 0.9, filter: ['band', 900, 480, 0.08, 2.4] },
  { noise: true, decay: 0.05, gain: 0.6, filter: ['band', 2200, 1500, 0.04, 1.5] },
  { ratio: 0.5, bend: [7, 0.04], decay: 0.1, gain: 0.3 },
]);
export const zap = voice([
  { ratio: 4, bend: [26, 0.2], decay: 0.28, gain: 0.4, edge: 0.8, metal: [1.41, 2.5, 0.3] },
  { noise: true, decay: 0.2, gain: 0.3, filter: ['band', 6000, 2500, 0.2, 1.2], tremolo: [1, 46] },
]);
/**
 * Both layers have the same attack, decay and tremolo so that they pulse together; change these in
 * both or the throb drifts apart.
 */
export const hum = voice([
  {
    ratio: 0.5,
    held: 1,
    attack: 0.08,
    decay: 0.25,
    gain: 0.5,
    edge: 1,
    tremolo: [0.5, 29],
    filter: ['low', 900, 2200, 0.6],
  },
  { ratio: 2.01, held: 1, attack: 0.08, decay: 0.25, gain: 0.16, edge: 0.8, tremolo: [0.5, 29] },
]);
export const spark = voice([{ ratio: 16, decay: 0.05, gain: 0.3, metal: [1.7, 1.5, 0.05] }]);
export const wind = voice([
  {
    noise: true,
    held: 1,
    attack: 0.35,
    decay: 0.7,
    gain: 0.9,
    filter: ['band', 300, 900, 0.9, 3.5],
    tremolo: [0.4, 3.1],
  },
]);
export const sand = voice([
  {
    noise: true,
    held: 1,
    attack: 0.06,
    decay: 0.25,
    gain: 0.4,
    filter: ['band', 5200, 4200, 0.3, 1],
    tremolo: [0.7, 13],
  },
]);

// Creatures
const growling = (size: number): Layer[] => [
  {
    ratio: 0.5,
    held: 1,
    attack: 0.07,
    decay: 0.4,
    gain: 0.8,
    edge: 1,
    bend: [-5, 0.25],
    metal: [0.49, 3.5, 2],
    filter: ['band', 500 / size, 800 / size, 0.25, 1],
  },
  {
    held: 1,
    attack: 0.06,
    decay: 0.3,
    gain: 0.35,
    edge: 1,
    bend: [-5, 0.25],
    metal: [0.51, 3, 2],
    filter: ['band', 1300, 1900, 0.25, 1.4],
  },
  {
    noise: true,
    held: 1,
    attack: 0.09,
    decay: 0.35,
    gain: 0.5,
    tremolo: [0.7, 31],
    filter: ['band', 1200 / size, 1700 / size, 0.3, 1.3],
  },
];
/**
 * At size 1 the bands stay as written: 500 to 800 for the lowest layer and 1200 to 1700 for the
 * noise.
 */
export const roar = voice(growling(1));
/**
 * Dividing by 1.7 lowers the outer bands to about 294 to 471 and 706 to 1000. The middle layer
 * does not depend on the size and stays at 1300 to 1900, which keeps the growl audible on small
 * speakers.
 */
export const growl = voice(growling(1.7));
export const hiss = voice([
  {
    noise: true,
    held: 1,
    attack: 0.07,
    decay: 0.3,
    gain: 0.6,
    filter: ['band', 2500, 4200, 0.5, 1.2],
    tremolo: [0.25, 24],
  },
]);
export const squeak = voice([
  { ratio: 4, bend: [-7, 0.1], attack: 0.01, decay: 0.16, gain: 0.5, edge: 0.25, vibrato: [0.6, 19] },
]);
export const moan = voice([
  {
    held: 1,
    attack: 0.09,
    decay: 0.4,
    gain: 0.6,
    edge: 0.5,
    bend: [5, 0.7],
    vibrato: [0.4, 4.4],
    filter: ['low', 1600, 600, 0.5],
  },
]);

/** Mouth openings of ah, eh, ee, oh and oo: where two bands of the voice are let through. */
const vowels: [number, number][] = [
  [780, 1250],
  [560, 1900],
  [330, 2400],
  [480, 900],
  [340, 760],
];

/** Someone who babbles: a syllable a note. Small speakers have a size below 1, hoarse ones a rasp. */
const speaker = (size: number, rasp: number, order: number[]) => {
  // What all layers of this speaker have in common. It is made anew for each speaker, so adding a
  // rasp below does not reach the others. The spreads further down copy it shallowly: `bend`,
  // `vibrato` and `metal` remain the same arrays in every layer of the speaker.
  const source: Layer = { held: 0.72, attack: 0.018, decay: 0.06, edge: 1, bend: [-2.5, 0.09], vibrato: [0.25, 6] };
  // A rasp of 0 leaves `metal` out altogether instead of setting it to a zero amount. It has to be
  // set before the turns are built, because they copy `source` as it is then.
  if (rasp) source.metal = [0.5, rasp, 3];
  // One set of layers for each entry of `order`, in that order. A vowel named twice gets two equal
  // sets.
  const turns = order.map((vowel): Layer[] => {
    // Entries of `order` must be 0 to 4. The `!` only quiets the compiler: any other index gives
    // undefined, and taking it apart would throw while the module loads.
    const [open, bright] = vowels[vowel]!;
    // Dividing by the size moves the two vowel bands: a smaller speaker gets higher ones. For size
    // 0.82 and the vowel [780, 1250], the first band goes from about 666 to 951 and the second
    // from about 1220 to 1524. Each starts below its goal, like a mouth that is still opening. The
    // last two layers ignore size and vowel, so they are the same in every syllable.
    return [
      { ...source, gain: 0.8, filter: ['band', (open / size) * 0.7, open / size, 0.06, 3] },
      { ...source, gain: 0.45, filter: ['band', (bright / size) * 0.8, bright / size, 0.08, 5] },
      { ...source, gain: 0.4, filter: ['band', 2700, 2900, 0.1, 3] },
      { ...source, gain: 0.12, filter: ['low', 500, 700, 0.1] },
    ];
  });
  // Passes an object with `turns` where the other instruments pass a plain list of layers; `Voice`
  // allows both.
  return voice({ turns });
};
export const girl = speaker(0.82, 0, [0, 2, 3, 1, 4, 0, 1]);
export const mermaid = speaker(0.9, 0, [4, 0, 3, 0, 2]);
/**
 * Larger than 1, so the bands sink: 780 becomes about 696. The rasp gives `metal` the value [0.5,
 * 0.5, 3].
 */
export const captain = speaker(1.12, 0.5, [0, 3, 0, 1]);
export const king = speaker(1.2, 0.9, [3, 0, 4, 3, 1]);
/**
 * The smallest size and the strongest rasp of the speakers. The first syllable, [330, 2400], ends
 * at 500 and about 3636.
 */
export const imp = speaker(0.66, 1.2, [2, 0, 1, 2, 3]);

// Drums
export const kick = voice([
  { hz: 52, bend: [24, 0.06], attack: 0.003, decay: 0.28, gain: 0.9 },
  { hz: 430, bend: [12, 0.02], attack: 0.001, decay: 0.06, gain: 0.4, edge: 0.4 },
  { noise: true, decay: 0.05, gain: 0.9, filter: ['band', 2600, 1100, 0.03, 0.8] },
]);
export const snare = voice([
  { noise: true, decay: 0.17, gain: 1.2, filter: ['band', 2800, 1900, 0.1, 0.8] },
  { hz: 190, bend: [6, 0.03], decay: 0.1, gain: 0.95 },
]);
export const clap = voice([
  { noise: true, attack: 0.012, decay: 0.16, gain: 1.68, filter: ['band', 1500, 1200, 0.1, 1.6], tremolo: [0.6, 70] },
]);
export const shaker = voice([
  { noise: true, attack: 0.016, decay: 0.07, gain: 1.1, filter: ['band', 7000, 6200, 0.05, 1.2] },
]);
/**
 * The gain of 2 is the highest in these tables; this lone, narrow band of noise lasts only 0.05.
 */
export const hat = voice([{ noise: true, decay: 0.05, gain: 2, filter: ['band', 9500, 9000, 0.05, 1.4] }]);
export const cymbal = voice([
  { noise: true, attack: 0.004, decay: 1.3, gain: 0.45, filter: ['band', 8200, 5600, 0.7, 0.8] },
]);
export const wood = voice([{ hz: 830, decay: 0.06, gain: 1.02, metal: [2.7, 0.8, 0.04] }]);
export const conga = voice([
  { hz: 230, bend: [5, 0.05], decay: 0.2, gain: 0.75, metal: [1.6, 0.5, 0.04] },
  { hz: 690, decay: 0.07, gain: 0.3, metal: [1.5, 1, 0.03] },
  { noise: true, decay: 0.03, gain: 0.5, filter: ['band', 2100, 1300, 0.02, 1] },
]);
/**
 * Built in pairs like the kick: 104 Hz for the body, and 420 Hz to be heard where the body is not.
 */
export const tom = voice([
  { hz: 104, bend: [9, 0.1], decay: 0.42, gain: 0.85, metal: [1.5, 0.4, 0.05] },
  { hz: 420, bend: [5, 0.04], decay: 0.12, gain: 0.3, metal: [1.6, 1, 0.05] },
  { noise: true, decay: 0.04, gain: 0.3, filter: ['band', 1900, 900, 0.03, 1] },
]);
/**
 * The layer at 460 Hz does for the 66 Hz body what the upper layer does for the tom, but its decay
 * is far shorter, 0.16 against 0.65, so the long tail is the low tone alone.
 */
export const taiko = voice([
  { hz: 66, bend: [12, 0.08], decay: 0.65, gain: 0.6, edge: 0.2 },
  { hz: 460, bend: [6, 0.05], decay: 0.16, gain: 0.3, metal: [1.6, 1.4, 0.06] },
  { noise: true, decay: 0.09, gain: 0.6, filter: ['band', 1500, 600, 0.05, 0.8] },
]);
/**
 * 6890 is about 1.61 times 4270, not a whole multiple, so the two tones ring like metal instead of
 * blending into one note.
 */
export const triangle = voice([
  { hz: 4270, decay: 0.5, gain: 0.31 },
  { hz: 6890, decay: 0.35, gain: 0.18 },
]);
export const sleigh = voice([
  { hz: 5200, decay: 0.12, gain: 0.23, metal: [1.34, 1.5, 0.2], attack: 0.006 },
  { noise: true, decay: 0.1, gain: 0.3, filter: ['band', 8200, 7600, 0.1, 2] },
]);
