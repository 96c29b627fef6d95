// Rolls a label up to a sum, by a whole number of units a millisecond. The largest sums of some bosses are counted so.
import { call, during, sequence } from '#engine/motion';
import type { Label } from '#engine/text/label';

/** Tag of the count, so that a new one stops the old one. */
const ROLLING = 3;

export class AnimationUtil {
  static readonly instance = new AnimationUtil();

  /** Counts from `start` up by `delta`, in about so many seconds: small amounts take less time. `done` runs at the end. */
  playLabelRolling(label: Label, start: number, delta: number, seconds = 2, done?: () => void) {
    this._playLabelRolling(label, start, delta, seconds, false, done);
  }

  /** The same, with a 0 before numbers below 100. */
  playLabelRollingAddZero(label: Label, start: number, delta: number, seconds = 2, done?: () => void) {
    this._playLabelRolling(label, start, delta, seconds, true, done);
  }

  _playLabelRolling(
    label: Label,
    start: number,
    delta: number,
    seconds: number,
    addZero: boolean,
    done: () => void = () => {},
  ) {
    label.stop(ROLLING);
    this.setScoreLabel(label, start, addZero);
    if (delta < 1) return done();
    const rate = Math.max(1, Math.floor(delta / (seconds * 1000)));
    const count = (part: number) => this.setScoreLabel(label, start + Math.ceil(delta * part), addZero);
    label.run(
      sequence(
        during(delta / rate / 1000, () => count),
        call(done),
      ),
      ROLLING,
    );
  }

  setScoreLabel(label: Label, value: number, addZero: boolean) {
    label.text = addZero && value < 100 ? `0${value}` : String(value);
  }
}
