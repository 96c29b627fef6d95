// The audio device: one looped piece of music and many short effects, made from tables when they are first heard.
import type { Clip } from './audio/clip';
import { Library, plain, type SoundTables } from './audio/library';
import { type Made, Maker } from './audio/maker';
import { inBrowser, platform } from './platform';

/** What the device takes from its surroundings. */
export interface AudioSurroundings {
  /** Opens the way to the loudspeaker; where there is none, all goes on in silence. */
  context?: () => AudioContext;
  /** Milliseconds. */
  now: () => number;
  /** From 0 up to, but not including, 1. */
  chance: () => number;
  /** Runs something later, once; the result cancels it. */
  after: (seconds: number, fn: () => void) => () => void;
  /** Runs something as soon as the page has time for it. */
  idle: (fn: () => void) => void;
  /** Starts what makes sounds beside the game. */
  worker?: () => Worker;
  /** The page: touched or not, seen or hidden. */
  page?: EventTarget & { readonly hidden: boolean };
}

export type { SoundTables };

interface Effect {
  name: string;
  loop: boolean;
  ended: (() => void)[];
  cancel?: () => void;
  sound?: Sounding;
}

interface Sounding {
  source: AudioBufferSourceNode;
  gain: GainNode;
}

interface Output {
  context: AudioContext;
  master: GainNode;
  music: GainNode;
  effects: GainNode;
}

/** After these a browser lets a page sound. */
const TOUCHES = ['mousedown', 'pointerup', 'touchend', 'keydown'];
/** Seconds in which a piece of music fades out, and the next one in. */
const FADE = 0.2;
/** Milliseconds for which a piece waits for a page that has no time. */
const PIECE_WAITS = 5000;
/** Seconds in which a sound is cut off: all at once, it would click. */
const RELEASE = 0.03;
/** Milliseconds in which the same effect is heard only once. */
const CLOSE = 30;
/** Milliseconds after which an effect no longer fits what is seen. */
const LATE = 400;
/** Effects heard at once. */
const CROWD = 32;
/** How loud the whole game is. */
const MASTER = 1.5;

export class AudioDevice {
  private readonly library = new Library();
  private readonly maker: Maker;
  private output?: Output;

  private readonly effects = new Map<number, Effect>();
  private readonly lastHeard = new Map<string, number>();
  private readonly lastShift = new Map<Clip, number>();
  private lastId = 0;

  private wanted?: string;
  private starts = 0;
  private piece?: Sounding;
  private readonly volumes = { music: 1, effects: 1 };
  private sleep?: () => void;

  constructor(private readonly around: AudioSurroundings) {
    this.maker = new Maker(around.now, around.after, around.worker);
  }

  /** Takes the sound tables and waits for the first touch. */
  mount(tables: SoundTables) {
    this.library.mount(tables);
    for (const touch of TOUCHES) this.around.page?.addEventListener(touch, this.wake, { capture: true, passive: true });
    this.around.page?.addEventListener('visibilitychange', this.followPage);
  }

  /** Loads and makes sounds ahead; tells whether there are all of them. */
  async prepare(paths: string[]): Promise<boolean> {
    const found = await Promise.all(
      paths.map(async (path) => {
        const clip = await this.library.find(plain(path));
        if (clip && this.around.context) await new Promise<Made>((done) => this.maker.make(clip, false, done));
        return !!clip;
      }),
    );
    return found.every(Boolean);
  }

  /** Seconds; 0 for a sound that is unknown or not loaded yet. Spare: nothing uses it at present. */
  duration(path: string) {
    return this.library.get(plain(path))?.seconds ?? 0;
  }

  // ── effects ──

  /** Starts an effect and gives its id, or -1 when there is no such sound. */
  playEffect(path: string, { loop = false } = {}): number {
    const name = plain(path);
    const clip = this.library.get(name);
    if (!clip && this.library.lacks(name)) return -1;
    const id = ++this.lastId;
    const effect: Effect = { name, loop, ended: [] };
    this.effects.set(id, effect);
    const asked = this.around.now();
    if (clip) this.begin(id, effect, clip, asked);
    else void this.library.find(name).then((found) => (found ? this.begin(id, effect, found, asked) : this.end(id)));
    return id;
  }

