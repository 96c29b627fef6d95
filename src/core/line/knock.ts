// Finds out whether the server can be reached. A web request goes out at once; browsers hold a socket back, longer after each that
// has failed.

import { platform } from '#engine/platform';
import { SECOND } from '../base/days';
import { GlobalConfig } from '../base/GlobalConfig';

/** Milliseconds after which the server counts as gone: otherwise it answers sooner. */
const SILENCE = 3 * SECOND;

/** Whatever the answer is, somebody has given it. */
export async function isAnybodyThere() {
  try {
    await platform.fetch(GlobalConfig.web_url, { method: 'HEAD', mode: 'no-cors', signal: platform.limit(SILENCE) });
    return true;
  } catch {
    return false;
  }
}
