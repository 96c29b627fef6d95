// The server's clock, as far as the client knows it, and the offers that run out by it.
import { platform } from '../engine/platform';
import { account, type Properties } from './account';
import { properties } from './properties';

const SECOND = 1000;

/** Properties that count seconds down to 0. */
const countdowns: readonly (keyof Properties)[] = ['luckyTime', 'returnGiftTime'];

/** How far the server's clock is ahead of the one that never jumps; before the first heartbeat, the device's counts. */
let ahead: number | undefined;
let startTime: number | undefined;
let lastTick = 0;

export const clock = {
  /** In milliseconds. */
  getServerTime: () => (ahead === undefined ? platform.now() : Math.floor(platform.ticks() + ahead)),

  setServerTime: (now: number) => void (ahead = now - platform.ticks()),

  /** When it was first asked for: the start of the game, in whole seconds. */
  getStartTime: () => (startTime ??= Math.floor(platform.now() / SECOND) * SECOND),
};

export function startClock() {
  lastTick = platform.ticks();
  platform.setInterval(countDown, SECOND);
}

/** A browser calls hidden pages late: what counts is the time that has passed. */
function countDown() {
  const seconds = Math.round((platform.ticks() - lastTick) / SECOND);
  lastTick += seconds * SECOND;
  for (const name of countdowns) {
    const left = Number(account.data[name] ?? 0);
    if (left <= 0) continue;
    if (left > seconds) Object.assign(account.data, { [name]: left - seconds });
    else properties.refresh({ [name]: 0 });
  }
}