  /**
   * Runs when the effect has come to its own end; not when it is stopped. Without such an effect, it runs soon.
   * Spare: nothing uses it at present.
   */
  onEffectEnd(id: number, fn: () => void) {
    const effect = this.effects.get(id);
    if (effect) effect.ended.push(fn);
    else this.around.after(0, fn);
  }

  stopEffect(id: number) {
    const effect = this.effects.get(id);
    this.effects.delete(id);
    effect?.cancel?.();
    if (effect?.sound) this.release(effect.sound, RELEASE);
  }

  stopEffects() {
    for (const id of [...this.effects.keys()]) this.stopEffect(id);
  }

  /** Of all effects together. */
  get effectsVolume() {
    return this.volumes.effects;
  }
  set effectsVolume(volume: number) {
    this.volumes.effects = volume;
    this.output?.effects.gain.setTargetAtTime(volume, this.output.context.currentTime, RELEASE / 2);
  }

  private begin(id: number, effect: Effect, clip: Clip, asked: number) {
    if (this.effects.get(id) !== effect) return; // stopped meanwhile
    if (!effect.loop) effect.cancel = this.around.after(clip.seconds, () => this.end(id));
    if (!this.mayHear(effect, asked)) return;
    this.lastHeard.set(effect.name, asked);
    this.maker.make(clip, true, (made) => {
      const late = !effect.loop && this.around.now() - asked > LATE;
      if (late || !this.output || this.effects.get(id) !== effect) return;
      effect.sound = this.start(this.output, this.output.effects, made, effect.loop);
      effect.sound.source.playbackRate.value = 2 ** (this.shiftOf(clip) / 12);
    });
  }

  /** By how many half tones the effect differs this time: never by the same number twice in a row. */
  private shiftOf(clip: Clip) {
    const { shifts } = clip;
    if (!shifts) return 0;
    const last = this.lastShift.get(clip) ?? 0;
    const next = (last + 1 + Math.floor(this.around.chance() * (shifts.length - 1))) % shifts.length;
    this.lastShift.set(clip, next);
    return shifts[next] as number;
  }

  private mayHear(effect: Effect, asked: number) {
    if (this.output?.context.state !== 'running' || this.around.page?.hidden) return false;
    if (effect.loop) return true;
    if (asked - (this.lastHeard.get(effect.name) ?? -CLOSE) < CLOSE) return false;
    let heard = 0;
    for (const other of this.effects.values()) if (other.sound) heard++;
    return heard < CROWD;
  }

  private end(id: number) {
    const effect = this.effects.get(id);
    this.effects.delete(id);
    for (const fn of effect?.ended ?? []) fn();
  }

  // ── music ──

  /** Stops the music and plays a piece round and round from its start. Before the first touch, it waits for that. */
  playMusic(path: string) {
    this.stopMusic();
    this.wanted = plain(path);
    this.startMusic();
  }

  stopMusic() {
    this.wanted = undefined;
    if (this.piece) this.release(this.piece, FADE);
    this.piece = undefined;
  }

  get musicVolume() {
    return this.volumes.music;
  }
  set musicVolume(volume: number) {
    this.volumes.music = volume;
    this.output?.music.gain.setTargetAtTime(volume, this.output.context.currentTime, RELEASE / 2);
  }

