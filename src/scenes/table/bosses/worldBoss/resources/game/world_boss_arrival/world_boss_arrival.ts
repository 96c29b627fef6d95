// The large banner of a world boss.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { passing } from '#scenes/table/effects/passing';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { glow, moving, pulse, rays, spin, text } from '#ui';
import { shower } from '#ui/table';
import { pirateShip, seaGod } from '../../../species';
import { WBossShowUp } from '../../../WBossShowUp';

/** Seconds for which the banner is shown. */
const STAYS = 3.2;

/** The figure of a boss, between the count-down to its arrival and the words. */
const figure = (type: number) => new Node().add(fishArt(type, 236)!).at(0, 62);

export default prefab(WBossShowUp, () => {
  const words = text('', 54, { style: 'banner', maxWidth: 700 });
  const more = text('', 36, { style: 'gold', maxWidth: 600 }).at(0, -142);
  const [seaGodNode, pirateShipNode] = [figure(seaGod.type), figure(pirateShip.type)];
  const light = new Node().add(moving(rays(430), spin(26)), glow(300, '255,214,110', 0.7)).at(0, 60);
  const stage = new Node().add(light, seaGodNode, pirateShipNode, moving(words, pulse(1.05, 0.8)), more);
  const node = passing(new Node().add(shower({ what: 'coins', rate: 10 }), stage), STAYS);
  return { node, seaGod: seaGodNode, pirateShip: pirateShipNode, words, more };
});
