// The treasure bowl's prize game: the bowl above three rolling digits.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { nightfall } from '#scenes/table/bosses/curtain';
import { fountain } from '#scenes/table/effects/winnings';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { moving, popIn, rays, spin, text } from '#ui';
import { cabinet, rollers } from '#ui/table';
import { species } from '../../../species';
import { TreasureBowlRoller } from '../../../TreasureBowlRoller';

export default prefab(TreasureBowlRoller, () => {
  const light = moving(rays(640, 20, '#fff2a0 #ffc23d #ff7a3a #f0429a', 0.75), spin(14));
  const gold = fountain(40, [0.4, 0.9]);
  gold.emitting = false;
  const reels = rollers(3, 140);
  const bowl = fishArt(species.type, 300)!;
  const times = text('×', 84, { style: 'bigWin' });
  const digits = cabinet([478, 220], 'red', reels.at(-32, 0), times.at(188, 0));
  const body = new Node().add(bowl.at(0, 104), digits.at(0, -134));
  const node = new Node().add(nightfall(), light.at(0, 40), gold.at(0, 104), moving(body, popIn(), { loop: false }));
  return { node, reels, bowl, gold };
});
