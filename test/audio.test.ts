// The sounds themselves, and the player that plays them: with a clock that the test controls, and a loudspeaker that only
// writes down what it is told.
import { beforeEach, expect, test, vi } from 'vitest';
import { soundsAhead } from '#core/sound/FishSound';
import { AudioDevice } from '#engine/audio';
import type { Clip, Clips } from '#engine/audio/clip';
import { type Made, Maker } from '#engine/audio/maker';

const files = import.meta.glob('/resources/sound/*.ts', { import: 'default', eager: true }) as Record<string, Clips>;
const sounds: Clips = Object.assign({}, ...Object.values(files));

/** The names that code, tables and animations use, by folder. */
const named: Record<string, string> = {
  '': `
    6 B01 B02 B06 Boss17_BGM Boss809_BGM C14 C28 C34 C35 Captain_awards CoinLightMove CoinLightMove_o
    Electricity_KeepPower Electricity_boom Electricity_shoot Electricity_charge FishDying12 ForestLeader809_BGM
    ForestMonkey808_BGM FreeBullet_Shot FreeBullet_equip FreeBullet_shot_over Snowman807_BGM Snowman807_die
    achieveGoal battery_upgrade furnace_appear furnace_hit_0 furnace_hit_1 furnace_dead furnace_leaves furnace_fish_appear furnace_fish_drop_prop
    bgm_5 bgm_furnace bgm_contestEnd bgm_unicorn bgm_lobby bgm_mermaid bgm_worldBoss bgm_worldBoss2 deadfish_gold_9 bigwin_01
    bigwin_effect_loop bigwin_music_loop bigwin_new boss_superwin boxDrop build_fail cheer collectGold
    congratulations unicorn_rolls unicorn_dies unicorn_taunts croom1 croom2 croom3 croom4 normal_track deadfish_1 deadfish_100
    deadfish_12 deadfish_13 deadfish_18 deadfish_19 deadfish_2 deadfish_3 deadfish_300 deadfish_5 deadfish_6
    deadfish_8 diamondChange drop_gold e25_s1 e25_s2 worldBoss_1 worldBoss_2 worldBoss_calls worldBoss_won deadfish_gold_10 worldBoss_appears
    worldBoss_dies worldBoss_speaks game_bgm_1 game_bgm_12 game_bgm_13 game_bgm_14 game_bgm_15 game_bgm_2 game_bgm_3
    game_bgm_4 godlamp_begin godlamp_end gunShot gunShot_vip ice levelup levelup_awards draw_blinks draw_diamond draw_gold
    draw_phoneCard draw_box dragonKing_01 dragonKing_02 dragonKing_03 dragonKing_04 dragonKing_05 dragonKing_06 dragonKing_07 dragonKing_roll ma_bd magic_emoji_sound01
    magic_emoji_sound02 magic_emoji_sound03 magic_emoji_sound04 magic_emoji_sound05 magic_emoji_sound06
    magic_emoji_sound07 magic_emoji_sound08 mermaid_appears mermaid_hit_0 mermaid_hit_1 mermaid_award_comes mermaid_chat_0 mermaid_chat_1
    mermaid_chat_2 mermaid_chat_leaves mermaid_leaves mermaid_rolls mermaid_award_shown normal_boom num_scroll piranha_bg piranha_bite_gold
    piranha_boss_speak piranha_call pirate_go pirate_start pirate_suc popView powerup prop_fly unlock_battery deadfish_gold_1 deadfish_gold_2
    deadfish_gold_3 deadfish_gold_4 deadfish_gold_5 deadfish_gold_7 deadfish_gold_8 rageAct rb_effect_bg rb_effect_results rb_effect_rolling room12_appear_17
    room12_appear_42 room12_dead_17 room12_normal_17_1 room12_normal_17_2 room12_normal_17_3 room12_quit_17
    skill_lock task_fail thunder_fish_dead explosion welcome goldenflower_showcard`,
  'ice/': `
    LightingBear806_Appear LightingBear806_BGM LightingBear806_die LightingBear806_leave LightingBear806_roar
    drill_Cycleboom drill_attack drill_equip drill_shot drill_wait`,
  'egypt/': `
    conversion queenBgm queen_dead rock smallSnake_die snakeKing_die snakeKing_leave snakeKing_showup snake_loop
    sandstorm_blows thief_addscore thief_dead thief_time thief_turnovercoin turntable_bg turntable_rotate`,
  'bulletMatch/': `
    award_show boss_801_die boss_801_leave boss_BGM boss_die boss_leave notice_success warning_boss_801_come
    warning_boss_come`,
  'lottery/': `
    award_show lottery_sendcard lottery_wash`,
  'guide/': `
    MD_01 MD_02 MD_03 MD_04 MD_05 MD_06 MD_07 MD_08 MD_09 MD_10 MD_11 MD_12 MD_13 MD_14 MD_15 MD_16 MD_17 XS_01
    XS_02 XS_03 XS_04 XS_05 XS_06 XS_07 XS_08 XS_09 XS_10 XS_11 XS_12 XS_13 XS_14 XS_15 XS_22 guide_changeBattery
    guide_firstRecharge guide_game14 guide_game15 guide_growthGift guide_invest guide_monthlyCard guide_vipPrivilege
    open_newroom vip_level`,
  'qmatch/': `
    competeWarn competeover eventSeal eventStart niu_clock qm qm_ru`,
};

