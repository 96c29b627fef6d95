// Makes sounds a little at a time, so that no frame waits for them, and keeps the ones heard last.
import type { Clip } from './clip';

/** Samples, and later the browser's own copy of them. */
export interface Made {
  clip: Clip;
  sides: Float32Array[];
  buffer?: AudioBuffer;
}

interface Job {
  clip: Clip;
  work: Iterator<undefined, Float32Array[]>;
  waiting: ((made: Made) => void)[];
}

const SLICE = 4; // milliseconds of work, then the rest of the frame belongs to the game
const PAUSE = 0.012; // seconds
const KEPT = 64e6; // bytes; a minute of music takes 15 million

export class Maker {
  private readonly made = new Map<Clip, Made>(); // the one heard last stands last
  private jobs: Job[] = [];
  private busy = false;

  constructor(
    private readonly now: () => number,
    private readonly after: (seconds: number, fn: () => void) => void,
  ) {}

  /** The sound, if it is there already. */
  ready(clip: Clip) {
    const made = this.made.get(clip);
    if (!made) return;
    this.made.delete(clip);
    this.made.set(clip, made);
    return made;
  }

  /** Calls back as soon as the sound is there. Urgent ones go before the others, and effects before music. */
  make(clip: Clip, urgent: boolean, then: (made: Made) => void) {
    const made = this.ready(clip);
    if (made) return then(made);
    const job = this.jobs.find((other) => other.clip === clip) ?? { clip, work: clip.render(), waiting: [] };
    job.waiting.push(then);
    if (urgent) this.bringForward(job);
    else if (!this.jobs.includes(job)) this.jobs.push(job);
    this.goOn();
  }

  private bringForward(job: Job) {
    const others = this.jobs.filter((other) => other !== job);
    const isAhead = (other: Job) => job.clip.loops && !other.clip.loops;
    this.jobs = [...others.filter(isAhead), job, ...others.filter((other) => !isAhead(other))];
  }

  private goOn() {
    if (this.busy || !this.jobs.length) return;
    this.busy = true;
    this.after(PAUSE, () => {
      this.busy = false;
      const end = this.now() + SLICE;
      while (this.jobs.length && this.now() < end) this.step(this.jobs[0] as Job);
      this.goOn();
    });
  }

  private step(job: Job) {
    let sides: Float32Array[];
    try {
      const { done, value } = job.work.next();
      if (!done) return;
      sides = value;
    } catch (error) {
      console.error(error);
      sides = [new Float32Array(1)]; // memory may run out: then it is silent, and holds up no other
    }
    this.jobs.splice(this.jobs.indexOf(job), 1);
    const made: Made = { clip: job.clip, sides };
    this.made.set(job.clip, made);
    this.forget();
    for (const then of job.waiting) then(made);
  }

  private forget() {
    const bytes = ({ clip }: Made) => clip.seconds * clip.rate * (clip.loops ? 8 : 4);
    let kept = [...this.made.values()].reduce((sum, made) => sum + bytes(made), 0);
    for (const made of this.made.values()) {
      if (kept < KEPT || this.made.size === 1) return;
      this.made.delete(made.clip);
      kept -= bytes(made);
    }
  }
}
