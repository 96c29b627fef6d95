// The music of bosses and great events: each guest brings a theme, and all of them push the table on.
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
  hum,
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
 * Hands a table of loops, keyed by path, to the music builder. A form orders the phrases by
 * letter; a lower-case one, like the first form's d, has no entry of its own, as the phrases are
 * keyed by capitals. Each phrase pairs chords with a melody, bar for bar between the strokes, so
 * both must keep the same number of bars. A melody bar has eight slots, or six where beats is 3.
 * Two chords may share a bar, as in the queen's 2 1. Minor keys spell 5+#7+2^ out because the
 * raised seventh lies outside the scale: in A minor, E, G sharp and B.
 */
export default music({
  // Any boss. Four blows on one note and a fall: it comes again over each chord, higher every time, until it is the sea's own
  'sound/C35': {
    tempo: 138,
    key: 'A minor',
    form: 'AABCdABACB',
    phrases: {
      A: ['1 | 6 | 7 | 5+#7+2^', '1 1 . 1 1 - 5 3 | 1 1 . 1 6 - . . | 2 2 . 2 2 - 7 4 | 2 - 1 - #7_ - . .'],
      B: ['4 | 1 | 4 | 5+#7+2^', '4 4 . 4 4 - 1^ 6 | 5 - 3 - 1 - . . | 4 4 . 4 6 - 1^ 6 | 5 - #7 - 2^ - . .'],
      C: ['6 | 7 | 1 | 1', '1^ - - 7 6 - 3 - | 2^ - - 1^ 7 - 4 - | 3^ - - - 2^ - 1^ - | 5 - 3 - 1 - . .'],
      D: ['1 | 6 | 4 | 5+#7+2^', '5 - - - - - 4 3 | 3 - - - - - . . | 4 - - - 3 - 2 - | #7_ - - - - - 5_ .'],
    },
    lead: [brass('', { gain: 0.6 }), strings('', { gain: 0.75, second: true }), brass('', { gain: 0.5, second: true })],
    band: [
      pizz('1.11.131.111.131 / 1.1.3.1.4.3.1.3. / 1...3...1...3...', { gain: 0.5, pan: -0.25 }),
      strings('+--------------- / +--+--+-+--+--+-', { gain: 0.2, pan: 0.3 }),
      choir('. / . / . / +---------------', { gain: 0.22 }),
      glass('. / . / 4.......6....... / . > 6.5.4.3.6.5.4.3.', { gain: 0.12, pan: 0.5, up: -12 }),
    ],
    beat: [
      bass('1.1.1.1.1.1.1.3. / 1...1..11...1.1. > 1.1.1.1.3.3.2.2.', { gain: 0.8 }),
      taiko('X..x..x.x..x..x. / X.....x.X.....x. > X..x..x.X.xxXXXX', { gain: 0.55 }),
      snare('....x.......x... / ....x..x.x..x... > ....x..xx.xxXxXx', { gain: 0.3 }),
      kick('x...x...x...x... / x.....x.x.......', { gain: 0.5 }),
      hat('x.x.x.x.x.x.x.x. / ..x...x...x...x.', { gain: 0.3, pan: 0.3 }),
    ],
  },
  // Dragon king: gongs and low horns
  'sound/Boss17_BGM': {
    tempo: 120,
    key: 'E minor',
    form: 'ABACbABCA',
    phrases: {
      A: ['1 | 1 | 4 | 7', '1^ - - 7 5 - 4 . | 5 - 4 3 1 - . . | 4 - - 3 4 - 6 . | 7 - 4 - 2 - . .'],
      B: ['3 | 7 | 4 | 1', '5 - 7 - 3^ - 7 . | 4 - 7 - 2^ - . . | 1^ - 6 - 4 - 1 . | 3 4 5 7 1^ - . .'],
      C: ['6 | 7 | 1 | 1', '3^ . 1^ . 6 . 1^ . | 4^ . 2^ . 7 . 2^ . | 5^ - 3^ - 1^ - 3^ . | 1^ - - - 5 - . .'],
    },
    lead: [
      brass('', { gain: 0.6, up: -12 }),
      pluck('', { up: -12, ring: 1.2 }),
      reed('', { up: -12, gain: 1.1, second: true }),
    ],
    band: [
      choir('+--------------- / +-------+-------', { gain: 0.24 }),
      pluck('1.4.3.4.1.4.3.4. / 1...3...1...3...', { gain: 0.3, pan: 0.35 }),
      bell('1............... | ................', { gain: 0.35, up: -24, ring: 3, pan: 0.2 }),
    ],
    beat: [
      bass('1--.1--.1--.3--. > 1--.1--.2.2.3.3.', { gain: 0.85 }),
      taiko('X.....x.X...x.x. > X..x..x.X.x.XXXX', { gain: 0.7 }),
      wood('..x...x...x.x.x.', { gain: 0.3, pan: -0.4 }),
    ],
    room: [0.36, 1.9],
  },
  // Mermaid: a waltz for one voice
  'sound/bgm_mermaid': {
    tempo: 104,
    beats: 3,
    key: 'G major',
    form: 'ABACDBcA',
    phrases: {
      A: ['1 | 3 | 4 | 5', '3 - 5 - 1^ - | 7 - - - 5 - | 6 - 1^ - 6 - | 5 - - - - .'],
      B: ['6 | 3 | 2 | 5', '1^ - - 7 6 - | 7 - 5 - 3 - | 4 - 6 - 1^ - | 7 - - - - .'],
      C: ['4 | 5 | 6 | 6', '1^ - 4^ - 1^ - | 2^ - - - 7 - | 3^ - 1^ - 6 - | 1^ - - - - .'],
      D: ['2 | 3 | 4 | 5', '6 - 4 - 2 - | 7 - 5 - 3 - | 1^ - 6 - 4 - | 2^ - - - - .'],
    },
    lead: [choir('', { gain: 0.85 }), flute('', { gain: 0.8 }), choir('', { gain: 0.8, second: true })],
    band: [
      pluck('1.3.4.5.4.3. / 1...4...4...', { gain: 0.42, pan: -0.3 }),
      pad('+----- / +--+--', { gain: 0.3, pan: 0.2 }),
      glass('....5. | ......', { gain: 0.28, up: -12, pan: 0.5 }),
    ],
    beat: [
      bass('1----- / 1---3- > 1-3-2-', { gain: 0.6 }),
      shaker('. / ..x.x.', { gain: 0.3, pan: 0.3 }),
      triangle('x..... | ......', { gain: 0.4, pan: -0.5 }),
    ],
    room: [0.45, 2.4],
  },
  // Treasure furnace: tiptoe, then a rush of gold
  'sound/bgm_furnace': {
    tempo: 126,
    key: 'G major',
    swing: 0.2,
    form: 'ABACbABCA',
    phrases: {
      A: ['1 | 1 | 4 | 5', '1 . 3 . 5 . 6 5 | b7 . 5 . 3 . . . | 4 . 6 . 1^ . 6 4 | 5 . 7 . 2^ . . .'],
      B: ['6 | 2 | 5 | 1', '1^ . 6 3 . 6 1^ . | 6 . 4 2 . 4 6 . | 7 . 5 2 . 5 7 . | 1^ . 5 3 1 - . .'],
      C: ['4 | b7 | 1 | 5', '1^ 1^ . 6 4 . 6 . | b7 b7 . 4 2 . 4 . | 1^ 1^ . 5 3 . 5 . | 2^ - 7 - 5 - . .'],
    },
    lead: [marimba(), pizz('', { gain: 0.9 }), steel('', { gain: 0.8 })],
    band: [
      piano('....+..+....+.+. / +..+..+...+..+..', { gain: 0.34, pan: -0.3 }),
      bell('..4...6...5...6. / .', { gain: 0.16, pan: 0.4 }),
      strings('. / . / . / . / +-------+-------', { gain: 0.18 }),
    ],
    beat: [
      bass('1..1.1.31..1.3.1 > 1..1.1.32.2.3.3.', { gain: 0.85 }),
      kick('x...x...x...x... > x...x...x.x.x.x.', { gain: 0.65 }),
      clap('....x.......x..x', { gain: 0.4 }),
      shaker('..x...x...x...x.', { gain: 0.5, pan: 0.3 }),
    ],
  },
  // Unicorn: a gallop over the waves
  'sound/bgm_unicorn': {
    tempo: 144,
    key: 'C major',
    form: 'ABACBbCA',
    phrases: {
      A: ['1 | 5 | 4 | 1', '5 . 5 5 1^ . 3^ . | 2^ . 7 . 5 - . . | 4 . 4 4 6 . 1^ . | 3^ . 1^ . 5 - . .'],
      B: ['6 | 3 | 4 | 5', '1^ - 6 1^ 3^ - 1^ . | 7 - 5 7 2^ - . . | 1^ - 6 1^ 4^ - 1^ . | 2^ - 5 7 2^ - . .'],
      C: ['2 | 6 | 4 | 5', '6 4 6 . 1^ . 6 . | 1^ 6 1^ . 3^ . 1^ . | 4^ . 1^ . 6 . 4 . | 5 6 7 1^ 2^ - . .'],
    },
    lead: [
      flute('', { gain: 0.85 }),
      brass('', { gain: 0.5, up: -12 }),
      whistle('', { up: -24, gain: 0.9, second: true }),
    ],
    band: [
      strings('+-------+------- / +..+..+...+..+..', { gain: 0.22, pan: 0.3 }),
      pluck('4.6.5.6.4.6.5.6. / 4...5...4...5...', { gain: 0.26, pan: 0.4 }),
    ],
    beat: [
      wood('x.xxx.xxx.xxx.xx', { gain: 0.32, pan: -0.3 }),
      bass('1..11..13..33..1 > 1..11..12.2.3.3.', { gain: 0.8 }),
      kick('x.......x....... > x...x...x.x.x.x.', { gain: 0.6 }),
      snare('....x..x....x.xx > x..xx.x.xxxxXxXx', { gain: 0.26 }),
    ],
  },
  // Piranha: teeth, and not much melody
  'sound/piranha_bg': {
    tempo: 152,
    key: 'E phrygian',
    form: 'AABAbCAB',
    phrases: {
      A: ['1 | 1 | 2 | 1', '1 . 1 2 1 . 5_ . | 1 . 1 2 3 . . . | 4 . 2 . 6 . 4 . | 3 2 1 . 1 . . .'],
      B: ['4 | 4 | 1 | 2', '6 . 4 . 1^ . 6 . | 4 6 4 . 1 . . . | 5 . 3 . 1^ . 5 . | 6 4 2 . 2^ . . .'],
      C: ['1 | 2 | 1 | 2', '1^ . 5 . 3 . 5 . | 2^ . 6 . 4 . 6 . | 1^ . 5 . 3 . 1 . | 2 4 6 2^ - . . .'],
    },
    lead: [synth('', { gain: 0.6, up: -12 }), steel(), synth('', { gain: 0.6, up: -12, second: true })],
    band: [
      synth('1.11.11.1.11.1.1 / 1.......1.......', { gain: 0.42, up: -12, pan: -0.15 }),
      choir('. / . / . / . / +---------------', { gain: 0.22 }),
    ],
    beat: [
      bass('1...1...1...1.1. > 1...1...2.2.3.3.', { gain: 0.8 }),
      tom('x..x..x...x.x.xx > X..x..x.x.xxXXXX', { gain: 0.42 }),
      kick('x...x...x...x... > x...x...x.x.x.x.', { gain: 0.75 }),
      snare('....x.......x... > x..xx.x.xxxxXxXx', { gain: 0.36 }),
      hat('xxxxxxxxxxxxxxxx', { gain: 0.22, pan: 0.3 }),
    ],
  },
  // Sea god: a choir as wide as the horizon
  'sound/bgm_worldBoss': {
    tempo: 112,
    key: 'A minor',
    form: 'ABACaBC',
    phrases: {
      A: ['1 | 6 | 3 | 7', '1^ - - - 5 - - - | 6 - - - 3 - - - | 5 - - - 7 - - - | 4^ - 2^ - 7 - - .'],
      B: ['4 | 1 | 6 | 7', '1^ - 6 - 4 - 6 - | 3^ - - - 1^ - - . | 1^ - 6 - 3 - 6 - | 2^ - - - 7 - - .'],
      C: ['6 | 7 | 1 | 5+#7+2^', '3^ - 3^ - 1^ - 6 - | 4^ - 4^ - 2^ - 7 - | 5^ - 3^ - 1^ - - - | 2^ - #7 - 5 - - .'],
    },
    lead: [brass('', { gain: 0.6, up: -12 }), choir('', { gain: 0.9 }), strings('', { gain: 0.7, second: true })],
    band: [
      strings('1.3.4.3.1.3.4.3. / 1...4...1...4...', { gain: 0.3, pan: -0.25 }),
      choir('+--------------- / +-------+-------', { gain: 0.26, pan: 0.2 }),
    ],
    beat: [
      bass('1-------1---1--- > 1-------2.2.3.3.', { gain: 0.8 }),
      taiko('X.......x...x.x. | X.......x..xx.xx', { gain: 0.7 }),
      triangle('x............... | ................', { gain: 0.4, pan: 0.5 }),
    ],
    room: [0.42, 2.2],
  },
  // Pirate ship: a jig on a rolling deck
  'sound/bgm_worldBoss2': {
    tempo: 168,
    beats: 3,
    key: 'A dorian',
    form: 'ABABCBDbDB',
    phrases: {
      A: ['1 | 1 | 7 | 1', '1 - 1 2 3 - | 5 - 5 4 3 - | 4 - 2 - 7_ - | 1 - - - 5_ -'],
      B: ['3 | 7 | 4 | 1', '5 - 3 - 5 - | 4 - 2 - 4 - | 6 - 4 - 6 - | 5 3 1 - - .'],
      C: ['1 | 4 | 7 | 3', '1^ - 5 - 3 - | 1^ - 6 - 4 - | 7 - 4 - 2 - | 5 - 7 - 3^ -'],
      D: ['4 | 1 | 7 | 7', '6 - 6 7 1^ - | 5 - 5 3 1 - | 2 - 4 - 7 - | 2^ - 7 - 4 -'],
    },
    lead: [reed('', { gain: 0.8 }), whistle('', { up: -12, gain: 0.75 }), reed('', { gain: 0.7, second: true })],
    band: [reed('..+.+. / +..+..', { gain: 0.4, pan: -0.35 }), pluck('..+.+. / +..+..', { gain: 0.3, pan: 0.3 })],
    beat: [
      bass('1..... | 3.....', { gain: 0.85 }),
      tom('X...x. | x.x.x. > X.xxXX', { gain: 0.42 }),
      clap('....x. | ....x.', { gain: 0.3 }),
    ],
  },
  // Snowman: a parade with bells on
  'sound/Snowman807_BGM': {
    tempo: 128,
    key: 'C major',
    swing: 0.16,
    form: 'ABACbABC',
    phrases: {
      A: ['1 | 4 | 5 | 1', '3 3 . 5 1^ . 5 . | 6 6 . 4 1^ - . . | 7 7 . 5 2^ . 7 . | 1^ . 5 . 3 - . .'],
      B: ['4 | 1 | 2 | 5', '1^ 6 4 6 1^ . 6 . | 5 3 1 3 5 - . . | 4 2 4 6 1^ . 6 . | 7 5 7 2^ 5 - . .'],
      C: ['6 | 3 | 4 | 5', '3^ . 1^ . 6 . 3 . | 2^ . 7 . 5 . 3 . | 1^ . 6 . 4 . 1 . | 2 4 5 7 2^ - . .'],
    },
    lead: [bell('', { up: -12 }), brass('', { gain: 0.45, up: -12 }), glass('', { up: -24, second: true })],
    band: [
      pizz('..+...+...+...+. / +..+..+...+..+..', { gain: 0.5, pan: -0.3 }),
      glass('. > 4.5.6.5.4.5.6...', { gain: 0.14, up: -12, pan: 0.4 }),
      strings('. / . / . / . / +---------------', { gain: 0.2 }),
    ],
    beat: [
      sleigh('x.x.x.x.x.x.x.x.', { gain: 0.6, pan: 0.3 }),
      bass('1...3...1...3... > 1...3...2.2.3.3.', { gain: 0.85 }),
      kick('x.......x....... > x...x...x.x.x.x.', { gain: 0.7 }),
      snare('....x..x....x.x. > x..xx.x.xxxxXxXx', { gain: 0.26 }),
    ],
  },
  // Orangutan: swinging from tree to tree
  'sound/ForestMonkey808_BGM': {
    tempo: 122,
    key: 'G major',
    swing: 0.24,
    form: 'ABACaBCA',
    phrases: {
      A: ['1 | 1 | 4 | 1', '5 . 3 1 . 3 5 . | 6 . 5 3 . . . . | 6 . 4 1 . 4 6 . | 5 . 3 5 1^ - . .'],
      B: ['5 | 4 | 1 | 5', '7 . 2^ . 7 5 2 . | 6 . 1^ . 6 4 1 . | 5 . 1^ . 5 3 1 . | 2 . 4 . 5 - . .'],
      C: ['b7 | 4 | b7 | 5', 'b7 b7 . 4 2^ . b7 . | 1^ 1^ . 6 4 . . . | b7 b7 . 4 2^ . b7 . | 7 . 2^ . 5 - . .'],
    },
    lead: [marimba('', { gain: 1 }), reed('', { gain: 1.3, up: -12 }), flute('', { gain: 0.85 })],
    band: [
      kalimba('..+...+...+...+. / +..+..+...+..+..', { gain: 0.3, pan: -0.3 }),
      marimba('. / 1.3.4.3.1.3.4.3.', { gain: 0.18, pan: 0.4 }),
      pad('. / . / . / . / +---------------', { gain: 0.18 }),
    ],
    beat: [
      conga('x..xx.x.x.xx..x. > x..xx.xxx.xxXXXX', { gain: 0.45, pan: 0.3 }),
      tom('X.....x...x..... > X..x..x.x.xxXXXX', { gain: 0.55 }),
      wood('..x..x...x..x.x.', { gain: 0.32, pan: -0.4 }),
      bass('1..3..1.1..3..5. > 1..3..1.2.2.3.3.', { gain: 0.8 }),
    ],
  },
  // Tribal chief: the big drums
  'sound/Boss809_BGM': {
    tempo: 116,
    key: 'D dorian',
    form: 'ABACbABC',
    phrases: {
      A: ['1 | 1 | 7 | 1', '1 - . 5_ 1 . 3 . | 4 - 3 - 1 - . . | 2 - . 7_ 2 . 4 . | 3 - 4 - 5 - . .'],
      B: ['4 | 1 | 4 | 7', '6 - 4 . 6 . 1^ . | 5 - 3 . 1 - . . | 6 - 4 . 1^ . 6 . | 7 - 4 . 2 - . .'],
      C: ['3 | 4 | 1 | 1', '7 - 5 - 3 - 5 . | 1^ - 6 - 4 - 6 . | 5 - 3^ - 1^ - . . | 5 - 4 3 1 - . .'],
    },
    lead: [choir('', { gain: 1, up: -12 }), flute('', { gain: 0.9 }), brass('', { gain: 0.6, up: -12 })],
    band: [
      hum('1-------1------- / 1-------3-------', { gain: 0.16, up: -12 }),
      pluck('. / ..+...+...+.+...', { gain: 0.34, pan: -0.35 }),
      choir('. / . / . / . / +---------------', { gain: 0.3 }),
    ],
    beat: [
      taiko('X..x..X.x..x.xx. > X..x..x.X.x.XXXX', { gain: 0.75, pan: -0.1 }),
      tom('..x..x....x.x.xx > X..x..x.x.xxXXXX', { gain: 0.5, pan: 0.25 }),
      wood('x...x...x...x...', { gain: 0.3, pan: -0.4 }),
      bass('1..1....1..1..3. > 1..1....2.2.3.3.', { gain: 0.8 }),
    ],
  },
  // The chief's guard: the same feast, faster feet
  'sound/ForestLeader809_BGM': {
    tempo: 132,
    key: 'A dorian',
    form: 'ABACbAC',
    phrases: {
      A: ['1 | 4 | 1 | 4', '5 . 5 4 3 . 1 . | 6 . 6 5 4 . . . | 5 . 7 5 3 . 1 . | 4 . 6 . 1^ - . .'],
      B: ['7 | 3 | 4 | 1', '4 . 7 . 4 2 7_ . | 5 . 7 . 5 3 . . | 6 . 1^ . 6 4 . . | 5 3 1 3 5 - . .'],
      C: ['3 | 7 | 4 | 4', '3^ . 7 . 5 . 7 . | 2^ . 7 . 4 . 7 . | 1^ . 6 . 4 . 6 . | 4 . 6 . 1^ . . .'],
    },
    lead: [kalimba(), steel('', { gain: 0.8 }), marimba('', { second: true })],
    band: [
      pluck('....+.......+... / +..+..+...+..+..', { gain: 0.36, pan: -0.35 }),
      flute('. / . / . / . / +---------------', { gain: 0.2 }),
    ],
    beat: [
      tom('X.x.x..xx.x.x.x. > X..x..x.x.xxXXXX', { gain: 0.55 }),
      conga('x.xx.xx.x.xx.xxx > x..xx.xxx.xxXXXX', { gain: 0.5, pan: 0.35 }),
      shaker('x.x.x.x.x.x.x.x.', { gain: 0.5, pan: -0.3 }),
      bass('1.1..1..3.3..3.. > 1.1..1..2.2.3.3.', { gain: 0.8 }),
    ],
  },
  // Thunder bear: ice that is about to crack
  'sound/ice/LightingBear806_BGM': {
    tempo: 136,
    key: 'E minor',
    form: 'ABACbABC',
    phrases: {
      A: ['1 | 6 | 4 | 7', '5 - . 3 1 . 3 . | 6 - . 3 1 . 3 . | 6 - . 4 1 . 4 . | 7 - . 4 2 . 4 .'],
      B: ['1 | 3 | 7 | 4', '1^ - 5 . 3^ - 1^ . | 7 - 5 . 3 - . . | 2^ - 7 . 4^ - 2^ . | 1^ - 6 . 4 - . .'],
      C: ['6 | 7 | 5+#7+2^ | 1', '3^ 1^ 6 1^ 3^ - . . | 4^ 2^ 7 2^ 4^ - . . | 5 #7 2^ #7 5 - . . | 1^ - 5 - 1 - . .'],
    },
    lead: [brass('', { gain: 0.55, up: -12 }), glass('', { up: -24 }), strings('', { gain: 0.7, second: true })],
    band: [
      glass('4.5.6.5.4.5.6.5. / 4...6...4...6...', { gain: 0.26, up: -12, pan: 0.35 }),
      strings('1.1.1.1.1.1.1.1. / 1...1...1...1...', {
        gain: 0.36,
        up: -12,
        pan: -0.25,
        tone: { attack: 0.02 },
        ring: 0.4,
      }),
    ],
    beat: [
      bass('1...1..11...1..1 > 1...1..12.2.3.3.', { gain: 0.85 }),
      kick('x.....x.x....... > x...x...x.x.x.x.', { gain: 0.75 }),
      snare('....x.......x..x > x..xx.x.xxxxXxXx', { gain: 0.36 }),
      sleigh('x...x...x...x...', { gain: 0.4, pan: -0.4 }),
    ],
  },
  // Queen of the sands: she takes her time
  'sound/egypt/queenBgm': {
    tempo: 98,
    key: 'E phrygian',
    form: 'ABACbA',
    phrases: {
      A: ['1 | 2 1 | 2 | 1', '5 - - 4 3 4 5 - | 4 3 2 - 1 - . . | 4 - - 6 5 4 2 - | 3 4 3 2 1 - . .'],
      B: ['4 | 4 | 1 | 2', '1^ - 7 - 6 - 4 - | 6 5 4 - 1 - . . | 5 - 7 - 5 3 1 - | 2 - 4 - 6 - . .'],
      C: ['1 | 7 | 2 | 1', '1^ - 2^ 1^ 7 - 5 - | 7 - 4 - 2 - . . | 6 - 1^ 7 6 4 2 - | 1 2 3 4 5 - . .'],
    },
    lead: [
      reed('', { up: -12, gain: 1.2 }),
      choir('', { up: -12, gain: 0.9 }),
      flute('', { up: -12, gain: 0.9, second: true }),
    ],
    band: [
      strings('+--------------- / +-------+-------', { gain: 0.22, pan: -0.2 }),
      pluck('1...4.3...4.3.1. / 1...4.......3...', { gain: 0.36, pan: 0.35 }),
    ],
    beat: [
      bass('1-----1.3---1... > 1-----1.2.2.3.3.', { gain: 0.75 }),
      taiko('X.....x.....x... > X..x..x.X.x.XXXX', { gain: 0.6 }),
      sleigh('..x...x...x...x.', { gain: 0.45, pan: -0.4 }),
    ],
    room: [0.4, 2.1],
  },
  // The wheel of the sands: a bazaar at full speed
  'sound/egypt/turntable_bg': {
    tempo: 132,
    key: 'B phrygian',
    form: 'ABAC',
    phrases: {
      A: ['1 | 2 | 1 | 2', '1 2 3 . 5 . 3 . | 4 2 4 . 6 - . . | 5 3 5 . 1^ . 5 . | 6 4 2 4 6 - . .'],
      B: ['4 | 1 | 4 | 2', '1^ 6 4 6 1^ . 6 . | 5 3 1 3 5 - . . | 6 4 1 4 6 . 4 . | 2 4 6 4 2^ - . .'],
      C: ['1 | 4 | 2 | 1', '1^ . 1^ 7 1^ . 5 . | 6 . 6 5 6 . 4 . | 4 . 2 . 6 . 4 . | 3 2 1 . 1^ - . .'],
    },
    lead: [pizz(), reed('', { gain: 0.7 }), pizz('', { second: true })],
    band: [pluck('..+...+...+...+. / +..+..+...+..+..', { gain: 0.36, pan: -0.35 })],
    beat: [
      conga('x..xx.x.x..xx.xx > x..xx.xxx.xxXXXX', { gain: 0.45, pan: 0.3 }),
      bass('1..1..3.1..1..3. > 1..1..3.2.2.3.3.', { gain: 0.85 }),
      sleigh('x.x.x.x.x.x.x.x.', { gain: 0.4, pan: -0.3 }),
      clap('....x.......x...', { gain: 0.4 }),
    ],
  },
  // The war boss: engines and horns
  'sound/bulletMatch/boss_BGM': {
    tempo: 142,
    key: 'E minor',
    form: 'ABACbABC',
    phrases: {
      A: ['1 | 3 | 7 | 4', '1 1 . 1 3 . 5 . | 5 5 . 3 7 - . . | 4 4 . 2 7 . 4 . | 6 . 4 . 1^ - . .'],
      B: ['6 | 7 | 1 | 1', '3^ - - 1^ 6 - . . | 4^ - - 2^ 7 - . . | 5^ - - 3^ 1^ - . . | 5 - 3 - 1 - . .'],
      C: ['4 | 6 | 7 | 5+#7+2^', '4 6 1^ . 6 . 4 . | 3 6 1^ . 6 . 3 . | 4 7 2^ . 7 . 4 . | 5 #7 2^ . 5^ - . .'],
    },
    lead: [
      brass('', { gain: 0.65, up: -12 }),
      synth('', { gain: 0.6, up: -12 }),
      brass('', { gain: 0.6, up: -12, second: true }),
    ],
    band: [
      synth('1.1.4.1.1.4.1.3. / 1...4...1...1...', { gain: 0.36, up: -12, pan: 0.2 }),
      strings('. / +---------------', { gain: 0.2, pan: -0.2 }),
      choir('. / . / . / . / +---------------', { gain: 0.3 }),
    ],
    beat: [
      bass('1.1.1.1.1.1.1.1. > 1.1.1.1.2.2.3.3.', { gain: 0.8 }),
      kick('x...x...x...x... > x...x...x.x.x.x.', { gain: 0.8 }),
      snare('....x.......x.xx > x..xx.x.xxxxXxXx', { gain: 0.4 }),
      taiko('x.......x..x..x. > X..x..x.X.x.XXXX', { gain: 0.45 }),
      hat('..x...x...x...x.', { gain: 0.45, pan: 0.3 }),
    ],
  },
  // A great win being counted: short, bright, unstoppable
  'sound/bigwin_music_loop': {
    loud: -26,
    tempo: 140,
    key: 'C major',
    form: 'AB',
    phrases: {
      A: ['1 | 4 | 5 | 1', '1^ . 5 . 1^ . 3^ . | 4^ . 1^ . 6 - . . | 2^ . 7 . 2^ . 5^ . | 3^ . 2^ . 1^ - . .'],
      B: ['6 | 4 | 2 | 5', '3^ . 1^ . 6 . 1^ . | 4^ . 1^ . 6 . 1^ . | 6 . 1^ . 4^ . 1^ . | 2^ . 5 . 7 . 2^ .'],
    },
    lead: [brass('', { gain: 0.6, up: -12 })],
    band: [bell('4.5.6.5.4.5.6.5.', { gain: 0.24, pan: 0.35 }), piano('+..+..+.+..+..+.', { gain: 0.34, pan: -0.3 })],
    beat: [
      bass('1.1.3.1.1.1.3.1. > 1.1.3.1.2.2.3.3.', { gain: 0.8 }),
      kick('x...x...x...x... > x...x...x.x.x.x.', { gain: 0.75 }),
      clap('....x.......x...', { gain: 0.5 }),
      hat('..x...x...x...x.', { gain: 0.5, pan: 0.3 }),
    ],
  },
});
