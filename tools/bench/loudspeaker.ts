// A loudspeaker made of numbers: as much of the browser's audio as the game uses, heard by nobody, as fast as it can be reckoned.

type Block = readonly [left: Float32Array, right: Float32Array];

export const RATE = 44100;
const BLOCK = 128; // samples in which no volume jumps

/**
 * A value that is either held or follows a course in `way`. It is read against the speaker's
 * clock, which stands still while a block is filled.
 */
class Param {
  private way?: (time: number) => number;

  constructor(
    private readonly speaker: Loudspeaker,
    private held = 1,
  ) {}

  get value() {
    return this.way ? this.way(this.speaker.currentTime) : this.held;
  }
  set value(value: number) {
    this.setValueAtTime(value);
  }
  setValueAtTime(value: number) {
    this.way = undefined;
    this.held = value;
  }
  cancelScheduledValues() {
    // The value is worked out while the old course still runs, and only then is the course
    // dropped, so it freezes where it has got to.
    this.setValueAtTime(this.value);
  }
  setTargetAtTime(goal: number, start: number, constant: number) {
    // Taken as a number now, so that the new course does not lean on the one it replaces. From 1
    // to 0 with a constant of 0.1, it is at 0.37 after 0.1 seconds.
    const from = this.value;
    this.way = (time) => goal + (from - goal) * Math.exp((start - time) / constant);
  }
  linearRampToValueAtTime(goal: number, end: number) {
    // The ramp begins at the moment of the call and stays at its goal afterwards. `end` has to lie
    // later than now, since their distance is a divisor.
    const [from, start] = [this.value, this.speaker.currentTime];
    this.way = (time) => from + (goal - from) * Math.min(1, (time - start) / (end - start));
  }
}

/** Adds up what leads into it, louder or softer. */
class Gain {
  readonly gain: Param;
  protected readonly inputs = new Set<Gain>();
  private readonly outputs = new Set<Gain>();
  /**
   * The volume at which the last block ended, from which the next one slides on.
   */
  private before = 1;

  constructor(protected readonly speaker: Loudspeaker) {
    this.gain = new Param(speaker);
  }

  connect(to: Gain) {
    to.inputs.add(this);
    this.outputs.add(to);
  }
  disconnect() {
    for (const to of this.outputs) to.inputs.delete(this);
    this.outputs.clear();
  }

  /** Adds its next samples to those given. */
  fill(out: Block) {
    const own: Block = [new Float32Array(BLOCK), new Float32Array(BLOCK)];
    // Walks a copy, since a source that has ended takes itself out of the set meanwhile, and
    // whatever its `onended` connects here waits for the next block.
    for (const input of [...this.inputs]) input.fill(own);
    const now = this.gain.value;
    // From 1 to 0.5 each sample gets about 0.0039 less, and the last one lands on 0.5. A jump
    // would be heard as a click.
    const step = (now - this.before) / BLOCK;
    for (const side of [0, 1] as const) {
      for (let i = 0, gain = this.before; i < BLOCK; i++) out[side][i]! += own[side][i]! * (gain += step);
    }
    this.before = now;
  }
}

/** Presses loud moments together nearly as Chromium does, the lift that it gives to all others included. */
class Compressor extends Gain {
  readonly threshold = new Param(this.speaker);
  readonly knee = new Param(this.speaker);
  readonly ratio = new Param(this.speaker);
  readonly attack = new Param(this.speaker);
  readonly release = new Param(this.speaker);
  /**
   * Kept from block to block, since attack and release can take longer than one block.
   */
  private pressed = 1;

  /** What becomes of a level: as it is up to the threshold, then ever less of it. */
  private curve(level: number) {
    const { threshold, knee, ratio } = this;
    const over = 20 * Math.log10(Math.max(level, 1e-6)) - threshold.value;
    // Its slope falls from 1 at the threshold to 1 / ratio at the end of the knee, where the
    // straight part takes over without a corner. The knee must be above 0. With threshold -20,
    // knee 10 and ratio 2, a level of 1 is 20 dB over: 7.5 + 5 are kept, which gives -7.5 dB, or
    // 0.42.
    const bend = (decibels: number) => decibels - ((1 - 1 / ratio.value) * decibels ** 2) / (2 * knee.value);
    const pressed = () => bend(Math.min(over, knee.value)) + Math.max(0, over - knee.value) / ratio.value;
    const kept = over > 0 ? pressed() : over;
    return 10 ** ((threshold.value + kept) / 20);
  }

