// The seconds that a player has to aim a weapon, or to choose in the chief's gallery. Call the result when he has done so.

import { countDownFor } from '#core/player/countDown';
import type { Label } from '#engine/text/label';

/** The label shows 0 for a second, too, before `act` is called. */
export const timeToAim = (label: Label, seconds: number, act: () => void) =>
  countDownFor(label, seconds + 1, act, (left) => String(Math.max(0, left - 1)));