const made = (clip: Clip, rate: number) => {
  const work = clip.render(rate);
  for (;;) {
    const { done, value } = work.next();
    if (done) return value;
  }
};

test('every sound that is named somewhere exists, once', () => {
  const names = Object.entries(named).flatMap(([at, list]) =>
    list
      .trim()
      .split(/\s+/)
      .map((name) => `sound/${at}${name}`),
  );
  expect(names.filter((name) => !sounds[name])).toEqual([]);
  expect(Object.keys(sounds)).toHaveLength(
    Object.values(files).reduce((sum, file) => sum + Object.keys(file).length, 0),
  );
});

test('the mermaid’s sounds are made when the table opens to which she comes, and at no other', () => {
  expect([1, 2].map((room) => soundsAhead(room).length)).toEqual([0, 11]);
  expect(soundsAhead(2).filter((path) => !sounds[path])).toEqual([]);
});

test('no sound is silent, clips, or clicks at its ends or its seam', () => {
  const faults: string[] = [];
  for (const [path, clip] of Object.entries(sounds)) {
    // a quarter of the samples is enough to find the faults, and takes a quarter of the time
    for (const side of made(clip, clip.rate / 4)) {
      let peak = 0;
      let jump = 0;
      for (let i = 1; i < side.length; i++) {
        peak = Math.max(peak, Math.abs(side[i] as number));
        jump = Math.max(jump, Math.abs((side[i] as number) - (side[i - 1] as number)));
      }
      const [first = Number.NaN, last = Number.NaN] = [side[0], side.at(-1)];
      if (!(peak > 0.05 && peak <= 0.9)) faults.push(`${path}: peak ${peak}`);
      if (clip.loops ? !(Math.abs(first - last) <= jump) : !(Math.abs(first) < 0.02 && Math.abs(last) < 0.001)) {
        faults.push(`${path}: from ${last} to ${first}`);
      }
    }
  }
  expect(faults).toEqual([]);
});

test('a worker makes the same sounds as the game itself, which makes what a failed one still owes', async () => {
  const inside = globalThis as unknown as Worker;
  const worker = {
    postMessage: (data: unknown) => void inside.onmessage?.({ data: structuredClone(data) } as MessageEvent),
  } as Worker;
  vi.stubGlobal('postMessage', (data: unknown) => worker.onmessage!({ data } as MessageEvent));
  await import('#engine/audio/worker');
  const maker = new Maker(
    () => performance.now(),
    (_, fn) => setTimeout(fn),
    () => worker,
  );
  const make = (path: string) => new Promise<Made>((done) => maker.make(sounds[path]!, false, done));
  const isSame = async (path: string, making: Promise<Made>) => {
    const expected = made(sounds[path]!, sounds[path]!.rate);
    const { sides } = await making;
    return expected.every((side, i) => Buffer.from(side.buffer).equals(Buffer.from(sides[i]!.buffer)));
  };

  for (const path of ['sound/guide/MD_01', 'sound/bgm_lobby']) expect(await isSame(path, make(path))).toBe(true);
  inside.onmessage = null; // it hears nothing any more
  const owed = make('sound/B01');
  worker.onerror!({} as ErrorEvent);
  expect(await isSame('sound/B01', owed)).toBe(true);
  vi.unstubAllGlobals();
});

// ── the device that plays them ──

const SECOND = 1000;
let now: number;
let timers: { at: number; fn: () => void }[];
let page: EventTarget & { hidden: boolean };
let sources: Source[];
let context: ReturnType<typeof loudspeaker>;

const param = () => ({
  value: 1,
  setValueAtTime: vi.fn(),
  linearRampToValueAtTime: vi.fn(),
  cancelScheduledValues: vi.fn(),
  setTargetAtTime: vi.fn(function (this: { value: number }, value: number) {
    this.value = value;
  }),
});
const node = () => ({ gain: param(), connect: vi.fn(), disconnect: vi.fn() });

