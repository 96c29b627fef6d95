// Labels that count up to an amount.
// Spare: nothing in the game uses it at present.
import { during } from '#engine/motion';
import type { Label } from '#engine/text/label';

/** Tag of the count, so that a new one stops the old one. */
const ROLLING = 3;

/** Counts from `start` up by `delta`, in `seconds`. Small amounts take less time. */
export function playLabelRolling(label: Label, start: number, delta: number, seconds = 2) {
  roll(label, start, delta, seconds, String);
}

/** The same, with a 0 before numbers below 100. */
export function playLabelRollingAddZero(label: Label, start: number, delta: number, seconds = 2) {
  roll(label, start, delta, seconds, (value) => (value < 100 ? `0${value}` : String(value)));
}

function roll(label: Label, start: number, delta: number, seconds: number, write: (value: number) => string) {
  label.stop(ROLLING);
  label.text = write(start);
  if (delta < 1) return;
  const count = (part: number) => {
    label.text = write(start + Math.ceil(delta * part));
  };
  // at most one millisecond for each unit
  label.run(
    during(Math.min(seconds, delta / 1000), () => count),
    ROLLING,
  );
}
