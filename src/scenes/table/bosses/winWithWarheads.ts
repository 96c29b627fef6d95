// The great sum of a boss who pays warheads beside his gold: they are shown beside its words, and then they go home.
import { TableConfig } from '#core/fish/TableConfig';
import { sineIn, sineInOut } from '#engine/ease';
import { delay, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { glow } from '#ui';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel0 } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { SOLID } from '../effects/places';
import { FishUtil } from '../sea/FishUtil';
import { greatWin } from './GreatWin';
import { numberOf, pictureOf, type Won, warheadPlace } from './warheadShow';

/** Seconds in which all fly to their places above the cannon, side by side, and are seen there. */
const FLIES = 0.6;
const RESTS = 1.2;
/** Then each dives into the barrel, one after the other. */
const DIVES = 0.3;
const FOLLOWS = 0.2;
/** They gather side by side, so high above the cannon that they cover neither that nor what is read beside it. */
const GATHER = { y: 215, apart: 112 };
/** How high its barrel is, and how small they become in there. */
const BARREL = { y: 75, scale: 0.2 };

/** They fly to the player's cannon while the sum fades. `path`: of a sum that is not the usual one of that boss. */
export async function winWithWarheads(prize: Prize, won: readonly Won[], path?: string) {
  const { fish, hub } = prize;
  await greatWin(prize, path, undefined, { warheads: won });
  sendHome(hub, won, fish.chairId);
}

/** A warhead with its number. No sum of a catch lies on it. */
const counted = ({ id, count }: Won) =>
  new Node().add(glow(62, '255,225,140', 0.8), pictureOf(id).place({ name: SOLID }), numberOf(count).at(0, -45));

/** They fly from where they have stood, as large as they were there. */
export function sendHome(hub: EffectLayer, won: readonly Won[], chairId: number) {
  const { x: cannon } = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  const fromLeft = won.map((one, i) => ({ one, from: warheadPlace(i) })).sort((a, b) => a.from.x - b.from.x);
  fromLeft.forEach(({ one, from }, i) => {
    const aside = (i - (won.length - 1) / 2) * GATHER.apart;
    const node = counted(one).at(CENTRE.x + from.x, CENTRE.y + from.y, { z: zIndexLevel0 });
    const dive = parallel(moveTo(DIVES, cannon, BARREL.y, sineIn), scaleTo(DIVES, BARREL.scale));
    const fly = moveTo(FLIES, cannon + aside, GATHER.y, sineInOut);
    hub.node.put(node).run(sequence(fly, delay(RESTS + i * FOLLOWS), dive, leave()));
  });
}