/** A sound that is being played: it writes down until when. */
class Source {
  buffer: { length: number } | null = null;
  loop = false;
  playbackRate = param();
  end = Number.POSITIVE_INFINITY;
  into = node();
  connect(gain: ReturnType<typeof node>) {
    this.into = gain;
  }
  start() {
    sources.push(this);
  }
  stop(when: number) {
    this.end = when;
  }
}

const loudspeaker = () => ({
  state: 'suspended',
  get currentTime() {
    return now / SECOND;
  },
  destination: {},
  resume: vi.fn(async () => void (context.state = 'running')),
  suspend: vi.fn(async () => void (context.state = 'suspended')),
  createGain: node,
  createDynamicsCompressor: () => {
    const compressor = { threshold: param(), knee: param(), ratio: param(), attack: param(), release: param() };
    return { ...compressor, connect: vi.fn() };
  },
  createBuffer: (_sides: number, length: number) => ({ length, copyToChannel: vi.fn() }),
  createBufferSource: () => new Source(),
});

/** A sound with so many samples, which is made in so many steps of a millisecond. */
const clip = (
  length: number,
  { seconds = 1, loops = false, steps = 1, ...kind }: Partial<Clip> & { steps?: number } = {},
): Clip => ({
  seconds,
  loops,
  rate: 8000,
  ...kind,
  *render() {
    for (let i = 0; i < steps; i++, now++) yield;
    return [new Float32Array(length)];
  },
});

const table: Clips = {
  'sound/coin': clip(1),
  'sound/bell': clip(2, { seconds: 2 }),
  'sound/sea': clip(3, { seconds: 10, loops: true }),
  'sound/storm': clip(4, { seconds: 10, loops: true }),
  'sound/epic': clip(5, { steps: 100 }),
  'sound/shot': clip(7, { shifts: [0, 0.5, -0.5] }),
  'sound/broken': {
    ...clip(6),
    *render() {
      yield;
      throw new RangeError('no memory left');
    },
  },
};

async function pass(milliseconds: number) {
  for (let i = 0; i < 8; i++) await Promise.resolve();
  const end = now + milliseconds;
  for (;;) {
    const next = timers.sort((a, b) => a.at - b.at)[0];
    if (!next || next.at > end) break;
    timers.shift();
    now = Math.max(now, next.at);
    next.fn();
    await Promise.resolve();
  }
  now = Math.max(now, end);
}

function device(withLoudspeaker = true) {
  const audio = new AudioDevice({
    context: withLoudspeaker ? () => context as unknown as AudioContext : undefined,
    now: () => now,
    chance: Math.random,
    after: (seconds, fn) => {
      const timer = { at: now + seconds * SECOND, fn };
      timers.push(timer);
      return () => void (timers = timers.filter((other) => other !== timer));
    },
    idle: (fn) => void timers.push({ at: now + 10, fn }),
    page,
  });
  audio.mount({ 'a.ts': async () => table, 'b.ts': async () => ({ 'sound/late': clip(9) }) });
  return audio;
}

const touch = async () => {
  page.dispatchEvent(new Event('pointerup'));
  await pass(50);
};
const show = async (seen: boolean) => {
  page.hidden = !seen;
  page.dispatchEvent(new Event('visibilitychange'));
  await pass(200);
};
const heard = () => sources.map((source) => source.buffer?.length);
const sounding = () => sources.filter((source) => source.end > now / SECOND).map((source) => source.buffer?.length);

beforeEach(() => {
  now = 5000;
  timers = [];
  sources = [];
  page = Object.assign(new EventTarget(), { hidden: false });
  context = loudspeaker();
});

test('before the first touch effects are dropped, and music waits for it', async () => {
  const audio = device();
  audio.playMusic('sound/sea');
  const ended = vi.fn();
  audio.onEffectEnd(audio.playEffect('sound/coin'), ended);
  await pass(2 * SECOND);
  expect(heard()).toEqual([]);
  expect(ended).toHaveBeenCalledTimes(1);

  await touch();
  expect(heard()).toEqual([3]);
  expect(sources[0]?.loop).toBe(true);
});

test('without a loudspeaker effects have ids and end on time', async () => {
  const audio = device(false);
  expect(await audio.prepare(['/sound/coin.mp3', 'sound/bell'])).toBe(true);
  expect(audio.duration('sound/bell')).toBe(2);
  const ends: string[] = [];
  audio.onEffectEnd(audio.playEffect('sound/bell'), () => ends.push('bell'));
  audio.onEffectEnd(audio.playEffect('/sound/coin.mp3'), () => ends.push('coin'));
  audio.onEffectEnd(audio.playEffect('sound/coin', { loop: true }), () => ends.push('loop'));
  const stopped = audio.playEffect('sound/coin');
  audio.onEffectEnd(stopped, () => ends.push('stopped'));
  audio.stopEffect(stopped);
  await pass(1.5 * SECOND);
  expect(ends).toEqual(['coin']);
  await pass(60 * SECOND);
  expect(ends).toEqual(['coin', 'bell']);
});

