// The great sum of a boss who pays warheads beside his gold: they are shown beside its words, and then they go home.
import { TableConfig } from '#core/fish/TableConfig';
import { sineIn, sineInOut } from '#engine/ease';
import { call, delay, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { glow } from '#ui';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel0 } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { SOLID } from '../effects/places';
import { SkillBar } from '../panel/SkillBar';
import { FishUtil } from '../sea/FishUtil';
import { greatWin } from './GreatWin';
import { numberOf, pictureOf, type Won, warheadPlace } from './warheadShow';

/** Seconds in which all fly to their places above the button of the warheads, side by side, and are seen there. */
const FLIES = 0.6;
const RESTS = 0.9;
/** Then each dives into it, one after the other. */
const DIVES = 0.3;
const FOLLOWS = 0.25;
/** They gather side by side, so high above the button that they cover neither it nor the barrel of the cannon beside it. */
const GATHER = { above: 125, apart: 112 };
/** How small they become in there. */
const SMALL = 0.4;
/** Without the button, they dive into the barrel of the player's cannon, which is so high. */
const BARREL = 75;

/** They fly home while the sum fades. `path`: of a sum that is not the usual one of that boss. */
export async function winWithWarheads(prize: Prize, won: readonly Won[], path?: string) {
  const { fish, hub } = prize;
  await greatWin(prize, path, undefined, { warheads: won });
  sendHome(hub, won, fish.chairId);
}

/** A warhead with its number. No sum of a catch lies on it. */
const counted = ({ id, count }: Won) =>
  new Node().add(glow(62, '255,225,140', 0.8), pictureOf(id).place({ name: SOLID }), numberOf(count).at(0, -45));

/** They fly from where they have stood, as large as they were there, to where the player finds them later. */
export function sendHome(hub: EffectLayer, won: readonly Won[], chairId: number) {
  if (!won.length) return;
  const { instance: bar } = SkillBar;
  const button = bar?.awaitWarheads(won.reduce((sum, { count }) => sum + count, 0));
  const cannon = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  const { x, y } = button ? hub.node.toLocal(button) : { x: cannon.x, y: BARREL };
  const fromLeft = won.map((one, i) => ({ one, from: warheadPlace(i) })).sort((a, b) => a.from.x - b.from.x);
  fromLeft.forEach(({ one, from }, i) => {
    const aside = (i - (won.length - 1) / 2) * GATHER.apart;
    const node = counted(one).at(CENTRE.x + from.x, CENTRE.y + from.y, { z: zIndexLevel0 });
    const fly = moveTo(FLIES, x + aside, y + GATHER.above, sineInOut);
    const dive = parallel(moveTo(DIVES, x, y, sineIn), scaleTo(DIVES, SMALL));
    const land = call(() => bar?.isValid && bar.takeWarheads(one.count));
    hub.node.put(node).run(sequence(fly, delay(RESTS + i * FOLLOWS), dive, land, leave()));
  });
}
