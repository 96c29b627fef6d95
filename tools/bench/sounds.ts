// Plays what a table hears to the game's own audio device, and measures it: for good ears, and for a phone's small speaker.

import { Sounds } from '#core/sound/Sounds';
import { AudioDevice, type SoundTables } from '#engine/audio';
import { type Loudness, loudness } from './loudness';
import { Loudspeaker } from './loudspeaker';

/** What is heard when, in seconds. */
type Score = readonly (readonly [at: number, sound: string])[];

/**
 * The end itself is left out: every 0.2 seconds until 10 gives 50 sounds, the last at 9.8.
 */
const every = (seconds: number, sound: string, until: number, from = 0): Score =>
  Array.from({ length: Math.ceil((until - from) / seconds) }, (_, i) => [from + i * seconds, sound]);

const SHOTS = every(0.2, Sounds.GUN_SHOT, 10);
/** A catch of one's own: the fish's last word, coins that fall, coins that land. */
const caught = (at: number, fish: string): Score => [
  [at, `sound/${fish}`],
  [at + 0.1, Sounds.DROP_GOLD],
  [at + 1.1, Sounds.COLLECT_GOLD],
];
/**
 * Not in order of time, which hear sees to. Catches overlap on purpose of the numbers: the one at
 * 0.7 lands its coins at 1.8, after the next fish has been caught at 1.5.
 */
const BUSY: Score = [
  ...SHOTS,
  ...caught(0.7, 'deadfish_18'),
  ...caught(1.5, 'deadfish_1'),
  ...caught(3.2, 'deadfish_5'),
  ...caught(3.9, 'deadfish_gold_2'),
  [4.3, Sounds.CoinLightMove],
  [4.9, Sounds.CoinLightMove_o],
  [5.7, Sounds.LOTTERY_FISH_EXPLODE],
  ...caught(6.1, 'deadfish_2'),
  ...caught(6.4, 'deadfish_3'),
  [7.4, Sounds.CoinLightMove_o],
  ...caught(8.3, 'deadfish_19'),
];

/** What a player should look up for, each with its seconds. */
const MOMENTS: Record<string, readonly [seconds: number, Score]> = {
  "a boss's arrival": [3, [[0, Sounds.BOSS_WARNING]]],
  'an explosion': [2, [[0, Sounds.LOTTERY_FISH_EXPLODE]]],
  "a boss's last word": [3, [[0, 'sound/deadfish_gold_9']]],
  'a great win': [4, [[0, Sounds.EXCELLENT_NUM_SCROLL]]],
  'a new level': [3, [[0, Sounds.LEVEL_UP]]],
  'the count before a bounty': [1.98, [[0, 'sound/pirate_count']]],
  'a bounty begins': [2, [[0, 'sound/pirate_off']]],
};

const ROOMS = [1, 2, 3, 4, 12, 13, 14, 15] as const;
/**
 * The rooms' entries are looked up by a name put together from the number, so room 12 needs a
 * GameBGM12 in Sounds.
 */
const MUSIC: Record<string, string> = {
  'the hall': Sounds.HALL_BG_MUSIC,
  ...Object.fromEntries(ROOMS.map((room) => [`room ${room}`, Sounds[`GameBGM${room}`]])),
  'a contest': Sounds.GAME_BG_MUSIC5,
  'any boss': Sounds.BOSS_BGM,
};

export interface Heard {
  readonly name: string;
  readonly all: Loudness;
  /**
   * Taken from the same recording as `all`, only measured the way a phone's speaker would give it.
   */
  readonly phone: Loudness;
  /** How many sounds have begun, and how many of them were just like the one before. */
  readonly begun: number;
  readonly twins: number;
  readonly sides: readonly Float32Array[];
}

/** Lets the device play, and gives what came out of the loudspeaker. */
async function hear(name: string, seconds: number, score: Score, music?: string): Promise<Heard> {
  const speaker = new Loudspeaker();
  const page = Object.assign(new EventTarget(), { hidden: false });
  // Starts at 1 for each hearing, so the device's random choices repeat from run to run and two
  // measurements can be compared.
  let seed = 1;
  let timers: { at: number; fn: () => void }[] = [];
  // Runs what is due, taking each timer off the list before its call. The due ones are picked out
  // first, so a timer set by one of these calls waits for the next pass, even if it is due at
  // once.
  const pass = (time: number) => {
    for (const timer of timers.filter(({ at }) => at <= time)) {
      timers = timers.filter((other) => other !== timer);
      timer.fn();
    }
  };
  const device = new AudioDevice({
    context: () => speaker as unknown as AudioContext,
    // The speaker counts seconds, the device is given milliseconds here; the delays in `after`
    // stay in seconds.
    now: () => speaker.currentTime * 1000,
    // The product stays far below 2 ** 53 and is therefore exact, and the seed never becomes 0, so
    // the result lies strictly between 0 and 1.
    chance: () => (seed = (seed * 16807) % 2147483647) / 2147483647,
    after: (later, fn) => {
      const timer = { at: speaker.currentTime + later, fn };
      timers.push(timer);
      return () => void (timers = timers.filter((other) => other !== timer));
    },
    page,
  });
  device.mount(import.meta.glob('/resources/sound/*.ts', { import: 'default' }) as SoundTables);
  let isReady = false;
  void device.prepare([...score.map(([, sound]) => sound), ...(music ? [music] : [])]).then(() => (isReady = true));
  while (!isReady) {
    await new Promise((done) => setTimeout(done));
    // The speaker's time stands still while the sounds load, so a timer would never fall due;
    // infinity lets all that are waiting run.
    pass(Number.POSITIVE_INFINITY);
  }
  // Browsers keep audio silent until the user has touched the page, so the touch is played before
  // any sound is asked for.
  page.dispatchEvent(new Event('pointerup'));
  if (music) device.playMusic(music);
  // A sorted copy, since the scores are shared constants.
  let left = [...score].sort(([a], [b]) => a - b);
  // Timers go first, then the sounds that have fallen due. Each is struck off once played; one set
  // for 0.7 begins at the first call whose time is 0.7 or later.
  const sides = speaker.listen(seconds, (time) => {
    pass(time);
    for (const [, sound] of left.filter(([at]) => at <= time)) device.playEffect(sound);
    left = left.filter(([at]) => at > time);
  });
  // A twin has the same buffer at the same speed as the sound started just before it. The first
  // has none before it and never counts.
  const twins = speaker.started.filter(({ buffer, playbackRate }, i, all) => {
    const before = all[i - 1];
    return before?.buffer === buffer && before?.playbackRate.value === playbackRate.value;
  }).length;
  return { name, all: loudness(sides), phone: loudness(sides, true), begun: speaker.started.length, twins, sides };
}

export async function measureSounds() {
  // The shots alone must stay first: the printed report takes table[0] as the measure for repeats
  // and for the great moments.
  const table = [
    await hear('shots alone', 10, SHOTS),
    await hear('ten busy seconds', 10, BUSY, Sounds.GameBGM1),
    await hear('ten busy seconds without music', 10, BUSY),
  ];
  const moments: Heard[] = [];
  for (const [name, [seconds, score]] of Object.entries(MOMENTS)) moments.push(await hear(name, seconds, score));
  const music: Heard[] = [];
  // With an empty score nothing but the music is heard, for two minutes.
  for (const [name, path] of Object.entries(MUSIC)) music.push(await hear(name, 120, [], path));
  return { table, moments, music };
}
