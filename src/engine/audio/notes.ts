// The notation of all sounds and tunes: numbers are steps of the scale, 1 being the home note.
//
//   1 3 5      three notes, one after another          1+3+5   a chord
//   5^ 5_      an octave up, an octave down            #4 b3   half a tone up, half a tone down
//   5 - -      held for three places                   .       silence
//   1 3 | 5    a bar line; in tunes, what stands in a bar shares it evenly

/** A note or chord: when it starts, how long it lasts, and its half tones above the home note. */
export interface Note {
  at: number;
  long: number;
  tones: number[];
}

export const scales = {
  major: [0, 2, 4, 5, 7, 9, 11],
  minor: [0, 2, 3, 5, 7, 8, 10],
  dorian: [0, 2, 3, 5, 7, 9, 10],
  phrygian: [0, 1, 3, 5, 7, 8, 10],
};
export type Scale = keyof typeof scales;

/** Half tones above the home note for one step of the scale, counted from 0 and going on through the octaves. */
export function tone(step: number, scale: Scale) {
  const octave = Math.floor(step / 7);
  return (scales[scale][step - octave * 7] ?? 0) + octave * 12;
}

/** What stands before a number. */
const HALF_TONES = { '#': 1, b: -1, '': 0 };
type Sign = keyof typeof HALF_TONES;

function tones(word: string, scale: Scale) {
  return word.split('+').map((name) => {
    const [, sign = '', digit = '', octaves = ''] = /^([#b]?)([1-7])([\^_]*)$/.exec(name) ?? [];
    if (!digit) throw new Error(`"${name}" is no note`);
    const shift = [...octaves].reduce((sum, mark) => sum + (mark === '^' ? 12 : -12), 0);
    return tone(Number(digit) - 1, scale) + shift + HALF_TONES[sign as Sign];
  });
}

/** The notes of a line, one place each; or, with bar lines in force, counted in bars. */
export function read(line: string, scale: Scale = 'major', bars = false): Note[] {
  const notes: Note[] = [];
  let at = 0;
  for (const bar of bars ? line.split('|') : [line]) {
    const words = bar.trim().split(/\s+/);
    const long = bars ? 1 / words.length : 1;
    for (const word of words) {
      const last = notes.at(-1);
      if (word === '-' && last) last.long += long;
      else if (word !== '.' && word !== '-') notes.push({ at, long, tones: tones(word, scale) });
      at += long;
    }
  }
  return notes;
}
