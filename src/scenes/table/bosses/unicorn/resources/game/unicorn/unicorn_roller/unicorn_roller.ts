// The unicorn's prize game: what it has paid already, times two rolling digits.

import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { nightfall } from '#scenes/table/bosses/curtain';
import { fishBust } from '#scenes/table/resources/game/table/fishArt';
import { floating, moving, popIn, rays, ribbonTitle, spin, text } from '#ui';
import { cabinet, rollers } from '#ui/table';
import { species } from '../../../../species';
import { UnicornRoller } from '../../../../UnicornRoller';

/** Width and height of the box with the numbers. */
const BOX = [420, 172] as const;

export default prefab(UnicornRoller, () => {
  const digits = rollers(2, 112);
  const light = moving(rays(680, 18, '#ffffff #ff9ae8 #b06bff #ffc23d', 0.7), spin(12));
  const base = text('', 84, { style: 'bigWin', maxWidth: 118 });
  const times = text('×', 64, { style: 'white' });
  const box = new Node().add(cabinet(BOX, 'violet', base.at(-122, 0), times.at(-26, 0), digits.at(98, 0)));
  const unicorn = moving(fishBust(species.type, 330)!, floating(8, 2.2));
  const ribbon = ribbonTitle('');
  const body = new Node().add(new Node().add(unicorn).at(300, 20), box.at(-40, 30), ribbon.at(-40, 142));
  const node = new Node().add(
    nightfall(),
    light.at(0, -4),
    // large, and with the box and the unicorn in the middle
    new Node().add(moving(body, popIn(), { loop: false })).at(-158, -58, { scale: 1.32 }),
  );
  return { node, base, digits, box, title: ribbon.label };
});
