// Music as tables: phrases of chords and tune, played by a band whose parts follow the chords.
import { type Clip, type Clips, layersOf, MIDDLE_C, mix, type Part } from './clip';
import { addRoom, level, type Work } from './finish';
import { type Note, read, type Scale, scales, tone } from './notes';
import { lasting, play } from './synth';

/** Where a piece is at home, and its scale: all of them share their notes with coins and fanfares, which sound in C and G. */
const keys = {
  'C major': [0, 'major'],
  'G major': [-5, 'major'],
  'A minor': [-3, 'minor'],
  'E minor': [4, 'minor'],
  'D dorian': [2, 'dorian'],
  'A dorian': [-3, 'dorian'],
  'E phrygian': [4, 'phrygian'],
  'B phrygian': [-1, 'phrygian'],
} as const satisfies Record<string, [home: number, scale: Scale]>;

/** A piece that goes round without a seam. */
export interface Song {
  /** Beats a minute. */
  tempo: number;
  /** Beats a bar; 4 unless said. */
  beats?: number;
  key: keyof typeof keys;
  /** Pulls every second half beat later: 0 even, 0.33 a shuffle. */
  swing?: number;
  /** The phrases in the order in which they are heard. One in a small letter is played without the beat. */
  form: string;
  /** Chords and tune, bar by bar. A single number is the chord that the scale has there. */
  phrases: Record<string, [chords: string, tune: string]>;
  /** Who plays the tune, taking turns phrase by phrase. */
  lead: Part[];
  /**
   * Who accompanies. A bar of equal places: 1 2 3 the notes of the chord, 4 5 6 the same an octave up,
   * + all of them, x a drum, X a loud one, - goes on, . is silent. Bars after "|" take turns, what stands after "/"
   * takes turns from phrase to phrase, and a bar after ">" ends the phrase.
   */
  band: Part[];
  /** Bass and drums, written alike. */
  beat: Part[];
  /** dB of the whole; quieter than what happens at the table. */
  loud?: number;
  room?: [wet: number, seconds: number];
}

/** One note to play: beats from the start, and beats that it lasts. */
interface Event extends Note {
  part: Part;
  gain: number;
}

/** How loud the tune is beside the band. */
const TUNE = 0.65;
/** How loud each of its voices is where it has two. */
const DUET = 0.5;
const RATE = 32000; // what lies above 16 kHz is no loss, and a long piece takes a third less memory

export class Music implements Clip {
  readonly loops = true;
  readonly rate = RATE;

  constructor(private readonly song: Song) {}

  get seconds() {
    const { form, tempo, beats = 4 } = this.song;
    const bars = [...form].reduce((sum, name) => sum + barsOf(this.phrase(name)[0]), 0);
    return (bars * beats * 60) / tempo;
  }

  private phrase(name: string) {
    return this.song.phrases[name.toUpperCase()] ?? (['1', '.'] as const);
  }

  *render(rate = RATE): Work<Float32Array[]> {
    const { tempo, key, swing = 0, loud = -35, room = [0.28, 1.3], lead, band, beat: ground } = this.song;
    const [home] = keys[key];
    const sides = [0, 1].map(() => new Float32Array(Math.round(this.seconds * rate)));
    const [left, right] = sides as [Float32Array, Float32Array];
    const made = new Map<string, Float32Array>();
    const parts = [...lead, ...band, ...ground];
    const time = (beat: number) => {
      const part = beat % 1;
      const late = part < 0.5 ? part * (1 + swing) : 1 - (1 - part) * (1 - swing);
      return ((beat - part + late) * 60) / tempo;
    };
    for (const event of this.events()) {
      const { part, long } = event;
      const seconds = (long * 60) / tempo;
      for (const half of event.tones) {
        const name = `${parts.indexOf(part)} ${half} ${long.toFixed(3)}`;
        let sound = made.get(name);
        if (!sound) {
          const layers = layersOf(part, 0);
          sound = new Float32Array(Math.ceil(lasting(layers, seconds) * rate));
          for (const layer of layers) {
            play(sound, rate, layer, MIDDLE_C * 2 ** ((half + home + (part.up ?? 0)) / 12), seconds);
            yield;
          }
          made.set(name, sound);
        }
        const from = Math.round(time(event.at) * rate);
        const pan = part.pan ?? 0;
        const gain = event.gain * (part.gain ?? 1);
        mix(left, sound, from, gain * Math.min(1, 1 - pan), true);
        mix(right, sound, from, gain * Math.min(1, 1 + pan), true);
        yield;
      }
    }
    yield* addRoom(sides, rate, room[0], room[1], true);
    yield* level(sides, rate, loud, true);
    return sides;
  }

