// The great sum of a boss who pays warheads beside his gold: they are shown beside its words, and then they go home.
import { TableConfig } from '#core/fish/TableConfig';
import { flyHome } from '../effects/dropFlights';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { FishUtil } from '../sea/FishUtil';
import { greatWin } from './GreatWin';
import { type Won, warheadPlace } from './warheadShow';

/** Seconds from one kind to the next, so that each keeps its own number until it lands. */
const FOLLOWS = 0.35;

/** They fly to the player's cannon while the sum fades. `path`: of a sum that is not the usual one of that boss. */
export async function winWithWarheads(prize: Prize, won: readonly Won[], path?: string) {
  const { fish, hub } = prize;
  await greatWin(prize, path, undefined, { warheads: won });
  sendHome(hub, won, fish.chairId);
}

/** They fly from where they have stood. */
export function sendHome(hub: EffectLayer, won: readonly Won[], chairId: number) {
  const home = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  for (const [i, { id, count }] of won.entries()) {
    const { x, y } = warheadPlace(i);
    const from = { x: CENTRE.x + x, y: CENTRE.y + y };
    flyHome(hub, id, from, home, count, (i + 1) * FOLLOWS);
  }
}
