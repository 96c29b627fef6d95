// The music of the rooms, the contests and their results: heard for long, so friendly and never in the way.
import { music } from '#engine/audio/music';
import {
  bass,
  bell,
  brass,
  choir,
  clap,
  conga,
  flute,
  glass,
  hat,
  kalimba,
  kick,
  marimba,
  pad,
  piano,
  pizz,
  pluck,
  reed,
  shaker,
  sleigh,
  snare,
  steel,
  strings,
  synth,
  taiko,
  tom,
  triangle,
  whistle,
  wood,
} from '#engine/audio/voices';

/**
 * The letters of a form look up the entries of phrases, and a small letter such as the d in
 * ABDCABdC has its entry only under the capital, so a renamed or dropped phrase must be followed
 * through the form in both cases. Each phrase is a pair, chords first and tune second, with four
 * bars in both, and a bar may hold two chords, as in 2 5. A written-out bar takes eight tune steps
 * and sixteen pattern characters; only the piece with beats set to 3 has six of both. Keep these
 * lengths when changing a bar, since a missing rest or hold shifts whatever follows it.
 */
export default music({
  // Novice waters: a stroll in shallow, sunny water. One figure, up a third and up again, wanders through all its chords
  'sound/game_bgm_1': {
    loud: -32,
    tempo: 100,
    key: 'G major',
    swing: 0.2,
    form: 'ABDCABdC',
    phrases: {
      A: ['1 | 5 | 6 | 3', '3 - 1 3 5 - 3 . | 2 - 7_ 2 5 - . . | 1 - 6_ 1 3 - 1 . | 7_ - 3 - 5 - . .'],
      B: ['4 | 1 | 2 | 5', '6 - 4 6 1^ - 6 . | 5 - 3 5 1^ - . . | 4 - 2 4 6 5 4 . | 5 - 6 - 7 - . .'],
      C: ['4 | 1 | 2 5 | 1', '6 - 4 6 1^ - 6 . | 5 - 3 5 1^ - 5 . | 4 6 5 4 2 - 7_ . | 1 - - . 5 . 1^ .'],
      D: ['6 | 3 | 4 | 5', '1^ - - 7 6 - 3 - | 7 - - 5 3 - - . | 1^ - - 7 6 - 4 - | 5 - 6 - 2^ - - .'],
    },
    lead: [kalimba(), flute('', { gain: 0.6, pan: 0.2 }), marimba('', { second: true, gain: 0.8 })],
    band: [
      pluck('..+...+...+..+.. / 1...3...4...3... / +-------+------- / ..+..+....+..+..', { gain: 0.34, pan: -0.35 }),
      marimba('. / 1.3.5.3.2.3.5.3. / . / 4...5...6...5...', { gain: 0.2, pan: 0.35 }),
      glass('. / . / 4.......6....... / .', { gain: 0.14, up: -12, pan: 0.5 }),
      kalimba('. > ..........5.6.4.', { gain: 0.2, pan: -0.5, up: 12 }),
    ],
    beat: [
      bass('1---..1.3---..1. / 1-----3-1---..2. > 1---..1.3-2-1-..', { gain: 0.8 }),
      shaker('x.x.x.x.x.x.x.xx / ..x...x...x...xx > x.x.x.x.x.......', { gain: 0.45, pan: 0.3 }),
      kick('x.......x..x.... / x.....x...x..... > x.......x..x..x.', { gain: 0.5 }),
      conga('. / ......x.......x. > ......x.x..xx.xx', { gain: 0.3, pan: 0.35 }),
      triangle('............x... | ................', { gain: 0.4, pan: -0.5 }),
    ],
  },
  // Mermaid waters: harp and long breaths
  'sound/game_bgm_2': {
    tempo: 92,
    key: 'C major',
    form: 'ABaCBA',
    phrases: {
      A: ['1 | 3 | 4 | 1', '3 - 5 - 1^ - - 7 | 7 - 5 - 3 - - . | 6 - 1^ - 6 - 4 - | 5 - - 3 1 - - .'],
      B: ['6 | 3 | 4 | 5', '1^ - - 6 3 - 6 - | 7 - - 5 3 - - . | 1^ - 6 - 4 - 6 - | 5 - - 2 5 - - .'],
      C: ['4 | 5 | 6 | 4 5', '6 5 4 - 1^ - - - | 7 6 5 - 2^ - - - | 3^ 2^ 1^ - 6 - - - | 1^ - 6 - 7 - - .'],
    },
    lead: [
      flute('', { gain: 0.75 }),
      bell('', { up: -12, gain: 1.2, ring: 1.4 }),
      choir('', { gain: 0.4, second: true }),
    ],
    band: [
      pluck('1.2.3.4.5.4.3.2. / 1...3...5...4... / 4.5.6.5.4.3.2.3. > 1.2.3.4.5.6.5.4.', { gain: 0.42, pan: -0.3 }),
      pad('+--------------- / +-------+-------', { gain: 0.2 }),
      glass('..........4..... | ......5......... / . > ....4...5...6...', { gain: 0.26, pan: 0.5, up: -12 }),
    ],
    beat: [
      bass('1-------3------- / 1-----1-3---2---', { gain: 0.65 }),
      shaker('..x...x...x...x. / ......x.......xx > ..x...x...x.x.xx', { gain: 0.32, pan: 0.3 }),
      conga('. / x.......x..x.... > x..x....x.x.x.x.', { gain: 0.28, pan: 0.2 }),
    ],
    room: [0.36, 2],
  },
  // Dragon palace: plucked strings and bamboo over a steady walk
  'sound/game_bgm_3': {
    tempo: 108,
    key: 'G major',
    form: 'ABACbAC',
    phrases: {
      A: ['1 | 1 | 6 | 5', '1^ - 6 5 6 - 5 3 | 5 - 3 2 3 - . . | 6 - 5 3 5 6 1^ - | 2^ 1^ 6 - 5 - - .'],
      B: ['4 | 1 | 2 | 5', '6 1^ 6 . 2^ 1^ 6 . | 5 6 5 . 1^ 6 5 . | 2 3 5 . 6 5 3 . | 2 . 3 2 5_ - - .'],
      C: ['6 | 3 | 4 | 5', '3^ - - 2^ 1^ 6 - . | 2^ - - 1^ 6 5 - . | 1^ - - 6 5 3 - . | 5 6 1^ 2^ 5 - - .'],
    },
    lead: [pluck('', { ring: 1.2 }), flute('', { gain: 0.7 }), reed('', { gain: 0.45, second: true })],
    band: [
      pizz('....+.......+... / ..+...+...+...+.', { gain: 0.45, pan: -0.35 }),
      pluck('1...3.4...3.5.4. / . / 1.4.3.4.1.4.3.4. > 4...5...6.5.4.3.', { gain: 0.26, pan: 0.4, up: 12 }),
      strings('. / +---------------', { gain: 0.16, pan: 0.2 }),
    ],
    beat: [
      bass('1---....3---.... / 1-----1-3-----2-', { gain: 0.75 }),
      wood('x...x.x...x.x... / ..x...x...x...x. > x.x.x.x.x.xxx.x.', { gain: 0.28, pan: 0.35 }),
      taiko('x.......x.....x. / x............... > x.....x.x.x.XXXX', { gain: 0.42 }),
      triangle('x............... | ................', { gain: 0.5, pan: -0.4 }),
    ],
  },
  // Piranha waters: a cheeky beach dance with a bite
  'sound/game_bgm_4': {
    tempo: 118,
    key: 'A minor',
    form: 'ABACbAC',
    phrases: {
      A: ['1 | 4 | 7 | 3', '5 . 5 4 3 . 1 . | 4 . 4 3 1 . . . | 4 . 4 2 7_ . 2 . | 3 . 2 3 5 . . .'],
      B: ['6 | 7 | 1 | 1', '1^ . 6 . 3 . 6 . | 2^ . 7 . 4 . 7 . | 3^ 2^ 1^ 7 1^ . 5 . | 3 . 5 . 1^ - . .'],
      C: ['4 | 1 | 6 | 5+#7+2^', '1^ - 6 4 . 6 1^ . | 5 - 3 1 . 3 5 . | 6 - 3 1 . 3 6 . | 5 . #7 . 2^ - . .'],
    },
    lead: [steel(), reed('', { gain: 0.75 }), marimba('', { second: true, gain: 0.9 })],
    band: [
      piano('..+..+....+..+.. / +..+..+.+..+..+.', { gain: 0.32, pan: -0.3 }),
      pluck('. / 4...6...5...6... / 1.3.4.3.1.3.4.3.', { gain: 0.24, pan: 0.35 }),
      steel('. > ........4.5.6.5.', { gain: 0.2, pan: 0.5 }),
    ],
    beat: [
      bass('1..1..3.1..1..3. / 1.1...3.1.1...2. > 1..1..3.1.2.3.5.', { gain: 0.85 }),
      conga('x..x..x.x.x...xx / ..x..xx...x..xx. > x.xx.xx.x.xxXXXX', { gain: 0.45, pan: 0.35 }),
      shaker('xxxxxxxxxxxxxxxx / x.xxx.xxx.xxx.xx', { gain: 0.32, pan: -0.4 }),
      clap('....x.......x... > ....x.......x.xx', { gain: 0.36 }),
      kick('x.....x.x....... / x...x...x...x... > x.....x.x.x.x.x.', { gain: 0.6 }),
    ],
  },
  // Warhead room: toy soldiers on the march
  'sound/game_bgm_12': {
    tempo: 124,
    key: 'C major',
    form: 'ABACbACA',
    phrases: {
      A: ['1 | 5 | 1 | 5', '1 . 1 3 5 . 3 . | 2 . 2 4 5 . . . | 3 . 3 5 1^ . 5 . | 7 . 6 . 5 - . .'],
      B: ['4 | 1 | 2 | 5', '6 6 . 4 1^ . 6 . | 5 5 . 3 1^ . 5 . | 4 4 . 2 6 . 4 . | 5 4 3 2 5 - . .'],
      C: ['6 | 3 | 4 | 5', '1^ - . 3 6 . 1^ . | 7 - . 3 5 . 7 . | 6 - . 1 4 . 6 . | 5 - 6 - 7 - . .'],
    },
    lead: [marimba(), brass('', { gain: 0.42, up: -12, second: true }), whistle('', { up: -24, gain: 1 })],
    band: [
      pizz('..+...+...+...+. / 1.+.3.+.1.+.3.+.', { gain: 0.5, pan: -0.3 }),
      bell('4............... | ................ / . > ....4...5...6...', { gain: 0.2, pan: 0.5 }),
      brass('. / . / +---....+---....', { gain: 0.12, up: -12, pan: 0.2 }),
    ],
    beat: [
      bass('1...3...1...3... / 1.1.3...1.1.3... > 1...3...1.2.3.5.', { gain: 0.85 }),
      snare('x..xx.x.x..xx.xx / ....x.......x... > x..xx.xxx.xxXxXx', { gain: 0.24, pan: 0.2 }),
      kick('x.......x....... > x.......x...x.x.', { gain: 0.6 }),
    ],
  },
  // Energy room: a caravan under the sea
  'sound/game_bgm_13': {
    tempo: 106,
    key: 'E phrygian',
    form: 'ABACbAC',
    phrases: {
      A: ['1 | 1 | 2 | 1', '1 - 2 3 - 2 3 4 | 5 - 4 3 - 2 1 - | 2 - 4 6 - 5 4 - | 3 2 1 2 1 - - .'],
      B: ['4 | 4 | 1 | 2', '6 - 4 6 1^ 6 4 . | 6 - 4 6 1^ - - . | 5 - 3 5 1^ 5 3 . | 4 - 2 4 6 - - .'],
      C: ['1 | 2 | 7 | 2 1', '1^ - - 7 1^ 2^ 1^ . | 6 - - 5 6 1^ 6 . | 4 - - 3 4 7 4 . | 2 - 4 - 3 - 1 .'],
    },
    lead: [
      reed('', { gain: 1, up: -12 }),
      pluck('', { ring: 0.8, up: -12, second: true }),
      flute('', { gain: 0.7, up: -12 }),
    ],
    band: [
      pluck('1.3.4.3.1.3.4.3. / 1..1..3.4..3..1.', { gain: 0.3, pan: -0.35, up: -12 }),
      strings('+--------------- / . / +-------+-------', { gain: 0.16, up: -12 }),
      kalimba('. > ......6.5.4.3.2.', { gain: 0.24, pan: 0.4 }),
    ],
    beat: [
      bass('1-..1...3-..1... / 1-----1.3-..2...', { gain: 0.75 }),
      conga('x..xx...x.x.x... / ..x.x..xx.x.x..x > x..xx.x.x.xxXxXX', { gain: 0.5, pan: 0.3 }),
      sleigh('x...x...x...x...', { gain: 0.35, pan: -0.4 }),
      taiko('x.........x..... / x............... > x.........x.x.XX', { gain: 0.42 }),
    ],
  },
  // Glacier: skating under northern lights
  'sound/game_bgm_14': {
    tempo: 96,
    key: 'C major',
    beats: 3,
    form: 'ABACaBCA',
    phrases: {
      A: ['1 | 5 | 6 | 4', '5 - 3^ - 2^ 1^ | 7 - 5 - - . | 1^ - 6 - 7 1^ | 6 - 4 - - .'],
      B: ['2 | 5 | 3 | 6', '4 - 6 - 1^ 6 | 7 - 2^ - - . | 5 - 7 - 2^ 7 | 1^ - 6 - - .'],
      C: ['4 | 1 | 2 | 5', '6 1^ 6 4 - . | 5 1^ 5 3 - . | 4 6 4 2 - . | 5 - 7 - 2^ .'],
    },
    lead: [glass('', { up: -24, ring: 1.2 }), flute('', { gain: 0.6 }), bell('', { up: -12, second: true, gain: 0.8 })],
    band: [
      pizz('..+.+. / 1.3.4.', { gain: 0.34, pan: -0.3 }),
      pad('+----- / +--+--', { gain: 0.14 }),
      bell('4..... | ....6. | ...... | ..5... / . > 4.5.6.', { gain: 0.18, pan: -0.5 }),
    ],
    beat: [
      bass('1----- / 1---3- > 1-3-2-', { gain: 0.6 }),
      sleigh('x.x.x. / x..... > x.x.xx', { gain: 0.36, pan: 0.35 }),
      kick('x..... / x...x.', { gain: 0.35 }),
    ],
    room: [0.36, 2],
  },
  // Tribal war: a feast between the trees
  'sound/game_bgm_15': {
    tempo: 114,
    key: 'D dorian',
    swing: 0.1,
    form: 'ABACbAC',
    phrases: {
      A: ['1 | 4 | 1 | 7', '1 . 3 4 5 . 4 3 | 4 . 6 . 4 . . . | 5 . 4 3 1 . 3 1 | 7_ . 2 . 4 - . .'],
      B: ['3 | 4 | 1 | 1', '5 5 . 7 5 . 3 . | 6 6 . 1^ 6 . 4 . | 5 5 . 4 3 . 4 . | 3 . 1 . 1 - . .'],
      C: ['4 | 7 | 3 | 4', '1^ . 6 . 1^ 6 4 . | 7 . 4 . 7 4 2 . | 5 . 3 . 5 7 5 . | 6 . 4 . 6 - . .'],
    },
    lead: [flute('', { gain: 0.75 }), kalimba('', { second: true }), marimba()],
    band: [
      kalimba('..+...+...+.+... / 1.3.5.3.1.3.5.3.', { gain: 0.3, pan: -0.35 }),
      marimba('. / 4..5..6.4..5..6.', { gain: 0.18, pan: 0.4 }),
      choir('. > +-------+-------', { gain: 0.16, up: -12 }),
    ],
    beat: [
      bass('1..1..1.3..3..1. / 1.....1.3.....1. > 1..1..1.3.3.5.3.', { gain: 0.8 }),
      tom('X...x.x.x...x.xx / X.....x.....x... > X..x..x.x.xxXXXX', { gain: 0.4 }),
      conga('..x..xx...x..xx. / x.x..x.xx.x..x.x', { gain: 0.45, pan: 0.35 }),
      wood('x.x..x.x..x.x... / ..x...x...x...x.', { gain: 0.22, pan: -0.45 }),
      shaker('..x...x...x...x.', { gain: 0.4, pan: 0.2 }),
    ],
  },
  // Contest rooms: quick hands, eyes on the board
  'sound/bgm_5': {
    tempo: 134,
    key: 'G major',
    form: 'ABACbABCA',
    phrases: {
      A: ['6 | 4 | 1 | 5', '6 . 6 1^ . 6 1^ . | 6 . 4 6 . 1^ . . | 5 . 5 1^ . 5 3 . | 2 . 5 . 7 - . .'],
      B: ['4 | 5 | 6 | 6', '1^ 6 4 6 1^ . 6 . | 2^ 7 5 7 2^ . 7 . | 3^ . 2^ . 1^ . 6 . | 1^ - - . 3 . 6 .'],
      C: ['2 | 3 | 4 | 5', '4 - 6 - 1^ - 6 . | 5 - 7 - 2^ - 7 . | 6 - 1^ - 3^ - 1^ . | 2^ - 7 - 5 - . .'],
    },
    lead: [
      synth('', { gain: 0.5, up: -12 }),
      steel('', { second: true, gain: 0.8 }),
      brass('', { gain: 0.4, up: -12, second: true }),
    ],
    band: [
      synth('4.5.6.5.4.5.6.5. / 4.4.5.5.6.6.5.5. / .', { gain: 0.14, pan: 0.4 }),
      piano('+..+..+...+..+.. / ..+...+...+...+.', { gain: 0.3, pan: -0.3 }),
      strings('. / +---------------', { gain: 0.14, pan: 0.2 }),
    ],
    beat: [
      bass('1.1.1.1.1.1.3.1. / 1..1..1.1..1..3. > 1.1.1.1.2.2.3.3.', { gain: 0.8 }),
      kick('x...x...x...x... > x...x...x.x.x...', { gain: 0.75 }),
      clap('....x.......x... > ....x.......x.xx', { gain: 0.42 }),
      hat('..x...x...x...x. / ..x.xxx...x.xxx.', { gain: 0.5, pan: 0.25 }),
      snare('. > ........x.xxXxXx', { gain: 0.26 }),
    ],
  },
  // The contest's result: proud, with time to read the names
  'sound/bgm_contestEnd': {
    tempo: 90,
    key: 'C major',
    form: 'ABaC',
    phrases: {
      A: ['1 | 5 | 6 | 4', '5 - - 1^ 7 1^ 2^ - | 7 - - 5 2 - . . | 1^ - - 3^ 2^ 1^ 6 - | 6 - 5 - 4 - . .'],
      B: ['2 | 5 | 3 | 6', '4 - 6 - 1^ - 6 - | 5 - 7 - 2^ - . . | 3^ - 2^ - 7 - 5 - | 6 - - 7 1^ - . .'],
      C: ['4 | 5 | 1 | 1', '6 - 1^ - 4^ - 3^ - | 2^ - 7 - 5 - 7 - | 1^ - - - - 5 3 . | 1 - - - . . . .'],
    },
    lead: [brass('', { gain: 0.45, up: -12, second: true }), strings('', { gain: 0.5 })],
    band: [
      piano('1.3.4.5.4.3.4.3. / 1...4...3...4...', { gain: 0.42, pan: -0.25 }),
      strings('+---------------', { gain: 0.24, pan: 0.2 }),
      choir('. / +---------------', { gain: 0.16 }),
    ],
    beat: [
      bass('1-------1---3---', { gain: 0.65 }),
      snare('............x.xx | ................ > ........x.x.xxxx', { gain: 0.16 }),
      kick('x.......x.......', { gain: 0.4 }),
    ],
    room: [0.32, 1.9],
  },
});
