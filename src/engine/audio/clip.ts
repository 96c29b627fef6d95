// Sound effects as tables: voices with their notes, grouped by how loud such sounds may be.
import { addRoom, level, type Work } from './finish';
import { type Note, read } from './notes';
import { type Layer, lasting, play } from './synth';

/** A sound that can be made: one or two channels of samples. Its fields are plain data, which a worker can be given. */
export interface Clip {
  readonly seconds: number;
  /** Its end leads into its beginning. */
  readonly loops: boolean;
  /** Samples a second that it wants to be made with. */
  readonly rate: number;
  /** Half tones up or down: each time it is played, another of these than the time before. */
  readonly shifts?: readonly number[];
  render(rate?: number): Work<Float32Array[]>;
}

/** Clips by path, without leading "/" and ending. */
export type Clips = Record<string, Clip>;

/** What a voice consists of, or what its notes consist of in turn. */
export type Voice = Layer[] | { readonly turns: readonly Layer[][] };

/** How a line of notes is played. */
export interface How {
  /** When it begins, in seconds. */
  at?: number;
  /** Seconds from note to note. */
  step?: number;
  gain?: number;
  /** Half tones higher. */
  up?: number;
  /** Fading takes so many times as long. */
  ring?: number;
  /** Each note so many times as loud as the one before. */
  swell?: number;
  /** Replaces figures of every layer. */
  tone?: Layer;
  /** In music: from -1, left, to 1, right. */
  pan?: number;
  /** In music: a tune in two voices, the second on the chord's next note below. */
  second?: boolean;
}

/** One voice with its line. */
export interface Part extends How {
  voice: Voice;
  notes: string;
}

/** Where a sound is heard: how much of the echo, and its seconds. */
export type Room = readonly [wet: number, seconds: number];
export const dry: Room = [0, 0];
export const near: Room = [0.12, 0.7];
export const room: Room = [0.18, 1];
export const hall: Room = [0.23, 1.3];
export const cave: Room = [0.3, 1.8];

/** Half tones by which sounds that are heard all the time differ, as no two pebbles sound alike: four per cent at most. */
const LOOSE = [0, 0.45, -0.3, 0.65, -0.65, 0.25, -0.5];
/** Half tones: from any of these steps, fourths and fifths stay in tune with each other and the music. */
const STEPS = [0, 2, -3, 4, -5];
/** Whole chords do so only from these. */
const CHORD_STEPS = [0, 2];

/** Samples a second. */
const RATE = 44100;
/** Hz. */
export const MIDDLE_C = 261.63;

/** The layers of one note, with what the part changes about them. */
export function layersOf(part: Part, place: number) {
  const { voice } = part;
  const layers = 'turns' in voice ? voice.turns[place % voice.turns.length]! : voice;
  if (!part.tone && !part.ring) return layers;
  return layers.map((layer) => ({ ...layer, ...part.tone, decay: (layer.decay ?? 0.2) * (part.ring ?? 1) }));
}

/** Seconds until the last note of a part has faded. */
function endOf(part: Part) {
  const { at = 0, step = 0.1, notes } = part;
  const ends = read(notes).map((note, i) => at + note.at * step + lasting(layersOf(part, i), note.long * step));
  return Math.max(...ends);
}

/** What sets kinds of sounds apart. */
interface Kind extends Pick<Clip, 'shifts'> {
  /** Seconds after which it begins anew. */
  round?: number;
}

export class Effect implements Clip {
  readonly rate = RATE;
  readonly loops: boolean;
  readonly shifts?: readonly number[];
  private readonly round: number;
  private length = 0;

  constructor(
    private readonly parts: Part[],
    private readonly loud: number,
    private readonly echo: Room,
    { round = 0, shifts }: Kind,
  ) {
    this.round = round;
    this.loops = round > 0;
    this.shifts = shifts;
  }

  get seconds() {
    this.length ||= this.round || Math.max(...this.parts.map(endOf)) + this.echo[1] * 0.6;
    return this.length;
  }

  *render(rate = RATE): Work<Float32Array[]> {
    const out = new Float32Array(Math.round(this.seconds * rate));
    for (const part of this.parts) {
      for (const [place, note] of read(part.notes).entries()) {
        yield* this.sing(out, rate, part, place, note);
      }
    }
    if (this.echo[0]) yield* addRoom([out], rate, ...this.echo, this.loops);
    yield* level([out], rate, this.loud, this.loops);
    return [out];
  }

  private *sing(out: Float32Array, rate: number, part: Part, place: number, note: Note): Work<void> {
    const { at = 0, step = 0.1, gain = 1, up = 0, swell = 1 } = part;
    const layers = layersOf(part, place);
    const from = Math.round((at + note.at * step) * rate);
    const long = note.long * step;
    const own = new Float32Array(Math.ceil(lasting(layers, long) * rate));
    for (const tone of note.tones) {
      for (const layer of layers) {
        play(own, rate, layer, MIDDLE_C * 2 ** ((tone + up) / 12), long);
        yield;
      }
    }
    mix(out, own, from, gain * swell ** place, this.loops);
  }
}

/** Adds samples from a place on; in a loop, what is longer goes on at the beginning. */
export function mix(out: Float32Array, sound: Float32Array, from: number, gain: number, loop: boolean) {
  let place = loop ? from % out.length : from;
  let start = 0;
  while (start < sound.length) {
    const end = Math.min(sound.length, start + out.length - place);
    const ahead = place - start;
    for (let i = start; i < end; i++) {
      out[i + ahead] = (out[i + ahead] as number) + (sound[i] as number) * gain;
    }
    if (!loop) return;
    start = end;
    place = 0;
  }
}

type Table = Record<string, Part[]>;

const ofKind =
  (kind: Kind) =>
  (loud: number, echo: Room, table: Table): Clips =>
    Object.fromEntries(Object.entries(table).map(([path, parts]) => [path, new Effect(parts, loud, echo, kind)]));

/** Sounds by path, equally loud (dB at the loudest moment), in one room. */
export const sounds = ofKind({});
/** Sounds that are heard again and again: each time at a slightly different pitch. */
export const often = ofKind({ shifts: LOOSE });
/** The same for bare fourths and fifths, each time from another step of the scale. */
export const chimes = ofKind({ shifts: STEPS });
/** The same for little tunes with whole chords. */
export const calls = ofKind({ shifts: CHORD_STEPS });

/** Sounds that go round without a seam, once in so many seconds. */
export const rounds = (loud: number, seconds: number, table: Table) => ofKind({ round: seconds })(loud, dry, table);
