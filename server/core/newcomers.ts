// Limits how many accounts one address may open, so that nobody fills the server with them. Its own machine has no limit, but
// foreign pages there do.
import { HOUR } from '#core/base/days';
import { Refusal } from './refusal';

const MOST_AN_HOUR = 20;
const OWN_MACHINE = /^(::1|(::ffff:)?127\.)/;

export class Newcomers {
  private hour = 0;
  private readonly opened = new Map<string, number>();

  /** Counts a new account; refuses it when there are too many. */
  count(address: string, now: number) {
    const hour = Math.floor(now / HOUR);
    if (hour !== this.hour) this.opened.clear();
    this.hour = hour;
    const count = (this.opened.get(address) ?? 0) + 1;
    if (count > MOST_AN_HOUR && !OWN_MACHINE.test(address)) throw new Refusal('login_newcomersEnough');
    this.opened.set(address, count);
  }
}
