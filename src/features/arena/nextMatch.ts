// Whether another match can begin now, and for what price. The contest's page and the result of a match both offer it.
import { type Hours, opensNext } from '#core/base/hours';
import { PlayerData } from '#core/player/PlayerData';
import { MATCH_MINUTES } from './contestKinds';

/** `opens`: when there will be one, if there is none now. `price`: of one that can be played, the first of `fees`. */
export function nextMatch<Fee>(hours: Hours, fees: readonly Fee[]) {
  const endTime = hours.endTime - (fees.length ? MATCH_MINUTES : 0);
  const opens = opensNext({ ...hours, endTime }, PlayerData.getServerTime());
  return { opens, price: opens ? undefined : fees[0] };
}
