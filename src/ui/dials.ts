// What turns like a clock's hand.
import { Drawing } from '../engine/drawing';
import { clamp } from '../engine/geometry';

/** So fine are its steps: a new one has to be drawn. */
const STEPS = 120;
/** Two veils, the upper one a little smaller: that makes the edge soft. */
const VEILS = [
  [0, 0.4],
  [1, 0.5],
] as const;

/** A veil over something round, which opens clockwise while it goes from 1 to 0. */
export class Dial extends Drawing {
  private step = 0;

  constructor(
    private readonly radius: number,
    progress = 0,
  ) {
    super();
    this.active = false;
    this.progress = progress;
  }

  get progress() {
    return this.step / STEPS;
  }
  set progress(progress: number) {
    const step = Math.ceil(clamp(progress, 0, 1) * STEPS);
    if (step === this.step) return;
    this.step = step;
    this.active = step > 0;
    this.wipe();
    if (!step) return;
    for (const [less, alpha] of VEILS) {
      this.sector(0, 0, this.radius - less, 90, 90 + (360 * step) / STEPS).fill({ color: '#04173a', alpha });
    }
  }
}