  private startMusic() {
    const name = this.wanted;
    if (name === undefined) return;
    const clip = this.library.get(name);
    if (!clip) return void this.library.find(name).then((found) => found && this.wanted === name && this.startMusic());
    if (!this.around.context) return;
    const start = ++this.starts; // who asks again while it is being made still hears it once
    const begin = (made: Made) => {
      if (!this.output || this.wanted !== name || this.starts !== start) return;
      const { context, music } = this.output;
      const sound = this.start(this.output, music, made, true);
      sound.gain.gain.setValueAtTime(0, context.currentTime);
      sound.gain.gain.linearRampToValueAtTime(1, context.currentTime + FADE);
      this.piece = sound;
    };
    // Made even before the first touch, so that it can start with it.
    this.maker.make(clip, true, (made) => {
      if (made.buffer) begin(made);
      else this.around.idle(() => begin(made)); // copying millions of samples would hold up a scene that is opening
    });
  }

  // ── loudspeaker ──

  private readonly wake = () => {
    if (!this.around.context || this.around.page?.hidden) return;
    if (!this.output || this.output.context.state === 'closed') {
      this.piece = undefined;
      this.output = this.open(this.around.context());
      this.startMusic();
    }
    const { context } = this.output;
    if (context.state !== 'running') context.resume().catch(() => {}); // the next touch tries again
  };

  /** A hidden page is silent; its music goes on when it is seen again. */
  private readonly followPage = () => {
    if (!this.output) return;
    const { context, master } = this.output;
    this.sleep?.();
    if (this.around.page?.hidden) {
      for (const effect of this.effects.values()) {
        if (effect.loop || !effect.sound) continue;
        this.release(effect.sound, RELEASE);
        effect.sound = undefined;
      }
      master.gain.setTargetAtTime(0, context.currentTime, RELEASE / 3);
      this.sleep = this.around.after(RELEASE * 3, () => void context.suspend().catch(() => {}));
    } else {
      context.resume().catch(() => {});
      master.gain.setTargetAtTime(MASTER, context.currentTime, RELEASE);
    }
  };

  private open(context: AudioContext): Output {
    // Many sounds at once are pressed together instead of clipping. That also lifts everything; the last gain takes some back.
    const press = context.createDynamicsCompressor();
    press.threshold.value = -9;
    press.knee.value = 8;
    press.ratio.value = 12;
    press.attack.value = 0.002;
    press.release.value = 0.2;
    const gain = (volume: number, to: AudioNode) => {
      const node = context.createGain();
      node.gain.value = volume;
      node.connect(to);
      return node;
    };
    press.connect(gain(0.8, context.destination));
    const master = gain(MASTER, press);
    return { context, master, music: gain(this.volumes.music, master), effects: gain(this.volumes.effects, master) };
  }

  private start({ context }: Output, channel: GainNode, made: Made, loop: boolean): Sounding {
    if (!made.buffer) {
      const { rate } = made.clip;
      const buffer = context.createBuffer(made.sides.length, made.sides[0]?.length ?? 1, rate);
      made.sides.forEach((side, i) => buffer.copyToChannel(side as Float32Array<ArrayBuffer>, i));
      made.buffer = buffer;
      made.sides = [];
    }
    const source = context.createBufferSource();
    const gain = context.createGain();
    source.buffer = made.buffer;
    source.loop = loop;
    source.connect(gain);
    gain.connect(channel);
    source.onended = () => gain.disconnect();
    source.start();
    return { source, gain };
  }

  private release({ source, gain }: Sounding, seconds: number) {
    const now = this.output?.context.currentTime ?? 0;
    gain.gain.cancelScheduledValues(now);
    gain.gain.setTargetAtTime(0, now, seconds / 5);
    source.stop(now + seconds * 1.5);
  }
}

export const audio = new AudioDevice({
  context: typeof AudioContext === 'undefined' ? undefined : () => new AudioContext(),
  now: () => platform.ticks(),
  chance: () => platform.random(),
  after: (seconds, fn) => platform.after(seconds * 1000, fn),
  idle: (fn) => void ('requestIdleCallback' in globalThis ? requestIdleCallback(fn, { timeout: PIECE_WAITS }) : fn()),
  worker: inBrowser ? () => new Worker(new URL('./audio/worker.ts', import.meta.url), { type: 'module' }) : undefined,
  page: inBrowser ? document : undefined,
});