  override fill(out: Block) {
    const own: Block = [new Float32Array(BLOCK), new Float32Array(BLOCK)];
    for (const input of [...this.inputs]) input.fill(own);
    const lift = this.curve(1) ** -0.6;
    const quiet = 10 ** (this.threshold.value / 20);
    // The share of the remaining way covered in one sample. Both times are in seconds.
    const [quick, slow] = [this.attack, this.release].map(({ value }) => 1 - Math.exp(-1 / (value * RATE)));
    for (let i = 0; i < BLOCK; i++) {
      // The louder side decides for both, so that the sound does not wander sideways. The floor
      // keeps the division below from meeting zero.
      const level = Math.max(Math.abs(own[0][i]!), Math.abs(own[1][i]!), 1e-6);
      const wanted = level < quiet ? 1 : this.curve(level) / level;
      this.pressed += (wanted - this.pressed) * (wanted < this.pressed ? quick! : slow!);
      for (const side of [0, 1] as const) out[side][i]! += own[side][i]! * this.pressed * lift;
    }
  }
}

interface Buffer {
  readonly rate: number;
  readonly sides: Float32Array[];
}

class Source extends Gain {
  buffer?: Buffer;
  loop = false;
  onended?: () => void;
  readonly playbackRate = new Param(this.speaker);
  /**
   * Counted in samples of the buffer, with fractions.
   */
  private place = 0;
  private end = Number.POSITIVE_INFINITY;

  start(_when: number, from: number) {
    // The buffer has to be set before this, since its rate turns seconds into samples.
    this.place = from * this.buffer!.rate;
    this.speaker.started.push(this);
  }
  stop(when: number) {
    this.end = when;
  }

  override fill(out: Block) {
    const { rate, sides } = this.buffer!;
    const [left, right = left] = sides as [Float32Array, Float32Array?];
    // A buffer of 22050 Hz at normal speed moves on by half a sample each time.
    const step = (this.playbackRate.value * rate) / RATE;
    const size = left.length;
    // Looked at only between blocks, so a stop takes effect up to 128 samples late.
    if (this.speaker.currentTime >= this.end || (!this.loop && this.place >= size)) {
      this.disconnect();
      return this.onended?.();
    }
    const [toLeft, toRight] = out;
    for (let i = 0; i < BLOCK; i++, this.place += step) {
      if (this.place >= size) {
        // The rest of the block stays silent, and the next one finds the place past the end and
        // reports it.
        if (!this.loop) return;
        // Subtracting keeps the fraction, so a loop holds its pitch across the seam.
        this.place -= size;
      }
      const here = this.place | 0;
      const next = here + 1 < size ? here + 1 : 0;
      const part = this.place - here;
      toLeft[i]! += left[here]! * (1 - part) + left[next]! * part;
      toRight[i]! += right[here]! * (1 - part) + right[next]! * part;
    }
  }
}

export class Loudspeaker {
  readonly state = 'running';
  readonly destination = new Gain(this);
  /** Whatever has begun to sound, in order. */
  readonly started: Source[] = [];
  currentTime = 0;

  createGain = () => new Gain(this);
  createDynamicsCompressor = () => new Compressor(this);
  createBufferSource = () => new Source(this);
  createBuffer = (count: number, _length: number, rate: number) => {
    const sides: Float32Array[] = new Array(count);
    // Keeps the given array itself, without a copy.
    return { rate, sides, copyToChannel: (samples: Float32Array, side: number) => void (sides[side] = samples) };
  };
  async resume() {}
  async suspend() {}

  /** Lets time pass, telling of each step, and gives what was heard. */
  listen(seconds: number, passing: (time: number) => void): [Float32Array, Float32Array] {
    // Rounded up to whole blocks: one second becomes 345 of them, or 44160 samples.
    const blocks = Math.ceil((seconds * RATE) / BLOCK);
    const heard: [Float32Array, Float32Array] = [new Float32Array(blocks * BLOCK), new Float32Array(blocks * BLOCK)];
    for (let i = 0; i < blocks; i++, this.currentTime += BLOCK / RATE) {
      // Called before the block is filled, so that what it starts or changes is heard in this very
      // block.
      passing(this.currentTime);
      const [from, to] = [i * BLOCK, (i + 1) * BLOCK];
      // These are views, so the samples land directly in `heard`.
      this.destination.fill([heard[0].subarray(from, to), heard[1].subarray(from, to)]);
    }
    return heard;
  }
}
