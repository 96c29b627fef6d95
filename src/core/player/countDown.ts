// What count-downs show: how long something still lasts by the server's clock, whatever has held up the page.

import { frame } from '#engine/frame';
import type { Label } from '#engine/text/label';
import { toFixed2 } from '../base/amounts';
import { PlayerData } from './PlayerData';

/** Until the end of something that lasts so many seconds from `start` on, the server's time in milliseconds. */
export const secondsLeft = (start: number, seconds: number) =>
  seconds - Math.floor((PlayerData.getServerTime() - start) / 1000);

/** However many minutes there are. */
export const minutesAndSeconds = (seconds: number, colon = ':') =>
  toFixed2(Math.floor(Math.max(0, seconds) / 60)) + colon + toFixed2(Math.max(0, seconds) % 60);

/** The last count of each label; the earlier ones have stopped. */
const counting = new WeakMap<Label, () => void>();

/**
 * The label counts down to a time of the server, also while it is hidden. At the end `over` runs, once. Call the result to
 * stop before that.
 */
export function countDownTo(
  label: Label,
  end: number,
  over?: () => void,
  write: (seconds: number) => string = minutesAndSeconds,
) {
  let shown: number | undefined;
  const show = () => {
    if (counting.get(label) !== show) return;
    const left = (end - PlayerData.getServerTime()) / 1000;
    const seconds = Math.max(0, Math.ceil(left));
    if (seconds !== shown) label.text = write(seconds); // a slow frame looks twice within a second
    shown = seconds;
    if (left > 0) return void frame.after(left % 1 || 1, show, label);
    counting.delete(label);
    over?.();
  };
  counting.set(label, show);
  show();
  return () => {
    if (counting.get(label) === show) counting.delete(label);
  };
}

/** The same for so many seconds from now on. */
export const countDownFor = (
  label: Label,
  seconds: number,
  over: () => void,
  write: (seconds: number) => string = String,
) => countDownTo(label, PlayerData.getServerTime() + seconds * 1000, over, write);
