// What count-downs show: how long something still lasts by the server's clock, whatever has held up the page.
import { PlayerData } from '../player/PlayerData';

/** Until the end of something that lasts so many seconds from `start` on, the server's time in milliseconds. */
export const secondsLeft = (start: number, seconds: number) =>
  seconds - Math.floor((PlayerData.getServerTime() - start) / 1000);

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** Minutes and seconds, however many minutes there are. */
export const clock = (seconds: number, colon = ':') =>
  twoDigits(Math.floor(Math.max(0, seconds) / 60)) + colon + twoDigits(Math.max(0, seconds) % 60);
