// Has sounds made by a worker, and keeps the ones heard last. Where no worker starts, it makes them itself, a little at a time, so
// that no frame waits for them.
import type { Clip } from './clip';

/** Samples, and later the browser's own copy of them. */
export interface Made {
  clip: Clip;
  sides: Float32Array[];
  buffer?: AudioBuffer;
}

/** What the worker is told of a sound; once more if it becomes urgent. */
export interface Asked {
  id: number;
  clip: Clip;
  urgent: boolean;
}

interface Job {
  id: number;
  clip: Clip;
  work?: Iterator<undefined, Float32Array[]>;
  waiting: ((made: Made) => void)[];
}

const SLICE = 4; // milliseconds of work, then the rest of the frame belongs to the game
const PAUSE = 0.012; // seconds
const KEPT = 64e6; // bytes; a minute of music takes 15 million

export class Maker {
  private readonly made = new Map<Clip, Made>(); // the one heard last stands last
  private jobs: Job[] = [];
  private lastId = 0;
  private busy = false;
  private worker?: Worker;

  constructor(
    private readonly now: () => number,
    private readonly after: (seconds: number, fn: () => void) => void,
    private startWorker?: () => Worker,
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
    const known = this.jobs.find((other) => other.clip === clip);
    const job = known ?? { id: ++this.lastId, clip, waiting: [] };
    job.waiting.push(then);
    if (urgent) this.bringForward(job);
    else if (!known) this.jobs.push(job);
    this.hire();
    this.worker?.postMessage({ id: job.id, clip, urgent } satisfies Asked);
    this.goOn();
  }

  private bringForward(job: Job) {
    const others = this.jobs.filter((other) => other !== job);
    const isAhead = (other: Job) => job.clip.loops && !other.clip.loops;
    this.jobs = [...others.filter(isAhead), job, ...others.filter((other) => !isAhead(other))];
  }

  /** Starts the worker with the first sound. Should it fail, all that it owes is made here. */
  private hire() {
    const start = this.startWorker;
    this.startWorker = undefined;
    try {
      this.worker ??= start?.();
    } catch (error) {
      console.warn(error);
    }
    if (!start || !this.worker) return;
    this.worker.onmessage = ({ data: { id, sides } }) => {
      const job = this.jobs.find((other) => other.id === id);
      if (job) this.finish(job, sides);
    };
    this.worker.onerror = () => {
      this.worker = undefined;
      this.goOn();
    };
  }

  private goOn() {
    if (this.worker || this.busy || !this.jobs.length) return;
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
      job.work ??= job.clip.render();
      const { done, value } = job.work.next();
      if (!done) return;
      sides = value;
    } catch (error) {
      console.error(error);
      sides = [new Float32Array(1)]; // memory may run out: then it is silent, and holds up no other
    }
    this.finish(job, sides);
  }

  private finish(job: Job, sides: Float32Array[]) {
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
