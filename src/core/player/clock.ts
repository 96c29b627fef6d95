// The server's clock, as far as the client knows it.

import { platform } from '#engine/platform';
import { SECOND } from '../base/days';

/** An answer that has waited on its way tells an earlier time. Up to so many milliseconds, it does not set the clock back. */
const LATE = 10 * SECOND;

/** How far the server's clock is ahead of the one that never jumps; before the first heartbeat, the device's counts. */
let ahead: number | undefined;
/** When the game was started. */
let startTime: number | undefined;

export const clock = {
  /** In milliseconds. */
  getServerTime: () => (ahead === undefined ? platform.now() : Math.floor(platform.ticks() + ahead)),

  setServerTime(now: number) {
    const told = now - platform.ticks();
    const back = ahead === undefined ? 0 : ahead - told;
    if (back <= 0 || back > LATE) ahead = told;
  },

  /** When it was first asked for: the start of the game, in whole seconds. */
  getStartTime: () => (startTime ??= Math.floor(platform.now() / SECOND) * SECOND),
};
