// The great sum of a boss who pays warheads beside his gold: they are shown below it, and then they go home.
import { TableConfig } from '#core/fish/TableConfig';
import { backOut, sineIn, sineOut } from '#engine/ease';
import { call, delay, leave, moveBy, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { glow } from '#ui';
import type { EffectLayer } from '../effects/EffectLayer';
import { CENTRE, zIndexLevel5 as IN_FRONT } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { SOLID } from '../effects/places';
import { SkillBar } from '../panel/SkillBar';
import { FishUtil } from '../sea/FishUtil';
import { greatWin } from './GreatWin';
import { numberOf, pictureOf, type Won, warheadPlace } from './warheadShow';

/** They grow larger than any fish behind them, in so many seconds, and rise from the lower edge. */
const GROWS = { to: 1.6, seconds: 0.25, rises: 130 };
/** Then each flies straight into the button of the warheads, one after the other. */
const FLIES = 0.6;
const FOLLOWS = 0.25;
/** How small they become in there. */
const SMALL = 0.5;
/** Without the button, and if they are no warheads, they dive into the barrel of the player's cannon, which is so high. */
const BARREL = 75;

/** They fly home while the sum fades. `path`: of a sum that is not the usual one of that boss. */
export async function winWithWarheads(prize: Prize, won: readonly Won[], path?: string) {
  const { fish, hub } = prize;
  await greatWin(prize, { path, warheads: won });
  sendHome(hub, won, fish.chairId);
}

/** A warhead with its number. No sum of a catch lies on it. */
const counted = ({ id, count }: Won) =>
  new Node().add(glow(62, '255,225,140', 0.8), pictureOf(id).place({ name: SOLID }), numberOf(count).at(0, -45));

/** They fly from where they have stood below the sum to where the player finds them later. Only warheads are counted at their button. */
export function sendHome(hub: EffectLayer, won: readonly Won[], chairId: number) {
  const { instance: bar } = SkillBar;
  const warheads = won.filter(({ id }) => bar?.isWarhead(id));
  const coming = warheads.reduce((sum, { count }) => sum + count, 0);
  const button = coming ? bar!.awaitWarheads(coming) : undefined;
  const cannon = TableConfig.getChairPos(FishUtil.getRelativeChairId(chairId));
  won.forEach((one, i) => {
    const isWarhead = warheads.includes(one);
    const place = isWarhead ? button : undefined;
    const panel = (place && bar?.node.parent) ?? hub.node; // neither its buttons nor the tray cover them
    const { x, y } = place ? panel.toLocal(place) : { x: cannon.x, y: BARREL };
    const from = warheadPlace(i, won.length);
    const start = panel.toLocal(hub.node.toWorld(CENTRE.x + from.x, CENTRE.y + from.y));
    const node = counted(one).at(start.x, start.y, { z: IN_FRONT });
    const rise = moveBy(GROWS.seconds, 0, GROWS.rises, sineOut);
    const grow = parallel(scaleTo(GROWS.seconds, GROWS.to, GROWS.to, backOut), rise);
    const fly = parallel(moveTo(FLIES, x, y, sineIn), scaleTo(FLIES, SMALL, SMALL, sineIn));
    const land = call(() => isWarhead && bar?.isValid && bar.takeWarheads(one));
    panel.put(node).run(sequence(grow, delay(i * FOLLOWS), fly, land, leave()));
  });
}