  private *events(): Iterable<Event> {
    const { form, beats = 4, lead, band, beat } = this.song;
    const [, scale] = keys[this.song.key];
    let start = 0; // in bars
    for (const [turn, name] of [...form].entries()) {
      const [chords, tune] = this.phrase(name);
      const bars = barsOf(chords);
      const harmony = read(chords, scale, true).map((chord) => ({ ...chord, tones: triad(chord.tones, scale) }));
      const player = lead[turn % lead.length] as Part;
      for (const note of read(tune, scale, true)) {
        const gain = ((note.at * beats) % 1 ? 0.82 : 1) * (player.second ? DUET : TUNE);
        const tones = note.tones.map((half) => half + 12);
        if (player.second) tones.push(below(tones[0] as number, chordAt(harmony, note.at)));
        yield { part: player, gain, at: (start + note.at) * beats, long: note.long * beats, tones };
      }
      for (const part of hasBeat(name) ? [...band, ...beat] : band) {
        const settings = part.notes.replaceAll(' ', '').split('/');
        const [pattern = '.', end] = (settings[turn % settings.length] as string).split('>');
        const patterns = pattern.split('|');
        for (let bar = 0; bar < bars; bar++) {
          const signs = bar === bars - 1 && end ? end : (patterns[bar % patterns.length] as string);
          yield* follow(part, signs, start, bar, beats, harmony);
        }
      }
      start += bars;
    }
  }
}

const hasBeat = (name: string) => name === name.toUpperCase();

const barsOf = (chords: string) => chords.split('|').length;

const chordAt = (chords: Note[], bar: number) => chords.findLast((chord) => chord.at <= bar + 1e-9)?.tones ?? [0, 4, 7];

/** The chord's next note that lies at least a third below. */
function below(half: number, chord: number[]) {
  let found = half - 3;
  while (!chord.some((own) => (found - own) % 12 === 0)) found--;
  return found;
}

/** What a part of the band plays in one bar. */
function* follow(part: Part, pattern: string, start: number, bar: number, beats: number, chords: Note[]) {
  const place = beats / pattern.length;
  for (const [i, sign] of [...pattern].entries()) {
    if (sign === '.' || sign === '-') continue;
    const chord = chordAt(chords, bar + i / pattern.length);
    const held = /^-*/.exec(pattern.slice(i + 1))?.[0].length ?? 0;
    const at = (start + bar) * beats + i * place;
    const long = (1 + held) * place;
    const weight = at % 1 ? 0.85 : 1;
    const played = (tones: number[], gain: number) => ({ part, at, long, tones, gain });
    if (sign === 'X') yield played([0], 1.25);
    else if (sign === 'x') yield played([0], 0.9 * weight);
    else if (sign === '+') yield played(chord.map(fold), 0.6 * weight);
    else yield played([noteOf(chord, Number(sign))], weight);
  }
}

/** 1, 2 and 3 are the notes of the chord, 4, 5 and 6 the same an octave up. */
function noteOf(chord: readonly number[], number: number) {
  const [root = 0] = chord;
  const above = (chord[(number - 1) % 3] ?? 0) - root;
  return fold(root) + above + 12 * Math.floor((number - 1) / 3);
}

/** Into the octave around the home note, so that chords lie side by side. */
const fold = (half: number) => ((((half + 5) % 12) + 12) % 12) - 5;

function triad(tones: number[], scale: Scale) {
  if (tones.length > 1) return tones;
  const half = tones[0] ?? 0;
  const step = scales[scale].indexOf(((half % 12) + 12) % 12);
  return step < 0 ? [half, half + 4, half + 7] : [0, 2, 4].map((third) => tone(step + third, scale));
}

/** Pieces by path. */
export function music(table: Record<string, Song>): Clips {
  return Object.fromEntries(Object.entries(table).map(([path, song]) => [path, new Music(song)]));
}
