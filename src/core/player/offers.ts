// Offers that run out by the clock.

import { platform } from '#engine/platform';
import { SECOND } from '../base/days';
import { account, type Properties } from './account';
import { properties } from './properties';

/** Properties that count seconds down to 0. */
const countdowns: readonly (keyof Properties)[] = ['luckyTime', 'returnGiftTime'];

let lastTick = 0;

export function startOffers() {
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