test('a sound that is missing is reported once, and nobody waits for its end', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const audio = device();
  const ended = vi.fn();
  // the tables with the names of sounds have not been loaded
  audio.onEffectEnd(audio.playEffect('sound/nothing'), ended);
  await pass(100);
  const id = audio.playEffect('sound/nothing');
  audio.onEffectEnd(id, ended);
  await pass(100);
  expect(id).toBe(-1);
  expect(ended).toHaveBeenCalledTimes(2);
  expect(warn.mock.calls).toEqual([['There is no sound "sound/nothing".']]);
  const late = audio.prepare(['sound/late']);
  await pass(100);
  expect(await late).toBe(true);
  warn.mockRestore();
});

test('of many sounds at once, only some are played: few of the same effect, and no more than a limit in all', async () => {
  const audio = device();
  await touch();
  const ready = audio.prepare(['sound/coin', 'sound/bell']);
  await pass(100);
  await ready;
  const ids = [1, 2, 3].map(() => audio.playEffect('sound/coin'));
  audio.playEffect('sound/bell');
  expect(heard()).toEqual([1, 2]);
  expect(new Set(ids).size).toBe(3);
  for (let i = 0; i < 20; i++) {
    await pass(40);
    audio.playEffect('sound/coin');
    audio.playEffect('sound/bell');
  }
  expect(heard()).toHaveLength(32);
});

test('a sound that is played often never sounds the same twice in a row', async () => {
  const audio = device();
  await touch();
  for (let i = 0; i < 30; i++) {
    audio.playEffect('sound/shot');
    await pass(200);
  }
  const rates = sources.map((source) => source.playbackRate.value);
  expect(rates).toHaveLength(30);
  expect(new Set(rates).size).toBe(3);
  expect(rates.filter((rate, i) => rate === rates[i - 1])).toEqual([]);
});

test('a sound that cannot be made holds up no other', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const audio = device();
  const ready = audio.prepare(['sound/broken', 'sound/coin']);
  await pass(100);
  expect(await ready).toBe(true);
  expect(error).toHaveBeenCalledTimes(1);
  error.mockRestore();
});

test('a sound that is stopped fades out', async () => {
  const audio = device();
  await touch();
  const id = audio.playEffect('sound/storm', { loop: true });
  await pass(100);
  expect(sounding()).toEqual([4]);
  audio.stopEffect(id);
  expect(sources[0]?.into.gain.setTargetAtTime).toHaveBeenCalledWith(0, now / SECOND, expect.any(Number));
  expect(sources[0]?.end).toBeGreaterThan(now / SECOND);
  await pass(100);
  expect(sounding()).toEqual([]);
});

test('music stops and begins anew, also the same piece, and is silent once it is stopped', async () => {
  const audio = device();
  await touch();
  audio.playMusic('sound/sea');
  await pass(3 * SECOND);
  audio.playMusic('sound/storm');
  await pass(4 * SECOND);
  expect(sounding()).toEqual([4]);
  audio.playMusic('sound/storm');
  expect(heard(), 'what has been heard before waits for nothing').toEqual([3, 4, 4]);
  await pass(SECOND);
  expect(sounding()).toEqual([4]);

  audio.stopMusic();
  await pass(SECOND);
  expect(sounding()).toEqual([]);
});

test('a hidden page is silent, keeps its music, and plays no effects of that time later', async () => {
  const audio = device();
  await touch();
  audio.playMusic('sound/sea');
  audio.playEffect('sound/bell');
  await pass(100);
  expect(sounding()).toEqual([2, 3]);
  await show(false);
  expect(context.state).toBe('suspended');
  audio.playEffect('sound/coin');
  await show(true);
  expect(context.state).toBe('running');
  expect(sounding()).toEqual([3]);
});

test('a long sound is made a little at a time, and urgent ones go first', async () => {
  const audio = device();
  await touch();
  void audio.prepare(['sound/epic', 'sound/sea']);
  await pass(0);
  let worst = 0;
  for (let i = 0; i < 10; i++) {
    const timer = timers.shift();
    if (!timer) break;
    now = timer.at;
    timer.fn();
    worst = Math.max(worst, now - timer.at);
  }
  expect(worst).toBeLessThanOrEqual(5);
  audio.playMusic('sound/storm');
  audio.playEffect('sound/coin');
  await pass(30);
  expect(heard()).toEqual([1]);
  await pass(SECOND);
  expect(heard()).toEqual([1, 4]);
});
